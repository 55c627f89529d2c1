/*
 * Shows the captured log as a list of coloured lines, kept current by useCaptured. Each entry is
 * turned into one text, and that same text decides the colour and is what a long press copies.
 */
import { memo } from 'react';

import { cut, formatUnknown, timeOfDay } from '@/api/console/display-text';
import { Entries, Line, useCaptured } from '@/api/console/parts';
import { clearLogs, getLogs, type LogLine } from '@/toolkit/log-capture';

const formatLog = ({ date, level, args }: LogLine) =>
  cut(`${timeOfDay(date)} [${level}] ${args.map(formatUnknown).join(' ')}`);

/** The first that fits decides. */
const colors: [part: RegExp, color: string][] = [
  [/事件执行错误|表达式执行错误|网络请求错误|Error|:error/, '#f00'],
  [/上报统计数据/, '#999'],
  [/网络请求/, '#00f'],
];

const Row = memo(({ line }: { line: LogLine }) => {
  const text = formatLog(line);
  // A text that fits no pattern gives undefined here, so Line falls back to its own '#333'.
  return <Line text={text} color={colors.find(([part]) => part.test(text))?.[1]} />;
});

export function BriscoLog() {
  const lines = useCaptured('log', getLogs);
  return <Entries entries={lines} unit="日志" row={(line) => <Row line={line} />} onClear={clearLogs} />;
}
