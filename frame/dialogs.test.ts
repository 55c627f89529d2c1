/*
 * Gives two pages one shared list of loading titles, begins work on the first, leaves it, begins
 * work on the second, and only then lets the first end.
 */
import { withLoading } from '@/frame/dialogs';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

test('what a page still waits for after it was left does not hide that the next one loads', async () => {
  const shown: string[] = [];
  const page = (name: string) => {
    let leave = () => {};
    const p = {
      showLoading: async () => shown.push(name),
      // Empties the whole list, whichever page a title came from, so a call on behalf of the first
      // page would also take away 'second'.
      hideLoading: () => shown.splice(0),
      onLeave: (listener: () => void) => {
        leave = listener;
        return () => {};
      },
    };
    return { p: p as unknown as ZovurVuqProxy, leave: () => leave() };
  };
  const first = page('first');
  const second = page('second');
  let end = () => {};
  const waiting = withLoading(first.p, () => new Promise<void>((resolve) => (end = resolve)));
  await Promise.resolve();
  first.leave();
  expect(shown).toEqual([]);
  void withLoading(second.p, () => new Promise(() => {}));
  end();
  await waiting;
  expect(shown).toEqual(['second']);
});
