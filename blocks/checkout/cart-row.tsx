import { View, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { Stepper } from '@/blocks/components/stepper';
import { Tick } from '@/blocks/shared/form/tick';
import { PromoPrice, StoreTags } from '@/blocks/shared/order/cart-items';
import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { CartRow } from '@/records/cart';

interface Props {
  item: CartRow;
  onSelect: Handler;
  onOpen: Handler;
  onDelete: Handler;
  onQuantity: (quantity: number | string) => void;
}

/** A product in the cart: tick and picture, and beside them all that concerns it. */
export function CartItemRow({ item, onSelect, onOpen, onDelete, onQuantity }: Props) {
  const { pm, t } = usePage();
  const { selected, product_quantity, product_uuid__toone: product } = item.data;
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: pm(8) };
  const tick: ViewStyle = {
    width: pm(24),
    height: pm(80),
    marginLeft: -pm(5),
    alignItems: 'center',
    justifyContent: 'center',
  };
  return (
    <View style={{ flexDirection: 'row' }}>
      <Press accessibilityLabel={t(selected ? '取消选择' : '选择')} style={tick} onClick={onSelect}>
        <Tick on={selected} />
      </Press>
      <Picture
        source={filters.qiniu(product?.data.image, 'e,240,240')}
        style={{ width: pm(80), height: pm(80), borderRadius: pm(10) }}
        onClick={onOpen}
      />
      <View style={{ flex: 1, marginLeft: pm(8), gap: pm(5), alignItems: 'flex-start' }}>
        <View style={line}>
          <Press style={{ flex: 1 }} onClick={onOpen}>
            <Txt lines={1} style={{ fontSize: pm(12) }}>
              {t(product?.data.name)}
            </Txt>
          </Press>
          <Press accessibilityLabel={t('删除')} style={{ padding: pm(6), margin: -pm(6) }} onClick={onDelete}>
            <Icon name="trash" size={pm(13)} color={theme.colors.quiet} />
          </Press>
        </View>
        <RowTags item={item} />
        <View style={[line, { flexWrap: 'wrap', marginTop: 'auto' }]}>
          <Press style={{ flexGrow: 1 }} onClick={onOpen}>
            <PromoPrice item={item} style={{ fontSize: pm(13) }} />
          </Press>
          <Stepper
            value={product_quantity}
            min={1}
            max={1000}
            size="small"
            containerStyle={{ marginLeft: 'auto' }}
            onChange={onQuantity}
          />
        </View>
      </View>
    </View>
  );
}

/** Its options, who sends it and how, and its own promotions. */
function RowTags({ item: { data, _selfPromotionsResults: promotions } }: { item: CartRow }) {
  const { pm } = usePage();
  const { shipment_uuid, shipment_uuid__toone: shipment } = data.product_uuid__toone?.data ?? {};
  return (
    <>
      {data.is_property && <Tag look="soft">{data.sku?.description}</Tag>}
      <StoreTags quiet store={data.store_uuid__toone}>
        {Boolean(shipment_uuid) && <Tag look="soft">{shipment?.data.name}</Tag>}
        <Tag look="soft">{data._cart_notice}</Tag>
      </StoreTags>
      {promotions.length > 0 && (
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: pm(4) }}>
          {promotions.map(({ summary }) => (
            <Tag key={summary}>{summary}</Tag>
          ))}
        </View>
      )}
    </>
  );
}
