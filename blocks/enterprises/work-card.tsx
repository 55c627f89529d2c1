/*
 * Draws a work as one pressable card. A work with images gets a looping swiper with a Slide for
 * each entry; otherwise its cover is drawn as a single picture. The code lies in a strip across
 * the bottom, and a tag in the corner tells of attachments. WorkCard and Slide share one style
 * sheet, which gives both kinds of media the same size.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { fileFacts } from '@/blocks/shared/values/stored-file';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { EnterpriseWork } from '@/records/enterprise';
import type { FileEntry } from '@/records/stored-file';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

/** A work in the list of its enterprise. */
export function WorkCard({ work, onClick }: { work: EnterpriseWork; onClick: Handler }) {
  // Null, absent and empty images all lead to the single cover. The attachment test compares the
  // length with 0 because a bare 0 before && would itself be rendered, and React Native rejects a
  // number outside a text element.
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.card} onClick={onClick}>
      {work.images?.length ? (
        <Swiper
          loop
          autoplayDelay={3}
          data={work.images}
          style={s.media}
          renderItem={(entry, index) => <Slide key={index} cover={work.image} entry={entry} />}
        />
      ) : (
        <Picture source={qiniu(work.image, 'e,600,336')} style={s.media} />
      )}
      <Txt lines={1} style={s.code}>
        {labelled(t('编码:'), work.code)}
      </Txt>
      {work.urllist && work.urllist.length > 0 && (
        <View style={s.corner}>
          <Tag look="filled" color={theme.colors.brand}>
            附件
          </Tag>
        </View>
      )}
    </Press>
  );
}

/** The cover lies over each picture and video, whose kind an icon tells: they open on the work's own page. */
function Slide({ cover, entry }: { cover: string | null; entry: FileEntry }) {
  const { pm } = usePage();
  const s = useStyles();
  // The work's cover wins on each slide. Without one, a picture slide falls back to its own key,
  // but a video does not, since its key names a file that cannot be drawn as a picture.
  const { key, mimeType } = fileFacts(entry);
  // Only the exact type 'video/mp4' counts as a video; another type, or none, gets the picture
  // icon.
  const isVideo = mimeType === 'video/mp4';
  return (
    <View>
      <Picture source={qiniu(cover || (isVideo ? '' : key), 'e,600,336')} style={s.media} />
      <View style={s.veil}>
        <Icon name={isVideo ? 'play' : 'picture'} size={pm(50)} color="#ffffff" />
      </View>
    </View>
  );
}

/**
 * The media size of 300 by 168 is half of the 600 and 336 passed to qiniu, so keep the proportions
 * equal when changing either. The card clips its overflow, which keeps the media and the code
 * strip inside the rounded corners; the strip and the corner tag are placed relative to the card.
 */
const useStyles = partStyles((pm) => ({
  card: {
    width: pm(300),
    alignSelf: 'center',
    marginTop: pm(10),
    borderRadius: pm(theme.radius),
    overflow: 'hidden',
  },
  media: { width: pm(300), height: pm(168) },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  code: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    textAlign: 'center',
    fontSize: pm(13),
    lineHeight: pm(28),
    fontWeight: 'bold',
    backgroundColor: '#ffe3e4',
    ...gradient('135deg', '#ffe3e4', '#ffb9bd'),
  },
  corner: { position: 'absolute', top: pm(8), right: pm(8) },
}));
