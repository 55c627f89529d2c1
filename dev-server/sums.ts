import { checkoutConfig, offers, type ShipmentRule } from '@/dev-server/samples/cart';
import type { CartGroup } from '@/records/cart';
import type { CouponItem } from '@/records/coupon';
import type { Order } from '@/records/order';

/** The rules for what an order costs. Every sum is a whole number of fen. */

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** The selected rows, and what their promotions take off: first those of a row, then the best of its group. */
export function goodsSums(groups: CartGroup[]) {
  const sums = groups.map(({ id, cartitems }) => {
    const rows = cartitems.filter(({ data }) => data.selected);
    const price = total(rows.map(({ data }) => data.product_price * data.product_quantity));
    const own = total(
      rows.map(({ _maxPromotionResult: best }) => (best ? best.price - best.afterPromotionPrice : 0)),
    );
    const steps = offers.get(id)?.steps?.filter(({ from }) => price - own >= from) ?? [];
    return { price, off: own + Math.max(0, ...steps.map(({ off }) => off)) };
  });
  return {
    product_price: total(sums.map(({ price }) => price)),
    promotion_price: total(sums.map(({ off }) => off)),
  };
}

/** What a coupon takes off the goods that it is for. */
export function couponOff(coupon: CouponItem, groups: CartGroup[]) {
  const { min_price, reward_type, reduce_price, discount_value } = coupon;
  const { product_price, promotion_price } = goodsSums(groups);
  const goods = product_price - promotion_price;
  if (goods < min_price) return 0;
  return reward_type === 'reduce'
    ? Math.min(reduce_price, goods)
    : goods - Math.round((goods * discount_value) / 10);
}

/** Far regions cost more, whatever the goods are worth. */
export const FAR_FEE = 1200;

const freight = ({ price, free_from = Infinity }: ShipmentRule, goods: number, adcode: string) =>
  price && (goods >= free_from ? 0 : price) + (/^(54|65)/.test(adcode) ? FAR_FEE : 0);

/** As many of the wanted points as this order takes. */
function creditFor(wanted: number, due: number) {
  const { credit_exchange_ratio, credit_min_exchange, credit_max_exchange } = checkoutConfig;
  const fen = credit_exchange_ratio * 100;
  const credit = Math.min(wanted, credit_max_exchange, Math.floor(due / fen));
  return credit < credit_min_exchange
    ? { credit: 0, credit_price: 0 }
    : { credit, credit_price: Math.round(credit * fen) };
}

export type Sums = Pick<
  Order,
  | 'product_price'
  | 'promotion_price'
  | 'coupon_price'
  | 'shipment_price'
  | 'credit'
  | 'credit_price'
  | 'price'
>;

interface Choices {
  coupon_price?: number;
  shipment?: ShipmentRule;
  /** Where the goods go. */
  adcode?: string;
  credit?: number;
}

export function orderSums(groups: CartGroup[], choices: Choices): Sums {
  const { coupon_price = 0, shipment, adcode = '', credit = 0 } = choices;
  const { product_price, promotion_price } = goodsSums(groups);
  const goods = product_price - promotion_price;
  const shipment_price = shipment ? freight(shipment, goods - coupon_price, adcode) : 0;
  const due = goods - coupon_price + shipment_price;
  const points = creditFor(credit, due);
  return {
    product_price,
    promotion_price,
    coupon_price,
    shipment_price,
    ...points,
    price: due - points.credit_price,
  };
}
