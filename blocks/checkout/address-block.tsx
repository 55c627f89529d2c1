import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { Tag } from '@/blocks/shared/page/tag';
import { usePage } from '@/frame/page-context';
import { gradient } from '@/page-runtime/gradient';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { Address } from '@/records/address';

import { Arrow } from './checkout-card';

export function AddressBlock({ address, onClick }: { address?: Address; onClick: Handler }) {
  const { pm, t } = usePage();
  if (address) return <ChosenAddress address={address} onClick={onClick} />;
  const pin: ViewStyle = {
    width: pm(30),
    height: pm(30),
    borderRadius: pm(15),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#F2F2F2',
  };
  return (
    <Press style={[styles.block, styles.line, { padding: pm(10), gap: pm(10) }]} onClick={onClick}>
      <View style={pin}>
        <Icon name="location" size={pm(15)} />
      </View>
      <Txt style={{ flex: 1, fontSize: pm(13) }}>{t('选择收货地址')}</Txt>
      <Arrow />
    </Press>
  );
}

function ChosenAddress({ address, onClick }: { address: Address; onClick: Handler }) {
  const { pm, t } = usePage();
  const { is_default, tag, name, mobile, address: region, detail } = address;
  const strong: TextStyle = { flexShrink: 1, fontSize: pm(14), fontWeight: 'bold' };
  const quiet: TextStyle = { fontSize: pm(12), lineHeight: pm(17), color: theme.colors.quiet };
  return (
    <Press style={styles.block} onClick={onClick}>
      <View style={[styles.line, { padding: pm(10), gap: pm(10) }]}>
        <View style={{ flex: 1, gap: pm(6) }}>
          <View style={[styles.line, { gap: pm(6) }]}>
            {is_default && (
              <Tag look="filled" color="#e53935">
                默认
              </Tag>
            )}
            <Tag look="filled" color="#5889f0">
              {tag}
            </Tag>
            <Txt lines={1} style={strong}>
              {t(name)}
            </Txt>
            <Txt style={[strong, { flexShrink: 0 }]}>{t(mobile)}</Txt>
          </View>
          <Txt style={quiet}>{`${t(region)} ${t(detail)}`}</Txt>
        </View>
        <Arrow />
      </View>
      <View style={[styles.strip, { height: pm(4) }]} />
    </Press>
  );
}

/** Red and blue in turn, as on an airmail envelope. */
const stripes = Array.from({ length: 20 }, (_, index) => {
  const color = index % 2 ? '#5889F0' : '#fa232f';
  const from = index * 5;
  return [`#ffffff ${from}%`, `#ffffff ${from + 1.5}%`, `${color} ${from + 1.5}%`, `${color} ${from + 5}%`];
}).flat();

const styles = StyleSheet.create({
  block: { backgroundColor: theme.colors.card },
  line: { flexDirection: 'row', alignItems: 'center' },
  strip: gradient('135deg', ...stripes),
});
