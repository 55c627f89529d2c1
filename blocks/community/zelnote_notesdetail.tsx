/*
 * Shows one note: its pictures in a swiper, then title, text, date and a report link. detailScreen
 * is given a content function that turns a record into NoteContent, which lays out the words and
 * passes the pictures to Gallery. Gallery gives its slides one common frame and opens a preview on
 * tap.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Note } from '@/records/community';
import type { MediaEntry } from '@/records/media';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

import { ReportLink } from './comments';
import { detailScreen } from './detail-screen';
import { frameShape } from './picture-shape';

export const ScreenAppkelvorazelnotenotesdetail = detailScreen({
  type: '539407',
  reportable: true,
  content: (item) => <NoteContent item={item} />,
});

/**
 * An empty title or description renders nothing: Boolean() yields false, where the bare empty
 * string would itself become a child of the View.
 */
function NoteContent({ item: { uuid, created, data } }: { item: ServerRecord<Note> }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <>
      <Gallery pictures={data.images ?? []} />
      <View style={s.words}>
        {Boolean(data.name) && (
          <Txt lines={2} style={s.title}>
            {t(data.name)}
          </Txt>
        )}
        {Boolean(data.description) && <Txt style={s.text}>{t(data.description)}</Txt>}
        <View style={s.line}>
          <Txt style={s.quiet}>{`${t('发布于')} ${dateformat(created, 'date')}`}</Txt>
          <ReportLink item_type="zelnote_notes" uuid={uuid} author={data.siteuser_id} />
        </View>
      </View>
    </>
  );
}

/**
 * A note without an images field arrives here as an empty list, so the length is the one thing to
 * test.
 */
function Gallery({ pictures }: { pictures: MediaEntry[] }) {
  const { p, pm } = usePage();
  // The width is fixed and frameShape gives height divided by width: a shape of 1.25 makes the
  // frame pm(320) by pm(400). It is also called with an empty list, since the frame is needed for
  // the placeholder below.
  const frame = { width: pm(320), height: pm(320 * frameShape(pictures)) };
  if (!pictures.length) return <Picture source={null} style={frame} />;
  // The preview gets the whole list, so the reader can go on from the picture tapped. current is
  // built by the same qiniu call as urls, without the size used for the slides, so that it equals
  // one of them.
  const show = (current: MediaEntry) =>
    p.previewImage({ urls: pictures.map(({ value }) => qiniu(value)), current: qiniu(current.value) });
  return (
    <Swiper
      data={pictures}
      showPagination
      paginationColor="rgba(0, 0, 0, 0.3)"
      activePaginationColor="#000000"
      style={frame}
      renderItem={(picture, index) => (
        <Picture
          key={index}
          mode="contain"
          source={qiniu(picture.value, 'g,600,600')}
          style={frame}
          onClick={() => show(picture)}
        />
      )}
    />
  );
}

const useStyles = partStyles((pm) => ({
  words: {
    gap: pm(8),
    marginHorizontal: pm(10),
    paddingVertical: pm(10),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.hairline,
  },
  title: { fontSize: pm(15), lineHeight: pm(21), fontWeight: 'bold' },
  text: { fontSize: pm(13), lineHeight: pm(20) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
}));
