/*
 * Maps the names of the identity pages to their screens. Each entry is a function, so a screen is
 * handed out only when its page is asked for, though all are imported with this module.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvorazelbaiduocrbusinessver } from './zelbaidu_ocr_business_ver';
import { ScreenAppkelvorazelbaiduocridcard } from './zelbaidu_ocr_idcard';
import { ScreenAppkelvorazelbaiduocrvehicle } from './zelbaidu_ocr_vehicle';
import { ScreenAppkelvorazelbaidupnvs } from './zelbaidu_pnvs';

export const identityPages: Pages = {
  'app_kelvora-zelbaidu_ocr_business_ver': () => ScreenAppkelvorazelbaiduocrbusinessver,
  'app_kelvora-zelbaidu_ocr_idcard': () => ScreenAppkelvorazelbaiduocridcard,
  'app_kelvora-zelbaidu_ocr_vehicle': () => ScreenAppkelvorazelbaiduocrvehicle,
  'app_kelvora-zelbaidu_pnvs': () => ScreenAppkelvorazelbaidupnvs,
};
