import type { Pages } from '@/frame/define-screen';

export const reviewsPages: Pages = {
  'app_kelvora-zelreview_create': () =>
    (require('./zelreview_create') as typeof import('./zelreview_create')).ScreenAppkelvorazelreviewcreate,
  'app_kelvora-zelreview_detail': () =>
    (require('./zelreview_detail') as typeof import('./zelreview_detail')).ScreenAppkelvorazelreviewdetail,
  'app_kelvora-zelreview_include': () =>
    (require('@/blocks/shared/product/review-block') as typeof import('@/blocks/shared/product/review-block'))
      .ScreenAppkelvorazelreviewinclude,
  'app_kelvora-zelreview_list': () =>
    (require('./zelreview_list') as typeof import('./zelreview_list')).ScreenAppkelvorazelreviewlist,
  'app_kelvora-zelreview_toreview': () =>
    (require('./zelreview_toreview') as typeof import('./zelreview_toreview'))
      .ScreenAppkelvorazelreviewtoreview,
};
