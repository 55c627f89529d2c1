/*
 * Builds the two screens that list a member's relations. `listed` settles whose lists they are and
 * whether the viewer owns them, and loading, the tabs on show and the opening tab all follow from
 * its answer. One request fills all lists at once, and it is repeated when the page is shown, a
 * tab is opened, the list is pulled or a follow changes. Rows send their taps back to
 * `addFollows`, which asks, submits and loads again.
 */
import { Button } from '@/blocks/shared/page/button';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, gatedShow, loadInto, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { Notice } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import type { ActionContext, Tap } from '@/frame/types';
import type { FollowType } from '@/records/community';
import type { Follow } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';

import { openMember, submitFollow } from './actions';
import { MemberRow } from './member-row';
import { TabbedPage } from './pager-tabs';
import { WholeList } from './whole-list';

/**
 * The order is relied on: `activeTab` is a place in this array, and the friends must stay last
 * because other members' pages take only the first two. They need no `hidden` text, since their
 * list is never set to null.
 */
const tabs = [
  { list: 'follows', name: '关注', empty: '暂无关注', hidden: '此用户不展示关注' },
  { list: 'fans', name: '粉丝', empty: '暂无粉丝', hidden: '此用户不展示粉丝' },
  { list: 'friends', name: '好友', empty: '暂无互相关注好友', hidden: '' },
] as const;

/**
 * `lists` as a whole is null until the first load. That is not the same as null for a single list,
 * which draws the lock.
 */
interface State {
  /** A place among the tabs. */
  activeTab: number;
  /** Null for a list that the member keeps from others. */
  lists: Record<(typeof tabs)[number]['list'], ServerRecord<Follow>[] | null> | null;
  refresherTriggered: boolean;
}

/**
 * Whom a member follows, and who follows them. The `own` page is for the signed-in member, who sees all, also the
 * friends: fans who are followed back. For anybody else's `id` it shows no more than the other page does.
 */
export const relationsScreen = ({ own = false } = {}) => {
  // With member 7 signed in, the own page gives id 7 and `isOwn` true, both without an id and with
  // `?id=7`. With `?id=9` it gives 9 and false. The other page is never `isOwn`, not even for 7.
  // It is worked out anew at each call, so a login in between is taken into account.
  const listed = (p: ZovurVuqProxy) => {
    const member = p.getLoginSiteuserId();
    const id = own && !p.query.id ? member : wholeNumber(p.query.id);
    return { id, isOwn: own && id === member };
  };

  return defineScreen<State>()({
    navBar: null,

    workflowStoreOptionsFactory: (p) => {
      const show = ({ dispatch }: ActionContext<State>) => dispatch('loadItems');
      const showMember = gatedShow(p, show);
      return {
        actions: {
          onCreateState: () => ({ activeTab: 0, lists: null, refresherTriggered: false }),

          onLoad({ commit }) {
            // An unknown or missing tab gives -1 and opens the first one. So does `?tab=friends`,
            // place 2, where the viewer is not the owner, because that tab is not drawn there.
            const wanted = tabs.findIndex(({ list }) => list === p.query.tab);
            const isThere = wanted >= 0 && (wanted < 2 || listed(p).isOwn);
            commit('setState', { 'state.activeTab': isThere ? wanted : 0 });
          },

          // Only the own page without an id needs a login, as it has nobody to list otherwise.
          // Lists named by an id go past the gate.
          onShow: (context, event) => (own && !p.query.id ? showMember : show)(context, event),

          loadItems: loadInto<State>()('lists', async () => {
            const { id, isOwn } = listed(p);
            // Without a usable id there is nobody to ask about. Empty lists let the tabs show
            // their empty texts, where null would claim that the member hides them.
            if (!id) return { follows: [], fans: [], friends: [] };
            // Despite its name the parameter carries the member whose lists are shown, who need
            // not be the one signed in.
            const reply = await p.app.run('zelnote_follows_web.list_follows_all', {
              current_siteuser_id: id,
            });
            if (reply.status === 'error') return undefined;
            const { follows = [], fans = [], friends = [], display_config } = reply;
            // The settings count for others only: for the owner the left side is false, so `{}` is
            // read and both flags are undefined. A hidden list becomes null even when the server
            // sent rows for it, and an absent one becomes empty.
            const { hide_follows, hide_fans } = (!isOwn && display_config) || {};
            return { follows: hide_follows ? null : follows, fans: hide_fans ? null : fans, friends };
          }),

          handlePullRefresh: pullRefresh('loadItems', 150),

          // The tab changes before the load starts, so the page does not wait for the server and
          // shows the rows it already has.
          async openTab({ commit, dispatch }, { data: tab }: Tap<undefined, number>) {
            commit('setState', { 'state.activeTab': tab });
            await dispatch('loadItems');
          },

          addFollows: busyGuard(
            loginGate(p, async ({ dispatch }, { context }: Tap<FollowType, unknown, number>) => {
              // The type tells the present state, and the request asks for its opposite:
              // 'followed' submits false, after a yes, and anything else submits true unasked. The
              // lists are loaded again only on success, which is what gives the button its new
              // words.
              const isFollowed = context.eventData === 'followed';
              if (isFollowed && !(await agreesToUnfollow(p))) return;
              if (await submitFollow(p, context.eventData2, !isFollowed)) await dispatch('loadItems');
            }),
          ),
        },
      };
    },

    render: ({ state, p, on }) => {
      const { activeTab, lists } = state;
      // The same test as in `onLoad`; if they differed, `activeTab` could point to a tab that is
      // not drawn.
      const shown = listed(p).isOwn ? tabs : tabs.slice(0, 2);
      return (
        <TabbedPage names={shown.map(({ name }) => name)} value={activeTab} onChange={on('openTab')}>
          {shown.map(({ list, empty, hidden }) =>
            lists?.[list] === null ? (
              <Notice key={list} icon="lock" text={hidden} />
            ) : (
              <WholeList
                key={list}
                rows={lists?.[list]}
                row={({ data }) => {
                  // A follow runs from `siteuser_id` to `to_siteuser_id`. Among the follows the
                  // other person is its target, among fans and friends its origin.
                  const id = list === 'follows' ? data.to_siteuser_id : data.siteuser_id;
                  return (
                    <RelationRow
                      list={list}
                      id={id}
                      follow={data}
                      onFollow={on('addFollows', data.follow_type, id)}
                    />
                  );
                }}
                empty={empty}
                endFrom={21}
                refreshing={state.refresherTriggered}
                onRefresh={on('handlePullRefresh')}
              />
            ),
          )}
        </TabbedPage>
      );
    },
  });
};

/**
 * The confirming button is the one that ends the follow; the cancelling one keeps it.
 */
async function agreesToUnfollow(p: ZovurVuqProxy) {
  const { confirm } = await p.showModal({
    title: '提示',
    content: '是否取消关注？',
    confirmText: '取消关注',
    cancelText: '继续关注',
  });
  return confirm;
}

interface RowProps {
  list: (typeof tabs)[number]['list'];
  /** Whom the row is about: the one who is followed, or the fan. */
  id: number;
  follow: Follow;
  onFollow: Handler;
}

/**
 * Takes the person from the same side of the follow as `id`, so name and link agree. The count of
 * fans is passed only for fans and friends. Friends get the relation 'friend' whatever their
 * `follow_type`, so that their button opens a chat.
 */
function RelationRow({ list, id, follow, onFollow }: RowProps) {
  const isFan = list !== 'follows';
  return (
    <MemberRow
      id={id}
      person={isFan ? follow.siteuser_id__toone : follow.to_siteuser_id__toone}
      fans={isFan ? follow.member_uuid__toone?.data.fans_count : undefined}
    >
      <RelationButton
        relation={list === 'friends' ? 'friend' : follow.follow_type}
        id={id}
        onFollow={onFollow}
      />
    </MemberRow>
  );
}

interface ButtonProps {
  relation: FollowType | 'friend';
  id: number;
  onFollow: Handler;
}

/**
 * Only 'follow' and 'followed' use `onFollow`; 'self' and 'friend' lead to another page and change
 * nothing. A relation outside the four draws no button.
 */
function RelationButton({ relation, id, onFollow }: ButtonProps) {
  const { p } = usePage();
  const button = (text: string, onClick: Handler, color: string = theme.colors.quiet) => (
    <Button look="outlined" width={64} height={22} color={color} onClick={onClick}>
      {text}
    </Button>
  );
  switch (relation) {
    case 'follow':
      return button('关注', onFollow, theme.colors.accent);
    case 'followed':
      return button('取消关注', onFollow);
    case 'self':
      return button('我的主页', () => openMember(p, id));
    case 'friend':
      return button('私信', () => p.app.goToPappUrl('zelchat_detail', { to_siteuser_id: id }));
    default:
      return null;
  }
}
