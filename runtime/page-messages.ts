import { wx } from '@/api/bridge';
import { shareToWechat } from '@/api/ui-operations';
import { slideVuqapps } from '@/config/pages';
import { Api } from '@/network/request';
import { reLaunch, siteuserLogin } from '@/network/session';
import { parseJsonMessage } from '@/platform/json-message';
import {
  goToPage,
  navigateBackFactory,
  tellNotOpen,
  type HrefOptions,
  type Navigation,
} from '@/runtime/href';
import { setAllGlobalLocals } from '@/runtime/web-locals';
import { setNavbarTitle } from '@/toolkit/navbar-titles';

/** What the app says to a page: a reply, or something that the page did not ask for. */
export interface AppMessage {
  action: string;
  uuid?: unknown;
  response?: unknown;
}

/** The screen that a page stands in. */
export interface PageHost {
  groupSlug: string;
  navigation: Navigation;
  pushMessage: (message: AppMessage) => void;
  /** Shows the page anew, with the state of the app as it is now. */
  forceUpdate: () => void;
  /** From now on the page hears the events of the device. */
  startListening: () => void;
}

interface NavigationRequest {
  path: string;
  query?: object;
  options?: HrefOptions;
  globalLocals?: object;
}

/** Routes beside the pages that web pages may open. */
const FIXED_TARGETS = ['debug', 'charge', 'plugin-barcode', 'plugin-webrtc', 'plugin-agora'];

function goToVuqHref(request: NavigationRequest, { groupSlug, navigation }: PageHost) {
  const { path, query = {}, options, globalLocals } = request;
  console.log('goToVuqHref', path);
  // What a page has waited for may come when the member has long gone on.
  if (path === groupSlug || !navigation.isFocused()) return;
  if (!Object.hasOwn(slideVuqapps, path) && !FIXED_TARGETS.includes(path)) {
    console.warn('goToVuqHref:error', path);
    tellNotOpen();
    return;
  }
  setAllGlobalLocals(globalLocals);
  goToPage(navigation, path, query, options);
}

interface ServerRequest {
  path: string;
  kwargs?: object;
  /** The query. */
  params?: object;
}

type Reply = (response?: unknown) => void;

interface WxRequest {
  name: string;
  option?: { title?: string };
  globalLocals?: object;
}

function executeWxApi({ name, option, globalLocals }: WxRequest, reply: Reply, host: PageHost) {
  switch (name) {
    case 'navigateBack':
      if (globalLocals) setAllGlobalLocals(globalLocals);
      navigateBackFactory(host.navigation)();
      break;
    case 'setNavigationBarTitle':
      reply({});
      setNavbarTitle({ key: host.groupSlug, value: option?.title ?? null });
      break;
    case 'onLocationChange': {
      const push = (response: unknown) => host.pushMessage({ action: 'push:location', response });
      host.navigation.addListener('beforeRemove', wx.onLocationChange(push, option));
      break;
    }
    default:
      wx.callFromWebview(name, option, reply);
  }
}

/** Answers in any case: with what `run` gives, or with the reason why it failed. */
async function answer(reply: Reply, failure: string, run: () => Promise<unknown>) {
  try {
    reply(await run());
  } catch (error) {
    const text = String(error);
    reply({ status: 'error', message: `${failure}: ${text}`, error: text });
  }
}

type Request = (params: never, reply: Reply, host: PageHost, uuid: unknown) => unknown;

/** What pages may ask for. Those that reply to everybody say so even to a page that gave its request no id. */
const requests: Record<string, Request> = {
  'bridge:navigate': (params: NavigationRequest, _reply, host) => goToVuqHref(params, host),
  'bridge:navigateBack': (_params, _reply, { navigation }) => navigateBackFactory(navigation)(),
  'bridge:forceUpdate': (_params, _reply, host) => host.forceUpdate(),
  /** The app's own way to the server knows the newest login, and when to stop waiting. */
  'bridge:fetch': ({ path, kwargs, params }: ServerRequest, reply) =>
    answer(reply, '错误', async () => (await Api.fetch(path, kwargs, { params })).data),
  'bridge:setGlobalLocals': ({ locals }: { locals?: object }) => setAllGlobalLocals(locals),
  async 'bridge:login'({ siteuserToken }: { siteuserToken: string }, reply, _host, uuid) {
    const result = await siteuserLogin(siteuserToken);
    if (uuid) reply(result);
  },
  async 'bridge:clearStorage'(_params, reply, _host, uuid) {
    const result = await reLaunch();
    if (uuid) reply(result);
  },
  'bridge:share': ({ target, options }: { target: 'shareWebpage'; options: never }, reply) =>
    answer(reply, '分享错误', async () => (await shareToWechat(target, options)) ?? {}),
  'bridge:executeWxApi': executeWxApi,
  'bridge:call': ({ name, option }: { name: string; option?: unknown }, reply, host) =>
    name === 'startListernHost' ? host.startListening() : answer(reply, '错误', () => wx.call(name, option)),
};

/** Does what a page asks for. Whatever else it sends, and what fails without a reply of its own, changes nothing. */
export async function handlePageMessage(text: string, host: PageHost) {
  const { action, params, uuid } = parseJsonMessage(text) ?? {};
  if (typeof action !== 'string' || !Object.hasOwn(requests, action)) return;
  console.log('onMessage', action);
  const reply: Reply = (response) => host.pushMessage({ action, uuid, response });
  try {
    await requests[action]!((params ?? {}) as never, reply, host, uuid);
  } catch (error) {
    console.error('onMessage:error', action, error);
  }
}
