/*
 * Finds the member's place and keeps it in the phone's storage for half an hour. `userPosition`
 * answers from there while it can; otherwise `locate` asks the phone for coordinates and the
 * server for their address.
 */
import { addHours, serverNow, timeLeft } from '@/blocks/shared/values/server-time';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

interface Place {
  address: string;
  ad_info: Record<'province' | 'city' | 'district' | 'adcode', string>;
}

/** As the phone keeps it. */
interface StoredPosition {
  type: 'xposition';
  time: string;
  /** The city. */
  name: string;
  /** Both, with a comma between them. */
  longitude_latitude: string;
  longitude: number;
  latitude: number;
  address: string;
  province: string;
  city: string;
  district: string;
  adcode: string;
}

const KEY = 'position';

/** Where the member is. The phone is asked again after half an hour; nothing when it does not tell. */
export async function userPosition(p: ZovurVuqProxy): Promise<StoredPosition | undefined> {
  const stored = (await p.getStorage(KEY)) as StoredPosition | null;
  // A missing coordinate would have become the word "undefined" in this text, so such an entry is
  // passed over and replaced.
  if (stored && !stored.longitude_latitude.includes('undefined')) {
    // Stored at 12:00, it serves up to and including 12:30.
    if (timeLeft(addHours(stored.time, 0.5)) >= 0) return stored;
    // Cleared before asking, so that a failed attempt leaves no outdated place behind.
    await p.setStorage(KEY, null);
  }
  const found = await locate(p);
  if (found) await p.setStorage(KEY, found);
  return found;
}

async function locate(p: ZovurVuqProxy): Promise<StoredPosition | undefined> {
  const position = await p.getLocation({ type: 'gcj02' });
  // Without coordinates there is nothing to look up, so the server is not asked.
  if (!('latitude' in position)) return undefined;
  const { latitude, longitude } = position;
  const { data } = await p.fetch<Reply & { object?: Place }>('post/ptools_lbs/gcoder_verbose', {
    location: [latitude, longitude],
  });
  if (!data.object) return undefined;
  const { address, ad_info } = data.object;
  const { province, city, district, adcode } = ad_info;
  return {
    type: 'xposition',
    time: serverNow(),
    name: city,
    longitude_latitude: `${longitude},${latitude}`,
    longitude,
    latitude,
    address,
    province,
    city,
    district,
    adcode,
  };
}
