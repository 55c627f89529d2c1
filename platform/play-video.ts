/*
 * Starts a video on phones through the player's own `play`.
 */
import type { VideoPlayer } from 'expo-video';

export function playVideo(player: VideoPlayer) {
  player.play();
}
