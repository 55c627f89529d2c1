/*
 * Checks with fake timers how long the mark lasts when two dialogs overlap.
 */
import { duringOwnDialog, isOwnDialogOpen } from '@/platform/own-dialog';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the mark outlasts the last dialog by half a second, also when one fails', async () => {
  let closeFirst = () => {};
  const first = duringOwnDialog(() => new Promise<void>((resolve) => (closeFirst = resolve)));
  await expect(duringOwnDialog(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused');
  // The failed dialog's half second is long over; the first one, still open, keeps the count above
  // zero.
  jest.advanceTimersByTime(5000);
  expect(isOwnDialogOpen()).toBe(true);

  closeFirst();
  await first;
  jest.advanceTimersByTime(400);
  expect(isOwnDialogOpen()).toBe(true);
  jest.advanceTimersByTime(200);
  expect(isOwnDialogOpen()).toBe(false);
});
