/*
 * Maps the names of the order pages to their screens. Each entry is a function, so a screen is
 * looked up when it is called for and not while this table is being built.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelorderafterpay } from './zelorder_afterpay';
import { ScreenAppkelvorazelorderorderdetail } from './zelorder_orderdetail';
import { ScreenAppkelvorazelorderorderlist } from './zelorder_orderlist';
import { ScreenAppkelvorazelorderpayment } from './zelorder_payment';
import { ScreenAppkelvorazelorderrefundapply } from './zelorder_refundapply';
import { ScreenAppkelvorazelorderrefunddelivery } from './zelorder_refunddelivery';
import { ScreenAppkelvorazelorderrefunddetail } from './zelorder_refunddetail';
import { ScreenAppkelvorazelorderrefundlist } from './zelorder_refundlist';

/**
 * A page is found by its key, so a key has to stay the same as the name that links use. The arrow
 * functions also keep import cycles harmless here: an imported screen need not be ready when the
 * table is made.
 */
export const ordersPages: Pages = {
  'app_kelvora-zelorder_afterpay': () => ScreenAppkelvorazelorderafterpay,
  'app_kelvora-zelorder_orderdetail': () => ScreenAppkelvorazelorderorderdetail,
  'app_kelvora-zelorder_orderlist': () => ScreenAppkelvorazelorderorderlist,
  'app_kelvora-zelorder_payment': () => ScreenAppkelvorazelorderpayment,
  'app_kelvora-zelorder_refundapply': () => ScreenAppkelvorazelorderrefundapply,
  'app_kelvora-zelorder_refunddelivery': () => ScreenAppkelvorazelorderrefunddelivery,
  'app_kelvora-zelorder_refunddetail': () => ScreenAppkelvorazelorderrefunddetail,
  'app_kelvora-zelorder_refundlist': () => ScreenAppkelvorazelorderrefundlist,
};
