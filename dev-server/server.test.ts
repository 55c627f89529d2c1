/*
 * Checks the development server from outside, over HTTP, the way the app talks to it: post
 * enciphers a request, run sends an operation and unwraps its result, and signIn gets a member's
 * token. Controls under /_dev reset the data, sign members in, force replies and tell what was
 * received. A server must already be running at EXPO_PUBLIC_ROOT_URL. Its state is shared by the
 * tests, so they rely on the reset before each one and on not running side by side against the
 * same server.
 */
import { ANDROID_UPDATE_URL, PRIVACY_TERM_URL, REQUEST_BODY_SECRET, SERVICE_TERM_URL } from '@/config/build';
import type { ForcedReply } from '@/dev-server/controls';
import { sampleUuid } from '@/dev-server/record-store';
import { startServer } from '@/dev-server/server';
import { siteuserId } from '@/dev-server/samples/people';
import { AES } from '@/toolkit/aes';
import type { Installation } from '@/records/device';
import type { Operations } from '@/records/operations';

const url = process.env.EXPO_PUBLIC_ROOT_URL!;

const dev = async (path: string, body: object = {}) =>
  (await fetch(`${url}/_dev/${path}`, { method: 'POST', body: JSON.stringify(body) })).json();

/**
 * Only arranges the reply; it takes effect on a later request that matches.
 */
const force = (reply: ForcedReply) => dev('next', reply);

/** Sends a request as the app does. */
function post(path: string, kwargs: object = {}, token = '') {
  // The same text goes into the header and into the key, as the server builds its key from the
  // header. Reading the clock twice could give two different keys.
  const timestamp = `${Date.now()}`;
  return fetch(`${url}/sarn/${path}`, {
    method: 'POST',
    headers: { 'X-App-Platform': 'zovur', 'X-Request-Timestamp': timestamp, 'X-App-Token': token },
    body: `velcani://${AES.encrypt(JSON.stringify(kwargs), `${REQUEST_BODY_SECRET}:${timestamp}`)}`,
  });
}

/**
 * Gives undefined when the reply has no result, which one of the tests on forced replies relies
 * on.
 */
async function run<Name extends keyof Operations>(
  token: string,
  action: Name,
  kwargs?: Parameters<Operations[Name]>[0],
) {
  const reply = await (await post('ccode/run_ccode', { action, kwargs }, token)).json();
  return reply.result as ReturnType<Operations[Name]>;
}

/**
 * Takes a nickname or a mobile number; the tests below use both.
 */
async function signIn(name: string): Promise<string> {
  const { installation } = (await dev('sign_in', { name })) as { installation: Installation };
  return installation.siteuser_token!;
}

/**
 * A limit of 0 does not mean no rows: the tests below get their addresses with it.
 */
const addressesOf = async (token: string) =>
  (await run(token, 'zeladdress_address_web.list', { limit: 0, offset: 0 })).objects;

// Tests change addresses, settings and tokens, and expect the sample data to be untouched when
// they begin.
beforeEach(() => dev('reset'));

test('reads enciphered bodies only', async () => {
  const registered = await (await post('zovur/register')).json();
  expect(registered).toMatchObject({ status: 'success', installation: { company_id: 24999 } });

  // The header says moment 1 while the last body is enciphered for moment 2, so its key does not
  // fit. The other two lack the prefix or have nothing after it.
  const headers = { 'X-App-Platform': 'zovur', 'X-Request-Timestamp': '1' };
  const otherMoment = `velcani://${AES.encrypt('{}', `${REQUEST_BODY_SECRET}:2`)}`;
  for (const body of ['{}', 'velcani://', otherMoment]) {
    const refused = await fetch(`${url}/sarn/zovur/register`, { method: 'POST', headers, body });
    expect(await refused.json()).toEqual({ status: 'error', message: expect.any(String) });
  }
});

// The addresses come from the build configuration, so this also fails when they point at something
// the server does not serve.
test.each([
  ['安装包', ANDROID_UPDATE_URL],
  ['平台服务协议', SERVICE_TERM_URL],
  ['隐私政策', PRIVACY_TERM_URL],
])('the page about %s can be opened', async (text, address) => {
  expect(await (await fetch(address)).text()).toContain(text);
});

test('what a member hides is sent to nobody else', async () => {
  const current_siteuser_id = siteuserId('江晚');
  // Joins two replies about the same member into one object, so one look covers both.
  const ask = async (name: string) => {
    const token = await signIn(name);
    return {
      ...(await run(token, 'zelnote_follows_web.list_follows_all', { current_siteuser_id })),
      ...(await run(token, 'zelnote_userprofile_web.userprofile_summary', { current_siteuser_id })),
    };
  };
  const others = await ask('王思远');
  expect(others).toMatchObject({ follows: [], display_config: { hide_follows: true } });
  // Searching the whole text finds the number in whichever field it might turn up.
  expect(JSON.stringify(others)).not.toContain('13900002023');
  // The same question from the member herself shows that the list was hidden, not empty.
  expect((await ask('江晚')).follows).toHaveLength(2);
});

test('members choose who may comment on what they publish; whom they shut out can neither do that nor like it', async () => {
  const item_uuid = sampleUuid('zelnote_notes', '清晨六点的洱海，只有风和海鸥');
  const author = await signIn('周小满');
  // They follow each other; the other one only follows.
  const [friend, fan] = [await signIn('林晓'), await signIn('王思远')];
  // Gives the message of a refusal, or undefined when the comment was accepted.
  const comment = async (token: string) => {
    const target = { item_type: 'notes', item_uuid, parent_uuid: null, to_comments_uuid: null } as const;
    const text = { name: '好美', image: '', to_siteuser_id: null };
    return (await run(token, 'zelnote_comments_web.submit_comments', { ...target, ...text })).message;
  };
  // Reads the settings first and sends them all back with one changed, then lets both members try.
  // The result is in the order friend, fan.
  const replies = async (comment_privacy_type: string) => {
    const { data } = (await run(author, 'zeluser_config_web.get_create_member_config')).object!;
    await run(author, 'zeluser_config_web.update', { formData: { ...data, comment_privacy_type } });
    return [await comment(friend), await comment(fan)];
  };
  // Each step is narrower than the last: everybody, those the author follows, those who follow
  // each other, nobody. The friend passes the first three, the fan only the first.
  expect(await replies('all')).toEqual([undefined, undefined]);
  expect(await replies('follows')).toEqual([undefined, '对方只允许其关注的人评论']);
  expect(await replies('friends')).toEqual([undefined, '对方只允许互相关注的人评论']);
  expect(await replies('none')).toEqual(['对方不允许评论', '对方不允许评论']);
  // The setting is still 'none' here, and it does not bind the author.
  expect(await comment(author)).toBeUndefined();
  await run(author, 'zelnote_blocks_web.submit_blocks', {
    target_state: true,
    to_siteuser_id: siteuserId('林晓'),
  });
  // With 'none' still set, the message is about the block, so the block is looked at before the
  // setting.
  expect(await comment(friend)).toBe('您已被对方拉黑');
  // Taking back a like or a star works even for someone who is shut out; only giving one is
  // refused. That is why false is tried before true.
  for (const operation of ['zelnote_likes_web.submit_likes', 'zelnote_stars_web.submit_stars'] as const) {
    const mark = async (target_state: boolean) =>
      (await run(friend, operation, { item_type: 'notes', item_uuid, target_state })).message;
    expect([await mark(false), await mark(true)]).toEqual([
      expect.stringMatching(/^已取消/),
      '您已被对方拉黑',
    ]);
  }
});

test('what enterprises, projects and stores tell of their people is no more than customers need', async () => {
  const token = await signIn('王思远');
  const everything = { limit: 0, offset: 0 };
  const replies = [
    await run(token, 'enterprise_glance.detail', { uuid: sampleUuid('enterprise', '绿源科技有限公司') }),
    await run(token, 'project_web.list', { ...everything, filters: { data__state: 'nostart' } }),
    await run(token, 'zelstore_web.list', everything),
  ];
  // Shows that the member's record really is part of the reply, so that finding none of the fields
  // below means they were left out of it.
  expect(replies[0]).toMatchObject({
    object: { data: { member_uuid__toone: { data: { is_certified: true } } } },
  });
  expect(JSON.stringify(replies)).not.toMatch(/username|pshop_money|license_image|contact_name/);
});

test('members see and change only their own records', async () => {
  const [owner, other] = [await signIn('13800000001'), await signIn('13800000002')];
  // The owner needs at least one address in the sample data, as the first one is used without a
  // check.
  const addresses = await addressesOf(owner);
  const { id, uuid, data } = addresses[0]!;

  expect(await addressesOf(other)).toEqual([]);
  // The refusal speaks of a record that does not exist, and does not tell that it belongs to
  // somebody else.
  const refused = { status: 'error', message: '记录不存在' };
  expect(await run(other, 'zeladdress_address_web.update', { id, formData: data })).toEqual(refused);
  expect(await run(other, 'zeladdress_address_web.delete', { addressbook_uuid: uuid })).toEqual(refused);
  // Without a token the operation is refused before any record is looked for.
  expect(await run('', 'zeladdress_address_web.get_default')).toEqual({
    status: 'error',
    message: '请先登录',
  });

  // The data names its owner; the server goes by who asks.
  await run(other, 'zeladdress_address_web.create', { formData: data });
  // One more for the member who asked and none for the owner named in the data.
  expect(await addressesOf(other)).toHaveLength(1);
  expect(await addressesOf(owner)).toHaveLength(addresses.length);
});

test('a member has at most one default address', async () => {
  const token = await signIn('13800000001');
  const defaults = async () =>
    (await addressesOf(token)).filter(({ data }) => data.is_default).map(({ data }) => data.name);
  // Needs at least three sample addresses; the third is made the default to begin with.
  const [first, , third] = await addressesOf(token);

  await run(token, 'zeladdress_address_web.set_default', { uuid: third!.uuid, is_default: true });
  expect(await defaults()).toEqual([third!.data.name]);
  // Creating an address as the default must unseat the earlier one, just as set_default does.
  const formData = { ...first!.data, name: '新地址', is_default: true };
  await run(token, 'zeladdress_address_web.create', { formData });
  expect(await defaults()).toEqual(['新地址']);
  const { object } = await run(token, 'zeladdress_address_web.get_default');
  // Unsetting the default does not appoint another, so a member may have none.
  await run(token, 'zeladdress_address_web.set_default', { uuid: object!.uuid, is_default: false });
  expect(await defaults()).toEqual([]);
});

// A stale token still works: the reply only carries a header that asks for a new one.
// get_installation_detail, called with the old token, hands out the new one, and requests with
// that no longer get the header.
test('stale tokens ask to be exchanged', async () => {
  const asksForExchange = async (token: string) =>
    (await post('zovur/register_push', {}, token)).headers.get('X-App-Need-Refresh-Token');
  const token = await signIn('13800000001');
  expect(await asksForExchange(token)).toBeNull();
  await dev('make_tokens_stale');
  expect(await asksForExchange(token)).toBe('true');

  const { installation_store, nimbra_state } = await (
    await post('zovur/get_installation_detail', {}, token)
  ).json();
  expect(nimbra_state.siteuser.nickname).toBe('林晓');
  expect(await asksForExchange(installation_store.siteuser_token)).toBeNull();
});

test('only operations have answers', async () => {
  // The first two names exist on every ordinary object through its prototype, so a plain lookup by
  // name would find a function there.
  for (const action of ['constructor', 'toString', 'zeladdress_address_web.nothing']) {
    const reply = await (await post('ccode/run_ccode', { action })).json();
    expect(reply).toEqual({ status: 'error', message: expect.stringContaining(action) });
  }
});

describe('forced replies', () => {
  test('change what is sent', async () => {
    // Meant for launch alone, so the register request in between does not use it up. The fields
    // are laid over the usual reply, which is why nimbra_state is still there.
    await force({ of: 'zovur/launch', reply: { update_version: '26.1.1' } });
    await post('zovur/register');
    expect(await (await post('zovur/launch')).json()).toMatchObject({
      status: 'success',
      update_version: '26.1.1',
      nimbra_state: expect.anything(),
    });
    // Without times, a forced reply serves one request.
    expect(await (await post('zovur/launch')).json()).not.toHaveProperty('update_version');

    // Without of, the next request gets it, whatever its path.
    await force({ http_status: 502, text: '<html>' });
    const broken = await post('zovur/launch');
    expect([broken.status, await broken.text()]).toEqual([502, '<html>']);

    // The connection is cut without a reply, which fetch reports by rejecting.
    await force({ drop: true });
    await expect(post('zovur/launch')).rejects.toThrow();
  });

  test('an error leaves everything as it was', async () => {
    const token = await signIn('13800000001');
    const addresses = await addressesOf(token);
    const remove = () =>
      run(token, 'zeladdress_address_web.delete', { addressbook_uuid: addresses[0]!.uuid });

    // result takes the place of what the operation gives, while reply changes the envelope around
    // it. The second therefore leaves run with no result. Neither may delete the address.
    await force({ of: 'zeladdress_address_web.delete', result: { status: 'error' } });
    expect(await remove()).toEqual({ status: 'error' });
    await force({ of: 'zeladdress_address_web.delete', reply: { status: 'error', message: '繁忙' } });
    expect(await remove()).toBeUndefined();
    expect(await addressesOf(token)).toHaveLength(addresses.length);
  });

  test('come as often as asked', async () => {
    const launches = async () => {
      const statuses = [];
      for (let n = 0; n < 5; n++) statuses.push((await post('zovur/launch')).status);
      return statuses;
    };
    // times ends after two replies; every: 2 lets each odd request through and fails each even
    // one.
    await force({ of: 'zovur/launch', times: 2, http_status: 500 });
    expect(await launches()).toEqual([500, 500, 200, 200, 200]);
    await force({ every: 2, http_status: 500 });
    expect(await launches()).toEqual([200, 500, 200, 500, 200]);
  });
});

test('tells tests which requests came', async () => {
  const token = await signIn('13800000001');
  await post('zovur/register_push', { aliyun_deviceid: 'a' });
  await run(token, 'zeladdress_address_web.get_default');
  const calls = await (await fetch(`${url}/_dev/requests`)).json();
  // The comparison is exact: signing in through /_dev is not listed, nor is anything from before
  // the reset. The record tells that there was a token, not which one.
  expect(calls).toEqual([
    { path: 'zovur/register_push', kwargs: { aliyun_deviceid: 'a' }, has_token: false },
    {
      path: 'ccode/run_ccode',
      operation: 'zeladdress_address_web.get_default',
      kwargs: { action: 'zeladdress_address_web.get_default' },
      has_token: true,
    },
  ]);
});

// The server under test already holds this port, so a second one cannot listen on it.
test('a port that is in use is told to whoever starts the server', async () => {
  await expect(startServer({ port: Number(new URL(url).port) })).rejects.toMatchObject({
    code: 'EADDRINUSE',
  });
});
