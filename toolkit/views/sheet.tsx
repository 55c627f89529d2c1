/*
 * Draws a panel with rounded upper corners that clips its content and can shrink to the room it
 * gets.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { theme } from '@/toolkit/theme';

/** The white panel of a popup at the bottom of the screen. */
export function Sheet({ children }: { children: ReactNode }) {
  // Padding keeps the content above the phone's bottom bar while the background reaches behind it.
  const { bottom } = useSafeAreaInsets();
  return <View style={[styles.sheet, { paddingBottom: bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    backgroundColor: theme.colors.card,
    borderTopLeftRadius: theme.radius,
    borderTopRightRadius: theme.radius,
  },
});
