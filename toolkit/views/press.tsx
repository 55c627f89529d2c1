import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Handler } from '@/toolkit/views/handler';

interface Props {
  /** Only the innermost pressable hears a tap. */
  onClick?: Handler;
  onLongPress?: Handler;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** A finger that only scrolls past lifts again within this time, and nothing lights up. */
const LIGHT_UP_AFTER = 50;

export function Press(props: Props) {
  const { onClick, onLongPress, style, pressedStyle = styles.pressed, disabled } = props;
  if (!onClick && !onLongPress) return <View style={style}>{props.children}</View>;
  return (
    <Pressable
      role="button"
      aria-label={props.accessibilityLabel}
      disabled={disabled}
      unstable_pressDelay={LIGHT_UP_AFTER}
      onPress={() => onClick?.()}
      onLongPress={onLongPress && (() => onLongPress())}
      style={({ pressed }) => [style, pressed && pressedStyle]}
    >
      {props.children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
