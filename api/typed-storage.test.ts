import AsyncStorage from '@react-native-async-storage/async-storage';

import { AdaptedStorage, NULL } from '@/api/typed-storage';

/** The store as the next run of the app finds it. */
async function restart() {
  const storage = new AdaptedStorage();
  await storage.info();
  return storage;
}

beforeEach(() => AsyncStorage.clear());

const noon = new Date('2026-03-05T12:00:00.000Z');

test.each([
  ['a date', noon, noon],
  ['a date inside a record', { at: noon }, { at: noon.toISOString() }],
  ['null', null, null],
  ['nothing', undefined, undefined],
  ['the name of a type', 'date', 'date'],
])('%s keeps its type', async (_, value, expected) => {
  const storage = await restart();
  storage.setItemSync('k', value);
  expect(storage.getItemSync('k')).toEqual(expected);
  expect(await storage.getItem('k')).toEqual(expected);
  expect((await restart()).getItemSync('k')).toEqual(expected);
});

test('the device follows in the order of the calls', async () => {
  const storage = await restart();
  await storage.setItem('a', 1);
  storage.clearSync();
  expect(storage.getItemSync('a')).toBe(NULL);
  storage.setItemSync('a', 2);
  storage.setItemSync('b', 3);
  storage.removeItemSync('b');
  expect(storage.infoSync()).toEqual(await storage.info());

  const later = await restart();
  expect(later.getItemSync('a')).toBe(2);
  expect(later.getItemSync('b')).toBe(NULL);
});

test('changes made before the store has loaded are not lost', async () => {
  await (await restart()).setItem('old', 1);
  const storage = new AdaptedStorage();
  expect(() => storage.getItemSync('old')).toThrow('Storage not initialized yet.');
  storage.clearSync();
  storage.setItemSync('new', 2);
  await storage.info();
  expect([storage.getItemSync('old'), storage.getItemSync('new')]).toEqual([NULL, 2]);
});

test('leaves the rest of the device store alone, and reports its own size', async () => {
  await AsyncStorage.setItem('vuq:storage:k', 'stays');
  const storage = await restart();
  expect(await storage.info()).toEqual({ keys: [], currentSize: 1, limitSize: 6144 });
  await storage.setItem('k', 'x'.repeat(1024));
  expect(await storage.info()).toEqual({ keys: ['k'], currentSize: 3, limitSize: 6144 });
  await storage.clear();
  expect(await AsyncStorage.getAllKeys()).toEqual(['vuq:storage:k']);
});

test('an unreadable entry or a failing device loses only what it concerns', async () => {
  await AsyncStorage.setItem('vuqapp:wxstorage:odd', 'no JSON');
  const storage = await restart();
  expect(await storage.getItem('odd')).toBe(NULL);
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
  await expect(storage.setItem('a', 1)).rejects.toThrow('full');
  await storage.setItem('b', 2);
  expect(await storage.getItem('b')).toBe(2);
});
