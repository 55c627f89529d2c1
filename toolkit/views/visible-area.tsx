import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What the keyboard and the phone's own bar at the bottom leave of a page. */
export function VisibleArea({ style, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    // The keyboard covers that bar, too.
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={[styles.fill, style]}>
      <View style={[styles.fill, { marginBottom: bottom }]}>{children}</View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
