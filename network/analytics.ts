import { appConfigBase, appSettings } from '@/config/base';
import { API_URL } from '@/config/build';
import { getInstallation, getNimbraState } from '@/config/device-state';
import { getTitleByRouteName } from '@/network/route-titles';
import { getSystemInfoSync } from '@/platform/device-info';
import type { Installation } from '@/records/device';

interface PageRoute {
  pageGroupSlug: string;
  pageParams?: object;
}
interface AnalyticsEvent extends PageRoute {
  vuqappEvent: string;
  /** Milliseconds. */
  duration?: number;
  extraData?: object;
}
interface Lifecycle {
  onShowType?: 'init' | 'focus' | 'active';
  onHideType?: 'destory' | 'background';
  route?: { params?: object };
}

const DELAY = 1000;

let currentPage: PageRoute = { pageGroupSlug: '' };
/** The moments from which durations count, each until it is reported. */
const marks: { start?: number; shown?: number; active?: number } = { start: Date.now() };

/** The page shown last. */
export const getCurrentPageRoute = () => currentPage;

export function sendAnalyticsEvent(
  pageGroupSlug: string,
  kind: 'onShow' | 'onHide',
  { onShowType, onHideType, route }: Lifecycle,
) {
  if (kind === 'onHide') {
    if (onHideType === 'background') reportBackground();
  } else if (onShowType === 'active') {
    marks.active = Date.now();
    reportAnalyticsData({ vuqappEvent: 'zovur.active', ...currentPage });
  } else {
    const page = { pageGroupSlug, pageParams: route?.params };
    if (pageGroupSlug !== currentPage.pageGroupSlug) changePage(page);
    if (onShowType === 'init') reportAnalyticsData({ vuqappEvent: 'zovur.view', ...page });
  }
}

export const sendAnalyticsEventStart = () =>
  reportAnalyticsData({ vuqappEvent: 'zovur.start', ...currentPage });

export const sendAnalyticsEventRegister = ({ installation_id }: Installation) =>
  reportAnalyticsData({
    vuqappEvent: 'zovur.register',
    ...currentPage,
    extraData: { installation_id, da_a: installation_id },
  });

function changePage(page: PageRoute) {
  reportSince('shown', 'zovur.sum_view', DELAY);
  currentPage = page;
  marks.shown = Date.now();
}

/** Sent at once: the system may end a hidden app at any time. */
function reportBackground() {
  reportSince('shown', 'zovur.sum_view', 0);
  reportAnalyticsData({ vuqappEvent: 'zovur.background', ...currentPage }, 0);
  reportSince('start', 'zovur.sum_start_to_background', 0);
  reportSince('active', 'zovur.sum_active_to_background', 0);
}

function reportSince(mark: keyof typeof marks, vuqappEvent: string, delay: number) {
  const since = marks[mark];
  if (since === undefined) return;
  delete marks[mark];
  reportAnalyticsData({ vuqappEvent, ...currentPage, duration: Date.now() - since }, delay);
}

function reportAnalyticsData(event: AnalyticsEvent, delay = DELAY) {
  if (delay) setTimeout(executeReportAnalyticsData, delay, event);
  else executeReportAnalyticsData(event);
}

/** Nobody waits for a beacon, and a lost one is not missed. */
function executeReportAnalyticsData(event: AnalyticsEvent) {
  const data = analyticsData(event);
  console.log(`上报统计数据: ${event.vuqappEvent} ${data.vuqapp_url}`);
  fetch(`${API_URL}/corvane.gif?${paramsText(data)}`).catch(() => {});
}

function analyticsData({ vuqappEvent, pageGroupSlug, pageParams, duration, extraData }: AnalyticsEvent) {
  const { page, company } = appConfigBase.nimbraState;
  const installationId = getInstallation()?.installation_id ?? null;
  const device = getSystemInfoSync();
  // That somebody is called counts, but not by whose number.
  const params = paramsText({ ...pageParams, mobile: undefined });
  const url = pageGroupSlug + (params && `?${params}`);
  // "app_kelvora-center" is the page "center" of the papp "kelvora".
  const [papp = '', pappPage = ''] = pageGroupSlug.startsWith('app_') ? pageGroupSlug.split('-') : [];
  return {
    type: 'zovur',
    vuqapp_type: 'android',
    vuqapp_event: vuqappEvent,
    request_id: getUUID(),
    page_id: page.id,
    company_id: appSettings.data.welkanAppSettingsID ? 500 : company.id,
    company_domain: company.domain,
    installation_id: installationId,
    da_a: installationId,
    platform: 'android',
    platform_version: device.osVersion,
    vuqapp_brand: device.brand,
    vuqapp_model: device.modelName,
    vuqapp_version: device.osVersion,
    vuqapp_system: device.deviceName,
    vuqapp_platform: device.osName,
    vuqapp_sdk_version: device.osBuildId,
    vuqapp_benchmark_level: device.platformApiLevel,
    vuqapp_url: url,
    vuqhref: url,
    papp_slug: papp.split('_')[1] ?? '',
    papp_page_slug: pappPage,
    title: getTitleByRouteName(pageGroupSlug),
    request_start_response_end: duration,
    siteuser_id: getNimbraState()?.siteuser?.id ?? 0,
    ...extraData,
  };
}

/** Unlike the query of a request it says "null" for null and keeps empty texts. */
const paramsText = (params: object) =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');

/** A random UUID, version 4, without its dashes. */
const getUUID = () =>
  'xxxxxxxxxxxx4xxxyxxxxxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    return (place === 'x' ? digit : 8 + (digit % 4)).toString(16);
  });
