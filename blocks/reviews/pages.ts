/*
 * Maps the names of the review pages to their screens, one of which comes from the shared product
 * blocks.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelreviewcreate } from './zelreview_create';
import { ScreenAppkelvorazelreviewdetail } from './zelreview_detail';
import { ScreenAppkelvorazelreviewlist } from './zelreview_list';
import { ScreenAppkelvorazelreviewtoreview } from './zelreview_toreview';
import { ScreenAppkelvorazelreviewinclude } from '@/blocks/shared/product/review-block';

/**
 * The values are functions, so a screen is looked up when its entry is called, though its module
 * is already imported here.
 */
export const reviewsPages: Pages = {
  'app_kelvora-zelreview_create': () => ScreenAppkelvorazelreviewcreate,
  'app_kelvora-zelreview_detail': () => ScreenAppkelvorazelreviewdetail,
  'app_kelvora-zelreview_include': () => ScreenAppkelvorazelreviewinclude,
  'app_kelvora-zelreview_list': () => ScreenAppkelvorazelreviewlist,
  'app_kelvora-zelreview_toreview': () => ScreenAppkelvorazelreviewtoreview,
};
