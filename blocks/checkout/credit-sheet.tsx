import { View, type TextStyle, type ViewStyle } from 'react-native';

import { BoxedInput } from '@/blocks/components/boxed-input';
import { TemplateText } from '@/blocks/components/template-text';
import { yuan } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Sheet } from '@/page-runtime/views/sheet';
import { Txt } from '@/page-runtime/views/text';

import { clacCreditPrice, creditTips, type CreditOrder } from './credit';

interface Props {
  order: CreditOrder;
  onCredit: (credit: string) => void;
  onConfirm: Handler;
  onClose: Handler;
}

/** Chooses how many points to use, and tells the rules. */
export function CreditSheet({ order, onCredit, onConfirm, onClose }: Props) {
  const { pm, t } = usePage();
  const { exchange, summary, ratio } = creditTips(order);
  const { credit_min_exchange: least, credit_max_exchange: most } = order.config ?? {};
  const balance = order.member?.data.credit;

  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center' };
  const box: ViewStyle = {
    marginTop: pm(20),
    marginBottom: pm(10),
    padding: pm(15),
    gap: pm(8),
    borderRadius: pm(6),
    alignItems: 'center',
    backgroundColor: '#f6f6f6',
  };
  const field: TextStyle = {
    width: pm(100),
    height: pm(30),
    borderWidth: 0,
    borderBottomWidth: 1,
    borderColor: '#ddd',
    borderRadius: 0,
    backgroundColor: '#f6f6f6',
    fontWeight: 'bold',
    textAlign: 'center',
  };
  const text: TextStyle = { fontSize: pm(12) };
  const rule: TextStyle = { fontSize: pm(11), lineHeight: pm(18), color: theme.colors.quiet };
  const button: ViewStyle = {
    width: pm(290),
    height: pm(35),
    marginVertical: pm(15),
    borderRadius: pm(18),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.accent,
  };
  return (
    <Sheet>
      <View style={{ padding: pm(15), paddingBottom: 0 }}>
        <View style={line}>
          <Txt style={{ fontSize: pm(14), fontWeight: 'bold' }}>{t('积分')}</Txt>
          <Txt style={[text, { flex: 1 }]}>
            {t('(剩余：')}
            <Txt style={{ fontWeight: 'bold' }}>{balance}</Txt>
            {t(')')}
          </Txt>
          <Press accessibilityLabel={t('关闭')} onClick={onClose}>
            <Icon name="close" size={pm(16)} color={theme.colors.quiet} />
          </Press>
        </View>
        <View style={box}>
          {exchange && (
            <View style={[line, { gap: pm(5) }]}>
              <Txt style={text}>{t('使用')}</Txt>
              <BoxedInput
                value={order.use_credit}
                type="number"
                confirmType="done"
                placeholder={t('请输入积分')}
                placeholderTextColor="rgb(153, 153, 153)"
                valueInputStyle={field}
                onChange={onCredit}
              />
              <Txt style={text}>{t('积分，抵扣')}</Txt>
              <Txt style={[text, { color: theme.colors.accent }]}>{yuan(clacCreditPrice(order))}</Txt>
            </View>
          )}
          <Txt style={[text, { color: theme.colors.quiet }]}>{t(summary)}</Txt>
        </View>
        <Txt style={[text, { marginBottom: pm(5) }]}>{t('积分使用规则')}</Txt>
        <TemplateText template={t('1.账户积分大于${t1}（含）才可进行抵扣；')} t1={least} textStyle={rule} />
        <TemplateText
          template={t('2.单笔订单可使用${t1}-${t2}积分；')}
          t1={least}
          t2={most}
          textStyle={rule}
        />
        <TemplateText
          template={t('3.您当前剩余${t1}积分，${t2}；')}
          t1={balance}
          t2={t(summary)}
          textStyle={rule}
        />
        <TemplateText template={t('4.${t1}。')} t1={t(ratio)} textStyle={rule} />
        <Press style={button} onClick={onConfirm}>
          <Txt style={{ color: '#ffffff', fontSize: pm(13) }}>{t('确定')}</Txt>
        </Press>
      </View>
    </Sheet>
  );
}
