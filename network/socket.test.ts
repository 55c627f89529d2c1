import { AppState } from 'react-native';
import { WebSocket } from 'ws';

import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { freshStart, nextReply, requestsFor, signIn } from '@/testing/stand-in';

const SESSION = 'ccode/create_websocket_session';
const page = new ZovurVuqProxy({ type: '1', slug: 'kelvora', dataset_id: 2 });
const sent = jest.spyOn(WebSocket.prototype, 'send');
const heartbeats = () => sent.mock.calls.filter(([frame]) => frame === '0').length;

/** The network takes its own time, whatever the clock of the test says. */
const realWait = globalThis.setTimeout;
async function until(isSo: () => boolean) {
  while (!isSo()) await new Promise((resolve) => realWait(resolve, 5));
}
/** One follows each heartbeat, and each try that has failed. */
const pauses = () => planned.mock.calls.filter(([, delay]) => delay === 10_000).length;
let planned: jest.SpyInstance<unknown, Parameters<typeof setTimeout>>;

const followed = jest.spyOn(AppState, 'addEventListener');
const appGoes = (state: 'active' | 'background') => followed.mock.lastCall![1](state);

beforeAll(async () => {
  Object.assign(globalThis, { WebSocket });
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  planned = jest.spyOn(globalThis, 'setTimeout');
  await freshStart();
  await signIn('13800000001');
});

test('all pages share one connection, which comes back by itself', async () => {
  const [first, second] = [page.app.connectSocket(), page.app.connectSocket()];
  const [heardByFirst, heardBySecond, closed] = [jest.fn(), jest.fn(), jest.fn()];
  first.onMessage(heardByFirst);
  second.onMessage(heardBySecond);
  second.onClose(closed);
  await until(() => heartbeats() === 1);
  expect(await requestsFor(SESSION)).toHaveLength(1);

  first.send('zeladdress_address_web.list', { limit: 1, offset: 0 });
  await until(() => heardBySecond.mock.calls.length === 1);
  const push = {
    data: expect.objectContaining({ action: 'zeladdress_address_web.list', status: 'success' }),
  };
  expect(heardByFirst.mock.calls).toEqual([[push]]);
  expect(heardBySecond.mock.calls).toEqual([[push]]);

  jest.advanceTimersByTime(60_000);
  expect(heartbeats()).toBe(7);

  await nextReply({ of: SESSION, drop: true, times: 5 });
  (sent.mock.contexts[0] as WebSocket).terminate();
  await until(() => closed.mock.calls.length === 1);
  for (let tries = 1; tries <= 6; tries += 1) {
    expect(heartbeats()).toBe(7);
    const before = pauses();
    jest.advanceTimersByTime(10_000);
    await until(() => pauses() > before);
  }
  expect(heartbeats()).toBe(8);
  expect(await requestsFor(SESSION)).toHaveLength(7);
  first.close();
  second.send('zeladdress_address_web.list', { limit: 1, offset: 0 });
  await until(() => heardBySecond.mock.calls.length === 2);
  expect(heardByFirst).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(10_000);
  expect(heartbeats()).toBe(9);

  appGoes('background');
  jest.advanceTimersByTime(60_000);
  expect(heartbeats()).toBe(9);
  appGoes('active');
  await until(() => heartbeats() === 10);
  expect(closed).toHaveBeenCalledTimes(1);
  appGoes('background');
});
