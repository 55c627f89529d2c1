/*
 * Gives the app what it needs to pay for an order, and later takes the word that it was paid. The
 * two halves are tied by a reference: the charge data carries it out, "/pay" gets it back and
 * finds the order by it, and settleLater does the rest.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { settleLater } from '@/dev-server/operations/order';
import { ONLINE_DELAY, type StoredOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import type { Endpoints } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { ChargeData } from '@/records/payment';

/** What a payment service knows an order by. */
const references = ({ order_id, price }: StoredOrder) => ({
  WXPAY: `wx${order_id}`,
  ALIPAY: `method=alipay.trade.app.pay&out_trade_no=${order_id}&total_amount=${(price / 100).toFixed(2)}`,
});

export const paymentEndpoints: Endpoints = {
  'zovur/get_zovur_charge_data': ({ order_id }, session) => {
    const [order] = session.orders
      .of(session.member)
      .where({ order_id: String(order_id) })
      .all();
    if (!order) throw new Refusal('订单不存在');
    const { state, price, isBeingPaid, online } = order.data;
    if (state === 'cancel') throw new Refusal('订单已取消');
    const { WXPAY, ALIPAY } = references(order.data);
    // A cancelled order is already refused, so paid is true for any state but "topay", and also
    // while a payment is being settled.
    const charge = {
      amount: price,
      paid: state !== 'topay' || isBeingPaid,
      vuqapp_return_url: `app_kelvora-zelorder_afterpay?order_uuid=${order.uuid}`,
    };
    const object: ChargeData =
      online === 'ALIPAY'
        ? { charge, app_pay_url: ALIPAY }
        : {
            charge,
            app_pay_params: {
              partnerid: '1900000109',
              prepayid: WXPAY,
              noncestr: randomUUID(),
              timestamp: String(Math.floor(Date.now() / 1000)),
              package: 'Sign=WXPay',
              sign: randomUUID(),
            },
          };
    return { object };
  },
};

/** Where a payment service tells of a payment. In browsers, the dialog that stands in for it does. */
export const paymentRoutes = (tables: () => Tables) =>
  new Hono().post('/pay', async (c) => {
    const { reference } = await c.req.json<{ reference: string }>();
    // References are worked out anew, not stored. Order 7 at a price of 1250 answers to "wx7" and
    // to the text with total_amount=12.50; if its price changes, the older text finds nothing.
    const order = tables()
      .orders.all()
      .find(({ data }) => Object.values(references(data)).includes(reference));
    // Without an order the state is undefined, so an unknown reference gets 409 too, as does a
    // second report while the first is being settled.
    if (order?.data.state !== 'topay' || order.data.isBeingPaid) return c.json({}, 409);
    const code = reference === references(order.data).WXPAY ? 'WXPAY' : 'ALIPAY';
    settleLater(order, code, tables(), ONLINE_DELAY);
    return c.json({});
  });
