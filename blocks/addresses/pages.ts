/*
 * Gives the two address screens under their page names, each behind a function that returns it
 * when called.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazeladdressedit } from './zeladdress_edit';
import { ScreenAppkelvorazeladdresslist } from './zeladdress_list';

export const addressesPages: Pages = {
  'app_kelvora-zeladdress_edit': () => ScreenAppkelvorazeladdressedit,
  'app_kelvora-zeladdress_list': () => ScreenAppkelvorazeladdresslist,
};
