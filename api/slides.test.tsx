/*
 * Drives the slides through `ModalManager` and reads the result from the rendered host, lowest
 * slide first. Titles stand in 「」 so that they can be told from button labels. Fake timers keep a
 * toast in place until a test moves the clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { ModalManager, ModalSlideHost } from '@/api/slides';

// The host has to be mounted before a step runs, since it learns of slides only by events.
beforeEach(() => {
  jest.useFakeTimers();
  render(<ModalSlideHost />);
});
afterEach(() => jest.useRealTimers());

/** The titles from the lowest slide to the highest. */
const titles = () => JSON.stringify(screen.toJSON()).match(/「.+?」/g) ?? [];
const run = (...steps: (() => void)[]) => act(() => steps.forEach((step) => step()));
const { showLoading, showToast, showModal, showShare, hideLoading, hideToast, hideShare } = ModalManager;

test('the only share sheet lies over what is shown later', () => {
  run(
    () => showShare({ title: '「旧分享」' }),
    () => showLoading({ title: '「加载」' }),
    () => showShare({ title: '「分享」' }),
    () => showToast({ title: '「提示」' }),
  );
  // The second sheet has replaced the first, and the toast shown after it was put beneath it.
  expect(titles()).toEqual(['「加载」', '「提示」', '「分享」']);
});

test('hiding takes the latest toast, but every loading box', () => {
  run(
    () => showToast({ title: '「一」', duration: 0 }),
    () => showToast({ title: '「二」' }),
    () => showLoading({ title: '「三」' }),
    () => showLoading({ title: '「四」' }),
    hideToast,
    hideLoading,
    hideShare,
  );
  // 「二」 goes as the latest toast and both loading boxes go together. `hideShare` finds nothing and
  // changes nothing.
  expect(titles()).toEqual(['「一」']);
});

test('a toast ends by its own timer', () => {
  run(
    () => showToast({ title: '「短」' }),
    () => showToast({ title: '「长」', duration: 2000 }),
  );
  // After 1000 ms the default duration is over, while the other toast has 1000 ms left.
  act(() => jest.advanceTimersByTime(1000));
  expect(titles()).toEqual(['「长」']);
});

test.each([
  [false, 0],
  [true, 1],
])('a tap closes a loading box (mask %s)', (mask, left) => {
  run(() => showLoading({ title: '「加载」', mask }));
  fireEvent.press(screen.getByText('「加载」'));
  expect(titles()).toHaveLength(left);
});

test('a modal closes and answers its button', () => {
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  run(() => showModal({ title: '「删除？」', onConfirm, onCancel }));
  // This tap lands beside the buttons and must not close the modal, or the next line would find no
  // button.
  fireEvent.press(screen.getByText('「删除？」'));
  fireEvent.press(screen.getByText('确定'));
  expect(titles()).toEqual([]);
  expect([onConfirm.mock.calls.length, onCancel.mock.calls.length]).toEqual([1, 0]);
});

test('a share item is reported and the sheet stays until a tap beside it', () => {
  const onSelect = jest.fn();
  const items = [
    { icon: '', name: '微信' },
    { icon: '', name: '微博' },
  ];
  run(() => showShare({ title: '「分享」', items, onSelect }));
  fireEvent.press(screen.getByText('微博'));
  expect(onSelect).toHaveBeenCalledWith({ index: 1, item: items[1] });
  // The title is no button, so a tap on it counts as one beside the choices.
  fireEvent.press(screen.getByText('「分享」'));
  expect(titles()).toEqual([]);
});
