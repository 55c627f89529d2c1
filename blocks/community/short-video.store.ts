import type { ShortVideoAction } from '@/blocks/components/short-video';
import { defineStore } from '@/frame/define-store';
import { inTurn, loadInto } from '@/frame/guards';
import type { Tap } from '@/frame/types';
import type { FollowType, NoteRecord } from '@/records/community';
import type { ShortVideoFeedItem } from '@/records/short-video';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { openMember, submitFollow, submitLike, submitStar } from './actions';
import { commentActions, commentState, type CommentState } from './comments.store';
import { shuffle } from './shuffle';

export interface ShortVideoState extends CommentState {
  /** 0 shows the videos of those whom the member follows, 1 those of all. */
  activeTab: number;
  /** Null until they have come. */
  items: ShortVideoFeedItem[] | null;
  followsItems: ShortVideoFeedItem[] | null;
  /** Whose comments the popup shows. */
  item: ShortVideoFeedItem | null;
  showPopupComment: boolean;
}

/** A link may lead to a single video. */
export const isSingle = (p: ZovurVuqProxy) => p.query.mode === 'detail';

interface Options {
  /** Mixes the videos of all for members who want that. */
  personalised?: boolean;
}

export const shortVideoStore = ({ personalised }: Options) =>
  defineStore<ShortVideoState>()((p) => {
    const load = loadInto<ShortVideoState>();
    /** Site-user id of whoever the videos were loaded for. */
    let viewer: number | undefined;

    /**
     * What the player tells has been done shows at once: it takes back what the server has not accepted. A like must
     * not overtake the one before, which it takes back.
     */
    const submit = inTurn(async (undo: () => void, send: () => Promise<boolean>) => {
      let isTaken = false;
      try {
        isTaken = (await p.app.wxLogin()) && (await send());
      } finally {
        if (!isTaken) undo();
      }
    });

    const listPublic = (uuid?: string) =>
      p.app.run('zelnote_notes_web.list_public', {
        aggs: {},
        limit: 50,
        offset: 0,
        filters: { data__type: 'shortvideos', uuid },
        order_by: [],
        with_follow_type: true,
        with_member_config: true,
        with_is_siteuser_like: true,
        with_is_siteuser_star: true,
      });

    return {
      actions: {
        onCreateState: () => ({
          ...commentState(),
          activeTab: 1,
          items: null,
          followsItems: null,
          item: null,
          showPopupComment: false,
        }),

        /** Whoever signs in on the way finds what is theirs. It stays when the login ends. */
        async onShow({ state, dispatch }) {
          const member = p.getLoginSiteuserId();
          if (state.items && (!member || member === viewer)) return;
          viewer = member;
          await dispatch('loadItems');
          await dispatch('loadFollowsItems');
        },

        loadItems: load('items', async ({ items }) => {
          const page = await listPublic((isSingle(p) && p.query.uuid) || undefined);
          const { objects } = personalised ? shuffle(page, items ?? []) : page;
          return objects.map((row) => toFeedItem(row, row.follow_type));
        }),

        loadFollowsItems: load('followsItems', async () => {
          const { notes } = await p.app.run('zelnote_notes_web.list_follows', {
            type: 'shortvideos',
            with_is_siteuser_like: true,
            with_is_siteuser_star: true,
          });
          return notes.map((row) => toFeedItem(row, 'followed'));
        }),

        ...commentActions<ShortVideoState>(p, ({ item }) => item?.uuid ?? ''),

        async handleAction({ dispatch }, { data: { action, item, undo } }: Tap<undefined, ShortVideoAction>) {
          const { uuid, siteuser_id__toone: author } = item;
          switch (action) {
            case 'like':
            case 'cancel_like':
              return submit(undo, () => submitLike(p, uuid, action === 'like'));
            case 'star':
            case 'cancel_star':
              return submit(undo, () => submitStar(p, uuid, action === 'star'));
            case 'follow':
              return submit(undo, async () => author != null && submitFollow(p, author.id, true));
            case 'comment':
              return dispatch('showPopupComment', item);
            case 'avatar':
            case 'nickname':
              return author && openMember(p, author.id);
            default:
              return undefined;
          }
        },

        showPopupComment({ commit, dispatch }, item: ShortVideoFeedItem) {
          commit('setState', { 'state.item': item, 'state.showPopupComment': true });
          return dispatch('openComments');
        },

        hidePopupComment: ({ commit }) => commit('setState', { 'state.showPopupComment': false }),

        /** The videos tell how many comments they have. */
        async loadDetail({ state, commit }, uuid: string) {
          const [video] = (await listPublic(uuid)).objects;
          if (!video) return;
          const { comments_count } = video.data;
          const count = (item: ShortVideoFeedItem) =>
            item.uuid === uuid ? { ...item, comments_count } : item;
          const { item, items, followsItems } = state;
          commit('setState', {
            'state.item': item && count(item),
            'state.items': items && items.map(count),
            'state.followsItems': followsItems && followsItems.map(count),
          });
        },
      },
    };
  });

const toFeedItem = (
  { id, uuid, created, data, ...marks }: NoteRecord,
  follow_type?: FollowType,
): ShortVideoFeedItem => ({
  id,
  uuid,
  created,
  video: data.video ?? '',
  summary: data.name,
  // One that is nearly as long as the screen may fill it.
  _resize_mode: data.image_ratio && data.image_ratio > 1.6 && data.image_ratio < 1.9 ? 'cover' : 'contain',
  likes_count: data.likes_count,
  stars_count: data.stars_count,
  comments_count: data.comments_count,
  siteuser_id__toone: data.siteuser_id__toone,
  _follow_type: follow_type ?? 'self',
  _is_siteuser_like: marks.is_siteuser_like,
  _is_siteuser_star: marks.is_siteuser_star,
});
