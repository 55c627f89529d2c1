import { useWindowDimensions, View, type TextStyle, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { SkuSelector } from '@/blocks/components/sku-selector';
import { Stepper } from '@/blocks/components/stepper';
import { TemplateText } from '@/blocks/components/template-text';
import { Button } from '@/blocks/shared/page/button';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler, PageTurn } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Sheet } from '@/page-runtime/views/sheet';
import { Swiper } from '@/page-runtime/views/swiper';
import { Txt } from '@/page-runtime/views/text';
import type { ProductRecord } from '@/records/product';
import type { Sku } from '@/records/sku';

import { calImage, calPrice, calStock, skuPictures } from './product-choice';

interface Props {
  item: ProductRecord;
  sku: Sku | null;
  quantity: number | string;
  onSku: (sku: Sku | null) => void;
  onQuantity: (quantity: number | string) => void;
  onPicture: Handler;
  onConfirm: Handler;
  onClose: Handler;
}

/** Options and quantity, before a product goes to the cart or to the checkout. */
export function OptionSheet({ item, sku, quantity, onSku, onQuantity, ...on }: Props) {
  const { pm, t } = usePage();
  const choice = { item, sku };
  const { name, is_property, property } = item.data;
  const price = is_property && sku ? calPrice(choice) : item._priceBundle?.price_member_range_full;
  const line: ViewStyle = { flexDirection: 'row', alignItems: 'center' };
  const small: TextStyle = { fontSize: pm(12), color: '#666666' };
  return (
    <Sheet>
      <View style={{ padding: pm(10) }}>
        <Press accessibilityLabel={t('关闭')} style={{ alignSelf: 'flex-end' }} onClick={on.onClose}>
          <Icon name="close" size={pm(16)} color="#666666" />
        </Press>
        <View style={[line, { alignItems: 'flex-end', gap: pm(10) }]}>
          <Press accessibilityLabel={t('查看图片')} onClick={on.onPicture}>
            <Picture
              source={filters.qiniu(calImage(choice), 'e,200,200')}
              style={{ width: pm(70), height: pm(70), borderRadius: pm(5) }}
            />
          </Press>
          <View style={{ width: pm(200), gap: pm(6) }}>
            <Txt lines={1} style={{ fontSize: pm(13) }}>
              {t(name)}
            </Txt>
            <View style={[line, { gap: pm(6) }]}>
              <Txt style={{ flex: 1, fontSize: pm(14), fontWeight: 'bold', color: theme.colors.accent }}>
                {t(price)}
              </Txt>
              <TemplateText template={t('库存：${t1}')} t1={calStock(choice)} textStyle={small} />
            </View>
          </View>
        </View>
        <View style={[line, { marginVertical: pm(12) }]}>
          <Txt style={{ flex: 1, fontSize: pm(12), fontWeight: 'bold' }}>{t('购买数量')}</Txt>
          <Stepper value={quantity} min={1} max={1000} size="small" onChange={onQuantity} />
        </View>
        {is_property ? (
          <View style={{ height: pm(200) }}>
            <Scroll showScrollbar style={{ flexGrow: 0, height: pm(190) }}>
              <SkuSelector property={property} value={sku} onChange={onSku} />
            </Scroll>
          </View>
        ) : (
          <View style={{ height: pm(20) }} />
        )}
        <View style={{ alignItems: 'center' }}>
          <Button onClick={on.onConfirm}>确定</Button>
        </View>
      </View>
    </Sheet>
  );
}

interface PicturesProps {
  item: ProductRecord;
  index: number;
  onTurn: (turn: PageTurn) => void;
  onClose: Handler;
}

/** A picture of each combination over the whole page; the one in sight is chosen. */
export function SkuPictures({ item, index, onTurn, onClose }: PicturesProps) {
  const { pm, t } = usePage();
  const { width, height } = useWindowDimensions();
  const page: ViewStyle = {
    width,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000000',
  };
  return (
    <View style={page}>
      <Swiper
        data={skuPictures(item)}
        index={index}
        style={{ width: pm(320), height: pm(350) }}
        onChange={onTurn}
        renderItem={({ key, image, description }) => (
          <View key={key} style={{ width: pm(320), gap: pm(10) }}>
            <Picture source={filters.qiniu(image, 'e,640,640')} style={{ width: pm(320), height: pm(320) }} />
            <Txt lines={1} style={{ color: '#ffffff', textAlign: 'center', fontSize: pm(12) }}>
              {t(description)}
            </Txt>
          </View>
        )}
      />
      <Press accessibilityLabel={t('关闭')} style={{ padding: pm(20) }} onClick={onClose}>
        <Icon name="close" size={pm(20)} color="rgba(255, 255, 255, 0.8)" />
      </Press>
    </View>
  );
}
