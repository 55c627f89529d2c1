import { createMMKV } from 'react-native-mmkv';

const store = createMMKV();

/** The device's synchronous store of texts; every instance sees the same keys. */
export class MMKV {
  getString(key: string): string | undefined {
    return store.getString(key);
  }

  set(key: string, text: string) {
    store.set(key, text);
  }

  delete(key: string) {
    store.remove(key);
  }

  getAllKeys(): string[] {
    return store.getAllKeys();
  }
}
