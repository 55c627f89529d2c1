import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Keeps what stands above it clear of the phone's own bar at the bottom. */
export function BottomSpacer({ backgroundColor }: { backgroundColor?: string }) {
  return <View style={{ backgroundColor, height: useSafeAreaInsets().bottom }} />;
}

export const Tolvanec3699 = BottomSpacer;

export const Tolvanec168613 = BottomSpacer;
