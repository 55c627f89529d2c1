/*
 * Maps page names to the screens of the account area. Each entry is a function that hands out its
 * screen when called, so building the map reads no screen constant by itself. Two screens can be
 * reached under two names each, through the shared functions about and login.
 */
import type { Pages } from '@/frame/define-screen';

import { ScreenAppkelvoraabout } from './about';
import { ScreenAppkelvoraconfigsetting } from './configsetting';
import { ScreenAppkelvoralogout } from './logout';
import { ScreenAppkelvorazelaccountaccount } from './zelaccount_account';
import { ScreenAppkelvorazelaccountbindmobile } from './zelaccount_bindmobile';
import { ScreenAppkelvorazelaccountcenter } from './zelaccount_center';
import { ScreenAppkelvorazelaccountinstallation } from './zelaccount_installation';
import { ScreenAppkelvorazelaccountpassword } from './zelaccount_password';
import { ScreenAppkelvorazelaccountsettings } from './zelaccount_settings';
import { ScreenAppkelvorazeluserlogin } from './zeluser_login';
import { ScreenAppkelvorazelusermessage } from './zeluser_message';

/**
 * Serves both 'app_kelvora-about' and 'app_kelvora-zelsts_about', so a change here reaches both
 * names.
 */
const about = () => ScreenAppkelvoraabout;
/**
 * Serves 'feature-login', the key without the app prefix, as well as 'app_kelvora-zeluser_login'.
 */
const login = () => ScreenAppkelvorazeluserlogin;

export const accountPages: Pages = {
  'app_kelvora-about': about,
  'app_kelvora-configsetting': () => ScreenAppkelvoraconfigsetting,
  'app_kelvora-logout': () => ScreenAppkelvoralogout,
  'app_kelvora-zelaccount_account': () => ScreenAppkelvorazelaccountaccount,
  'app_kelvora-zelaccount_bindmobile': () => ScreenAppkelvorazelaccountbindmobile,
  'app_kelvora-zelaccount_center': () => ScreenAppkelvorazelaccountcenter,
  'app_kelvora-zelaccount_installation': () => ScreenAppkelvorazelaccountinstallation,
  'app_kelvora-zelaccount_password': () => ScreenAppkelvorazelaccountpassword,
  'app_kelvora-zelaccount_settings': () => ScreenAppkelvorazelaccountsettings,
  'app_kelvora-zelsts_about': about,
  'app_kelvora-zeluser_login': login,
  'app_kelvora-zeluser_message': () => ScreenAppkelvorazelusermessage,
  'feature-login': login,
};
