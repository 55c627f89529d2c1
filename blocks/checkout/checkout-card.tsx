/*
 * Gives the checkout sections a common look by wrapping the shared card and info row with fixed
 * settings.
 */
import type { ComponentProps, ReactNode } from 'react';

import { Card } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { partStyles } from '@/frame/part-styles';

/** As wide as the page. */
export function CheckoutCard({ title, children }: { title?: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <Card title={title} icon="bag" style={s.card}>
      {children}
    </Card>
  );
}

export function CheckoutRow(props: ComponentProps<typeof InfoRow>) {
  // The order of the props counts: callers can override strong and lines, but a style of theirs is
  // replaced by the row's.
  return <InfoRow strong lines={1} {...props} style={useStyles().row} />;
}

const useStyles = partStyles((pm) => ({
  card: { marginTop: pm(10), paddingHorizontal: pm(10), paddingVertical: pm(8) },
  row: { minHeight: pm(36) },
}));
