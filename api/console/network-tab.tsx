/*
 * Lists the captured network requests and lets one at a time be opened to show its headers and
 * bodies. Which one is open is kept above the rows, so the rows hold no state of their own. An
 * export takes the entries as last read, masks them, writes them to a temporary file, uploads that
 * and copies the address that comes back.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { handleCopy } from '@/api/console/copy';
import { cut, formatUnknown, timeOfDay } from '@/api/console/display-text';
import { Action, Entries, useCaptured } from '@/api/console/parts';
import { showToast } from '@/api/ui-operations';
import { maskSecrets } from '@/network/mask';
import { clearNetlogs, getNetlogs, type Netlog } from '@/network/netlog';
import { uploadFile } from '@/network/upload';
import { createTextFile } from '@/platform/text-file';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

export function BriscoNetwork() {
  const entries = useCaptured('network', getNetlogs);
  // The id of the one open row, or undefined when all are closed. An id, unlike an index, still
  // points at the same request when the list grows or shrinks.
  const [expanded, setExpanded] = useState<number>();
  const exportAll = useExport(entries);
  return (
    <Entries
      entries={entries}
      unit="网络请求"
      onClear={clearNetlogs}
      leftActions={<Action name="导出" onClick={() => void exportAll()} />}
      rightActions={<Action name="全部收起" onClick={() => setExpanded(undefined)} />}
      row={(entry) => {
        const isExpanded = entry.id === expanded;
        const turnOver = () => setExpanded(isExpanded ? undefined : entry.id);
        return <Row entry={entry} isExpanded={isExpanded} onClick={turnOver} />;
      }}
    />
  );
}

/** One export at a time. */
function useExport(entries: Netlog[]) {
  // A ref changes at once and without a render, so a second tap during an export already sees true
  // and returns.
  const isBusy = useRef(false);
  return async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      const stored = await storeNetlogs(entries);
      if (stored) await handleCopy(stored.data.url ?? '');
    } catch (error) {
      console.error('导出失败', error);
      showToast({ title: '导出失败' });
    } finally {
      // Runs after a success and after an error alike; without it one failed upload would block
      // every later export.
      isBusy.current = false;
    }
  };
}

async function storeNetlogs(items: Netlog[]) {
  // Masking comes before serialising, so it still sees fields and not one long text, and the file
  // is written from the masked result.
  const text = JSON.stringify(maskSecrets({ type: 'netlogs', items }));
  const file = createTextFile(`${Date.now()}.txt`, text);
  try {
    // The await is needed: with a bare return the finally block would delete the file while the
    // upload may still be reading it.
    return await uploadFile({ uri: file.uri, type: 'text/plain', name: 'netlogs.txt' });
  } finally {
    file.delete();
  }
}

const colors = { pending: '#333', success: '#4CAF50', error: '#f00' };

interface RowProps {
  entry: Netlog;
  isExpanded: boolean;
  onClick: () => void;
}

function Row({ entry, isExpanded, onClick }: RowProps) {
  const { id, date, state, status, took, url } = entry;
  return (
    <View style={[styles.row, isExpanded && styles.expanded]}>
      <Press onClick={onClick}>
        <View style={styles.summary}>
          <Txt style={styles.id}>{id}</Txt>
          <Txt style={styles.text}>{timeOfDay(date)}</Txt>
          <Txt style={[styles.text, { color: colors[state] }]}>{`${state}:${status}`}</Txt>
          <Txt style={styles.text}>{`${took}ms`}</Txt>
          <Txt style={styles.more}>{isExpanded ? '收起' : '展开'}</Txt>
        </View>
        <Txt style={styles.text}>{url}</Txt>
      </Press>
      {isExpanded && <Details entry={entry} onClick={onClick} />}
    </View>
  );
}

function Details({ entry, onClick }: Omit<RowProps, 'isExpanded'>) {
  const { date, url, state } = entry;
  const parts = [
    ['请求头', formatUnknown(entry.headers)],
    ['请求体', cut(formatUnknown(entry.body))],
    ['返回头', cut(formatUnknown(entry.responseHeaders))],
    ['返回内容', cut(formatUnknown(entry.response))],
  ] as const;
  // Copies the time, the address and the four texts without their labels, a blank line between
  // them. Long bodies are copied as cut above; the request headers are the one part that is not
  // cut.
  const copy = () => handleCopy([timeOfDay(date), url, ...parts.map(([, text]) => text)].join('\n\n'));
  return (
    <Press onClick={onClick} onLongPress={() => void copy()}>
      {parts.map(([name, text]) => (
        <Txt key={name} style={[styles.text, { color: colors[state] }]}>{`${name}: ${text}`}</Txt>
      ))}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { padding: 6, borderBottomWidth: 1, borderColor: '#eee', gap: 4 },
  expanded: { backgroundColor: '#f8f8f8' },
  summary: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  id: { fontSize: 12, fontWeight: 'bold' },
  text: { fontSize: 12 },
  more: { flex: 1, color: '#2196f3', fontSize: 12, textAlign: 'right' },
});
