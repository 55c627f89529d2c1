import { MASK } from '@/network/mask';
import { addNetlog, clearNetlogs, getNetlogs, updateNetlog } from '@/network/netlog';
import { disableSaveLog, enableSaveLog, logEvents } from '@/toolkit/log-capture';

const request = { url: 'http://a', method: 'POST', headers: {}, body: { password: 'secret' } };
const done = { state: 'success', status: 200 } as const;

test('keeps the newest hundred requests of the time log capture is on, without their secrets', () => {
  expect(addNetlog(request)).toBeUndefined();
  enableSaveLog();
  const [first, second] = Array.from({ length: 101 }, () => addNetlog(request));
  disableSaveLog();
  if (!first || !second) throw new Error('not logged');
  expect(getNetlogs()).toHaveLength(100);

  const announced = jest.fn();
  logEvents.on('network', announced);
  updateNetlog(first, done);
  updateNetlog(second, { ...done, response: { siteuser_token: 'secret' } });
  expect(announced.mock.calls.map(([{ log }]) => log)).toEqual([first, second]);
  expect(getNetlogs()[0]).toEqual({
    ...second,
    ...done,
    body: { password: MASK },
    response: { siteuser_token: MASK },
  });

  clearNetlogs();
  expect(getNetlogs()).toEqual([]);
  enableSaveLog();
  expect(addNetlog(request)?.id).toBe(102);
  disableSaveLog();
});
