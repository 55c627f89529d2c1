/*
 * Copies text and shows a toast only when the copying fails.
 */
import { setClipboardData, showToast } from '@/api/ui-operations';

export async function handleCopy(data: string) {
  const { errMsg } = await setClipboardData({ data });
  if (errMsg !== 'setClipboardData:ok') showToast({ title: '复制失败，请开启剪贴板插件' });
}
