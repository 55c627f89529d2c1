/*
 * Checks how payloads of paths are written into a state: which values result, which records keep
 * their identity, and which paths are refused. `commit` plays the part of the caller, giving
 * `setDataWithAnnotate` a way to look up a path and a way to set a key.
 */
import { getDataByPath, setDataWithAnnotate } from '@/toolkit/paths';

function commit(state: object, payload: Record<string, unknown>) {
  // Paths begin with "state", so the record is wrapped under that name for the lookup to find it.
  const root = { state };
  setDataWithAnnotate(
    payload,
    (path) => getDataByPath(root, path),
    (record, key, value) => void (record[key] = value),
  );
  return state;
}

// Each row holds a name, the state before, the payload and the state after. "state.tabs[0].count",
// for instance, copies row 0 with count 3, then copies the list with that row, and sets the list
// on the state.
test.each([
  ['a name', {}, { 'state.ready': true }, { ready: true }],
  ['missing levels', {}, { 'state.form.image.url': 'a' }, { form: { image: { url: 'a' } } }],
  [
    'a row of a list',
    { tabs: [{ name: 'x', count: 0 }, { name: 'y' }] },
    { 'state.tabs[0].count': 3 },
    { tabs: [{ name: 'x', count: 3 }, { name: 'y' }] },
  ],
  ['a whole element', { scores: [1, 2] }, { 'state.scores[1]': 5 }, { scores: [1, 5] }],
  [
    'keys in order',
    {},
    { 'state.query': { limit: 5 }, 'state.query.offset': 10 },
    { query: { limit: 5, offset: 10 } },
  ],
  [
    'rows not yet held',
    { items: [{ id: 1 }, { id: 2 }] },
    { 'state.items__uconcat': { field: 'id', list: [{ id: 2 }, { id: 3 }] } },
    { items: [{ id: 1 }, { id: 2 }, { id: 3 }] },
  ],
  [
    'rows for a list still missing',
    {},
    { 'state.items__uconcat': { field: 'id', list: [{ id: 1 }] } },
    { items: [{ id: 1 }] },
  ],
])('writes %s', (_, state, payload, expected) => {
  expect(commit(state, payload)).toEqual(expected);
});

// Views compare by identity, so a copy too few hides a change and a copy too many draws unchanged
// rows again.
test('what changed has a new identity, what did not keeps its own', () => {
  const tabs = [{ query: { offset: 0 } }, { query: { offset: 0 } }];
  const items = [{ id: 1 }];
  const state = { tabs, items };
  commit(state, {
    'state.tabs[0].query.offset': 5,
    'state.items__uconcat': { field: 'id', list: [{ id: 2 }] },
  });

  expect(state.tabs).not.toBe(tabs);
  expect(state.tabs[0]).not.toBe(tabs[0]);
  expect(state.tabs[1]).toBe(tabs[1]);
  // The old row keeps its 0: the 5 went into a copy.
  expect(tabs[0]?.query.offset).toBe(0);
  expect(state.items).not.toBe(items);
  expect(state.items[0]).toBe(items[0]);
});

// The middle path is stopped at `constructor`, its first forbidden step; the last shows that a
// step further down is checked too.
test.each(['__proto__.polluted', 'constructor.prototype.polluted', 'form.__proto__.polluted'])(
  'refuses to write %s',
  (path) => {
    expect(() => commit({}, { [`state.${path}`]: true })).toThrow('forbidden');
    // A fresh record would show the property if the write had reached the prototype that all
    // records share.
    expect({}).not.toHaveProperty('polluted');
  },
);
