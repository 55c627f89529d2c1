import { orderRecord, placeOrder, type StoredOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredOrder>;

/** In so many equal parts an order can be paid. */
const PARTS = 3;

/** The parts of an order that still count, the first one first, and what has come of them. */
function partsOf({ uuid }: Stored, { orders }: Pick<Tables, 'orders'>) {
  const parts = orders
    .where({ type: 'zelsplit', item_uuid: uuid })
    .all()
    .filter(({ data }) => data.state !== 'cancel')
    .toReversed();
  const paid = parts
    .filter(({ data }) => data.state !== 'topay')
    .reduce((sum, { data }) => sum + data.price, 0);
  return { parts, paid };
}

/** With the last part the order itself is paid. */
export function payPart(
  { item_uuid }: StoredOrder,
  tables: Tables,
  settle: (order: Stored, payment_code: string, tables: Tables) => void,
) {
  const order = tables.orders.get(item_uuid);
  if (partsOf(order, tables).paid === order.data.price) settle(order, 'SPLIT', tables);
}

/** How far the order of this uuid is paid, or the one that this part belongs to. */
function paymentOf(uuid: string, { member, orders }: Session) {
  const own = orders.of(member);
  const named = own.get(uuid);
  const order = named.data.type === 'zelsplit' ? own.get(named.data.item_uuid) : named;
  const { price, state } = order.data;
  const { parts, paid } = partsOf(order, { orders });
  const due = state === 'topay' ? price - paid : 0;
  const isWaiting = parts.some(({ data }) => data.isBeingPaid);
  return { order, parts, paid, due, next: isWaiting ? 0 : Math.min(due, Math.ceil(price / PARTS)) };
}

export const splitOperations = {
  'zelsplit_order.get_payment_data': ({ uuid }, session) => {
    const { order, parts, ...sums } = paymentOf(uuid, session);
    return { object: { order: orderRecord(order), parts: parts.map(orderRecord), ...sums } };
  },

  'zelsplit_order.submit': ({ uuid }, session) => {
    const { order, parts, next } = paymentOf(uuid, session);
    if (order.data.payment_code !== 'SPLIT') throw new Refusal('此订单不支持分批支付');
    if (!next) throw new Refusal('订单已支付，或付款正在处理');
    const unpaid = parts.find(({ data }) => data.state === 'topay');
    const part =
      unpaid ??
      placeOrder(session, {
        type: 'zelsplit',
        _type_display: '分批支付',
        vuqhref_orderdetail: 'app_kelvora-ordersplit',
        product_name: `${order.data.product_name}（第${parts.length + 1}期）`,
        product_image: order.data.product_image,
        price: next,
        item_uuid: order.uuid,
        pay_end_date: order.data.pay_end_date,
      });
    return { order: { uuid: part.uuid } };
  },
} satisfies Partial<Handlers>;
