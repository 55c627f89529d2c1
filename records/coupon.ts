import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** What a coupon is worth; sums are in fen. */
export interface CouponValue {
  /** An amount off, or a rate: 8.5 for 15 % off. */
  reward_type: 'reduce' | 'discount';
  reduce_price: number;
  discount_value: number;
  /** The order it needs at least. */
  min_price: number;
}

/** A kind of coupon. */
export interface CouponModel extends CouponValue {
  name: string;
  summary: string;
  /** Good until `end_date`; otherwise for `days` after it was claimed. */
  is_period: boolean;
  end_date: string;
  days: number;
  /** What it is good for, in a line. */
  includeinfo: string;
}

export interface CouponModelRecord extends ServerRecord<CouponModel> {
  /** The member can have one now. */
  can_get: boolean;
}

/** An occasion on which coupons are given away. */
export interface CouponActivity {
  name: string;
  summary: string;
  start_date: string;
  end_date: string;
  /** In fen; 0 is free. */
  price?: number | null;
  state: 'tostart' | 'doing' | 'success';
  _state_display: string;
  /** What its coupons are for, by the id of a `CouponItemType`. */
  item_type: string;
  /** Which of these are meant: all of the shop's, chosen ones, or those of one store. */
  include_type: 'zel' | 'select' | 'store';
  store_uuid: string | null;
}

export interface OfferedActivity extends CouponActivity {
  coupon_model_uuids__manytomany?: CouponModelRecord[] | null;
}

/** A kind of things that coupons are for. */
export interface CouponItemType {
  id: string;
  name: string;
}

/** A coupon that a member has. */
export interface CouponItem extends CouponValue {
  summary: string;
  end_date: string;
  /** "share" when it came as a gift: then it cannot be given away. */
  source_type: string;
  /** What it is good for; may be empty. */
  _item_uuids_display: string;
  coupon_model_uuid__toone?: ServerRecord<CouponModel> | null;
  /** It fits what the member is about to buy. */
  _canuse?: boolean;
}

export type CouponStatus = 'unused' | 'used' | 'expired';

declare module '@/records/operations' {
  interface Operations {
    /** All at once. `item_type` is "zelprod" for products. */
    'zelcoupon_item_web.checkout_coupon_item_list': (kwargs: {
      item_type: string;
    }) => Page<ServerRecord<CouponItem>>;
    'zelcoupon_item_web.list': (
      query: ListQuery & { status: CouponStatus },
    ) => Page<ServerRecord<CouponItem>>;
    'zelcoupon_item_web.get_coupon_item': (kwargs: {
      coupon_model_uuid: string;
      coupon_activity_uuid: string;
    }) => Reply;
    /** Gives a coupon to the member with this number, for good. */
    'zelcoupon_item_web.send_to_siteuser': (kwargs: { mobile: string; coupon_item_uuid: string }) => Reply;

    /** Those that are on, or the one that `uuid` names, with their coupons. */
    'zelcoupon_activity_web.get_activity_list': (
      query: ListQuery & { uuid?: string },
    ) => Page<ServerRecord<OfferedActivity>>;
    'zelcoupon_activity_web.list': (query: ListQuery) => Page<ServerRecord<CouponActivity>>;
    'zelcoupon_coupon.get_zel_item_type': () => CouponItemType[];
  }
}
