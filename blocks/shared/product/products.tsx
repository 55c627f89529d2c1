import type { ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';

/** The orders that a list of products can be put in, by the keys that the server sorts by. */
export const SORT_KEYS = [
  { id: 'data__order__float,-id', name: '最新产品' },
  { id: 'data__price__int,-id', name: '低价优先' },
  { id: '-data__price__int,-id', name: '高价优先' },
] as const;

interface Props {
  /** Stored file key. */
  image: string | null;
  name: string;
  /** Stands under the name. */
  note?: string;
  onClick: Handler;
  /** Its prices. */
  children: ReactNode;
}

/** A product in a list. */
export function ProductRow({ image, name, note, onClick, children }: Props) {
  const { pm, t } = usePage();
  const row: ViewStyle = { flexDirection: 'row', gap: pm(10), padding: pm(5), paddingHorizontal: pm(10) };
  const picture: ViewStyle = { width: pm(80), height: pm(80), borderRadius: pm(5) };
  const noteText: TextStyle = { color: theme.colors.quiet, fontSize: pm(10), lineHeight: pm(13) };
  const foot: ViewStyle = { flexDirection: 'row', alignItems: 'flex-end', gap: pm(5), marginTop: 'auto' };
  return (
    <Press style={row} onClick={onClick}>
      <Picture source={filters.qiniu(image, 'e,240,240')} style={picture} />
      <View style={{ flex: 1, gap: pm(3) }}>
        <Txt lines={2} style={{ fontSize: pm(12), lineHeight: pm(16) }}>
          {t(name)}
        </Txt>
        {note !== undefined && (
          <Txt lines={1} style={noteText}>
            {note}
          </Txt>
        )}
        <View style={foot}>
          <View style={{ flex: 1 }}>{children}</View>
          <Icon name="cart" size={pm(16)} color={theme.colors.accent} />
        </View>
      </View>
    </Press>
  );
}

/** What the member pays or earns. */
export function Price({ children }: { children?: string }) {
  const { pm } = usePage();
  const text: TextStyle = {
    color: theme.colors.accent,
    fontSize: pm(12),
    lineHeight: pm(16),
    fontWeight: 'bold',
  };
  return (
    <Txt lines={2} style={text}>
      {children}
    </Txt>
  );
}
