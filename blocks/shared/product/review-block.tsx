/*
 * Loads up to ten reviews of a product, store or member of staff and shows them under a heading
 * with the total. `ReviewBlock` sets the screen into another page: it passes its props as `spctx`,
 * and `aboutOf` reads them back from the direct context. The navigation bar, `onLoad` and
 * `openAll` depend on that value. Opened by a link, the screen has none, and so gets a bar of its
 * own and an empty list.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { ReviewRow } from '@/blocks/shared/product/review-row';
import { defineScreen } from '@/frame/define-screen';
import type { ServerRecord } from '@/records/reply';
import type { Review } from '@/records/review';
import type { Navigation } from '@/runtime/href';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** What the reviews are about. */
interface Props {
  type: string;
  filters: { data__product_uuid?: string; data__store_uuid?: string; data__store_staff_uuid?: string };
}

interface State {
  /** The newest ones; null until they have come. */
  items: ServerRecord<Review>[] | null;
  /** How many there are in all. */
  total_count: number;
}

/** Nothing for a link to the block itself. */
const aboutOf = (p: ZovurVuqProxy) => p.app.getDirectContext().value as Props | undefined;

/** The first reviews of something, as a part of its page. Once there, they stay as they are. */
export function ReviewBlock(value: Props) {
  const route = useRoute();
  const navigation = useNavigation<Navigation>();
  // The key is made of the contents of the props: another type or filter builds a fresh screen
  // that loads anew, while an equal object made by the next drawing keeps the reviews already
  // there.
  return (
    <ScreenAppkelvorazelreviewinclude
      key={JSON.stringify(value)}
      route={route}
      navigation={navigation}
      spctx={{ value }}
    />
  );
}

export const ScreenAppkelvorazelreviewinclude = defineScreen<State>()({
  type: '538530',
  navBar: ({ p }) => (aboutOf(p) ? null : {}),
  needs: ['items'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ items: null, total_count: 0 }),

      async onLoad({ commit }) {
        // An empty list, unlike null, counts as loaded, so the block without a subject shows its
        // empty text instead of waiting.
        const about = aboutOf(p);
        if (!about) return commit('setState', { 'state.items': [] });
        const { objects, meta } = await p.app.run('zelreview_web.list', {
          aggs: {},
          limit: 10,
          offset: 0,
          filters: about.filters,
          order_by: [],
        });
        // Both are set in one commit, so rows and total agree. The total may exceed the rows: of
        // 37 reviews, 10 are shown under "(37)".
        return commit('setState', { 'state.items': objects, 'state.total_count': meta.total_count });
      },

      openAll() {
        // The `!` holds because the heading is drawn only above rows, and rows come only from a
        // load that had a subject.
        const { type, filters } = aboutOf(p)!;
        p.app.goToPappUrl('zelreview_list', {
          product_type: type,
          product_uuid: filters.data__product_uuid ?? '',
          data__store_uuid: filters.data__store_uuid ?? '',
          data__store_staff_uuid: filters.data__store_staff_uuid ?? '',
        });
      },
    },
  }),

  createStyles: (pm) => ({
    block: { padding: pm(10), backgroundColor: theme.colors.card },
    empty: { textAlign: 'center', color: theme.colors.quiet, paddingVertical: pm(20) },
    line: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
    heading: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
  }),

  render: ({ state: { items, total_count }, on, s, t, pm }) => {
    // There is no check for null here: `needs` names `items` for that reason.
    if (!items.length)
      return (
        <View style={s.block}>
          <Txt style={s.empty}>{t('暂无评价')}</Txt>
        </View>
      );

    return (
      <View style={s.block}>
        <Press style={s.line} onClick={on('openAll')}>
          <Txt lines={1} style={s.heading}>
            {`${t('用户评价')}(${total_count})`}
          </Txt>
          <Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />
        </Press>
        {items.map((review, index) => (
          <ReviewRow key={review.id} review={review} photoSize={85} starSize={13} isFirst={index === 0} />
        ))}
      </View>
    );
  },
});
