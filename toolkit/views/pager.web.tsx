/*
 * Shows pages in a scroll view that snaps, and works out from its offsets which page is in sight.
 * A wanted page goes through `turnTo`, which only scrolls; the scroll events that follow, whoever
 * caused them, tell `usePages` the position and, once they cease, the page arrived at. Holding is
 * watched apart from this, by listeners on the document.
 */
import { Children, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useMouseDrag } from '@/toolkit/views/mouse-drag';
import type { PagerProps } from '@/toolkit/views/pager';
import { usePages } from '@/toolkit/views/use-pages';

/** Without a scroll event for so long, the pages stand still. */
const REST = 80;

/** The phone's pager has no browser form: here a scroll view snaps to its pages. */
export function Pager(props: PagerProps) {
  const { index, vertical, animated, onHold } = props;
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A page is as long as the scroller itself: with a width of 400, page 2 starts at x = 800. The
  // sizes come from the browser's node, so this works only once the view is mounted.
  const turnTo = (page: number, slide = animated) => {
    const { clientWidth, clientHeight } = scroller.current as unknown as HTMLElement;
    const [x, y] = vertical ? [0, page * clientHeight] : [page * clientWidth, 0];
    scroller.current?.scrollTo({ x, y, animated: slide === true });
  };
  const pages = usePages(props, turnTo);
  // A scroll view opens at its start, so the first `index` has to be scrolled to, without a slide.
  // As an effect event it reads the current props while the effect below still runs on mount only.
  const showFirst = useEffectEvent(() => turnTo(index, false));
  useEffect(() => {
    showFirst();
    return () => clearTimeout(rest.current);
  }, []);
  useMouseDrag(scroller, vertical ? 'y' : 'x');

  return (
    <View style={styles.pager} onPointerDown={onHold && (() => holdUntilLifted(onHold))}>
      <ScrollView
        ref={scroller}
        horizontal={!vertical}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        style={vertical ? styles.snapDown : styles.snapAcross}
        contentContainerStyle={styles.pages}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          const position = vertical
            ? contentOffset.y / layoutMeasurement.height
            : contentOffset.x / layoutMeasurement.width;
          pages.scrolledTo(position);
          clearTimeout(rest.current);
          // Every scroll event starts the wait anew, so only the last position counts. At 390 of
          // 400 the position is 0.975, near enough to arrive at page 1; at 1.4 nothing is reported
          // until the pages move again.
          rest.current = setTimeout(() => {
            const page = Math.round(position);
            // A finger may rest between two pages.
            if (Math.abs(position - page) < 0.05) pages.arriveAt(page);
          }, REST);
        }}
      >
        {Children.map(props.children, (page, position) => (
          <View key={position} style={styles.page}>
            {pages.isSeen(position) && page}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** A swipe that the browser scrolls by itself ends without a pointer event, so both kinds of end count. */
function holdUntilLifted(onHold: (held: boolean) => void) {
  // One signal removes all three listeners at the first end, so a press is lifted once, even when
  // the browser sends a mouse event after a touch. They stand on the document because the pointer
  // may be released outside the pager.
  const hold = new AbortController();
  const lift = () => {
    hold.abort();
    onHold(false);
  };
  for (const end of ['mouseup', 'touchend', 'touchcancel'])
    document.addEventListener(end, lift, { signal: hold.signal });
  onHold(true);
}

/**
 * Without `flexShrink: 0` the pages would be squeezed together into the one page length of their
 * container. `scrollSnapStop` keeps a fast swipe from running past a page.
 */
const styles = StyleSheet.create({
  pager: { flex: 1 },
  snapAcross: { scrollSnapType: 'x mandatory' } as object,
  snapDown: { scrollSnapType: 'y mandatory' } as object,
  pages: { width: '100%', height: '100%' },
  page: {
    width: '100%',
    height: '100%',
    flexShrink: 0,
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  } as object,
});
