import type { Page, ServerRecord } from '@/records/reply';

/** A coupon that a member has. */
export interface CouponItem {
  /** An amount off, or a rate: 8.5 for 15 % off. */
  reward_type: 'reduce' | 'discount';
  /** In fen. */
  reduce_price: number;
  discount_value: number;
  /** The order it needs at least, in fen. */
  min_price: number;
  summary: string;
  end_date: string;
  /** It fits what the member is about to buy. */
  _canuse?: boolean;
}

declare module '@/records/operations' {
  interface Operations {
    /** All at once. `item_type` is "zelprod" for products. */
    'zelcoupon_item_web.checkout_coupon_item_list': (kwargs: {
      item_type: string;
    }) => Page<ServerRecord<CouponItem>>;
  }
}
