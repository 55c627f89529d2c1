/*
 * Draws the items of an order as rows in a card. `GoodsCard` decides once for the whole order what
 * the title says, whether rows name their store and whether they offer after-sales help; `Goods`
 * then draws one item from those answers. In the brief form the prices and the support line drop
 * out. `quantityOf` is handed its translator instead of calling `usePage`, so it also works
 * outside a component.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { PromoPrice, StoreTags } from '@/blocks/shared/order/cart-items';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Order, OrderItem, OrderItemRecord, OrderRecord } from '@/records/order';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface CardProps {
  order: OrderRecord;
  /** Tells who sends each row, but no prices. */
  brief?: boolean;
}

/**
 * An order of type "default" counts as the store's only when it is for a product: `default` with
 * `product` gives true, `default` with another type false.
 */
const isOfStore = ({ store_order_type, type }: Order) =>
  store_order_type === 'store' || (store_order_type === 'default' && type === 'product');

/** What was ordered, and where to turn when something is wrong with it. */
export function GoodsCard({ order: { data, _can_refund }, brief }: CardProps) {
  const { p } = usePage();
  // False unless the order is of type "store"; otherwise the joined store record, which may be
  // missing. The rows of the full card name their stores in both of these cases.
  const store = data.store_order_type === 'store' && data.store_uuid__toone;
  // The brief card takes the name kept on the order itself, the full one that of the joined
  // record. Whatever falsy value comes out here leads to the general title and the bag icon.
  const storeName = brief ? isOfStore(data) && data.store_name : store && store.data.name;
  return (
    <ListCard title={storeName || '商品信息'} icon={storeName ? 'building' : 'bag'}>
      {data.tomany__zelorder_orderitem__order_uuid?.map((item) => (
        <Goods
          key={item.id}
          item={item}
          showsStore={brief ? data.store_order_type !== 'store' : !store}
          brief={brief}
          onRefund={
            _can_refund
              ? () => p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid: item.uuid })
              : undefined
          }
        />
      ))}
      {!brief && <Support />}
    </ListCard>
  );
}

function Support() {
  const { p, pm, t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.support} onClick={() => p.app.goToPappUrl('zelsts_support')}>
      <Icon name="headset" size={pm(16)} color={theme.colors.accent} />
      <Txt lines={1} style={s.supportText}>
        {t('联系客服')}
      </Txt>
    </Press>
  );
}

interface GoodsProps {
  item: OrderItemRecord;
  /** Names the store that sells it. */
  showsStore: boolean;
  brief?: boolean;
  /**
   * Its presence alone makes the button show. `GoodsCard` passes it to all rows or to none, since
   * `_can_refund` belongs to the order.
   */
  onRefund?: Handler;
}

/**
 * Without `brief` the name is held to a maximum width, as the price stands beside it. `StoreTags`
 * is given the store even if there is none, while the plain tag needs a record to read its name
 * from.
 */
function Goods({ item, showsStore, brief, onRefund }: GoodsProps) {
  const { t } = usePage();
  const s = useStyles();
  // This is the store joined to the item, not the one joined to the order that `GoodsCard` reads
  // for its title.
  const { product_image, product_name, store_uuid__toone: store } = item.data;
  return (
    <View style={s.goods}>
      <Picture source={qiniu(product_image, 'e,150,150')} style={s.picture} />
      <View style={s.words}>
        <View style={s.head}>
          <View style={s.what}>
            <Txt lines={1} style={[s.name, !brief && s.besidePrice]}>
              {t(product_name)}
            </Txt>
            <Txt style={s.quantity}>{quantityOf(item.data, t)}</Txt>
          </View>
          {!brief && (
            <View style={s.prices}>
              <PromoPrice item={item} style={s.price} />
            </View>
          )}
        </View>
        <View style={s.foot}>
          <View style={s.seller}>
            {showsStore && brief && <StoreTags quiet store={store} />}
            {showsStore && !brief && store && (
              <Tag look="soft" color="#ed7836" ground="#fff6ea">
                {store.data.name}
              </Tag>
            )}
          </View>
          {onRefund && (
            <Button look="outlined" height={22} onClick={onRefund}>
              售后
            </Button>
          )}
        </View>
      </View>
    </View>
  );
}

/** How many of which options: "数量 x2,颜色:红". */
export function quantityOf(
  { product_quantity, is_property, sku }: Pick<OrderItem, 'product_quantity' | 'is_property' | 'sku'>,
  t: (text: unknown) => string,
) {
  // Plain quotes keep `${t1}` as literal text for `formatByTemplate`. The template is translated
  // before it is filled, so the lookup key stays the same for every quantity: 2 and "颜色:红" become
  // "数量 x2,颜色:红" only afterwards.
  const template = t(is_property ? '数量 x${t1},${t2}' : '数量 x${t1}');
  // `t2` is passed in both cases; the shorter template has no place for it, so a null `sku` does
  // no harm there.
  return formatByTemplate(template, { t1: product_quantity, t2: sku?.description });
}

const useStyles = partStyles((pm) => ({
  support: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: pm(5),
    paddingTop: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  supportText: { fontSize: pm(12) },

  goods: { flexDirection: 'row', gap: pm(8), paddingVertical: pm(2) },
  picture: { width: pm(65), height: pm(65), borderRadius: pm(5) },
  words: { flex: 1, gap: pm(4) },
  head: { flexDirection: 'row', gap: pm(6) },
  what: { flex: 1, gap: pm(3) },
  name: { fontSize: pm(12), fontWeight: 'bold' },
  besidePrice: { maxWidth: pm(150) },
  quantity: { fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet },
  prices: { alignItems: 'flex-end' },
  price: { color: theme.colors.text },
  foot: { flexDirection: 'row', alignItems: 'center', gap: pm(6), marginTop: 'auto' },
  seller: { flex: 1, alignItems: 'flex-start' },
}));
