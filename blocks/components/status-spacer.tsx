import { View } from 'react-native';

import { getScreenInfo } from '@/api/filters';

/** As high as the status bar, for a page that draws up to the top edge. */
export function StatusSpacer({ backgroundColor }: { backgroundColor?: string }) {
  return <View style={{ backgroundColor, height: getScreenInfo().statusBarHeight }} />;
}

export const Tolvanec168612 = StatusSpacer;
