/*
 * Carries what a screen provides down to the parts drawn inside it, through one React context. Its
 * default is undefined, so a part drawn outside a provider throws at once in `usePage`.
 */
import { createContext, useContext } from 'react';

import type { PageWork } from '@/frame/page-work';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import type { Pm } from '@/runtime/resize';

interface PageContext {
  p: ZovurVuqProxy;
  work: PageWork;
  pm: Pm;
  t: (text: unknown) => string;
}

const Context = createContext<PageContext | undefined>(undefined);
export const PageContextProvider = Context.Provider;

/** What the screen around a shared block gives it. */
export function usePage() {
  const page = useContext(Context);
  if (!page) throw new Error('usePage: no screen around this component');
  return page;
}
