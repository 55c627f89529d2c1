import type { Pages } from '@/frame/define-screen';

export const couponsPages: Pages = {
  'app_kelvora-zelcoupon_select': () =>
    (require('./zelcoupon_select') as typeof import('./zelcoupon_select')).ScreenAppkelvorazelcouponselect,
};
