import { checkoutConfig, offers, type ShipmentRule } from '@/dev-server/samples/cart';
import type { CartGroup } from '@/records/cart';
import type { CouponItem } from '@/records/coupon';
import type { Order } from '@/records/order';

/** The rules for what an order costs. Every sum is a whole number of fen. */

const total = (amounts: number[]) => amounts.reduce((sum, amount) => sum + amount, 0);

/** Divides a sum in proportion to these prices. The parts make up the whole to the fen. */
function divide(sum: number, prices: number[]) {
  let [left, whole] = [sum, total(prices)];
  return prices.map((price) => {
    const part = price === whole ? left : Math.round((left * price) / whole);
    left -= part;
    whole -= price;
    return part;
  });
}

/** The selected rows, and what each costs after promotions: first its own, then the best of its group. */
const pricedRows = (groups: CartGroup[]) =>
  groups.flatMap(({ id, cartitems }) => {
    const rows = cartitems
      .filter(({ data }) => data.selected)
      .map(({ uuid, data, _maxPromotionResult: best }) => {
        const product_price = data.product_price * data.product_quantity;
        return { uuid, product_price, price: best?.afterPromotionPrice ?? product_price };
      });
    const prices = rows.map(({ price }) => price);
    const steps = offers.get(id)?.steps?.filter(({ from }) => total(prices) >= from) ?? [];
    const parts = divide(Math.max(0, ...steps.map(({ off }) => off)), prices);
    return rows.map((row, index) => ({ ...row, price: row.price - parts[index]! }));
  });

export function goodsSums(groups: CartGroup[]) {
  const rows = pricedRows(groups);
  const product_price = total(rows.map((row) => row.product_price));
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

type Share = Pick<
  Order,
  'product_price' | 'promotion_price' | 'coupon_price' | 'credit' | 'credit_price' | 'price'
>;

export interface Sums extends Share {
  shipment_price: number;
  /** What each of the goods has of these sums, by its uuid. What else was paid is the freight. */
  shares: Record<string, Share>;
}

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

  const rows = pricedRows(groups);
  const inCoupon = pricedRows(covered).map(({ uuid }) => uuid);
  const coupons = divide(
    coupon_price,
    rows.map(({ uuid, price }) => (inCoupon.includes(uuid) ? price : 0)),
  );
  const prices = rows.map(({ price }, index) => price - coupons[index]!);
  const credits = divide(points.credit, prices);
  const creditPrices = divide(Math.min(points.credit_price, goods), prices);
  const shares: Sums['shares'] = {};
  for (const [index, row] of rows.entries())
    shares[row.uuid] = {
      product_price: row.product_price,
      promotion_price: row.product_price - row.price,
      coupon_price: coupons[index]!,
      credit: credits[index]!,
      credit_price: creditPrices[index]!,
      price: prices[index]! - creditPrices[index]!,
    };
  return {
    product_price,
    promotion_price,
    coupon_price,
    shipment_price,
    ...points,
    price: goods + shipment_price - points.credit_price,
    shares,
  };
}
