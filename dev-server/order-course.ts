import { randomUUID } from 'node:crypto';
import { now } from '@/dev-server/agenda';
import { changeCredit } from '@/dev-server/books';
import type { Shop } from '@/dev-server/cart-groups';
import { Refusal } from '@/dev-server/protocol';
import { timeText } from '@/dev-server/record-store';
import type { Session } from '@/dev-server/session';
import type { Sums } from '@/dev-server/sums';
import type { Tables } from '@/dev-server/tables';
import type { CartRow } from '@/records/cart';
import type { Order, OrderItemRecord, OrderRecord, OrderState } from '@/records/order';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';

const SECOND = 1000;
export const DAY = 86_400 * SECOND;

/** How long a member may take to pay, and to say that the goods have come. */
const PAY_TIME = 3 * DAY;
export const RECEIVE_TIME = 7 * DAY;
/** How long goods that have come can be sent back. */
export const REFUND_TIME = 7 * DAY;
/** How long the payment service takes to tell of a payment, and the bookkeeper to check a voucher. */
export const ONLINE_DELAY = 3 * SECOND;
export const VOUCHER_DELAY = 120 * SECOND;
/** How long the shop takes to send what was paid. */
export const SEND_DELAY = 120 * SECOND;

export const NEVER = '1970-01-01T00:00:00.000';

export interface StoredOrder extends Order {
  siteuser_id: number;
  tomany__zelorder_orderitem__order_uuid: OrderItemRecord[];
  tomany__zelorder_action__order_uuid: ServerRecord<{ remark: string }>[];
  /** Whom the invoice will be made out to, if the buyer has chosen that already. */
  receipt: ServerRecord<Receipt> | null;
  /** What an order without goods is for. */
  item_uuid: string;
  shares: Sums['shares'];
  /** What its online payment goes through. */
  online: 'WXPAY' | 'ALIPAY';
  /** A payment is under way. */
  isBeingPaid: boolean;
  /** When the shop sent the goods. */
  sent: number;
}

/** An order as it changes. */
interface Changing {
  data: StoredOrder;
}

const stateNames: Record<OrderState, string> = {
  topay: '待付款',
  tosend: '待发货',
  send: '已发货',
  success: '已完成',
  cancel: '已取消',
};

/** Every change of an order comes with an entry in its history. */
function enter({ data }: Changing, state: OrderState, remark: string, at: number) {
  const history = data.tomany__zelorder_action__order_uuid;
  data.state = state;
  data._state_display = stateNames[state];
  history.unshift({ id: history.length + 1, uuid: randomUUID(), created: timeText(at), data: { remark } });
}

/** Of orders without goods, `product_name` says what they are for: it is the one thing that they hold. */
interface Details extends Partial<StoredOrder> {
  siteuser_id: number;
  price: number;
  product_name: string;
}

/** An order as it stands before it is paid. */
export function newOrder(details: Details, at = now()): StoredOrder {
  const order_id = timeText(at).replace(/\D/g, '');
  const { product_name, product_image = null, price, item_uuid = '' } = details;
  const order: StoredOrder = {
    state: 'topay',
    _state_display: '',
    type: 'zelprod',
    _type_display: '商品订单',
    vuqhref_orderdetail: '',
    order_id,
    order_id__toone: { _vuq_pay_url: `charge?id=${order_id}&order_id=${order_id}` },
    payment_code: '',
    bank_data: {},
    product_price: price,
    shipment_price: 0,
    promotion_price: 0,
    coupon_price: 0,
    credit_price: 0,
    credit: 0,
    product_image,
    product_quantitys: 1,
    tomany__zelorder_orderitem__order_uuid: [
      {
        id: 1,
        uuid: randomUUID(),
        created: timeText(at),
        data: {
          product_uuid: item_uuid,
          product_name,
          product_image,
          product_quantity: 1,
          product_price: price,
          is_property: false,
          sku: null,
        },
      },
    ],
    tomany__zelorder_action__order_uuid: [],
    pay_end_date: timeText(at + PAY_TIME),
    pay_date: NEVER,
    success_end_date: NEVER,
    refund_end_date: NEVER,
    is_addressbook: false,
    addressbook_data: null,
    is_delivery_datetime: false,
    delivery_start_datetime: NEVER,
    delivery_end_datetime: NEVER,
    message: '',
    is_receipt: false,
    receipt: null,
    is_order_form: false,
    order_form: null,
    order_formdata: {},
    store_order_type: '',
    store_name: '',
    store_uuid__toone: null,
    store_staff_uuid__toone: null,
    service_date: NEVER,
    booking_item_uuid__toone: null,
    item_uuid,
    shares: {},
    online: 'WXPAY',
    isBeingPaid: false,
    sent: 0,
    ...details,
  };
  enter({ data: order }, 'topay', '提交订单', at);
  return order;
}

/** What an order of these rows holds: its items come about with it. */
export function goodsOf(rows: CartRow[], at = now()) {
  const { data } = rows[0]!;
  const { name, image } = data.product_uuid__toone!.data;
  const store = data.store_uuid__toone;
  const isOfOneStore = store && rows.every((row) => row.data.store_uuid__toone?.uuid === store.uuid);
  return {
    product_name: rows.length > 1 ? `${name}等${rows.length}种商品` : name,
    product_image: image,
    product_quantitys: rows.reduce((sum, row) => sum + row.data.product_quantity, 0),
    tomany__zelorder_orderitem__order_uuid: rows.map(({ data: row, id, uuid, _maxPromotionResult }) => ({
      id,
      uuid,
      created: timeText(at),
      data: {
        product_uuid: row.product_uuid,
        product_name: row.product_uuid__toone!.data.name,
        product_image: row.product_uuid__toone!.data.image,
        product_quantity: row.product_quantity,
        product_price: row.product_price,
        is_property: row.is_property,
        sku: row.sku,
        store_uuid__toone: row.store_uuid__toone,
      },
      _maxPromotionResult,
    })),
    store_order_type: isOfOneStore ? 'store' : '',
    store_name: isOfOneStore ? store.data.name : '',
    store_uuid__toone: isOfOneStore ? store : null,
  };
}

export function orderRecord(order: ServerRecord<StoredOrder>): OrderRecord {
  const { type, state, refund_end_date } = order.data;
  const isOpen = ['tosend', 'send'].includes(state) || refund_end_date > timeText();
  return { ...order, _can_refund: type === 'zelprod' && isOpen };
}

/** An order is paid once, and neither paid nor cancelled while a payment is under way. */
export function checkUnpaid({ data }: Changing) {
  if (data.state === 'cancel') throw new Refusal('订单已取消');
  if (data.state !== 'topay') throw new Refusal('订单已支付');
  if (data.isBeingPaid) throw new Refusal('付款正在处理');
}

/** Those who pay at the door have not paid yet. */
export function pay(order: Changing, payment_code: string, at = now()) {
  const isLater = payment_code === 'CODPAY';
  Object.assign(order.data, { payment_code, pay_date: isLater ? NEVER : timeText(at), isBeingPaid: false });
  enter(order, 'tosend', isLater ? '选择货到付款' : '付款成功', at);
}

export function send(order: Changing, at = now()) {
  Object.assign(order.data, { sent: at, success_end_date: timeText(at + RECEIVE_TIME) });
  enter(order, 'send', '商家已发货', at);
}

/** Who pays at the door pays so much less there. */
export function lowerSums(order: Changing, off: Partial<Omit<Sums, 'shares'>>, remark: string) {
  for (const [field, sum] of Object.entries(off)) order.data[field as keyof typeof off] -= sum;
  enter(order, order.data.state, remark, now());
}

export function receive(order: Changing, remark: string, at = now()) {
  order.data.refund_end_date = timeText(at + REFUND_TIME);
  // Paid at the door.
  if (order.data.pay_date === NEVER) order.data.pay_date = timeText(at);
  enter(order, 'success', remark, at);
}

/** Ends an order without goods: there is nothing to be received, or sent back. */
export const complete = (order: Changing) => enter(order, 'success', '交易完成', now());

export const cancel = (order: Changing, remark: string, at = now()) => enter(order, 'cancel', remark, at);

/** A parcel has been sent with any of these items. Courses and services come without one. */
export const isPosted = (
  { data }: Changing,
  { products }: Shop,
  items = data.tomany__zelorder_orderitem__order_uuid,
) =>
  data.sent > 0 &&
  products
    .all({ uuid__in: items.map((item) => item.data.product_uuid) })
    .some((product) => product.data.attribute.form === 'parcel');

/** Takes what was ordered from the stock, or puts it back. What has been sold follows. */
export function moveStock(items: OrderItemRecord[], { products, stores }: Shop, way: 'out' | 'back') {
  for (const { data: item } of items) {
    const product = products.get(item.product_uuid).data;
    const sku = product.property.sku?.find(({ key }) => key === item.sku?.key);
    const sold = way === 'out' ? item.product_quantity : -item.product_quantity;
    if (sku) sku.config.stock -= sold;
    product.stock -= sold;
    product.sales += sold;
    if (product.store_uuid) stores.get(product.store_uuid).data.sales += sold;
  }
}

/** Parts that were not paid go with their order. */
export function cancelParts({ uuid }: ServerRecord<StoredOrder>, { orders }: Tables, remark: string) {
  const unpaid = orders.where({ type: 'zelsplit', item_uuid: uuid, state: 'topay' });
  for (const part of unpaid.all()) cancel(part, remark);
}

/** Gives back the points that these items were paid with. */
export function returnCredit(
  { siteuser_id, shares }: StoredOrder,
  items: OrderItemRecord[],
  tables: Tables,
  remark: string,
) {
  const credit = items.reduce((sum, { uuid }) => sum + (shares[uuid]?.credit ?? 0), 0);
  if (credit) changeCredit(tables, siteuser_id, { _type_display: '积分退回', credit, remark });
}

/** Ends an order, and gives back what was taken for it. Items that were refunded before are back already. */
export function callOff(
  order: ServerRecord<StoredOrder>,
  tables: Tables,
  remark: string,
  items = order.data.tomany__zelorder_orderitem__order_uuid,
) {
  const { type, product_name } = order.data;
  cancel(order, remark);
  cancelParts(order, tables, remark);
  if (type === 'zelprod') moveStock(items, tables, 'back');
  for (const { data } of tables.coupons.where({ order_uuid: order.uuid }).all()) data.order_uuid = null;
  returnCredit(order.data, items, tables, `取消订单“${product_name}”`);
}

/** Ends an order that is not paid in time. */
export function awaitPayment(order: ServerRecord<StoredOrder>, tables: Tables) {
  if (order.data.pay_end_date === NEVER) return;
  tables.agenda.at(Date.parse(`${order.data.pay_end_date}+08:00`), () => {
    const { state, isBeingPaid } = order.data;
    if (state === 'topay' && !isBeingPaid) callOff(order, tables, '超时未付款，订单自动取消');
  });
}

/** Places an order of the signed-in member. It keeps what it was placed with, whatever becomes of the address. */
export function placeOrder({ member, ...tables }: Session, details: Omit<Details, 'siteuser_id'>) {
  const own = tables.orders.of(member);
  const order = own.create(structuredClone(newOrder({ ...details, siteuser_id: member!.id })));
  awaitPayment(order, tables);
  return order;
}
