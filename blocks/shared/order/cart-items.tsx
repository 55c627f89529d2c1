import { Children, type ReactNode } from 'react';
import { View, type StyleProp, type TextStyle } from 'react-native';

import { Tag } from '@/blocks/shared/page/tag';
import { yuan } from '@/blocks/shared/values/money';
import { partStyles } from '@/frame/part-styles';
import type { PromotionResult } from '@/records/cart';
import type { Store } from '@/records/store';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

/** What the rows of a cart, a checkout and an order have in common. */

interface PromoPriceProps {
  item: { data: { product_price: number }; _maxPromotionResult?: PromotionResult | null };
  /** Of the current price. */
  style?: StyleProp<TextStyle>;
}

/** The price of one piece, and the one before the promotion: two texts for the caller to line up. */
export function PromoPrice({ item: { data, _maxPromotionResult: promotion }, style }: PromoPriceProps) {
  const s = useStyles();
  return (
    <>
      <Txt style={[s.price, style]}>{yuan(promotion?.displayAfterPromotionPrice ?? data.product_price)}</Txt>
      {promotion && promotion.price !== promotion.afterPromotionPrice && (
        <Txt style={s.before}>{yuan(data.product_price)}</Txt>
      )}
    </>
  );
}

/** Who sends the goods of a store. */
export const DELIVERY = { platform: '平台物流', store: '商家物流' };

interface StoreTagsProps {
  /** None for what the shop sells itself. */
  store?: { data: Pick<Store, 'name'> & Partial<Pick<Store, 'delivery_type'>> } | null;
  /** Tells in grey who sends the goods. */
  quiet?: boolean;
  /** More tags for the same line. */
  children?: ReactNode;
}

export function StoreTags({ store, quiet, children }: StoreTagsProps) {
  const s = useStyles();
  if (!store && !Children.toArray(children).length) return null;
  const delivery = store?.data.delivery_type && DELIVERY[store.data.delivery_type];
  return (
    <View style={s.line}>
      {store && (
        <Tag look="filled" color="#ed7836">
          {store.data.name}
        </Tag>
      )}
      <Tag look={quiet ? 'soft' : 'outlined'}>{delivery}</Tag>
      {children}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  price: { color: theme.colors.accent, fontSize: pm(12), fontWeight: 'bold' },
  before: { color: theme.colors.quiet, fontSize: pm(10), textDecorationLine: 'line-through' },
  /** As wide as its row, so that long tags give way. */
  line: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: pm(4) },
}));
