/*
 * Ties the name of each community page to the screen that draws it, in one table for the code that
 * opens pages. A new page needs both an import and an entry here.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelnotearticlescreate } from './zelnote_articlescreate';
import { ScreenAppkelvorazelnotearticlesdetail } from './zelnote_articlesdetail';
import { ScreenAppkelvorazelnotearticleslist } from './zelnote_articleslist';
import { ScreenAppkelvorazelnotefeedcreate } from './zelnote_feedcreate';
import { ScreenAppkelvorazelnotefeeddetail } from './zelnote_feeddetail';
import { ScreenAppkelvorazelnotefeedslist } from './zelnote_feedslist';
import { ScreenAppkelvorazelnotenotescreate } from './zelnote_notescreate';
import { ScreenAppkelvorazelnotenotesdetail } from './zelnote_notesdetail';
import { ScreenAppkelvorazelnotenoteslist } from './zelnote_noteslist';
import { ScreenAppkelvorazelnoteshortvideoscreate } from './zelnote_shortvideoscreate';
import { ScreenAppkelvorazelnoteshortvideosdetail } from './zelnote_shortvideosdetail';
import { ScreenAppkelvorazelnoteshortvideoslist } from './zelnote_shortvideoslist';
import { ScreenAppkelvorazelnotetopicdetail } from './zelnote_topicdetail';
import { ScreenAppkelvorazelnotetopiclist } from './zelnote_topiclist';
import { ScreenAppkelvorazelnoteuseradd } from './zelnote_useradd';
import { ScreenAppkelvorazelnoteuserblocks } from './zelnote_userblocks';
import { ScreenAppkelvorazelnoteuserfeedslist } from './zelnote_userfeedslist';
import { ScreenAppkelvorazelnoteuserfollows } from './zelnote_userfollows';
import { ScreenAppkelvorazelnoteuserfriends } from './zelnote_userfriends';
import { ScreenAppkelvorazelnoteuserprofile } from './zelnote_userprofile';

/**
 * Each entry is a function, so the imported screen is read when the page is asked for and not
 * while this table is built; that also holds up if modules import one another in a circle. The
 * modules themselves are still loaded with this one, as the imports are static. Each call returns
 * the same component, which lets React keep a screen's state between renders. Keys are plain
 * strings and must be kept in step by hand with the names used for navigation: cards open
 * 'zelnote_feeddetail', for one, which is the end of a key here. Mind the spelling: 'feedcreate'
 * and 'feeddetail' are singular, 'feedslist' is plural.
 */
export const communityPages: Pages = {
  'app_kelvora-zelnote_articlescreate': () => ScreenAppkelvorazelnotearticlescreate,
  'app_kelvora-zelnote_articlesdetail': () => ScreenAppkelvorazelnotearticlesdetail,
  'app_kelvora-zelnote_articleslist': () => ScreenAppkelvorazelnotearticleslist,
  'app_kelvora-zelnote_feedcreate': () => ScreenAppkelvorazelnotefeedcreate,
  'app_kelvora-zelnote_feeddetail': () => ScreenAppkelvorazelnotefeeddetail,
  'app_kelvora-zelnote_feedslist': () => ScreenAppkelvorazelnotefeedslist,
  'app_kelvora-zelnote_notescreate': () => ScreenAppkelvorazelnotenotescreate,
  'app_kelvora-zelnote_notesdetail': () => ScreenAppkelvorazelnotenotesdetail,
  'app_kelvora-zelnote_noteslist': () => ScreenAppkelvorazelnotenoteslist,
  'app_kelvora-zelnote_shortvideoscreate': () => ScreenAppkelvorazelnoteshortvideoscreate,
  'app_kelvora-zelnote_shortvideosdetail': () => ScreenAppkelvorazelnoteshortvideosdetail,
  'app_kelvora-zelnote_shortvideoslist': () => ScreenAppkelvorazelnoteshortvideoslist,
  'app_kelvora-zelnote_topicdetail': () => ScreenAppkelvorazelnotetopicdetail,
  'app_kelvora-zelnote_topiclist': () => ScreenAppkelvorazelnotetopiclist,
  'app_kelvora-zelnote_useradd': () => ScreenAppkelvorazelnoteuseradd,
  'app_kelvora-zelnote_userblocks': () => ScreenAppkelvorazelnoteuserblocks,
  'app_kelvora-zelnote_userfeedslist': () => ScreenAppkelvorazelnoteuserfeedslist,
  'app_kelvora-zelnote_userfollows': () => ScreenAppkelvorazelnoteuserfollows,
  'app_kelvora-zelnote_userfriends': () => ScreenAppkelvorazelnoteuserfriends,
  'app_kelvora-zelnote_userprofile': () => ScreenAppkelvorazelnoteuserprofile,
};
