/*
 * Plays both sides of the web page screen without a browser. Mounting the screen through `open`
 * fills `mockView` with the page's text and the screen's callbacks; `ask` then speaks as the page,
 * and `told` runs the injected scripts to learn what the app answered. `startPage` runs the script
 * inside the text itself, for what a page knows before any message. `mockView`, `listeners` and
 * `navigation` are shared by the tests, so a test has to call `open` before it asks or fires an
 * event.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { LoadingSibling } from '@/api/overlays/loading';
import { webPageScreen } from '@/app/web-page-screen';
import { getBaseUrl } from '@/config/base';
import { ROOT_URL } from '@/config/build';
import { getInstallation } from '@/config/device-state';
import { reloadTopPage } from '@/frame/page-life';
import type { AppMessage } from '@/runtime/page-messages';
import { followAppState } from '@/testing/app-state';
import { signOutFromElsewhere } from '@/testing/login';
import { freshStart, signIn } from '@/testing/stand-in';
import { EVENT_TO_WEBVIEW, globalEvents } from '@/toolkit/events';

/** The web view, as far as the screen can see into it. */
const mockView = {
  html: '',
  scripts: [] as string[],
  post: (_text: string, _url?: string) => {},
  // Says yes until a screen is mounted, so an answer of false can only come from the screen's own
  // handler.
  mayFollow: (_request: { url: string }): boolean => true,
};

// Jest lifts this call above the imports, and lets the factory use outer variables only if their
// names begin with `mock`. Hence the name `mockView`, and the `require` inside the component.
jest.mock('react-native-webview', () => ({
  WebView({ ref, source, onMessage, onShouldStartLoadWithRequest }: MockProps) {
    const { useImperativeHandle } = require('react') as typeof import('react');
    useImperativeHandle(ref, () => ({
      // Scripts are kept here, not run; `told` runs them later, as often as it is called.
      injectJavaScript: (script: string) => mockView.scripts.push(script),
      requestFocus() {},
    }));
    mockView.html = source.html;
    mockView.mayFollow = onShouldStartLoadWithRequest;
    // Without a url the message comes from the page's own address, as `ask` needs it. Tests of
    // foreign senders pass another one.
    mockView.post = (data, url = source.baseUrl) => onMessage({ nativeEvent: { data, url } });
    return null;
  },
}));
interface MockProps {
  ref: React.Ref<object>;
  source: { html: string; baseUrl: string };
  onMessage: (event: { nativeEvent: { data: string; url: string } }) => void;
  onShouldStartLoadWithRequest: typeof mockView.mayFollow;
}

const listeners: Record<string, () => void> = {};
const navigation = {
  addListener: (event: string, listener: () => void) => {
    // Keeps one listener for an event name; a later one takes its place.
    listeners[event] = listener;
    return () => {};
  },
  // The screen ignores reloads and returns of the app while it is out of focus, so the tests need
  // it focused.
  isFocused: () => true,
  getState: () => ({ index: 0, routes: [] }),
  canGoBack: () => true,
  goBack: jest.fn(),
  dispatch: jest.fn(),
};

function open(params?: object) {
  const Screen = webPageScreen('app_kelvora-cart');
  const route = { name: 'app_kelvora-cart', params };
  render(<Screen route={route} navigation={navigation as never} />);
}

/** What the page has been told. */
const told = () =>
  mockView.scripts.map((script) => {
    const messages: AppMessage[] = [];
    // The script finds this object by name because it is passed as a parameter of the function. It
    // parses the text again, so a message that was badly quoted on its way into the script fails
    // here.
    const ZovurBridge = { pushMessage: (text: string) => messages.push(JSON.parse(text) as AppMessage) };
    // oxlint-disable-next-line typescript/no-implied-eval -- runs what the screen puts into the page
    new Function('ZovurBridge', script)(ZovurBridge);
    // A script pushes one message. The injected code catches its own errors, so a push that failed
    // shows up as undefined instead of throwing.
    return messages[0];
  });

/**
 * `JSON.stringify` drops an undefined `uuid`, so a message without one has no such key at all:
 * nobody waits for its reply.
 */
const ask = (action: string, params: object = {}, uuid?: string) =>
  mockView.post(`json:${JSON.stringify({ action, params, uuid })}`);

/** Runs the page's first scripts and gives what they leave behind. */
function startPage() {
  // Stops at the first closing tag, as a browser does, and `[^]` also matches line breaks. A
  // parameter that brought its own closing tag into the script would cut it short here.
  const [, script = ''] = /<script>([^]*?)<\/script>/.exec(mockView.html) ?? [];
  // The address starts with an old hash, to show that the page's route replaces it and is not put
  // behind it.
  const location = { href: `${getBaseUrl()}#old`, replace: (url: string) => (location.href = url) };
  const window: Record<string, unknown> = {};
  // oxlint-disable-next-line typescript/no-implied-eval -- runs the text of the page
  new Function('window', 'location', `with (window) { ${script} }`)(window, location);
  return { hash: location.href.replace(getBaseUrl(), ''), ...window } as {
    hash: string;
    ZOVUR_RUNTIME_DATA: { appHeaders: Record<string, string> };
    NIMBRA_STATE: { screen: string };
  };
}

beforeEach(async () => {
  // Empties the recorded calls of `goBack` and `dispatch`, which the tests share.
  jest.clearAllMocks();
  mockView.scripts = [];
  await freshStart();
});

test('a page begins with its route and with what it may know of the app', async () => {
  await signIn('13800000001');
  // The empty text and the null are left out of the route, so only `a=1` remains after the
  // question mark.
  open({ a: 1, b: '', c: null });
  expect(startPage()).toMatchObject({
    hash: '#/app_kelvora-cart?a=1',
    ZOVUR_RUNTIME_DATA: { appHeaders: { 'X-App-Token': getInstallation()!.siteuser_token } },
    NIMBRA_STATE: { screen: 'mobile', siteuser: { id: 1001 } },
  });
});

test('names and values of parameters stay texts', () => {
  // The name tries to end the string, the call and the script tag. The value holds `$&`, which
  // `replace` would swap for the matched text if it were given a string and not a function.
  const params = { '");alert(1);("</script><script>': '$&" \' </script>' };
  open(params);
  const [[name, value]] = Object.entries(params) as [[string, string]];
  // The value is expected percent-encoded, the name as it was written.
  expect(startPage().hash).toBe(`#/app_kelvora-cart?${name}=${encodeURIComponent(value)}`);
});

test.each([
  ['without "json:"', '{"action":"bridge:navigateBack"}', getBaseUrl()],
  ['with broken JSON', 'json:{"action":', getBaseUrl()],
  ['without a record', 'json:null', getBaseUrl()],
  ['with a name that every record has', 'json:{"action":"constructor"}', getBaseUrl()],
  ['from another site', 'json:{"action":"bridge:navigateBack"}', 'https://example.com/zovur/1/'],
  [
    'from another page of the site',
    'json:{"action":"bridge:navigateBack"}',
    `${ROOT_URL}/sarn/fapp/ilexical`,
  ],
  ['from a page without a site', 'json:{"action":"bridge:navigateBack"}', 'null'],
])('a message %s does nothing', async (_, text, url) => {
  open();
  mockView.post(text, url);
  // Lets waiting promises settle, so that a late reply would still be seen below.
  await act(async () => {});
  expect(told()).toEqual([]);
  expect(navigation.goBack).not.toHaveBeenCalled();
});

const wxFailure = { errMsg: 'getStorage:fail data not found' };
const unknown = (name: string) => `Error: 没有这个操作: ${name}`;
/**
 * The error stands in the reply twice: `failure('错误', 'Error: x')` has the message `错误: Error: x`
 * and the error `Error: x`.
 */
const failure = (kind: string, error: string) => ({ status: 'error', message: `${kind}: ${error}`, error });

test.each<[string, object, unknown?]>([
  ['bridge:call', { name: 'getPlatformOS' }, 'android'],
  ['bridge:call', { name: 'constructor' }, failure('错误', unknown('constructor'))],
  ['bridge:call', { name: '_private' }, undefined],
  ['bridge:call', { name: 'callVuqRuntime', option: { apiName: 'getLang' } }, 'zh-cn'],
  [
    'bridge:call',
    { name: 'callVuqRuntime', option: { apiName: 'toString' } },
    failure('错误', unknown('toString')),
  ],
  ['bridge:executeWxApi', { name: 'getStorage', option: { key: 'x' } }, wxFailure],
  ['bridge:executeWxApi', { name: 'setNavigationBarTitle', option: { title: '我的车' } }, {}],
  ['bridge:share', { target: 'shareWebpage', options: {} }, failure('分享错误', 'Error: 微信不可用')],
  ['bridge:share', { target: 'registerApp' }, failure('分享错误', 'Error: 不支持的微信分享: registerApp')],
  ['bridge:login', { siteuserToken: 'old' }, { status: 'error', message: '登录已失效，请重新登录' }],
  ['bridge:clearStorage', {}, true],
])('%s %j gets one reply', async (action, params, response) => {
  open();
  ask(action, params, 'u1');
  // The reply carries the action and uuid of its question. `toEqual` takes an undefined response
  // and a missing one as the same, which the `_private` row relies on.
  await waitFor(() => expect(told()).toEqual([{ action, uuid: 'u1', response }]));
});

test('a login that nobody waits for gets no reply, and the page hears of it when it is seen again', async () => {
  open();
  const before = mockView.html;
  act(() => listeners.focus!());
  expect(told()).toMatchObject([{ action: 'push:focus', response: { groupSlug: 'app_kelvora-cart' } }]);
  // Nobody has signed in or out, so focus only pushes a message and leaves the text alone.
  expect(mockView.html).toBe(before);

  await signIn('13800000001');
  const token = getInstallation()!.siteuser_token!;
  ask('bridge:login', { siteuserToken: token });
  // The login is renewed some time after the message. Focus must wait for it, or the screen would
  // compare the old token.
  await waitFor(() => expect(getInstallation()!.siteuser_token).not.toBe(token));
  act(() => listeners.focus!());
  expect(startPage().ZOVUR_RUNTIME_DATA.appHeaders['X-App-Token']).toBe(getInstallation()!.siteuser_token);
  // Still the one push from the first focus: this time the token differed, so the text was made
  // anew instead of a second push, and the login itself was not answered.
  expect(told()).toHaveLength(1);
});

test('a page reads itself anew when the app comes back, and when what it shows has changed without it', async () => {
  const appGoes = followAppState();
  open();
  // Leaving the app pushes nothing; only the return to `active` does.
  appGoes('background');
  expect(told()).toEqual([]);
  appGoes('active');
  act(reloadTopPage);
  expect(told()).toMatchObject([{ action: 'push:focus' }, { action: 'push:focus' }]);
});

test('what a member writes outlives a look into another app, even if the server has renewed the login', async () => {
  const appGoes = followAppState();
  await signIn('13800000001');
  open();
  const before = mockView.html;
  const token = getInstallation()!.siteuser_token;
  await fetch(`${ROOT_URL}/_dev/make_tokens_stale`, { method: 'POST' });
  ask('bridge:fetch', { path: 'post/ccode/run_ccode', kwargs: { action: 'cart.get_cart_data' } });
  // The token has to change before the app is left, or an unchanged text would prove nothing. A
  // focus would now rebuild the page, but a return from another app only pushes.
  await waitFor(() => expect(getInstallation()!.siteuser_token).not.toBe(token));
  appGoes('background');
  appGoes('active');
  expect(mockView.html).toBe(before);
});

test('a page whose member was signed out from elsewhere learns so by the next reply', async () => {
  await signIn('13800000001');
  open();
  await signOutFromElsewhere();
  ask('bridge:fetch', { path: 'post/ccode/run_ccode', kwargs: { action: 'cart.get_cart_data' } });
  // The outer status says that the request was carried out, the inner one is the refusal it
  // brought back.
  const reply = { status: 'success', result: { status: 'error', message: '请先登录' } };
  await waitFor(() => expect(told()).toMatchObject([{ response: reply }]));
  expect(startPage().ZOVUR_RUNTIME_DATA.appHeaders).not.toHaveProperty('X-App-Token');
});

test('a page goes back, and opens pages of the app but no other route', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  open();
  ask('bridge:navigate', { path: 'app_kelvora-cart' });
  ask('bridge:navigate', { path: 'plugin-webview', query: { url: 'https://example.com' } });
  expect(navigation.dispatch).not.toHaveBeenCalled();
  // Neither request moves the navigator, and just one of the two is warned about.
  expect(warn).toHaveBeenCalledTimes(1);

  const redirectTo = { redirectTo: true };
  ask('bridge:navigate', { path: 'charge', query: { id: 3 } });
  ask('bridge:navigate', { path: 'app_kelvora-zelprod_checkout', options: redirectTo });
  ask('bridge:navigate', { path: 'app_kelvora-center', options: redirectTo });
  // A plain request pushes, with its query as params. `redirectTo` replaces the page, except for
  // `app_kelvora-center`, which is reached by going back to `Root` and naming the screen inside
  // it. `flat` takes each action out of its call's argument list.
  expect(navigation.dispatch.mock.calls.flat()).toMatchObject([
    { type: 'PUSH', payload: { name: 'charge', params: { id: 3 } } },
    { type: 'REPLACE', payload: { name: 'app_kelvora-zelprod_checkout' } },
    { type: 'POP_TO', payload: { name: 'Root', params: { screen: 'app_kelvora-center' } } },
  ]);
  // Newer web views name only the site of who speaks, so no other page of it may take this one's place.
  mockView.post('json:{"action":"bridge:navigateBack"}', new URL(getBaseUrl()).origin);
  // Old ones have no name for it at all.
  mockView.post('json:{"action":"bridge:navigateBack"}', 'about:blank');
  expect(mockView.mayFollow({ url: `${ROOT_URL}/sarn/fapp/ilexical` })).toBe(false);
  // One step back for each of the two messages above, from the bare origin and from `about:blank`.
  expect(navigation.goBack).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});

test('a page hears of the device once it has asked to, and each event once', () => {
  open();
  const speak = () => act(() => void globalEvents.emit(EVENT_TO_WEBVIEW, { type: 'tts:start' }));
  // Comes before the page has asked, so it is dropped and not kept for later.
  speak();
  ask('bridge:call', { name: 'startListernHost' });
  // Asking twice only sets the same flag again, so the next event is still pushed once.
  ask('bridge:call', { name: 'startListernHost' });
  speak();
  expect(told()).toEqual([{ action: 'push:webview', response: { type: 'tts:start' } }]);
});

test('the loading box of a page goes with it', async () => {
  // Rendered first and in a tree of its own: `screen` then stands for the page rendered last, and
  // unmounting it leaves the box in place to be looked at.
  const box = render(<LoadingSibling />);
  open();
  const showLoading = { apiName: 'showLoading', option: { title: '请稍候', mask: true } };
  ask('bridge:call', { name: 'callVuqRuntime', option: showLoading });
  await box.findByText('请稍候');
  screen.unmount();
  expect(box.queryByText('请稍候')).toBeNull();
});
