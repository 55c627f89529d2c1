import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { usePage } from '@/frame/page-context';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

/** Stands under the page's content and keeps clear of the phone's own bar. */
export function BottomBar({ color = theme.colors.card, children }: { color?: string; children: ReactNode }) {
  const { pm } = usePage();
  return (
    <View style={[styles.bar, { backgroundColor: color, paddingVertical: pm(8) }]}>
      {children}
      <BottomSpacer />
    </View>
  );
}

/** The main button of a page. */
export function PillButton({ onClick, children }: { onClick: Handler; children: string }) {
  const { pm } = usePage();
  const pill: ViewStyle = { width: pm(300), height: pm(35), borderRadius: pm(18) };
  return (
    <Press style={[styles.pill, pill]} onClick={onClick}>
      <Txt style={[styles.text, { fontSize: pm(13) }]}>{children}</Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center' },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.accent,
    ...gradient('135deg', '#fa232f', '#f24d0c'),
  },
  text: { color: '#ffffff', fontWeight: 'bold' },
});
