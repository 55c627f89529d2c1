/*
 * Tests the whole feed, from pager to tap layer, with fake players and fake timers. The helpers
 * read from the mounted VideoViews which videos are loaded and which play, and send touches
 * straight to the tap layer. The actions raised are collected by onAction, whose undo functions
 * one test calls later. Time moves only through wait, so gaps between touches are exact.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VideoView } from 'expo-video';
import type { ComponentProps } from 'react';
import { Animated } from 'react-native';
import PagerView from 'react-native-pager-view';

import { TolvanecShortVideo, type ShortVideoAction } from '@/blocks/components/short-video';
import { followAppState } from '@/testing/app-state';
import { renderInPage } from '@/testing/in-page';

import { sampleVideos } from './short-video-samples';

// Jest lifts this call above the imports, so the fake is fetched by require inside the factory.
jest.mock('expo-video', () => require('@/testing/fake-video'));

const items = sampleVideos.slice(0, 12).map((item, i) => ({ ...item, video: `http://${i}` }));
const onAction = jest.fn<void, [ShortVideoAction]>();
const actions = () => onAction.mock.calls.map(([{ detail }]) => `${detail.action} ${detail.item.id}`);

const feed = (props: ComponentProps<typeof TolvanecShortVideo> = {}, isFocused = true) => {
  // Stands in for the navigator, so that a test can say whether the screen is in focus.
  const screenAround = { isFocused: () => isFocused, addListener: () => () => {} };
  return (
    <NavigationContext value={screenAround as never}>
      <TolvanecShortVideo items={items} onAction={onAction} {...props} />
    </NavigationContext>
  );
};

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const turnTo = (position: number) => {
  fireEvent(screen.UNSAFE_getByType(PagerView), 'pageSelected', { nativeEvent: { position } });
  // Runs the timers without delay, after which newly drawn pages make their players.
  wait(0);
};

const players = () =>
  screen
    .UNSAFE_queryAllByType(VideoView)
    .map(({ props }) => props.player as { source: string; playing: boolean });
const loaded = () => players().map(({ source }) => Number(source.slice(7)));
const playing = () =>
  players()
    .filter((player) => player.playing)
    .map(({ source }) => Number(source.slice(7)));

/**
 * The first page mounted, which is video 0 as long as the feed stands at the start.
 */
const layer = () => screen.getAllByLabelText('视频')[0]!;
const touch = () => fireEvent(layer(), 'responderGrant');
const lift = () =>
  fireEvent(layer(), 'responderRelease', { nativeEvent: { locationX: 100, locationY: 300 } });
const tap = () => {
  touch();
  wait(50);
  lift();
};

beforeEach(() => {
  jest.useFakeTimers();
  onAction.mockClear();
});
afterEach(() => jest.useRealTimers());

// At 0 there is nothing before, so 0 to 3 load; at 5 it is 2 to 8. Freezing keeps 5 alone and
// pauses it, while losing focus pauses it too.
test('only the video in sight plays, with three more loaded on each side', () => {
  renderInPage(feed());
  wait(0);
  expect([loaded(), playing()]).toEqual([[0, 1, 2, 3], [0]]);
  turnTo(5);
  expect([loaded(), playing()]).toEqual([[2, 3, 4, 5, 6, 7, 8], [5]]);

  screen.rerender(feed({ freeze: true }));
  expect([loaded(), playing()]).toEqual([[5], []]);
  screen.rerender(feed({}, false));
  expect(playing()).toEqual([]);
  screen.rerender(feed());
  expect(playing()).toEqual([5]);
});

test('in another app no video plays; back here the one in sight does, unless the member had paused it', () => {
  const appGoes = followAppState();
  renderInPage(feed());
  wait(0);
  appGoes('background');
  expect(playing()).toEqual([]);
  appGoes('active');
  expect(playing()).toEqual([0]);

  tap();
  // The touch began 50 ms before the lift, so the pause comes 150 ms into this wait.
  wait(200);
  appGoes('background');
  appGoes('active');
  expect(playing()).toEqual([]);
});

test('a tap pauses, and two of them like the video once', () => {
  renderInPage(feed());
  wait(0);
  tap();
  wait(200);
  expect(playing()).toEqual([]);
  // This touch starts 250 ms after the one before, too late for a pair, so it plays the video
  // again.
  tap();
  wait(200);
  expect(playing()).toEqual([0]);

  // Animations end at once in tests; hearts fly for a while.
  const landings: (() => void)[] = [];
  // Keeps the end of each flight in landings instead of running it, so the hearts stay until the
  // test lets them land.
  const fly = (land: (end: object) => void) => landings.push(() => land({ finished: true }));
  jest.spyOn(Animated, 'sequence').mockReturnValue({ start: fly, stop() {}, reset() {} } as never);
  for (const hearts of [1, 2]) {
    // The touches start 150 ms apart and make a pair; the 2000 ms afterwards keep the next round
    // from joining it. In the second round the video is already liked, so a heart rises but no
    // action follows.
    tap();
    wait(100);
    tap();
    wait(2000);
    expect(screen.getAllByTestId('heart')).toHaveLength(hearts);
    expect(playing()).toEqual([0]);
    expect(actions()).toEqual(['like 1000']);
    // One 1001 is video 0 with its new like, the other the stored count of video 1.
    expect(screen.getAllByText('1001')).toHaveLength(2);
  }
  act(() => landings[0]!());
  expect(screen.getAllByTestId('heart')).toHaveLength(1);
});

test('touches that turn the page neither pause nor like', () => {
  renderInPage(feed());
  wait(0);
  for (const held of [50, 300]) {
    touch();
    wait(held);
    // The pager takes the touch over, so there is no release and tap does not run.
    fireEvent(layer(), 'responderTerminate');
    wait(50);
  }
  tap();
  // The last tap is still waiting its 200 ms, so the video plays on; an earlier touch that counted
  // as a tap would have paused it.
  expect(playing()).toEqual([0]);
  expect(screen.queryByTestId('heart')).toBeNull();
});

test('a video without its author or the marks of the member shows the rest', () => {
  // Undefined marks count as not given, so the count starts at 1000 + 0 - 0.
  const missing = { siteuser_id__toone: null, _is_siteuser_like: undefined, _is_siteuser_star: undefined };
  renderInPage(feed({ items: [{ ...items[0]!, ...missing }] }));
  expect(screen.getByText('1000')).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('赞'));
  expect(screen.getByText('1001')).toBeOnTheScreen();
});

test('what the server refuses is taken back, also when the page has gone meanwhile', () => {
  renderInPage(feed({ items: items.map((item) => ({ ...item, _is_siteuser_star: true, stars_count: 70 })) }));
  const press = (name: string) => fireEvent.press(screen.getAllByLabelText(name)[0]!);
  const badges = () => screen.getAllByLabelText('关注').length;
  press('赞');
  press('收藏');
  press('关注');
  expect(actions()).toEqual(['like 1000', 'cancel_star 1000', 'follow 1000']);
  // Pages 0 to 3 are mounted: 1001 shows on videos 0 and 1, 69 on video 0, and three of the four
  // follow badges are left.
  expect([screen.getAllByText('1001').length, screen.getAllByText('69').length, badges()]).toEqual([2, 1, 3]);

  // At 8 the pages 5 to 11 are mounted and page 0 is gone. The undo still works because the
  // reactions are kept by the feed, not by the page.
  turnTo(8);
  act(() => onAction.mock.calls.forEach(([{ undo }]) => undo()));
  turnTo(0);
  expect([screen.getAllByText('1001').length, screen.queryByText('69'), badges()]).toEqual([1, null, 4]);
});
