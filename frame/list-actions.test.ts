/*
 * Runs the paged list actions in a real store that holds two lists, one in the state itself and
 * one under `fans`. Each load stays open until the test answers, refuses or fails it, and notes
 * its tab, offset and limit as text, so that requests can be compared as well as rows. `run`
 * settles the newest load at once; tests about overlapping replies dispatch directly and settle
 * loads by index.
 */
import { wait } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import type { Page } from '@/records/reply';
import { Store, baseStoreFactory, mergeStore, type Action } from '@/runtime/store';

interface Row {
  id: number;
}
interface State extends PagedListState<Row> {
  tab: string;
  fans: PagedListState<Row>;
}
/**
 * One request and the ways to end it. A refusal still resolves, with an error reply, while a
 * failure rejects.
 */
interface Load {
  asked: string;
  answer: (ids: number[], offset?: number) => void;
  refuse: () => void;
  fail: () => void;
}

/** Two lists of pages of two, whose loads are answered by hand, in any order. */
function openLists() {
  const loads: Load[] = [];
  const load = (asked: string, offset: number) =>
    new Promise<Page<Row>>((resolve, reject) => {
      loads.push({
        asked,
        // The total stays 9 although the lists here end sooner, so the tests show that a list can
        // end without reaching it.
        answer: (ids, given = offset) =>
          resolve({ objects: ids.map((id) => ({ id })), meta: { offset: given, total_count: 9 } }),
        refuse: () => resolve({ status: 'error', message: '请先登录' } as unknown as Page<Row>),
        fail: () => reject(new Error('offline')),
      });
    });
  const actions = {
    // Both lists have pages of two. The unnamed set of actions serves the list in the state
    // itself; the set for 'fans' is dispatched with the prefix `fans.`, so the names do not clash.
    onCreateState: () => ({ ...pagedListState<Row>(2), tab: 'a', fans: pagedListState<Row>(2) }),
    ...pagedListActions<State>()(({ tab, query: { offset, limit } }) =>
      load(`${tab} ${offset}+${limit}`, offset),
    ),
    ...pagedListActions<State>()('fans', ({ query: { offset, limit } }) =>
      load(`fans ${offset}+${limit}`, offset),
    ),
  };
  const options = { actions: actions as unknown as Record<string, Action> };
  const store = new Store(mergeStore(baseStoreFactory({ _setState() {} }), options));
  // Held for the whole test: `ids` sees new rows only as long as the store keeps this same object.
  const state = store.state as unknown as State;
  return {
    store,
    state,
    loads,
    asked: () => loads.map(({ asked }) => asked),
    ids: (list: PagedListState<Row> = state) => list.items.map(({ id }) => id),
    /** Runs an action whose load is answered at once. */
    run: async (action: string, settle: (load: Load) => void) => {
      const done = store.dispatch(action);
      // The load must have been asked for by now. An action that asks for nothing would settle an
      // older load again, so the tests dispatch directly where they expect no request.
      settle(loads.at(-1)!);
      await done;
    },
    chooseTab: (tab: string) => {
      store.commit('setState', { 'state.tab': tab });
      return store.dispatch('restart');
    },
  };
}

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
});

test('pages follow each other; one that failed is asked for again', async () => {
  const { run, store, asked, ids } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  await run('handleScrollToLower', ({ fail }) => fail());
  // Row 2 comes a second time and is shown once, yet the next request starts at 4, not at 3: the
  // offset does not follow the number of rows shown.
  await run('handleScrollToLower', ({ answer }) => answer([2, 3]));
  // One row where two were asked for ends the list, so the scroll after it sends no request.
  await run('handleScrollToLower', ({ answer }) => answer([4]));
  await store.dispatch('handleScrollToLower');
  expect(asked()).toEqual(['a 0+2', 'a 2+2', 'a 2+2', 'a 4+2']);
  expect(ids()).toEqual([1, 2, 3, 4]);
});

test.each<[string, (load: Load) => void]>([
  ['brings no new rows', ({ answer }) => answer([1, 2])],
  ['begins elsewhere than asked', ({ answer }) => answer([2, 3], 0)],
])('a page that %s is the last', async (_, settle) => {
  const { run, store, loads } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  // In the second case row 3 would be new, but the reply says it begins at 0 where 2 was asked
  // for. Either way the next scroll must leave the count of loads at two.
  await run('handleScrollToLower', settle);
  await store.dispatch('handleScrollToLower');
  expect(loads).toHaveLength(2);
});

test('a return reads again in one request all that is shown, and a scroll does not overtake it', async () => {
  const { run, store, loads, asked, ids } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  await run('handleScrollToLower', ({ answer }) => answer([3, 4]));
  // A failed return leaves the four rows standing.
  await run('onShow', ({ fail }) => fail());
  expect(ids()).toEqual([1, 2, 3, 4]);
  const reload = store.dispatch('onShow');
  // Sends nothing while the reload is open; otherwise `asked` would hold one more entry and the
  // answer below would go to the wrong load.
  await store.dispatch('handleScrollToLower');
  loads.at(-1)!.answer([2, 3, 4, 5]);
  await reload;
  expect(ids()).toEqual([2, 3, 4, 5]);
  // The reload brought four rows for a limit of 4, so paging goes on at offset 4.
  await run('handleScrollToLower', ({ answer }) => answer([6]));
  expect(asked()).toEqual(['a 0+2', 'a 2+2', 'a 0+4', 'a 0+4', 'a 4+2']);
});

test.each([
  ['chosen by a tap', 'restart', []],
  ['typed', 'searchItems', [1, 2, 3, 4]],
])('%s: what stands there until other rows come, from the first on', async (_, action, meanwhile) => {
  const { run, store, state, loads, asked, ids } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  await run('handleScrollToLower', ({ answer }) => answer([3, 4]));
  store.commit('setState', { 'state.tab': 'b' });
  const lost = store.dispatch(action);
  // `restart` empties the list at once, while `searchItems` keeps the old rows until the load
  // settles. Both mark the list as outdated.
  expect(ids()).toEqual(meanwhile);
  expect(state.outdated).toBe(true);
  loads.at(-1)!.fail();
  await lost;
  // After the failure the old rows are gone in both cases, since they belong to tab a.
  expect(ids()).toEqual([]);
  await run('reloadItems', ({ answer }) => answer([7, 8]));
  await run('handleScrollToLower', ({ answer }) => answer([9]));
  await store.dispatch('handleScrollToLower');
  // Four rows were shown before, yet tab b is asked for with 0+2: the longer limit of a return
  // does not carry over to another choice, nor to the reload after its failure.
  expect(asked()).toEqual(['a 0+2', 'a 2+2', 'b 0+2', 'b 0+2', 'b 2+2']);
  expect(ids()).toEqual([7, 8, 9]);
});

test('while a search is typed, a scroll adds none of its rows to the old ones, and a return brings them once', async () => {
  const { run, store, asked, ids } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  store.commit('setState', { 'state.tab': 'b' });
  const typed = store.dispatch('searchSoon');
  // The rows shown still belong to tab a, so a page of tab b must not be added to them.
  await store.dispatch('handleScrollToLower');
  expect(ids()).toEqual([1, 2]);
  await run('onShow', ({ answer }) => answer([7, 8]));
  // The delayed search ends without a request of its own, because the return has already brought
  // the rows of tab b.
  await typed;
  expect(ids()).toEqual([7, 8]);
  expect(asked()).toEqual(['a 0+2', 'b 0+2']);
});

test('a reply to what was typed before does not show under the newer text', async () => {
  const { state, store, loads, ids } = openLists();
  const before = store.dispatch('onShow');
  const typed = store.dispatch('searchSoon');
  loads[0]!.answer([1, 2]);
  await before;
  expect(state).toMatchObject({ items: [], outdated: true });
  // The delayed search has to ask within this time; with a longer delay `loads[1]` would not exist
  // yet.
  await wait(600);
  loads[1]!.answer([7, 8]);
  await typed;
  expect(ids()).toEqual([7, 8]);
  expect(state.outdated).toBe(false);
});

test('of two quick choices the newest fills the list, whichever reply comes last', async () => {
  const { run, state, loads, ids, chooseTab } = openLists();
  await run('onShow', ({ answer }) => answer([1, 2]));
  const choices = [chooseTab('b'), chooseTab('c')];
  // Load 1 belongs to tab b and load 2 to tab c. The newer one is answered first, and the later
  // failure of the older one neither empties the list nor marks it as outdated.
  loads[2]!.answer([5, 6]);
  loads[1]!.fail();
  await Promise.all(choices);
  expect(ids()).toEqual([5, 6]);
  expect(state.outdated).toBe(false);
});

test('lists of one screen load apart from each other', async () => {
  const { run, state, store, loads, asked, ids } = openLists();
  const own = store.dispatch('onShow');
  await run('fans.reloadItems', ({ answer }) => answer([1, 2]));
  await run('fans.handleScrollToLower', ({ answer }) => answer([3]));
  // The first list's load has been open through two loads of the other list, and its reply still
  // counts: a newer run in one list does not outdate a run in the other.
  loads[0]!.answer([7]);
  await own;
  expect(ids()).toEqual([7]);
  expect(ids(state.fans)).toEqual([1, 2, 3]);
  expect(asked()).toEqual(['a 0+2', 'fans 0+2', 'fans 2+2']);
});

test('a refused list is no fault of the app', async () => {
  // Spying again gives back the mock that is already in place; clearing it drops calls from
  // earlier tests but keeps it silent.
  const log = jest.spyOn(console, 'error').mockClear();
  const { state, run } = openLists();
  await run('reloadItems', ({ refuse }) => refuse());
  // The list shows the refusal as failed and stays outdated, as no rows have come.
  expect(state).toMatchObject({ items: [], failed: true, outdated: true });
  expect(log).not.toHaveBeenCalled();
});
