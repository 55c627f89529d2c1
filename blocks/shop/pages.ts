import type { Pages } from '@/frame/define-screen';

export const shopPages: Pages = {
  'app_kelvora-zelprod_detail': () =>
    (require('./zelprod_detail') as typeof import('./zelprod_detail')).ScreenAppkelvorazelproddetail,
  'app_kelvora-zelprod_home': () =>
    (require('./zelprod_home') as typeof import('./zelprod_home')).ScreenAppkelvorazelprodhome,
  'app_kelvora-zelprod_imagesearch': () =>
    (require('./zelprod_imagesearch') as typeof import('./zelprod_imagesearch'))
      .ScreenAppkelvorazelprodimagesearch,
  'app_kelvora-zelprod_list': () =>
    (require('./zelprod_list') as typeof import('./zelprod_list')).ScreenAppkelvorazelprodlist,
  'app_kelvora-zelprod_psplist': () =>
    (require('./zelprod_psplist') as typeof import('./zelprod_psplist')).ScreenAppkelvorazelprodpsplist,
  'app_kelvora-zelprod_search': () =>
    (require('./zelprod_search') as typeof import('./zelprod_search')).ScreenAppkelvorazelprodsearch,
  'app_kelvora-zelprod_searchresult': () =>
    (require('./zelprod_searchresult') as typeof import('./zelprod_searchresult'))
      .ScreenAppkelvorazelprodsearchresult,
  'app_kelvora-zelprod_storedetail': () =>
    (require('./zelprod_storedetail') as typeof import('./zelprod_storedetail'))
      .ScreenAppkelvorazelprodstoredetail,
  'app_kelvora-zelstar_list': () =>
    (require('./zelstar_list') as typeof import('./zelstar_list')).ScreenAppkelvorazelstarlist,
};
