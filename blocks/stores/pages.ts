import type { Pages } from '@/frame/define-screen';

export const storesPages: Pages = {
  'app_kelvora-zelstore_apply': () =>
    (require('./zelstore_apply') as typeof import('./zelstore_apply')).ScreenAppkelvorazelstoreapply,
  'app_kelvora-zelstore_center': () =>
    (require('./zelstore_center') as typeof import('./zelstore_center')).ScreenAppkelvorazelstorecenter,
  'app_kelvora-zelstore_detail': () =>
    (require('./zelstore_detail') as typeof import('./zelstore_detail')).ScreenAppkelvorazelstoredetail,
  'app_kelvora-zelstore_list': () =>
    (require('./zelstore_list') as typeof import('./zelstore_list')).ScreenAppkelvorazelstorelist,
  'app_kelvora-zelstore_storecenter': () =>
    (require('./zelstore_storecenter') as typeof import('./zelstore_storecenter'))
      .ScreenAppkelvorazelstorestorecenter,
};
