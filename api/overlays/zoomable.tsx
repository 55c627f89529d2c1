/*
 * Lets the member enlarge its children and move them about, and passes single taps on. Scale and
 * offset live in one state record: pinch and pan change it through `move`, while a double tap
 * replaces it. Crossing scale 1 rebuilds the gestures, because panning and the meaning of a double
 * tap depend on it.
 */
import { useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';

const FIT = { scale: 1, x: 0, y: 0 };
const CLOSEST = 4;
const DOUBLE_TAP = 2.5;

const within = (limit: number, value: number) => Math.min(limit, Math.max(-limit, value));

interface Props {
  /** A single tap. */
  onTap: () => void;
  children: ReactNode;
}

/**
 * Fills the window. Two fingers or a double tap enlarge the content; from then on one finger moves it, and the content
 * itself hears nothing.
 */
export function Zoomable({ onTap, children }: Props) {
  const { width, height } = useWindowDimensions();
  const [view, setView] = useState(FIT);
  const zoomed = view.scale > 1;

  const gesture = useMemo(() => {
    const move = (zoom: number, right: number, down: number) =>
      setView(({ scale: before, x, y }) => {
        const scale = Math.min(CLOSEST, Math.max(1, before * zoom));
        // Content grows from its centre, so each side hides half of the extra. At scale 2.5 and
        // width 400 that is 0.75 × 400 = 300 either way; at scale 1 it is 0, which centres the
        // content again.
        const hidden = (scale - 1) / 2;
        return { scale, x: within(width * hidden, x + right), y: within(height * hidden, y + down) };
      });
    const pinch = Gesture.Pinch().onChange(({ scaleChange }) => move(scaleChange, 0, 0));
    const pan = Gesture.Pan()
      .enabled(zoomed)
      .onChange(({ changeX, changeY }) => move(1, changeX, changeY));
    const doubleTap = Gesture.Tap()
      .numberOfTaps(2)
      .maxDelay(250)
      .onEnd((_event, success) => success && setView(zoomed ? FIT : { ...FIT, scale: DOUBLE_TAP }));
    const tap = Gesture.Tap()
      .maxDistance(10)
      .onEnd((_event, success) => success && onTap());
    // A single tap counts only once the double tap has failed, so `onTap` comes after a short
    // wait.
    const taps = Gesture.Exclusive(doubleTap, tap);
    // The callbacks set React state and call `onTap`, which must happen on the JavaScript thread.
    for (const each of [pinch, pan, doubleTap, tap]) each.runOnJS(true);
    return Gesture.Simultaneous(pinch, pan, taps);
  }, [zoomed, width, height, onTap]);

  const { scale, x, y } = view;
  // The outer view takes the touches when the inner one is closed to them. Moving stands before
  // scaling in the transform, so offsets are in window units and are not enlarged.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <GestureDetector gesture={gesture}>
        <View style={styles.fill}>
          <View
            style={[
              styles.fill,
              {
                pointerEvents: zoomed ? 'none' : 'auto',
                transform: [{ translateX: x }, { translateY: y }, { scale }],
              },
            ]}
          >
            {children}
          </View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
