const isPromise = (value: unknown): value is PromiseLike<unknown> =>
  typeof (value as PromiseLike<unknown> | null | undefined)?.then === 'function';

/**
 * Runs the body of a function that sees `context`. What it gives, or hands to `callback` before that, is the result, as
 * is the reason of a failure.
 */
export const runPageScript = (script: string, context: object) =>
  new Promise<unknown>((resolve) => {
    try {
      // oxlint-disable-next-line typescript/no-implied-eval -- only the pages of the app itself reach this
      const value: unknown = new Function('context', 'callback', script)(context, resolve);
      if (isPromise(value)) value.then(resolve, resolve);
      else resolve(value);
    } catch (error) {
      resolve(String(error));
    }
  });
