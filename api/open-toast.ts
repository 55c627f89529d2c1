import { useSyncExternalStore } from 'react';

import { Emitter } from '@/page-runtime/emitter';

interface Toast {
  title: string;
  /** Anything but "center" and "top" is the bottom. */
  position: string;
}

const changes = new Emitter<{ change: [] }>();
let open: Toast | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function set(toast?: Toast) {
  clearTimeout(timer);
  open = toast;
  changes.emit('change');
}

/** One toast at a time: a new one takes the place of the last. Returns how to close just this one. */
export function openToast(toast: Toast, duration: number) {
  const close = () => {
    if (open === toast) set();
  };
  set(toast);
  timer = setTimeout(close, duration);
  return close;
}

export const closeToast = () => set();

function subscribe(redraw: () => void) {
  changes.on('change', redraw);
  return () => changes.removeListener('change', redraw);
}

export const useOpenToast = () => useSyncExternalStore(subscribe, () => open);
