/*
 * Ties two page keys to functions that hand back their screens only when they are called.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelprodcart } from './zelprod_cart';
import { ScreenAppkelvorazelprodcheckout } from './zelprod_checkout';

export const checkoutPages: Pages = {
  'app_kelvora-zelprod_cart': () => ScreenAppkelvorazelprodcart,
  'app_kelvora-zelprod_checkout': () => ScreenAppkelvorazelprodcheckout,
};
