/*
 * Renders the toast host on a fake clock and checks which titles are on screen as time passes and
 * as loading ends.
 */
import { act, render, screen } from '@testing-library/react-native';

import { openLoading } from '@/api/open-loading';
import { ToastHost } from '@/api/overlays/toast';
import { hideAllToast, showToast } from '@/api/ui-operations';

beforeEach(() => {
  jest.useFakeTimers();
  render(<ToastHost />);
});
afterEach(() => jest.useRealTimers());

const shown = () => ['一', '二', '加载中...', '保存成功'].filter((title) => screen.queryByText(title));
const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('a toast takes the place of the last one and keeps its own time', () => {
  act(() => void showToast({ title: '一', duration: 1000 }));
  after(900);
  act(() => void showToast({ title: '二' }));
  // The first toast would have ended at 1000 ms. The second came at 900 ms, is still up at 2300
  // and gone at 2400, so it lasts 1500 ms at most.
  after(1400);
  expect(shown()).toEqual(['二']);
  after(100);
  expect(shown()).toEqual([]);
});

test('the end of loading hides its own toast only', () => {
  let closeLoading = () => {};
  act(() => void (closeLoading = openLoading()));
  after(59_000);
  expect(shown()).toEqual(['加载中...']);
  act(() => closeLoading());
  expect(shown()).toEqual([]);

  // The new toast has replaced the loading one before loading closes, so closing must leave it
  // alone.
  act(() => {
    closeLoading = openLoading();
    showToast({ title: '保存成功' });
    closeLoading();
  });
  expect(shown()).toEqual(['保存成功']);
  act(hideAllToast);
  expect(shown()).toEqual([]);
});
