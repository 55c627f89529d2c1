/*
 * Takes orders from payment through sending and receipt to the payout of commissions. `settle` is
 * the way in for a payment, and `settleLater` leads to it after a delay. Each further step is a
 * timer on the agenda that looks at the order's state again when it fires, since the buyer may
 * have acted meanwhile. `resumeOrders` sets these timers for orders that already exist, and the
 * operations let buyers list, cancel, confirm and track their own.
 */
import { payCommissions } from '@/dev-server/operations/distribution';
import { openInvoice } from '@/dev-server/operations/invoice';
import {
  awaitPayment,
  callOff,
  cancelParts,
  checkUnpaid,
  complete,
  DAY,
  isPosted,
  NEVER,
  orderRecord,
  pay,
  receive,
  RECEIVE_TIME,
  REFUND_TIME,
  send,
  SEND_DELAY,
  type StoredOrder,
} from '@/dev-server/order-course';
import { afterPayment } from '@/dev-server/paid-orders';
import { Refusal } from '@/dev-server/protocol';
import { pageOf, timeText } from '@/dev-server/record-store';
import { parcelTrace } from '@/dev-server/samples/parcel-trace';
import { courierUuid } from '@/dev-server/samples/refund';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredOrder>;

/** From the first payment on, an order neither runs out nor can it be cancelled, or paid in another way. */
function beginPayment(order: Stored, payment_code: string, tables: Tables) {
  // For a part, `item_uuid` names the order it belongs to.
  const { type, item_uuid } = order.data;
  Object.assign(order.data, { payment_code, isBeingPaid: true, pay_end_date: NEVER });
  // Paying a part also marks its whole order, with the code SPLIT, which leaves the other parts
  // open to be paid. Paying the whole order in another way cancels its parts instead.
  if (type === 'zelsplit') beginPayment(tables.orders.get(item_uuid), 'SPLIT', tables);
  else if (payment_code !== 'SPLIT') cancelParts(order, tables, '订单已用其他方式支付');
}

/** Takes the payment of an order. What follows happens by itself. */
export function settle(order: Stored, payment_code: string, tables: Tables) {
  // After `settleLater` this runs a second time and sets the same values again.
  beginPayment(order, payment_code, tables);
  pay(order, payment_code);
  openInvoice(order, tables);
  // Types with an entry here have nothing to send: their effect happens at once and the order is
  // complete. `settle` is handed over so that the effect can settle orders in turn.
  const happen = afterPayment[order.data.type];
  if (happen) {
    happen(order.data, tables, settle);
    complete(order);
    return;
  }
  awaitSending(order, tables, SEND_DELAY);
}

function awaitSending(order: Stored, tables: Tables, delay: number) {
  tables.agenda.after(delay, () => {
    // An order that has left this state by now is let be, and no receipt is awaited for it.
    if (order.data.state !== 'tosend') return;
    send(order);
    awaitReceipt(order, tables);
  });
}

function awaitReceipt(order: Stored, tables: Tables) {
  // Counted from the time of sending, not from now, so an order that is resumed waits only for the
  // time that remains.
  tables.agenda.at(order.data.sent + RECEIVE_TIME, () => {
    if (order.data.state === 'send') close(order, '自动确认收货', tables);
  });
}

/** The orders among the samples go on, but stay for a day as they are, to be looked at. */
export function resumeOrders(tables: Tables) {
  for (const order of tables.orders.all()) {
    const { state, payment_code, pay_end_date } = order.data;
    if (state === 'send') awaitReceipt(order, tables);
    if (state === 'tosend') awaitSending(order, tables, DAY);
    if (state !== 'topay') continue;
    // An unpaid order with the code BANK has a transfer on its way, which arrives after a day.
    // Others get their time limit back if it still lies ahead; the times are compared as text.
    if (payment_code === 'BANK') settleLater(order, 'BANK', tables, DAY);
    else if (pay_end_date > timeText()) awaitPayment(order, tables);
  }
}

/** The goods have come. */
function close(order: Stored, remark: string, tables: Tables) {
  receive(order, remark);
  // Commissions wait until the time for refunds is over, counted from the receipt.
  tables.agenda.after(REFUND_TIME, () => payCommissions(order, tables));
}

/** The same for a payment that takes its time to arrive. */
export function settleLater(order: Stored, payment_code: string, tables: Tables, delay: number) {
  // The order is marked at once, so that it cannot run out while the money is on its way.
  beginPayment(order, payment_code, tables);
  tables.agenda.after(delay, () => {
    // Settles only if the order is still marked as being paid when the delay is over.
    if (order.data.isBeingPaid) settle(order, payment_code, tables);
  });
}

/** The parcel's way so far, as if it had begun when the order was sent. */
function traceSince(sent: number) {
  // The sample times name no zone and are read as UTC.
  const at = (time: string) => Date.parse(`${time.replace(' ', 'T')}Z`);
  // Each step keeps its distance from the first. If the sample starts at 08:00, its step of 10:30
  // falls two and a half hours after `sent`, and is left out until then.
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
    return session.orders
      .of(session.member)
      .page({ ...query, filters: Object.fromEntries(entries) }, orderRecord);
  },

  'zelorder_user.detail': ({ uuid }, session) => ({
    object: orderRecord(session.orders.of(session.member).get(uuid)),
  }),

  'zelorder_user.create_action_user_cancel': ({ order_uuid }, session) => {
    const order = session.orders.of(session.member).get(order_uuid);
    const { isBeingPaid, payment_code } = order.data;
    // Checked first, so that a partly paid order is refused with a reason of its own.
    if (isBeingPaid && payment_code === 'SPLIT') throw new Refusal('已支付部分款项，不能取消');
    checkUnpaid(order);
    callOff(order, session, '买家取消订单');
    return {};
  },

  'zelorder_user.create_action_user_success': ({ order_uuid }, session) => {
    const order = session.orders.of(session.member).get(order_uuid);
    // Without this check a repeated confirmation would schedule the commissions once more.
    if (order.data.state !== 'send') throw new Refusal('订单不在待收货状态');
    close(order, '买家确认收货', session);
    return {};
  },

  'zelexp_express_api.get_delivery_list': ({ filters: { item_uuid } }, session) => {
    const order = session.orders.of(session.member).get(item_uuid);
    const { order_id, sent } = order.data;
    // The store holds the parcels recorded for this order. The one that brought the goods is not
    // among them and is put together below from the order itself.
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
    // The order's own parcel is listed first, and only if the order is one that is posted.
    const parcels = isPosted(order, session) ? [own, ...ofReturns] : ofReturns;
    const objects = parcels.map(({ data, ...record }) => {
      // Every parcel, made up or stored, gets its courier and a trace that starts at its own
      // `sent`.
      const courier = session.couriers.get(data.courier_uuid);
      return {
        ...record,
        data: {
          ...data,
          express_uuid__toone: courier,
          express_code: courier.data.code,
          trace_data: { trace: traceSince(data.sent) },
        },
      };
    });
    return pageOf(objects);
  },
} satisfies Partial<Handlers>;
