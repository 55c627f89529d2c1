import { qiniu } from '@/api/filters';
import { defineActions } from '@/frame/define-store';
import { toast, withLoading } from '@/frame/dialogs';
import { busyGuard, latest, loginGate } from '@/frame/guards';
import type { ActionContext, Tap } from '@/frame/types';
import type { Comment, CommentTarget } from '@/records/community';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { denied, submitLike } from './actions';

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
  /** Nickname of the member whom it answers. */
  answered?: string;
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
  parent_uuid: null,
  to_siteuser_id: null,
  to_comments_uuid: null,
});

const isBegun = ({ comment, image, isUploading }: CommentDraft) =>
  Boolean(comment.trim() || image || isUploading);

export const commentState = (): CommentState => ({ comments: null, draft: newDraft(''), showInput: false });

/** What is left of a comment that was written on after it had been sent. */
const unsent = (draft: CommentDraft, sent: CommentDraft): CommentDraft => ({
  ...draft,
  comment: draft.comment.startsWith(sent.comment) ? draft.comment.slice(sent.comment.length) : draft.comment,
  image: draft.image === sent.image ? '' : draft.image,
});

/** What becomes of the picture of a comment. */
export type PictureNews = Pick<CommentDraft, 'id'> & Partial<Pick<CommentDraft, 'image' | 'isUploading'>>;

/**
 * `on` gives the uuid of what the comments are on. The page has an action "loadDetail", which reads anew how many there
 * are; it gets the uuid of what a comment was sent for.
 */
export function commentActions<S extends CommentState>(p: ZovurVuqProxy, on: (state: S) => string) {
  type Context = ActionContext<CommentState>;
  const newest = latest();
  const itemUuid = (state: CommentState) => on(state as S);

  /** What was begun and then left; the latest first. */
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
      return Boolean(objects);
    },

    /** Whoever has sent a comment looks for it: a list that got lost is asked for again. */
    async showSent({ state, commit, dispatch }, item_uuid: string) {
      void dispatch('loadDetail', item_uuid);
      const isShown = (await dispatch('loadComments')) || (await dispatch('loadComments'));
      // That there are none is no longer true.
      if (!isShown && !state.comments?.length) commit('setState', { 'state.comments': null });
    },

    addComment: (context) => write(context, newDraft(itemUuid(context.state))),

    /** Answers stand under the comment that began them, also those to another answer. */
    reply(context, { context: tap }: Tap<ServerRecord<Comment>, unknown, string>) {
      const { uuid, data } = tap.eventData;
      write(context, {
        ...newDraft(itemUuid(context.state)),
        answered: data._display_nickname,
        parent_uuid: tap.eventData2,
        to_siteuser_id: data.siteuser_id,
        to_comments_uuid: uuid,
      });
    },

    /** What was begun stays in sight for whoever comes back from another page, such as that of the login. */
    handleHideInput({ state, commit }) {
      if (p.isFocused() || !isBegun(state.draft)) commit('setState', { 'state.showInput': false });
    },

    handleImageUpdate({ state, commit }, { data: news }: Tap<undefined, PictureNews>) {
      const update = (draft: CommentDraft) => (draft.id === news.id ? { ...draft, ...news } : draft);
      begun = begun.map(update);
      commit('setState', {
        'state.draft': update(state.draft),
        // The choice of a picture has closed the input.
        'state.showInput': state.showInput || news.isUploading === true,
      });
    },

    /** The comment stays in the input until the server has taken it. */
    handleConfirm: busyGuard(async ({ state, commit, dispatch }: Context) => {
      const { draft } = state;
      if (!draft.comment.trim()) {
        // A second tap finds the field empty, and nothing to complain of.
        if (isBegun(draft)) toast(p, '请输入评论内容');
        return;
      }
      if (draft.isUploading) return toast(p, '正在上传中...');
      if (!(await p.app.wxLogin())) return;
      let isRefused = false;
      try {
        const reply = await withLoading(p, () =>
          p.app.run('zelnote_comments_web.submit_comments', {
            name: draft.comment,
            image: draft.image,
            item_type: 'notes',
            item_uuid: draft.item_uuid,
            parent_uuid: draft.parent_uuid,
            to_siteuser_id: draft.to_siteuser_id,
            to_comments_uuid: draft.to_comments_uuid,
          }),
        );
        isRefused = denied(p, reply);
      } finally {
        // Also without a reply it may have come.
        if (!isRefused) void dispatch('showSent', draft.item_uuid);
      }
      if (isRefused) return;
      toast(p, draft.parent_uuid ? '回复成功' : '评论成功');
      begun = begun.map((other) => (other.id === draft.id ? unsent(other, draft) : other));
      if (state.draft.id !== draft.id) return;
      const left = unsent(state.draft, draft);
      if (isBegun(left)) commit('setState', { 'state.draft': left });
      else commit('setState', { 'state.draft': newDraft(draft.item_uuid), 'state.showInput': false });
    }),

    clickCommentImage({ state }, { context: { eventData: current } }: Tap<string>) {
      const all = state.comments?.flatMap((comment) => [comment, ...(comment.data.replys ?? [])]) ?? [];
      const pictures = new Set(all.map(({ data }) => data.image).filter(Boolean));
      p.previewImage({ urls: [...pictures].map((key) => qiniu(key)), current: qiniu(current) });
    },

    toggleCommentLike: busyGuard(
      loginGate(p, async ({ dispatch }, { context: { eventData: comment } }: Tap<ServerRecord<Comment>>) => {
        const isWanted = !comment.data._is_siteuser_like;
        if (await submitLike(p, comment.uuid, isWanted, 'comments')) await dispatch('loadComments');
      }),
    ),
  });
}
