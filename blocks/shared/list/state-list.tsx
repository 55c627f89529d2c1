/*
 * Frames one order in a card of fixed size, with title and state above the caller's content and
 * the note below it. One `Press` surrounds everything, so the pill at the bottom is a mere drawing
 * without a handler.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

interface FrameProps {
  /**
   * Shown as given, like `note`; only `state` goes through `t`.
   */
  title: string;
  state: string;
  /** Nothing more will happen to it. */
  ended?: boolean;
  /** Stands below, where the row says that it can be opened. */
  note: string;
  onClick: Handler;
  children: ReactNode;
}

/** A row of a list of orders, or of what belongs to them; the whole of it is tapped. */
export function OrderCardFrame({ title, state, ended, note, onClick, children }: FrameProps) {
  const { pm, t } = usePage();
  // Of 146 units, 20 are padding, a filled tag takes 18 and the pill 22 plus its border. That
  // leaves `children` about 86, and the card does not grow with them.
  const card: ViewStyle = {
    width: pm(300),
    height: pm(146),
    padding: pm(10),
    justifyContent: 'space-between',
  };
  // Used only while the order is not ended; after that the state is quiet text without a fill.
  const tag: ViewStyle = {
    paddingHorizontal: pm(7),
    paddingVertical: pm(2),
    borderRadius: pm(8),
    borderTopRightRadius: 0,
    backgroundColor: theme.colors.accent,
  };
  const pill: ViewStyle = { paddingHorizontal: pm(10), paddingVertical: pm(4), borderRadius: pm(12) };
  const small: TextStyle = { fontSize: pm(10), lineHeight: pm(14) };
  // The height is the card's 146 units plus 10 of space above it, so the two must be changed
  // together.
  return (
    <Press style={{ height: pm(156), paddingTop: pm(10), alignItems: 'center' }} onClick={onClick}>
      <Card style={card}>
        <View style={styles.line}>
          <Txt lines={1} style={[styles.grow, { fontSize: pm(11), lineHeight: pm(14), color: '#666666' }]}>
            {title}
          </Txt>
          <View style={!ended && tag}>
            <Txt style={[small, { color: ended ? theme.colors.quiet : '#ffffff' }]}>{t(state)}</Txt>
          </View>
        </View>
        {children}
        <View style={styles.line}>
          <Txt lines={1} style={[styles.grow, styles.quiet, small]}>
            {note}
          </Txt>
          <View style={[styles.pill, pill]}>
            <Txt style={small}>{t('查看详情')}</Txt>
          </View>
        </View>
      </Card>
    </Press>
  );
}

/**
 * Holds only what does not scale, since `pm` is not available outside the component.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  quiet: { color: theme.colors.quiet },
  pill: { borderWidth: 1, borderColor: '#dddddd' },
});
