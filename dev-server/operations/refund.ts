/*
 * Handles requests for refunds, returns and exchanges from application to payout, and plays the
 * shop's part with timers. A request starts as 'open'; goods that were posted take it through
 * 'doing' until the member sends them back, and others go straight to 'done'. There payBack moves
 * money, commissions, credit and stock, or an exchange sends a new parcel. The order of these
 * steps matters, because payBack counts the requests already marked as done.
 */
import { now } from '@/dev-server/agenda';
import { changeBalance } from '@/dev-server/books';
import { cutCommissions } from '@/dev-server/operations/distribution';
import { refuseInvoice } from '@/dev-server/operations/invoice';
import {
  callOff,
  DAY,
  isPosted,
  lowerSums,
  moveStock,
  NEVER,
  orderRecord,
  returnCredit,
} from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { courierUuid, stateNames, typeNames, type StoredRefund } from '@/dev-server/samples/refund';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { RefundState } from '@/records/refund';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredRefund>;

/** How long the shop takes for each of its steps. */
const SHOP_DELAY = 3000;

/**
 * Writes the state, its name and the shop's answer together into the stored record, so the three
 * stay in step.
 */
function enter({ data }: Stored, state: RefundState, response_description: string) {
  Object.assign(data, { state, _state_display: stateNames[state], response_description });
}

/**
 * Leaves out exchanges, and also 'express', which pays back shipping but no item.
 */
export const bringsMoney = ({ data }: Stored) => data.type === 'refund' || data.type === 'refund_money';

/** An item of one of these orders, and the order. */
function boughtItem(uuid: string, orders: Pick<Tables['orders'], 'all'>) {
  // Searches the orders one by one, since an item is stored inside its order. The caller sets the
  // range: the member's own orders for a request, the whole table for the shop's steps.
  for (const order of orders.all()) {
    const item = order.data.tomany__zelorder_orderitem__order_uuid.find((one) => one.uuid === uuid);
    if (item) return { order, item };
  }
  throw new Refusal('订单商品不存在');
}

/** Gives the money back. What was not sent yet is not sent any more, and an order of which nothing is left ends. */
function payBack(refund: Stored, tables: Tables) {
  const { siteuser_id, type, order_uuid, orderitem_uuid } = refund.data;
  const { order, item } = boughtItem(orderitem_uuid, tables.orders);
  const { state, price, shipment_price, pay_date, shares } = order.data;
  // Already contains the refund being paid, as its state was set to 'done' just before.
  const refunds = tables.refunds.where({ order_uuid, state: 'done' }).all().filter(bringsMoney);
  const isUnsent = state === 'tosend';
  // There is one share for each item to be refunded. With two shares, the first refund compares 1
  // with 2, and the second makes it complete.
  const isAll = refunds.length === Object.keys(shares).length;

  const share = type === 'express' ? undefined : shares[item.uuid];
  // Shipping is paid back for an 'express' request, or with the last item of an order not yet
  // sent. It is capped by the order's price: shipping of 10 on a price of 6 gives 6. A last share
  // of 50 with shipping of 10 pays 60.
  const freight = !share || (isAll && isUnsent) ? Math.min(shipment_price, price) : 0;
  const money = (share?.price ?? 0) + freight;
  const remark = `${share ? '退款' : '退运费'}“${item.data.product_name}”`;
  // An order never paid is cash on delivery, so there is nothing to return to the balance; the sum
  // still due is lowered instead. The answer set by enter is then replaced, which is why enter has
  // to run first.
  if (pay_date === NEVER) {
    lowerSums(order, { ...share, shipment_price: freight, price: money }, `${remark}，到付金额相应减少`);
    refund.data.response_description = '到付金额已相应减少。';
  } else if (money) changeBalance(tables, siteuser_id, { type: 'system', money, remark });
  // A refund of shipping ends here, as it touches no goods, commissions or credit.
  if (!share) return;

  cutCommissions(order, item, tables);
  if (isAll) refuseInvoice(order_uuid, tables);
  // Calling off the whole order takes the place of the two steps below, so they must not run as
  // well.
  if (isAll && isUnsent) return callOff(order, tables, '商品已全部退款', [item]);
  returnCredit(order.data, [item], tables, remark);
  // Goods return to stock if they never left or were sent back. With 'refund_money' on a sent
  // order the buyer keeps them, so the stock stays as it is.
  if (isUnsent || type === 'refund') moveStock([item], tables, 'back');
}

/** The shop takes its next step by itself: it accepts a return, and settles what it has accepted. */
function expectAnswer(refund: Stored, tables: Tables, delay = SHOP_DELAY) {
  // Keeps the state at the time of scheduling, to compare it with the one found when the timer
  // fires.
  const { state, type, order_uuid, orderitem_uuid } = refund.data;
  const { order, item } = boughtItem(orderitem_uuid, tables.orders);
  tables.agenda.after(delay, () => {
    // Two timers for the same state do not act twice: after the first has moved the request on,
    // the second finds another state and stops.
    if (refund.data.state !== state) return;
    const isReturn = type === 'refund' || type === 'exchange';
    // A return takes two rounds. The first moves 'open' to 'doing' and stops; the second is
    // scheduled by submit_delivery, starts from 'doing' and ends in 'done'. If nothing was posted,
    // the first round goes straight to 'done'.
    if (state === 'open' && isReturn && isPosted(order, tables, [item])) {
      enter(refund, 'doing', '已同意，请寄回商品并填写物流单号。');
      return;
    }
    enter(refund, 'done', type === 'exchange' ? '新的商品已经寄出。' : '款项已经退回。');
    if (type !== 'exchange') payBack(refund, tables);
    else
      tables.parcels.create({
        order_uuid,
        refund_uuid: refund.uuid,
        type: 'touser',
        courier_uuid: courierUuid('速达快递'),
        express_no: `SD${now()}`,
        sent: now(),
      });
  });
}

/** The requests among the samples go on after a day, as the orders do; some wait for the goods. */
export function resumeRefunds(tables: Tables) {
  for (const refund of tables.refunds.all()) {
    const { state } = refund.data;
    const isSentBack = tables.parcels.where({ refund_uuid: refund.uuid }).all().length > 0;
    // A request in 'doing' without a parcel still waits for the member and gets no timer;
    // submit_delivery sets one later.
    if (state === 'open' || (state === 'doing' && isSentBack)) expectAnswer(refund, tables, DAY);
  }
}

const complete = ({ data, ...refund }: Stored, { orders }: Session) => {
  const { order, item } = boughtItem(data.orderitem_uuid, orders);
  return { ...refund, data: { ...data, orderitem_uuid__toone: item, order_uuid__toone: order } };
};

function refundOf(orderitem_uuid: string, session: Session) {
  // Taking the first match is enough for requests made here, as apply accepts one for each item.
  const [refund] = session.refunds.of(session.member).where({ orderitem_uuid }).all();
  if (!refund) throw new Refusal('该商品还没有售后申请');
  return refund;
}

export const refundOperations = {
  'zelorder_refund_web.get_apply_data': ({ orderitem_uuid }, session) => {
    const { order, item } = boughtItem(orderitem_uuid, session.orders.of(session.member));
    return { object: { ...item, data: { ...item.data, order_uuid__toone: order } } };
  },

  'zelorder_refund_web.apply': ({ type, images, orderitem_uuid, request_description }, session) => {
    const { order, item } = boughtItem(orderitem_uuid, session.orders.of(session.member));
    const own = session.refunds.of(session.member);
    if (!orderRecord(order)._can_refund) throw new Refusal('该订单已过售后期');
    if (type === 'exchange' && !isPosted(order, session, [item]))
      throw new Refusal('没有已寄出的实物，不能换货');
    if (type === 'express' && !order.data.shipment_price) throw new Refusal('该订单没有收取运费');
    // Shipping belongs to the order, not to the item named in the request, so it can be asked for
    // once per order, even through another item.
    if (type === 'express' && own.where({ order_uuid: order.uuid, type }).all().length)
      throw new Refusal('该订单已申请过退运费');
    // Counts requests of any type and state: an item used to ask for shipping cannot be named
    // again for a return.
    if (own.where({ orderitem_uuid }).all().length) throw new Refusal('该商品已申请过售后');
    const refund = own.create({
      type,
      _type_display: typeNames[type],
      state: 'open',
      _state_display: stateNames.open,
      request_description,
      response_description: '',
      images,
      orderitem_uuid,
      order_uuid: order.uuid,
    });
    expectAnswer(refund, session);
    return {};
  },

  'zelorder_refund_web.list': (query, session) => {
    return session.refunds.of(session.member).page(query, (refund) => complete(refund, session));
  },

  'zelorder_refund_web.detail': ({ orderitem_uuid }, session) => ({
    object: complete(refundOf(orderitem_uuid, session), session),
  }),

  'zelorder_refund_web.submit_delivery': ({ refund_uuid, express_uuid, express_no }, session) => {
    const { couriers, parcels } = session;
    const refund = session.refunds.of(session.member).get(refund_uuid);
    // Keeps a parcel from being entered before the shop has agreed, or after the request is
    // settled.
    if (refund.data.state !== 'doing') throw new Refusal('商家尚未同意，暂不能寄回');
    if (!express_no) throw new Refusal('请填写物流单号');
    parcels.create({
      order_uuid: refund.data.order_uuid,
      refund_uuid,
      type: 'tocompany',
      courier_uuid: couriers.get(express_uuid).uuid,
      express_no,
      sent: now(),
    });
    // Schedules the second round, which finds the state 'doing' and settles the request.
    expectAnswer(refund, session);
    return {};
  },

  'zelexp_express_api.get_express_list': (query, { couriers }) => couriers.page(query),
} satisfies Partial<Handlers>;
