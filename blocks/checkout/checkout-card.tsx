import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

/** As wide as the page. */
export function CheckoutCard({ title, children }: { title?: string; children: ReactNode }) {
  const { pm, t } = usePage();
  return (
    <Card style={{ marginTop: pm(10), paddingHorizontal: pm(10), paddingVertical: pm(5) }}>
      {title && (
        <View style={[styles.line, { gap: pm(5), marginTop: pm(5) }]}>
          <Icon name="bag" size={pm(12)} />
          <Txt style={{ fontSize: pm(12), fontWeight: 'bold' }}>{t(title)}</Txt>
        </View>
      )}
      {children}
    </Card>
  );
}

export function Arrow() {
  const { pm } = usePage();
  return <Icon name="chevron-right" size={pm(10)} color={theme.colors.quiet} />;
}

interface RowProps {
  /** Translated already. */
  label: string;
  onClick?: Handler;
  /** An arrow at the end; a row that can be tapped has one anyway. */
  arrow?: boolean;
  children?: ReactNode;
}

/** A label, and at the other end what it stands for. */
export function Row({ label, onClick, arrow = Boolean(onClick), children }: RowProps) {
  const { pm } = usePage();
  return (
    <Press style={[styles.line, { minHeight: pm(36), gap: pm(5) }]} onClick={onClick}>
      <Txt style={{ fontSize: pm(12) }}>{label}</Txt>
      <View style={[styles.line, styles.value]}>{children}</View>
      {arrow && <Arrow />}
    </Press>
  );
}

/** The text at the end of a row. */
export function Value({ color, children }: { color?: string; children?: string }) {
  const { pm } = usePage();
  const text: TextStyle = { flexShrink: 1, fontSize: pm(12), textAlign: 'right' };
  return (
    <Txt lines={1} style={[text, color !== undefined && { color }]}>
      {children}
    </Txt>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  value: { flex: 1, justifyContent: 'flex-end' },
});
