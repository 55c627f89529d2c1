import type { Pages } from '@/frame/define-screen';

export const knowledgePages: Pages = {
  'app_kelvora-original': () =>
    (require('./original') as typeof import('./original')).ScreenAppkelvoraoriginal,
};
