/*
 * Checks that capturing wraps the console and puts it back, keeps a limited number of lines and is
 * remembered on the device. The captured lines and the last id live in the module and pass from
 * one test to the next, so the tests lean on `clearLogs` and on their order.
 */
import {
  clearLogs,
  disableSaveLog,
  enableSaveLog,
  getIsSaveLog,
  getLogs,
  logEvents,
} from '@/toolkit/log-capture';

test('while on, lines are printed, kept and announced; off, the console is as it was', () => {
  const print = jest.spyOn(console, 'warn').mockImplementation();
  // This is the spy itself, taken before capture wraps it, to compare by identity afterwards.
  const plain = console.warn;
  const announced = jest.fn();
  logEvents.on('log', announced);

  console.warn('before');
  enableSaveLog();
  // Switching on twice must not wrap the wrapper, or "during" would be kept twice.
  enableSaveLog();
  console.warn('during', 12);
  disableSaveLog();
  console.warn('after');

  expect(getIsSaveLog()).toBe(false);
  expect(console.warn).toBe(plain);
  expect(print.mock.calls).toEqual([['before'], ['during', 12], ['after']]);
  // Ids are never reset, so 1 holds only for the first line captured in this module.
  expect(getLogs()).toEqual([{ id: 1, date: expect.any(Date), level: 'warn', args: ['during', 12] }]);
  expect(announced).toHaveBeenCalledTimes(1);

  clearLogs();
  expect(announced).toHaveBeenLastCalledWith({ logs: [] });
});

test('keeps the newest thousand lines', () => {
  jest.spyOn(console, 'log').mockImplementation();
  enableSaveLog();
  // Writes 0 to 1000, which is 1001 lines: the first one drops out and 1 becomes the oldest.
  for (let i = 0; i <= 1000; i += 1) console.log(i);
  disableSaveLog();
  expect(getLogs()).toHaveLength(1000);
  expect(getLogs()[0]?.args).toEqual([1]);
});

test('the switch outlasts a restart', () => {
  const device: unknown = jest.requireActual('@/toolkit/key-value-store');
  // A fresh copy of the module forgets its variables, while the same store is handed to it again,
  // as after a restart.
  const restart = () => {
    jest.resetModules();
    jest.doMock('@/toolkit/key-value-store', () => device);
    return jest.requireActual<typeof import('@/toolkit/log-capture')>('@/toolkit/log-capture');
  };
  enableSaveLog();
  const restarted = restart();
  expect(restarted.getIsSaveLog()).toBe(true);
  restarted.disableSaveLog();
  expect(restart().getIsSaveLog()).toBe(false);
  // The first copy of the module still has its wrapper on the console; only its own switch takes
  // that off.
  disableSaveLog();
});
