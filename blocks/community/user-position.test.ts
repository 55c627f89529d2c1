/*
 * Follows one member's position through a failed attempt, a first success, and calls before and
 * after the half hour, counting the requests for place names.
 */
import * as Device from 'expo-location';

import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { freshStart, requestsFor } from '@/testing/stand-in';

import { userPosition } from './user-position';

jest.mock('expo-location');

const MINUTE = 60_000;
const NAMES = 'ptools_lbs/gcoder_verbose';

test('the phone is asked where the member is at most every half hour', async () => {
  await freshStart();
  const device = jest.mocked(Device);
  const permission = { status: 'granted', granted: true } as Device.LocationPermissionResponse;
  device.getForegroundPermissionsAsync.mockResolvedValue(permission);
  device.requestForegroundPermissionsAsync.mockResolvedValue(permission);
  // Fails once only. Nothing is stored then, so the next call asks the phone again.
  device.getCurrentPositionAsync.mockRejectedValueOnce(new Error('off'));
  const p = new ZovurVuqProxy({ type: '0' });
  expect(await userPosition(p)).toBeUndefined();

  const coords = { latitude: 31, longitude: 121 };
  device.getCurrentPositionAsync.mockResolvedValue({ coords, timestamp: 0 } as Device.LocationObject);
  const found = { city: '上海市', longitude_latitude: '121.0062,31.0014' };
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  // Minutes since the start, and the requests made in all by then: at 29 the stored place still
  // serves, at 31 a second request is due.
  for (const [minutes, requests] of [
    [0, 1],
    [29, 1],
    [31, 2],
  ] as const) {
    clock.mockReturnValue(start + minutes * MINUTE);
    expect(await userPosition(p)).toMatchObject(found);
    expect(await requestsFor(NAMES)).toHaveLength(requests);
  }
  // Latitude goes first here, but last in `longitude_latitude`.
  expect(await requestsFor(NAMES)).toMatchObject([{ location: [31.0014, 121.0062] }, {}]);
});
