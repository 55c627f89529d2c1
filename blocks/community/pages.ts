import type { Pages } from '@/frame/define-screen';

export const communityPages: Pages = {
  'app_kelvora-zelnote_articlescreate': () =>
    (require('./zelnote_articlescreate') as typeof import('./zelnote_articlescreate'))
      .ScreenAppkelvorazelnotearticlescreate,
  'app_kelvora-zelnote_articlesdetail': () =>
    (require('./zelnote_articlesdetail') as typeof import('./zelnote_articlesdetail'))
      .ScreenAppkelvorazelnotearticlesdetail,
  'app_kelvora-zelnote_articleslist': () =>
    (require('./zelnote_articleslist') as typeof import('./zelnote_articleslist'))
      .ScreenAppkelvorazelnotearticleslist,
  'app_kelvora-zelnote_notescreate': () =>
    (require('./zelnote_notescreate') as typeof import('./zelnote_notescreate'))
      .ScreenAppkelvorazelnotenotescreate,
  'app_kelvora-zelnote_notesdetail': () =>
    (require('./zelnote_notesdetail') as typeof import('./zelnote_notesdetail'))
      .ScreenAppkelvorazelnotenotesdetail,
  'app_kelvora-zelnote_noteslist': () =>
    (require('./zelnote_noteslist') as typeof import('./zelnote_noteslist')).ScreenAppkelvorazelnotenoteslist,
};
