import { pagedListActions, pagedListState } from '@/frame/list-actions';
import type { Page } from '@/records/reply';
import { Store, baseStoreFactory, mergeStore, type Action } from '@/runtime/store';

interface Row {
  id: number;
}

/** A list whose loads are answered by hand, in any order. */
function openList() {
  const loads: { offset: number; answer: (ids: number[]) => void; fail: () => void }[] = [];
  const actions = {
    onCreateState: () => pagedListState<Row>(2),
    ...pagedListActions<Row>(
      ({ query: { offset } }) =>
        new Promise<Page<Row>>((resolve, reject) => {
          const answer = (ids: number[]) =>
            resolve({ objects: ids.map((id) => ({ id })), meta: { offset, total_count: 9 } });
          loads.push({ offset, answer, fail: () => reject(new Error('offline')) });
        }),
    ),
  };
  const options = { actions: actions as unknown as Record<string, Action> };
  const store = new Store(mergeStore(baseStoreFactory({ _setState() {} }), options));
  return { store, loads, ids: () => (store.state.items as Row[]).map(({ id }) => id) };
}

test('pages follow each other; one that failed is asked for again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { store, loads, ids } = openList();
  const load = async (action: string, settle: (load: (typeof loads)[number]) => void) => {
    const done = store.dispatch(action);
    settle(loads.at(-1)!);
    await done;
  };
  await load('loadItems', ({ answer }) => answer([1, 2]));
  await load('handleScrollToLower', ({ fail }) => fail());
  await load('handleScrollToLower', ({ answer }) => answer([2, 3]));
  await load('handleScrollToLower', ({ answer }) => answer([4]));
  await store.dispatch('handleScrollToLower');
  expect(loads.map(({ offset }) => offset)).toEqual([0, 2, 2, 4]);
  expect(ids()).toEqual([1, 2, 3, 4]);
});

test('a scroll does not keep a reload from taking away a deleted row', async () => {
  const { store, loads, ids } = openList();
  const first = store.dispatch('loadItems');
  loads[0]!.answer([1, 2]);
  await first;
  const reload = store.dispatch('refresh');
  await store.dispatch('handleScrollToLower');
  loads[1]!.answer([2, 3]);
  await reload;
  expect(ids()).toEqual([2, 3]);
});

test('a return reads again all pages that are there', async () => {
  const { store, loads, ids } = openList();
  for (const page of [
    [1, 2],
    [3, 4],
  ]) {
    const done = store.dispatch(loads.length ? 'handleScrollToLower' : 'loadItems');
    loads.at(-1)!.answer(page);
    await done;
  }
  const reload = store.dispatch('reloadItems');
  loads[3]!.answer([4]);
  loads[2]!.answer([2, 3]);
  await reload;
  expect(loads.map(({ offset }) => offset)).toEqual([0, 2, 0, 2]);
  expect(ids()).toEqual([2, 3, 4]);
  await store.dispatch('handleScrollToLower');
  expect(loads).toHaveLength(4);
});
