/*
 * Draws the parts of an order's page as separate cards, from the address down to the history. They
 * take the order, or a piece of it, as props and load nothing themselves. Whether a card belongs
 * on the page is mostly the caller's decision; only the history leaves itself out when it is
 * empty. Where a card takes `brief`, it shows or copies less, and the copy buttons give way to a
 * tap.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { FormView } from '@/blocks/components/form-view';
import { ListCard } from '@/blocks/shared/page/cards';
import { CopyButton, useCopy } from '@/blocks/shared/page/copy-button';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuan } from '@/blocks/shared/values/money';
import { isSet } from '@/blocks/shared/values/server-time';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Order, OrderRecord } from '@/records/order';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

/** The cards of an order's page. */

interface Look {
  /** Of an order that is about money rather than goods: it says less, and a tap on a line copies it. */
  brief?: boolean;
}

/**
 * An order can be without an address. This type rules that case out, so the caller has to check
 * before it draws the card.
 */
type Receiver = NonNullable<Order['addressbook_data']>['data'];

/**
 * The card shows the same fields in both looks; `brief` changes what is copied and how. A tap on
 * the card copies in the brief look, the button in the full one.
 */
export function AddressCard({ address: receiver, brief }: Look & { address: Receiver }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { name, mobile, address, detail } = receiver;
  // Only the text to copy is made here. The brief one has three bare lines, with `address` and
  // `detail` joined without a space; the full one has four, each with its label.
  const lines = brief
    ? [name, mobile, `${address}${detail}`]
    : [
        labelled('收货人：', name),
        labelled('手机号：', mobile),
        labelled('所在地区：', address),
        labelled('详细地址：', detail),
      ];
  // The button and the tap share this object, so both copy the same text and give the same notice.
  const copied = { text: lines.join('\n'), done: '收货地址复制成功' };
  // As a hook it has to run on each render, even when the full look has no use for it.
  const copy = useCopy(copied);
  return (
    <ListCard onClick={brief ? copy : undefined}>
      <View style={s.line}>
        <Icon name="location" size={pm(14)} color={theme.colors.accent} />
        <Txt lines={1} style={s.name}>
          {t(name)}
        </Txt>
        <Txt style={[s.quiet, s.grow]}>{mobile}</Txt>
        {!brief && <CopyButton {...copied} />}
      </View>
      <Txt style={s.address}>
        {address}
        {detail}
      </Txt>
    </ListCard>
  );
}

/**
 * Both ends are formatted without asking whether they are set. The order's page draws this card
 * only when `is_delivery_datetime` holds.
 */
export function DeliveryTimeCard({ order }: { order: Order }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <ListCard title="配送时间段">
      <View style={s.line}>
        <Txt style={s.text}>{dateformat(order.delivery_start_datetime, 'datetime')}</Txt>
        <Txt style={s.quiet}>{t('至')}</Txt>
        <Txt style={s.text}>{dateformat(order.delivery_end_datetime, 'datetime')}</Txt>
      </View>
    </ListCard>
  );
}

/**
 * The rows do not depend on each other: an order with a slot but no staff shows the slot, and the
 * time if it is set.
 */
export function ServiceCard({ order }: { order: Order }) {
  // The staff and the slot are related records, so their names are read from `data` one level
  // down.
  const { store_staff_uuid__toone: staff, service_date, booking_item_uuid__toone: slot } = order;
  return (
    <ListCard>
      {staff && <InfoRow label="服务人员">{staff.data.name}</InfoRow>}
      {isSet(service_date) && (
        <InfoRow label="服务时间">{dateformat(service_date, 'datetimeseconds')}</InfoRow>
      )}
      {slot && <InfoRow label="服务档期">{slot.data.name}</InfoRow>}
    </ListCard>
  );
}

/** What the member filled in at the checkout. */
export function FormCard({ order }: { order: Order }) {
  const s = useStyles();
  return (
    <ListCard>
      <FormView
        form={order.order_form}
        formData={order.order_formdata}
        containerStyle={s.answer}
        labelStyle={s.question}
        labelTextStyle={s.questionText}
        valueStyle={s.answerValue}
      />
    </ListCard>
  );
}

/**
 * The total is the order's own `price`. It is not added up from the parts above it, so a change to
 * those rows does not alter it.
 */
export function SumsCard({ order, brief }: Look & { order: Order }) {
  const s = useStyles();
  return (
    <ListCard>
      {!brief && <SumParts order={order} />}
      <InfoRow label="应付总额" valueStyle={s.total}>
        {yuan(order.price)}
      </InfoRow>
    </ListCard>
  );
}

/** What the total is made of. */
const SumParts = ({ order }: { order: Order }) => (
  <>
    <InfoRow strong label="商品总价">
      {yuan(order.product_price)}
    </InfoRow>
    <InfoRow label="运费">{`+ ${yuan(order.shipment_price)}`}</InfoRow>
    <InfoRow label="促销优惠">{`- ${yuan(order.promotion_price)}`}</InfoRow>
    <InfoRow label="卡券优惠">{`- ${yuan(order.coupon_price)}`}</InfoRow>
    {Boolean(order.credit) && (
      <>
        <InfoRow label="积分抵扣">{`- ${yuan(order.credit_price)}`}</InfoRow>
        <InfoRow label="使用积分">{order.credit}</InfoRow>
      </>
    )}
  </>
);

/** `payName` is how it was paid. */
export function InfoCard({ order, payName, brief }: Look & { order: OrderRecord; payName?: string }) {
  const { p } = usePage();
  const { uuid, created, data } = order;
  // Decides between two rows: the payment deadline can show only in `topay`, the time of payment
  // only in the other states.
  const unpaid = data.state === 'topay';
  // The flag alone is not enough. In `topay` and `cancel` the row for the receipt stays away even
  // when `is_receipt` is set.
  const hasReceipt = data.is_receipt && ['tosend', 'send', 'success'].includes(data.state);
  // What is copied is the `order_id` that the row shows; the link to the receipts needs the
  // record's `uuid` instead.
  const number = { text: data.order_id, done: '订单号复制成功' };
  const copy = useCopy(number);
  // Gives a row, or false, for which React draws nothing. Without a third argument the date alone
  // decides, as for the time of ordering; with one, both have to hold.
  const time = (label: string, date: string, when = true) =>
    when && isSet(date) && <InfoRow label={label}>{dateformat(date, 'datetimeseconds')}</InfoRow>;
  // The brief look drops the message and the receipt. It also shows the time of automatic
  // confirmation in whatever state the order is, while the full look does so only in `send`.
  return (
    <ListCard>
      <InfoRow
        label="订单编号"
        arrow={false}
        end={!brief && <CopyButton {...number} />}
        onClick={brief ? copy : undefined}
      >
        {data.order_id}
      </InfoRow>
      <InfoRow label="订单类型">{data._type_display}</InfoRow>
      <InfoRow label="支付方式">{payName}</InfoRow>
      {!brief && <InfoRow label="订单留言">{data.message || '无'}</InfoRow>}
      {!brief && hasReceipt && (
        <InfoRow label="发票信息" onClick={() => p.app.goToPappUrl('zelpiao_itemlist', { order_uuid: uuid })}>
          查看发票
        </InfoRow>
      )}
      {time('下单时间', created)}
      {time('支付超时时间', data.pay_end_date, unpaid)}
      {time('支付时间', data.pay_date, !unpaid)}
      {time('自动确认时间', data.success_end_date, brief || data.state === 'send')}
      {time('售后截止时间', data.refund_end_date)}
    </ListCard>
  );
}

/**
 * Entries keep the order in which they come; nothing is sorted here.
 */
export function HistoryCard({ entries }: { entries: Order['tomany__zelorder_action__order_uuid'] }) {
  const { t } = usePage();
  const s = useStyles();
  // This return has to stay below the hooks, because React needs the same hooks to run on each
  // render, also when the list fills up later.
  if (!entries?.length) return null;
  return (
    <ListCard title="订单日志" icon="document">
      {entries.map(({ id, created, data }) => (
        <View key={id} style={s.entry}>
          <Txt style={s.quiet}>{dateformat(created, 'datetime')}</Txt>
          <Txt lines={3} style={s.quiet}>
            {t(data.remark)}
          </Txt>
        </View>
      ))}
    </ListCard>
  );
}

/**
 * `line` and `quiet` serve several cards, so a change to them shows in more than one place. The
 * automatic left margin of `answerValue` pushes a short answer to the right edge.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  grow: { flex: 1 },
  text: { fontSize: pm(12), lineHeight: pm(17) },
  quiet: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },

  name: { flexShrink: 1, fontSize: pm(13), fontWeight: 'bold' },
  address: { fontSize: pm(11), lineHeight: pm(16), color: '#666666' },

  answer: { paddingVertical: pm(2.5) },
  question: { minWidth: pm(60) },
  questionText: { color: theme.colors.quiet },
  answerValue: { maxWidth: pm(220), marginLeft: 'auto', alignItems: 'flex-end' },

  total: { fontSize: pm(13), fontWeight: 'bold', color: theme.colors.accent },
  entry: { paddingBottom: pm(8), borderBottomWidth: 1, borderBottomColor: theme.colors.hairline },
}));
