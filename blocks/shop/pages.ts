/*
 * Maps the route name of each shop page to its screen, as the table from which the frame can look
 * screens up. A new page needs both an import and an entry here.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelproddetail } from './zelprod_detail';
import { ScreenAppkelvorazelprodhome } from './zelprod_home';
import { ScreenAppkelvorazelprodimagesearch } from './zelprod_imagesearch';
import { ScreenAppkelvorazelprodlist } from './zelprod_list';
import { ScreenAppkelvorazelprodpsplist } from './zelprod_psplist';
import { ScreenAppkelvorazelprodsearch } from './zelprod_search';
import { ScreenAppkelvorazelprodsearchresult } from './zelprod_searchresult';
import { ScreenAppkelvorazelprodstoredetail } from './zelprod_storedetail';
import { ScreenAppkelvorazelstarlist } from './zelstar_list';

/**
 * Each value is a function, so the imported screen is read when the entry is called and not while
 * this module loads. That keeps the table usable even if a screen's imports lead back here.
 */
export const shopPages: Pages = {
  'app_kelvora-zelprod_detail': () => ScreenAppkelvorazelproddetail,
  'app_kelvora-zelprod_home': () => ScreenAppkelvorazelprodhome,
  'app_kelvora-zelprod_imagesearch': () => ScreenAppkelvorazelprodimagesearch,
  'app_kelvora-zelprod_list': () => ScreenAppkelvorazelprodlist,
  'app_kelvora-zelprod_psplist': () => ScreenAppkelvorazelprodpsplist,
  'app_kelvora-zelprod_search': () => ScreenAppkelvorazelprodsearch,
  'app_kelvora-zelprod_searchresult': () => ScreenAppkelvorazelprodsearchresult,
  'app_kelvora-zelprod_storedetail': () => ScreenAppkelvorazelprodstoredetail,
  'app_kelvora-zelstar_list': () => ScreenAppkelvorazelstarlist,
};
