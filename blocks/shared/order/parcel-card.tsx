/*
 * Shows one parcel: a line with courier and number, then the steps of its way as a vertical
 * timeline, then a toggle. The card keeps no state of its own: the parent holds `showAll` and
 * changes it through `onToggle`. The trace is cut to what should show before it is drawn, and each
 * `TraceStep` learns from its place in that cut list how to look.
 */
import { View } from 'react-native';

import { ListCard } from '@/blocks/shared/page/cards';
import { CopyButton, useCopy } from '@/blocks/shared/page/copy-button';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Parcel } from '@/records/order';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /** Its way begins with the newest step. */
  parcel: Parcel;
  /** All of its way shows, not only the newest step. */
  showAll: boolean;
  /**
   * Has to flip the `showAll` that the parent passes in; otherwise a tap on the toggle changes
   * nothing.
   */
  onToggle: Handler;
  /** A tap on the first line copies the number. */
  brief?: boolean;
}

/** Who brings the goods of an order, and how far they have come. */
export function ParcelCard({ parcel, showAll, onToggle, brief }: Props) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { express_uuid__toone: courier, express_code, express_no, trace_data } = parcel;
  // A parcel without trace data is treated like one with an empty trace: no steps, and a text
  // saying so in place of the toggle.
  const trace = trace_data?.trace ?? [];
  // Relies on the newest step being first. Of three steps, the folded card keeps the one at index
  // 0; an empty trace stays empty.
  const shown = showAll ? trace : trace.slice(0, 1);
  // The brief card copies the bare number. The full one puts the courier's code directly before
  // it: "AB" and "123" give "AB123".
  const copied = brief
    ? { text: express_no, done: '快递号复制成功' }
    : { text: `${express_code}${express_no}`, done: '快递单号复制成功' };
  // Called in both forms, though only the brief one uses the result, because a hook must not
  // depend on a condition.
  const copy = useCopy(copied);
  return (
    <ListCard>
      <Press style={s.head} onClick={brief ? copy : undefined}>
        <Icon name="send" size={pm(16)} color={theme.colors.accent} />
        <Txt lines={1} style={s.courier}>
          {`${courier?.data.name ?? ''} ${express_no}`}
        </Txt>
        {!brief && <CopyButton {...copied} />}
      </Press>
      <View>
        {shown.map((step, index) => (
          <TraceStep
            key={index}
            time={step.AcceptTime}
            newest={index === 0}
            last={index === shown.length - 1}
          >
            {step.AcceptStation}
          </TraceStep>
        ))}
      </View>
      {trace.length ? (
        <Press style={s.toggle} onClick={onToggle}>
          <Txt style={s.quiet}>{t(showAll ? '收起' : '展开全部')}</Txt>
          <View style={showAll && s.upsideDown}>
            <Icon name="chevron-down" size={pm(10)} color={theme.colors.quiet} />
          </View>
        </Press>
      ) : (
        <Txt style={[s.quiet, s.none]}>{t('暂无物流轨迹')}</Txt>
      )}
    </ListCard>
  );
}

interface StepProps {
  time: string;
  newest: boolean;
  /**
   * Last of the steps shown, not of the whole trace. A folded card has one step that is both
   * newest and last, so no thread hangs below it.
   */
  last: boolean;
  children: string;
}

/**
 * The thread comes before the dot so that the dot is painted over it.
 */
function TraceStep({ time, newest, last, children }: StepProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.step}>
      {!last && <View style={s.thread} />}
      <View style={[s.dot, newest && s.newestDot]} />
      <Txt style={[s.time, newest && s.newest]}>{time}</Txt>
      <Txt style={[s.event, newest && s.newest]}>{t(children)}</Txt>
    </View>
  );
}

/**
 * Dot and thread share a centre: 3 + 9 / 2 and 7 + 1 / 2 are both 7.5 design units from the left.
 * The thread runs 8 units past its own step, into the dot of the next one, which spans 3 to 12.
 * Change these numbers together.
 */
const useStyles = partStyles((pm) => ({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(6),
    paddingBottom: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  courier: { flex: 1, fontSize: pm(12), fontWeight: 'bold' },
  quiet: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },

  step: { paddingLeft: pm(22), paddingBottom: pm(10) },
  thread: {
    position: 'absolute',
    left: pm(7),
    top: pm(8),
    bottom: -pm(8),
    width: pm(1),
    backgroundColor: '#e5e5e5',
  },
  dot: {
    position: 'absolute',
    left: pm(3),
    top: pm(3),
    width: pm(9),
    height: pm(9),
    borderRadius: pm(5),
    backgroundColor: '#dddddd',
  },
  newestDot: { backgroundColor: theme.colors.accent },
  time: { fontSize: pm(10), lineHeight: pm(15), color: theme.colors.quiet },
  event: { minHeight: pm(32), fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },
  newest: { color: '#444444' },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(4),
    paddingVertical: pm(2),
  },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  none: { textAlign: 'center', paddingVertical: pm(10) },
}));
