import type { WxResult } from '@/records/reply';

export interface WxCallbacks {
  success?: (result: WxResult) => void;
  fail?: (result: WxResult) => void;
  complete?: (result: WxResult) => void;
}

/** "Error: data not found" gives its second part. */
function reasonOf(error: unknown) {
  const [kind, reason] = String(error).split(': ');
  return reason || kind;
}

/** Answers as mini-programs do: through callbacks, with what `run` gives or the reason why it failed. */
export async function answerWx<O extends WxCallbacks>(
  name: string,
  options: O,
  run: (options: O) => object | void | Promise<object | void>,
) {
  const result = { errMsg: `${name}:ok` };
  try {
    Object.assign(result, await run(options));
    options.success?.(result);
  } catch (error) {
    result.errMsg = `${name}:fail ${reasonOf(error)}`;
    options.fail?.(result);
  } finally {
    options.complete?.(result);
  }
}
