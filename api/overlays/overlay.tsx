import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Keyboard, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useBackKey } from '@/page-runtime/views/use-back-key';
import { useTapPause } from '@/platform/tap-pause';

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
