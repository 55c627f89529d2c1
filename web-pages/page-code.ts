import type { Actions } from '@/frame/types';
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
  <S extends object>(actions: (vuq: WebPageProxy) => Actions<S>): PageCode['workflowStoreOptionsFactory'] =>
  (vuq) => ({ actions: actions(vuq) as unknown as StoreOptions['actions'] });
