import { takeRow } from '@/blocks/shared/page/handover';
import { defineActions } from '@/frame/define-store';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, latest, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { reloadTopPage } from '@/frame/page-life';
import type { ActionContext } from '@/frame/types';
import type { Note, NoteDetail, NoteMarks } from '@/records/community';
import type { SiteUser } from '@/records/member';
import type { Reply, ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { denied, submitFollow, submitLike, submitStar } from './actions';
import { commentActions, commentState, type CommentState } from './comments.store';

export interface DetailState extends CommentState {
  item: ServerRecord<Note> | null;
  /** Who is signed in. */
  siteuser: SiteUser | null;
  /** Null until the server has told it: a note that its list has handed over has none. */
  summary: NoteMarks | null;
  refresherTriggered: boolean;
}

export const detailState = (): DetailState => ({
  ...commentState(),
  item: null,
  siteuser: null,
  summary: null,
  refresherTriggered: false,
});

interface Source {
  /** The list that leaves its rows for the page, so that what was tapped shows at once. */
  rows: 'notes' | 'feeds';
  load: (uuid: string) => Promise<NoteDetail>;
  remove: (notes_uuid: string) => Promise<Reply>;
}

/** The page of something that a member has published, with the comments on it. */
export function detailActions(p: ZovurVuqProxy, source: Source) {
  const newest = latest();
  /** Who was signed in at the last show. */
  let reader: number | undefined;
  /** A deletion got no reply: what it was for may be gone all the same. */
  let mayBeGone = false;

  /** Shows the new mark at once, and takes it back unless the server accepts it. */
  const toggle = (
    mark: 'is_siteuser_like' | 'is_siteuser_star',
    count: 'likes_count' | 'stars_count',
    submit: typeof submitLike,
  ) =>
    busyGuard(
      loginGate(p, async ({ state, commit, dispatch }: ActionContext<DetailState>) => {
        // A note that its list has handed over stands here also when its own load has failed.
        if (!state.summary) await dispatch('loadDetail');
        if (!state.item || !state.summary) return;
        const { uuid } = state.item;
        const isWanted = !state.summary[mark];
        const show = (isOn: boolean) => {
          // Another load may have brought the server's own state meanwhile.
          const { item, summary } = state;
          if (!item || !summary || summary[mark] === isOn) return;
          const data = { ...item.data, [count]: item.data[count] + (isOn ? 1 : -1) };
          commit('setState', {
            'state.item': { ...item, data },
            'state.summary': { ...summary, [mark]: isOn },
          });
        };
        show(isWanted);
        let isTaken = false;
        try {
          isTaken = await submit(p, uuid, isWanted);
        } finally {
          if (!isTaken) show(!isWanted);
        }
        if (isTaken) await dispatch('loadDetail');
      }),
    );

  return defineActions<DetailState>()({
    ...commentActions(p, () => p.query.uuid ?? ''),

    /** Whoever signs in on the way finds what is theirs. It stays when the login ends: only they can come back to it. */
    async onShow({ state, dispatch }) {
      const member = p.getLoginSiteuserId();
      const hasSignedIn = member && member !== reader;
      reader = member;
      if (p.query.uuid && (!state.summary || hasSignedIn)) await dispatch('refresh');
    },

    refresh: ({ dispatch }) => Promise.all(['loadDetail', 'loadComments'].map((name) => dispatch(name))),

    async loadDetail({ state, commit }) {
      const isNewest = newest();
      const { uuid = '' } = p.query;
      const row = state.item ? undefined : takeRow(source.rows, (one) => one.uuid === uuid);
      if (row) commit('setState', { 'state.item': row });
      const reply = await source.load(uuid);
      if (!isNewest() || refused(p, reply) || !reply.object) return;
      const { object, siteuser = null, summary = null } = reply;
      commit('setState', { 'state.item': object, 'state.siteuser': siteuser, 'state.summary': summary });
    },

    handlePullRefresh: pullRefresh('refresh', 150),

    addFollows: busyGuard(
      loginGate(p, async ({ state, dispatch }) => {
        if (!state.item || !state.summary) return;
        const isFollowed = state.summary.follow_type === 'followed';
        if (isFollowed && !(await confirm(p, '是否确定取消关注？'))) return;
        if (await submitFollow(p, state.item.data.siteuser_id, !isFollowed)) await dispatch('loadDetail');
      }),
    ),

    toggleLikes: toggle('is_siteuser_like', 'likes_count', submitLike),
    toggleStars: toggle('is_siteuser_star', 'stars_count', submitStar),

    deleteNotes: busyGuard(async ({ state }) => {
      if (!state.item || !(await confirm(p, '是否确定删除？'))) return;
      const { uuid } = state.item;
      const request = withLoading(p, () => source.remove(uuid));
      request.catch(() => (mayBeGone = true));
      const reply = await request;
      const isRefused = reply.status === 'error';
      const isGone = mayBeGone && isRefused && p.getLoginSiteuserId() && !(await source.load(uuid)).object;
      if (!isGone && denied(p, reply)) return;
      toast(p, '删除成功');
      if (p.isFocused()) p.navigateBack();
      else reloadTopPage();
    }),
  });
}
