/*
 * Builds the app's configuration from the build settings and the page data, and decides which
 * server root the app talks to. The configuration is formed once, when the module loads. A root
 * stored on the device is read at each request for it and wins over the configured one, so
 * `getBaseUrl` can differ from `appConfigBase.baseUrl`.
 */
import {
  ANDROID_UPDATE_URL,
  API_URL,
  ICP,
  RELEASE_ID,
  RELEASE_VERSION,
  ROOT_URL,
  TAMSETT_ROOT_URL,
  USE_TENCENT_PUSH,
} from '@/config/build';
import { MMKVS } from '@/config/device-state';
import { appStatics } from '@/config/images';
import { blocksFiles } from '@/config/page-bundle';
import { PageDataRecord, type VuqappModes } from '@/config/page-data';
import { pageSlugs } from '@/config/pages';
import { appRelease } from '@/config/release';
import type { Company } from '@/records/device';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

export const appSettings = appRelease._appsettings;

const { nimbra_state: nimbraState, page_data: pageData } = PageDataRecord;
const { vuqapp_settings: vuqappSettings, maulin_settings: fileStore } = pageData;

export function rootUrlFor(
  builtRoot: string,
  company: Pick<Company, 'nickname' | 'mobile_url' | 'url'>,
  modes: VuqappModes,
): string {
  // Comes first, so neither a built root nor the page settings can move this tenant.
  if (company.nickname === 'tamsett') return TAMSETT_ROOT_URL;
  // Uses `||` so that an empty text is passed over: with no built root and an empty `mobile_url`,
  // `url` is taken.
  const configured = builtRoot || company.mobile_url || company.url;
  return modes.vuqapp_pirrel_type === 'pirrel' ? modes.pirrel_web_url || configured : configured;
}

const rootUrl = rootUrlFor(ROOT_URL, nimbraState.company, vuqappSettings);
const baseUrlUnder = (root: string) => `${root}/zovur/${nimbraState.page.id}/`;

/** Only `rootUrl` ever changes, and starts as built in every run: `asyncGetRootUrl` gives the root to talk to. */
export const appConfigBase = {
  blocksFiles,
  rootUrl,
  baseUrl: baseUrlUnder(rootUrl),
  pageUrl: `${rootUrl}/p/${nimbraState.page.id}/`,
  pageData,
  tabbar: pageData.tabbar,
  pages: pageSlugs,
  appStatics,
  nimbraState,
  slideVuqapps: PageDataRecord.slide_vuqapps,
  tabbarEnable: PageDataRecord.tabbar_enable,
  tolvaneOnly: Boolean(vuqappSettings.tolvane_only),
  pirrelPappSlug: vuqappSettings.pirrel_papp_slug,
  vuqappPirrelType: vuqappSettings.vuqapp_pirrel_type || 'default',
  gosketType: fileStore?.gosket_type || 'qiniu',
  gosketUrl: fileStore?.gosket_url || '',
  pirrelVuqappUrl: fileStore?.pirrel_vuqapp_url || '',
};

export const tabbarPaths = appConfigBase.tabbar.list.map((item) => item.pagePath);

/**
 * `||` makes an empty stored text count as no stored root.
 */
export const asyncGetRootUrl = () => MMKVS.getString(MMKV_KEYS_APP.rootUrl) || appConfigBase.rootUrl;

/** Holds for this run and all later ones. */
export function asyncSetRootUrl(url: string): true {
  // Storing serves later runs, the assignment this one. `baseUrl` and `pageUrl` are not formed
  // again.
  MMKVS.set(MMKV_KEYS_APP.rootUrl, url);
  appConfigBase.rootUrl = url;
  return true;
}

export const getBaseUrl = () => baseUrlUnder(asyncGetRootUrl());

/**
 * A function, so that `rootUrl` and the stored device id are read at the time of the call.
 */
export const getReleaseInfo = () => ({
  apiUrl: API_URL,
  rootUrl: appConfigBase.rootUrl,
  baseUrl: appConfigBase.baseUrl,
  pageUrl: appConfigBase.pageUrl,
  releaseId: RELEASE_ID,
  releaseVersion: RELEASE_VERSION,
  androidUpdateUrl: ANDROID_UPDATE_URL,
  useTencentPush: USE_TENCENT_PUSH,
  icp: ICP,
  aliyunDeviceID: MMKVS.getString(MMKV_KEYS_APP.aliyunDeviceID),
});
