/*
 * Uses the debug console as a person would, on a real page of the app. Each test begins with the
 * panel opened by its button and ends with the console hidden and its logs emptied, so nothing
 * recorded leaks into the next. Leaving the app and writing files are replaced, which lets the
 * tests count exits and read exported texts.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { RuntimeApi } from '@/api/runtime-api';
import { getInstallation, MMKVS } from '@/config/device-state';
import { MASK } from '@/network/mask';
import { clearNetlogs } from '@/network/netlog';
import { Api } from '@/network/request';
import { exitApp } from '@/platform/exit-app';
import { gone, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';
import { MMKV_KEYS_LOGIN } from '@/toolkit/keys';
import { clearLogs, getIsSaveLog } from '@/toolkit/log-capture';

jest.mock('@/platform/exit-app');

/**
 * Holds the files that exist now: creating adds a name and deleting takes it away. The texts are
 * kept apart, so they can still be read after the deletion.
 */
const mockFiles = new Set<string>();
const mockTexts: string[] = [];
jest.mock('@/platform/text-file', () => ({
  createTextFile(name: string, text: string) {
    mockFiles.add(name);
    mockTexts.push(text);
    return { uri: `data:,${encodeURIComponent(text)}`, delete: () => mockFiles.delete(name) };
  },
}));

const shownText = () =>
  screen
    .getAllByText(/./)
    .flatMap(({ children }) => children.filter((child) => typeof child === 'string'))
    .join();

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('zeladdress_list');
  await see('设为默认');
  act(RuntimeApi.showBrisco);
  // The button opens the panel; showBrisco alone only brings up the button.
  await tap('bRisco(混)');
  await see('禁用调试');
});
afterEach(() => {
  act(RuntimeApi.hideBrisco);
  clearLogs();
  clearNetlogs();
});

test('shows what the app logs, asks and stores, but none of its secrets', async () => {
  const token = getInstallation()!.siteuser_token!;
  const password = 'my password';
  // The password travels as a request parameter, so that it would show in the network tab if it
  // were not hidden.
  await act(() => Api.fetch('post/zovur/get_installation_detail', { password }));
  act(() => console.error('[事件执行错误]', { token }));
  await see(/\[error\] "\[事件执行错误\]"/);
  expect(screen.getByText(/\[事件执行错误\]/)).toHaveStyle({ color: '#f00' });

  await tap('网络');
  await tap('展开');
  await see(/^请求头: .*X-App-Token/s);
  // The text is taken while this tab is open and examined later, together with the others.
  const network = shownText();
  await tap('存储');
  await see(/^登录存储: .*siteuser_token/s);
  const storage = shownText();
  await tap('关于');
  await see(/^基础配置: /);
  // The mask has to be there: it shows that a secret was met and hidden, and not just that the tab
  // held none.
  for (const text of [network, storage]) expect(text).toContain(MASK);
  for (const text of [network, storage, shownText()]) {
    expect(text).not.toContain(token);
    expect(text).not.toContain(password);
  }

  act(RuntimeApi.hideBrisco);
  await gone('bRisco(混)');
  expect(getIsSaveLog()).toBe(false);
});

test('exports the requests, one export at a time, and leaves no file behind', async () => {
  const token = getInstallation()!.siteuser_token!;
  await tap('网络');
  await tap('清空全部');
  await act(() => Api.fetch('post/zovur/get_installation_detail'));
  await see('共 1 条网络请求');

  // The answer to the first upload is dropped, which makes the first export fail.
  await nextReply({ of: 'upload/qiniu', drop: true });
  fireEvent.press(screen.getByText('导出'));
  // This press comes while the first export is still running and must start nothing. With the
  // later retry that makes two uploads, not three, as counted below.
  fireEvent.press(screen.getByText('导出'));
  await see('导出失败');
  await tap('导出');
  // This message comes from handleCopy, so the second export got past its upload and only the
  // copying failed.
  await see('复制失败，请开启剪贴板插件');
  // The files must be gone after the failed export as well as after the other.
  await waitFor(() => expect(mockFiles.size).toBe(0));
  expect(await requestsFor('upload/qiniu')).toHaveLength(2);
  expect(JSON.parse(mockTexts[0]!)).toMatchObject({ type: 'netlogs', items: [{ state: 'success' }] });
  expect(mockTexts.join()).not.toContain(token);
});

test('a reset forgets the login and nothing else', async () => {
  await tap('存储');
  await tap('重置登录');
  await tap('取消');
  // Cancelling the question keeps the login.
  expect(getInstallation()).not.toBeNull();
  const before = MMKVS.getAllKeys();
  await tap('重置登录');
  await tap('立即退出');
  await waitFor(() => expect(exitApp).toHaveBeenCalledTimes(1));
  const login: string[] = Object.values(MMKV_KEYS_LOGIN);
  // The expected list is the earlier keys without the login keys, so the test fails both when one
  // of these stays and when any other goes.
  expect(MMKVS.getAllKeys()).toEqual(before.filter((key) => !login.includes(key)));
});
