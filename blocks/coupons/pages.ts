import type { Pages } from '@/frame/define-screen';

export const couponsPages: Pages = {
  'app_kelvora-zelcoupon_list': () =>
    (require('./zelcoupon_list') as typeof import('./zelcoupon_list')).ScreenAppkelvorazelcouponlist,
  'app_kelvora-zelcoupon_mycoupon': () =>
    (require('./zelcoupon_mycoupon') as typeof import('./zelcoupon_mycoupon'))
      .ScreenAppkelvorazelcouponmycoupon,
  'app_kelvora-zelcoupon_select': () =>
    (require('./zelcoupon_select') as typeof import('./zelcoupon_select')).ScreenAppkelvorazelcouponselect,
  'app_kelvora-zelcoupon_sendtouser': () =>
    (require('./zelcoupon_sendtouser') as typeof import('./zelcoupon_sendtouser'))
      .ScreenAppkelvorazelcouponsendtouser,
  'app_kelvora-zelcoupon_zel': () =>
    (require('./zelcoupon_zel') as typeof import('./zelcoupon_zel')).ScreenAppkelvorazelcouponzel,
};
