import { StyleSheet, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';

interface Props {
  /** Stored file key or address; without one a figure stands in. */
  source?: string | null;
  /** In design units. */
  size: number;
}

/** Someone's picture in a circle. */
export function Avatar({ source, size }: Props) {
  const { pm } = usePage();
  const circle = { width: pm(size), height: pm(size), borderRadius: pm(size / 2) };
  if (source) return <Picture source={qiniu(source, 'e,600,600')} style={circle} />;
  return (
    <View style={[styles.figure, circle]}>
      <Icon name="user" size={pm(size / 2)} color={theme.colors.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#ffe3e4' },
});
