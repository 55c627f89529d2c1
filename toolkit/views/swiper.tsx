/*
 * Shows items as pages that turn by finger, by a timer or by a new index from outside, with
 * optional dots below. All three ways meet in the state current, which the pager, the dots and the
 * timer read. The pager reports a turn back, which updates current before the caller hears of it.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { theme } from '@/toolkit/theme';
import type { PageTurn } from '@/toolkit/views/handler';
import { Pager } from '@/toolkit/views/pager';

interface Props<T> {
  data: readonly T[];
  renderItem: (item: T, index: number) => ReactNode;
  index?: number;
  /** Seconds until it turns to the next item by itself; without them it waits for a finger. */
  autoplayDelay?: number;
  /** After the last item it begins again. */
  loop?: boolean;
  showPagination?: boolean;
  paginationColor?: string;
  activePaginationColor?: string;
  style?: StyleProp<ViewStyle>;
  onChange?: (turn: PageTurn) => void;
}

export function Swiper<T>(props: Props<T>) {
  const { data, index = 0, autoplayDelay, loop, onChange } = props;
  const [current, setCurrent] = useState(index);
  const [held, setHeld] = useState(false);
  // Remembers the index last passed in, so only a changed prop moves the pages; drawing again with
  // the same index leaves the user's place alone.
  const [given, setGiven] = useState(index);
  if (given !== index) {
    setGiven(index);
    setCurrent(index);
  }

  // With three items and loop it goes 0, 1, 2, 0; without loop it stays at 2, and next === current
  // then stops the timer. A single item stops it as well.
  const next = current + 1 < data.length ? current + 1 : loop ? 0 : current;
  // Each change of page and each release of the finger starts the full delay anew.
  useEffect(() => {
    if (!autoplayDelay || held || next === current) return undefined;
    const timer = setTimeout(() => setCurrent(next), autoplayDelay * 1000);
    return () => clearTimeout(timer);
  }, [autoplayDelay, held, current, next]);

  return (
    <View style={props.style}>
      <Pager
        index={current}
        animated
        eager
        onHold={setHeld}
        onChange={(turn) => {
          setCurrent(turn.detail.current);
          onChange?.(turn);
        }}
      >
        {data.map(props.renderItem)}
      </Pager>
      {props.showPagination && data.length > 1 && (
        <View style={styles.dots}>
          {data.map((_, position) => (
            <View
              key={position}
              style={[
                styles.dot,
                {
                  backgroundColor:
                    position === current
                      ? (props.activePaginationColor ?? theme.colors.accent)
                      : (props.paginationColor ?? 'rgba(0, 0, 0, 0.2)'),
                },
              ]}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 6,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
