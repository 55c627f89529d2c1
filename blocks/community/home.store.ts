import { defineActions } from '@/frame/define-store';
import { pagedListActions, pagedListState, wholeList, type PagedListState } from '@/frame/list-actions';
import type { Tap } from '@/frame/types';
import type { NoteRecord } from '@/records/community';
import type { Page } from '@/records/reply';

/** What members publish, in two lists side by side. */
export interface HomeState extends PagedListState<NoteRecord> {
  /** 0 shows what those have published whom the member follows, 1 what all have. */
  activeTab: number;
  followsNotes: PagedListState<NoteRecord>;
}

export const homeState = (): HomeState => ({
  ...pagedListState(16),
  activeTab: 1,
  followsNotes: pagedListState(16),
});

/** The second load gives all rows at once. */
export const homeActions = (
  load: (state: HomeState) => Promise<Page<NoteRecord>>,
  loadFollows: () => Promise<{ notes: NoteRecord[] }>,
) =>
  defineActions<HomeState>()({
    ...pagedListActions<HomeState>()(load),
    ...pagedListActions<HomeState>()('followsNotes', async () => wholeList((await loadFollows()).notes)),

    /** What was deleted, liked or followed on another page shows on the way back. */
    async onShow({ state, dispatch }) {
      await Promise.all([
        dispatch('reloadItems'),
        state.activeTab === 0 && dispatch('followsNotes.reloadItems'),
      ]);
    },

    async openTab({ commit, dispatch }, { data: tab }: Tap<undefined, number>) {
      commit('setState', { 'state.activeTab': tab });
      if (tab === 0) await dispatch('followsNotes.reloadItems');
    },
  });
