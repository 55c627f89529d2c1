import { useEffect, useRef, type ReactNode } from 'react';
import {
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import type { Handler } from '@/page-runtime/views/handler';
import { PullRefresh } from '@/page-runtime/views/pull-refresh';

interface Props {
  horizontal?: boolean;
  showScrollbar?: boolean;
  bounces?: boolean;
  refreshing?: boolean;
  /** Pulled down from the top. */
  onRefresh?: Handler;
  /** Scrolled to the end. */
  onEnd?: Handler;
  /** Scrolls there whenever it changes. */
  scrollTop?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Draws all of its children at once; many rows belong in a `List`. */
export function Scroll(props: Props) {
  const { horizontal, showScrollbar = false, onRefresh, scrollTop } = props;
  const view = useRef<ScrollView>(null);
  useEffect(() => {
    if (scrollTop !== undefined) view.current?.scrollTo({ y: scrollTop, animated: false });
  }, [scrollTop]);

  return (
    <ScrollView
      ref={view}
      horizontal={horizontal}
      showsHorizontalScrollIndicator={showScrollbar}
      showsVerticalScrollIndicator={showScrollbar}
      bounces={props.bounces}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={50}
      onScroll={useEndReached(props.onEnd, horizontal)}
      refreshControl={
        onRefresh && <PullRefresh refreshing={props.refreshing ?? false} onRefresh={() => onRefresh()} />
      }
      style={props.style}
      contentContainerStyle={props.contentStyle}
    >
      {props.children}
    </ScrollView>
  );
}

/** So close to the end counts as there. */
const NEAR = 50;

/** Calls `onEnd` once for each arrival at the end, and again when the content has grown meanwhile. */
function useEndReached(onEnd?: Handler, horizontal?: boolean) {
  const reportedAt = useRef<number>(undefined);
  if (!onEnd) return undefined;
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const length = horizontal ? contentSize.width : contentSize.height;
    const seen = horizontal
      ? contentOffset.x + layoutMeasurement.width
      : contentOffset.y + layoutMeasurement.height;
    const end = seen >= length - NEAR ? length : undefined;
    if (end !== undefined && end !== reportedAt.current) onEnd();
    reportedAt.current = end;
  };
}
