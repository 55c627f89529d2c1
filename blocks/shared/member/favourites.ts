import type { Favourite } from '@/records/favourite';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

const pages = { zelprod_product: 'zelprod_detail', zelstore_store: 'zelstore_detail' } as const;

/** Marks something as a favourite, or takes the mark away. */
export const submitStar = (
  p: ZovurVuqProxy,
  item: Pick<Favourite, 'item_type' | 'item_uuid' | 'name'>,
  target_state: boolean,
) =>
  p.app.run('zelstar_star_web.submit', {
    ...item,
    // Whoever opens the link fills in the app's slug.
    vuqhref: `app_{pappSlug}-${pages[item.item_type]}?uuid=${item.item_uuid}`,
    target_state,
  });
