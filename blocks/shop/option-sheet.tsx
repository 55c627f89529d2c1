/*
 * Draws the two overlays in which a product's options are chosen: a sheet with price, stock,
 * quantity and option list, and a full page of option pictures. Neither keeps any state of its
 * own. The chosen option, the quantity and the picture index come in as props, and each change
 * goes out through a callback, so the owner must pass the new value back for it to show. What is
 * shown for a choice comes from the helpers in product-choice, which take the product and the
 * option together.
 */
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { qiniu } from '@/api/filters';
import { SkuSelector } from '@/blocks/components/sku-selector';
import { Stepper } from '@/blocks/components/stepper';
import { TemplateText } from '@/blocks/components/template-text';
import { Button, IconButton } from '@/blocks/shared/page/button';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ProductRecord } from '@/records/product';
import type { Sku } from '@/records/sku';
import { theme } from '@/toolkit/theme';
import type { Handler, PageTurn } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Sheet } from '@/toolkit/views/sheet';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

import { calImage, calPrice, calStock, skuPictures } from './product-choice';

interface Props {
  item: ProductRecord;
  /**
   * Null while no option is chosen; price, stock and picture then fall back to those of the
   * product as a whole.
   */
  sku: Sku | null;
  /**
   * Text is allowed because a half-typed entry such as "-" has to survive a redraw. Whoever
   * confirms must convert and check it.
   */
  quantity: number | string;
  onSku: (sku: Sku | null) => void;
  onQuantity: (quantity: number | string) => void;
  onPicture: Handler;
  onConfirm: Handler;
  onClose: Handler;
}

/** Options and quantity, before a product goes to the cart or to the checkout. */
export function OptionSheet({ item, sku, quantity, onSku, onQuantity, ...on }: Props) {
  // The handlers that are not named in the parameters, onPicture, onConfirm and onClose, are
  // gathered in "on".
  const { t } = usePage();
  const s = useStyles();
  const choice = { item, sku };
  const { name, is_property, property } = item.data;
  // A single price needs both a product with options and a chosen one. Until then, and for
  // products without options, the range from the price bundle is shown, and nothing if there is no
  // bundle.
  const price = is_property && sku ? calPrice(choice) : item._priceBundle?.price_member_range_full;
  return (
    <Sheet>
      <View style={s.sheet}>
        <View style={s.close}>
          <IconButton icon="close" label="关闭" onClick={on.onClose} />
        </View>
        <View style={s.product}>
          <Press accessibilityLabel={t('查看图片')} onClick={on.onPicture}>
            <Picture source={qiniu(calImage(choice), 'e,200,200')} style={s.picture} />
          </Press>
          <View style={s.words}>
            <Txt lines={1} style={s.name}>
              {t(name)}
            </Txt>
            <View style={s.line}>
              <Txt style={s.price}>{t(price)}</Txt>
              <TemplateText template={t('库存：${t1}')} t1={calStock(choice)} textStyle={s.stock} />
            </View>
          </View>
        </View>
        <View style={s.quantity}>
          <Txt style={s.label}>{t('购买数量')}</Txt>
          <Stepper value={quantity} min={1} max={1000} size="small" onChange={onQuantity} />
        </View>
        {is_property && (
          <Scroll showScrollbar style={s.options}>
            <SkuSelector property={property} value={sku} onChange={onSku} />
          </Scroll>
        )}
        <Button onClick={on.onConfirm}>确定</Button>
      </View>
    </Sheet>
  );
}

interface PicturesProps {
  item: ProductRecord;
  /**
   * Counts through the same list that skuPictures maps, in the same order, so it can also be used
   * to look up the option itself.
   */
  index: number;
  onTurn: (turn: PageTurn) => void;
  onClose: Handler;
}

/** A picture of each combination over the whole page; the one in sight is chosen. */
export function SkuPictures({ item, index, onTurn, onClose }: PicturesProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { width, height } = useWindowDimensions();
  // The inset is taken off twice because the page centres its content: what must stay free below
  // is then free above as well. Of the pm(90), 30 go to the description inside the swiper and the
  // rest to the close button. If pm kept numbers as they are, a window 360 high without inset
  // would give min(320, 270) = 270 for the picture and 300 for the swiper.
  const { bottom } = useSafeAreaInsets();
  // In a low window they leave room for the description and the way out.
  const side = Math.min(pm(320), height - 2 * bottom - pm(90));
  return (
    <View style={[s.page, { width, height }]}>
      <Swiper
        data={skuPictures(item)}
        index={index}
        style={{ width: pm(320), height: side + pm(30) }}
        onChange={onTurn}
        renderItem={({ key, image, description }) => (
          <View key={key} style={s.slide}>
            <Picture source={qiniu(image, 'e,640,640')} style={[s.square, { width: side, height: side }]} />
            <Txt lines={1} style={s.description}>
              {t(description)}
            </Txt>
          </View>
        )}
      />
      <View style={s.away}>
        <IconButton icon="close" label="关闭" size={20} color="rgba(255, 255, 255, 0.8)" onClick={onClose} />
      </View>
    </View>
  );
}

/**
 * The options have a fixed height and do not grow, so a long list scrolls inside its own area and
 * the confirm button keeps its place below it.
 */
const useStyles = partStyles((pm) => ({
  sheet: { flexShrink: 1, padding: pm(10) },
  close: { alignSelf: 'flex-end' },
  product: { flexDirection: 'row', alignItems: 'flex-end', gap: pm(10) },
  picture: { width: pm(70), height: pm(70), borderRadius: pm(5) },
  words: { width: pm(200), gap: pm(6) },
  name: { fontSize: pm(13) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  price: { flex: 1, fontSize: pm(14), fontWeight: 'bold', color: theme.colors.accent },
  stock: { fontSize: pm(12), color: '#666666' },
  quantity: { flexDirection: 'row', alignItems: 'center', marginTop: pm(12), marginBottom: pm(20) },
  label: { flex: 1, fontSize: pm(12), fontWeight: 'bold' },
  options: { flexGrow: 0, height: pm(190), marginBottom: pm(10) },

  page: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000' },
  slide: { width: pm(320), gap: pm(10) },
  square: { alignSelf: 'center' },
  description: { color: '#ffffff', textAlign: 'center', fontSize: pm(12) },
  away: { padding: pm(20) },
}));
