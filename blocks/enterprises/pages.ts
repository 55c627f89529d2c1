import type { Pages } from '@/frame/define-screen';

export const enterprisesPages: Pages = {
  'app_kelvora-enterpricelist': () =>
    (require('./enterpricelist') as typeof import('./enterpricelist')).ScreenAppkelvoraenterpricelist,
};
