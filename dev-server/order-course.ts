import { randomUUID } from 'node:crypto';
import { Refusal } from '@/dev-server/protocol';
import { timeText, type RecordStore } from '@/dev-server/record-store';
import type { Sums } from '@/dev-server/sums';
import type { CartRow } from '@/records/cart';
import type { Order, OrderItemRecord, OrderState } from '@/records/order';
import type { Product } from '@/records/product';
import type { ServerRecord } from '@/records/reply';

const SECOND = 1000;
const DAY = 86_400 * SECOND;

/** How long a member may take to pay. */
const PAY_TIME = 3 * DAY;
/** How long the payment service takes to tell of a payment, and the bookkeeper to check a voucher. */
export const ONLINE_DELAY = 3 * SECOND;
export const VOUCHER_DELAY = 120 * SECOND;
/** How long the shop takes to send what was paid. */
const SEND_DELAY = 120 * SECOND;

const NEVER = '1970-01-01T00:00:00.000';

export interface StoredOrder extends Order {
  siteuser_id: number;
  tomany__zelorder_orderitem__order_uuid: OrderItemRecord[];
  tomany__zelorder_action__order_uuid: ServerRecord<{ remark: string }>[];
  /** What its online payment goes through. */
  online: 'WXPAY' | 'ALIPAY';
  /** When the money of a payment that is under way will be there; 0 without one. */
  settled: number;
  /** When the shop sends the goods; 0 before they are paid. */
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

interface Details extends Partial<StoredOrder> {
  siteuser_id: number;
}

/** An order of these rows, as it stands before it is paid. */
export function newOrder(rows: CartRow[], sums: Sums, details: Details, at = Date.now()): StoredOrder {
  const [first] = rows;
  const { data } = first!;
  const { name, image } = data.product_uuid__toone!.data;
  const store = data.store_uuid__toone;
  const order_id = timeText(at).replace(/\D/g, '');
  const isOfOneStore = store && rows.every((row) => row.data.store_uuid__toone?.uuid === store.uuid);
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
    ...sums,
    product_name: rows.length > 1 ? `${name}等${rows.length}种商品` : name,
    product_image: image,
    product_quantitys: rows.reduce((sum, row) => sum + row.data.product_quantity, 0),
    tomany__zelorder_orderitem__order_uuid: rows.map(
      ({ data: row, id, uuid, created, _maxPromotionResult }) => ({
        id,
        uuid,
        created,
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
      }),
    ),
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
    is_order_form: false,
    order_form: null,
    order_formdata: {},
    store_order_type: isOfOneStore ? 'store' : '',
    store_uuid__toone: isOfOneStore ? store : null,
    store_staff_uuid__toone: null,
    service_date: NEVER,
    booking_item_uuid__toone: null,
    online: 'WXPAY',
    settled: 0,
    sent: 0,
    ...details,
  };
  enter({ data: order }, 'topay', '提交订单', at);
  return order;
}

/** An order is paid once, and neither paid nor cancelled while a payment is under way. */
export function checkUnpaid({ data }: Changing) {
  if (data.state === 'cancel') throw new Refusal('订单已取消');
  if (data.state !== 'topay' || data.settled) throw new Refusal('订单已支付');
}

/** Those who pay at the door have not paid yet. */
export function pay(order: Changing, payment_code: string, at = Date.now()) {
  const isLater = payment_code === 'CODPAY';
  Object.assign(order.data, {
    payment_code,
    pay_date: isLater ? NEVER : timeText(at),
    sent: at + SEND_DELAY,
  });
  enter(order, 'tosend', isLater ? '选择货到付款' : '付款成功', at);
}

export function send(order: Changing, at: number) {
  Object.assign(order.data, { sent: at, success_end_date: timeText(at + 7 * DAY) });
  enter(order, 'send', '商家已发货', at);
}

export function receive(order: Changing, remark: string, at = Date.now()) {
  order.data.refund_end_date = timeText(at + 7 * DAY);
  enter(order, 'success', remark, at);
}

export const cancel = (order: Changing, remark: string, at = Date.now()) =>
  enter(order, 'cancel', remark, at);

/** Takes what was ordered from the stock, or puts it back. */
export function moveStock({ data }: Changing, products: RecordStore<Product>, way: 'out' | 'back') {
  for (const { data: item } of data.tomany__zelorder_orderitem__order_uuid) {
    const product = products.get(item.product_uuid).data;
    const sku = product.property.sku?.find(({ key }) => key === item.sku?.key);
    (sku?.config ?? product).stock += way === 'out' ? -item.product_quantity : item.product_quantity;
  }
}
