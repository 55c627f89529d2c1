import type { ActionContext, Typed } from '@/frame/types';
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

/** True only when the member agrees. */
export const confirm = async (p: ZovurVuqProxy, content: string, title = '提示') =>
  (await p.showModal({ title, content, confirmText: '确定' })).confirm;

/** Goes back once a message has been read, unless the member has left meanwhile. */
export async function leaveAfter(p: ZovurVuqProxy, ms: number, leave = () => p.navigateBack()) {
  await wait(ms);
  if (p.isFocused()) leave();
}

/** For inputs whose event names the field of `formData`. */
export const intoForm =
  <S extends { formData: object }>() =>
  ({ commit }: ActionContext<S>, { context, data }: Typed<keyof S['formData'] & string>) =>
    (commit as (type: 'setState', patch: object) => void)('setState', {
      [`state.formData.${context.eventData}`]: data.detail.value,
    });

export interface PagedListState<R> {
  items: R[];
  query: { limit: number; offset: number };
  /** The last page came with fewer rows than asked for. */
  reachBottom: boolean;
  /** The first load has ended, well or not. */
  ready: boolean;
  refresherTriggered: boolean;
}

export const pagedListState = <R>(limit: number): PagedListState<R> => ({
  items: [],
  query: { limit, offset: 0 },
  reachBottom: false,
  ready: false,
  refresherTriggered: false,
});

type ListContext<R, S> = Omit<ActionContext<PagedListState<R>>, 'state'> & { state: S };

/**
 * The actions of a list over one operation. `loadItems` tells whether its page arrived: one that failed, or that a
 * newer load overtook, is asked for again by the next scroll.
 */
export const pagedList = <R extends { id: number }, S extends PagedListState<R>>(
  load: (state: S) => Promise<Page<R>>,
) => {
  const newest = latest();
  return {
    async loadItems({ state, commit }: ListContext<R, S>) {
      const isNewest = newest();
      const { limit } = state.query;
      const { objects, meta } = await load(state);
      if (!isNewest()) return false;
      commit('setState', {
        ...(meta.offset
          ? { 'state.items__uconcat': { field: 'id', list: objects } }
          : { 'state.items': objects }),
        ...(objects.length < limit && { 'state.reachBottom': true }),
      });
      return true;
    },

    async refresh({ commit, dispatch }: ListContext<R, S>) {
      commit('setState', { 'state.query.offset': 0, 'state.reachBottom': false });
      await dispatch('loadItems');
    },

    handleScrollToLower: busyGuard(async ({ state, commit, dispatch }: ListContext<R, S>) => {
      if (state.reachBottom) return;
      const { limit, offset } = state.query;
      commit('setState', { 'state.query.offset': offset + limit });
      const arrived = await dispatch('loadItems');
      if (!arrived && state.query.offset === offset + limit)
        commit('setState', { 'state.query.offset': offset });
    }),

    handlePullRefresh: busyGuard(async ({ commit, dispatch }: ListContext<R, S>) => {
      commit('setState', { 'state.refresherTriggered': true });
      await dispatch('refresh');
      await wait(150);
      commit('setState', { 'state.refresherTriggered': false });
    }),
  };
};
