/*
 * Checks three displays that change over time: a countdown, a parcel's steps and a progress bar.
 * The countdown runs on a fake clock, the parcel tests prepare replies and count requests, and the
 * progress bar is driven by hand-made layout and touch events.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { Countdown } from '@/blocks/components/countdown';
import { ParcelTrace } from '@/blocks/components/parcel-trace';
import { ProgressBar } from '@/blocks/components/progress-bar';
import { renderInPage } from '@/testing/in-page';
import { freshStart, nextReply, requestsFor } from '@/testing/stand-in';

describe('a countdown', () => {
  // Noon UTC is 20:00 in China, the moment from which the table below counts.
  beforeEach(() => jest.useFakeTimers({ now: Date.parse('2024-12-09T12:00:00Z') }));
  afterEach(() => jest.useRealTimers());

  // Dates are read as Chinese time even with a trailing Z: 21:00Z is one hour away, not nine.
  // Fractions of a second are dropped, so 23:59:59.999 shows 59 seconds. Days and hours are left
  // out while they lead with zero, and a past or empty date shows zero.
  test.each([
    ['2024-12-10T21:01:01.000', '01天01时01分01秒'],
    ['2024-12-10T20:00:00', '01天00时00分00秒'],
    ['2024-12-10T19:59:59.999', '23时59分59秒'],
    ['2024-12-09T21:00:00.000Z', '01时00分00秒'],
    ['2024-12-09T20:59:59.05', '59分59秒'],
    ['2025-04-08T20:00:00.123456', '120天00时00分00秒'],
    ['2024-12-09T19:00:00.000', '00分00秒'],
    ['', '00分00秒'],
  ])('at 20:00 in China, to %s: %s', (date, shown) => {
    renderInPage(<Countdown date={date} />);
    expect(screen.root).toHaveTextContent(shown);
  });

  test('goes on every second, until it leaves the screen', () => {
    renderInPage(<Countdown date="2024-12-09T20:00:02" prefix="剩" minuteSurfix="m" secondSurfix="s" />);
    act(() => jest.advanceTimersByTime(1000));
    expect(screen.root).toHaveTextContent('剩00m01s');
    // Five seconds go well past the one that is left, so this shows that the count stops at zero.
    act(() => jest.advanceTimersByTime(5000));
    expect(screen.root).toHaveTextContent('剩00m00s');
    screen.unmount();
    // A timer left behind after unmounting would be counted here.
    expect(jest.getTimerCount()).toBe(0);
  });
});

describe('a parcel', () => {
  const onUpdate = jest.fn();
  beforeEach(async () => {
    onUpdate.mockClear();
    await freshStart();
  });
  // Lists the bodies of the look-up requests, so an empty array proves that none was sent.
  const lookUps = () => requestsFor('orderdelivery/get_trace_by_tracking_number');

  test('whose way is known needs no look-up', async () => {
    const step = { AcceptTime: '2026-03-02 20:15:33', AcceptStation: '已到达' };
    const trace = [step, { ...step, AcceptStation: '已发出' }];
    renderInPage(<ParcelTrace trace={trace} code="YTO" number="YT1" onUpdate={onUpdate} />);
    expect(await screen.findByText('已发出')).toBeOnTheScreen();
    // One call with the very steps that were passed in: known steps are reported too.
    expect(onUpdate.mock.calls).toEqual([[trace]]);
    expect(await lookUps()).toEqual([]);
  });

  test('is looked up by its number', async () => {
    // An empty trace counts as unknown and leads to a request.
    renderInPage(<ParcelTrace trace={[]} code="YTO" number="YT1" mobile="" onUpdate={onUpdate} />);
    expect(await screen.findByText(/已签收/)).toBeOnTheScreen();
    expect(onUpdate).toHaveBeenCalledTimes(1);
    expect(await lookUps()).toEqual([{ expresscompany_code: 'YTO', tracking_number: 'YT1', mobile: '' }]);
  });

  // An error, an empty list and null must look alike to the caller: one report, holding an empty
  // list.
  test.each([{ status: 'error' }, { trace: [] }, { trace: null }])('of which %j is known', async (reply) => {
    await nextReply({ of: 'orderdelivery/get_trace_by_tracking_number', reply });
    renderInPage(<ParcelTrace code="YTO" number="YT1" onUpdate={onUpdate} />);
    expect(await screen.findByText('暂无物流信息(YTO-YT1)')).toBeOnTheScreen();
    expect(onUpdate.mock.calls).toEqual([[[]]]);
  });
});

test('a progress bar follows the finger, and reports where it ends', () => {
  const onProgress = jest.fn();
  const show = (progress: number) => <ProgressBar currentProgress={progress} onProgress={onProgress} />;
  const { rerender } = renderInPage(show(0.2));
  const bar = screen.getByRole('slider');
  const at = (locationX: number) => ({ nativeEvent: { locationX } });
  // The bar divides touches by its measured width, which stays 0 until a layout event arrives.
  fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 300 } } });

  fireEvent(bar, 'responderRelease', at(100));
  // A move shifts the bar to 150 / 300, or 50 percent, but adds no report; the only call is still
  // the release at 100 / 300.
  fireEvent(bar, 'responderMove', at(150));
  expect(bar).toHaveAccessibilityValue({ now: 50 });
  expect(onProgress.mock.calls).toEqual([[1 / 3]]);
  // Beyond the right edge, 320 / 300 is cut down to 1.
  fireEvent(bar, 'responderRelease', at(320));
  expect(onProgress).toHaveBeenLastCalledWith(1);

  // The same 0.2 as before is no new value, so the bar stays where the finger left it. Only the
  // change to 0.3 moves it.
  rerender(show(0.2));
  expect(bar).toHaveAccessibilityValue({ now: 100 });
  rerender(show(0.3));
  expect(bar).toHaveAccessibilityValue({ now: 30 });

  // Without a listener a release must still move the bar.
  rerender(<ProgressBar currentProgress={0.3} />);
  fireEvent(bar, 'responderRelease', at(150));
  expect(bar).toHaveAccessibilityValue({ now: 50 });
});
