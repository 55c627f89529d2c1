/*
 * Prices what the member is about to buy and turns it into an order. Both get_checkout_data and
 * submit go through checkOut, which takes the selected rows, refuses sold-out goods, checks the
 * choices and computes the sums, so that page and order are priced alike. The page reports a
 * ChoiceRefusal as an answer the buyer can correct, whereas submit lets it pass as a refusal. Once
 * the order is placed, stock, cart, commissions, coupon and credit are brought into line with it,
 * in that order.
 */
import { changeCredit } from '@/dev-server/books';
import { groupsOf, stockOf } from '@/dev-server/cart-groups';
import { clearOrdered, rowsToBuy } from '@/dev-server/operations/cart';
import { coveredBy, openCoupons } from '@/dev-server/operations/coupon';
import { noteCommissions } from '@/dev-server/operations/distribution';
import { ownMember } from '@/dev-server/operations/member';
import { settle } from '@/dev-server/operations/order';
import { goodsOf, moveStock, placeOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { checkoutConfig, TOUR_STORE, tourForm, type ShipmentRule } from '@/dev-server/samples/cart';
import type { Handlers, Session } from '@/dev-server/session';
import { FAR_FEE, orderSums } from '@/dev-server/sums';
import type { CheckoutChoices, CheckoutConfig } from '@/records/cart';

/**
 * Amounts are in fen: 1234 becomes '¥ 12.34'.
 */
const yuan = (fen: number) => `¥ ${(fen / 100).toFixed(2)}`;

/** Declines a choice that the buyer can change on the same page. */
class ChoiceRefusal extends Refusal {
  constructor(
    readonly type: 'shipment_error' | 'credit_error',
    message: string,
  ) {
    super(message);
  }
}

/** What the choices name, as far as the member may choose it. */
function readChoices(choices: CheckoutChoices, session: Session) {
  const { member, addresses, shipments } = session;
  const { use_credit, addressbook_uuid, shipment_uuid, couponitem_uuid } = choices;
  const address = addresses
    .of(member)
    .all()
    .find(({ uuid }) => uuid === addressbook_uuid);
  // An address that is not among the member's own is treated like a deleted one. Having chosen
  // none passes here, so the page can be shown without an address; submit insists on one.
  if (addressbook_uuid && !address) throw new ChoiceRefusal('shipment_error', '收货地址已不存在，请重新选择');

  const { credit_min_exchange: least } = checkoutConfig;
  if (use_credit > ownMember(session).data.credit) throw new ChoiceRefusal('credit_error', '积分余额不足');
  // Using no credit is fine; from 1 up to just below the minimum is refused.
  if (use_credit && use_credit < least) throw new ChoiceRefusal('credit_error', `最少需要使用${least}积分`);

  return {
    address,
    shipment: shipment_uuid ? shipments.get(shipment_uuid).data : undefined,
    coupon: openCoupons(session).find(({ uuid }) => uuid === couponitem_uuid),
  };
}

/** What the member is about to buy, and what it costs with these choices. */
function checkOut(choices: CheckoutChoices, session: Session) {
  const rows = rowsToBuy(session);
  // Tested before the choices are read, so sold-out goods are reported first, and as a plain
  // Refusal.
  const soldOut = rows.find((row) => row.data.product_quantity > stockOf(row));
  if (soldOut) throw new Refusal(`“${soldOut.data.product_uuid__toone!.data.name}”库存不足`);

  const { address, shipment, coupon } = readChoices(choices, session);
  const groups = groupsOf(rows);
  const sums = orderSums(groups, {
    coupon: coupon?.data,
    covered: coupon && coveredBy(coupon.data, groups, session),
    shipment,
    adcode: address?.data.adcode,
    credit: choices.use_credit,
  });
  const hasTour = rows.some(({ data }) => data.store_uuid__toone?.uuid === TOUR_STORE);
  const config: CheckoutConfig = {
    ...checkoutConfig,
    ...(hasTour && { is_order_form: true, order_form: tourForm }),
  };
  // A coupon that takes nothing off is dropped here, so that submit does not use it up.
  return { rows, groups, sums, config, address, shipment, coupon: sums.coupon_price ? coupon : undefined };
}

function shipmentData(fee: number, rule?: ShipmentRule) {
  if (!rule) return { name: '', summary: '', detail: '' };
  const { name, price, free_from } = rule;
  // A free_from of 9900 adds that shipping is free from 99 yuan; 0 adds nothing.
  const free = free_from ? `，满${free_from / 100}元免运费` : '';
  return {
    name,
    summary: fee ? yuan(fee) : '免运费',
    detail: price
      ? `${name}每单${price / 100}元${free}。新疆、西藏另加${FAR_FEE / 100}元。`
      : `${name}不收运费。`,
  };
}

export const checkoutOperations = {
  'zelprod_order.get_checkout_data': (choices, session) => {
    try {
      const { groups, sums, config, shipment, coupon } = checkOut(choices, session);
      return {
        cartData: {
          groupItems: groups,
          totalPrice: sums.price,
          creditPrice: sums.credit_price,
          useCredit: sums.credit,
        },
        shipment_data: shipmentData(sums.shipment_price, shipment),
        coupon_data: coupon ? { summary: `-${yuan(sums.coupon_price)}` } : null,
        config: { data: config },
      };
    } catch (error) {
      // Other refusals, such as sold-out goods, are no choice to correct on the page and go on to
      // the caller.
      if (!(error instanceof ChoiceRefusal)) throw error;
      return { status: 'error', message: error.message, message_data: { type: error.type } };
    }
  },

  'zelshipment_shipment_web.list': (query, { shipments }) => shipments.page(query),

  'zelprod_order.submit': (submission, session) => {
    const { rows, sums, config, address, shipment, coupon } = checkOut(submission, session);
    // The app names no request: whoever sends one twice finds the cart empty.
    if (!rows.length) throw new Refusal('没有待结算的商品，订单可能已经提交');
    if (!address) throw new Refusal('请选择收货地址');
    if (!shipment) throw new Refusal('请选择配送方式');
    // The sums have just been computed afresh, so a price that changed since the page was shown
    // stops the order before it is placed: if the app sends 9900 and 10900 comes out, the buyer
    // has to confirm again.
    if (sums.price !== submission.totalPrice) throw new Refusal('价格有变动，请重新确认');

    const receipt =
      submission.receipt_uuid && session.receipts.of(session.member).get(submission.receipt_uuid);
    const { is_delivery_datetime, delivery_start_datetime, delivery_end_datetime } = submission;
    const order = placeOrder(session, {
      ...goodsOf(rows),
      ...sums,
      is_addressbook: true,
      addressbook_data: address,
      is_delivery_datetime,
      delivery_start_datetime,
      delivery_end_datetime,
      message: submission.message ?? '',
      is_receipt: Boolean(receipt),
      receipt: receipt || null,
      is_order_form: config.is_order_form,
      order_form: config.order_form,
      order_formdata: submission.formData,
    });
    moveStock(order.data.tomany__zelorder_orderitem__order_uuid, session, 'out');
    clearOrdered(session);
    noteCommissions(order, session);
    // Written in place, so openCoupons has to hand out the stored record for this to last.
    if (coupon) coupon.data.order_uuid = order.uuid;
    // The amount is taken from the sums and not from the submitted use_credit, so that the booking
    // matches the price of the order.
    if (sums.credit)
      changeCredit(session, order.data.siteuser_id, {
        _type_display: '积分抵扣',
        credit: -sums.credit,
        remark: `购买“${order.data.product_name}”`,
      });
    // When the price comes to 0 there is no payment to wait for, so the order is settled at once.
    if (!sums.price) settle(order, '', session);
    return { order: { uuid: order.uuid } };
  },
} satisfies Partial<Handlers>;
