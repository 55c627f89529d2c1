import type { ActionContext, Tap } from '@/frame/types';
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

/**
 * The same for a button that each row of a list has. The body tells whether it has changed the row: a reload then brings
 * this one anew, for which the others need not wait. Should that fail, a tap on the old row reloads the list once more.
 */
export const rowGuard = <
  C extends Pick<ActionContext<object>, 'dispatch'>,
  T extends Tap<object, unknown, unknown>,
>(
  body: (context: C, tap: T) => Promise<unknown>,
) => {
  const changed = new WeakSet();
  return busyGuard(async (context: C, tap: T) => {
    const row = tap.context.eventData;
    if (changed.has(row)) void context.dispatch('reloadItems');
    else if (await body(context, tap)) changed.add(row);
  });
};

/** One run at a time: a call while another runs waits its turn. */
export const inTurn = <C, P, R>(body: (context: C, payload: P) => Promise<R>) => {
  let last: Promise<unknown> = Promise.resolve();
  return (context: C, payload: P) => {
    const turn = last.then(() => body(context, payload));
    last = turn.catch(() => {});
    return turn;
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

/** Runs a load until it has succeeded once; who asks meanwhile waits for the same run. */
export const once = <C>(load: (context: C) => Promise<void>) => {
  let run: Promise<void> | undefined;
  return (context: C) => {
    run ??= load(context).catch((error: unknown) => {
      run = undefined;
      throw error;
    });
    return run;
  };
};

/**
 * Makes actions that load one field of the state each: `load('member', () => …)`. What is there stays when the load
 * fails or its reply lacks the value. The action tells whether a value has come.
 */
export const loadInto =
  <S extends object>() =>
  <K extends keyof S & string>(field: K, load: (state: S) => Promise<S[K] | undefined>) => {
    const newest = latest();
    return async ({ state, commit }: ActionContext<S>) => {
      const isNewest = newest();
      const value = await load(state);
      if (!isNewest() || value === undefined) return false;
      (commit as (type: 'setState', patch: object) => void)('setState', { [`state.${field}`]: value });
      return true;
    };
  };

/**
 * Runs the loads of those fields that are still empty: `loadMissing<State>({ formData: 'loadForm' })`. So a later show
 * asks for nothing that is there, and a retry for no more than it must.
 */
export const loadMissing =
  <S extends object>(loads: { [K in keyof S]?: string }) =>
  ({ state, dispatch }: Pick<ActionContext<S>, 'state' | 'dispatch'>) => {
    const missing = (Object.keys(loads) as (keyof S)[]).filter((field) => !state[field]);
    return Promise.all(missing.map((field) => dispatch(loads[field]!)));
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

/** The same for ready-made actions: `...forMembers(p, pagedListActions<State>()(load))`. */
export const forMembers = <C, A extends object>(
  p: ZovurVuqProxy,
  actions: A & { onShow: (context: C) => unknown },
) => ({ ...actions, onShow: gatedShow(p, actions.onShow) });
