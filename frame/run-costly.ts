import { getHolderChanges } from '@/config/device-state';
import { confirm, toast, withLoading } from '@/frame/dialogs';
import type { Operations } from '@/records/operations';
import type { RunArguments } from '@/runtime/app-proxy';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** The last request of each page while it has no answer, with whose phone this was then. */
const unanswered = new Map<string, { holderChanges: number }>();

/**
 * Runs an operation that costs the member something each time, such as a gift. A request without an answer may have
 * arrived all the same: before another one is sent, the member is asked. Gives nothing when the member declines, or when
 * the answer comes meanwhile.
 */
export async function runCostly<K extends keyof Operations>(
  p: ZovurVuqProxy,
  operation: K,
  ...request: RunArguments<K>
): Promise<ReturnType<Operations[K]> | undefined> {
  const page = p.getCurrentGroupSlug();
  const isRepeated = () => unanswered.get(page)?.holderChanges === getHolderChanges();
  if (isRepeated()) {
    const question = '上次提交没有收到回复，可能已经成功。请先核对记录，仍要再次提交吗？';
    if (!(await confirm(p, question))) return undefined;
    if (!isRepeated()) {
      toast(p, '上次提交已收到回复，请核对记录');
      return undefined;
    }
  }

  const sending = { holderChanges: getHolderChanges() };
  unanswered.set(page, sending);
  const reply = await withLoading(p, () => p.app.run(operation, ...request), { mask: true });
  if (unanswered.get(page) === sending) unanswered.delete(page);
  return reply;
}
