import type { Store } from '@/records/store';

/** Sent by each application, which asks for no point on the map. */
export const UNKNOWN_POSITION = '121.475461,31.228379';

/** Where a store is, if that is known. */
export function pointOf({ position }: Store) {
  const [longitude, latitude] = (position ?? '').split(',').map(Number.parseFloat);
  if (position === UNKNOWN_POSITION || !longitude || !latitude) return undefined;
  return { longitude, latitude };
}
