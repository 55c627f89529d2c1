import type { ZovurVuqProxy } from '@/runtime/page-proxy';

type Configs = Partial<Record<string, unknown>>;

const kept = new WeakMap<ZovurVuqProxy, Configs>();

/**
 * What the tenant has set for all pages, by names such as "pagetemplate.slug". A page asks until it has a good reply;
 * without one there are no settings.
 */
export async function templateConfigs(p: ZovurVuqProxy): Promise<Configs> {
  const held = kept.get(p);
  if (held) return held;
  const { data } = await p.fetch<{ object?: Configs }>('get/pagetemplate_web/get_pagetemplate_configs', {
    pagetemplate_id: p.app.getMasterPagetemplateId(),
  });
  if (data.object) kept.set(p, data.object);
  return data.object ?? {};
}

/** Names the app in links that are made for elsewhere. */
export async function templateSlug(p: ZovurVuqProxy) {
  const slug = (await templateConfigs(p))['pagetemplate.slug'];
  return typeof slug === 'string' && slug ? slug : p.app.getPappSlug();
}
