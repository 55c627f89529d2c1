import { StyleSheet, View } from 'react-native';

import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Txt } from '@/page-runtime/views/text';

/** What lists of their own kind say; a `PagedList` says it itself. */

export function NothingHere() {
  const { t } = usePage();
  return (
    <View style={styles.empty}>
      <Icon name="empty" size={72} color="#dddddd" />
      <Txt style={styles.text}>{t('暂无内容')}</Txt>
    </View>
  );
}

export function EndOfList() {
  const { t } = usePage();
  return <Txt style={styles.end}>{t('已经到底了')}</Txt>;
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', paddingTop: 120, gap: 10 },
  text: { color: theme.colors.quiet },
  end: { textAlign: 'center', color: theme.colors.quiet, fontSize: 12, paddingVertical: 15 },
});
