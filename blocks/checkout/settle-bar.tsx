import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { BottomSpacer } from '@/blocks/components/bottom-spacer';
import { usePage } from '@/frame/page-context';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

/** The short red button of the cart and the checkout. */
export function RedPill({ width, label, onClick }: { width: number; label: string; onClick: Handler }) {
  const { pm, t } = usePage();
  return (
    <Press style={[styles.pill, { width: pm(width), height: pm(35) }]} onClick={onClick}>
      <Txt style={{ color: '#ffffff', fontSize: pm(13) }}>{t(label)}</Txt>
    </Press>
  );
}

interface Props {
  /** On the button. */
  label: string;
  onClick: Handler;
  /** What it costs. */
  children?: ReactNode;
}

export function SettleBar({ label, onClick, children }: Props) {
  const { pm } = usePage();
  const row: ViewStyle = { height: pm(45), paddingHorizontal: pm(10) };
  return (
    <View style={styles.bar}>
      <View style={[styles.row, row]}>
        {children}
        <View style={styles.room} />
        <RedPill width={90} label={label} onClick={onClick} />
      </View>
      <BottomSpacer />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: theme.colors.accent,
    ...gradient('135deg', '#FA232F', '#F24D0C'),
  },
  bar: { zIndex: 10, backgroundColor: theme.colors.card, boxShadow: '0 0 5px rgba(0, 0, 0, 0.075)' },
  row: { flexDirection: 'row', alignItems: 'center' },
  room: { flex: 1 },
});
