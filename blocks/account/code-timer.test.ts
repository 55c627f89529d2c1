/*
 * Runs the timer's actions in a real page store, without drawing a screen, and judges them by the
 * text of the button alone. Each test opens a page in a chosen state, dispatches the moments of
 * its life by name and moves a fake clock between the checks.
 */
import { codeText, codeTimer, codeTimerState, type CodeTimerState } from './code-timer';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import type { Action } from '@/runtime/store';

// A full minute of countdown then passes at once, and no step depends on the speed of the machine.
jest.useFakeTimers();

/** A page with nothing but the button; `loads` is what its shows wait for. */
function openPage(state: CodeTimerState, loads = Promise.resolve()) {
  const p = new ZovurVuqProxy({ type: '0' });
  const actions = {
    // The copy keeps whatever the store does to its state away from `codeTimerState`, which the
    // tests share.
    onCreateState: () => ({ ...state }),
    ...codeTimer(p, {
      onShow: () => loads,
      mobile: () => '13800000001',
      badMobile: '',
      send: async () => ({ data: { status: 'success' } }),
      failed: '',
    }),
  };
  const store = p._buildTolvaneComponent({ actions: actions as unknown as Record<string, Action> });
  return {
    does: (moment: string) => store.dispatch(moment),
    // Even 0 seconds are of use: the asynchronous advance also lets pending promises go on before
    // the text is read.
    after: async (seconds: number) => {
      await jest.advanceTimersByTimeAsync(seconds * 1000);
      return codeText(store.state as unknown as CodeTimerState, String);
    },
  };
}

test('the button counts from 60 to 1, and can then send again', async () => {
  const page = openPage(codeTimerState);
  await page.does('onShow');
  // A show dispatches a step here too, but without `sending` it ends at once and sets no timer.
  expect(await page.after(5)).toBe('发送验证码');
  await page.does('sendCode');
  expect(await page.after(0)).toBe('验证码(60)');
  // After 59 steps 1 is left; the next step does not show 0 but returns to the start.
  expect(await page.after(59)).toBe('验证码(1)');
  expect(await page.after(1)).toBe('发送验证码');
});

test('the countdown stands still in the background, and takes a step at the return', async () => {
  // The show itself takes a step, so 41 reads 40 before any time has passed.
  const page = openPage({ sending: true, timeout: 41 });
  await page.does('onShow');
  expect(await page.after(0)).toBe('验证码(40)');
  await page.does('onHide');
  expect(await page.after(30)).toBe('验证码(40)');
  await page.does('onShow');
  expect(await page.after(0)).toBe('验证码(39)');
  expect(await page.after(1)).toBe('验证码(38)');
  // The return from a page above, which has stopped nothing.
  await page.does('onShow');
  // The step at the return replaces the pending timer. Were both to run, the two seconds that
  // follow would take more than two off 37.
  expect(await page.after(0)).toBe('验证码(37)');
  expect(await page.after(2)).toBe('验证码(35)');
});

test('a page that was left during its loads counts nothing', async () => {
  let loaded = () => {};
  // The load stays open until the test calls `loaded`, so that the page can be hidden in between.
  const page = openPage({ sending: true, timeout: 40 }, new Promise((resolve) => (loaded = resolve)));
  const shown = page.does('onShow');
  await page.does('onHide');
  loaded();
  await shown;
  expect(await page.after(5)).toBe('验证码(40)');
});
