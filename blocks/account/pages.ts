import type { Pages } from '@/frame/define-screen';

export const accountPages: Pages = {
  'app_kelvora-zeluser_login': () =>
    (require('./zeluser_login') as typeof import('./zeluser_login')).ScreenAppkelvorazeluserlogin,
  'feature-login': () =>
    (require('./zeluser_login') as typeof import('./zeluser_login')).ScreenAppkelvorazeluserlogin,
};
