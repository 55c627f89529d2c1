/*
 * Shows the steps of a delivery, taken from the caller or requested by courier code and tracking
 * number. A hook settles the steps once after mounting, stores them and reports them through
 * onUpdate; the component then draws nothing, a "no information" line or the list, depending on
 * whether they are unknown, empty or present.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { TraceEntry } from '@/records/parcel';
import type { Reply } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** What the screen knows of the parcel's way; without any, the courier is asked. */
  trace?: readonly TraceEntry[] | null;
  /** The courier company's code. */
  code?: string | null;
  /** The tracking number. */
  number?: string | null;
  mobile?: string;
  /** Reports the steps once they are known, or none. */
  onUpdate?: (trace: readonly TraceEntry[]) => void;
  leftStyle?: StyleProp<TextStyle>;
  rightStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A parcel's way, step by step. */
export function ParcelTrace(props: Props) {
  const { code, number, leftStyle, rightStyle, containerStyle } = props;
  const s = useStyles();
  const steps = useTrace(props);
  // Even steps the caller already has arrive through a promise, so the first render is always
  // blank.
  if (!steps) return null;
  if (!steps.length)
    return <Txt style={[s.time, leftStyle]}>{`暂无物流信息(${code ?? ''}-${number ?? ''})`}</Txt>;
  // The index will do as a key, because the steps are set once and not reordered afterwards.
  return steps.map(({ AcceptTime, AcceptStation }, index) => (
    <View key={index} style={[s.step, containerStyle]}>
      <Txt style={[s.time, leftStyle]}>{AcceptTime}</Txt>
      <Txt style={[s.event, rightStyle]}>{AcceptStation}</Txt>
    </View>
  ));
}

/** Taken once, when the component first shows; undefined until then. */
function useTrace({ trace, code, number, mobile, onUpdate }: Props) {
  const { p } = usePage();
  const [steps, setSteps] = useState<readonly TraceEntry[]>();

  // Returns undefined when there is nothing to ask with, and an empty list when the answer holds
  // no steps. Only the second is settled, so without a code or number nothing is shown and
  // onUpdate stays silent.
  const load = useEffectEvent(async () => {
    if (trace?.length) return trace;
    if (!code || !number) return undefined;
    const { data } = await p.fetch<Reply & { trace?: TraceEntry[] }>(
      'post/orderdelivery/get_trace_by_tracking_number',
      { expresscompany_code: code, tracking_number: number, mobile },
    );
    // A status other than success and a null trace both end as an empty list.
    return (data.status === 'success' && data.trace) || [];
  });
  // As an effect event it calls the onUpdate of the latest render, although the request may have
  // begun under an earlier one.
  const settle = useEffectEvent((found: readonly TraceEntry[]) => {
    setSteps(found);
    onUpdate?.(found);
  });

  // The empty dependency list means that later changes of code, number or trace start no new
  // request. The flag drops an answer that arrives after unmounting.
  useEffect(() => {
    let isShown = true;
    void load().then((found) => isShown && found && settle(found));
    return () => {
      isShown = false;
    };
  }, []);
  return steps;
}

const useStyles = partStyles((pm) => ({
  step: { gap: pm(2), paddingVertical: pm(5) },
  time: { fontSize: pm(10), color: theme.colors.quiet },
  event: { fontSize: pm(11), lineHeight: pm(16) },
}));

export const Tolvanec314743 = ParcelTrace;
