import type { Pages } from '@/frame/define-screen';

export const ordersPages: Pages = {
  'app_kelvora-zelorder_afterpay': () =>
    (require('./zelorder_afterpay') as typeof import('./zelorder_afterpay')).ScreenAppkelvorazelorderafterpay,
  'app_kelvora-zelorder_orderdetail': () =>
    (require('./zelorder_orderdetail') as typeof import('./zelorder_orderdetail'))
      .ScreenAppkelvorazelorderorderdetail,
  'app_kelvora-zelorder_orderlist': () =>
    (require('./zelorder_orderlist') as typeof import('./zelorder_orderlist'))
      .ScreenAppkelvorazelorderorderlist,
  'app_kelvora-zelorder_payment': () =>
    (require('./zelorder_payment') as typeof import('./zelorder_payment')).ScreenAppkelvorazelorderpayment,
};
