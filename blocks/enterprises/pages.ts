import type { Pages } from '@/frame/define-screen';

export const enterprisesPages: Pages = {
  'app_kelvora-deposit': () => (require('./deposit') as typeof import('./deposit')).ScreenAppkelvoradeposit,
  'app_kelvora-enterpricedetail': () =>
    (require('./enterpricedetail') as typeof import('./enterpricedetail')).ScreenAppkelvoraenterpricedetail,
  'app_kelvora-enterpricelist': () =>
    (require('./enterpricelist') as typeof import('./enterpricelist')).ScreenAppkelvoraenterpricelist,
  'app_kelvora-enterpriseapply': () =>
    (require('./enterpriseapply') as typeof import('./enterpriseapply')).ScreenAppkelvoraenterpriseapply,
  'app_kelvora-projectdetail': () =>
    (require('./projectdetail') as typeof import('./projectdetail')).ScreenAppkelvoraprojectdetail,
  'app_kelvora-projectdividends': () =>
    (require('./projectdividends') as typeof import('./projectdividends')).ScreenAppkelvoraprojectdividends,
  'app_kelvora-projectlist': () =>
    (require('./projectlist') as typeof import('./projectlist')).ScreenAppkelvoraprojectlist,
  'app_kelvora-projectneedlist': () =>
    (require('./projectneedlist') as typeof import('./projectneedlist')).ScreenAppkelvoraprojectneedlist,
  'app_kelvora-userapply': () =>
    (require('./userapply') as typeof import('./userapply')).ScreenAppkelvorauserapply,
};
