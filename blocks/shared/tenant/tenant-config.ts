import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** The tenant's settings. Rejects when they do not come, so that a screen keeps those it has. */
export async function loadConfig(p: ZovurVuqProxy) {
  const { data, message } = await p.app.run('config.get');
  if (!data) throw new Error(message);
  return data;
}
