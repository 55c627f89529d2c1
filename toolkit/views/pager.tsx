import { Children, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import PagerView from 'react-native-pager-view';

import type { PageTurn } from '@/toolkit/views/handler';
import { usePages } from '@/toolkit/views/use-pages';

export interface PagerProps {
  index: number;
  /** After every change of page, by hand or by `index`. */
  onChange?: (turn: PageTurn) => void;
  /** True while a finger or the mouse holds the pages. */
  onHold?: (held: boolean) => void;
  vertical?: boolean;
  /** Slides to a new `index` instead of jumping there. */
  animated?: boolean;
  /** Draws all pages at once, not each when it first comes into sight. */
  eager?: boolean;
  children?: ReactNode;
}

/** Pages side by side, one in sight, turned by swiping. */
export function Pager(props: PagerProps) {
  const { vertical, animated, onHold } = props;
  const pager = useRef<PagerView>(null);
  const pages = usePages(props, (page) => {
    if (animated) pager.current?.setPage(page);
    else pager.current?.setPageWithoutAnimation(page);
  });

  return (
    <View
      style={styles.fill}
      onTouchStart={() => onHold?.(true)}
      onTouchEnd={() => onHold?.(false)}
      onTouchCancel={() => onHold?.(false)}
    >
      <PagerView
        ref={pager}
        style={styles.fill}
        initialPage={props.index}
        orientation={vertical ? 'vertical' : 'horizontal'}
        onPageScroll={({ nativeEvent }) => pages.scrolledTo(nativeEvent.position + nativeEvent.offset)}
        onPageScrollStateChanged={({ nativeEvent }) => {
          // A swipe takes the finger from the view around, for which the touch is cancelled.
          onHold?.(nativeEvent.pageScrollState === 'dragging');
        }}
        onPageSelected={({ nativeEvent }) => pages.arriveAt(nativeEvent.position)}
      >
        {Children.map(props.children, (page, position) => (
          <View key={position} collapsable={false} style={styles.fill}>
            {pages.isSeen(position) && page}
          </View>
        ))}
      </PagerView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
