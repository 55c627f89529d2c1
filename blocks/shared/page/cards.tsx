import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Txt } from '@/page-runtime/views/text';

/** A white field with rounded corners on the page's grey. */
export function Card({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const { pm } = usePage();
  return (
    <View style={[{ backgroundColor: theme.colors.card, borderRadius: pm(theme.radius) }, style]}>
      {children}
    </View>
  );
}

/** A short outlined mark beside a name. */
export function Badge({ color, children }: { color: string; children: ReactNode }) {
  const { pm } = usePage();
  const box: ViewStyle = {
    maxWidth: pm(100),
    borderWidth: 1,
    borderColor: color,
    borderRadius: pm(3),
    paddingHorizontal: pm(4),
    minHeight: pm(15),
    justifyContent: 'center',
  };
  return (
    <View style={box}>
      <Txt lines={1} style={{ color, fontSize: pm(9) }}>
        {children}
      </Txt>
    </View>
  );
}
