/*
 * Ties the names of five store pages to their screen components. Each entry is a function that
 * returns the component, so the imported name is read when the entry is called and not while the
 * table is built.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelstoreapply } from './zelstore_apply';
import { ScreenAppkelvorazelstorecenter } from './zelstore_center';
import { ScreenAppkelvorazelstoredetail } from './zelstore_detail';
import { ScreenAppkelvorazelstorelist } from './zelstore_list';
import { ScreenAppkelvorazelstorestorecenter } from './zelstore_storecenter';

export const storesPages: Pages = {
  'app_kelvora-zelstore_apply': () => ScreenAppkelvorazelstoreapply,
  'app_kelvora-zelstore_center': () => ScreenAppkelvorazelstorecenter,
  'app_kelvora-zelstore_detail': () => ScreenAppkelvorazelstoredetail,
  'app_kelvora-zelstore_list': () => ScreenAppkelvorazelstorelist,
  'app_kelvora-zelstore_storecenter': () => ScreenAppkelvorazelstorestorecenter,
};
