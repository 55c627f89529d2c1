/*
 * Sends a like or a follow tapped in a list and, once it is accepted, patches the rows in the
 * state instead of loading them again. The tapped row comes with the event. A refused request
 * leaves the state as it was.
 */
import { defineActions } from '@/frame/define-store';
import { busyGuard, loginGate } from '@/frame/guards';
import type { PagedListState } from '@/frame/list-actions';
import type { Tap } from '@/frame/types';
import type { NoteRecord } from '@/records/community';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

import { patchFollow, patchLike, submitFollow, submitLike } from './actions';

interface State {
  items: NoteRecord[];
  /** A second list may show the same posts. */
  followsNotes?: PagedListState<NoteRecord>;
}

/** What members do to the posts of a list. It shows once the server has taken it. */
export const feedRowActions = (p: ZovurVuqProxy) =>
  defineActions<State>()({
    toggleLikes: busyGuard(
      loginGate(p, async ({ state, commit }, { context: { eventData: row } }: Tap<NoteRecord>) => {
        // A missing mark counts as not liked, so the tap likes.
        const isWanted = !row.is_siteuser_like;
        if (!(await submitLike(p, row.uuid, isWanted))) return;
        // Read after the reply, so that rows loaded meanwhile are the ones patched.
        const { items, followsNotes } = state;
        commit('setState', {
          'state.items': patchLike(items, row.uuid, isWanted),
          ...(followsNotes && {
            'state.followsNotes.items': patchLike(followsNotes.items, row.uuid, isWanted),
          }),
        });
      }),
    ),

    addFollows: busyGuard(
      loginGate(p, async ({ state, commit }, { context: { eventData: row } }: Tap<NoteRecord>) => {
        // A follow concerns the author, so rows are matched by member, not by uuid.
        const { siteuser_id } = row.data;
        if (await submitFollow(p, siteuser_id, true))
          commit('setState', { 'state.items': patchFollow(state.items, siteuser_id) });
      }),
    ),
  });
