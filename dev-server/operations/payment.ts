/*
 * Takes the signed-in member through paying an order: the data for the payment page, the choice of
 * a payment method, and three ways to pay. Each handler that touches an order first finds it
 * through the member's own orders. Cash on delivery and balance settle the order at once, while a
 * bank voucher goes to settleLater. Refusals are thrown before any money moves or the order is
 * settled, so a refused request leaves both as they were.
 */
import { changeBalance } from '@/dev-server/books';
import { ownMember } from '@/dev-server/operations/member';
import { settle, settleLater } from '@/dev-server/operations/order';
import { checkUnpaid, orderRecord, VOUCHER_DELAY } from '@/dev-server/order-course';
import { afterPayment } from '@/dev-server/paid-orders';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers } from '@/dev-server/session';

export const paymentOperations = {
  'zelorder_order.get_payment_data': ({ uuid }, session) => {
    const order = session.orders.of(session.member).get(uuid);
    // Every try to pay begins here; only Alipay is named afterwards.
    if (!order.data.isBeingPaid) order.data.online = 'WXPAY';
    return { object: orderRecord(order), related_url: '' };
  },

  'zelorder_payment.list': (_, { paymentChannels }) => paymentChannels.page({}),

  'zelorder_payment.update_return_url': ({ order_id, paymethod_code }, session) => {
    const [order] = session.orders.of(session.member).where({ order_id }).all();
    if (!order) throw new Refusal('订单不存在');
    // A payment that is under way stays what it is.
    if (order.data.state === 'topay' && !order.data.isBeingPaid) order.data.payment_code = paymethod_code;
    if (paymethod_code === 'ALIPAY') order.data.online = 'ALIPAY';
    return {};
  },

  'zelorder_user.submit_codpay': ({ uuid }, session) => {
    const order = session.orders.of(session.member).get(uuid);
    checkUnpaid(order);
    // An order type with an entry in afterPayment cannot be paid in cash on delivery.
    if (afterPayment[order.data.type]) throw new Refusal('此订单不支持货到付款');
    settle(order, 'CODPAY', session);
    return {};
  },

  'zelorder_user.submit_bank_data': ({ uuid, bank_images, bank_remark }, session) => {
    const order = session.orders.of(session.member).get(uuid);
    // Until it has been checked, the voucher can be replaced.
    const isChecking = order.data.state === 'topay' && order.data.payment_code === 'BANK';
    // A first voucher has to pass the check, while one for an order in 'topay' with 'BANK' skips
    // it and overwrites bank_data.
    if (!isChecking) checkUnpaid(order);
    order.data.bank_data = { bank_images, bank_remark };
    settleLater(order, 'BANK', session, VOUCHER_DELAY);
    return {};
  },

  'zelorder_user.submit_money_pay': ({ uuid }, session) => {
    const order = session.orders.of(session.member).get(uuid);
    checkUnpaid(order);
    const { price: money, product_name, siteuser_id } = order.data;
    // A balance equal to the price is enough: with 50 in hand, an order of 50 passes and one of 51
    // is refused.
    if (ownMember(session).data.siteuser_id__toone.pshop_money < money) throw new Refusal('余额不足');
    changeBalance(session, siteuser_id, { type: 'system_deduct', money, remark: `购买“${product_name}”` });
    settle(order, 'MONEY', session);
    return {};
  },
} satisfies Partial<Handlers>;
