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

/** True only when the member agrees. */
export const confirm = async (p: ZovurVuqProxy, content: string, title = '提示') =>
  (await p.showModal({ title, content, confirmText: '确定' })).confirm;

/** Goes back once a message has been read, unless the member has left meanwhile. */
export async function leaveAfter(p: ZovurVuqProxy, ms: number, leave = () => p.navigateBack()) {
  await wait(ms);
  if (p.isFocused()) leave();
}
