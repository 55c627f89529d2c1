import { defineActions } from '@/frame/define-store';
import { refused, toast } from '@/frame/dialogs';
import { busyGuard, latest, loginGate } from '@/frame/guards';
import type { ActionContext, Tap } from '@/frame/types';
import type { Comment, CommentTarget } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { submitLike } from './actions';

/** A comment that is being written. */
export interface CommentDraft extends CommentTarget {
  /** Tells it from those before: a picture may come late. */
  id: number;
  comment: string;
  /** Stored key of the picture that goes with it; empty without one. */
  image: string;
  /** A picture is on its way. */
  isUploading: boolean;
  placeholder: string;
}

export interface CommentState {
  /** Null until they have come. */
  comments: ServerRecord<Comment>[] | null;
  draft: CommentDraft;
  /** The input is open. */
  showInput: boolean;
}

let drafts = 0;

export const newDraft = (): CommentDraft => ({
  id: ++drafts,
  comment: '',
  image: '',
  isUploading: false,
  placeholder: '说点什么...',
  parent_uuid: null,
  to_siteuser_id: null,
  to_comments_uuid: null,
});

/** What becomes of the picture of a comment. */
export type PictureNews = Pick<CommentDraft, 'id'> & Partial<Pick<CommentDraft, 'image' | 'isUploading'>>;

interface Options<S> {
  /** The uuid of what the comments are on. */
  on: (state: S) => string;
  /** Shows a comment that has been sent. */
  afterSend: 'loadComments' | 'refresh';
}

export function commentActions<S extends CommentState>(p: ZovurVuqProxy, { on, afterSend }: Options<S>) {
  type Context = ActionContext<CommentState>;
  const newest = latest();
  const itemUuid = (state: CommentState) => on(state as S);

  /** What could not be sent while the member wrote something else. */
  let unsent: CommentDraft | undefined;

  /** What has been begun for the same comment is still there. */
  function write({ state, commit }: Context, draft: CommentDraft) {
    const begun = [state.draft, unsent].find(
      (other) =>
        other?.to_comments_uuid === draft.to_comments_uuid &&
        (other.comment || other.image || other.isUploading),
    );
    if (begun === unsent) unsent = undefined;
    commit('setState', { 'state.draft': begun ?? draft, 'state.showInput': true });
  }

  return defineActions<CommentState>()({
    async loadComments({ state, commit }) {
      const isNewest = newest();
      const query = { item_type: 'notes', item_uuid: itemUuid(state) } as const;
      const { objects } = await p.app.run('zelnote_comments_web.list_public', query);
      if (objects && isNewest()) commit('setState', { 'state.comments': objects });
    },

    addComment: (context) => write(context, newDraft()),

    /** Answers stand under the comment that began them, also those to another answer. */
    reply(context, { context: tap }: Tap<ServerRecord<Comment>, unknown, string>) {
      const { uuid, data } = tap.eventData;
      write(context, {
        ...newDraft(),
        placeholder: `回复 @${data._display_nickname}`,
        parent_uuid: tap.eventData2,
        to_siteuser_id: data.siteuser_id,
        to_comments_uuid: uuid,
      });
    },

    handleHideInput: ({ commit }) => commit('setState', { 'state.showInput': false }),

    /** The choice of a picture may have closed the input. */
    handleImageUpdate({ state, commit }, { data: news }: Tap<undefined, PictureNews>) {
      if (news.id !== state.draft.id) return;
      commit('setState', { 'state.draft': { ...state.draft, ...news }, 'state.showInput': true });
    },

    handleConfirm: busyGuard(async ({ state, commit, dispatch }) => {
      const { draft } = state;
      const item_uuid = itemUuid(state);
      if (!draft.comment) return;
      if (draft.isUploading) {
        toast(p, '正在上传中...');
        return;
      }
      commit('setState', { 'state.draft': newDraft(), 'state.showInput': false });
      let isSent = false;
      try {
        const reply = await p.app.run('zelnote_comments_web.submit_comments', {
          name: draft.comment,
          image: draft.image,
          item_type: 'notes',
          item_uuid,
          parent_uuid: draft.parent_uuid,
          to_siteuser_id: draft.to_siteuser_id,
          to_comments_uuid: draft.to_comments_uuid,
        });
        isSent = !refused(p, reply);
      } finally {
        // It comes back to be sent again, at once or after what the member has gone on to.
        if (!isSent && itemUuid(state) === item_uuid) {
          if (state.draft.comment) unsent = draft;
          else commit('setState', { 'state.draft': draft, 'state.showInput': true });
        }
      }
      if (!isSent) return;
      toast(p, draft.parent_uuid ? '回复成功' : '评论成功');
      void dispatch(afterSend);
    }),

    toggleCommentLike: busyGuard(
      loginGate(p, async ({ dispatch }, { context: { eventData: comment } }: Tap<ServerRecord<Comment>>) => {
        const isWanted = !comment.data._is_siteuser_like;
        if (await submitLike(p, comment.uuid, isWanted, 'comments')) await dispatch('loadComments');
      }),
    ),
  });
}
