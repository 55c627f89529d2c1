import { checkoutConfig, offers, type ShipmentRule } from '@/dev-server/samples/cart';
import type { CartGroup } from '@/records/cart';
import type { CouponItem } from '@/records/coupon';
import type { Order } from '@/records/order';

/** The rules for what an order costs. Every sum is a whole number of fen. */

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** Gives each of these prices, one after the other, its part of a sum. The parts make up the whole to the fen. */
function divider(sum: number, prices: number[]) {
  let [left, whole] = [sum, total(prices)];
  return (price: number) => {
    const part = price === whole ? left : Math.round((left * price) / whole);
    left -= part;
    whole -= price;
    return part;
  };
}

interface Priced {
  uuid: string;
  price: number;
}

/** Takes a sum off the rows that it is for, off each in proportion to its price. */
function takeOff<R extends Priced>(sum: number, rows: R[], isMeant = (_: R) => true): R[] {
  const partOf = divider(
    sum,
    rows.filter(isMeant).map(({ price }) => price),
  );
  return rows.map((row) => (isMeant(row) ? { ...row, price: row.price - partOf(row.price) } : row));
}

/** The selected rows, and what each costs after promotions: first its own, then the best of its group. */
const pricedRows = (groups: CartGroup[]) =>
  groups.flatMap(({ id, cartitems }) => {
    const rows = cartitems
      .filter(({ data }) => data.selected)
      .map(({ uuid, data, _maxPromotionResult: best }) => {
        const full = data.product_price * data.product_quantity;
        return { uuid, full, price: best?.afterPromotionPrice ?? full };
      });
    const price = total(rows.map((row) => row.price));
    const steps = offers.get(id)?.steps?.filter(({ from }) => price >= from) ?? [];
    return takeOff(Math.max(0, ...steps.map(({ off }) => off)), rows);
  });

export function goodsSums(groups: CartGroup[]) {
  const rows = pricedRows(groups);
  const product_price = total(rows.map(({ full }) => full));
  return { product_price, promotion_price: product_price - total(rows.map(({ price }) => price)) };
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

interface Share extends Priced {
  credit: number;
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
> & {
  /** What each of the goods has cost in the end, in money and in points. What else was paid is the freight. */
  shares: Share[];
};

interface Choices {
  coupon?: CouponItem;
  /** The goods that the coupon is for, if not all. */
  covered?: CartGroup[];
  shipment?: ShipmentRule;
  /** Where the goods go. */
  adcode?: string;
  credit?: number;
}

export function orderSums(groups: CartGroup[], choices: Choices): Sums {
  const { coupon, covered = groups, shipment, adcode = '', credit = 0 } = choices;
  const { product_price, promotion_price } = goodsSums(groups);
  const coupon_price = coupon ? couponOff(coupon, covered) : 0;
  const goods = product_price - promotion_price - coupon_price;
  const shipment_price = shipment ? freight(shipment, goods, adcode) : 0;
  const points = creditFor(credit, goods + shipment_price);

  const inCoupon = pricedRows(covered).map(({ uuid }) => uuid);
  const rows = takeOff(coupon_price, pricedRows(groups), ({ uuid }) => inCoupon.includes(uuid));
  const creditOf = divider(
    points.credit,
    rows.map(({ price }) => price),
  );
  return {
    product_price,
    promotion_price,
    coupon_price,
    shipment_price,
    ...points,
    price: goods + shipment_price - points.credit_price,
    shares: takeOff(
      Math.min(points.credit_price, goods),
      rows.map(({ uuid, price }) => ({ uuid, price, credit: creditOf(price) })),
    ),
  };
}
