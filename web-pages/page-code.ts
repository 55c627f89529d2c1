import type { ActionContext, StoreActions } from '@/frame/types';
import type { Page } from '@/records/reply';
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

/** A list that the server refuses counts as a load that failed. */
export function accepted<R>(page: Page<R>) {
  if (page.status === 'error') throw new Error(page.message);
  return page;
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
