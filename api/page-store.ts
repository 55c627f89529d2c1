import AsyncStorage from '@react-native-async-storage/async-storage';

/** Other parts of the app keep their own keys in the same store. */
export const STORAGE_PREFIX = 'vuq:storage:';

const prefixed = (key: string) => STORAGE_PREFIX + key;

/** Whatever stands under the key, reading it never fails. */
function valueOf(entry: string | null): unknown {
  if (!entry) return null;
  try {
    const record = JSON.parse(entry) as { value?: unknown } | null;
    return record === null ? null : record.value;
  } catch {
    return null;
  }
}

export async function getStorage(key: string | { key: string }) {
  return valueOf(await AsyncStorage.getItem(prefixed(typeof key === 'string' ? key : key.key)));
}

/** In the order of the keys; null for each that cannot be read. */
export async function multiGetStorage(keys: readonly string[]) {
  try {
    const entries = await AsyncStorage.multiGet(keys.map(prefixed));
    return entries.map(([, entry]) => valueOf(entry));
  } catch (error) {
    // One bad entry fails them all.
    console.error('vuqMultiGet errors:', error);
    return Promise.all(keys.map((key) => getStorage(key).catch(() => null)));
  }
}

export async function setStorage(
  ...args: [key: string, value?: unknown] | [{ key: string; data?: unknown }]
) {
  const [key, value] = typeof args[0] === 'string' ? [args[0], args[1]] : [args[0].key, args[0].data];
  await AsyncStorage.setItem(prefixed(key), JSON.stringify({ value }));
  return { errMsg: 'setStorage:ok' };
}

export const removeStorage = ({ key }: { key: string }) => AsyncStorage.removeItem(prefixed(key));

const storedKeys = async () =>
  (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(STORAGE_PREFIX));

/** Sizes are not measured. */
export const getStorageInfo = async () => ({ keys: await storedKeys(), currentSize: 0, limitSize: 0 });

export async function clearStorage() {
  const keys = await storedKeys();
  if (keys.length) await AsyncStorage.multiRemove(keys);
}
