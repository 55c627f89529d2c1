import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

/** In milliseconds: the second tap of whoever taps twice comes within this time. */
const PAUSE = 400;

let pauses = 0;
const layers = new Set<() => void>();

function subscribe(redraw: () => void) {
  layers.add(redraw);
  return () => layers.delete(redraw);
}

/** What has just come into sight takes no taps for a moment: they were meant for what was there before. */
export function pauseTaps() {
  pauses += 1;
  for (const redraw of layers) redraw();
}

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
  const pause = useSyncExternalStore(subscribe, () => pauses);
  return <ClearLayer key={pause} />;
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
