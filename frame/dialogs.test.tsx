/*
 * Runs `withLoading` with the loading and toast hosts mounted and reads from the rendered text
 * which boxes stand. `load` begins work on a page of its own and hands back how to leave that page
 * and how to end the work, so that runs can overlap and close in another order.
 */
import { act, render, screen } from '@testing-library/react-native';

import { LoadingSibling } from '@/api/overlays/loading';
import { ToastHost } from '@/api/overlays/toast';
import { withLoading } from '@/frame/dialogs';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Something that runs on a page of its own until it is ended. */
function load(title: string, mask = false, isInSight = true) {
  const steps = { leave: () => {}, end: () => {} };
  const p = {
    isFocused: () => isInSight,
    onLeave: (listener: () => void) => {
      steps.leave = listener;
      return () => {};
    },
  } as unknown as ZovurVuqProxy;
  const run = (say: (title: string) => void) => {
    // `withLoading` has already opened a box without a title; this replaces it.
    say(title);
    return new Promise<void>((resolve) => (steps.end = resolve));
  };
  act(() => void withLoading(p, run, { mask }));
  return steps;
}

const shown = () => ['提交', '读取', '查找', '下一页'].filter((title) => screen.queryByText(title));

test('each loading box is closed by its own end, or when its page is left', async () => {
  render(
    <>
      <LoadingSibling />
      <ToastHost />
    </>,
  );
  const order = load('提交', true);
  const refresh = load('读取');
  await act(async () => refresh.end());
  expect(shown()).toEqual(['提交']);
  const search = load('查找');
  // It would lie over the box with the mask.
  expect(shown()).toEqual(['提交']);
  act(order.leave);
  expect(shown()).toEqual(['查找']);
  await act(async () => search.end());
  expect(shown()).toEqual([]);
  load('下一页', true);
  // This box was closed when its page was left, so the second close must not take away the box of
  // the next page.
  await act(async () => order.end());
  expect(shown()).toEqual(['下一页']);
  // Begun by a page that was left before.
  load('提交', true, false);
  expect(shown()).toEqual(['下一页']);
});
