import { sharedValue } from '@/platform/shared-value';

interface Toast {
  title: string;
  /** Anything but "center" and "top" is the bottom. */
  position: string;
  /** Says only that something runs: a loading box with a mask says so, too, and takes its place. */
  isLoading?: boolean;
}

const open = sharedValue<Toast | undefined>(undefined);
let timer: ReturnType<typeof setTimeout> | undefined;

function set(toast?: Toast) {
  clearTimeout(timer);
  open.set(toast);
}

/** One toast at a time: a new one takes the place of the last. Returns how to close just this one. */
export function openToast(toast: Toast, duration: number) {
  const close = () => {
    if (open.get() === toast) set();
  };
  set(toast);
  timer = setTimeout(close, duration);
  return close;
}

export const closeToast = () => set();

export const useOpenToast = open.useValue;
