import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Nothing when there is no such store any more. */
export async function findStore(p: ZovurVuqProxy, uuid: string) {
  const query = { aggs: {}, limit: 1, offset: 0, filters: { uuid }, order_by: [] };
  const { objects } = await p.app.run('zelstore_web.list', query);
  return objects[0];
}
