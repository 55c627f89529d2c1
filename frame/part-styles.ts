import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import type { Pm } from '@/runtime/resize';

export type Styles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * The styles of a part that stands in a screen: `const useStyles = partStyles((pm) => ({ … }))` beside it, and in it
 * `const s = useStyles()`. They are made once for each scale, so that all rows of a list draw with the same ones.
 */
export function partStyles<Y extends Styles>(create: (pm: Pm) => Y) {
  const made = new Map<number, Y>();
  return () => {
    const { pm } = usePage();
    const scale = pm(1);
    const styles = made.get(scale) ?? StyleSheet.create(create(pm));
    made.set(scale, styles);
    return styles;
  };
}
