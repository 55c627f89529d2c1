import type { Pages } from '@/frame/define-screen';

export const checkoutPages: Pages = {
  'app_kelvora-zelprod_cart': () =>
    (require('./zelprod_cart') as typeof import('./zelprod_cart')).ScreenAppkelvorazelprodcart,
  'app_kelvora-zelprod_checkout': () =>
    (require('./zelprod_checkout') as typeof import('./zelprod_checkout')).ScreenAppkelvorazelprodcheckout,
};
