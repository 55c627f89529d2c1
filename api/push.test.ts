/*
 * Runs the push module against a fake push service, server and permission dialog. `startApp` loads
 * a fresh copy of the module for each test and hands back the fakes, plus `report` to play an
 * event of the service. The tests then check what was sent, stored, asked and announced.
 */
import type { PushEvents } from '@/platform/push-sdk';

type Listener = (payload: unknown) => void;

/** A fresh run of the app on a phone whose push service answers as given. */
function startApp({ code = '10000', deviceId = 'device-7', reply = async () => ({}) as unknown } = {}) {
  const listeners: [keyof PushEvents, Listener][] = [];
  const sdk = {
    addListener: (event: keyof PushEvents, listener: Listener) => listeners.push([event, listener]),
    enableLog: jest.fn(),
    start: jest.fn(async () => ({ code, errorMsg: 'no network' })),
    getDeviceId: async () => deviceId,
    startVendorChannels: jest.fn(async () => 'ok'),
  };
  const fetch = jest.fn(reply);
  const askAndroid = jest.fn(async () => 'granted');
  // The set-up promise and the listeners belong to the loaded module, so each run needs a new
  // copy. The mocks must be in place before the `require` below, as the module registers its
  // listeners while loading.
  jest.resetModules();
  jest.doMock('@/platform/push-sdk', () => ({ pushSdk: sdk }));
  jest.doMock('@/network/request', () => ({ Api: { fetch } }));
  // The permission reads as missing, so registration goes on to ask for it.
  jest.doMock('@/platform/permissions', () => ({ askAndroid, hasAndroid: async () => false }));
  const { setupAliyunPush } = require('@/api/push') as typeof import('@/api/push');
  const { MMKVS } = require('@/config/device-state') as typeof import('@/config/device-state');
  const { globalEvents } = require('@/toolkit/events') as typeof import('@/toolkit/events');
  // Calls the listeners of that event in the order they were added, the logging ones included.
  const report = (event: keyof PushEvents, payload: unknown) => {
    for (const [name, listener] of listeners) if (name === event) listener(payload);
  };
  const storedId = () => MMKVS.getString('app.aliyunDeviceID');
  return { setupAliyunPush, sdk, fetch, askAndroid, globalEvents, report, storedId };
}

/**
 * Set-up does not wait for the registration it starts; this lets those promise steps run out
 * first.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => jest.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test('one set-up serves all callers and tells the server the device id once', async () => {
  const app = startApp();
  // The second call comes while the first is still under way, so both must share one start.
  await Promise.all([app.setupAliyunPush(), app.setupAliyunPush()]);
  await settled();
  await app.setupAliyunPush();
  expect(app.sdk.start).toHaveBeenCalledTimes(1);
  expect(app.fetch.mock.calls).toEqual([['post/zovur/register_push', { aliyun_deviceid: 'device-7' }]]);
  expect(app.storedId()).toBe('device-7');
  expect(app.askAndroid).toHaveBeenCalledTimes(1);
});

// The last column counts requests to the server: only the third case gets that far, and its
// failure keeps the vendor channels from starting.
test.each([
  ['the service refuses to start', { code: '10002' }, 0],
  ['the phone has no device id yet', { deviceId: '' }, 0],
  ['the server is out of reach', { reply: () => Promise.reject(new Error('offline')) }, 1],
])('when %s, the app goes on without push', async (_, phone, requests) => {
  const app = startApp(phone);
  await expect(app.setupAliyunPush()).resolves.toBeUndefined();
  await settled();
  expect(app.fetch).toHaveBeenCalledTimes(requests);
  expect(app.sdk.startVendorChannels).not.toHaveBeenCalled();
});

// No set-up is called here: listening begins as soon as the module loads.
test('only an opened notification with a page sends the app there', () => {
  const app = startApp();
  const goTo = jest.fn();
  app.globalEvents.on('EVENT_PUSH_MESSAGE', goTo);
  const extras = { type: 'goto', vuq_href: 'app_kelvora-cart?id=1' };
  // The same extras on a notification that merely arrives must not move the app, and neither must
  // an opened one with broken or absent extras.
  app.report('notification', { extra: JSON.stringify(extras) });
  app.report('notificationOpened', { extra: 'not json' });
  app.report('notificationOpened', {});
  expect(goTo).not.toHaveBeenCalled();
  app.report('notificationOpened', { extra: JSON.stringify(extras) });
  expect(goTo.mock.calls).toEqual([[{ extras }]]);
});
