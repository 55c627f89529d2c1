import { View, type TextStyle, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { PromoPrice, StoreTags } from '@/blocks/shared/order/cart-items';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Picture } from '@/page-runtime/views/picture';
import { Txt } from '@/page-runtime/views/text';
import type { CartRow } from '@/records/cart';

/** A product that is about to be bought. */
export function GoodsRow({ item }: { item: CartRow }) {
  const { pm, t } = usePage();
  const { product_uuid__toone: product, store_uuid__toone: store, is_property, sku } = item.data;
  const priceLine: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: pm(5),
    marginTop: 'auto',
  };
  const quiet: TextStyle = { fontSize: pm(10), color: theme.colors.quiet };
  return (
    <View style={{ flexDirection: 'row', gap: pm(10), marginTop: pm(10) }}>
      <Picture
        source={filters.qiniu(product?.data.image, 'e,150,150')}
        style={{ width: pm(65), height: pm(65), borderRadius: pm(5) }}
      />
      <View style={{ width: pm(225), gap: pm(4) }}>
        <Txt lines={1} style={{ fontSize: pm(12) }}>
          {t(product?.data.name)}
        </Txt>
        <StoreTags store={store} />
        {is_property && (
          <Txt lines={1} style={quiet}>
            {t(sku?.description)}
          </Txt>
        )}
        <View style={priceLine}>
          <PromoPrice item={item} />
          <Txt style={[quiet, { flex: 1, textAlign: 'right' }]}>{`x${item.data.product_quantity}`}</Txt>
        </View>
      </View>
    </View>
  );
}
