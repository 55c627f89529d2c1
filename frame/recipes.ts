import type { ActionContext } from '@/frame/types';
import type { Page, Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** What several screens' actions do alike. */

export const wait = (ms: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, ms);
  });

/** One run at a time: a call while another runs does nothing. */
export const busyGuard = <C, P, R>(body: (context: C, payload: P) => Promise<R>) => {
  let busy = false;
  return async (context: C, payload: P) => {
    if (busy) return undefined;
    busy = true;
    try {
      return await body(context, payload);
    } finally {
      busy = false;
    }
  };
};

/** Numbers the runs of a load. Only the newest may commit: a late reply never overwrites a newer one. */
export const latest = () => {
  let runs = 0;
  return () => {
    const run = ++runs;
    return () => run === runs;
  };
};

/**
 * Makes actions that load one field of the state each: `load('member', () => …)`. What is there stays when the load
 * fails or its reply lacks the value.
 */
export const loadInto =
  <S extends object>() =>
  <K extends keyof S & string>(field: K, load: (state: S) => Promise<S[K]>) => {
    const newest = latest();
    return async ({ state, commit }: ActionContext<S>) => {
      const isNewest = newest();
      const value = await load(state);
      if (isNewest() && value !== undefined)
        (commit as (type: 'setState', patch: object) => void)('setState', { [`state.${field}`]: value });
    };
  };

/** Signed in first; otherwise the login page opens and nothing else happens. */
export const loginGate =
  <C, P, R>(p: ZovurVuqProxy, body: (context: C, payload: P) => R) =>
  async (context: C, payload: P) =>
    (await p.app.wxLogin()) ? body(context, payload) : undefined;

/**
 * The show of a screen for members only. A visitor is sent to the login page once; whoever comes back from it without
 * signing in leaves this screen too, or sees its signed-out state when it is a tab.
 */
export const gatedShow = <C, P, R>(p: ZovurVuqProxy, body: (context: C, payload: P) => R) => {
  let asked = false;
  return async (context: C, payload: P) => {
    const cameBack = asked;
    asked = false;
    if (p.getLoginSiteuserId()) return body(context, payload);
    if (!cameBack) {
      asked = true;
      p.app.wxGotoLogin();
    } else if (!p.isTabBar()) p.navigateBack();
    return undefined;
  };
};

/** Shows that something runs, whatever becomes of it. */
export async function withLoading<R>(
  p: ZovurVuqProxy,
  run: () => Promise<R>,
  options: { title?: string; mask?: boolean } = {},
) {
  await p.showLoading(options);
  try {
    return await run();
  } finally {
    p.hideLoading();
  }
}

/** True when the reply is an error, which is then shown. */
export function errorAlert(p: ZovurVuqProxy, reply: Reply, fallback = '操作错误！') {
  if (reply.status !== 'error') return false;
  p.alert('提示', reply.message || fallback);
  return true;
}

export const toast = (p: ZovurVuqProxy, title: string, duration = 1500) => p.showToast({ title, duration });

/** Ends once the member has read it. */
export const notice = (p: ZovurVuqProxy, content: string) =>
  p.showModal({ title: '提示', content, confirmText: '确定', showCancel: false });

/** True only when the member agrees. */
export const confirm = async (p: ZovurVuqProxy, content: string, title = '提示') =>
  (await p.showModal({ title, content, confirmText: '确定' })).confirm;

/** Goes back once a message has been read, unless the member has left meanwhile. */
export async function leaveAfter(p: ZovurVuqProxy, ms: number, leave = () => p.navigateBack()) {
  await wait(ms);
  if (p.isFocused()) leave();
}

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
export const pagedList = <R extends { id: number }, S extends PagedListState<R> = PagedListState<R>>(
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
