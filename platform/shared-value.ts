import { useSyncExternalStore } from 'react';

/** A value that outlives all components. Those that take it by `useValue` are drawn anew whenever it is set. */
export function sharedValue<T>(value: T) {
  const followers = new Set<() => void>();
  const follow = (redraw: () => void) => {
    followers.add(redraw);
    return () => followers.delete(redraw);
  };
  return {
    get: () => value,
    set(next: T) {
      value = next;
      for (const redraw of followers) redraw();
    },
    useValue: () => useSyncExternalStore(follow, () => value),
  };
}
