/*
 * Turns pages with hand-fired native events and faked timers, as no real pager moves under Jest.
 * After a new `index` the test itself fires the `pageSelected` that the platform would send. For
 * touches the order of start, cancel and scroll state matters, since each can change whether the
 * pages are held.
 */
import '@/toolkit/views/jest-setup';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Pager } from '@/toolkit/views/pager';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

/**
 * The event climbs from the text to the nearest ancestor that handles it. Page 'one' serves
 * because it is drawn from the start and stays.
 */
const swipeTo = (position: number) =>
  fireEvent(screen.getByText('one'), 'pageSelected', { nativeEvent: { position } });
const at = (current: number) => [{ detail: { current } }];

test('a pager reports each change of page once and draws a page when it first comes into sight', () => {
  const onChange = jest.fn();
  const show = (index: number) => (
    <Pager index={index} onChange={onChange}>
      <Txt>one</Txt>
      <Txt>two</Txt>
      <Txt>three</Txt>
    </Pager>
  );
  const { rerender } = render(show(0));
  swipeTo(0);
  expect(onChange).not.toHaveBeenCalled();
  rerender(show(2));
  swipeTo(2);
  // The jump from 0 to 2 passed over page 1, which was never in sight and so is not drawn yet.
  expect(screen.queryByText('two')).toBeNull();
  expect(screen.getByText('three')).toBeOnTheScreen();
  swipeTo(1);
  // The owner follows the swipe with the same index; this must not count as a second change.
  rerender(show(1));
  expect(onChange.mock.calls).toEqual([at(2), at(1)]);
});

test('a swiper plays by itself, but not under a finger, and begins again after the last item', () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  render(
    <Swiper
      data={['one', 'two']}
      renderItem={(text) => <Txt key={text}>{text}</Txt>}
      autoplayDelay={3}
      loop
      onChange={onChange}
    />,
  );
  const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  wait(3);
  fireEvent(screen.getByText('one'), 'touchStart');
  wait(10);
  expect(onChange.mock.calls).toEqual([at(1)]);
  fireEvent(screen.getByText('one'), 'touchEnd');
  wait(3);
  expect(onChange.mock.calls).toEqual([at(1), at(0)]);
  // The page takes the finger over to scroll.
  fireEvent(screen.getByText('one'), 'touchStart');
  fireEvent(screen.getByText('one'), 'touchCancel');
  wait(3);
  expect(onChange.mock.calls).toEqual([at(1), at(0), at(1)]);
  // The pages themselves take it over to be swiped.
  const swipe = (pageScrollState: string) =>
    fireEvent(screen.getByText('one'), 'pageScrollStateChanged', { nativeEvent: { pageScrollState } });
  fireEvent(screen.getByText('one'), 'touchStart');
  fireEvent(screen.getByText('one'), 'touchCancel');
  // The cancel alone would let it play on, as above; 'dragging' renews the hold, so ten seconds
  // bring no turn.
  swipe('dragging');
  wait(10);
  expect(onChange).toHaveBeenCalledTimes(3);
  swipe('settling');
  wait(3);
  expect(onChange).toHaveBeenCalledTimes(4);
});
