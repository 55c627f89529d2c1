import type { Pages } from '@/frame/define-screen';

export const helpPages: Pages = {
  'app_kelvora-zelai_appdetail': () =>
    (require('./zelai_appdetail') as typeof import('./zelai_appdetail')).ScreenAppkelvorazelaiappdetail,
  'app_kelvora-zelai_applist': () =>
    (require('./zelai_applist') as typeof import('./zelai_applist')).ScreenAppkelvorazelaiapplist,
  'app_kelvora-zelapplyd_apply': () =>
    (require('./zelapplyd_apply') as typeof import('./zelapplyd_apply')).ScreenAppkelvorazelapplydapply,
  'app_kelvora-zelhelp_feedbackcreate': () =>
    (require('./zelhelp_feedbackcreate') as typeof import('./zelhelp_feedbackcreate'))
      .ScreenAppkelvorazelhelpfeedbackcreate,
  'app_kelvora-zelhelp_feedbackdetail': () =>
    (require('./zelhelp_feedbackdetail') as typeof import('./zelhelp_feedbackdetail'))
      .ScreenAppkelvorazelhelpfeedbackdetail,
  'app_kelvora-zelhelp_feedbacklist': () =>
    (require('./zelhelp_feedbacklist') as typeof import('./zelhelp_feedbacklist'))
      .ScreenAppkelvorazelhelpfeedbacklist,
  'app_kelvora-zelhelp_helpcenter': () =>
    (require('./zelhelp_helpcenter') as typeof import('./zelhelp_helpcenter'))
      .ScreenAppkelvorazelhelphelpcenter,
  'app_kelvora-zelhelp_helpdetail': () =>
    (require('./zelhelp_helpdetail') as typeof import('./zelhelp_helpdetail'))
      .ScreenAppkelvorazelhelphelpdetail,
  'app_kelvora-zelterms_detail': () =>
    (require('./zelterms_detail') as typeof import('./zelterms_detail')).ScreenAppkelvorazeltermsdetail,
  'app_kelvora-zelterms_list': () =>
    (require('./zelterms_list') as typeof import('./zelterms_list')).ScreenAppkelvorazeltermslist,
};
