import type { Pages } from '@/frame/define-screen';

const about = () => (require('./about') as typeof import('./about')).ScreenAppkelvoraabout;
const login = () =>
  (require('./zeluser_login') as typeof import('./zeluser_login')).ScreenAppkelvorazeluserlogin;

export const accountPages: Pages = {
  'app_kelvora-about': about,
  'app_kelvora-zelsts_about': about,
  'app_kelvora-zeluser_login': login,
  'feature-login': login,
};
