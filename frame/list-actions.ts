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
  /** The size of a page, and where the last one shown begins. */
  query: { limit: number; offset: number };
  /** All that there are, shown or not. */
  total_count: number;
  /** There are no more rows than those shown. */
  reachBottom: boolean;
  /** The rows of the latest choice have yet to come. While a member types, `items` still holds those of an older text. */
  outdated: boolean;
  /** The last load has failed. */
  failed: boolean;
  refresherTriggered: boolean;
}

const NO_ROWS = { items: [], total_count: 0, reachBottom: false };

export const pagedListState = <R>(limit: number): PagedListState<R> => ({
  ...NO_ROWS,
  query: { limit, offset: 0 },
  outdated: true,
  failed: false,
  refresherTriggered: false,
});

/** A load that knows its end better than by a page with too few rows says so in `reachBottom`. */
type ListPage<R> = Page<R> & { reachBottom?: boolean };

/** The page of a list that always comes whole. */
export const wholeList = <R>(objects: R[]): ListPage<R> => ({
  objects,
  meta: { offset: 0, total_count: objects.length },
  reachBottom: true,
});

type Load<S, L> =
  L extends PagedListState<infer R> ? (state: S & Pick<L, 'query'>) => Promise<ListPage<R>> : never;
type ListNames<S> = {
  [K in keyof S]: S[K] extends PagedListState<unknown> ? K : never;
}[keyof S] &
  string;
type ListActions<S> = Record<
  'reloadItems' | 'restart' | 'replaceItems' | 'replaceSoon' | 'handleScrollToLower' | 'handlePullRefresh',
  (context: ActionContext<S>) => Promise<void>
>;

/**
 * The actions of a list that comes page by page: `pagedListActions<State>()(load)`. The list is the screen's state, and
 * `onShow` reads it. One of several lists has a field of the state to itself, and its name before those of its actions:
 * `pagedListActions<State>()('fans', load)` gives "fans.restart" and the others.
 */
export function pagedListActions<S extends object>() {
  function actions(load: Load<S, S>): ListActions<S> & Record<'onShow', ListActions<S>['restart']>;
  function actions<N extends ListNames<S>>(
    name: N,
    load: Load<S, S[N]>,
  ): { [K in keyof ListActions<S> as `${N}.${K}`]: ListActions<S>[K] };
  function actions(...args: [load: unknown] | [name: string, load: unknown]): object {
    if (args.length === 1) {
      const own = listActions('', args[0] as AnyLoad);
      return { ...own, onShow: (context: Context) => own.reloadItems(context) };
    }
    const [name, load] = args;
    const entries = Object.entries(listActions(name, load as AnyLoad));
    return Object.fromEntries(entries.map(([action, run]) => [`${name}.${action}`, run]));
  }
  return actions;
}

interface AnyRow {
  id: number;
}
type AnyList = PagedListState<AnyRow>;
type AnyLoad = (state: object) => Promise<ListPage<AnyRow>>;
interface Context {
  state: object;
  commit: (type: 'setState', patch: object) => void;
}

function listActions(name: string, load: AnyLoad) {
  const path = name ? `state.${name}.` : 'state.';
  const newest = latest();
  const lastLetter = latest();
  let loading = false;

  const listIn = (state: object) => (name ? (state as Record<string, AnyList>)[name]! : (state as AnyList));

  function write({ commit }: Context, changes: Partial<AnyList>) {
    const paths = Object.entries(changes).map(([field, value]) => [path + field, value]);
    commit('setState', Object.fromEntries(paths) as object);
  }

  /** Old rows stay when a load fails, unless they are those of another choice. */
  function fail(context: Context) {
    write(context, { failed: true, ...(listIn(context.state).outdated && NO_ROWS) });
  }

  /** Gives nothing when the server refuses the page, or when a newer load has overtaken this one. */
  async function arrival(context: Context, query: AnyList['query']) {
    const isNewest = newest();
    let page: Partial<ListPage<AnyRow>> | undefined;
    loading = true;
    if (listIn(context.state).failed) write(context, { failed: false });
    try {
      page = await load({ ...context.state, query });
    } catch (error) {
      if (isNewest()) throw error;
    } finally {
      if (isNewest()) {
        loading = false;
        if (!page?.objects) fail(context);
      }
    }
    return isNewest() && page?.objects ? (page as ListPage<AnyRow>) : undefined;
  }

  /** Reads the first rows anew. */
  async function readFirst(context: Context, count: number) {
    const page = await arrival(context, { limit: count, offset: 0 });
    if (!page) return;
    const { query } = listIn(context.state);
    write(context, {
      items: page.objects,
      query: { ...query, offset: count - query.limit },
      total_count: page.meta.total_count,
      reachBottom: page.reachBottom ?? page.objects.length < count,
      outdated: false,
    });
  }

  async function replaceItems(context: Context) {
    write(context, { outdated: true });
    await readFirst(context, listIn(context.state).query.limit);
  }

  return {
    /** Reads again all that is shown: its rows may have changed. */
    async reloadItems(context: Context) {
      const { query, outdated } = listIn(context.state);
      await readFirst(context, outdated ? query.limit : query.offset + query.limit);
    },

    /** To be run after a tap on another choice, such as a tab or a filter: the list is emptied, and begins anew. */
    async restart(context: Context) {
      write(context, NO_ROWS);
      await replaceItems(context);
    },

    /** The same for what is typed: the rows stay until others come. */
    replaceItems,

    /** Half a second after the last letter. */
    async replaceSoon(context: Context) {
      const isLast = lastLetter();
      // What is still on its way answers an older text.
      newest();
      write(context, { outdated: true });
      await wait(500);
      if (isLast()) await replaceItems(context);
    },

    /** Never overtakes another load: the next page would be added to rows that are no more. */
    async handleScrollToLower(context: Context) {
      const { query, outdated, reachBottom } = listIn(context.state);
      if (loading || reachBottom) return;
      if (outdated) return readFirst(context, query.limit);
      const next = { ...query, offset: query.offset + query.limit };
      const page = await arrival(context, next);
      if (!page) return;
      const { objects, meta } = page;
      const { items } = listIn(context.state);
      const known = new Set(items.map(({ id }) => id));
      const added = objects.filter(({ id }) => !known.has(id));
      // A server that gives the same page again would be asked without end.
      const isLast = !added.length || meta.offset !== next.offset || objects.length < query.limit;
      write(context, {
        items: [...items, ...added],
        query: next,
        total_count: meta.total_count,
        reachBottom: page.reachBottom ?? isLast,
      });
    },

    handlePullRefresh: busyGuard(async (context: Context) => {
      write(context, { refresherTriggered: true });
      try {
        await readFirst(context, listIn(context.state).query.limit);
      } finally {
        await wait(150);
        write(context, { refresherTriggered: false });
      }
    }),
  };
}
