/*
 * Builds a row action that asks first and then sends `remove` for the tapped row, which arrives as
 * the tap's `eventData`.
 */
import { confirm, sendChange, toast } from '@/frame/dialogs';
import { rowGuard } from '@/frame/guards';
import type { ActionContext, Tap } from '@/frame/types';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** The action that deletes a row of the page's list, once the member agrees. */
export const deleteRow = <R extends object>(
  p: ZovurVuqProxy,
  question: string,
  remove: (row: R) => Promise<Reply>,
) =>
  rowGuard(async ({ dispatch }: Pick<ActionContext<object>, 'dispatch'>, { context }: Tap<R>) => {
    // A refusal ends here with false, before anything is sent.
    if (!(await confirm(p, question))) return false;
    return sendChange(p, () => remove(context.eventData), {
      failure: '操作错误(action99)',
      done: () => toast(p, '删除成功'),
      // `void` drops the result, so nothing here waits for the reload.
      show: () => void dispatch('reloadItems'),
    });
  });
