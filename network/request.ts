import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { PROFILER_TAG, RELEASE_ID, REQUEST_BODY_SECRET } from '@/config/build';
import {
  getInstallation,
  getLang,
  getNimbraState,
  MMKVS,
  setInstallation,
  setNimbraState,
} from '@/config/device-state';
import { sendAnalyticsEventRegister } from '@/network/analytics';
import { MASK, maskSecrets, repliesSecret } from '@/network/mask';
import { addNetlog, updateNetlog, type NetlogOutcome } from '@/network/netlog';
import { buildParamsString } from '@/network/urls';
import { applicationId, getSystemInfoSync } from '@/platform/device-info';
import { LONGEST_WAIT } from '@/platform/longest-wait';
import type { Installation, NimbraState } from '@/records/device';
import type { Reply } from '@/records/reply';
import { AES } from '@/toolkit/aes';
import { globalEvents } from '@/toolkit/events';
import { MMKV_KEYS_LOGIN } from '@/toolkit/keys';
import { getIsSaveLog } from '@/toolkit/log-capture';

declare module '@/toolkit/events' {
  interface GlobalEvents {
    /** The server has signed the member out, such as from another phone. */
    'login.ended': [];
  }
}

interface Options {
  /** The query of a POST; a GET forms its query from the arguments. */
  params?: object;
  /** How long to wait for the reply, in milliseconds: a minute unless given. */
  limit?: number;
}

/** The server could not be reached, or failed itself. */
export class NoAnswer extends Error {}
/** The same as a reply, which is what `fetch` makes of it. */
const noAnswer: Reply = { status: 'error', message: '网络异常，请稍后重试', unanswered: true };

/** The server declined, and its message tells members why. */
export class Refusal extends Error {}

/** The one way to the tenant's server: paths are "<method>/<service>/<action>". */
export const Api = {
  /** Gives what the server replied, or an error reply marked as `unanswered`. */
  fetch: async <T = Reply>(path: string, kwargs?: object, options?: Options): Promise<{ data: T }> => {
    await registerInstallation();
    return (await makeRequest(path, kwargs, options)) as { data: T };
  },
};

export function getAppHeadersSync(): Record<string, string> {
  const installation = getInstallation();
  const headers = {
    'X-App-Platform': 'zovur',
    'X-Velcani-Lang': getLang(),
    'X-App-Bundle-Id': applicationId,
    'X-App-Install-Id': installation?.installation_id,
    'X-App-Token': installation?.siteuser_token,
  };
  return Object.fromEntries(
    Object.entries(headers).filter((header): header is [string, string] => !!header[1]),
  );
}

// Registration: the server must know the device before it answers anything else.

let registration: Promise<void> | undefined;

/** Registers a new device, once for all who ask; a failed attempt makes room for the next. */
export function registerInstallation(): Promise<void> {
  if (registration) return registration;
  const attempt = register();
  registration = attempt;
  attempt.catch(() => {
    if (registration === attempt) registration = undefined;
  });
  return attempt;
}

/** To be called when the stored login was deleted. */
export function clearRegisterPromiseCache() {
  registration = undefined;
}

async function register() {
  if (getInstallation()) return;
  const device = { release_id: RELEASE_ID, aliyun_deviceid: null, system_info: getSystemInfoSync() };
  const { data } = await makeRequest('post/zovur/register', device, { limit: 10_000 });
  const reply = data as Reply & { installation?: Installation };
  if (reply.status === 'success' && reply.installation) {
    const stored = setInstallation(reply.installation);
    sendAnalyticsEventRegister(reply.installation);
    if (stored) return;
  }
  console.log('registerInstallation:error', maskSecrets(data));
  throw new NoAnswer('_registerInstallation');
}

// Requests

interface Call {
  path: string;
  /** A run of an operation names it as its `action`. */
  kwargs: { action?: string; papp_slug?: string; kwargs?: unknown };
}
interface Content {
  headers: Record<string, string>;
  body?: string;
}

async function makeRequest(
  path: string,
  kwargs: object = {},
  { params = {}, limit = LONGEST_WAIT }: Options = {},
) {
  const request = requestFor(withPappCall(path, kwargs), params);
  const { url, method, headers, body } = request;
  console.log('网络请求', method, url);
  const logOutcome = logRequest(request);
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), limit);
  try {
    const response = await fetch(url, { method, headers, body, signal: patience.signal });
    const text = await response.text();
    const data = parseReply(text);
    clearTimeout(timer);
    logOutcome({
      state: response.ok ? 'success' : 'error',
      status: response.status,
      response: repliesSecret(request.kwargs.action) ? MASK : (data ?? text),
      responseHeaders: Object.fromEntries(response.headers),
    });
    if (asksForTokenRefresh(url, response)) await refreshToken();
    // A gateway tells its own errors in records too.
    const isAnswer = data && (response.ok || typeof data.status === 'string');
    return { data: isAnswer ? data : noAnswer };
  } catch (error) {
    console.log(`网络请求错误 fullUrl:${url} error:`, error);
    logOutcome({ state: 'error', status: -1, response: `网络请求错误 error:${String(error)}` });
    return { data: noAnswer };
  } finally {
    clearTimeout(timer);
  }
}

function logRequest({ url, method, headers, kwargs }: ReturnType<typeof requestFor>) {
  const start = Date.now();
  const entry = addNetlog({ url, method, headers, body: kwargs });
  return (outcome: Omit<NetlogOutcome, 'took'>) =>
    entry && updateNetlog(entry, { ...outcome, took: Date.now() - start });
}

function requestFor({ path, kwargs }: Call, params: object) {
  const isGet = path.startsWith('get/');
  const content: Content = isGet ? { headers: JSON_CONTENT } : postContent(path, kwargs);
  return {
    url: buildSarnFullUrl(path, isGet ? kwargs : params, kwargs),
    method: isGet ? 'GET' : 'POST',
    headers: {
      ...getAppHeadersSync(),
      ...content.headers,
      'X-Requested-With': 'XMLHttpRequest',
      ...(getIsSaveLog() && { 'X-Sabrik-Profiler': PROFILER_TAG }),
    },
    body: content.body,
    kwargs,
  };
}

/** "app/<papp>/<action>" calls a papp's own action, through the one operation that runs them all. */
function withPappCall(path: string, kwargs: object): Call {
  const [method, papp_slug, action] = path.split('/');
  if (method !== 'app') return { path, kwargs };
  return { path: 'post/ccode/run_ccode_union', kwargs: { papp_slug, action, kwargs } };
}

/** The app of a single papp talks to that papp's own addresses, and in the clear. */
const isPirrel = () => appConfigBase.vuqappPirrelType === 'pirrel';
const isCloudCodeRun = (path: string) => path.endsWith('/ccode/run_ccode');

function buildSarnFullUrl(path: string, query: object, kwargs: { action?: string }) {
  const [, service, action] = path.split('/');
  const queryText = buildParamsString(query);
  const address = `/sarn/${service}/${action}${queryText && `?${queryText}`}`;
  if (!isPirrel()) return asyncGetRootUrl() + address;
  const papp = `${asyncGetRootUrl()}/grenlo/${appConfigBase.pirrelPappSlug}`;
  return isCloudCodeRun(path) && kwargs.action ? `${papp}/ccode/${kwargs.action}` : papp + address;
}

const JSON_CONTENT = { 'Content-Type': 'application/json' };

function postContent(path: string, kwargs: { kwargs?: unknown }): Content {
  if (isPirrel())
    return { headers: JSON_CONTENT, body: JSON.stringify(isCloudCodeRun(path) ? kwargs.kwargs : kwargs) };
  const timestamp = Date.now();
  return {
    headers: { 'Content-Type': 'text/plain', 'X-Request-Timestamp': String(timestamp) },
    body: encipheredBody(kwargs, timestamp),
  };
}

/** The server forms the passphrase anew from the timestamp header. */
const encipheredBody = (kwargs: object, timestamp: number) =>
  `velcani://${AES.encrypt(JSON.stringify(kwargs), `${REQUEST_BODY_SECRET}:${timestamp}`)}`;

/** The server always sends a record: anything else comes from something on the way, in its place. */
function parseReply(text: string): { status?: unknown } | undefined {
  try {
    return JSON.parse(text);
  } catch {
    console.log('网络请求返回结果非 JSON 格式', text);
    return undefined;
  }
}

// Token refresh

/** These bring the newest login themselves, or end it. */
const LOGIN_CALLS = /zovur\/(launch|register|get_installation_detail|login_by_token|logout)/;

const asksForTokenRefresh = (url: string, { headers }: Response) =>
  headers.get('X-App-Need-Refresh-Token') === 'true' && !LOGIN_CALLS.test(url);

let refresh: Promise<void> | undefined;

/** One refresh serves all whose replies ask for it meanwhile: of several, the newest token might be dropped. */
function refreshToken(): Promise<void> {
  refresh ??= fetchToken().finally(() => {
    refresh = undefined;
  });
  return refresh;
}

/** Whatever goes wrong here, the requests whose replies asked for it have their own results. */
async function fetchToken() {
  console.log('服务器下发指令需要刷新 token 信息');
  const storedLogin = () => MMKVS.getString(MMKV_KEYS_LOGIN.installation);
  const loginBefore = storedLogin();
  try {
    const { data } = await makeRequest('post/zovur/get_installation_detail', {}, { limit: 10_000 });
    const reply = data as Reply & { installation_store?: Installation; nimbra_state: NimbraState };
    if (reply.status !== 'success' || !reply.installation_store) return;
    // Whoever signed in or out meanwhile holds the newer login.
    if (storedLogin() !== loginBefore) return;
    console.log('刷新 token 成功', maskSecrets(reply.installation_store));
    const wasSignedIn = Boolean(getNimbraState()?.siteuser?.id);
    setInstallation(reply.installation_store);
    setNimbraState(reply.nimbra_state);
    if (wasSignedIn && !reply.nimbra_state.siteuser?.id) globalEvents.emit('login.ended');
  } catch (error) {
    console.log('refreshToken:error', error);
  }
}
