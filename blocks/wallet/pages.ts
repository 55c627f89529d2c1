import type { Pages } from '@/frame/define-screen';

export const walletPages: Pages = {
  'app_kelvora-zelcharge_charge': () =>
    (require('./zelcharge_charge') as typeof import('./zelcharge_charge')).ScreenAppkelvorazelchargecharge,
  'app_kelvora-zelcharge_orderdetail': () =>
    (require('./zelcharge_orderdetail') as typeof import('./zelcharge_orderdetail'))
      .ScreenAppkelvorazelchargeorderdetail,
  'app_kelvora-zelcharge_walletitem': () =>
    (require('./zelcharge_walletitem') as typeof import('./zelcharge_walletitem'))
      .ScreenAppkelvorazelchargewalletitem,
  'app_kelvora-zelcredit_history': () =>
    (require('./zelcredit_history') as typeof import('./zelcredit_history')).ScreenAppkelvorazelcredithistory,
  'app_kelvora-zelcredit_send': () =>
    (require('./zelcredit_send') as typeof import('./zelcredit_send')).ScreenAppkelvorazelcreditsend,
  'app_kelvora-zelpiao_apply': () =>
    (require('./zelpiao_apply') as typeof import('./zelpiao_apply')).ScreenAppkelvorazelpiaoapply,
  'app_kelvora-zelpiao_itemdetail': () =>
    (require('./zelpiao_itemdetail') as typeof import('./zelpiao_itemdetail'))
      .ScreenAppkelvorazelpiaoitemdetail,
  'app_kelvora-zelpiao_itemlist': () =>
    (require('./zelpiao_itemlist') as typeof import('./zelpiao_itemlist')).ScreenAppkelvorazelpiaoitemlist,
  'app_kelvora-zelpiao_receiptedit': () =>
    (require('./zelpiao_receiptedit') as typeof import('./zelpiao_receiptedit'))
      .ScreenAppkelvorazelpiaoreceiptedit,
  'app_kelvora-zelpiao_receiptlist': () =>
    (require('./zelpiao_receiptlist') as typeof import('./zelpiao_receiptlist'))
      .ScreenAppkelvorazelpiaoreceiptlist,
};
