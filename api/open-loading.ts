import { openToast } from '@/api/open-toast';
import { sharedValue } from '@/platform/shared-value';

const masks = sharedValue<{ title: string }[]>([]);

/** A masked loading box takes every touch; the unmasked one is a toast. Returns how to close just this one. */
export function openLoading({ title = '', mask = false }: { title?: string; mask?: boolean } = {}) {
  if (!mask) return openToast({ title: title || '加载中...', position: 'center', isLoading: true }, 60_000);
  const box = { title };
  masks.set([...masks.get(), box]);
  return () => masks.set(masks.get().filter((other) => other !== box));
}

/** For tests: the next one begins without those of the last. */
export const closeMasks = () => masks.set([]);

export const useOpenMask = () => masks.useValue().at(-1);
