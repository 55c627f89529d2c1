/*
 * Shows one product of the order being placed, read-only: picture, name, store, chosen option,
 * price and quantity. It takes the same cart record as the row in the cart but offers no handlers.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { PromoPrice, StoreTags } from '@/blocks/shared/order/cart-items';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { CartRow } from '@/records/cart';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

/** A product that is about to be bought. */
export function GoodsRow({ item }: { item: CartRow }) {
  const { t } = usePage();
  const s = useStyles();
  // Product and sku are read with optional chaining, so a row without them still renders, with its
  // price and quantity. The option text depends on is_property, not on whether a sku is present.
  const { product_uuid__toone: product, store_uuid__toone: store, is_property, sku } = item.data;
  return (
    <View style={s.row}>
      <Picture source={qiniu(product?.data.image, 'e,150,150')} style={s.picture} />
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {t(product?.data.name)}
        </Txt>
        <StoreTags store={store} />
        {is_property && (
          <Txt lines={1} style={s.quiet}>
            {t(sku?.description)}
          </Txt>
        )}
        <View style={s.foot}>
          <PromoPrice item={item} />
          <Txt style={[s.quiet, s.quantity]}>{`x${item.data.product_quantity}`}</Txt>
        </View>
      </View>
    </View>
  );
}

/**
 * The quantity takes all the width the price leaves and aligns right, which puts it at the row's
 * edge.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', gap: pm(10), marginTop: pm(10) },
  picture: { width: pm(65), height: pm(65), borderRadius: pm(5) },
  words: { flex: 1, gap: pm(4) },
  name: { fontSize: pm(12) },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
  foot: { flexDirection: 'row', alignItems: 'baseline', gap: pm(5), marginTop: 'auto' },
  quantity: { flex: 1, textAlign: 'right' },
}));
