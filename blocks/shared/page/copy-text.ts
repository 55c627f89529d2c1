import { toast } from '@/frame/dialogs';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Copies a text, and says whether it could. */
export async function copyText(p: ZovurVuqProxy, text: string, done: string) {
  const { errMsg } = await p.setClipboardData({ data: text });
  toast(p, errMsg === 'setClipboardData:ok' ? done : '复制失败');
}
