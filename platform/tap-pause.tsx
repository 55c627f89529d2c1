import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sharedValue } from '@/platform/shared-value';

/** In milliseconds: the second tap of whoever taps twice comes within this time. */
const PAUSE = 400;

/** How many there have been. */
const pauses = sharedValue(0);

/** What has just come into sight takes no taps for a moment: they were meant for what was there before. */
export const pauseTaps = () => pauses.set(pauses.get() + 1);

/** Pauses taps whenever something comes over the page or in its place, and when it leaves again. */
export function useTapPause(shown = true) {
  useEffect(() => {
    if (!shown) return undefined;
    pauseTaps();
    return pauseTaps;
  }, [shown]);
}

/** Takes the taps of each pause. It lies over a whole window, and starts with a pause. */
export function TapPause() {
  return <ClearLayer key={pauses.useValue()} />;
}

function ClearLayer() {
  const [up, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), PAUSE);
    return () => clearTimeout(timer);
  }, []);
  // Phones would drop a layer that shows nothing.
  return up && <View testID="tap-pause" collapsable={false} style={StyleSheet.absoluteFill} />;
}
