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
  /** What it is on. */
  item_uuid: string;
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

const newDraft = (item_uuid: string): CommentDraft => ({
  id: ++drafts,
  item_uuid,
  comment: '',
  image: '',
  isUploading: false,
  placeholder: '说点什么...',
  parent_uuid: null,
  to_siteuser_id: null,
  to_comments_uuid: null,
});

const isBegun = ({ comment, image, isUploading }: CommentDraft) => Boolean(comment || image || isUploading);

export const commentState = (): CommentState => ({ comments: null, draft: newDraft(''), showInput: false });

/** What becomes of the picture of a comment. */
export type PictureNews = Pick<CommentDraft, 'id'> & Partial<Pick<CommentDraft, 'image' | 'isUploading'>>;

interface Options<S> {
  /** The uuid of what the comments are on. */
  on: (state: S) => string;
  /** Shows a comment that has been sent; gets the uuid of what it is on. */
  afterSend: 'refresh' | 'countComment';
}

export function commentActions<S extends CommentState>(p: ZovurVuqProxy, { on, afterSend }: Options<S>) {
  type Context = ActionContext<CommentState>;
  const newest = latest();
  const itemUuid = (state: CommentState) => on(state as S);

  /** What was begun and then left, or could not be sent; the latest first. */
  let begun: CommentDraft[] = [];

  /** Gives the input what was last begun on the same item, or else the new one. What stands there is kept for later. */
  function take(
    state: CommentState,
    fresh: CommentDraft,
    isMeant: (other: CommentDraft) => boolean = () => true,
  ) {
    const all = [state.draft, ...begun].filter(isBegun);
    const draft = all.find((other) => other.item_uuid === fresh.item_uuid && isMeant(other)) ?? fresh;
    begun = all.filter((other) => other !== draft);
    return draft;
  }

  function write({ state, commit }: Context, fresh: CommentDraft) {
    const draft = take(state, fresh, (other) => other.to_comments_uuid === fresh.to_comments_uuid);
    commit('setState', { 'state.draft': draft, 'state.showInput': true });
  }

  return defineActions<CommentState>()({
    /** Shows the comments on what the page has turned to. */
    async openComments({ state, commit, dispatch }) {
      const isSame = state.draft.item_uuid === itemUuid(state);
      commit('setState', {
        'state.comments': isSame ? state.comments : null,
        'state.draft': take(state, newDraft(itemUuid(state))),
        'state.showInput': false,
      });
      await dispatch('loadComments');
    },

    async loadComments({ state, commit }) {
      const isNewest = newest();
      const query = { item_type: 'notes', item_uuid: itemUuid(state) } as const;
      const { objects } = await p.app.run('zelnote_comments_web.list_public', query);
      if (objects && isNewest()) commit('setState', { 'state.comments': objects });
    },

    addComment: (context) => write(context, newDraft(itemUuid(context.state))),

    /** Answers stand under the comment that began them, also those to another answer. */
    reply(context, { context: tap }: Tap<ServerRecord<Comment>, unknown, string>) {
      const { uuid, data } = tap.eventData;
      write(context, {
        ...newDraft(itemUuid(context.state)),
        placeholder: `回复 @${data._display_nickname}`,
        parent_uuid: tap.eventData2,
        to_siteuser_id: data.siteuser_id,
        to_comments_uuid: uuid,
      });
    },

    handleHideInput: ({ commit }) => commit('setState', { 'state.showInput': false }),

    handleImageUpdate({ state, commit }, { data: news }: Tap<undefined, PictureNews>) {
      const update = (draft: CommentDraft) => (draft.id === news.id ? { ...draft, ...news } : draft);
      begun = begun.map(update);
      commit('setState', {
        'state.draft': update(state.draft),
        // The choice of a picture has closed the input.
        'state.showInput': state.showInput || news.isUploading === true,
      });
    },

    async handleConfirm({ state, commit, dispatch }) {
      const { draft } = state;
      if (!draft.comment) return;
      if (draft.isUploading) {
        toast(p, '正在上传中...');
        return;
      }
      commit('setState', { 'state.draft': newDraft(draft.item_uuid), 'state.showInput': false });
      let isSent = false;
      try {
        const reply = await p.app.run('zelnote_comments_web.submit_comments', {
          name: draft.comment,
          image: draft.image,
          item_type: 'notes',
          item_uuid: draft.item_uuid,
          parent_uuid: draft.parent_uuid,
          to_siteuser_id: draft.to_siteuser_id,
          to_comments_uuid: draft.to_comments_uuid,
        });
        isSent = !refused(p, reply);
      } finally {
        if (!isSent) {
          begun.unshift(draft);
          // Only the answer may have been lost: then the member finds the comment in the list.
          void dispatch('loadComments');
        }
        // What waits comes back at once, unless the member has gone on to something else.
        if (!isBegun(state.draft) && !state.draft.to_comments_uuid) {
          const next = take(state, state.draft);
          commit('setState', { 'state.draft': next, 'state.showInput': state.showInput || next === draft });
        }
      }
      if (!isSent) return;
      toast(p, draft.parent_uuid ? '回复成功' : '评论成功');
      void dispatch(afterSend, draft.item_uuid);
    },

    toggleCommentLike: busyGuard(
      loginGate(p, async ({ dispatch }, { context: { eventData: comment } }: Tap<ServerRecord<Comment>>) => {
        const isWanted = !comment.data._is_siteuser_like;
        if (await submitLike(p, comment.uuid, isWanted, 'comments')) await dispatch('loadComments');
      }),
    ),
  });
}
