import { groupsOf } from '@/dev-server/cart-groups';
import { cartRows } from '@/dev-server/operations/cart';
import { timeText } from '@/dev-server/record-store';
import type { Handlers, Session } from '@/dev-server/session';
import { couponFits, goodsSums } from '@/dev-server/sums';

/** What the member can still spend. */
export const openCoupons = ({ member, coupons }: Session) =>
  coupons.of(member).where({ order_uuid: null }).all({ data__end_date__gte: timeText() });

export const couponOperations = {
  'zelcoupon_item_web.checkout_coupon_item_list': (_, session) => {
    const { product_price, promotion_price } = goodsSums(groupsOf(cartRows(session)));
    const objects = openCoupons(session)
      .map((coupon) => ({
        ...coupon,
        data: { ...coupon.data, _canuse: couponFits(coupon.data, product_price - promotion_price) },
      }))
      .toSorted((a, b) => Number(b.data._canuse) - Number(a.data._canuse));
    return { objects, meta: { offset: 0, total_count: objects.length } };
  },
} satisfies Partial<Handlers>;
