import type { Pages } from '@/frame/define-screen';

export const settingsPages: Pages = {
  'app_kelvora-zelsts_common': () =>
    (require('./zelsts_common') as typeof import('./zelsts_common')).ScreenAppkelvorazelstscommon,
  'app_kelvora-zelsts_lang': () =>
    (require('./zelsts_lang') as typeof import('./zelsts_lang')).ScreenAppkelvorazelstslang,
  'app_kelvora-zelsts_notify': () =>
    (require('./zelsts_notify') as typeof import('./zelsts_notify')).ScreenAppkelvorazelstsnotify,
  'app_kelvora-zelsts_privacy': () =>
    (require('./zelsts_privacy') as typeof import('./zelsts_privacy')).ScreenAppkelvorazelstsprivacy,
  'app_kelvora-zelsts_settings': () =>
    (require('./zelsts_settings') as typeof import('./zelsts_settings')).ScreenAppkelvorazelstssettings,
  'app_kelvora-zelsts_support': () =>
    (require('./zelsts_support') as typeof import('./zelsts_support')).ScreenAppkelvorazelstssupport,
};
