import type { Pages } from '@/frame/define-screen';

export const distributionPages: Pages = {
  'app_kelvora-zelpsp_apply': () =>
    (require('./zelpsp_apply') as typeof import('./zelpsp_apply')).ScreenAppkelvorazelpspapply,
  'app_kelvora-zelpsp_order': () =>
    (require('./zelpsp_order') as typeof import('./zelpsp_order')).ScreenAppkelvorazelpsporder,
  'app_kelvora-zelpsp_pshop': () =>
    (require('./zelpsp_pshop') as typeof import('./zelpsp_pshop')).ScreenAppkelvorazelpsppshop,
  'app_kelvora-zelpsp_share': () =>
    (require('./zelpsp_share') as typeof import('./zelpsp_share')).ScreenAppkelvorazelpspshare,
  'app_kelvora-zelpsp_shareb': () =>
    (require('./zelpsp_shareb') as typeof import('./zelpsp_shareb')).ScreenAppkelvorazelpspshareb,
  'app_kelvora-zelpsp_sharetarget': () =>
    (require('./zelpsp_sharetarget') as typeof import('./zelpsp_sharetarget'))
      .ScreenAppkelvorazelpspsharetarget,
  'app_kelvora-zelpsp_user': () =>
    (require('./zelpsp_user') as typeof import('./zelpsp_user')).ScreenAppkelvorazelpspuser,
  'app_kelvora-zelpsp_userb': () =>
    (require('./zelpsp_userb') as typeof import('./zelpsp_userb')).ScreenAppkelvorazelpspuserb,
  'app_kelvora-zelpsp_withdraw': () =>
    (require('./zelpsp_withdraw') as typeof import('./zelpsp_withdraw')).ScreenAppkelvorazelpspwithdraw,
  'app_kelvora-zelpsp_withdrawlist': () =>
    (require('./zelpsp_withdrawlist') as typeof import('./zelpsp_withdrawlist'))
      .ScreenAppkelvorazelpspwithdrawlist,
};
