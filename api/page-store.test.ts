/*
 * Checks the page store through its own functions and, beneath them, through AsyncStorage, where
 * foreign and damaged entries can be planted.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import {
  clearStorage,
  getStorage,
  getStorageInfo,
  multiGetStorage,
  removeStorage,
  setStorage,
  STORAGE_PREFIX,
} from '@/api/page-store';

beforeEach(() => AsyncStorage.clear());

// JSON drops an undefined field, so 'nothing' is stored as an empty record and reads back as
// undefined, while null stays null. Each value goes through both call forms.
test.each([
  ['nothing', undefined, undefined],
  ['null', null, null],
  ['a record', { list: [1, '二'] }, { list: [1, '二'] }],
])('keeps %s', async (_, value, expected) => {
  expect(await setStorage('k', value)).toEqual({ errMsg: 'setStorage:ok' });
  expect(await getStorage('k')).toEqual(expected);
  await setStorage({ key: 'k', data: value });
  expect(await getStorage({ key: 'k' })).toEqual(expected);
});

// A null entry means that nothing is written at all. The text 'null' is valid JSON but holds no
// record, so it needs a case of its own.
test.each([null, '', 'no JSON', 'null'])('reads the entry %j as null', async (entry) => {
  if (entry !== null) await AsyncStorage.setItem(`${STORAGE_PREFIX}odd`, entry);
  expect(await getStorage('odd')).toBeNull();
  await setStorage('a', 1);
  await setStorage('b', 2);
  // Answers follow the order asked for, not the order of writing, and one bad entry leaves its
  // neighbours intact.
  expect(await multiGetStorage(['b', 'odd', 'a'])).toEqual([2, null, 1]);
});

test('lists, removes and clears its own entries only', async () => {
  await AsyncStorage.setItem('other', 'stays');
  for (const key of ['a', 'b', 'c']) await setStorage(key, key);
  await removeStorage({ key: 'a' });
  expect(await getStorageInfo()).toEqual({
    keys: [`${STORAGE_PREFIX}b`, `${STORAGE_PREFIX}c`],
    currentSize: 0,
    limitSize: 0,
  });
  await clearStorage();
  expect(await AsyncStorage.getAllKeys()).toEqual(['other']);
});

test('writes nothing when the value has no JSON form', async () => {
  // A record that contains itself makes `JSON.stringify` throw before anything reaches the store.
  const endless: { self?: unknown } = {};
  endless.self = endless;
  await expect(setStorage('k', endless)).rejects.toThrow(TypeError);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});
