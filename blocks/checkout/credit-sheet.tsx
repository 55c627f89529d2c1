/*
 * Lets the user enter how many points to spend and shows what they take off, with the rules
 * beneath. The sheet holds no state of its own: typed text goes out through onCredit and returns
 * as use_credit in the order, from which the amount is computed on each render. Limits and texts
 * come from creditTips, so the summary at the top and the third rule always agree.
 */
import { View } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { TemplateText } from '@/blocks/components/template-text';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { yuan } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

import { clacCreditPrice, creditTips, type CreditOrder } from './credit';

/**
 * Typing and confirming are separate: onCredit reports the text of the field at each change,
 * whereas onConfirm carries no amount, so its receiver has to know the latest use_credit already.
 */
interface Props {
  order: CreditOrder;
  onCredit: (credit: string) => void;
  onConfirm: Handler;
  onClose: Handler;
}

/** Chooses how many points to use, and tells the rules. */
export function CreditSheet({ order, onCredit, onConfirm, onClose }: Props) {
  const { t } = usePage();
  const s = useStyles();
  // With exchange false the input line is hidden, but the summary stays and says that points
  // cannot be used. For a balance of 500, a ratio of 0.01, 3000 fen due and limits of 100 and
  // 1000, the order could take 1000 points, so the balance decides and the summary reads 100-500.
  const { exchange, summary, ratio } = creditTips(order);
  // Without a config both limits are undefined, and the sheet still renders.
  const { credit_min_exchange: least, credit_max_exchange: most } = order.config ?? {};
  // This is the full balance, not the part usable for this order, which only the summary tells.
  const balance = order.member?.data.credit;
  return (
    <Sheet>
      <View style={s.sheet}>
        <View style={s.line}>
          <Txt style={s.title}>{t('积分')}</Txt>
          <Txt style={[s.text, s.grow]}>
            {t('(剩余：')}
            <Txt style={s.bold}>{balance}</Txt>
            {t(')')}
          </Txt>
          <IconButton icon="close" label="关闭" onClick={onClose} />
        </View>
        <View style={s.box}>
          {exchange && (
            <View style={s.line}>
              <Txt style={s.text}>{t('使用')}</Txt>
              <BoxedInput
                value={order.use_credit}
                type="number"
                confirmType="done"
                placeholder={t('请输入积分')}
                placeholderTextColor={theme.colors.quiet}
                valueInputStyle={s.field}
                onChange={onCredit}
              />
              <Txt style={s.text}>{t('积分，抵扣')}</Txt>
              <Txt style={[s.text, s.off]}>{yuan(clacCreditPrice(order))}</Txt>
            </View>
          )}
          <Txt style={[s.text, s.quiet]}>{t(summary)}</Txt>
        </View>
        <Txt style={s.text}>{t('积分使用规则')}</Txt>
        <TemplateText template={t('1.账户积分大于${t1}（含）才可进行抵扣；')} t1={least} textStyle={s.rule} />
        <TemplateText
          template={t('2.单笔订单可使用${t1}-${t2}积分；')}
          t1={least}
          t2={most}
          textStyle={s.rule}
        />
        <TemplateText
          template={t('3.您当前剩余${t1}积分，${t2}；')}
          t1={balance}
          t2={t(summary)}
          textStyle={s.rule}
        />
        <TemplateText template={t('4.${t1}。')} t1={t(ratio)} textStyle={s.rule} />
        <View style={s.foot}>
          <Button width={290} color={theme.colors.accent} onClick={onConfirm}>
            确定
          </Button>
        </View>
      </View>
    </Sheet>
  );
}

/**
 * In field the zero borderWidth removes the box and the more specific bottom width puts back a
 * single line. The sheet has no bottom padding because foot brings its own.
 */
const useStyles = partStyles((pm) => ({
  sheet: { padding: pm(15), paddingBottom: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  title: { fontSize: pm(14), fontWeight: 'bold' },
  text: { fontSize: pm(12) },
  grow: { flex: 1 },
  bold: { fontWeight: 'bold' },
  quiet: { color: theme.colors.quiet },
  box: {
    marginTop: pm(20),
    marginBottom: pm(10),
    padding: pm(15),
    gap: pm(8),
    borderRadius: pm(6),
    alignItems: 'center',
    backgroundColor: '#f6f6f6',
  },
  field: {
    width: pm(100),
    height: pm(30),
    borderWidth: 0,
    borderBottomWidth: 1,
    borderColor: '#ddd',
    borderRadius: 0,
    backgroundColor: '#f6f6f6',
    fontWeight: 'bold',
    textAlign: 'center',
  },
  off: { color: theme.colors.accent },
  rule: { fontSize: pm(11), lineHeight: pm(18), color: theme.colors.quiet },
  foot: { alignItems: 'center', paddingVertical: pm(15) },
}));
