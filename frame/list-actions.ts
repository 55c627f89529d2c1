import { busyGuard, latest, wait } from '@/frame/guards';
import type { ActionContext } from '@/frame/types';
import type { Page } from '@/records/reply';

/** A pull from the top: its indicator stays until the action has ended, and a moment longer when asked to. */
export const pullRefresh = (action: string, linger = 0) =>
  busyGuard(async ({ commit, dispatch }: ActionContext<{ refresherTriggered: boolean }>) => {
    commit('setState', { 'state.refresherTriggered': true });
    await dispatch(action);
    await wait(linger);
    commit('setState', { 'state.refresherTriggered': false });
  });

export interface PagedListState<R> {
  items: R[];
  query: { limit: number; offset: number };
  /** All that there are, shown or not. */
  total_count: number;
  /** The last page came with fewer rows than asked for. */
  reachBottom: boolean;
  /** The first load has ended, well or not. */
  ready: boolean;
  refresherTriggered: boolean;
}

export const pagedListState = <R>(limit: number): PagedListState<R> => ({
  items: [],
  query: { limit, offset: 0 },
  total_count: 0,
  reachBottom: false,
  ready: false,
  refresherTriggered: false,
});

type ListContext<R, S> = Omit<ActionContext<PagedListState<R>>, 'state'> & { state: S };

/**
 * The actions of a list over one operation. `loadItems` tells whether its page arrived: one that failed, or that a
 * newer load overtook, is asked for again by the next scroll.
 */
export const pagedListActions = <R extends { id: number }, S extends PagedListState<R> = PagedListState<R>>(
  load: (state: S) => Promise<Page<R>>,
) => {
  const newest = latest();
  let loading = false;

  /** Gives nothing when a newer load has overtaken this one. */
  async function arrival<T>(run: () => Promise<T>) {
    const isNewest = newest();
    loading = true;
    const result = await run().finally(() => {
      if (isNewest()) loading = false;
    });
    return isNewest() ? result : undefined;
  }

  return {
    async loadItems({ state, commit }: ListContext<R, S>) {
      const { limit } = state.query;
      const page = await arrival(() => load(state));
      if (!page) return false;
      const { objects, meta } = page;
      commit('setState', {
        ...(meta.offset
          ? { 'state.items__uconcat': { field: 'id', list: objects } }
          : { 'state.items': objects }),
        'state.total_count': meta.total_count,
        ...(objects.length < limit && { 'state.reachBottom': true }),
      });
      return true;
    },

    /** Reads all pages again that are there: on the return to a list, its rows may have changed. */
    async reloadItems({ state, commit }: ListContext<R, S>) {
      const { limit, offset: last } = state.query;
      const offsets = Array.from({ length: last / limit + 1 }, (_, page) => page * limit);
      const pages = await arrival(() =>
        Promise.all(offsets.map((offset) => load({ ...state, query: { limit, offset } }))),
      );
      if (!pages) return;
      const rows = new Map(pages.flatMap(({ objects }) => objects.map((row) => [row.id, row])));
      const { objects, meta } = pages.at(-1)!;
      commit('setState', {
        'state.items': [...rows.values()],
        'state.total_count': meta.total_count,
        'state.reachBottom': objects.length < limit,
      });
    },

    async refresh({ commit, dispatch }: ListContext<R, S>) {
      commit('setState', { 'state.query.offset': 0, 'state.reachBottom': false });
      await dispatch('loadItems');
    },

    /** Never overtakes a reload: the next page would be added to rows that are no more. */
    async handleScrollToLower({ state, commit, dispatch }: ListContext<R, S>) {
      if (loading || state.reachBottom) return;
      const { limit, offset } = state.query;
      commit('setState', { 'state.query.offset': offset + limit });
      const arrived = await dispatch('loadItems');
      if (!arrived && state.query.offset === offset + limit)
        commit('setState', { 'state.query.offset': offset });
    },

    handlePullRefresh: pullRefresh('refresh', 150),
  };
};
