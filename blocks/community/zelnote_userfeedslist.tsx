/*
 * Shows the posts of one member below a line with the avatar, the post counts and, where it
 * applies, a follow button. Each time the page is shown the member is loaded first and the posts
 * after that, because the member's id and follow_type decide how the posts are filtered. Pages of
 * posts also carry the figures that go into counts. The member field steers the rendering:
 * undefined, null and a record each lead to a different body.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { Avatar } from '@/blocks/shared/member/avatar';
import { Button } from '@/blocks/shared/page/button';
import { Figure } from '@/blocks/shared/page/figure';
import { publicName } from '@/blocks/shared/values/public-name';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto, loginGate } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { Notice, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { ActionContext } from '@/frame/types';
import type { NoteRecord } from '@/records/community';
import type { PostCounts, Poster } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Press } from '@/toolkit/views/press';

import { openMember, submitFollow } from './actions';
import { FeedCard } from './feed-card';
import { feedRowActions } from './feed-rows.store';
import { FeedsBar, PublishButton, SheetTop, VIOLET } from './feeds-parts';

interface State extends PagedListState<NoteRecord> {
  /** Whose posts these are; null when the page's id is no number. */
  member: ServerRecord<Poster> | null | undefined;
  /**
   * Overwritten by each page of posts that arrives with objects, not added up over the pages.
   */
  counts: PostCounts;
}

/**
 * The follow_type 'self' marks the viewer's own page. It widens the filter, adds the figures for
 * passed and rejected posts, and brings in the publish button.
 */
export const ScreenAppkelvorazelnoteuserfeedslist = defineScreen<State>()({
  navBar: null,
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The member has to start as undefined: null would show the empty notice before anything had
      // been asked.
      onCreateState: () => ({ ...pagedListState(16), member: undefined, counts: { count: 0 } }),

      ...pagedListActions<State>()(async ({ query, member }) => {
        // The assertion relies on onShow reloading only once a member is there, and on PagedList
        // being rendered only with one.
        const { siteuser_id, follow_type } = member!.data;
        // On one's own page the filter holds just the member's id, so posts in every state come
        // back. For anybody else data__state 'pass' is added; spreading the false of the other
        // case adds nothing.
        const filters = {
          data__siteuser_id: siteuser_id,
          ...(follow_type !== 'self' && { data__state: 'pass' }),
        };
        // Standing after the spread, these filters replace any that the query brings along.
        const page = await p.app.run('zelnote_feeds_web.user_list', { ...query, filters });
        // A reply without objects leaves the earlier counts in place. The dispatch is not awaited,
        // so the page goes back to the list without waiting for it.
        if (page.objects) void p.store.dispatch('countPosts', page.aggs);
        return page;
      }),

      // The default steps in when a page comes without aggs, and the count then reads 0.
      countPosts: ({ commit }, counts: PostCounts = { count: 0 }) =>
        commit('setState', { 'state.counts': counts }),

      onShow: gatedShow(p, async ({ state, dispatch }: ActionContext<State>) => {
        // Must be awaited: the check below and the filters of the list both read the member that
        // this stores.
        await dispatch('loadMemberInfo');
        if (state.member) await dispatch('reloadItems');
      }),

      loadMemberInfo: loadInto<State>()('member', async () => {
        // A page opened without an id asks with 0, while an id that is no number gives null and
        // sends no request.
        const current_siteuser_id = p.query.id ? wholeNumber(p.query.id) : 0;
        // Compared with null and not just tested for being falsy, since 0 has to go through to the
        // server.
        if (current_siteuser_id === null) return null;
        const reply = await p.app.run('zelnote_feeds_web.user', { current_siteuser_id });
        // A refusal gives undefined, not null, so that it is not mistaken for an id that is no
        // number.
        return refused(p, reply, '操作错误(action105)') ? undefined : reply.object;
      }),

      ...feedRowActions(p),

      addFollows: busyGuard(
        loginGate(p, async ({ state, commit }: ActionContext<State>) => {
          // Only a successful request changes the state. The follow button shows for 'follow'
          // alone, so writing 'followed' takes it away without loading the member or the posts
          // again.
          if (state.member && (await submitFollow(p, state.member.data.siteuser_id, true)))
            commit('setState', { 'state.member.data.follow_type': 'followed' });
        }),
      ),
    },
  }),

  render: (view) => {
    const { state, p, t, on } = view;
    const { member, counts } = state;
    // False as long as there is no member. The title therefore tests the member as well and reads
    // 我的动态 until a stranger's record has arrived.
    const isOwn = member?.data.follow_type === 'self';
    const nickname = publicName(member?.data.siteuser_id__toone);
    return (
      <>
        <FeedsBar title={member && !isOwn ? `${nickname ?? ''}${t('的动态')}` : '我的动态'} />
        {member === undefined && <NotLoaded />}
        {member === null && <NothingHere text="暂无动态" />}
        {member && (
          <>
            <MemberLine member={member.data} counts={counts} onFollow={on('addFollows')} />
            <PagedList
              view={view}
              row={(row: NoteRecord) => (
                <FeedCard row={row} list={isOwn ? 'own' : 'member'} onLike={on('toggleLikes', row)} />
              )}
              empty={
                isOwn ? (
                  <Notice icon="empty" text="暂无动态，快去发一条吧">
                    <Button
                      width={200}
                      color={VIOLET}
                      onClick={() => p.app.goToPappUrl('zelnote_feedcreate')}
                    >
                      发动态
                    </Button>
                  </Notice>
                ) : (
                  '暂无动态'
                )
              }
            />
            {isOwn && <PublishButton />}
          </>
        )}
      </>
    );
  },
});

interface LineProps {
  member: Poster;
  counts: PostCounts;
  onFollow: Handler;
}

/**
 * Gets the member and the counts from the screen and keeps no state of its own. The follow button
 * depends on follow_type 'follow', so it shows neither on one's own page nor for somebody already
 * followed.
 */
function MemberLine({ member, counts, onFollow }: LineProps) {
  const { p, t } = usePage();
  const s = useStyles();
  // Before the first page, or without a grouping, both are 0. A grouping of { pass: 3 } gives 3
  // passed and 0 rejected.
  const { pass = 0, fail = 0 } = counts.group_by__state ?? {};
  const isOwn = member.follow_type === 'self';
  return (
    <View style={s.head}>
      <View style={s.line}>
        <Press accessibilityLabel={t('个人主页')} onClick={() => openMember(p, member.siteuser_id)}>
          <Avatar source={qiniu(member.siteuser_id__toone?._display_avatar, 'e,180,180')} size={55} />
        </Press>
        <Figure style={s.count} value={counts.count} label="动态" />
        {isOwn && <Figure style={s.count} value={pass} label="通过" />}
        {isOwn && <Figure style={s.count} value={fail} label="驳回" />}
        {member.follow_type === 'follow' && (
          <View style={s.follow}>
            <Button width={55} height={26} icon="plus" color={VIOLET} onClick={onFollow}>
              关注
            </Button>
          </View>
        )}
      </View>
      <SheetTop />
    </View>
  );
}

/**
 * The follow box takes the rest of the line, which pushes its button to the right edge.
 */
const useStyles = partStyles((pm) => ({
  head: { gap: pm(12), backgroundColor: '#f3f4f6' },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(12), paddingHorizontal: pm(15) },
  count: { minWidth: pm(44) },
  follow: { flex: 1, alignItems: 'flex-end' },
}));
