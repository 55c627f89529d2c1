import type { ActionContext, StoreActions } from '@/frame/types';
import type { Reply } from '@/records/reply';
import type { StoreOptions } from '@/runtime/store';
import type { PageModel } from '@/web-pages/runtime/draw';
import type { WebPageProxy } from '@/web-pages/runtime/page-proxy';

/** What the code of a page gives to the runtime. */
export interface PageCode {
  workflowStoreOptionsFactory: (vuq: WebPageProxy) => StoreOptions;
  computed?: PageModel['computed'];
}

/** The store of a page, with the same actions as that of a native screen. */
export const storeOf =
  <S extends object>(
    actions: (vuq: WebPageProxy) => StoreActions<S>,
  ): PageCode['workflowStoreOptionsFactory'] =>
  (vuq) => ({ actions: actions(vuq) as unknown as StoreOptions['actions'] });

/** What the server declines counts as a failure, and its message tells members why. */
class Refusal extends Error {
  override name = 'Refusal';
}

export function accepted<R extends Reply>(reply: R) {
  if (reply.status === 'error') throw new Refusal(reply.message);
  return reply;
}

export function recordOf<R>({ object, message }: Reply & { object?: R }, missing = '记录不存在') {
  if (!object) throw new Refusal(message || missing);
  return object;
}

export interface MembersOnly {
  /** Then `loginPrompt` is all that the page shows. */
  isVisitor: boolean;
}

/** The show of a page that has nothing for visitors, and their way in. */
export const showToMembers = <S extends MembersOnly>(
  vuq: WebPageProxy,
  show: (context: ActionContext<S>) => unknown,
) => ({
  async onShow(context: ActionContext<S>) {
    const isVisitor = !(await vuq.getLoginSiteuserId());
    (context as unknown as ActionContext<MembersOnly>).commit('setState', { 'state.isVisitor': isVisitor });
    if (!isVisitor) await show(context);
  },
  login: () => vuq.app.wxLogin(),
});
