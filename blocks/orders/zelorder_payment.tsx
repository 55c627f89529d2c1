/*
 * Draws the cashier: the amount with its deadline, the ways to pay, the account and voucher of a
 * bank transfer, and the pay button. The screen decides little itself. Its state and actions come
 * from cashierStore, and waysToPay works out from the order and that state which ways are offered
 * and which one is ticked. That one answer feeds both the ticks in the rows and the bank box, so
 * the two cannot disagree. Taps go back through on, edits of the remark and the pictures through
 * set.
 */
import { View } from 'react-native';

import { priceformat, qiniu } from '@/api/filters';
import { BoxedInput } from '@/blocks/components/boxed-input';
import { ImageListRow } from '@/blocks/components/image-list-row';
import { SendButton } from '@/blocks/shared/form/form-page';
import { Tick } from '@/blocks/shared/form/tick';
import { PaymentDeadline } from '@/blocks/shared/order/payment-deadline';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { ListCard } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { MediaEntry } from '@/records/media';
import type { PaymentChannel } from '@/records/payment';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { cashierStore, waysToPay, type State } from './zelorder_payment.store';

/**
 * Compared as a whole with the image of a channel: a row whose image is exactly this path is drawn
 * without an icon.
 */
const NO_ICON = 'placeholder/600x300/DDD/000/default/';

/**
 * The empty first call takes State alone, because TypeScript cannot infer the remaining type
 * arguments once one of them is written out.
 */
export const ScreenAppkelvorazelorderpayment = defineScreen<State>()({
  type: '538618',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },
  needs: ['order', 'items'],
  workflowStoreOptionsFactory: cashierStore,

  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(20) },
    head: { alignItems: 'center', gap: pm(8), paddingBottom: pm(10), paddingHorizontal: pm(20) },
    amount: { fontSize: pm(28), fontWeight: 'bold' },
    product: { fontSize: pm(12), textAlign: 'center', color: theme.colors.quiet },
  }),

  // The order is read here without a check for null, which relies on it being listed in needs. The
  // member is not listed there and may still be absent, hence the optional chain for the balance.
  render: ({ state, on, set, s, t }) => {
    const { order, member, now } = state;
    // An order without a deadline has an empty pay_end_date, which is never greater than now, so
    // no PaymentDeadline appears; the same goes for one that has passed.
    const { pay_end_date, price, product_name } = order.data;
    // ticked may be undefined: then no row is chosen and the bank box stays away. Rows are matched
    // by code, the same value that selectPayMethod receives.
    const { ways, ticked } = waysToPay(order, state);
    return (
      <>
        <Scroll showScrollbar style={s.page} contentStyle={s.content}>
          <View style={s.head}>
            {pay_end_date > now && <PaymentDeadline date={pay_end_date} />}
            <Txt style={s.amount}>{yuan(price)}</Txt>
            <Txt lines={1} style={s.product}>
              {t(product_name)}
            </Txt>
          </View>
          <ListCard title="选择支付方式">
            {ways.map(({ id, data }) => (
              <ChannelRow
                key={id}
                channel={data}
                chosen={data.code === ticked?.data.code}
                balance={data.code === 'MONEY' ? member?.data.siteuser_id__toone?.pshop_money : undefined}
                onClick={on('selectPayMethod', data.code)}
              />
            ))}
            {ticked?.data.code === 'BANK' && (
              <BankBox
                account={ticked.data}
                remark={state.bank_remark}
                images={state.bank_images}
                onRemark={set('bank_remark')}
                onImages={set('bank_images')}
              />
            )}
          </ListCard>
        </Scroll>
        <BottomBar height={56}>
          <SendButton height={36} width={300} onClick={on('payNow')}>
            立即支付
          </SendButton>
        </BottomBar>
      </>
    );
  },
});

interface ChannelProps {
  channel: PaymentChannel;
  chosen: boolean;
  /** What the member has, in fen. */
  balance?: number;
  onClick: Handler;
}

/**
 * The balance is tested against undefined and not for truth, so a member with 0 fen still sees it.
 * The row of any way other than MONEY gets undefined and leaves the text out.
 */
function ChannelRow({ channel: { name, image }, chosen, balance, onClick }: ChannelProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.channel} onClick={onClick}>
      {image !== NO_ICON && <Picture source={qiniu(image, 'e,50,50')} style={s.icon} />}
      <Txt lines={1} style={s.name}>
        {t(name)}
      </Txt>
      {balance !== undefined && (
        <Txt lines={1} style={s.balance}>
          {t('当前余额：')}
          {priceformat(balance, 'int')}
        </Txt>
      )}
      <Tick on={chosen} size={20} />
    </Press>
  );
}

/**
 * The box keeps nothing itself. Remark and images live in the state of the screen and every edit
 * is handed up, so taking the box off the screen when another way is ticked does not by itself
 * lose them.
 */
interface BankProps {
  account: PaymentChannel;
  remark: string;
  images: MediaEntry[];
  onRemark: (text: string) => void;
  onImages: (images: MediaEntry[]) => void;
}

/** Where a bank transfer goes, and the voucher for it. */
function BankBox({ account, remark, images, onRemark, onImages }: BankProps) {
  const { t } = usePage();
  const s = useStyles();
  // Each label is also the React key of its row, so no two may be equal. Object.entries keeps the
  // written order for such keys, and the rows follow it.
  const lines = {
    '户 名：': account.account_name,
    '卡 号：': account.account_number,
    '开户行：': account.account_bank,
  };
  return (
    <View style={s.bank}>
      <Txt style={s.small}>{t('请转账至以下账号并上传付款凭证')}</Txt>
      <View>
        {Object.entries(lines).map(([label, value]) => (
          <InfoRow key={label} label={label} labelWidth={50}>
            <Txt selectable style={s.account}>
              {t(value)}
            </Txt>
          </InfoRow>
        ))}
      </View>
      <View style={s.divider} />
      <BoxedInput
        value={remark}
        placeholder={t('请输入付款备注')}
        placeholderTextColor={theme.colors.quiet}
        confirmType="done"
        valueInputStyle={s.remark}
        onChange={onRemark}
      />
      <ImageListRow
        label={t('付款凭证图片')}
        placeholder={t('点击上传')}
        labelStyle={s.voucher}
        value={images}
        onChange={onImages}
      />
    </View>
  );
}

/**
 * Shared by ChannelRow and BankBox. In a channel row the name takes up the free width, which
 * pushes the balance and the tick to the right edge. The divider is a plain 1, while the other
 * lengths go through pm.
 */
const useStyles = partStyles((pm) => ({
  channel: { flexDirection: 'row', alignItems: 'center', gap: pm(8), height: pm(36) },
  icon: { width: pm(18), height: pm(18) },
  name: { flex: 1, fontSize: pm(14), fontWeight: 'bold' },
  balance: { fontSize: pm(11), color: '#07c160' },

  bank: { gap: pm(8), padding: pm(10), borderRadius: pm(10), backgroundColor: '#f8f8f8' },
  small: { fontSize: pm(11) },
  account: { fontSize: pm(12), lineHeight: pm(18) },
  divider: { height: 1, backgroundColor: theme.colors.hairline },
  remark: { height: pm(40), backgroundColor: theme.colors.card },
  voucher: { width: pm(100) },
}));
