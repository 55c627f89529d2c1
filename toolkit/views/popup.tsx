import { NavigationContext } from '@react-navigation/native';
import { memo, useContext, useEffect, useLayoutEffect, useState, type ReactNode } from 'react';
import { Animated, Keyboard, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTapPause } from '@/platform/tap-pause';
import { Layer } from '@/toolkit/views/layer';
import { useBackKey } from '@/toolkit/views/use-back-key';

interface Props {
  /** Whether it is shown. */
  value: boolean;
  position?: 'bottom' | 'center';
  /** Darkens the page around the content and keeps taps from it. */
  mask?: boolean;
  maskClosable?: boolean;
  /** Asks with false to be closed. */
  onValueChange?: (value: false) => void;
  children?: ReactNode;
}

/** Shows its children over the page; they bring their own background. */
export function Popup(props: Props) {
  const { value, position = 'bottom', mask = true } = props;
  const { bottom } = useSafeAreaInsets();
  const { progress, present } = usePresence(value);
  const close = props.maskClosable === false ? undefined : props.onValueChange;
  useCloseByBackKey(value, close);
  useTapPause(value);
  // The page's keyboard would cover it. A field in the popup that takes the focus does so later.
  useLayoutEffect(() => {
    if (value) Keyboard.dismiss();
  }, [value]);
  if (!present) return null;

  const enter = {
    bottom: {
      transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: ['100%', '0%'] }) }],
    },
    center: { opacity: progress },
  };
  return (
    <Layer>
      <View aria-modal={mask} style={styles.layer}>
        {mask && (
          <Animated.View style={[styles.mask, { opacity: progress }]}>
            <Pressable
              aria-label={close && '关闭'}
              tabIndex={-1}
              style={styles.outside}
              onPress={() => close?.(false)}
            />
          </Animated.View>
        )}
        <KeyboardAvoidingView
          behavior="padding"
          // A sheet reaches down behind the phone's own bar, and as far behind the keyboard.
          keyboardVerticalOffset={position === 'bottom' ? -bottom : 0}
          style={[styles.fill, styles[position]]}
        >
          <Animated.View style={[styles.content, enter[position]]}>
            <Content live={value}>{props.children}</Content>
          </Animated.View>
        </KeyboardAvoidingView>
      </View>
    </Layer>
  );
}

/** While the popup fades out, the screen may have forgotten what it showed: the last drawing stays. */
const Content = memo(
  ({ children }: { live: boolean; children: ReactNode }) => children,
  (_shown, { live }) => !live,
);

/** From 0 to 1 as it comes in; present until it has gone again. */
function usePresence(value: boolean) {
  const [progress] = useState(() => new Animated.Value(0));
  const [present, setPresent] = useState(value);
  if (value && !present) setPresent(true);
  useEffect(() => {
    const fade = Animated.timing(progress, { toValue: value ? 1 : 0, duration: 200, useNativeDriver: false });
    fade.start(({ finished }) => {
      if (finished && !value) setPresent(false);
    });
    return () => fade.stop();
  }, [value, progress]);
  return { progress, present };
}

function useCloseByBackKey(value: boolean, close: Props['onValueChange']) {
  const navigation = useContext(NavigationContext);
  const goBack = () => {
    // The popup of a page that is covered by another one stays for the way back.
    if (navigation?.isFocused() === false) return false;
    close?.(false);
    return true;
  };
  useBackKey(value && close ? goBack : undefined);
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  outside: { flex: 1 },
  fill: { flex: 1, pointerEvents: 'box-none' },
  bottom: { justifyContent: 'flex-end' },
  center: { justifyContent: 'center', alignItems: 'center' },
  content: { maxHeight: '100%', pointerEvents: 'box-none' },
});
