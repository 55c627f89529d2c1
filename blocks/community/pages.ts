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
  'app_kelvora-zelnote_feedcreate': () =>
    (require('./zelnote_feedcreate') as typeof import('./zelnote_feedcreate'))
      .ScreenAppkelvorazelnotefeedcreate,
  'app_kelvora-zelnote_feeddetail': () =>
    (require('./zelnote_feeddetail') as typeof import('./zelnote_feeddetail'))
      .ScreenAppkelvorazelnotefeeddetail,
  'app_kelvora-zelnote_feedslist': () =>
    (require('./zelnote_feedslist') as typeof import('./zelnote_feedslist')).ScreenAppkelvorazelnotefeedslist,
  'app_kelvora-zelnote_notescreate': () =>
    (require('./zelnote_notescreate') as typeof import('./zelnote_notescreate'))
      .ScreenAppkelvorazelnotenotescreate,
  'app_kelvora-zelnote_notesdetail': () =>
    (require('./zelnote_notesdetail') as typeof import('./zelnote_notesdetail'))
      .ScreenAppkelvorazelnotenotesdetail,
  'app_kelvora-zelnote_noteslist': () =>
    (require('./zelnote_noteslist') as typeof import('./zelnote_noteslist')).ScreenAppkelvorazelnotenoteslist,
  'app_kelvora-zelnote_shortvideoscreate': () =>
    (require('./zelnote_shortvideoscreate') as typeof import('./zelnote_shortvideoscreate'))
      .ScreenAppkelvorazelnoteshortvideoscreate,
  'app_kelvora-zelnote_shortvideosdetail': () =>
    (require('./zelnote_shortvideosdetail') as typeof import('./zelnote_shortvideosdetail'))
      .ScreenAppkelvorazelnoteshortvideosdetail,
  'app_kelvora-zelnote_shortvideoslist': () =>
    (require('./zelnote_shortvideoslist') as typeof import('./zelnote_shortvideoslist'))
      .ScreenAppkelvorazelnoteshortvideoslist,
  'app_kelvora-zelnote_topicdetail': () =>
    (require('./zelnote_topicdetail') as typeof import('./zelnote_topicdetail'))
      .ScreenAppkelvorazelnotetopicdetail,
  'app_kelvora-zelnote_topiclist': () =>
    (require('./zelnote_topiclist') as typeof import('./zelnote_topiclist')).ScreenAppkelvorazelnotetopiclist,
  'app_kelvora-zelnote_useradd': () =>
    (require('./zelnote_useradd') as typeof import('./zelnote_useradd')).ScreenAppkelvorazelnoteuseradd,
  'app_kelvora-zelnote_userblocks': () =>
    (require('./zelnote_userblocks') as typeof import('./zelnote_userblocks'))
      .ScreenAppkelvorazelnoteuserblocks,
  'app_kelvora-zelnote_userfeedslist': () =>
    (require('./zelnote_userfeedslist') as typeof import('./zelnote_userfeedslist'))
      .ScreenAppkelvorazelnoteuserfeedslist,
  'app_kelvora-zelnote_userfollows': () =>
    (require('./zelnote_userfollows') as typeof import('./zelnote_userfollows'))
      .ScreenAppkelvorazelnoteuserfollows,
  'app_kelvora-zelnote_userfriends': () =>
    (require('./zelnote_userfriends') as typeof import('./zelnote_userfriends'))
      .ScreenAppkelvorazelnoteuserfriends,
  'app_kelvora-zelnote_userprofile': () =>
    (require('./zelnote_userprofile') as typeof import('./zelnote_userprofile'))
      .ScreenAppkelvorazelnoteuserprofile,
};
