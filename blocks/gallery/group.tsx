/*
 * Frames the samples of the gallery: Group puts a bold title over a card, and Example puts a
 * small, quiet label over a sample inside it. Both take pm from usePage, so they belong inside a
 * page.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

/** A card of related examples. */
export function Group({ title, children }: { title: string; children: ReactNode }) {
  const { pm } = usePage();
  return (
    <View style={{ gap: pm(5) }}>
      <Txt style={{ fontSize: pm(13), fontWeight: 'bold' }}>{title}</Txt>
      <Card style={{ padding: pm(10), gap: pm(12) }}>{children}</Card>
    </View>
  );
}

/** One component in one state. */
export function Example({ name, children }: { name: string; children: ReactNode }) {
  // The gap of 5 is smaller than the 12 between the examples of a card, which keeps a label
  // visibly with its own sample.
  const { pm } = usePage();
  return (
    <View style={{ gap: pm(5) }}>
      <Txt style={{ fontSize: pm(10), color: theme.colors.quiet }}>{name}</Txt>
      {children}
    </View>
  );
}
