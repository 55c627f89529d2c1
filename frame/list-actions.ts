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
  keyof ReturnType<typeof listActions>,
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
  let loading = false;

  const listIn = (state: object) => (name ? (state as Record<string, AnyList>)[name]! : (state as AnyList));

  function write({ commit }: Context, changes: Partial<AnyList>) {
    const paths = Object.entries(changes).map(([field, value]) => [path + field, value]);
    commit('setState', Object.fromEntries(paths) as object);
  }

  /** Gives nothing when the page does not come, or when a newer load has overtaken this one. */
  async function loadPage(context: Context, query: AnyList['query']) {
    const isNewest = newest();
    loading = true;
    if (listIn(context.state).failed) write(context, { failed: false });
    let page: ListPage<AnyRow> | undefined;
    let trouble: unknown;
    try {
      page = await load({ ...context.state, query });
    } catch (error) {
      trouble = error;
    }
    if (!isNewest()) return undefined;
    loading = false;
    // A refusal has no rows.
    if (page?.objects) return page;
    // Old rows stay, unless they are those of another choice.
    write(context, { failed: true, ...(listIn(context.state).outdated && NO_ROWS) });
    if (trouble) throw trouble;
    return undefined;
  }

  async function readFirst(context: Context, count: number) {
    const page = await loadPage(context, { limit: count, offset: 0 });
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

  /** Reads again all that is shown: its rows may have changed. */
  async function reloadItems(context: Context) {
    const { query, outdated } = listIn(context.state);
    await readFirst(context, outdated ? query.limit : query.offset + query.limit);
  }

  /** After a tap on something else, such as a tab or a filter: the list is emptied, and begins anew. */
  async function restart(context: Context) {
    write(context, { ...NO_ROWS, outdated: true });
    await reloadItems(context);
  }

  /** After each letter of a search: the rows stay until others come. */
  async function searchItems(context: Context) {
    write(context, { outdated: true });
    await reloadItems(context);
  }

  /** The same, half a second after the last letter. */
  async function searchSoon(context: Context) {
    // What is still on its way answers an older text; what is asked for meanwhile answers this one.
    const isNewest = newest();
    write(context, { outdated: true });
    await wait(500);
    if (isNewest()) await reloadItems(context);
  }

  /** Never overtakes another load: the next page would be added to rows that are no more. */
  async function handleScrollToLower(context: Context) {
    const { query, outdated, reachBottom } = listIn(context.state);
    if (loading || outdated || reachBottom) return;
    const next = { ...query, offset: query.offset + query.limit };
    const page = await loadPage(context, next);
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
  }

  const handlePullRefresh = busyGuard(async (context: Context) => {
    write(context, { refresherTriggered: true });
    try {
      await readFirst(context, listIn(context.state).query.limit);
    } finally {
      await wait(150);
      write(context, { refresherTriggered: false });
    }
  });

  return { reloadItems, restart, searchItems, searchSoon, handleScrollToLower, handlePullRefresh };
}
