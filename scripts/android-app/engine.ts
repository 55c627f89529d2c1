import { createContext, runInContext, type Context } from 'node:vm';

// What Node knows of the language and the phone's engine, Hermes, does not. The package core-js-compat tells most of it
// for each version of Hermes.
const UNKNOWN_TO_HERMES = `
  Array.fromAsync Map.groupBy Object.groupBy Promise.try Promise.withResolvers RegExp.escape
  ArrayBuffer.prototype.resize ArrayBuffer.prototype.transfer ArrayBuffer.prototype.transferToFixedLength
  Intl.DisplayNames Intl.DurationFormat Intl.ListFormat Intl.Locale
  Intl.PluralRules Intl.RelativeTimeFormat Intl.Segmenter
  Iterator.prototype.drop Iterator.prototype.every Iterator.prototype.filter Iterator.prototype.find
  Iterator.prototype.flatMap Iterator.prototype.forEach Iterator.prototype.map Iterator.prototype.reduce
  Iterator.prototype.some Iterator.prototype.take Iterator.prototype.toArray
  Atomics FinalizationRegistry Iterator SharedArrayBuffer WebAssembly
`;

const ERROR_LEVEL = 3;

/** The global object of an engine that knows the language as a phone's does, and nothing of Node. */
export function createEngine(onError: (message: string) => void): Context {
  const engine = createContext({
    TextEncoder,
    atob,
    btoa,
    setTimeout,
    clearTimeout,
    setInterval,
    clearInterval,
    requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook(message: string, level: number) {
      if (level >= ERROR_LEVEL) onError(message);
    },
  });
  for (const path of UNKNOWN_TO_HERMES.trim().split(/\s+/))
    runInContext(`delete globalThis.${path.replace('.', '?.')}`, engine);
  return engine;
}
