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
  'app_kelvora-zelorder_refundapply': () =>
    (require('./zelorder_refundapply') as typeof import('./zelorder_refundapply'))
      .ScreenAppkelvorazelorderrefundapply,
  'app_kelvora-zelorder_refunddelivery': () =>
    (require('./zelorder_refunddelivery') as typeof import('./zelorder_refunddelivery'))
      .ScreenAppkelvorazelorderrefunddelivery,
  'app_kelvora-zelorder_refunddetail': () =>
    (require('./zelorder_refunddetail') as typeof import('./zelorder_refunddetail'))
      .ScreenAppkelvorazelorderrefunddetail,
  'app_kelvora-zelorder_refundlist': () =>
    (require('./zelorder_refundlist') as typeof import('./zelorder_refundlist'))
      .ScreenAppkelvorazelorderrefundlist,
};
