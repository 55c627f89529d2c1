/*
 * Shows the delivery address at checkout, or an invitation to choose one while there is none.
 * AddressBlock makes that choice and passes an existing address on to ChosenAddress; in both forms
 * the whole block is one button with the same handler. The striped strip under a chosen address is
 * a gradient whose stops are computed once, when the module loads.
 */
import { View } from 'react-native';

import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Address } from '@/records/address';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** Where the goods go. */
export function AddressBlock({ address, onClick }: { address?: Address; onClick: Handler }) {
  // Both hooks run before the early return, as React needs the same hooks in the same order on
  // every render.
  const { pm, t } = usePage();
  const s = useStyles();
  if (address) return <ChosenAddress address={address} onClick={onClick} />;
  return (
    <Press style={[s.block, s.row]} onClick={onClick}>
      <View style={s.pin}>
        <Icon name="location" size={pm(15)} />
      </View>
      <Txt style={s.choose}>{t('选择收货地址')}</Txt>
      <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
    </Press>
  );
}

function ChosenAddress({ address, onClick }: { address: Address; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The address field is renamed to region because the whole record already uses the name address
  // here.
  const { is_default, tag, name, mobile, address: region, detail } = address;
  return (
    <Press style={s.block} onClick={onClick}>
      <View style={s.row}>
        <View style={s.words}>
          <View style={s.line}>
            {is_default && (
              <Tag look="filled" color="#e53935">
                默认
              </Tag>
            )}
            <Tag look="filled" color="#5889f0">
              {tag}
            </Tag>
            <Txt lines={1} style={s.name}>
              {t(name)}
            </Txt>
            <Txt style={s.mobile}>{t(mobile)}</Txt>
          </View>
          <Txt style={s.place}>{`${t(region)} ${t(detail)}`}</Txt>
        </View>
        <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
      </View>
      <View style={s.strip} />
    </Press>
  );
}

/** Red and blue in turn, as on an airmail envelope. */
const stripes = Array.from({ length: 20 }, (_, index) => {
  // Even positions get the accent colour and odd ones blue, so neighbours always differ.
  const color = index % 2 ? '#5889F0' : theme.colors.accent;
  // Twenty stripes of 5% each fill the gradient exactly; a different count needs a different
  // width.
  const from = index * 5;
  // Two stops at the same position make a hard edge instead of a blend. For index 1 this gives
  // white from 5% to 6.5% and blue from 6.5% to 10%.
  return [`#ffffff ${from}%`, `#ffffff ${from + 1.5}%`, `${color} ${from + 1.5}%`, `${color} ${from + 5}%`];
}).flat();

/**
 * The padding belongs to row and not to block, so that the strip below the row reaches both edges
 * of the block.
 */
const useStyles = partStyles((pm) => ({
  block: { backgroundColor: theme.colors.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: pm(10), padding: pm(10) },
  pin: {
    width: pm(30),
    height: pm(30),
    borderRadius: pm(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f2f2f2',
  },
  choose: { flex: 1, fontSize: pm(13) },

  words: { flex: 1, gap: pm(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  /** Gives way before the tags do. */
  name: { flexShrink: 10_000, fontSize: pm(14), fontWeight: 'bold' },
  mobile: { fontSize: pm(14), fontWeight: 'bold' },
  place: { fontSize: pm(12), lineHeight: pm(17), color: theme.colors.quiet },
  strip: { height: pm(4), ...gradient('135deg', ...stripes) },
}));
