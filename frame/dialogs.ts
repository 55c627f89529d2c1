import { wait } from '@/frame/guards';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Shows that something runs, whatever becomes of it. */
export async function withLoading<R>(
  p: ZovurVuqProxy,
  run: () => Promise<R>,
  options: { title?: string; mask?: boolean } = {},
) {
  await p.showLoading(options);
  try {
    return await run();
  } finally {
    p.hideLoading();
  }
}

/** True when the reply is an error, which is then shown. */
export function refused(p: ZovurVuqProxy, reply: Reply, fallback = '操作错误！') {
  if (reply.status !== 'error') return false;
  p.alert('提示', reply.message || fallback);
  return true;
}

export const toast = (p: ZovurVuqProxy, title: string, duration = 1500) => p.showToast({ title, duration });

/** Ends once the member has read it. */
export const notice = (p: ZovurVuqProxy, content: string) =>
  p.showModal({ title: '提示', content, confirmText: '确定', showCancel: false });

/** True only when the member agrees. */
export const confirm = async (p: ZovurVuqProxy, content: string, title = '提示') =>
  (await p.showModal({ title, content, confirmText: '确定' })).confirm;

/** Goes back once a message has been read, unless the member has left meanwhile. */
export async function leaveAfter(p: ZovurVuqProxy, ms: number, leave = () => p.navigateBack()) {
  await wait(ms);
  if (p.isFocused()) leave();
}
