import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { getInstallation, setInstallation } from '@/config/device-state';
import type { Call, ForcedReply } from '@/dev-server/controls';
import { clearNetlogs, getNetlogs } from '@/network/netlog';
import { Api, clearRegisterPromiseCache, registerInstallation } from '@/network/request';
import type { Reply } from '@/records/reply';
import { freshStart, nextReply, signIn } from '@/testing/stand-in';
import { disableSaveLog, enableSaveLog, getLogs } from '@/toolkit/log-capture';

jest.mock('@/network/analytics');

// Any request without arguments serves to look at the road it takes.
const PLAIN = 'zovur/register_push';
const MEMBER = '13800000001';
const ask = () => Api.fetch<Reply>(`post/${PLAIN}`);

const dev = (name: string, method = 'GET') => fetch(`${asyncGetRootUrl()}/_dev/${name}`, { method });
const requests = async () => (await dev('requests')).json() as Promise<Call[]>;
const paths = async () => (await requests()).map(({ path }) => path);

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await freshStart();
});
afterEach(() => jest.restoreAllMocks());

describe('registration', () => {
  test('ten requests at once on a new device wait for one registration', async () => {
    await Promise.all(Array.from({ length: 10 }, ask));
    const [first, ...others] = await requests();
    expect(first).toMatchObject({
      path: 'zovur/register',
      kwargs: { aliyun_deviceid: null, system_info: {} },
    });
    expect(others).toEqual(Array(10).fill({ path: PLAIN, kwargs: {}, has_token: false }));
  });

  test('a known device is not registered again', async () => {
    await signIn(MEMBER);
    await ask();
    expect(await paths()).toEqual([PLAIN]);
  });

  test.each<[string, ForcedReply]>([
    ['a refusal', { reply: { status: 'error' } }],
    ['a reply without an installation', { reply: { installation: null } }],
    ['a broken connection', { drop: true }],
  ])('%s fails all who wait, and the next request tries again', async (_, reply) => {
    await nextReply({ of: 'zovur/register', ...reply });
    const outcomes = await Promise.allSettled([ask(), ask()]);
    expect(outcomes.map((outcome) => outcome.status === 'rejected' && outcome.reason.message)).toEqual(
      Array(2).fill('_registerInstallation'),
    );
    await ask();
    expect(await paths()).toEqual(['zovur/register', 'zovur/register', PLAIN]);
  });

  test('an abandoned attempt that fails leaves the newer one alone', async () => {
    await nextReply({ of: 'zovur/register', reply: { status: 'error' } });
    await nextReply({ of: 'zovur/register', delay: 100 });
    const abandoned = registerInstallation();
    clearRegisterPromiseCache();
    const newer = registerInstallation();
    await expect(abandoned).rejects.toThrow();
    expect(registerInstallation()).toBe(newer);
    await newer;
  });
});

describe('replies', () => {
  test.each<[string, ForcedReply, unknown]>([
    ['JSON', { reply: { status: 'error', message: '不行' } }, { status: 'error', message: '不行' }],
    ['JSON with an HTTP error', { http_status: 500 }, { status: 'success' }],
  ])('%s arrives as it is', async (_, reply, data) => {
    await nextReply({ of: PLAIN, ...reply });
    expect(await ask()).toEqual({ data });
  });

  test.each<[string, ForcedReply]>([
    ['a broken connection', { drop: true }],
    ['the error page of a gateway', { text: '<p>维护中</p>', http_status: 502 }],
    ['the error record of a gateway', { text: '{"code":502,"message":"timeout"}', http_status: 502 }],
    ['its refusal of too many requests', { text: '{"message":"slow down"}', http_status: 429 }],
    ['one with a status of HTTP', { text: '{"status":504,"error":"Gateway Timeout"}', http_status: 504 }],
    ['an empty page', { text: '' }],
    ['null', { text: 'null' }],
  ])('%s gives an error reply in words for members', async (_, reply) => {
    await nextReply({ of: PLAIN, ...reply });
    const { data } = await ask();
    expect(data).toEqual({ status: 'error', message: '网络异常，请稍后重试', unanswered: true });
  });

  test('a reply that takes longer than its request allows is given up', async () => {
    await signIn(MEMBER);
    await nextReply({ of: PLAIN, delay: 400 });
    const { data } = await Api.fetch<Reply>(`post/${PLAIN}`, {}, { limit: 100 });
    expect(data.status).toBe('error');
  });
});

describe('addresses and bodies', () => {
  test('a GET sends its arguments as the query, a POST in its body', async () => {
    await Api.fetch('get/ctransitem/get_ctransitem_data', { lang: 'en-us', page: '' }, { params: { a: 1 } });
    await Api.fetch(`post/${PLAIN}`, { 名: '中文', page: '' });
    await Api.fetch('app/kelvora/list', { limit: 5 });
    expect((await requests()).slice(1).map(({ path, kwargs }) => [path, kwargs])).toEqual([
      ['ctransitem/get_ctransitem_data', { lang: 'en-us' }],
      [PLAIN, { 名: '中文', page: '' }],
      ['ccode/run_ccode_union', { papp_slug: 'kelvora', action: 'list', kwargs: { limit: 5 } }],
    ]);
  });

  test("the app of one papp uses that papp's addresses, in the clear", async () => {
    await signIn(MEMBER);
    jest.replaceProperty(appConfigBase, 'vuqappPirrelType', 'pirrel');
    jest.replaceProperty(appConfigBase, 'pirrelPappSlug', 'kelvora');
    const send = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
    await Api.fetch('post/ccode/run_ccode', { action: 'a.list', kwargs: { limit: 5 } }, { params: { a: 1 } });
    await Api.fetch('post/zovur/launch', { release_id: 1 }, { params: { a: 1 } });
    expect(send.mock.calls.map(([url, options]) => [url, options?.body])).toEqual([
      [`${asyncGetRootUrl()}/grenlo/kelvora/ccode/a.list`, '{"limit":5}'],
      [`${asyncGetRootUrl()}/grenlo/kelvora/sarn/zovur/launch?a=1`, '{"release_id":1}'],
    ]);
  });
});

describe('token refresh', () => {
  const REFRESH = 'zovur/get_installation_detail';
  // Login requests are exempt, so these tests ask for something else.
  const TRANSLATIONS = 'ctransitem/get_ctransitem_data';
  const askForMore = () => Api.fetch(`get/${TRANSLATIONS}`, { lang: 'en-us' });

  beforeEach(async () => {
    await signIn(MEMBER);
    await dev('make_tokens_stale', 'POST');
  });

  test('the request that is told to refresh is sent once, the next one carries the new token', async () => {
    await askForMore();
    await askForMore();
    expect(await paths()).toEqual([TRANSLATIONS, REFRESH, TRANSLATIONS]);
  });

  test('requests at once share one refresh, and none of their replies gets lost over it', async () => {
    await nextReply({ of: REFRESH, delay: 400 });
    const asking = [1, 2, 3].map(() =>
      Api.fetch<Reply>(`get/${TRANSLATIONS}`, { lang: 'en-us' }, { limit: 300 }),
    );
    const replies = await Promise.all(asking);
    expect(replies.map(({ data }) => data.status)).toEqual(Array(3).fill('success'));
    expect((await paths()).filter((path) => path === REFRESH)).toHaveLength(1);
  });

  test('login requests ask for no refresh', async () => {
    await ask();
    expect(await paths()).toEqual([PLAIN]);
  });

  test('a sign-out during a slow refresh stays', async () => {
    await nextReply({ of: REFRESH, delay: 100 });
    const asking = askForMore();
    while (!(await paths()).includes(REFRESH));
    const signedOut = { company_id: 1, installation_id: 'this-phone' };
    setInstallation(signedOut);
    await asking;
    expect(getInstallation()).toEqual(signedOut);
  });

  test.each<[string, ForcedReply]>([
    ['is refused', { reply: { status: 'error' } }],
    ['is no JSON', { text: 'null' }],
    ['lacks the tenant state', { reply: { nimbra_state: null } }],
    ['never arrives', { drop: true }],
  ])('a refresh that %s leaves the asking request its reply', async (_, reply) => {
    await nextReply({ of: REFRESH, ...reply });
    expect(await askForMore()).toMatchObject({ data: { status: 'success', ctrans_data: {} } });
  });
});

test('the network log and the captured lines hold every request but no secret', async () => {
  await signIn(MEMBER);
  await dev('make_tokens_stale', 'POST');
  const oldToken = getInstallation()?.siteuser_token;
  enableSaveLog();
  await Api.fetch('post/zovur/login_by_token', { siteuser_token: oldToken });
  await Api.fetch('get/ctransitem/get_ctransitem_data', { lang: 'en-us' });
  const newToken = getInstallation()?.siteuser_token;
  for (const action of ['zelbaidu_secret._baidu_aip_config', 'zelai_app.get_app_vuqapp_url']) {
    await nextReply({ of: action, reply: { result: 'of the tenant' } });
    await Api.fetch('post/ccode/run_ccode', { action });
  }
  await nextReply({ drop: true });
  await ask();
  disableSaveLog();

  expect(getNetlogs().map(({ method, state, status }) => [method, state, status])).toEqual([
    ['POST', 'success', 200],
    ['GET', 'success', 200],
    ['POST', 'success', 200],
    ['POST', 'success', 200],
    ['POST', 'success', 200],
    ['POST', 'error', -1],
  ]);
  const written = JSON.stringify([getNetlogs(), getLogs()]);
  expect(written).toContain('login_by_token');
  expect(written).not.toContain(oldToken);
  expect(written).not.toContain(newToken);
  expect(written).not.toContain('of the tenant');
  clearNetlogs();
});
