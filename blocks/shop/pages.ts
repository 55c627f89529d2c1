import type { Pages } from '@/frame/define-screen';

export const shopPages: Pages = {
  'app_kelvora-zelprod_detail': () =>
    (require('./zelprod_detail') as typeof import('./zelprod_detail')).ScreenAppkelvorazelproddetail,
  'app_kelvora-zelprod_list': () =>
    (require('./zelprod_list') as typeof import('./zelprod_list')).ScreenAppkelvorazelprodlist,
  'app_kelvora-zelprod_searchresult': () =>
    (require('./zelprod_searchresult') as typeof import('./zelprod_searchresult'))
      .ScreenAppkelvorazelprodsearchresult,
};
