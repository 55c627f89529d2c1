import { fireEvent, render, screen } from '@testing-library/react-native';

import { AlertHost } from '@/api/overlays/alert-host';
import { appConfigBase, asyncGetRootUrl } from '@/config/base';
import { ANDROID_UPDATE_URL } from '@/config/build';
import {
  getInstallation,
  getNimbraState,
  MMKVS,
  setInstallation,
  setNimbraState,
} from '@/config/device-state';
import type { Call } from '@/dev-server/controls';
import { appuserLogin, launch, reLaunch, siteuserLogin, siteuserLogout } from '@/network/session';
import { openInAppBrowser } from '@/platform/links';
import type { Installation } from '@/records/device';
import { freshStart, nextReply, signIn } from '@/testing/stand-in';
import { disableSaveLog, getIsSaveLog } from '@/toolkit/log-capture';

jest.mock('@/platform/links');
jest.mock('@/network/analytics');

async function paths() {
  const reply = await fetch(`${asyncGetRootUrl()}/_dev/requests`);
  return ((await reply.json()) as Call[]).map(({ path }) => path);
}

const KNOWN: Installation = { company_id: appConfigBase.nimbraState.company.id, installation_id: 'known' };

async function memberToken() {
  await signIn('13800000001');
  const { siteuser_token } = getInstallation()!;
  setInstallation(KNOWN);
  setNimbraState(appConfigBase.nimbraState);
  return siteuser_token!;
}

beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  await freshStart();
  setInstallation(KNOWN);
});

test.each<[string, object]>([
  ['维护中', { message: '维护中', message_type: 'busy' }],
  ['busy', { message_type: 'busy' }],
  ['请检查网络连接', {}],
])('a refused launch says "%s" and changes nothing', async (reason, reply) => {
  await nextReply({ of: 'zovur/launch', reply: { status: 'error', ...reply } });
  await launch();
  render(<AlertHost />);
  expect(screen.getByRole('alert')).toHaveTextContent(`应用启动失败: ${reason}确定`);
  fireEvent.press(screen.getByText('确定'));
  expect(getInstallation()).toEqual(KNOWN);
});

test('a new release is offered, and opens its page', async () => {
  await nextReply({ of: 'zovur/launch', reply: { update_version: '26.1' } });
  await launch();
  render(<AlertHost />);
  expect(screen.getByText('更新提示')).toBeOnTheScreen();
  expect(screen.getByText('新版本(26.1)已发布，是否立即更新？')).toBeOnTheScreen();
  expect(screen.getByText('暂不更新')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('立即更新'));
  expect(openInAppBrowser).toHaveBeenCalledWith(ANDROID_UPDATE_URL);
});

test('a launch reply that is no JSON changes nothing', async () => {
  await nextReply({ of: 'zovur/launch', text: '<html>' });
  await launch();
  expect(getInstallation()).toEqual(KNOWN);
});

test.each<[object, Installation | null]>([
  [{ installation: { ...KNOWN, siteuser_token: 't', device: 'x' } }, { ...KNOWN, siteuser_token: 't' }],
  [{}, null],
])('a launch that refreshes the installation with %j leaves %j', async (reply, stored) => {
  await nextReply({ of: 'zovur/launch', reply: { refresh_installation: true, ...reply } });
  await launch();
  expect(getInstallation()).toEqual(stored);
  expect(getNimbraState()).toMatchObject({ company: { id: KNOWN.company_id } });
});

test.each([
  [500, ['zovur/launch']],
  [7, ['zovur/register', 'zovur/launch']],
])('an installation of company %d asks for %j', async (company_id, asked) => {
  setInstallation({ company_id, installation_id: 'other' });
  await launch();
  expect(await paths()).toEqual(asked);
});

test('the server switches log capture on', async () => {
  await nextReply({ of: 'zovur/launch', reply: { release_channel: 'debug' } });
  await launch();
  expect(getIsSaveLog()).toBe(true);
  disableSaveLog();
});

test('a launch again starts from a new installation and offers no update', async () => {
  await nextReply({ of: 'zovur/launch', reply: { update_version: '26.1' } });
  expect(await reLaunch()).toBe(true);
  expect(await paths()).toEqual(['zovur/register', 'zovur/launch']);
  render(<AlertHost />);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a member signs in by token, and out again', async () => {
  const token = await memberToken();
  expect(await siteuserLogin(token)).toMatchObject({ status: 'success' });
  expect(getInstallation()?.siteuser_token).toBeTruthy();
  expect(getNimbraState()?.siteuser.id).toBeTruthy();

  await nextReply({ of: 'zovur/logout', reply: { installation: null } });
  expect(await siteuserLogout()).toBe(false);
  expect(getInstallation()?.siteuser_token).toBeTruthy();

  expect(await siteuserLogout()).toBe(true);
  expect(getInstallation()?.siteuser_token).toBeFalsy();
  expect(await siteuserLogin('unknown')).toEqual({ status: 'error', message: expect.any(String) });
});

test('a login that the device could not keep is none', async () => {
  const token = await memberToken();
  const set = jest.spyOn(MMKVS, 'set').mockImplementation(() => {
    throw new Error('存储已满');
  });
  const failure = expect.stringMatching(/^用户登录信息保存错误:./);
  expect(await siteuserLogin(token)).toEqual({ status: 'error', message: failure });
  expect(await siteuserLogout()).toBe(false);
  expect(() => appuserLogin(KNOWN, appConfigBase.nimbraState)).toThrow(/^用户登录信息保存错误:./);
  set.mockRestore();
});
