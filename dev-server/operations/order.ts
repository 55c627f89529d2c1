import { ownMember } from '@/dev-server/operations/member';
import {
  cancel,
  checkUnpaid,
  moveStock,
  pay,
  receive,
  send,
  type StoredOrder,
} from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { timeText } from '@/dev-server/record-store';
import { parcelTrace } from '@/dev-server/samples/parcel-trace';
import { courierUuid } from '@/dev-server/samples/refund';
import type { Handlers, Session } from '@/dev-server/session';
import type { OrderRecord } from '@/records/order';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredOrder>;

/** Ends an order, and gives back what was taken for it. */
function callOff(order: Stored, session: Session, remark: string) {
  const { member, products, coupons } = session;
  cancel(order, remark);
  moveStock(order, products, 'back');
  for (const { data } of coupons.of(member).where({ order_uuid: order.uuid }).all()) data.order_uuid = null;
  ownMember(session).data.credit += order.data.credit;
}

/** Lets happen what has become due since the order was last looked at. */
function catchUp(order: Stored, session: Session) {
  const { data } = order;
  const now = Date.now();
  if (data.state === 'topay' && data.settled && data.settled <= now)
    pay(order, data.payment_code, data.settled);
  if (data.state === 'topay' && !data.settled && data.pay_end_date <= timeText(now))
    callOff(order, session, '超时未付款，订单自动取消');
  if (data.state === 'tosend' && data.sent <= now) send(order, data.sent);
  if (data.state === 'send' && data.success_end_date <= timeText(now)) receive(order, '自动确认收货');
}

export function ownOrders(session: Session) {
  const own = session.orders.of(session.member);
  for (const order of own.all()) catchUp(order, session);
  return own;
}

export const orderRecord = (order: Stored): OrderRecord => ({
  ...order,
  _can_refund: ['tosend', 'send'].includes(order.data.state) || order.data.refund_end_date > timeText(),
});

/** The parcel's way so far, as if it had begun when the order was sent. */
function traceSince(sent: number) {
  const at = (time: string) => Date.parse(`${time.replace(' ', 'T')}Z`);
  const start = at(parcelTrace[0]!.AcceptTime);
  return parcelTrace
    .map((step) => ({ ...step, at: sent + at(step.AcceptTime) - start }))
    .filter((step) => step.at <= Date.now())
    .map(({ AcceptStation, at: time }) => ({
      AcceptTime: timeText(time).slice(0, 19).replace('T', ' '),
      AcceptStation,
    }));
}

export const orderOperations = {
  'zelorder_user.list': ({ filters = {}, ...query }, session) => {
    // The time of creation belongs to the record, not to its data.
    const entries = Object.entries(filters).map(([key, value]) => [
      key.replace('data__created', 'created'),
      value,
    ]);
    return ownOrders(session).page({ ...query, filters: Object.fromEntries(entries) }, orderRecord);
  },

  'zelorder_user.detail': ({ uuid }, session) => ({ object: orderRecord(ownOrders(session).get(uuid)) }),

  'zelorder_user.create_action_user_cancel': ({ order_uuid }, session) => {
    const order = ownOrders(session).get(order_uuid);
    checkUnpaid(order);
    callOff(order, session, '买家取消订单');
    return {};
  },

  'zelorder_user.create_action_user_success': ({ order_uuid }, session) => {
    const order = ownOrders(session).get(order_uuid);
    if (order.data.state !== 'send') throw new Refusal('订单不在待收货状态');
    receive(order, '买家确认收货');
    return {};
  },

  'zelexp_express_api.get_delivery_list': ({ filters: { item_uuid } }, session) => {
    const order = ownOrders(session).get(item_uuid);
    const { state, order_id, sent } = order.data;
    const ofReturns = session.parcels.where({ order_uuid: order.uuid }).all();
    const own = {
      ...order,
      data: {
        type: 'default',
        courier_uuid: courierUuid('速达快递'),
        express_no: `SD${order_id.slice(2, 15)}`,
        sent,
      },
    };
    const isSent = state === 'send' || state === 'success';
    const objects = [...(isSent ? [own] : []), ...ofReturns].map(({ data, ...record }) => {
      const courier = session.couriers.get(data.courier_uuid);
      return {
        ...record,
        data: {
          type: data.type,
          express_uuid__toone: courier,
          express_code: courier.data.code,
          express_no: data.express_no,
          trace_data: { trace: traceSince(data.sent) },
        },
      };
    });
    return { objects, meta: { offset: 0, total_count: objects.length } };
  },
} satisfies Partial<Handlers>;
