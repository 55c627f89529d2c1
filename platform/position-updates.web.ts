import type { LocationObject } from 'expo-location';

import type { OnPositions, Updates } from '@/platform/position-updates';

export async function watchPosition(onPosition: (position: LocationObject) => void): Promise<Updates> {
  const { geolocation } = navigator;
  const id = geolocation.watchPosition(
    // Its fields are none of its own, so copies of it would be empty.
    (position) => onPosition(position.toJSON() as LocationObject),
    (error) => console.warn('watchPosition', error.code, error.message),
    { enableHighAccuracy: true },
  );
  return { remove: () => geolocation.clearWatch(id) };
}

/** Goes on for as long as the page is open. */
export const watchInBackground = (listener: OnPositions) => watchPosition((position) => listener([position]));
