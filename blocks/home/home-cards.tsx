import { StyleSheet, View, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { Article } from '@/records/home';

interface ShortcutProps {
  title: string;
  note: string;
  icon: IconName;
  onClick: Handler;
}

export function Shortcut({ title, note, icon, onClick }: ShortcutProps) {
  const { pm, t } = usePage();
  const card: ViewStyle = { width: pm(145), height: pm(60), paddingHorizontal: pm(12) };
  return (
    <Press style={[styles.card, styles.line, card, { borderRadius: pm(theme.radius) }]} onClick={onClick}>
      <View style={{ flexShrink: 1, gap: pm(4) }}>
        <Txt lines={1} style={{ fontSize: pm(13), fontWeight: 'bold' }}>
          {t(title)}
        </Txt>
        <Txt lines={1} style={{ fontSize: pm(9), color: theme.colors.quiet }}>
          {t(note)}
        </Txt>
      </View>
      <Icon name={icon} size={pm(24)} color={theme.colors.brand} />
    </Press>
  );
}

export function ArticleCard({ article, onClick }: { article: Article; onClick: Handler }) {
  const { pm, t } = usePage();
  const card: ViewStyle = { width: pm(145), height: pm(158), borderRadius: pm(theme.radius) };
  return (
    <Press style={[styles.card, card]} onClick={onClick}>
      <Picture
        source={filters.qiniu(article.image, 'e,256,192')}
        style={{ width: pm(145), height: pm(108) }}
      />
      <View style={[styles.line, { flex: 1, paddingHorizontal: pm(8), gap: pm(4) }]}>
        <Txt lines={3} style={{ flex: 1, fontSize: pm(11), lineHeight: pm(14) }}>
          {t(article.name)}
        </Txt>
        <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', backgroundColor: theme.colors.card },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
