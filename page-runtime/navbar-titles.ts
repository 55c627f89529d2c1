import { useSyncExternalStore } from 'react';
import { Emitter } from '@/page-runtime/emitter';

const changes = new Emitter();
let titles: Readonly<Record<string, string | null>> = {};

/** Null takes the title back. */
export function setNavbarTitle({ key, value }: { key: string; value: string | null }) {
  titles = { ...titles, [key]: value };
  changes.emit('change');
}

function subscribe(onChange: () => void) {
  changes.on('change', onChange);
  return () => changes.removeListener('change', onChange);
}

/** Titles that pages gave themselves, by key. */
export const useNavbarTitles = () => useSyncExternalStore(subscribe, () => titles);
