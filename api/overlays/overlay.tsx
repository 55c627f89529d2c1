import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Keyboard, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useTapPause } from '@/platform/tap-pause';
import { useBackKey } from '@/toolkit/views/use-back-key';

interface Props {
  /** Without it, the back key goes to the screen underneath. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Fades in over the whole window and takes every touch. */
export function Overlay({ onBack, style, children }: Props) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Keyboard.dismiss();
    Animated.timing(opacity, { toValue: 1, duration: 150, useNativeDriver: false }).start();
  }, [opacity]);

  useTapPause();
  useBackKey(onBack);

  return (
    <Animated.View aria-modal style={[StyleSheet.absoluteFill, style, { opacity }]}>
      {children}
    </Animated.View>
  );
}
