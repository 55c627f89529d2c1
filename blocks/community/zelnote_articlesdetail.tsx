/*
 * Draws the page of one article: title, publishing date, pictures and rich text, from top to
 * bottom. detailScreen hands a record to `content`, and ArticleContent takes what it shows from
 * that record, keeping no state of its own. A tap on a picture opens the preview with the
 * article's whole set of pictures.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { DisplayRichtext } from '@/api/richtext';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note } from '@/records/community';
import type { MediaEntry } from '@/records/media';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

import { detailScreen } from './detail-screen';
import { shapeOf } from './picture-shape';

export const ScreenAppkelvorazelnotearticlesdetail = detailScreen({
  type: '539410',
  content: (item) => <ArticleContent item={item} />,
});

function ArticleContent({ item: { created, data } }: { item: ServerRecord<Note> }) {
  const { p, pm, t } = usePage();
  const s = useStyles();
  const pictures = data.images ?? [];
  // The preview gets addresses without the 'g,600,600' that the page itself asks for. `current` is
  // built by the same call as `urls`, so that it equals one of them.
  const show = (current: MediaEntry) =>
    p.previewImage({ urls: pictures.map(({ value }) => qiniu(value)), current: qiniu(current.value) });
  // A picture's height follows from its shape: 0.5 from shapeOf gives pm(150), while 0.02 gives 6,
  // which is raised to pm(10).
  return (
    <View style={s.article}>
      <Txt lines={3} style={s.title}>
        {t(data.name)}
      </Txt>
      <Txt style={s.quiet}>{`${t('发布于')} ${dateformat(created, 'date')}`}</Txt>
      {pictures.map((picture, index) => (
        <Picture
          key={index}
          mode="contain"
          source={qiniu(picture.value, 'g,600,600')}
          style={{ height: pm(Math.max(10, 300 * shapeOf(picture))) }}
          onClick={() => show(picture)}
        />
      ))}
      <DisplayRichtext value={data.description} contentWidth={pm(300)} fontSize={pm(12)} />
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  article: {
    gap: pm(10),
    marginHorizontal: pm(10),
    paddingVertical: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  title: { fontSize: pm(16), lineHeight: pm(23), fontWeight: 'bold' },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
