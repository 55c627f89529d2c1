import { Dimensions } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { FILE_BASE_URL } from '@/config/build';
import { resourcesMap } from '@/config/images';
import { buildParamsString, getUrlParams } from '@/network/urls';

type Absent = null | undefined;
/** Filters give an absent value back as it came. */
type Kept<V> = string | Exclude<V, string>;

/* ---- file addresses ---- */

/** Storage keys follow it without a separator. */
export const QINIU_URL = (appConfigBase.gosketType === 'gosket' && appConfigBase.gosketUrl) || FILE_BASE_URL;

/** What each kind of size adds to an address. */
type Suffixes = Partial<Record<string, (w: string, h: string) => string>>;

const PICTURE: Suffixes = {
  wh: (w, h) => `?imageView2/1/w/${w}/h/${h}`,
  d: (w, h) => `?imageMogr2/auto-orient/thumbnail/${w}x${h}!/interlace/1`,
  e: (w, h) => `?imageMogr2/auto-orient/thumbnail/!${w}x${h}r|imageView2/1/w/${w}/h/${h}`,
  g: (w) => `?imageView2/2/w/${w}`,
  i: (_w, h) => `?imageView2/2/h/${h}`,
  j: (w, h) => `?imageView2/2/w/${w}/h/${h}`,
  r: (processing) => `?${processing}`,
};
const VIDEO_FRAME: Suffixes = {
  v: (w, h) => `?vframe/jpg/offset/0/w/${w}/h/${h}`,
  x: (w) => `?vframe/jpg/offset/0/w/${w}`,
};
const COS: Suffixes = {
  e: (w, h) => `?imageMogr2/thumbnail/!${w}x${h}r|imageMogr2/crop/${w}x${h}/gravity/center`,
  d: (w, h) => `?imageMogr2/thumbnail/${w}x${h}!`,
  g: (w) => `?imageMogr2/thumbnail/${w}x`,
  i: (_w, h) => `?imageMogr2/thumbnail/x${h}`,
  j: (w, h) => `?imageMogr2/thumbnail/${w}x${h}`,
};
const MINIO: Suffixes = {
  e: (w, h) => `${w}x${h}`,
  d: (w, h) => `${w}x${h}`,
  g: (w) => `${w}x`,
  i: (_w, h) => `x${h}`,
  j: (w, h) => `${w}x${h},fit`,
};
const ALIYUN: Suffixes = {
  e: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_fill,limit_0`,
  d: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_fixed,limit_0`,
  g: (w) => `?x-oss-process=image/resize,w_${w},m_lfit`,
  i: (_w, h) => `?x-oss-process=image/resize,h_${h},m_lfit`,
  j: (w, h) => `?x-oss-process=image/resize,w_${w},h_${h},m_lfit`,
};

/** The kind, width and height of a size spec such as "e,300,300"; any other text asks for no size. */
function readSpec(spec: string): [kind: string, w: string, h: string] {
  const [kind = '', w = '', h, ...rest] = spec.split(',');
  return h === undefined || rest.length > 0 ? ['', '', ''] : [kind, w, h];
}

function objectStoreSuffix(suffixes: Suffixes, spec: string) {
  const [kind, w, h] = readSpec(spec);
  return suffixes[kind === 'wh' ? 'e' : kind]?.(w, h) ?? '';
}

function makeOssUrl(reference: string, spec: string) {
  const [location = ''] = reference.split('?', 1);
  const [, provider = '', key = ''] = /^oss:\/\/([^/]*)\/?(.*)$/.exec(location) ?? [];
  const throughServer = (suffixes: Suffixes) =>
    buildUrl({
      url: `${asyncGetRootUrl()}/sarn/oss/get_public_url`,
      params: { uri: reference, params: objectStoreSuffix(suffixes, spec) },
    });
  switch (provider) {
    case 'cos_public': {
      const { protocol = '', domain = '' } = reference.includes('?') ? getUrlParams(reference) : {};
      return `${protocol}://${domain}/${key}${objectStoreSuffix(COS, spec)}`;
    }
    case 'cos':
      return throughServer(COS);
    case 'minio':
    case 'minio_public':
      return throughServer(MINIO);
    case 'aliyun_oss':
      return throughServer(ALIYUN);
    default:
      throw new Error(`不支持的 oss provider: ${provider}`);
  }
}

/** The address that shows a stored file, in the size that `spec` asks for. */
export function qiniu<V extends string | Absent>(
  reference: V,
  spec = '',
  { webp = true }: { webp?: unknown } = {},
): Kept<V> {
  if (!reference || /^(http|data:|blob:|file:|ph:)/.test(reference)) return reference as Kept<V>;
  if (reference.startsWith('oss:')) {
    try {
      return makeOssUrl(reference, spec);
    } catch (error) {
      // One bad picture must not take its screen down.
      console.warn('qiniu', error);
      return '';
    }
  }
  const [name, w, h] = readSpec(spec);
  const kind = name.startsWith('wh') ? 'wh' : name.charAt(0);
  if (kind === 'c') return `${QINIU_URL}crop/1/FFFFFF/${w}x${h}/${reference}`;
  const picture = PICTURE[kind]?.(w, h);
  const suffix = picture ? picture + (webp ? '/format/webp' : '') : (VIDEO_FRAME[kind]?.(w, h) ?? '');
  return QINIU_URL + reference + suffix;
}

const getLocalResource = (key: string) => resourcesMap[key];

export function buildUrl({ url, params }: { url: string; params?: Record<string, unknown> }) {
  const query = buildParamsString(params);
  return query ? `${url}?${query}` : url;
}

/* ---- dates: the server's texts show China Standard Time, wherever the device is ---- */

const EIGHT_HOURS = 8 * 3600 * 1000;

/** What a clock in China shows at the instant that `text` names. */
function toChinaTime(text: string) {
  const hasZone = /T.*(Z|[+-]\d\d:?\d\d)$/i.test(text);
  const instant = Date.parse(hasZone ? text : `${text}+08:00`);
  return Number.isNaN(instant) ? text : new Date(instant + EIGHT_HOURS).toISOString();
}

/** "3分钟前" and the like; nothing for a time more than a week ago or still to come. */
function describeAge(seconds: number) {
  if (seconds < -10) return undefined;
  if (seconds < 60) return '刚刚';
  if (seconds < 3600) return `${Math.floor(seconds / 60)}分钟前`;
  if (seconds < 86400) return `${Math.floor(seconds / 3600)}小时前`;
  if (seconds < 604800) return `${Math.floor(seconds / 86400)}天前`;
  return undefined;
}

interface DateOptions {
  /** Shown in place of dates before 1971, which stand for a date that was never set. */
  display1970?: string;
}

/** `zone` is "UTC+0" for texts whose digits are not China Standard Time yet. */
type DateFormat = 'date' | 'datetime' | 'datetimeseconds' | 'time' | 'url' | 'monthday' | 'recent';

export function dateformat<V extends string | Absent>(
  value: V,
  format: 'list',
  zone?: string,
  options?: DateOptions,
): Kept<V> | number[];
export function dateformat<V extends string | Absent>(
  value: V,
  format?: DateFormat,
  zone?: string,
  options?: DateOptions,
): Kept<V>;
export function dateformat(
  value: string | Absent,
  format?: string,
  zone?: string,
  { display1970 }: DateOptions = {},
): string | number[] | Absent {
  if (!value) return value;
  const text = zone === 'UTC+0' ? toChinaTime(value) : value;
  const match = /^(\d{4})-(\d\d)-(\d\d)T(\d\d):(\d\d):(\d\d)/.exec(text);
  if (!match) return text;
  const [upToSeconds, year, month, day, hour, minute, second] = match;
  if (display1970 !== undefined && Number(year) < 1971) return display1970;
  const date = `${year}-${month}-${day}`;
  const time = `${hour}:${minute}`;
  switch (format || 'datetime') {
    case 'list':
      return match.slice(1).map(Number);
    case 'date':
      return date;
    case 'datetime':
      return `${date} ${time}`;
    case 'datetimeseconds':
      return `${date} ${time}:${second}`;
    case 'time':
      return time;
    case 'url':
      return `${date}-${time}:${second}`;
    case 'monthday':
      return `${month}-${day}`;
    case 'recent':
      return describeAge((Date.now() - Date.parse(`${upToSeconds}+08:00`)) / 1000) ?? `${date} ${time}`;
    default:
      return text;
  }
}

/* ---- prices ---- */

/** Moves the decimal point in the written number: 1.005 × 100 is 100.49999999999999 to the machine. */
function timesHundred(amount: number) {
  const [digits, exponent = 0] = String(amount).split('e');
  return Number(`${digits}e${Number(exponent) + 2}`);
}

/** A tie rounds away from zero. */
const writeFen = (fen: number) => ((Math.sign(fen) * Math.round(Math.abs(fen))) / 100).toFixed(2);

/** "int" and "cnyint" take fen, "float" and "cnyfloat" take yuan. */
export function priceformat(value: number | string | Absent, kind?: string) {
  const amount = value === '' ? 0 : (value ?? 0);
  switch (kind || 'int') {
    case 'int':
      return writeFen(Number(amount));
    case 'cnyint':
      return `¥ ${writeFen(Number(amount))}`;
    case 'float':
      return writeFen(timesHundred(Number(amount)));
    case 'cnyfloat':
      return `¥ ${writeFen(timesHundred(Number(amount)))}`;
    default:
      return amount;
  }
}

/* ---- texts ---- */

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** Fills in each "${path}" of the template, such as "${t1[0].name}"; "|" parts the steps of a path as "." does. */
export function formatByTemplate(template: string | Absent, data: unknown) {
  if (!template || !isRecord(data)) return '';
  return template.replace(/\$\{([^}]+)\}/g, (_whole, path: string) => {
    const steps = path.split(/[.|[\]]/).filter(Boolean);
    if (!steps.length) return '';
    const value = steps.reduce<unknown>((at, step) => (isRecord(at) ? at[step] : undefined), data);
    return String((value ?? '') as string | number | boolean);
  });
}

export function htmlToText<V extends string | Absent>(html: V): Kept<V> {
  if (!html) return html as Kept<V>;
  return html
    .replace(/<script[^]*?<\/script>/gi, '')
    .replace(/<style[^]*?<\/style>/gi, '')
    .replace(/<[^>]*>/g, '')
    .replaceAll('&nbsp;', '')
    .replaceAll('&amp;', '&');
}

/* ---- sizes ---- */

const WINDOW_WIDTH = Dimensions.get('window').width;

/** Scales a size on the 320-wide canvas to the window that the app started in. */
export const pm = (size: number | string | Absent) =>
  size ? (Number.parseFloat(String(size)) / 320) * WINDOW_WIDTH : 0;

export const getDefaultHeaderHeight = (_landscape: boolean, statusBarHeight: number) => 56 + statusBarHeight;

/** The insets are those of the start, however the device is held now. */
export function getScreenInfo() {
  const { width, height } = Dimensions.get('window');
  const { top = 0, bottom = 0 } = initialWindowMetrics?.insets ?? {};
  return {
    windowWidth: width,
    windowHeight: height,
    statusBarHeight: top,
    defaultHeaderHeight: getDefaultHeaderHeight(false, top) - top,
    safeAreaHeight: bottom,
  };
}

export const filters = {
  qiniu,
  htmlToText,
  dateformat,
  priceformat,
  pm,
  getLocalResource,
  buildUrl,
  formatByTemplate,
};
