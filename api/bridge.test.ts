/*
 * Exercises wx, the object through which web pages reach the phone, mostly by wx.call and with the
 * app's own operations behind it. The raw socket and the speech engine are replaced for the whole
 * file, while storage and permission calls are replaced inside single tests. The tests then play
 * the part of the device by firing the listeners that the app has registered.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { speak } from 'expo-speech';
import { PermissionsAndroid } from 'react-native';

import { wx } from '@/api/bridge';
import { ROOT_URL } from '@/config/build';
import type { WxResult } from '@/records/reply';
import { EVENT_TO_WEBVIEW, globalEvents } from '@/toolkit/events';

/**
 * Jest lifts jest.mock above this declaration and lets its factory refer to outer variables only
 * if their names begin with "mock".
 */
const mockSocket = {
  heard: {} as Record<string, (detail?: unknown) => void>,
  written: [] as unknown[],
  // One listener is kept for each event, so a test can fire it with heard.connect().
  on(event: string, listener: () => void) {
    this.heard[event] = listener;
  },
  write(data: unknown) {
    this.written.push(data);
  },
  destroy: jest.fn(),
};
jest.mock('expo-speech', () => ({ speak: jest.fn(), getAvailableVoicesAsync: async () => [] }));
jest.mock('@/platform/device-packages', () => ({
  // Every connection is this same object, and it is looked up only when a connection is created.
  loadTcpSocket: () => ({ default: { createConnection: () => mockSocket } }),
}));

// The first answer wins: a callback before the return gives 'first', not 'second'. A rejection or
// a syntax error comes back as a value, so the call itself does not reject. With a = 2, the first
// script gives 3.
test.each([
  ['return context.params.a + 1', 3],
  ['callback("first"); return "second"', 'first'],
  ['return Promise.reject("why")', 'why'],
  ['const { wx } = context.packages; wx.setStorageSync("a", 2); return wx.getStorageSync("a")', 2],
  ['context.packages.wx.playVoice({ fail: callback })', { errMsg: 'playVoice:fail deprecated' }],
  ['', undefined],
  ['return (', expect.stringContaining('SyntaxError')],
])('the page script %j gives %p', async (script, result) => {
  expect(await wx.call('executeScript', { script, params: { a: 2 } })).toEqual(result);
});

test('values of the page store come in the order of their keys', async () => {
  await wx.call('vuqSetStorage', { key: 'one', value: 1 });
  await wx.call('vuqSetStorage', { key: 'three', value: { a: [] } });
  // The answer follows the order asked for, not the order stored, and the unknown key 'two' keeps
  // its place as null.
  expect(await wx.call('multiGetStorage', { keys: ['three', 'two', 'one'] })).toEqual([{ a: [] }, null, 1]);
  expect(await wx.call('multiGetStorage')).toEqual([]);
});

test('a store that fails for one key still gives the others', async () => {
  await wx.call('vuqSetStorage', { key: 'one', value: 1 });
  jest.spyOn(console, 'error').mockImplementation();
  // Each mock fails once: the read of all keys, then the first read of a single key, which is
  // expected to be the one for 'bad'.
  jest.spyOn(AsyncStorage, 'multiGet').mockRejectedValueOnce(new Error('corrupt'));
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('corrupt'));
  expect(await wx.call('multiGetStorage', { keys: ['bad', 'one'] })).toEqual([null, 1]);
});

test.each(['javascript:alert(1)', 'file:///etc/hosts', { host: 'https://a.example' }, ['https://a.example']])(
  '%j is no address of a server',
  async (rootUrl) => {
    await expect(wx.call('setRootConfig', { rootUrl })).rejects.toThrow('无效的网址');
    // Without a rootUrl the operation only reads, which shows that the refused address changed
    // nothing.
    expect(await wx.call('setRootConfig', {})).toEqual({ rootUrl: ROOT_URL });
  },
);

/**
 * This promise settles only for operations that answer through callbacks; for another name the
 * callback is not called and the test would time out.
 */
const answerOf = (name: string, options: object = {}) =>
  new Promise<WxResult>((resolve) => wx.callFromWebview(name, options, resolve));

test('mini-program operations answer through their callback', async () => {
  expect(await answerOf('getStorage', { key: 'note' })).toEqual({ errMsg: 'getStorage:fail data not found' });
  expect(await answerOf('setStorage', { key: 'note', data: '' })).toEqual({ errMsg: 'setStorage:ok' });
  // An empty string counts as stored data and must not be taken for a missing key.
  expect(await answerOf('getStorage', { key: 'note' })).toEqual({ errMsg: 'getStorage:ok', data: '' });
  expect(await answerOf('playVoice')).toEqual({ errMsg: 'playVoice:fail deprecated' });
});

test('only permissions that pages may need are asked for', async () => {
  // Android would grant everything here, so the refusal below can only come from the app's own
  // list.
  const request = jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');
  await expect(
    wx.call('requestAndroidPermission', { permission: 'android.permission.INTERNET' }),
  ).rejects.toThrow('无效的权限');
  expect(request).not.toHaveBeenCalled();
  expect(await wx.call('requestAndroidPermission', { permission: 'android.permission.CAMERA' })).toEqual({
    granted: 'granted',
  });
});

test('pages share one raw connection, and write numbers of two bytes', async () => {
  const told: unknown[] = [];
  globalEvents.on(EVENT_TO_WEBVIEW, (message) => void told.push(message));
  expect(await wx.call('tcpGetState')).toEqual({ client: false, state: 'init' });
  await wx.call('tcpCreateConnection', { host: 'printer', port: 9100 });
  mockSocket.heard.connect!();
  expect(await wx.call('tcpGetState')).toEqual({ client: true, state: 'connect' });
  await wx.call('tcpWrite', { data: [65, 0x4241, 65536] });
  // Each number becomes two bytes, the low one first: 65 gives 41 00 and 0x4241 gives 41 42. 65536
  // needs a seventeenth bit, which is lost, and gives 00 00.
  expect(mockSocket.written).toEqual([new Uint8Array([0x41, 0, 0x41, 0x42, 0, 0])]);

  await wx.call('tcpDestroy');
  expect(mockSocket.destroy).toHaveBeenCalledTimes(1);
  // The state goes back to 'init' once the socket has closed.
  mockSocket.heard.close!();
  expect(await wx.call('tcpGetState')).toEqual({ client: false, state: 'init' });
  // A close that the page itself asked for is not told to the pages.
  expect(told).toEqual([{ type: 'tcp:connect' }]);
});

test('pages hear how each speech goes', async () => {
  const heard: unknown[] = [];
  globalEvents.on(EVENT_TO_WEBVIEW, (event) => void heard.push(event));
  // The speeches are requested one after the other, so that their ids are 1 and 2 in this order.
  const replies = [await wx.call('ttsSpeak', { text: '一' }), await wx.call('ttsSpeak', { text: '二' })];
  const [first, second] = jest.mocked(speak).mock.calls.map(([, options]) => options!);
  first!.onStart!();
  first!.onDone!();
  second!.onStopped!();
  expect(replies).toEqual([1, 2].map((result) => ({ status: 'success', result })));
  // Two calls of ttsSpeak have set listeners twice, yet each moment is told once.
  expect(heard).toEqual([
    { type: 'tts:start', data: { id: 1 } },
    { type: 'tts:finish', data: { id: 1 } },
    { type: 'tts:cancel', data: { id: 2 } },
  ]);
});
