import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { AlertHost } from '@/api/overlays/alert-host';
import { App } from '@/app/App';
import { forceLaunchApp } from '@/app/launch';
import { MMKVS, setInstallation } from '@/config/device-state';
import { exitApp } from '@/platform/exit-app';
import { hideSplash } from '@/platform/splash';
import { freshStart, nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';
import { EVENT_PUSH_MESSAGE, globalEvents } from '@/toolkit/events';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

jest.mock('@/platform/exit-app');
jest.mock('@/platform/splash');
jest.mock('@/network/analytics');

beforeEach(async () => {
  for (const level of ['log', 'warn'] as const) jest.spyOn(console, level).mockImplementation();
  jest.clearAllMocks();
  await freshStart();
});
afterEach(() => jest.useRealTimers());

test('a new user agrees, and the app launches', async () => {
  render(<App />);
  expect(await screen.findByText('协议条款')).toBeOnTheScreen();
  await waitFor(() => expect(hideSplash).toHaveBeenCalled());
  expect(await requestsFor('zovur/launch')).toHaveLength(0);

  fireEvent.press(screen.getByRole('button', { name: '同意并继续' }));
  expect(await screen.findByTestId('root-tree')).toBeOnTheScreen();
  expect(await requestsFor('zovur/launch')).toHaveLength(1);

  screen.unmount();
  render(<App />);
  expect(await screen.findByTestId('root-tree')).toBeOnTheScreen();
});

test('a notification that starts the app opens its page', async () => {
  MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
  globalEvents.emit(EVENT_PUSH_MESSAGE, {
    extras: { type: 'goto', vuq_href: 'app_kelvora-about' },
  });
  render(<App />);
  expect(await screen.findByText('检查更新')).toBeOnTheScreen();
});

test('a user who refuses leaves the app, which stays as new', async () => {
  render(<App />);
  fireEvent.press(await screen.findByRole('button', { name: '拒绝并退出' }));
  expect(exitApp).toHaveBeenCalled();
  expect(MMKVS.getAllKeys()).toEqual([]);
});

test('a first start without the server tries eleven times, a second apart, then says what to do', async () => {
  MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
  await nextReply({ of: 'zovur/register', every: 1, drop: true });
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  render(<App />);
  for (let attempt = 1; attempt <= 11; attempt++) {
    while (!jest.getTimerCount()) await act(() => new Promise((resolve) => setImmediate(resolve)));
    expect(screen.queryByText(/请授予/)).toBeNull();
    expect(await requestsFor('zovur/register')).toHaveLength(attempt);
    expect(await forceLaunchApp()).toBe(false);
    await act(() => jest.advanceTimersByTimeAsync(999));
    expect(jest.getTimerCount()).toBe(1);
    await act(() => jest.advanceTimersByTimeAsync(1));
  }
  expect(screen.getByText('请授予网络权限或者检查网络连接')).toBeOnTheScreen();
  jest.runOnlyPendingTimers();
  expect(hideSplash).toHaveBeenCalledTimes(1);

  jest.useRealTimers();
  await repliesAsUsual();
  fireEvent.press(screen.getByText('点击重试'));
  expect(await screen.findByTestId('root-tree')).toBeOnTheScreen();
});

test('a later start without the server tells of it once and goes on', async () => {
  MMKVS.set(MMKV_KEYS_APP.isAgreeAgreement, 'true');
  setInstallation({ company_id: 500, installation_id: 'i1' });
  await nextReply({ of: 'zovur/launch', drop: true });
  render(
    <>
      <App />
      <AlertHost />
    </>,
  );
  expect(await screen.findByTestId('root-tree')).toBeOnTheScreen();
  expect(screen.getByText('应用启动失败: 网络异常，请稍后重试')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('确定'));
  expect(screen.queryByRole('alert')).toBeNull();
  await waitFor(() => expect(hideSplash).toHaveBeenCalled());
});
