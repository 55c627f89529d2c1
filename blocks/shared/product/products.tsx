/*
 * Lays out a product as one row that can be tapped: picture, name, optional note, and at the foot
 * the caller's prices beside a cart icon. `ProductCard` hands its props on to `ProductRow`
 * unchanged and adds only the card around it. Prices come in as children, for which `Price` is
 * meant: its main text arrives ready-made, while `before` is a number of fen that is formatted
 * here. The cart icon has no tap of its own, so touching it does what the row does.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { ListCard } from '@/blocks/shared/page/cards';
import { yuan } from '@/blocks/shared/values/money';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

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
  const s = useStyles();
  return (
    <Press style={s.row} onClick={onClick}>
      <Picture source={qiniu(image, 'e,240,240')} style={s.picture} />
      <View style={s.words}>
        <Txt lines={2} style={s.name}>
          {t(name)}
        </Txt>
        {note !== undefined && (
          <Txt lines={1} style={s.quiet}>
            {t(note)}
          </Txt>
        )}
        <View style={s.foot}>
          <View style={s.prices}>{children}</View>
          <Icon name="cart" size={pm(16)} color={theme.colors.accent} />
        </View>
      </View>
    </Press>
  );
}

/** The same on a card of its own, for lists on the page's grey. */
export function ProductCard(props: Props) {
  // The row brings its own padding, so the card's is set to 0 lest the two add up.
  return (
    <ListCard style={useStyles().card}>
      <ProductRow {...props} />
    </ListCard>
  );
}

interface PriceProps {
  /** What it costs elsewhere, in fen; 0 while that is not known. */
  before?: number;
  children?: string;
}

/** What the member pays or earns. */
export function Price({ before, children }: PriceProps) {
  // `Boolean` matters below: a bare 0 would reach React Native as text outside a text view, which
  // it does not allow. A `before` of 1230 shows "¥ 12.30" struck through.
  const s = useStyles();
  return (
    <>
      <Txt lines={2} style={s.price}>
        {children}
      </Txt>
      {Boolean(before) && <Txt style={[s.quiet, s.struck]}>{yuan(before)}</Txt>}
    </>
  );
}

/**
 * In `foot`, the automatic top margin pushes the prices down to the picture's lower edge when the
 * name is short.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', gap: pm(10), paddingVertical: pm(5), paddingHorizontal: pm(10) },
  card: { padding: 0 },
  picture: { width: pm(80), height: pm(80), borderRadius: pm(5) },
  words: { flex: 1, gap: pm(3) },
  name: { fontSize: pm(12), lineHeight: pm(16) },
  quiet: { fontSize: pm(10), lineHeight: pm(13), color: theme.colors.quiet },
  foot: { flexDirection: 'row', alignItems: 'flex-end', gap: pm(5), marginTop: 'auto' },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: pm(5) },
  price: { fontSize: pm(12), lineHeight: pm(16), fontWeight: 'bold', color: theme.colors.accent },
  struck: { textDecorationLine: 'line-through' },
}));
