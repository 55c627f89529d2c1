import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** How the tenant runs the shop. Rejects when that does not come, so that a screen keeps what it has. */
export async function loadShopConfig(p: ZovurVuqProxy) {
  const { data, message } = await p.app.run('zelprod_config.get');
  if (!data) throw new Error(message);
  return data;
}
