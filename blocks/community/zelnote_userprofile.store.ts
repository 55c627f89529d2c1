/*
 * Keeps the state of a profile page and carries out what is tapped there. Each showing runs
 * refresh, which loads the summary first, because its block_type decides whether the contents of
 * the further tabs may be fetched at all. Following and blocking change nothing locally: they
 * submit, then load again, so relation and barrier come from the server. Chat, relations and
 * following go through one shared check that refuses them once either side has blocked the other.
 */
import { copyText } from '@/blocks/shared/page/copy-text';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineStore } from '@/frame/define-store';
import { confirm, refused } from '@/frame/dialogs';
import { busyGuard, loadInto, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import type { ActionContext, Tap } from '@/frame/types';
import type { BlockType, Profile, ProfileMore, ProfileSummary } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';

import { submitBlock, submitFollow } from './actions';

export interface ProfileState {
  /** 0 notes, 1 articles, 2 what the member keeps, 3 what the member likes. */
  activeTab: number;
  /**
   * Null until a summary has been loaded. The relation and the block type sit at the top level,
   * the member's own record under member.
   */
  profile: (ProfileSummary & { member: ServerRecord<Profile> }) | null;
  /** What the tabs from 1 on show. */
  more: ProfileMore | null;
  refresherTriggered: boolean;
}

/**
 * Only these two block types shut anybody out. Others, such as 'block', find no entry, and
 * barrierTo gives undefined for them.
 */
const barriers: Partial<Record<BlockType, { refusal: string; notice: string }>> = {
  blocked: { refusal: '您已拉黑对方', notice: '已拉黑此用户无法查看其信息' },
  reverse_blocked: { refusal: '您已被对方拉黑', notice: '您已被对方拉黑无法查看其信息' },
};

/** Once one of the two has shut out the other: what taps are refused with, and what stands in place of the lists. */
export const barrierTo = (profile: ProfileState['profile']) => profile && barriers[profile.block_type];

export const profileStore = defineStore<ProfileState>()((p) => {
  // The assertion only satisfies the type: an id that is no number still gives null, and onShow
  // then loads nothing, just as for 0.
  const id = () => wholeNumber(p.query.id)!;
  const load = loadInto<ProfileState>();

  // Wraps an action so that the barrier is looked up at the moment of the tap. A profile not yet
  // loaded counts as no barrier, so the body runs and has to cope with null.
  const unlessBarred =
    <P>(body: (context: ActionContext<ProfileState>, payload: P) => unknown) =>
    (context: ActionContext<ProfileState>, payload: P) => {
      const barrier = barrierTo(context.state.profile);
      return barrier ? p.alert('提示', barrier.refusal) : body(context, payload);
    };

  return {
    actions: {
      onCreateState: () => ({ activeTab: 0, profile: null, more: null, refresherTriggered: false }),

      onLoad: ({ commit }) => commit('setState', { 'state.activeTab': p.query.tab === 'fans' ? 1 : 0 }),

      onShow: ({ dispatch }) => id() && dispatch('refresh'),

      // The further tabs are loaded again if one of them is open or if they were loaded before. On
      // tab 0 with more still null that request is saved; on tab 0 with more filled it keeps the
      // hidden tabs from going stale.
      async refresh({ state, dispatch }) {
        // Awaited, as the barrier below has to be read from the new summary.
        await dispatch('loadSummary');
        // Of whoever is shut out, there is nothing more to be had.
        if (!barrierTo(state.profile) && (state.activeTab > 0 || state.more)) await dispatch('loadMore');
      },

      loadSummary: load('profile', async () => {
        const reply = await p.app.run('zelnote_userprofile_web.userprofile_summary', {
          current_siteuser_id: id(),
        });
        // Both halves are needed for one profile, so a reply lacking either counts as not loaded.
        if (refused(p, reply) || !reply.object || !reply.summary) return undefined;
        return { ...reply.summary, member: reply.object };
      }),

      loadMore: load('more', async () => {
        // One request brings the articles, the kept notes and the liked notes together.
        const reply = await p.app.run('zelnote_userprofile_web.userprofile_more', {
          current_siteuser_id: id(),
        });
        return refused(p, reply) ? undefined : reply.more;
      }),

      handlePullRefresh: pullRefresh('refresh', 100),

      async openTab({ state, commit, dispatch }, { data: tab }: Tap<undefined, number>) {
        if (!state.profile || barrierTo(state.profile)) return;
        // Set before loading, so the tapped tab stays selected even if the request fails and is
        // tried again.
        commit('setState', { 'state.activeTab': tab });
        if (tab > 0) await dispatch('loadMore');
      },

      clickNote: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelnote_notesdetail', { uuid: context.eventData }),

      clickArticle: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelnote_articlesdetail', { uuid: context.eventData }),

      gotoRelations: unlessBarred(({ state }, { context }: Tap<'follows' | 'fans'>) => {
        // A profile that is not there yet leads to zelnote_userfollows, like a stranger's.
        const page = state.profile?.follow_type === 'self' ? 'zelnote_userfriends' : 'zelnote_userfollows';
        p.app.goToPappUrl(page, { id: id(), tab: context.eventData });
      }),

      gotoChat: unlessBarred(() => p.app.goToPappUrl('zelchat_detail', { to_siteuser_id: id() })),

      addFollows: unlessBarred(
        busyGuard(
          loginGate(p, async ({ state, dispatch }: ActionContext<ProfileState>) => {
            // The same button works both ways. From 'followed' it asks first and submits false;
            // from any other relation it submits true at once.
            const isFollowed = state.profile?.follow_type === 'followed';
            if (isFollowed && !(await confirm(p, '是否确定取消关注？'))) return;
            if (await submitFollow(p, id(), !isFollowed)) await dispatch('loadSummary');
          }),
        ),
      ),

      // Not behind the barrier check, because lifting one's own block starts from this menu.
      async openActions({ state, dispatch }) {
        if (!state.profile) return;
        const { member, follow_type, block_type } = state.profile;
        // Entries that don't apply are false and get filtered out, so positions shift. With
        // follow_type 'self' and neither block entry, index 1 is 取消; for a stranger with
        // block_type 'block', it is 举报用户.
        const itemList = [
          '复制用户 ID',
          follow_type !== 'self' && '举报用户',
          block_type === 'block' && '拉黑用户',
          block_type === 'blocked' && '取消拉黑',
          '取消',
        ].filter((item) => item !== false);
        const { tapIndex } = await p.showActionSheet({ itemList });
        // Goes by the text at the tapped index, so each label must read the same in the list and
        // in its case. 取消 has no case and does nothing.
        switch (itemList[tapIndex]) {
          case '复制用户 ID':
            await copyText(p, String(id()), '复制成功');
            break;
          case '举报用户':
            p.app.goToPappUrl('zelcomplaint_create', {
              item_type: 'zeluser_member',
              item_uuid: member.uuid,
              to_siteuser_id: id(),
            });
            break;
          case '拉黑用户':
            await dispatch('submitBlocks', true);
            break;
          case '取消拉黑':
            await dispatch('submitBlocks', false);
            break;
        }
      },

      // After blocking, refresh brings a summary with a barrier and skips loadMore; after lifting
      // it, the lists can be fetched again.
      async submitBlocks({ dispatch }, isWanted: boolean) {
        const question = isWanted
          ? '是否确定拉黑此用户？拉黑后将看不到对方信息，对方也看不到你的信息'
          : '是否确定取消拉黑此用户？';
        if ((await confirm(p, question)) && (await submitBlock(p, id(), isWanted))) await dispatch('refresh');
      },
    },
  };
});
