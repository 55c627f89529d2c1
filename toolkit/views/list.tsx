import { FlashList, type FlashListRef } from '@shopify/flash-list';
import {
  isValidElement,
  memo,
  useCallback,
  useLayoutEffect,
  useRef,
  type ReactElement,
  type ReactNode,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ErrorBoundary } from '@/toolkit/error-boundary';
import type { Handler } from '@/toolkit/views/handler';
import { refreshControl } from '@/toolkit/views/refresh-control';

interface Props<T> {
  items: readonly T[];
  row: (item: T, index: number) => ReactNode;
  itemKey: (item: T, index: number) => string;
  columns?: number;
  /** Columns of uneven rows, each row set where there is most room. */
  masonry?: boolean;
  header?: ReactNode;
  footer?: ReactNode;
  /** Shown in place of rows when there are none. */
  empty?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  /** Other rows are on their way: they are shown from the first on. */
  outdated?: boolean;
  refreshing?: boolean;
  /** Pulled down from the top. */
  onRefresh?: Handler;
  /** The end is near: once for each arrival, and again when the new rows do not fill the screen either. */
  onEnd?: Handler;
}

/** A list of any length: it draws the rows in sight only, and header and footer scroll along. */
export function List<T>(props: Props<T>) {
  const { items, row, itemKey, columns = 1, outdated, onEnd } = props;
  const list = useRef<FlashListRef<T>>(null);
  useLayoutEffect(() => {
    if (outdated === false) list.current?.scrollToTop({ animated: false });
  }, [outdated]);
  const renderItem = useCallback(
    ({ item, index }: { item: T; index: number }) => (
      <ErrorBoundary key={itemKey(item, index)} fallback={() => null}>
        <Row draw={() => row(item, index)} />
      </ErrorBoundary>
    ),
    // oxlint-disable-next-line react/exhaustive-deps -- with new items a row may have moved to another index
    [row, items],
  );
  return (
    <FlashList
      ref={list}
      data={items}
      renderItem={renderItem}
      keyExtractor={itemKey}
      numColumns={columns}
      masonry={props.masonry}
      ListHeaderComponent={elementOf(props.header)}
      ListFooterComponent={elementOf(props.footer)}
      ListEmptyComponent={elementOf(props.empty)}
      contentContainerStyle={props.contentStyle}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Rows that a refresh puts on top are to be seen, not scrolled away.
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={refreshControl(props)}
      onEndReached={onEnd && items.length > 0 ? () => onEnd() : undefined}
    />
  );
}

const elementOf = (node: ReactNode) => (node ? <Drawing>{node}</Drawing> : null);

/**
 * A row may show more of the screen's state than its item, so it is drawn whenever the screen is. That costs little:
 * when the drawing is the same as before, nothing inside the row renders again.
 */
const Row = ({ draw }: { draw: () => ReactNode }) => <Drawing>{draw()}</Drawing>;

const Drawing = memo(
  ({ children }: { children: ReactNode }) => children,
  (before, now) => isSame(before.children, now.children),
);

function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true;
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((part, i) => isSame(part, b[i]));
  if (!isValidElement(a) || !isValidElement(b)) return false;
  return a.type === b.type && a.key === b.key && isSameProps(a, b);
}

function isSameProps(a: ReactElement, b: ReactElement) {
  const before = Object.entries(a.props as object);
  const now = b.props as Record<string, unknown>;
  return (
    before.length === Object.keys(now).length && before.every(([name, value]) => isSame(value, now[name]))
  );
}
