import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { qiniu } from '@/api/filters';
import { PromoPrice, quantityOf } from '@/blocks/shared/order/cart-items';
import { CardTitle, PaddedCard } from '@/blocks/shared/order/order-cards';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { OrderItemRecord, OrderRecord } from '@/records/order';

/** What was ordered, and where to turn when something is wrong with it. */
export function GoodsCard({ order: { data, _can_refund } }: { order: OrderRecord }) {
  const { p, pm, t } = usePage();
  const store = data.store_order_type === 'store' && data.store_uuid__toone;
  return (
    <PaddedCard>
      <CardTitle icon={store ? 'building' : 'bag'}>{t(store ? store.data.name : '商品信息')}</CardTitle>
      {data.tomany__zelorder_orderitem__order_uuid?.map((item) => (
        <Goods key={item.id} item={item} showsStore={!store} canRefund={_can_refund} />
      ))}
      <Press
        style={[styles.line, styles.support, { gap: pm(5), paddingTop: pm(10) }]}
        onClick={() => p.app.goToPappUrl('zelsts_support')}
      >
        <Icon name="headset" size={pm(16)} color={theme.colors.accent} />
        <Txt lines={1} style={{ fontSize: pm(12) }}>
          {t('联系客服')}
        </Txt>
      </Press>
    </PaddedCard>
  );
}

interface GoodsProps {
  item: OrderItemRecord;
  /** Names the store that sells it. */
  showsStore: boolean;
  canRefund: boolean;
}

function Goods({ item, showsStore, canRefund }: GoodsProps) {
  const { p, pm, t } = usePage();
  const { product_image, product_name, store_uuid__toone: store } = item.data;
  const quiet: TextStyle = { fontSize: pm(10), lineHeight: pm(14), color: theme.colors.quiet };
  const pill: ViewStyle = { paddingHorizontal: pm(10), paddingVertical: pm(3), borderRadius: pm(11) };
  return (
    <View style={[styles.row, { gap: pm(8), paddingVertical: pm(2) }]}>
      <Picture
        source={qiniu(product_image, 'e,150,150')}
        style={{ width: pm(65), height: pm(65), borderRadius: pm(5) }}
      />
      <View style={{ flex: 1, gap: pm(4) }}>
        <View style={[styles.row, { gap: pm(6) }]}>
          <View style={{ flex: 1, gap: pm(3) }}>
            <Txt lines={1} style={{ maxWidth: pm(150), fontSize: pm(12), fontWeight: 'bold' }}>
              {t(product_name)}
            </Txt>
            <Txt style={quiet}>{quantityOf(item.data, t)}</Txt>
          </View>
          <View style={styles.price}>
            <PromoPrice item={item} style={{ color: theme.colors.text }} />
          </View>
        </View>
        <View style={[styles.line, { marginTop: 'auto' }]}>
          {showsStore && store && (
            <Txt lines={1} style={[styles.store, { fontSize: pm(9), padding: pm(3), borderRadius: pm(3) }]}>
              {t(store.data.name)}
            </Txt>
          )}
          {canRefund && (
            <Press
              style={[styles.refund, pill]}
              onClick={() => p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid: item.uuid })}
            >
              <Txt style={{ fontSize: pm(10) }}>{t('售后')}</Txt>
            </Press>
          )}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  line: { flexDirection: 'row', alignItems: 'center' },
  support: { justifyContent: 'center', borderTopWidth: 1, borderTopColor: theme.colors.hairline },
  price: { alignItems: 'flex-end' },
  store: { flexShrink: 1, overflow: 'hidden', color: '#ed7836', backgroundColor: '#fff6ea' },
  refund: { marginLeft: 'auto', borderWidth: 1, borderColor: '#cccccc' },
});
