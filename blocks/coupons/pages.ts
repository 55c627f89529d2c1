/*
 * Maps the page names of the coupon screens to the screens themselves.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelcouponlist } from './zelcoupon_list';
import { ScreenAppkelvorazelcouponmycoupon } from './zelcoupon_mycoupon';
import { ScreenAppkelvorazelcouponselect } from './zelcoupon_select';
import { ScreenAppkelvorazelcouponsendtouser } from './zelcoupon_sendtouser';
import { ScreenAppkelvorazelcouponzel } from './zelcoupon_zel';

/**
 * The values are functions, so a screen is handed out only when its function is called; its module
 * is loaded with this table all the same, as the imports are static.
 */
export const couponsPages: Pages = {
  'app_kelvora-zelcoupon_list': () => ScreenAppkelvorazelcouponlist,
  'app_kelvora-zelcoupon_mycoupon': () => ScreenAppkelvorazelcouponmycoupon,
  'app_kelvora-zelcoupon_select': () => ScreenAppkelvorazelcouponselect,
  'app_kelvora-zelcoupon_sendtouser': () => ScreenAppkelvorazelcouponsendtouser,
  'app_kelvora-zelcoupon_zel': () => ScreenAppkelvorazelcouponzel,
};
