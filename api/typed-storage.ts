import AsyncStorage from '@react-native-async-storage/async-storage';

const STORAGE_PREFIX = 'vuqapp:wxstorage:';
/** In kilobytes: what pages are told, though nothing holds them to it. */
const LIMIT_SIZE = 6144;

/** Stands for a key without an entry, since null and nothing are values too. */
export const NULL = Symbol('no entry');

type Entries = Map<string, string>;
interface WxStorageEntry {
  type: string;
  value?: unknown;
}

function typeOf(value: unknown) {
  if (value instanceof Date) return 'date';
  if (value === null) return 'null';
  return value === undefined ? 'undefined' : 'primitive';
}

const encode = (value: unknown) => JSON.stringify({ type: typeOf(value), value } satisfies WxStorageEntry);

function decode(text: string | null | undefined): unknown {
  const entry = text ? (JSON.parse(text) as WxStorageEntry | null) : null;
  if (!entry) return NULL;
  return entry.type === 'date' ? new Date(entry.value as string) : entry.value;
}

/** Every character takes two bytes. */
function sizeReport(entries: Iterable<readonly [key: string, text: string | null]>) {
  const all = [...entries];
  const characters = all.reduce((sum, [key, text]) => sum + key.length + (text?.length ?? 0), 0);
  return {
    keys: all.map(([key]) => key.slice(STORAGE_PREFIX.length)),
    currentSize: Math.floor((characters * 2) / 1024) + 1,
    limitSize: LIMIT_SIZE,
  };
}

/**
 * Keeps values with their types. A copy in memory answers at once and changes at once; the device follows, one
 * operation after another in the order of the calls.
 */
export class AdaptedStorage {
  #entries?: Entries;
  #changesBeforeLoad: ((entries: Entries) => void)[] = [];
  #lastOnDevice: Promise<unknown> = this.#load().catch((error) => console.error('AdaptedStorage', error));

  async setItem(key: string, value: unknown) {
    await this.#set(STORAGE_PREFIX + key, encode(value));
  }

  setItemSync(key: string, value: unknown) {
    this.#set(STORAGE_PREFIX + key, encode(value)).catch(() => {});
  }

  async getItem(key: string): Promise<unknown> {
    try {
      return decode(await this.#onDevice(() => AsyncStorage.getItem(STORAGE_PREFIX + key)));
    } catch {
      return NULL;
    }
  }

  getItemSync(key: string): unknown {
    return decode(this.#loaded().get(STORAGE_PREFIX + key));
  }

  async removeItem(key: string) {
    const stored = STORAGE_PREFIX + key;
    this.#change((entries) => entries.delete(stored));
    await this.#onDevice(() => AsyncStorage.removeItem(stored));
  }

  removeItemSync(key: string) {
    this.removeItem(key).catch(() => {});
  }

  async clear() {
    this.#change((entries) => entries.clear());
    await this.#onDevice(async () => AsyncStorage.multiRemove(await storedKeys()));
  }

  clearSync() {
    this.clear().catch(() => {});
  }

  async info() {
    return sizeReport(await this.#onDevice(storedEntries));
  }

  infoSync() {
    return sizeReport(this.#loaded());
  }

  async #load() {
    const entries = new Map((await storedEntries()).map(([key, text]) => [key, text ?? '']));
    for (const change of this.#changesBeforeLoad) change(entries);
    this.#entries = entries;
  }

  #loaded() {
    if (!this.#entries) throw new Error('Storage not initialized yet.');
    return this.#entries;
  }

  #set(stored: string, text: string) {
    this.#change((entries) => entries.set(stored, text));
    return this.#onDevice(() => AsyncStorage.setItem(stored, text));
  }

  #change(change: (entries: Entries) => void) {
    if (this.#entries) change(this.#entries);
    else this.#changesBeforeLoad.push(change);
  }

  #onDevice<T>(run: () => Promise<T>): Promise<T> {
    const done = this.#lastOnDevice.then(run);
    this.#lastOnDevice = done.catch(() => {});
    return done;
  }
}

const storedKeys = async () =>
  (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(STORAGE_PREFIX));

const storedEntries = async () => AsyncStorage.multiGet(await storedKeys());

/** The values of mini-program pages, apart from those of the page store. */
export const typedStorage = new AdaptedStorage();
