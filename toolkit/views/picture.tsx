import { Image, type ImageLoadEventData } from 'expo-image';
import { useState } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useRetry } from '@/toolkit/retries';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';

interface Props {
  /** An address, or a picture that ships with the app. */
  source: string | number | null | undefined;
  /** "widthFix" takes the width of the style and the height that keeps the picture's shape. */
  mode?: 'cover' | 'contain' | 'widthFix';
  style?: StyleProp<ViewStyle>;
  onClick?: Handler;
}

/** A picture; one that is missing or broken leaves a calm grey field with a small icon. */
export function Picture({ source, mode = 'cover', style, onClick }: Props) {
  // Kept with the source they belong to: a row of a list may be given another picture.
  const [loaded, setLoaded] = useState<{ source: unknown; ratio: number }>();
  const [broken, setBroken] = useState<unknown>();
  useRetry(broken !== undefined, () => setBroken(undefined));

  const missing = !source || broken === source;
  const ratio = loaded?.source === source ? loaded?.ratio : undefined;

  const keepRatio = ({ source: { width, height } }: ImageLoadEventData) => {
    if (height) setLoaded({ source, ratio: width / height });
  };
  return (
    <Press
      onClick={onClick}
      style={[
        styles.box,
        style,
        mode === 'widthFix' && { aspectRatio: ratio ?? 1.5 },
        missing && styles.missing,
      ]}
    >
      {missing ? (
        <View style={styles.icon}>
          <Icon name="picture" size="100%" color="#c8c8c8" />
        </View>
      ) : (
        <Image
          source={source}
          recyclingKey={String(source)}
          contentFit={mode === 'widthFix' ? 'fill' : mode}
          // In a browser, one that comes after its page was hidden would fade out instead of in.
          transition={Platform.OS === 'web' ? 0 : 150}
          style={styles.picture}
          onLoad={keepRatio}
          onError={() => setBroken(source)}
        />
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  missing: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#f0f0f0' },
  icon: { width: '40%', maxWidth: 24, aspectRatio: 1 },
  picture: { width: '100%', height: '100%' },
});
