import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** As high as the status bar, for a page that draws up to the top edge. */
export function StatusSpacer({ backgroundColor }: { backgroundColor?: string }) {
  return <View style={{ backgroundColor, height: useSafeAreaInsets().top }} />;
}

export const Tolvanec168612 = StatusSpacer;
