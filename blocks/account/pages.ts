import type { Pages } from '@/frame/define-screen';

const about = () => (require('./about') as typeof import('./about')).ScreenAppkelvoraabout;
const login = () =>
  (require('./zeluser_login') as typeof import('./zeluser_login')).ScreenAppkelvorazeluserlogin;

export const accountPages: Pages = {
  'app_kelvora-about': about,
  'app_kelvora-configsetting': () =>
    (require('./configsetting') as typeof import('./configsetting')).ScreenAppkelvoraconfigsetting,
  'app_kelvora-logout': () => (require('./logout') as typeof import('./logout')).ScreenAppkelvoralogout,
  'app_kelvora-zelaccount_account': () =>
    (require('./zelaccount_account') as typeof import('./zelaccount_account'))
      .ScreenAppkelvorazelaccountaccount,
  'app_kelvora-zelaccount_bindmobile': () =>
    (require('./zelaccount_bindmobile') as typeof import('./zelaccount_bindmobile'))
      .ScreenAppkelvorazelaccountbindmobile,
  'app_kelvora-zelaccount_center': () =>
    (require('./zelaccount_center') as typeof import('./zelaccount_center')).ScreenAppkelvorazelaccountcenter,
  'app_kelvora-zelaccount_installation': () =>
    (require('./zelaccount_installation') as typeof import('./zelaccount_installation'))
      .ScreenAppkelvorazelaccountinstallation,
  'app_kelvora-zelaccount_password': () =>
    (require('./zelaccount_password') as typeof import('./zelaccount_password'))
      .ScreenAppkelvorazelaccountpassword,
  'app_kelvora-zelaccount_settings': () =>
    (require('./zelaccount_settings') as typeof import('./zelaccount_settings'))
      .ScreenAppkelvorazelaccountsettings,
  'app_kelvora-zelsts_about': about,
  'app_kelvora-zeluser_login': login,
  'app_kelvora-zeluser_message': () =>
    (require('./zeluser_message') as typeof import('./zeluser_message')).ScreenAppkelvorazelusermessage,
  'feature-login': login,
};
