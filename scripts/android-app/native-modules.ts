/*
 * Plays the native side of the Android app by filling the globals through which the scripts reach
 * native modules. Lookups by name end in find, which gives a proxy for a linked module and notes
 * any other name as missing. The proxy makes up operations as they are asked for, except those
 * given in advance. Install before the scripts run; the returned set keeps growing while they do,
 * so read it afterwards.
 */
import type { Context } from 'node:vm';
import nitro from 'react-native-nitro-modules/package.json';

import { linkedModules } from '@/scripts/android-app/linked-modules';

type Members = Record<string, unknown>;

const constants = (values: Members): Members => ({ getConstants: () => values });

const WINDOW = { width: 360, height: 800, scale: 3, fontScale: 1 };

/** What the app cannot do without. All other operations are there and do nothing. */
const known: Record<string, Members> = {
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW } }),
  ExpoCrypto: { getRandomValues: crypto.getRandomValues.bind(crypto) },
  NativeMicrotasksCxx: { queueMicrotask },
  PlatformConstants: constants({
    Version: 34,
    Release: '14',
    reactNativeVersion: { major: 0, minor: 85, patch: 3 },
  }),
  RNCSafeAreaContext: constants({
    initialWindowMetrics: {
      insets: { top: 24, right: 0, bottom: 48, left: 0 },
      frame: { x: 0, y: 0, width: 360, height: 800 },
    },
  }),
};

/** Such as a video player. */
class NativeObject {
  constructor() {
    // An object returned from a constructor replaces the new instance, so subclasses also get the
    // proxy as their this.
    return nativeObject(this as unknown as Members);
  }
}

function operation(name: string) {
  // A capital letter marks a class, which must work with new; an arrow function would throw there.
  if (/^[A-Z]/.test(name)) return NativeObject;
  if (name === 'getConstants') return () => ({});
  if (name === 'addListener') return () => ({ remove() {} });
  return name.endsWith('Async') ? async () => {} : () => {};
}

/** Has each operation that it is asked for. */
const nativeObject = (own: Members) =>
  new Proxy(own, {
    get(target, name) {
      // An invented then would make the proxy look like a promise, and awaiting it would never
      // finish.
      if (typeof name !== 'string' || name in target || name === 'then')
        return Reflect.get(target, name) as unknown;
      // Kept on the target, so later reads give the same function.
      return (target[name] = operation(name));
    },
  });

/** The app's key-value store. */
function createStore(stored: Record<string, string>) {
  const texts = new Map(Object.entries(stored));
  return nativeObject({
    getString: (key: string) => texts.get(key),
    set: (key: string, text: string) => void texts.set(key, text),
  });
}

/** Gives the engine the native modules that are in the app. The set tells which others it has been asked for. */
export function installNativeModules(engine: Context, stored: Record<string, string>) {
  const missing = new Set<string>();
  const isLinked = linkedModules();
  const modules: Record<string, Members> = {};
  const find = (name: string) => {
    // The copy keeps made-up operations out of the known table, and the cache gives each name one
    // lasting object.
    if (isLinked(name)) return (modules[name] ??= nativeObject({ ...known[name] }));
    missing.add(name);
    return null;
  };

  const allModules = new Proxy({}, { get: (_, name) => find(String(name)) ?? undefined });
  // Every createMMKV call gets this one store, so all of them see the stored texts given at the
  // start.
  const store = createStore(stored);
  Object.assign(engine, {
    __turboModuleProxy: find,
    nativeModuleProxy: allModules,
    expo: {
      EventEmitter: NativeObject,
      NativeModule: NativeObject,
      SharedObject: NativeObject,
      SharedRef: NativeObject,
      getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      modules: allModules,
    },
    NitroModulesProxy: {
      version: nitro.version,
      createHybridObject: () => nativeObject({ createMMKV: () => store }),
    },
  });
  return missing;
}
