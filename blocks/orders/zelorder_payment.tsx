import { View } from 'react-native';

import { priceformat, qiniu } from '@/api/filters';
import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { BoxedInput } from '@/blocks/components/boxed-input';
import { Countdown } from '@/blocks/components/countdown';
import { ImageListRow } from '@/blocks/components/image-list-row';
import { Card } from '@/blocks/shared/page/cards';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';
import type { PaymentChannel } from '@/records/payment';
import type { ServerRecord } from '@/records/reply';

import { cashierStore, type State } from './zelorder_payment.store';

const NO_ICON = 'placeholder/600x300/DDD/000/default/';

export const ScreenAppkelvorazelorderpayment = defineScreen<State>()({
  type: '538618',
  navBar: {
    title: '支付页',
    headerBackgroundColor: theme.colors.page,
    statusBarBackgroundColor: theme.colors.page,
  },
  needs: ['order', 'isLoad'],
  workflowStoreOptionsFactory: cashierStore,

  createStyles: (pm) => ({
    head: { alignItems: 'center', gap: pm(8), paddingVertical: pm(20), paddingHorizontal: pm(20) },
    deadline: { flexDirection: 'row', alignItems: 'center', gap: pm(4) },
    small: { fontSize: pm(11) },
    amount: { fontSize: pm(28), fontWeight: 'bold', color: '#333333' },
    product: { fontSize: pm(12), textAlign: 'center', color: '#999999' },
    card: { marginHorizontal: pm(10), padding: pm(10) },
    heading: { fontSize: pm(13), fontWeight: 'bold', paddingVertical: pm(5) },
    channel: { flexDirection: 'row', alignItems: 'center', gap: pm(8), height: pm(44) },
    icon: { width: pm(18), height: pm(18) },
    name: { flex: 1, fontSize: pm(14), fontWeight: 'bold' },
    balance: { fontSize: pm(11), color: '#07c160' },
    bank: { gap: pm(8), marginTop: pm(5), padding: pm(10), borderRadius: pm(10), backgroundColor: '#F8F8F8' },
    account: { flexDirection: 'row' },
    accountText: { fontSize: pm(12), lineHeight: pm(18), color: '#666666' },
    divider: { width: pm(280), height: 1, alignSelf: 'center', backgroundColor: '#EEEEEE' },
    remark: { height: pm(40), backgroundColor: theme.colors.card },
    bar: { boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)', backgroundColor: theme.colors.card },
    payArea: { height: pm(56), alignItems: 'center', justifyContent: 'center' },
    pay: {
      width: pm(300),
      height: pm(36),
      borderRadius: pm(18),
      alignItems: 'center',
      justifyContent: 'center',
      ...gradient('135deg', '#FA232F', '#F24D0C'),
    },
    payText: { fontSize: pm(12), fontWeight: 'bold', color: '#ffffff' },
  }),

  render: ({ state, on, set, s, t, pm }) => {
    const { order, items, paymentCode, member, now } = state;

    const head = order.data.state === 'topay' && (
      <View style={s.head}>
        {order.data.pay_end_date > now && (
          <View style={s.deadline}>
            <Txt style={s.small}>{t('还剩')}</Txt>
            <Countdown date={order.data.pay_end_date} />
            <Txt style={s.small}>{t('订单自动取消')}</Txt>
          </View>
        )}
        <Txt style={s.amount}>{yuan(order.data.price)}</Txt>
        <Txt lines={1} style={s.product}>
          {t(order.data.product_name)}
        </Txt>
      </View>
    );

    const channel = ({ id, data: { code, name, image } }: ServerRecord<PaymentChannel>) => {
      const chosen = code === paymentCode;
      return (
        <Press key={id} style={s.channel} onClick={on('selectPayMethod', code)}>
          {image !== NO_ICON && <Picture source={qiniu(image, 'e,50,50')} style={s.icon} />}
          <Txt lines={1} style={s.name}>
            {t(name)}
          </Txt>
          {code === 'MONEY' && member && (
            <Txt lines={1} style={s.balance}>
              {t('当前余额：')}
              {priceformat(member.data.siteuser_id__toone?.pshop_money, 'int')}
            </Txt>
          )}
          <Icon
            name={chosen ? 'circle-check' : 'circle'}
            size={pm(20)}
            color={chosen ? theme.colors.accent : '#cccccc'}
          />
        </Press>
      );
    };

    const account = (label: string, value: string) => (
      <View style={s.account}>
        <Txt style={s.accountText}>{t(label)}</Txt>
        <Txt selectable style={[s.accountText, { flex: 1 }]}>
          {t(value)}
        </Txt>
      </View>
    );

    const bankBox = ({ account_name, account_number, account_bank }: PaymentChannel) => (
      <View style={s.bank}>
        <Txt style={s.small}>{t('请转账至以下账号并上传付款凭证')}</Txt>
        <View>
          {account('户 名：', account_name)}
          {account('卡 号：', account_number)}
          {account('开户行：', account_bank)}
        </View>
        <View style={s.divider} />
        <BoxedInput
          value={state.bank_remark}
          placeholder={t('请输入付款备注')}
          placeholderTextColor="rgb(153, 153, 153)"
          confirmType="done"
          valueInputStyle={s.remark}
          onChange={set('bank_remark')}
        />
        <ImageListRow
          label={t('付款凭证图片')}
          placeholder={t('点击上传')}
          labelStyle={{ width: pm(100) }}
          value={state.bank_images}
          onChange={set('bank_images')}
        />
      </View>
    );

    const bank = paymentCode === 'BANK' && items.find(({ data }) => data.code === 'BANK');
    return (
      <>
        <Scroll showScrollbar style={{ flex: 1 }} contentStyle={{ paddingBottom: pm(20) }}>
          {head}
          <Card style={s.card}>
            <Txt style={s.heading}>{t('选择支付方式')}</Txt>
            {items.map(channel)}
            {bank && bankBox(bank.data)}
          </Card>
        </Scroll>
        <View style={s.bar}>
          <Press style={s.payArea} onClick={on('payNow')}>
            <View style={s.pay}>
              <Txt style={s.payText}>{t('立即支付')}</Txt>
            </View>
          </Press>
          <BottomSpacer />
        </View>
      </>
    );
  },
});
