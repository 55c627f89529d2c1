import type { Pages } from '@/frame/define-screen';

export const homePages: Pages = {
  'app_kelvora-center': () => (require('./center') as typeof import('./center')).ScreenAppkelvoracenter,
  'app_kelvora-conlog': () => (require('./conlog') as typeof import('./conlog')).ScreenAppkelvoraconlog,
  'app_kelvora-exchange': () =>
    (require('./exchange') as typeof import('./exchange')).ScreenAppkelvoraexchange,
  'app_kelvora-home': () => (require('./home') as typeof import('./home')).ScreenAppkelvorahome,
  'app_kelvora-leavemessage': () =>
    (require('./leavemessage') as typeof import('./leavemessage')).ScreenAppkelvoraleavemessage,
  'app_kelvora-mergeterdownload': () =>
    (require('./mergeterdownload') as typeof import('./mergeterdownload')).ScreenAppkelvoramergeterdownload,
  'app_kelvora-mystyle': () => (require('./mystyle') as typeof import('./mystyle')).ScreenAppkelvoramystyle,
  'app_kelvora-page1': () => (require('./page1') as typeof import('./page1')).ScreenAppkelvorapage,
  'app_kelvora-page2': () => (require('./page2') as typeof import('./page2')).ScreenAppkelvorapage,
  'app_kelvora-shareachieve': () =>
    (require('./shareachieve') as typeof import('./shareachieve')).ScreenAppkelvorashareachieve,
  'default-home': () => (require('./home') as typeof import('./home')).ScreenAppkelvorahome,
};
