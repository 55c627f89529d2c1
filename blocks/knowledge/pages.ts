/*
 * Lists the knowledge pages by route name, so that a page is reached by its key and not by
 * importing its screen.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvoradownload } from './download';
import { ScreenAppkelvoraknowtemplelist } from './knowtemplelist';
import { ScreenAppkelvoramobile } from './mobile';
import { ScreenAppkelvoraoriginal } from './original';
import { ScreenAppkelvoraoriginalsubmit } from './originalsubmit';
import { ScreenAppkelvorapreview } from './preview';
import { ScreenAppkelvorapreviewfile } from './previewfile';
import { ScreenAppkelvoraupdateoriginal } from './updateoriginal';
import { ScreenAppkelvoravideo } from './video';

/**
 * Each entry is a function, so the screen is looked up when the page is asked for and not while
 * this module loads. That matters if a screen's own imports lead back here. The keys are the names
 * pages are opened by, so renaming one breaks the links to it.
 */
export const knowledgePages: Pages = {
  'app_kelvora-download': () => ScreenAppkelvoradownload,
  'app_kelvora-knowtemplelist': () => ScreenAppkelvoraknowtemplelist,
  'app_kelvora-mobile': () => ScreenAppkelvoramobile,
  'app_kelvora-original': () => ScreenAppkelvoraoriginal,
  'app_kelvora-originalsubmit': () => ScreenAppkelvoraoriginalsubmit,
  'app_kelvora-preview': () => ScreenAppkelvorapreview,
  'app_kelvora-previewfile': () => ScreenAppkelvorapreviewfile,
  'app_kelvora-updateoriginal': () => ScreenAppkelvoraupdateoriginal,
  'app_kelvora-video': () => ScreenAppkelvoravideo,
};
