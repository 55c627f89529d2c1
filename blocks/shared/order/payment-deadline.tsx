/*
 * Sets a countdown between two short texts on one centred line. The date goes to `Countdown` as it
 * came: nothing here parses it or reacts when the time is up, so whether the line shows at all is
 * up to the caller.
 */
import { View } from 'react-native';

import { Countdown } from '@/blocks/components/countdown';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { Txt } from '@/toolkit/views/text';

/** How long an order still waits for its payment. */
export function PaymentDeadline({ date }: { date: string }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.deadline}>
      <Txt style={s.deadlineText}>{t('还剩')}</Txt>
      <Countdown
        date={date}
        containerStyle={s.noGap}
        dayStyle={s.count}
        hourStyle={s.count}
        minuteStyle={s.count}
        secondStyle={s.count}
        daySurfixStyle={s.unit}
        hourSurfixStyle={s.unit}
        minuteSurfixStyle={s.unit}
        secondSurfixStyle={s.unit}
      />
      <Txt style={s.deadlineText}>{t('订单自动取消')}</Txt>
    </View>
  );
}

/**
 * With `noGap` the spacing inside the countdown comes from widths: a figure takes at least 20
 * design units, its unit exactly 20.
 */
const useStyles = partStyles((pm) => ({
  deadline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(3),
    height: pm(20),
    marginTop: pm(10),
  },
  deadlineText: { flexShrink: 0, fontSize: pm(11) },
  noGap: { gap: 0 },
  count: { minWidth: pm(20), lineHeight: pm(20) },
  unit: { width: pm(20), textAlign: 'center' },
}));
