import { refused, withLoading } from '@/frame/dialogs';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** True once the member is signed out: where to go then is the page's choice. A failure is told, and they stay signed in. */
export const signOut = async (p: ZovurVuqProxy) => !refused(p, await withLoading(p, () => p.logout()));
