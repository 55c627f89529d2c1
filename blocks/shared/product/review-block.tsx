import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { filters } from '@/api/filters';
import { StarRating } from '@/blocks/components/star-rating';
import { Avatar } from '@/blocks/shared/member/avatar';
import { defineScreen } from '@/frame/define-screen';
import type { Tap } from '@/frame/types';
import { theme } from '@/page-runtime/theme';
import { Icon } from '@/page-runtime/views/icon';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { ServerRecord } from '@/records/reply';
import type { Review } from '@/records/review';
import type { Navigation } from '@/runtime/href';

/** What the reviews are about. */
interface Props {
  type: string;
  filters: { data__product_uuid?: string; data__store_uuid?: string; data__store_staff_uuid?: string };
}

type Row = ServerRecord<Review>;

interface State {
  /** The newest ones; null until they have come. */
  items: Row[] | null;
}

/** The first reviews of something, as a part of its page. Once there, they stay as they are. */
export function ReviewBlock(value: Props) {
  const route = useRoute();
  const navigation = useNavigation<Navigation>();
  return <Reviews key={JSON.stringify(value)} route={route} navigation={navigation} spctx={{ value }} />;
}

const Reviews = defineScreen<State>()({
  type: '538530',
  navBar: null,

  workflowStoreOptionsFactory: (p) => {
    const context = () => p.app.getDirectContext().value as Props;
    return {
      actions: {
        onCreateState: () => ({ items: null }),

        async onLoad({ commit }) {
          const { objects } = await p.app.run('zelreview_web.list', {
            aggs: {},
            limit: 10,
            offset: 0,
            filters: context().filters,
            order_by: [],
          });
          commit('setState', { 'state.items': objects });
        },

        openAll() {
          const { type, filters: about } = context();
          p.app.goToPappUrl('zelreview_list', {
            product_type: type,
            product_uuid: about.data__product_uuid ?? '',
            data__store_uuid: about.data__store_uuid ?? '',
            data__store_staff_uuid: about.data__store_staff_uuid ?? '',
          });
        },

        openReview: (_, { context: { eventData: uuid } }: Tap<string>) =>
          p.app.goToPappUrl('zelreview_detail', { uuid }),

        showPhoto(_, { context: { eventData: review, eventData2: index } }: Tap<Row, unknown, number>) {
          const urls = review.data.images.map(({ value }) => filters.qiniu(value));
          p.previewImage({ urls, current: urls[index] });
        },
      },
    };
  },

  createStyles: (pm) => ({
    block: { padding: pm(10), backgroundColor: theme.colors.card },
    empty: { textAlign: 'center', color: theme.colors.quiet, paddingVertical: pm(20) },
    line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
    heading: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
    review: { marginTop: pm(10) },
    author: { flexDirection: 'row', alignItems: 'center', gap: pm(8), marginVertical: pm(10) },
    name: { flex: 1, fontSize: pm(12) },
    quiet: { fontSize: pm(10), color: theme.colors.quiet },
    text: { width: pm(300), fontSize: pm(12), lineHeight: pm(18) },
    photos: { flexDirection: 'row', flexWrap: 'wrap', gap: pm(8), marginTop: pm(8) },
    photo: { width: pm(85), height: pm(85), borderRadius: pm(5) },
    divider: { height: pm(0.5), marginTop: pm(12), backgroundColor: '#f2f2f2' },
    reply: { marginTop: pm(8), padding: pm(5), borderRadius: pm(5), backgroundColor: '#f2f2f2' },
    replyText: { width: pm(290), fontSize: pm(11), lineHeight: pm(16) },
  }),

  render: ({ state: { items }, on, s, t, pm }) => {
    if (!items) return null;
    if (!items.length)
      return (
        <View style={s.block}>
          <Txt style={s.empty}>{t('暂无评价')}</Txt>
        </View>
      );

    const row = (review: Row, position: number) => {
      const { uuid, created, data } = review;
      const { siteuser_id__toone: author, tomany__zelreview_review__parent_uuid: replies } = data;
      return (
        <View key={review.id} style={s.review}>
          <Press style={s.author} onClick={on('openReview', uuid)}>
            <Avatar source={filters.qiniu(author?._display_avatar, 'e,68,68')} size={34} />
            <View style={{ flex: 1, gap: pm(4) }}>
              <View style={s.line}>
                <Txt lines={1} style={s.name}>
                  {t(author?._hide_mobile_nickname)}
                </Txt>
                <Txt style={s.quiet}>{filters.dateformat(created, 'date')}</Txt>
              </View>
              <View style={s.line}>
                <StarRating value={data.score} size={13} />
                <Txt style={s.quiet}>{data.score}</Txt>
              </View>
            </View>
          </Press>
          <Press onClick={on('openReview', uuid)}>
            <Txt style={s.text}>{t(data.name)}</Txt>
          </Press>
          {data.images.length > 0 && (
            <View style={s.photos}>
              {data.images.map(({ value }, index) => (
                <Press
                  key={value}
                  accessibilityLabel={t('查看图片')}
                  onClick={on('showPhoto', review, index)}
                >
                  <Picture source={filters.qiniu(value, 'e,200,200')} style={s.photo} />
                </Press>
              ))}
            </View>
          )}
          {position < items.length - 1 && <View style={s.divider} />}
          {replies?.[0] && (
            <Press style={s.reply} onClick={on('openReview', uuid)}>
              <Txt style={s.quiet}>{t('商家回复')}</Txt>
              <Txt style={s.replyText}>{t(replies[0].data.name)}</Txt>
            </Press>
          )}
        </View>
      );
    };

    return (
      <View style={s.block}>
        <Press style={s.line} onClick={on('openAll')}>
          <Txt lines={1} style={s.heading}>
            {`${t('用户评价')}(${items.length})`}
          </Txt>
          <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
        </Press>
        {items.map(row)}
      </View>
    );
  },
});
