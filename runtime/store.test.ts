/*
 * Exercises the store through its public calls: commits by path, failing actions, subscriptions
 * and misuse. Each store lays a test's own actions over the base mutation, and one shared mock
 * takes the place of the render callback, so its calls are cleared before each test.
 */
import { Store, baseStoreFactory, mergeStore, type Action } from '@/runtime/store';

const render = jest.fn();
const storeOf = (actions: Record<string, Action>) =>
  new Store(mergeStore(baseStoreFactory({ _setState: render }), { actions }));

beforeEach(() => jest.clearAllMocks());

test('one commit changes all its paths, then asks for one render', () => {
  const store = storeOf({
    // No options here have a state function, so mergeStore calls this action with an empty record
    // and takes what it returns as the initial state.
    onCreateState: ({ state }) =>
      Object.assign(state, { query: { offset: 16 }, items: [{ id: 1 }, { id: 2 }] }),
  });
  // The __uconcat path joins by id: 2 is in both lists and stays single, 3 is added.
  store.commit('setState', {
    'state.query.offset': 0,
    'state.items[0].name': 'a',
    'state.items__uconcat': { field: 'id', list: [{ id: 2 }, { id: 3 }] },
  });
  expect(store.state).toEqual({ query: { offset: 0 }, items: [{ id: 1, name: 'a' }, { id: 2 }, { id: 3 }] });
  expect(render).toHaveBeenCalledTimes(1);
});

test('a failing action is logged without what was typed, and the store goes on', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const store = storeOf({
    save: () => {
      throw new Error('no');
    },
    twice: (_, payload) => 2 * (payload as number),
  });
  await expect(store.dispatch('save', { data: { detail: { value: 'secret' } } })).resolves.toBeUndefined();
  expect(JSON.stringify(log.mock.calls)).toMatch(/\[事件执行错误\] 函数:save(?!.*secret)/);
  await expect(store.dispatch('twice', 21)).resolves.toBe(42);
  log.mockRestore();
});

test('subscribers hear of every dispatch; names of the life cycle need no action, others are told', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const store = storeOf({});
  const enter = jest.fn();
  const stop = store.subscribeAction({ enter });
  await store.dispatch('onHide');
  // Every object inherits a constructor, but the store accepts own actions only, so this name
  // counts as having none.
  await store.dispatch('constructor');
  stop();
  await store.dispatch('onUnload');
  expect(enter.mock.calls.map(([step]) => step.type)).toEqual(['onHide', 'constructor']);
  expect(log.mock.calls).toEqual([['函数不存在: constructor']]);
  log.mockRestore();
});

test('misuse is refused', () => {
  const store = storeOf({});
  expect(() => store.commit('nothing', {})).toThrow('no such mutation: nothing');
  // Object.assign goes through the setter, which throws.
  expect(() => Object.assign(store, { state: {} })).toThrow('use store.replaceState()');
  expect(() => new Store({})).toThrow('State must be function to renturn object.');
});
