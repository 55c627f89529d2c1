import type { Pages } from '@/frame/define-screen';

export const knowledgePages: Pages = {
  'app_kelvora-download': () =>
    (require('./download') as typeof import('./download')).ScreenAppkelvoradownload,
  'app_kelvora-knowtemplelist': () =>
    (require('./knowtemplelist') as typeof import('./knowtemplelist')).ScreenAppkelvoraknowtemplelist,
  'app_kelvora-mobile': () => (require('./mobile') as typeof import('./mobile')).ScreenAppkelvoramobile,
  'app_kelvora-original': () =>
    (require('./original') as typeof import('./original')).ScreenAppkelvoraoriginal,
  'app_kelvora-originalsubmit': () =>
    (require('./originalsubmit') as typeof import('./originalsubmit')).ScreenAppkelvoraoriginalsubmit,
  'app_kelvora-preview': () => (require('./preview') as typeof import('./preview')).ScreenAppkelvorapreview,
  'app_kelvora-previewfile': () =>
    (require('./previewfile') as typeof import('./previewfile')).ScreenAppkelvorapreviewfile,
  'app_kelvora-updateoriginal': () =>
    (require('./updateoriginal') as typeof import('./updateoriginal')).ScreenAppkelvoraupdateoriginal,
  'app_kelvora-video': () => (require('./video') as typeof import('./video')).ScreenAppkelvoravideo,
};
