/*
 * Ties each page name to a function that returns its screen. The screens of page1 and page2 are
 * exported under the same name, so they are renamed on import to tell them apart.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvoracenter } from './center';
import { ScreenAppkelvoraconlog } from './conlog';
import { ScreenAppkelvoraexchange } from './exchange';
import { ScreenAppkelvorahome } from './home';
import { ScreenAppkelvoraleavemessage } from './leavemessage';
import { ScreenAppkelvoramergeterdownload } from './mergeterdownload';
import { ScreenAppkelvoramystyle } from './mystyle';
import { ScreenAppkelvorapage as ScreenOfPage1 } from './page1';
import { ScreenAppkelvorapage as ScreenOfPage2 } from './page2';
import { ScreenAppkelvorashareachieve } from './shareachieve';

/**
 * The functions put off reading each import until a page is asked for, not while the modules load.
 * Two names, app_kelvora-home and default-home, lead to the same screen.
 */
export const homePages: Pages = {
  'app_kelvora-center': () => ScreenAppkelvoracenter,
  'app_kelvora-conlog': () => ScreenAppkelvoraconlog,
  'app_kelvora-exchange': () => ScreenAppkelvoraexchange,
  'app_kelvora-home': () => ScreenAppkelvorahome,
  'app_kelvora-leavemessage': () => ScreenAppkelvoraleavemessage,
  'app_kelvora-mergeterdownload': () => ScreenAppkelvoramergeterdownload,
  'app_kelvora-mystyle': () => ScreenAppkelvoramystyle,
  'app_kelvora-page1': () => ScreenOfPage1,
  'app_kelvora-page2': () => ScreenOfPage2,
  'app_kelvora-shareachieve': () => ScreenAppkelvorashareachieve,
  'default-home': () => ScreenAppkelvorahome,
};
