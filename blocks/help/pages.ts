/*
 * Table from route keys to the screens for AI applications, account deletion, feedback, help and
 * terms.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelaiappdetail } from './zelai_appdetail';
import { ScreenAppkelvorazelaiapplist } from './zelai_applist';
import { ScreenAppkelvorazelapplydapply } from './zelapplyd_apply';
import { ScreenAppkelvorazelhelpfeedbackcreate } from './zelhelp_feedbackcreate';
import { ScreenAppkelvorazelhelpfeedbackdetail } from './zelhelp_feedbackdetail';
import { ScreenAppkelvorazelhelpfeedbacklist } from './zelhelp_feedbacklist';
import { ScreenAppkelvorazelhelphelpcenter } from './zelhelp_helpcenter';
import { ScreenAppkelvorazelhelphelpdetail } from './zelhelp_helpdetail';
import { ScreenAppkelvorazeltermsdetail } from './zelterms_detail';
import { ScreenAppkelvorazeltermslist } from './zelterms_list';

/**
 * Each key is app_kelvora- followed by the page name that navigation uses, such as
 * zelai_appdetail, which is also the name of the screen's module. The values are functions, so an
 * imported screen is read when its page is asked for and not while this table is built. The
 * modules themselves are still loaded along with this one. A new page needs both an import and an
 * entry.
 */
export const helpPages: Pages = {
  'app_kelvora-zelai_appdetail': () => ScreenAppkelvorazelaiappdetail,
  'app_kelvora-zelai_applist': () => ScreenAppkelvorazelaiapplist,
  'app_kelvora-zelapplyd_apply': () => ScreenAppkelvorazelapplydapply,
  'app_kelvora-zelhelp_feedbackcreate': () => ScreenAppkelvorazelhelpfeedbackcreate,
  'app_kelvora-zelhelp_feedbackdetail': () => ScreenAppkelvorazelhelpfeedbackdetail,
  'app_kelvora-zelhelp_feedbacklist': () => ScreenAppkelvorazelhelpfeedbacklist,
  'app_kelvora-zelhelp_helpcenter': () => ScreenAppkelvorazelhelphelpcenter,
  'app_kelvora-zelhelp_helpdetail': () => ScreenAppkelvorazelhelphelpdetail,
  'app_kelvora-zelterms_detail': () => ScreenAppkelvorazeltermsdetail,
  'app_kelvora-zelterms_list': () => ScreenAppkelvorazeltermslist,
};
