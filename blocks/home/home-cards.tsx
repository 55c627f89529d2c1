/*
 * Draws one article of the home page as a card: picture above, name and arrow below. The page
 * decides what a tap does.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Card } from '@/blocks/shared/page/cards';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Article } from '@/records/home';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

export function ArticleCard({ article, onClick }: { article: Article; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The name goes through t like fixed texts do, and is cut after three lines.
  return (
    <Card style={s.article} onClick={onClick}>
      <Picture source={qiniu(article.image, 'e,256,192')} style={s.picture} />
      <View style={s.foot}>
        <Txt lines={3} style={s.name}>
          {t(article.name)}
        </Txt>
        <Icon name="chevron-right" size={pm(14)} color={theme.colors.quiet} />
      </View>
    </Card>
  );
}

/**
 * Two cards of 145 fit side by side into the page's column of 300, with 10 left between them.
 * Three lines of 14 make 42, which stays within the foot's minHeight of 50, so short and long
 * names give equal cards.
 */
const useStyles = partStyles((pm) => ({
  article: { width: pm(145), overflow: 'hidden' },
  picture: { width: pm(145), height: pm(108) },
  foot: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(4),
    minHeight: pm(50),
    paddingHorizontal: pm(8),
  },
  name: { flex: 1, fontSize: pm(11), lineHeight: pm(14) },
}));
