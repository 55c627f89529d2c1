/*
 * Tells single taps from double taps on a video and draws a heart where a double tap lands. A
 * touch notes its start, and its release decides: a first tap waits until a second could no longer
 * make a pair, while a second calls onDoubleTap at once and adds a heart. The hearts live in a
 * list here, and a heart removes itself from it when its flight is finished.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';

interface Props {
  /**
   * Comes late, once the time for a second touch has run out.
   */
  onTap: () => void;
  onDoubleTap: () => void;
}

/** Two touches that start within so many milliseconds are a double tap. */
const DOUBLE_TAP = 200;

/** Hears the taps on a page. Each double tap sends up a heart. */
export function TapLayer({ onTap, onDoubleTap }: Props) {
  const [hearts, setHearts] = useState<{ key: number; x: number; y: number }[]>([]);
  const touchedAt = useRef(0);
  const tappedAt = useRef(0);
  const singleTap = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A page that goes while a tap is waiting must not call onTap afterwards.
  useEffect(() => () => clearTimeout(singleTap.current), []);

  const touch = () => {
    // A second touch stops the waiting single tap, so a double tap does not pause the video as
    // well.
    clearTimeout(singleTap.current);
    touchedAt.current = Date.now();
  };
  // A touch with which the pager turns the page never gets here, so it does not count.
  const tap = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    const start = touchedAt.current;
    // Starts are compared, not releases: touches at 0 and 150 ms make a pair however long the
    // second is held. A third at 300 ms pairs with the second and sends up another heart.
    const isDouble = start - tappedAt.current < DOUBLE_TAP;
    tappedAt.current = start;
    if (!isDouble) {
      // The wait counts from the start of the touch. Lifted after 50 ms, it waits 150 more; lifted
      // after 300, the delay is negative and onTap runs as soon as it can.
      singleTap.current = setTimeout(onTap, start + DOUBLE_TAP - Date.now());
      return;
    }
    setHearts((flying) => [...flying, { key: start, x: locationX, y: locationY }]);
    onDoubleTap();
  };

  return (
    <View
      aria-label="视频"
      style={StyleSheet.absoluteFill}
      onStartShouldSetResponder={() => true}
      onResponderGrant={touch}
      onResponderRelease={tap}
    >
      {hearts.map(({ key, x, y }) => (
        <FlyingHeart
          key={key}
          x={x}
          y={y}
          onEnd={() => setHearts((flying) => flying.filter((heart) => heart.key !== key))}
        />
      ))}
    </View>
  );
}

const HEART = 108;

function FlyingHeart({ x, y, onEnd }: { x: number; y: number; onEnd: () => void }) {
  // A whole number of degrees from -25 to 25, drawn once so that the heart keeps its tilt over
  // renders.
  const [tilt] = useState(() => Math.floor(Math.random() * 51) - 25);
  const [flight] = useState(() => new Animated.Value(0));
  // TapLayer passes a new onEnd at each render. The effect event calls the latest one without
  // being a dependency, so the flight does not start again.
  const land = useEffectEvent(onEnd);
  useEffect(() => {
    const animation = Animated.sequence([
      Animated.spring(flight, { toValue: 1, bounciness: 5, useNativeDriver: false }),
      Animated.timing(flight, { toValue: 2, useNativeDriver: false }),
    ]);
    // A flight stopped by unmounting reports finished as false, and the list is left alone.
    animation.start(({ finished }) => finished && land());
    return () => animation.stop();
  }, [flight]);

  // From 0 to 1 the heart shrinks from 1.5 to its own size at full opacity; from 1 to 2 it doubles
  // and fades out.
  const through = (outputRange: number[]) => flight.interpolate({ inputRange: [0, 1, 2], outputRange });
  return (
    <Animated.View
      testID="heart"
      style={[
        styles.heart,
        {
          left: x - HEART / 2,
          // Above the finger, which would hide it.
          top: y - HEART * 1.5,
          opacity: through([1, 1, 0]),
          transform: [{ scale: through([1.5, 1, 2]) }, { rotate: `${tilt}deg` }],
        },
      ]}
    >
      <Icon name="heart" filled size={HEART} color={theme.colors.accent} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ heart: { position: 'absolute', pointerEvents: 'none' } });
