import { View } from 'react-native';

import { getScreenInfo } from '@/api/filters';

/** Keeps what stands above it clear of the phone's own bar at the bottom. */
export function Tolvanec168613({ backgroundColor }: { backgroundColor?: string }) {
  return <View style={{ backgroundColor, height: getScreenInfo().safeAreaHeight }} />;
}

export const Tolvanec3699 = Tolvanec168613;
