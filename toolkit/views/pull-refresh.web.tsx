/*
 * Draws a round indicator above the scroll view and lets it follow a downward drag in the browser.
 * followDrags reports the distance, half of which becomes the indicator's way down; on release the
 * pull either asks for a refresh or glides back. While refreshing is set, the indicator rests at
 * the threshold and new pulls are declined.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';

import { theme } from '@/toolkit/theme';
import { followDrags } from '@/toolkit/views/browser-drag';

const SIZE = 36;
/** How far the indicator comes down, and how far it must come to count. */
const FARTHEST = 80;
/**
 * The way is half the finger's: a drag of 100 just counts, and from 160 on the indicator stays at
 * 80.
 */
const ENOUGH = 50;

/** The browser's scroll views hear no pull, so this one, drawn around the scroll view, follows it itself. */
export function PullRefresh({ refreshing, onRefresh, children }: RefreshControlProps) {
  const around = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  // The drag listener is set up once, on mount, and would otherwise keep seeing the props of the
  // first drawing.
  const latest = useRef({ refreshing, onRefresh });
  useEffect(() => {
    latest.current = { refreshing, onRefresh };
  });

  useEffect(() => {
    const node = around.current as unknown as HTMLElement;
    const reach = (distance: number) => Math.max(0, Math.min(distance / 2, FARTHEST));
    return followDrags(node, 'y', {
      // Upward drags, and those that begin further down the content, are left to normal scrolling.
      accepts: (distance) => distance > 0 && !latest.current.refreshing && isAtTop(node),
      move: (distance) => setPulled(reach(distance)),
      end: (distance) => {
        setPulled(0);
        if (reach(distance) >= ENOUGH) latest.current.onRefresh?.();
      },
    });
  }, []);

  const down = refreshing ? ENOUGH : pulled;
  return (
    <View ref={around} style={styles.around}>
      {children}
      <View
        style={[
          styles.indicator,
          !pulled && styles.gliding,
          {
            opacity: Math.min(down / ENOUGH, 1),
            transform: [{ translateY: down }, { rotate: `${pulled * 4}deg` }],
          },
        ]}
      >
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          color={theme.colors.accent}
          size={20}
        />
      </View>
    </View>
  );
}

/**
 * The scroll view must stay the first child, ahead of the indicator. Browsers that bounce can
 * report a negative scrollTop, which counts as the top too.
 */
const isAtTop = (around: HTMLElement) => (around.firstElementChild?.scrollTop ?? 0) <= 0;

const styles = StyleSheet.create({
  around: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  indicator: {
    position: 'absolute',
    top: -SIZE,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: theme.colors.card,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
    pointerEvents: 'none',
  },
  gliding: { transitionProperty: 'opacity, transform', transitionDuration: '200ms' } as object,
});
