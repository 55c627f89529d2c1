import { View } from 'react-native';

import { filters } from '@/api/filters';
import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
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
  const s = useStyles();
  return (
    <Card style={s.shortcut} onClick={onClick}>
      <View style={s.words}>
        <Txt lines={1} style={s.title}>
          {t(title)}
        </Txt>
        <Txt lines={1} style={s.note}>
          {t(note)}
        </Txt>
      </View>
      <Icon name={icon} size={pm(22)} color={theme.colors.brand} />
    </Card>
  );
}

export function ArticleCard({ article, onClick }: { article: Article; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <Card style={s.article} onClick={onClick}>
      <Picture source={filters.qiniu(article.image, 'e,256,192')} style={s.picture} />
      <View style={s.foot}>
        <Txt lines={3} style={s.name}>
          {t(article.name)}
        </Txt>
        <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />
      </View>
    </Card>
  );
}

const useStyles = partStyles((pm) => ({
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: pm(145),
    height: pm(60),
    paddingHorizontal: pm(10),
  },
  words: { flexShrink: 1, gap: pm(4) },
  title: { fontSize: pm(13), fontWeight: 'bold' },
  note: { fontSize: pm(9), color: theme.colors.quiet },

  article: { width: pm(145), height: pm(158), overflow: 'hidden' },
  picture: { width: pm(145), height: pm(108) },
  foot: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(4), paddingHorizontal: pm(8) },
  name: { flex: 1, fontSize: pm(11), lineHeight: pm(14) },
}));
