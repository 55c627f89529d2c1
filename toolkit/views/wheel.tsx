import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { theme } from '@/toolkit/theme';
import { useMouseDrag } from '@/toolkit/views/mouse-drag';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  labels: readonly string[];
  index: number;
  onChange: (index: number) => void;
  /** Called when it begins to turn. */
  onTurn: () => void;
  /** Called once it stands still, after its row has been reported. */
  onRest: () => void;
}

const ROW = 40;
/** Rows in sight above and below the chosen one. */
const AROUND = [0, 1];
/** Without a scroll event for so long, the wheel stands still. */
const REST = 100;

/** One column of a picker: a scroll view that snaps to its rows. It reports a row once it has come to rest there. */
export function Wheel({ labels, index, onChange, onTurn, onRest }: Props) {
  const view = useRef<ScrollView>(null);
  const at = useRef<number>(undefined);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useMouseDrag(view, 'y', ROW);

  // A wheel comes to rest a moment after its last event: by then another one may have been turned.
  const latest = useRef({ labels, onChange });
  useEffect(() => {
    latest.current = { labels, onChange };
  });
  const choose = (row: number) => {
    if (row === at.current || row >= latest.current.labels.length) return;
    at.current = row;
    latest.current.onChange(row);
  };
  useEffect(() => () => clearTimeout(rest.current), []);

  useEffect(() => {
    if (index === at.current) return;
    at.current = index;
    view.current?.scrollTo({ y: index * ROW, animated: false });
  }, [index]);

  return (
    <View style={styles.wheel}>
      <ScrollView
        ref={view}
        contentOffset={{ x: 0, y: index * ROW }}
        // The phone snaps to the interval, the browser to whatever children there are.
        snapToInterval={ROW}
        pagingEnabled
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          if (rest.current === undefined) onTurn();
          clearTimeout(rest.current);
          rest.current = setTimeout(() => {
            rest.current = undefined;
            // Read now: when the page has hung, the wheel has turned on since.
            choose(Math.round(nativeEvent.contentOffset.y / ROW));
            onRest();
          }, REST);
        }}
      >
        {AROUND.map((row) => (
          <View key={`above${row}`} style={styles.row} />
        ))}
        {labels.map((label, row) => (
          <Press
            key={row}
            style={styles.row}
            onClick={() => {
              choose(row);
              view.current?.scrollTo({ y: row * ROW, animated: true });
            }}
          >
            <Txt lines={1} style={styles.label}>
              {label}
            </Txt>
          </Press>
        ))}
        {AROUND.map((row) => (
          <View key={`below${row}`} style={styles.row} />
        ))}
      </ScrollView>
      <View style={[styles.veil, styles.above]} />
      <View style={[styles.veil, styles.below]} />
    </View>
  );
}

const HEIGHT = ROW * (AROUND.length * 2 + 1);

const styles = StyleSheet.create({
  wheel: { flex: 1, height: HEIGHT },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 5 },
  label: { fontSize: 16 },
  veil: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW * AROUND.length,
    borderColor: theme.colors.hairline,
    backgroundColor: 'rgba(255, 255, 255, 0.65)',
    pointerEvents: 'none',
  },
  above: { top: 0, borderBottomWidth: 1 },
  below: { bottom: 0, borderTopWidth: 1 },
});
