import { openLoading } from '@/api/open-loading';
import { wait } from '@/frame/guards';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * Shows that something runs, whatever becomes of it; `say` tells how far it has come. With a mask, this page takes no
 * touches meanwhile. Nothing shows over another page.
 */
export async function withLoading<R>(
  p: ZovurVuqProxy,
  run: (say: (title: string) => void) => Promise<R>,
  options: { title?: string; mask?: boolean } = {},
) {
  let close = () => {};
  const say = (title = options.title) => {
    if (!p.isFocused()) return;
    close();
    close = openLoading({ ...options, title });
  };
  // The phone's back key works through a mask, and the page below does not have to wait.
  const stopWatching = p.onLeave(() => close());
  say();
  try {
    return await run(say);
  } finally {
    stopWatching();
    close();
  }
}

let toasts = 0;

export function toast(p: ZovurVuqProxy, title: string) {
  toasts += 1;
  p.showToast({ title });
}

/** Grows with each message: tells whether anything has been said since an action began. */
export const toastCount = () => toasts;

/** What the member started has not reached the server, as far as anybody knows. */
export const tellNoAnswer = (p: ZovurVuqProxy) => toast(p, '网络异常，请稍后重试');

/** True when the reply is an error, which is then shown. */
export function refused(p: ZovurVuqProxy, reply: Reply, fallback = '操作错误！') {
  if (reply.status !== 'error') return false;
  if (reply.unanswered) tellNoAnswer(p);
  else p.alert('提示', reply.message || fallback);
  return true;
}

interface Change {
  title?: string;
  mask?: boolean;
  /** Said of a refusal without a reason. */
  failure?: string;
  /** Tells that it is made. */
  done: () => unknown;
  /** Reads again what it may have changed, also when it was refused or the reply got lost. */
  show: () => unknown;
}

/**
 * Sends a change, tells what came of it, and shows it; gives whether it is made. After a success this ends only with
 * `show`: until the old buttons are gone, a second tap would be told as a failure.
 */
export async function sendChange(
  p: ZovurVuqProxy,
  send: () => Promise<Reply>,
  { done, show, failure, ...loading }: Change,
) {
  let isMade = false;
  try {
    isMade = !refused(p, await withLoading(p, send, loading), failure);
    if (isMade) await done();
  } finally {
    const shown = show();
    if (isMade) await shown;
  }
  return isMade;
}

/** True only when the member agrees. */
export const confirm = async (p: ZovurVuqProxy, content: string, title = '提示') =>
  (await p.showModal({ title, content, confirmText: '确定' })).confirm;

/** Goes back once a message has been read, unless the member has left meanwhile. */
export async function leaveAfter(p: ZovurVuqProxy, ms: number, leave = () => p.navigateBack()) {
  await wait(ms);
  if (p.isFocused()) leave();
}
