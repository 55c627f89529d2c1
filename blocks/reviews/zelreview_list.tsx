/*
 * Shows reviews as a paged list, under a row of tabs for their kinds and a row of tag buttons. The
 * uuids in the page's query narrow both the list and the counts, which come from two separate
 * requests. A tap on a tab or a tag first writes the choice to the state and then dispatches
 * `restart`, because the list request reads its filters from the state. Tabs and tags come in one
 * reply.
 */
import { View } from 'react-native';

import { Tabs } from '@/blocks/shared/list/tabs';
import { Button } from '@/blocks/shared/page/button';
import { ReviewRow } from '@/blocks/shared/product/review-row';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { ServerRecord } from '@/records/reply';
import type { Review, ReviewCount, ReviewTag } from '@/records/review';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';

interface State extends PagedListState<ServerRecord<Review>> {
  /** How many reviews there are, by kind and by tag. */
  review_count: ReviewCount[];
  /** Null until they have come. */
  reviewtags: ReviewTag[] | null;
  /** The id of a `ReviewCount`. */
  activeTab: string | null;
  /** The uuid of the chosen tag. */
  filters: { data__tag_uuids__inone: string | null };
}

export const ScreenAppkelvorazelreviewlist = defineScreen<State>()({
  type: '538528',

  workflowStoreOptionsFactory: (p) => {
    // Read anew for each request, so the rows and the counts are asked for with the same limits. A
    // missing or empty parameter becomes undefined instead of going out as a uuid to match.
    const about = () => ({
      data__product_uuid: p.query.product_uuid || undefined,
      data__store_uuid: p.query.data__store_uuid || undefined,
      data__store_staff_uuid: p.query.data__store_staff_uuid || undefined,
    });
    return {
      actions: {
        onCreateState: () => ({
          ...pagedListState(16),
          review_count: [],
          reviewtags: null,
          activeTab: null,
          filters: { data__tag_uuids__inone: null },
        }),

        ...pagedListActions<State>()(({ query, activeTab, filters }) => {
          // `is_images` is the one tab id that is no score type. It sends `data__is_images: true`
          // and leaves the score type undefined; another id goes out as the score type, with
          // `false || undefined` leaving the image filter undefined. With no tab, both are
          // undefined.
          const withImages = activeTab === 'is_images';
          return p.app.run('zelreview_web.list', {
            aggs: {},
            ...query,
            filters: {
              ...about(),
              data__score_type: withImages ? undefined : (activeTab ?? undefined),
              data__is_images: withImages || undefined,
              ...filters,
            },
            order_by: [],
          });
        }),

        /** Whoever comes back from a review finds the list as it was. */
        async onShow({ state, dispatch }) {
          // An empty list asks for rows and counts side by side. With rows but no counts, only the
          // counts are asked for; with both, nothing is sent.
          const { items, review_count } = state;
          await Promise.all([
            !items.length && dispatch('reloadItems'),
            (!items.length || !review_count.length) && dispatch('loadReviewCounts'),
          ]);
        },

        async loadReviewCounts({ commit }) {
          const reply = await p.app.run('zelreview_web.get_review_count', { filters: about() });
          // A refusal leaves the state alone: earlier counts stay, and where there were none the
          // next `onShow` asks again.
          if (refused(p, reply, '操作错误(action121)')) return;
          // A list absent from the reply becomes an empty one. For the tags this matters: null
          // still means waiting, while an empty list removes their row.
          const { reviewcount = [], zelreview_tags = [] } = reply;
          commit('setState', { 'state.review_count': reviewcount, 'state.reviewtags': zelreview_tags });
        },

        /** Tabs and tags exclude each other. */
        async handleChangeTab({ commit, dispatch }, { data: id }: Tap<undefined, string | null>) {
          // The tag is dropped in the same commit, before `restart`, or the request would still
          // carry it. A null id means no kind is chosen and brings the tag row back.
          commit('setState', { 'state.activeTab': id, 'state.filters.data__tag_uuids__inone': null });
          await dispatch('restart');
        },

        /** A tap on the chosen tag takes it back. */
        async clicktag({ state, commit, dispatch }, { context }: Tap<string>) {
          // With tag `a` chosen, a tap on `a` gives null and a tap on `b` gives `b`. The tab needs
          // no reset here, since tags are drawn only while no tab is active.
          const { data__tag_uuids__inone: chosen } = state.filters;
          const tag = context.eventData === chosen ? null : context.eventData;
          commit('setState', { 'state.filters.data__tag_uuids__inone': tag });
          await dispatch('restart');
        },
      },
    };
  },

  // The rows together look like one card: all share the side margins, and only the first and last
  // add round corners. A single row gets both.
  createStyles: (pm) => ({
    tags: { flexGrow: 0, height: pm(45), backgroundColor: theme.colors.card },
    tagLine: { alignItems: 'center', gap: pm(8), paddingHorizontal: pm(10) },
    row: {
      marginHorizontal: pm(10),
      paddingHorizontal: pm(10),
      backgroundColor: theme.colors.card,
    },
    first: {
      marginTop: pm(10),
      borderTopStartRadius: pm(theme.radius),
      borderTopEndRadius: pm(theme.radius),
    },
    last: { borderBottomStartRadius: pm(theme.radius), borderBottomEndRadius: pm(theme.radius) },
  }),

  render: (view) => {
    const { state, on, s, t } = view;
    // While `reviewtags` is null its length is undefined, which is not 0, so the empty strip
    // already holds its height and the list does not jump when the tags come.
    const { review_count, reviewtags, activeTab, filters } = state;
    return (
      <>
        <Tabs
          repeatable
          color={theme.colors.accent}
          inSight={4}
          tabs={review_count.map(({ id, name, value }) => ({ id, name, count: value }))}
          value={activeTab}
          onChange={on('handleChangeTab')}
        />
        {!activeTab && reviewtags?.length !== 0 && (
          <Scroll horizontal style={s.tags} contentStyle={s.tagLine}>
            {reviewtags?.map(({ uuid, data, value }) => (
              <Button
                key={uuid}
                height={24}
                {...(uuid === filters.data__tag_uuids__inone
                  ? { look: 'outlined', color: theme.colors.accent }
                  : { look: 'soft', color: '#444444' })}
                onClick={on('clicktag', uuid)}
              >
                {`${t(data.name)}(${value})`}
              </Button>
            ))}
          </Scroll>
        )}
        <PagedList
          view={view}
          row={(review, index) => (
            <View style={[s.row, index === 0 && s.first, review === state.items.at(-1) && s.last]}>
              <ReviewRow review={review} photoSize={75} starSize={12} isFirst={index === 0} />
            </View>
          )}
        />
      </>
    );
  },
});
