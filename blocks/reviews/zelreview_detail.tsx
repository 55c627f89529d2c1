/*
 * Shows a single review with the bought item, its score, pictures and the shop's replies. On show
 * the review is fetched through the list operation, narrowed to the uuid from the query, and its
 * first entry is stored. The replies arrive joined to the review, so no second request is made for
 * them.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { StarRating } from '@/blocks/components/star-rating';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { Avatar } from '@/blocks/shared/member/avatar';
import { ListCard } from '@/blocks/shared/page/cards';
import { firstOf } from '@/blocks/shared/values/first-of';
import { labelled } from '@/blocks/shared/values/labelled';
import { publicName } from '@/blocks/shared/values/public-name';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ServerRecord } from '@/records/reply';
import type { Review, ReviewReply } from '@/records/review';
import { theme } from '@/toolkit/theme';
import { Picture } from '@/toolkit/views/picture';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null before the first reply and also when the reply held no such review.
   */
  comment: ServerRecord<Review> | null;
}

export const ScreenAppkelvorazelreviewdetail = defineScreen<State>()({
  type: '538529',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ comment: null }),

      async onShow({ commit }) {
        // Without a uuid no request goes out, because a list that is not narrowed could return
        // some other review. Render shows NothingHere for the same condition.
        const { uuid } = p.query;
        if (!uuid) return;
        // There is no separate detail request here: the list operation is asked with the uuid, and
        // the reply is still a list.
        const { objects } = await p.app.run('zelreview_web.list', firstOf({ uuid }));
        // An empty list stores null explicitly, so a review that has since disappeared does not
        // stay on screen after a reload.
        commit('setState', { 'state.comment': objects[0] ?? null });
      },
    },
  }),

  render: ({ state: { comment }, p }) => {
    // Has to come before the check on comment, which is null in this case too and would show
    // NotLoaded for a link that has nothing to load.
    if (!p.query.uuid) return <NothingHere />;
    if (!comment) return <NotLoaded />;
    return (
      <Scroll style={{ flex: 1 }}>
        <ReviewCard review={comment} />
      </Scroll>
    );
  },
});

/**
 * Lays out the item, the score, the text, then pictures and replies where there are any. The item
 * is a joined record that may be absent, so its picture, name and time are read with optional
 * access and the review itself still shows.
 */
function ReviewCard({ review: { created, data } }: { review: ServerRecord<Review> }) {
  const { t } = usePage();
  const s = useStyles();
  // The replies are reviews' child records joined by parent_uuid. Both they and the images may be
  // missing as well as empty, and either way their block is left out, heading included.
  const { images, item_uuid__toone: item, tomany__zelreview_review__parent_uuid: replies } = data;
  return (
    <ListCard>
      <View style={s.line}>
        <Picture source={qiniu(item?.data.product_image, 'e,300,300')} style={s.product} />
        <View style={s.facts}>
          <Txt lines={1} style={s.name}>
            {t(item?.data.product_name)}
          </Txt>
          <Txt lines={1} style={s.quiet}>
            {labelled(t('下单时间：'), dateformat(item?.created, 'datetime'))}
          </Txt>
          <Txt lines={1} style={s.quiet}>
            {labelled(t('评价时间：'), dateformat(created, 'datetime'))}
          </Txt>
        </View>
      </View>
      <View style={s.line}>
        <Txt style={s.text}>{t('评分：')}</Txt>
        <StarRating value={data.score} size={16} />
      </View>
      <Txt style={s.text}>{t(data.name)}</Txt>
      {images && images.length > 0 && <PictureGrid value={images} />}
      {Boolean(replies?.length) && (
        <View style={s.replies}>
          <Txt style={s.quiet}>{t('商家回复')}</Txt>
          {replies?.map((reply) => (
            <Reply key={reply.id} reply={reply} />
          ))}
        </View>
      )}
    </ListCard>
  );
}

/**
 * One answer below the review, with its writer, date and text. It shows the day alone, while the
 * review above carries date and time.
 */
function Reply({ reply: { created, data } }: { reply: ServerRecord<ReviewReply> }) {
  const { t } = usePage();
  const s = useStyles();
  // The writer may be absent. Avatar and publicName then receive undefined, so they have to cope
  // with it.
  const { siteuser_id__toone: author } = data;
  return (
    <View style={s.reply}>
      <View style={s.line}>
        <Avatar source={author?._display_avatar} size={34} />
        <Txt lines={1} style={s.author}>
          {t(publicName(author))}
        </Txt>
        <Txt style={s.quiet}>{dateformat(created, 'date')}</Txt>
      </View>
      <Txt style={s.text}>{t(data.name)}</Txt>
    </View>
  );
}

/**
 * Shared by ReviewCard and Reply. The facts and author styles take up the width left beside the
 * pictures, which keeps their single lines within the card.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  product: { width: pm(60), height: pm(60), borderRadius: pm(5) },
  facts: { flex: 1, gap: pm(5) },
  name: { fontSize: pm(12), fontWeight: 'bold' },
  quiet: { fontSize: pm(10), color: theme.colors.quiet },
  text: { fontSize: pm(12), lineHeight: pm(18) },
  replies: {
    gap: pm(10),
    marginTop: pm(4),
    paddingTop: pm(10),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  reply: { gap: pm(6) },
  author: { flex: 1, fontSize: pm(12) },
}));
