/*
 * Maps the names of the settings pages to their screens. A new page here needs its import and an
 * entry.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelstscommon } from './zelsts_common';
import { ScreenAppkelvorazelstslang } from './zelsts_lang';
import { ScreenAppkelvorazelstsnotify } from './zelsts_notify';
import { ScreenAppkelvorazelstsprivacy } from './zelsts_privacy';
import { ScreenAppkelvorazelstssettings } from './zelsts_settings';
import { ScreenAppkelvorazelstssupport } from './zelsts_support';

/**
 * The values are functions, so a screen is read when its page is asked for and not while this
 * table is being built.
 */
export const settingsPages: Pages = {
  'app_kelvora-zelsts_common': () => ScreenAppkelvorazelstscommon,
  'app_kelvora-zelsts_lang': () => ScreenAppkelvorazelstslang,
  'app_kelvora-zelsts_notify': () => ScreenAppkelvorazelstsnotify,
  'app_kelvora-zelsts_privacy': () => ScreenAppkelvorazelstsprivacy,
  'app_kelvora-zelsts_settings': () => ScreenAppkelvorazelstssettings,
  'app_kelvora-zelsts_support': () => ScreenAppkelvorazelstssupport,
};
