import { firstOf } from '@/blocks/shared/values/first-of';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Nothing when there is no such store any more. */
export async function findStore(p: ZovurVuqProxy, uuid: string) {
  const { objects } = await p.app.run('zelstore_web.list', firstOf({ uuid }));
  return objects[0];
}
