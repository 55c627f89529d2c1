import { useState } from 'react';
import { View } from 'react-native';

import { Emitter } from '@/toolkit/emitter';

/** As much of the video player as the app uses: it plays nothing, and remembers what it was told. */
export class VideoPlayer {
  playing = false;
  muted = false;
  playbackRate = 1;
  currentTime = 0;
  duration = 60;
  private changes = new Emitter();

  constructor(readonly source: string) {}

  play() {
    this.set(true);
  }

  pause() {
    this.set(false);
  }

  addListener(name: string, listener: (change: { isPlaying: boolean }) => void) {
    this.changes.on(name, listener);
    return { remove: () => this.changes.removeListener(name, listener) };
  }

  private set(isPlaying: boolean) {
    this.playing = isPlaying;
    this.changes.emit('playingChange', { isPlaying });
  }
}

export const useVideoPlayer = (source: string) => useState(() => new VideoPlayer(source))[0];

export const VideoView = ({ player }: { player: VideoPlayer }) => <View testID={player.source} />;
