/*
 * Lays out one bought product as a compact row: its picture, then the name above the time, then
 * the quantity if there is one. The middle column takes the spare width, which keeps the quantity
 * at the right edge.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { OrderItem } from '@/records/order';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

interface Props {
  /**
   * Nothing else of the order item is read, so a caller can pass whatever has these two fields.
   */
  item: Pick<OrderItem, 'product_image' | 'product_name'>;
  /** When it was ordered, ready to show. */
  time: string | null | undefined;
  /**
   * Leaving it out hides the count; 0 still shows, since the test is against undefined.
   */
  quantity?: number;
}

/** What a review or a complaint is about. */
export function BoughtItem({ item, time, quantity }: Props) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.item}>
      <Picture source={qiniu(item.product_image, 'e,300,300')} style={s.picture} />
      <View style={s.beside}>
        <Txt lines={1} style={s.name}>
          {t(item.product_name)}
        </Txt>
        <Txt style={s.quiet}>{time}</Txt>
      </View>
      {quantity !== undefined && <Txt style={s.quiet}>{`${t('×')}${quantity}`}</Txt>}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  item: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  picture: { width: pm(50), height: pm(50), borderRadius: pm(5) },
  beside: { flex: 1, gap: pm(6) },
  name: { fontSize: pm(12) },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
