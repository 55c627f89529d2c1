/*
 * Holds the pieces that the console's tabs are built from: a bar with actions, lines that copy
 * themselves on a long press, a scrolling column and a virtualised list. useCaptured turns a list
 * kept elsewhere into React state by copying it whenever its event is announced, and Entries draws
 * such a copy under a bar with its count. Clearing is left to the caller's onClear; the screen
 * follows once the change is announced.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { handleCopy } from '@/api/console/copy';
import { logEvents } from '@/toolkit/log-capture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/** Actions stand at the right end. */
export const Bar = ({ left, children }: { left?: ReactNode; children: ReactNode }) => (
  <View style={styles.bar}>
    <View style={styles.group}>{left}</View>
    <View style={styles.group}>{children}</View>
  </View>
);

export const Action = ({ name, onClick }: { name: string; onClick: () => void }) => (
  <Press style={styles.action} onClick={onClick}>
    <Txt style={styles.actionName}>{name}</Txt>
  </Press>
);

interface LineProps {
  /**
   * Shown before the text but left out of what a long press copies.
   */
  label?: string;
  color?: string;
  /** What a long press copies. */
  text: string;
}

export const Line = ({ label = '', color = '#333', text }: LineProps) => (
  <Press style={styles.line} onLongPress={() => void handleCopy(text)}>
    <Txt style={[styles.text, { color }]}>{label + text}</Txt>
  </Press>
);

/** A column of texts of any length. */
export const Lines = ({ children }: { children: ReactNode }) => (
  <Scroll style={styles.lines} contentStyle={styles.column} showScrollbar>
    {children}
  </Scroll>
);

/** A captured list as it stands. It is read a moment after a change, never while that is being announced. */
export function useCaptured<T>(event: 'log' | 'network', read: () => readonly T[]) {
  // Each read is copied into a new array, because React skips the render when it is handed the
  // same array again, even if its contents have changed.
  const [entries, setEntries] = useState(() => [...read()]);
  // `read` must be the same function on each render, as getLogs is; an inline arrow would make the
  // effect subscribe anew after every render and cancel a waiting refresh.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const refresh = () => {
      // Events that come while a timer waits add nothing, so ten log lines written in a row lead
      // to one read and one render.
      timer ??= setTimeout(() => {
        // Without this reset the ??= would find the old timer for ever, and the list would refresh
        // only once.
        timer = undefined;
        setEntries([...read()]);
      });
    };
    logEvents.on(event, refresh);
    return () => {
      // A waiting refresh is cancelled too, so that no state is set after the unmount.
      clearTimeout(timer);
      logEvents.removeListener(event, refresh);
    };
  }, [event, read]);
  return entries;
}

interface EntriesProps<T> {
  entries: readonly T[];
  /** What the list holds, as in "共 12 条日志". */
  unit: string;
  row: (entry: T) => ReactNode;
  onClear: () => void;
  leftActions?: ReactNode;
  rightActions?: ReactNode;
}

/** A captured list under its bar; it stays where it is when entries come. */
export function Entries<T extends { id: number }>(props: EntriesProps<T>) {
  // The id serves as the row's key, so it has to be unique within the list.
  const { entries, unit, row } = props;
  const list = useRef<FlashListRef<T>>(null);
  return (
    <>
      <Bar
        left={
          <>
            <Txt style={styles.text}>{`共 ${entries.length} 条${unit}`}</Txt>
            {props.leftActions}
          </>
        }
      >
        <Action name="清空全部" onClick={props.onClear} />
        {props.rightActions}
        <Action name="返回底部" onClick={() => list.current?.scrollToEnd({ animated: true })} />
      </Bar>
      <FlashList
        ref={list}
        data={entries}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <>{row(item)}</>}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bar: { height: 36, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  group: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  action: { height: 36, justifyContent: 'center' },
  actionName: { color: '#2196f3', fontSize: 12 },
  line: { paddingVertical: 3 },
  text: { fontSize: 12 },
  lines: { flex: 1 },
  column: { gap: 6, paddingVertical: 6 },
});
