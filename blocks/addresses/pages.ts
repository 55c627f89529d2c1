import type { Pages } from '@/frame/define-screen';

export const addressesPages: Pages = {
  'app_kelvora-zeladdress_edit': () =>
    (require('./zeladdress_edit') as typeof import('./zeladdress_edit')).ScreenAppkelvorazeladdressedit,
  'app_kelvora-zeladdress_list': () =>
    (require('./zeladdress_list') as typeof import('./zeladdress_list')).ScreenAppkelvorazeladdresslist,
};
