/*
 * Drives the video player with show requests and button presses, on a fake `expo-video` and a fake
 * clock. `show` sends a request and lets the lazily loaded player appear; the tests then read
 * place, sound and rate straight from the fake player.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { VideoView } from 'expo-video';

import {
  showVideoPlayerSibling,
  USE_VIDEOPLAYERSIBLING_EVENT_CLOSE,
  VideoPlayerSibling,
  type VideoRequest,
} from '@/api/overlays/video-player';
import type { VideoPlayer } from '@/testing/fake-video';
import { globalEvents } from '@/toolkit/events';

jest.mock('expo-video', () => require('@/testing/fake-video'));

const MINUTE = 60;
const player = () => screen.UNSAFE_getByType(VideoView).props.player as unknown as VideoPlayer;
const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const show = async (request: Partial<VideoRequest>) => {
  // The place was true three seconds ago, so a playing video should now be at 10 + 3 = 13 seconds.
  const at = { src: 'http://film', currentPosition: 10_000, timestamp: Date.now() - 3000 };
  act(() => showVideoPlayerSibling({ ...at, visible: false, warm: true, ...request }));
  await wait(0);
};

// These three stay real, so work queued on them goes on while the fake clock stands still.
beforeEach(() => void jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

test('plays along out of sight, comes into sight where it is, and tells where it was left', async () => {
  render(<VideoPlayerSibling />);
  // Without `warm` nothing is drawn, even when the request asks to be visible.
  await show({ warm: false, visible: true });
  expect(screen.toJSON()).toBeNull();

  await show({});
  expect(player()).toMatchObject({ source: 'http://film', playing: true, muted: true, currentTime: 13 });
  // Moves the player away from the requested place: showing the same video must keep it at 20 and
  // not seek back to 13.
  player().currentTime = 20;
  await show({ visible: true });
  expect(player()).toMatchObject({ playing: true, muted: false, currentTime: 20 });

  const closed = jest.fn();
  globalEvents.on(USE_VIDEOPLAYERSIBLING_EVENT_CLOSE, closed);
  press('退出全屏');
  // The player counts in seconds, the event in milliseconds. `warm` stays true, so the video plays
  // on, muted, after the close.
  const left = { src: 'http://film', currentPosition: 20_000, warm: true, visible: false };
  expect(closed.mock.calls).toEqual([[left]]);
  expect(player()).toMatchObject({ playing: true, muted: true });
});

test('its controls choose the place, the rate and the sound', async () => {
  render(<VideoPlayerSibling />);
  await show({ visible: true });
  const slider = screen.getByRole('slider');
  expect(slider).toHaveAccessibilityValue({ now: 0 });
  // Just short of the one-minute end: the clock rounds down to 00:59 beside a total of 01:00, yet
  // pausing here offers a replay, and playing starts from 0.
  player().currentTime = 59.999;
  await wait(500);
  expect(screen.getByText('00:59')).toBeOnTheScreen();
  expect(screen.getByText('01:00')).toBeOnTheScreen();

  expect(screen.queryByLabelText('重播')).toBeNull();
  press('暂停');
  expect(screen.getByLabelText('重播')).toBeOnTheScreen();
  press('播放');
  expect(player()).toMatchObject({ playing: true, currentTime: 0 });

  // The slider needs its width first: 50 of 200 is a quarter, which is 15 seconds of the minute.
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(slider, 'responderMove', { nativeEvent: { locationX: 50 } });
  expect(player().currentTime).toBe(MINUTE / 4);

  press('静音');
  press('倍速');
  fireEvent.press(screen.getByText('1.5 倍速'));
  expect(player()).toMatchObject({ muted: true, playbackRate: 1.5 });
  expect(screen.getByText('1.5 倍速')).toHaveStyle({ color: 'yellow' });
  // The list of rates closes itself within this time after a choice.
  await wait(500);
  expect(screen.queryByText('1.5 倍速')).toBeNull();
});
