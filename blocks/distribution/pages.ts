/*
 * Maps the full slugs of the distribution pages to their screens. The values are functions, so a
 * screen is read when its entry is called and not while the map is being built, which also holds
 * up if an import cycle leaves a screen undefined at that moment.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelpspapply } from './zelpsp_apply';
import { ScreenAppkelvorazelpsporder } from './zelpsp_order';
import { ScreenAppkelvorazelpsppshop } from './zelpsp_pshop';
import { ScreenAppkelvorazelpspshare } from './zelpsp_share';
import { ScreenAppkelvorazelpspshareb } from './zelpsp_shareb';
import { ScreenAppkelvorazelpspsharetarget } from './zelpsp_sharetarget';
import { ScreenAppkelvorazelpspuser } from './zelpsp_user';
import { ScreenAppkelvorazelpspuserb } from './zelpsp_userb';
import { ScreenAppkelvorazelpspwithdraw } from './zelpsp_withdraw';
import { ScreenAppkelvorazelpspwithdrawlist } from './zelpsp_withdrawlist';

/**
 * The keys carry the prefix app_kelvora-, which page names elsewhere leave out: zelpsp_apply
 * stands here as app_kelvora-zelpsp_apply.
 */
export const distributionPages: Pages = {
  'app_kelvora-zelpsp_apply': () => ScreenAppkelvorazelpspapply,
  'app_kelvora-zelpsp_order': () => ScreenAppkelvorazelpsporder,
  'app_kelvora-zelpsp_pshop': () => ScreenAppkelvorazelpsppshop,
  'app_kelvora-zelpsp_share': () => ScreenAppkelvorazelpspshare,
  'app_kelvora-zelpsp_shareb': () => ScreenAppkelvorazelpspshareb,
  'app_kelvora-zelpsp_sharetarget': () => ScreenAppkelvorazelpspsharetarget,
  'app_kelvora-zelpsp_user': () => ScreenAppkelvorazelpspuser,
  'app_kelvora-zelpsp_userb': () => ScreenAppkelvorazelpspuserb,
  'app_kelvora-zelpsp_withdraw': () => ScreenAppkelvorazelpspwithdraw,
  'app_kelvora-zelpsp_withdrawlist': () => ScreenAppkelvorazelpspwithdrawlist,
};
