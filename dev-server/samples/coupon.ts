import { createTable, timeText } from '@/dev-server/record-store';
import type { CouponItem } from '@/records/coupon';

export interface StoredCoupon extends CouponItem {
  siteuser_id: number;
  /** The order that it was spent on. */
  order_uuid: string | null;
}

const inDays = (days: number) => `${timeText(Date.now() + days * 86_400_000).slice(0, 10)}T23:59:59.000`;

type Row = [summary: string, value: { reduce: number } | { rate: number }, min: number, days: number];

/** In yuan. Most carts are worth too little for the two largest. */
const rows: Row[] = [
  ['新人礼券，全场通用', { reduce: 10 }, 0, 6],
  ['文创季满减券', { reduce: 30 }, 199, 20],
  ['会员生日九五折，全场通用', { rate: 9.5 }, 50, 12],
  ['老友回馈券，感谢您一年来的支持（不与其他优惠券同时使用）', { reduce: 19.9 }, 99, 45],
  ['企业礼品采购券', { reduce: 300 }, 3000, 60],
  ['大额订单八八折', { rate: 8.8 }, 2000, 30],
  ['国庆限时券', { reduce: 50 }, 100, -9],
];

const coupons = () =>
  rows.map(([summary, value, min, days]): StoredCoupon => ({
    siteuser_id: 1001,
    order_uuid: null,
    reward_type: 'reduce' in value ? 'reduce' : 'discount',
    reduce_price: 'reduce' in value ? value.reduce * 100 : 0,
    discount_value: 'rate' in value ? value.rate : 0,
    min_price: min * 100,
    summary,
    end_date: inDays(days),
  }));

export const couponTables = () => ({
  coupons: createTable(
    'zelcoupon_item',
    Object.fromEntries(coupons().map((coupon) => [coupon.summary, coupon])),
  ),
});
