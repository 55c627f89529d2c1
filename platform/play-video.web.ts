import type { VideoPlayer } from 'expo-video';

/** The player's own way to play leaves what the browser answers to nobody. */
export function playVideo(player: VideoPlayer) {
  const { _mountedVideos } = player as unknown as { _mountedVideos: Set<HTMLVideoElement> };
  for (const video of _mountedVideos) {
    video.play().catch((error: Error) => {
      // Otherwise a pause came first.
      if (error.name === 'NotAllowedError') playSilently(video);
    });
  }
}

/** All that browsers allow before somebody has touched the page. */
function playSilently(video: HTMLVideoElement) {
  video.muted = true;
  void video.play();
  document.addEventListener('click', () => (video.muted = false), { once: true });
}
