import type { Reply } from '@/records/reply';

/** Something that a member has marked to find it again. */
export interface Favourite {
  siteuser_id: number;
  name: string;
  /** The page that shows it; "{pappSlug}" in it stands for the app's own slug. */
  vuqhref: string;
  item_type: 'zelprod_product' | 'zelstore_store';
  item_uuid: string;
}

type Item = Pick<Favourite, 'item_type' | 'item_uuid'>;

declare module '@/records/operations' {
  interface Operations {
    'zelstar_star_web.get_status': (item: Item) => boolean;
    'zelstar_star_web.submit': (
      item: Item & Pick<Favourite, 'name' | 'vuqhref'> & { target_state: boolean },
    ) => Reply;
  }
}
