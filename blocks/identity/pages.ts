import type { Pages } from '@/frame/define-screen';

export const identityPages: Pages = {
  'app_kelvora-zelbaidu_ocr_business_ver': () =>
    (require('./zelbaidu_ocr_business_ver') as typeof import('./zelbaidu_ocr_business_ver'))
      .ScreenAppkelvorazelbaiduocrbusinessver,
  'app_kelvora-zelbaidu_ocr_idcard': () =>
    (require('./zelbaidu_ocr_idcard') as typeof import('./zelbaidu_ocr_idcard'))
      .ScreenAppkelvorazelbaiduocridcard,
  'app_kelvora-zelbaidu_ocr_vehicle': () =>
    (require('./zelbaidu_ocr_vehicle') as typeof import('./zelbaidu_ocr_vehicle'))
      .ScreenAppkelvorazelbaiduocrvehicle,
  'app_kelvora-zelbaidu_pnvs': () =>
    (require('./zelbaidu_pnvs') as typeof import('./zelbaidu_pnvs')).ScreenAppkelvorazelbaidupnvs,
};
