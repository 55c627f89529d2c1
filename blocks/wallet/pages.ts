/*
 * Maps the wallet's page keys to their screens, covering the zelcharge, zelcredit and zelpiao
 * pages. The screens are imported statically, so loading this table loads all of their modules.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelchargecharge } from './zelcharge_charge';
import { ScreenAppkelvorazelchargeorderdetail } from './zelcharge_orderdetail';
import { ScreenAppkelvorazelchargewalletitem } from './zelcharge_walletitem';
import { ScreenAppkelvorazelcredithistory } from './zelcredit_history';
import { ScreenAppkelvorazelcreditsend } from './zelcredit_send';
import { ScreenAppkelvorazelpiaoapply } from './zelpiao_apply';
import { ScreenAppkelvorazelpiaoitemdetail } from './zelpiao_itemdetail';
import { ScreenAppkelvorazelpiaoitemlist } from './zelpiao_itemlist';
import { ScreenAppkelvorazelpiaoreceiptedit } from './zelpiao_receiptedit';
import { ScreenAppkelvorazelpiaoreceiptlist } from './zelpiao_receiptlist';

/**
 * Each key is a common prefix followed by the name of the screen's file, so a new page needs an
 * import and an entry here. The values are functions, which means an imported screen is read only
 * when its entry is called, not while the table is being built.
 */
export const walletPages: Pages = {
  'app_kelvora-zelcharge_charge': () => ScreenAppkelvorazelchargecharge,
  'app_kelvora-zelcharge_orderdetail': () => ScreenAppkelvorazelchargeorderdetail,
  'app_kelvora-zelcharge_walletitem': () => ScreenAppkelvorazelchargewalletitem,
  'app_kelvora-zelcredit_history': () => ScreenAppkelvorazelcredithistory,
  'app_kelvora-zelcredit_send': () => ScreenAppkelvorazelcreditsend,
  'app_kelvora-zelpiao_apply': () => ScreenAppkelvorazelpiaoapply,
  'app_kelvora-zelpiao_itemdetail': () => ScreenAppkelvorazelpiaoitemdetail,
  'app_kelvora-zelpiao_itemlist': () => ScreenAppkelvorazelpiaoitemlist,
  'app_kelvora-zelpiao_receiptedit': () => ScreenAppkelvorazelpiaoreceiptedit,
  'app_kelvora-zelpiao_receiptlist': () => ScreenAppkelvorazelpiaoreceiptlist,
};
