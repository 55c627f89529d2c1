import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { PromoPrice, quantityOf } from '@/blocks/shared/order/cart-items';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { OrderItemRecord, OrderRecord } from '@/records/order';

/** What was ordered, and where to turn when something is wrong with it. */
export function GoodsCard({ order: { data, _can_refund } }: { order: OrderRecord }) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  const store = data.store_order_type === 'store' && data.store_uuid__toone;
  return (
    <ListCard title={store ? store.data.name : '商品信息'} icon={store ? 'building' : 'bag'}>
      {data.tomany__zelorder_orderitem__order_uuid?.map((item) => (
        <Goods
          key={item.id}
          item={item}
          showsStore={!store}
          onRefund={
            _can_refund
              ? () => p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid: item.uuid })
              : undefined
          }
        />
      ))}
      <Press style={s.support} onClick={() => p.app.goToPappUrl('zelsts_support')}>
        <Icon name="headset" size={pm(16)} color={theme.colors.accent} />
        <Txt lines={1} style={s.supportText}>
          {t('联系客服')}
        </Txt>
      </Press>
    </ListCard>
  );
}

interface GoodsProps {
  item: OrderItemRecord;
  /** Names the store that sells it. */
  showsStore: boolean;
  onRefund?: Handler;
}

function Goods({ item, showsStore, onRefund }: GoodsProps) {
  const { t } = usePage();
  const s = useStyles();
  const { product_image, product_name, store_uuid__toone: store } = item.data;
  return (
    <View style={s.goods}>
      <Picture source={qiniu(product_image, 'e,150,150')} style={s.picture} />
      <View style={s.words}>
        <View style={s.head}>
          <View style={s.what}>
            <Txt lines={1} style={s.name}>
              {t(product_name)}
            </Txt>
            <Txt style={s.quantity}>{quantityOf(item.data, t)}</Txt>
          </View>
          <View style={s.prices}>
            <PromoPrice item={item} style={s.price} />
          </View>
        </View>
        <View style={s.foot}>
          {showsStore && store && (
            <Tag look="soft" color="#ed7836" ground="#fff6ea">
              {store.data.name}
            </Tag>
          )}
          <View style={s.room} />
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
  name: { maxWidth: pm(150), fontSize: pm(12), fontWeight: 'bold' },
  quantity: { fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet },
  prices: { alignItems: 'flex-end' },
  price: { color: theme.colors.text },
  foot: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto' },
  room: { flex: 1 },
}));
