/*
 * Draws notes in lists, either as a narrow card under a cover or as a wide row with the beginning
 * of the text. Both take a `Note` and leave the press to the caller's `onClick`, and both end in a
 * foot with the author and counts. Nothing is loaded or remembered here, so a changed count or
 * scope shows once the caller passes a new note.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Card } from '@/blocks/shared/page/cards';
import { publicName } from '@/blocks/shared/values/public-name';
import { NO_IMAGE } from '@/blocks/shared/values/stored-file';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note } from '@/records/community';
import type { PublicPerson } from '@/records/member';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

import { Count } from './count';
import { DEFAULT_SHAPE } from './picture-shape';

/**
 * What is optional here suits a public list: without `lockable`, a note that only its author sees
 * bears no sign of it.
 */
interface NoteProps {
  note: Note;
  /** The size spec of the cover. */
  cover?: string;
  /** Shows whether only the author sees the note. */
  lockable?: boolean;
  onClick: Handler;
}

/** A note in a list of two columns: `<PagedList masonry columns={2} contentStyle={…}>`. */
export function NoteCard({ note, cover = 'g,600,600', lockable, onClick }: NoteProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  // The first picture is not waited for: the server knows its shape.
  const shape = note.image_ratio ?? (note.image === NO_IMAGE ? 0 : DEFAULT_SHAPE);
  // The shape is height divided by width: 1.5 gives 151 × 1.5 = 226.5, before `pm`. A note without
  // a picture and without a known ratio has shape 0 and gets the least height, 10, so that a
  // narrow strip remains above the title.
  const height = pm(Math.max(10, COVER_WIDTH * shape));
  return (
    <Card style={s.note} onClick={onClick}>
      <Picture source={qiniu(note.image, cover)} style={{ height }} />
      <Txt lines={2} style={s.noteTitle}>
        {t(note.name)}
      </Txt>
      <View style={s.noteFoot}>
        {lockable && note.scope === 'self' && <Icon name="lock" size={pm(14)} color={theme.colors.quiet} />}
        <Author author={note.siteuser_id__toone} />
        <Count quiet icon="heart" label="点赞" count={note.likes_count} />
      </View>
    </Card>
  );
}

/** An article in a list: its beginning, and its first picture if it has any. */
export function ArticleRow({ article, onClick }: { article: Note; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  // Missing and empty `images` both leave `picture` undefined; the text then takes the whole
  // width.
  const [picture] = article.images ?? [];
  // The summary is cut to 300 characters before it is laid out, as no more than three lines of it
  // show anyway.
  return (
    <Card style={s.article} onClick={onClick}>
      <Txt lines={1} style={s.title}>
        {t(article.name)}
      </Txt>
      <View style={s.body}>
        <Txt lines={3} style={s.summary}>
          {t(article.summary?.slice(0, 300))}
        </Txt>
        {picture && <Picture source={qiniu(picture.value, 'e,150,100')} style={s.picture} />}
      </View>
      <View style={s.foot}>
        <Author author={article.siteuser_id__toone} />
        <Count quiet icon="heart" label="点赞" count={article.likes_count} />
        <Count quiet icon="comment" label="评论" count={article.comments_count} />
      </View>
    </Card>
  );
}

/**
 * The author may be missing. The foot keeps its shape even then, since this part takes all the
 * width that the counts leave.
 */
function Author({ author }: { author: PublicPerson | null | undefined }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.author}>
      <Avatar source={qiniu(author?._display_avatar, 'e,60,60')} size={16} />
      <Txt lines={1} style={s.name}>
        {t(publicName(author))}
      </Txt>
    </View>
  );
}

/**
 * Both the width of the card and the height of its cover come from this number. Changing only one
 * of them would distort the shape of the pictures.
 */
const COVER_WIDTH = 151;

/**
 * The least height of `body` is three lines of 17 and the padding of 10 below, 61 in all, so rows
 * with a short summary are as high as the others. In `author`, `flex: 1` pushes the counts to the
 * right edge, and `name` may shrink so that a long one does not push them out.
 */
const useStyles = partStyles((pm) => ({
  note: { width: pm(COVER_WIDTH), marginBottom: pm(6), overflow: 'hidden' },
  noteTitle: {
    marginTop: pm(6),
    paddingHorizontal: pm(5),
    fontSize: pm(12),
    lineHeight: pm(17),
    fontWeight: 'bold',
  },
  noteFoot: { flexDirection: 'row', alignItems: 'center', gap: pm(4), padding: pm(6) },

  article: { marginTop: pm(6), marginHorizontal: pm(6) },
  title: { padding: pm(10), fontSize: pm(12.4), lineHeight: pm(17), fontWeight: 'bold' },
  body: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: pm(10),
    minHeight: pm(61),
    paddingHorizontal: pm(10),
    paddingBottom: pm(10),
  },
  summary: {
    flex: 1,
    fontSize: pm(11.3),
    lineHeight: pm(17),
    textAlign: 'justify',
    color: '#666666',
  },
  picture: { width: pm(75), height: pm(50), borderRadius: pm(6) },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    height: pm(39.5),
    marginHorizontal: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },

  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: pm(4) },
  name: { flexShrink: 1, maxWidth: pm(80), fontSize: pm(10), color: theme.colors.quiet },
}));
