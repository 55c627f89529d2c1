/*
 * Draws one review: its author with date and stars, the text, the photos and the first reply of
 * the shop. Author, text and reply are separate `Press` areas that share one `open`, and the photo
 * grid stands between them outside of any, so that a tap on a photo does not open the review's
 * page. Everything shown comes with the record, and nothing is loaded here.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { StarRating } from '@/blocks/components/star-rating';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { Avatar } from '@/blocks/shared/member/avatar';
import { publicName } from '@/blocks/shared/values/public-name';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ServerRecord } from '@/records/reply';
import type { Review } from '@/records/review';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The list chooses the sizes, so the same row can serve a short block within a page and a page of
 * its own.
 */
interface Props {
  review: ServerRecord<Review>;
  /** In design units. */
  photoSize: number;
  starSize: number;
  /** A line parts the others from the one above. */
  isFirst: boolean;
}

/** A review among others. All of it but the photos opens its page. */
export function ReviewRow({ review: { uuid, created, data }, photoSize, starSize, isFirst }: Props) {
  const { p, t } = usePage();
  const s = useStyles();
  // The joined records get short names here. Author and replies may be missing: the row then still
  // stands, without a reply box. Of several replies only the first is shown, cut after five lines.
  // Photos that are null or an empty list leave no grid.
  const { images, siteuser_id__toone: author, tomany__zelreview_review__parent_uuid: replies } = data;
  const open = () => p.app.goToPappUrl('zelreview_detail', { uuid });
  return (
    <View style={[s.review, !isFirst && s.ruled]}>
      <Press style={s.author} onClick={open}>
        <Avatar source={qiniu(author?._display_avatar, 'e,68,68')} size={34} />
        <View style={s.beside}>
          <View style={s.line}>
            <Txt lines={1} style={s.name}>
              {t(publicName(author))}
            </Txt>
            <Txt style={s.quiet}>{dateformat(created, 'date')}</Txt>
          </View>
          <View style={s.line}>
            <StarRating value={data.score} size={starSize} />
            <Txt style={s.quiet}>{data.score}</Txt>
          </View>
        </View>
      </Press>
      <Press onClick={open}>
        <Txt style={s.text}>{t(data.name)}</Txt>
      </Press>
      {images && images.length > 0 && <PictureGrid value={images} size={photoSize} />}
      {replies?.[0] && (
        <Press style={s.reply} onClick={open}>
          <Txt style={s.quiet}>{t('商家回复')}</Txt>
          <Txt lines={5} style={s.replyText}>
            {t(replies[0].data.name)}
          </Txt>
        </Press>
      )}
    </View>
  );
}

/**
 * The parting line belongs to the top of the lower row, so a list neither begins nor ends with
 * one.
 */
const useStyles = partStyles((pm) => ({
  review: { gap: pm(8), paddingTop: pm(12), paddingBottom: pm(8) },
  ruled: { borderTopWidth: 1, borderTopColor: theme.colors.hairline },
  author: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  beside: { flex: 1, gap: pm(4) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  name: { flex: 1, fontSize: pm(12) },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
  text: { fontSize: pm(12), lineHeight: pm(18) },
  reply: { padding: pm(5), borderRadius: pm(5), backgroundColor: '#f2f2f2' },
  replyText: { fontSize: pm(11), lineHeight: pm(16) },
}));
