import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as Device from 'expo-location';

import { wx } from '@/api/bridge';
import { Geolocation } from '@/api/geolocation';
import { getLocation } from '@/api/location';
import { showCustomShowModal } from '@/api/overlay-requests';
import { CustomShowModalSibling } from '@/api/overlays/custom-modal';
import { ROOT_URL } from '@/config/build';
import { amapSignInPosition } from '@/platform/amap';
import { watchInBackground, watchPosition } from '@/platform/position-updates';
import { freshStart, requestsFor } from '@/testing/stand-in';

jest.mock('expo-location');
jest.mock('@/platform/amap');
jest.mock('@/platform/position-updates');

const here = { coords: { latitude: 30, longitude: 120, accuracy: 8, speed: null }, timestamp: 0 };
const inGcj02 = { latitude: 30.0014, longitude: 120.0062 };
const permission = (status: string) =>
  ({ status, granted: status === 'granted' }) as Device.LocationPermissionResponse;
const device = jest.mocked(Device);

beforeEach(async () => {
  await freshStart();
  device.getForegroundPermissionsAsync.mockResolvedValue(permission('granted'));
  device.requestForegroundPermissionsAsync.mockResolvedValue(permission('granted'));
  device.getCurrentPositionAsync.mockResolvedValue(here as Device.LocationObject);
});

test('who declines the explanation is never asked again', async () => {
  device.getForegroundPermissionsAsync.mockResolvedValue(permission('undetermined'));
  render(<CustomShowModalSibling />);
  const answer = getLocation({ beforeModalTitle: '附近的门店' });
  await screen.findByText('附近的门店');
  fireEvent.press(screen.getByText('取消'));
  await act(async () => expect(await answer).toMatchObject({ status: 'error', message_type: 'modalCancel' }));
  expect(await getLocation()).toMatchObject({ message_type: 'rejectGetLocation' });
  expect(device.requestForegroundPermissionsAsync).not.toHaveBeenCalled();
});

test('an explanation that closes unanswered is given again', async () => {
  device.getForegroundPermissionsAsync.mockResolvedValue(permission('undetermined'));
  render(<CustomShowModalSibling />);
  for (let times = 0; times < 2; times += 1) {
    const answer = getLocation({ beforeModalTitle: '附近的门店' });
    await screen.findByText('附近的门店');
    await act(() => showCustomShowModal(false));
    await act(async () => expect(await answer).toMatchObject({ message_type: 'modalCancel' }));
  }
});

test('a position comes in the coordinates asked for, or not at all after ten seconds', async () => {
  expect(await getLocation()).toMatchObject({
    errMsg: 'getLocation:ok',
    latitude: 30,
    horizontalAccuracy: 8,
  });
  expect(await getLocation({ type: 'gcj02' })).toMatchObject(inGcj02);

  device.getCurrentPositionAsync.mockReturnValue(new Promise(() => {}));
  jest.useFakeTimers();
  const late = getLocation();
  await jest.advanceTimersByTimeAsync(10_000);
  jest.useRealTimers();
  expect(await late).toMatchObject({ message_type: 'timeout', message: '获取位置信息超时' });
});

test("a phone without Google's services finds its place by AMap, as Chinese maps have it", async () => {
  device.getCurrentPositionAsync.mockRejectedValue(new Error('17: API not available'));
  jest.mocked(amapSignInPosition).mockResolvedValue(inGcj02);
  expect(await getLocation({ type: 'gcj02' })).toMatchObject({ errMsg: 'getLocation:ok', ...inGcj02 });
  expect(await getLocation()).toMatchObject({ message_type: 'exception' });
});

test('a web page gets the best position that can be had', async () => {
  const ask = () => new Promise((answer) => wx.callFromWebview('getLocation', { type: 'gcj02' }, answer));
  device.getCurrentPositionAsync.mockRejectedValue(new Error('no satellite'));
  device.getLastKnownPositionAsync.mockResolvedValue(here as Device.LocationObject);
  expect(await ask()).toMatchObject({ errMsg: 'getLocation:ok', accuracy: 8, ...inGcj02 });

  device.requestForegroundPermissionsAsync.mockResolvedValue(permission('denied'));
  expect(await ask()).toEqual({ errMsg: 'getLocation:fail 用户拒绝授权' });
});

test('a closed page hears no more positions; the addresses of its server do', async () => {
  const updates = { remove: jest.fn() };
  jest.mocked(watchPosition).mockResolvedValue(updates);
  jest.mocked(watchInBackground).mockResolvedValue(updates);
  const page = jest.fn();
  Geolocation.onLocationChange(page, { notify_url: 'https://elsewhere.example.com/sarn/track/move' });
  await act(async () => {});
  expect(watchInBackground).not.toHaveBeenCalled();

  const closePage = Geolocation.onLocationChange(page, {
    notify_url: `${ROOT_URL}/sarn/track/move`,
    order: 7,
  });
  await act(async () => {});
  jest.mocked(watchPosition).mock.lastCall![0](here as Device.LocationObject);
  await waitFor(() => expect(page).toHaveBeenCalledWith(expect.objectContaining(inGcj02)));

  closePage();
  jest.mocked(watchInBackground).mock.lastCall![0]([here as Device.LocationObject]);
  await waitFor(async () =>
    expect(await requestsFor('track/move')).toEqual([
      {
        option: expect.objectContaining({ order: 7 }),
        response: { locations: [{ ...here, coords: { ...here.coords, ...inGcj02 } }] },
      },
    ]),
  );
  expect(page).toHaveBeenCalledTimes(1);

  updates.remove.mockClear();
  Geolocation.stopWatch();
  await waitFor(() => expect(updates.remove).toHaveBeenCalledTimes(1));
  Geolocation.startWatch();
  await waitFor(() => expect(watchInBackground).toHaveBeenCalledTimes(2));
});
