/*
 * Maps the page names of this folder to their screens, so that a page can be found by its name.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvoradeposit } from './deposit';
import { ScreenAppkelvoraenterpricedetail } from './enterpricedetail';
import { ScreenAppkelvoraenterpricelist } from './enterpricelist';
import { ScreenAppkelvoraenterpriseapply } from './enterpriseapply';
import { ScreenAppkelvoraprojectdetail } from './projectdetail';
import { ScreenAppkelvoraprojectdividends } from './projectdividends';
import { ScreenAppkelvoraprojectlist } from './projectlist';
import { ScreenAppkelvoraprojectneedlist } from './projectneedlist';
import { ScreenAppkelvorauserapply } from './userapply';

/**
 * The keys carry the prefix "app_kelvora-", which the screens leave out when they navigate:
 * goToPappUrl('projectdetail', …) is one such call. Each entry is a function that returns the
 * screen when called; the screen modules themselves are imported together with this one.
 */
export const enterprisesPages: Pages = {
  'app_kelvora-deposit': () => ScreenAppkelvoradeposit,
  'app_kelvora-enterpricedetail': () => ScreenAppkelvoraenterpricedetail,
  'app_kelvora-enterpricelist': () => ScreenAppkelvoraenterpricelist,
  'app_kelvora-enterpriseapply': () => ScreenAppkelvoraenterpriseapply,
  'app_kelvora-projectdetail': () => ScreenAppkelvoraprojectdetail,
  'app_kelvora-projectdividends': () => ScreenAppkelvoraprojectdividends,
  'app_kelvora-projectlist': () => ScreenAppkelvoraprojectlist,
  'app_kelvora-projectneedlist': () => ScreenAppkelvoraprojectneedlist,
  'app_kelvora-userapply': () => ScreenAppkelvorauserapply,
};
