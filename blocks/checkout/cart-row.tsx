/*
 * Draws one cart row with its tick, picture, name, tags, price and quantity stepper. It keeps no
 * state: ticking, opening, deleting and changing the quantity are all reported through handlers,
 * and the new values come back as props. RowTags gathers the labels between name and price,
 * leaving out those that have no data.
 */
import { memo } from 'react';
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Stepper } from '@/blocks/components/stepper';
import { Tick } from '@/blocks/shared/form/tick';
import { PromoPrice, StoreTags } from '@/blocks/shared/order/cart-items';
import { IconButton } from '@/blocks/shared/page/button';
import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { CartRow } from '@/records/cart';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The row is memoised with React's shallow comparison, so it skips a render only if each of these
 * props is the same reference as before. A handler created anew on every render of the parent
 * would undo that.
 */
interface Props {
  item: CartRow;
  /** Stands in the field while it is no quantity yet. */
  unfinished?: number | string;
  onSelect: Handler;
  onOpen: Handler;
  onDelete: Handler;
  /**
   * Takes a string as well as a number, since a field in the middle of typing may hold text that
   * is no quantity yet.
   */
  onQuantity: (quantity: number | string) => void;
  onEndTyping: Handler;
}

/** A product in the cart: tick and picture, and beside them all that concerns it. */
export const CartItemRow = memo(({ item, unfinished, onSelect, onOpen, onDelete, ...on }: Props) => {
  const { t } = usePage();
  const s = useStyles();
  // The product can be missing, hence the optional chaining below. The stepper falls back to
  // product_quantity only when unfinished is null or undefined: an emptied field passes '' and
  // stays empty, where || would bring the old number back under the user's fingers.
  const { selected, product_quantity, product_uuid__toone: product } = item.data;
  return (
    <View style={s.row}>
      <Press accessibilityLabel={t(selected ? '取消选择' : '选择')} style={s.tick} onClick={onSelect}>
        <Tick on={selected} />
      </Press>
      <Picture source={qiniu(product?.data.image, 'e,240,240')} style={s.picture} onClick={onOpen} />
      <View style={s.words}>
        <View style={s.line}>
          <Press style={s.grow} onClick={onOpen}>
            <Txt lines={1} style={s.name}>
              {t(product?.data.name)}
            </Txt>
          </Press>
          <IconButton icon="trash" label="删除" size={13} onClick={onDelete} />
        </View>
        <RowTags item={item} />
        <View style={s.foot}>
          <Press style={s.grow} onClick={onOpen}>
            <PromoPrice item={item} style={s.price} />
          </Press>
          <Stepper
            value={unfinished ?? product_quantity}
            min={1}
            max={1000}
            size="small"
            containerStyle={s.stepper}
            onChange={on.onQuantity}
            onEndTyping={on.onEndTyping}
          />
        </View>
      </View>
    </View>
  );
});

/** Its options, who sends it and how, and its own promotions. */
function RowTags({ item: { data, _selfPromotionsResults: promotions } }: { item: CartRow }) {
  // The promotions must be an array, even if empty, because their length is read unchecked. Their
  // summary serves as the React key and so has to be unique within the row.
  const s = useStyles();
  // The empty object stands in for a missing product, which then simply yields no shipment tag.
  const { shipment_uuid, shipment_uuid__toone: shipment } = data.product_uuid__toone?.data ?? {};
  return (
    <>
      {data.is_property && <Tag look="soft">{data.sku?.description}</Tag>}
      <StoreTags quiet store={data.store_uuid__toone}>
        {Boolean(shipment_uuid) && <Tag look="soft">{shipment?.data.name}</Tag>}
        {Boolean(data._cart_notice) && <Tag look="soft">{data._cart_notice}</Tag>}
      </StoreTags>
      {promotions.length > 0 && (
        <View style={s.tags}>
          {promotions.map(({ summary }) => (
            <Tag key={summary}>{summary}</Tag>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * The tick is as tall as the picture, so the full height beside it can be tapped. The automatic
 * top margin pushes foot to the bottom when the texts are shorter than the picture. In grow there
 * is no flex: 1, as that would set the basis to zero; with its natural width the price can make
 * the stepper wrap to the next line.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row' },
  tick: {
    width: pm(24),
    height: pm(80),
    marginLeft: -pm(5),
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: pm(80), height: pm(80), borderRadius: pm(10) },
  words: { flex: 1, alignItems: 'flex-start', gap: pm(5), marginLeft: pm(8) },
  line: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  grow: { flexGrow: 1, flexShrink: 1 },
  name: { fontSize: pm(12) },
  tags: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', gap: pm(4) },
  foot: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: pm(8),
    marginTop: 'auto',
  },
  price: { fontSize: pm(13) },
  stepper: { marginLeft: 'auto' },
}));
