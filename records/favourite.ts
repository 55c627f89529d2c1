import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** Something that a member has marked to find it again. */
export interface Favourite {
  siteuser_id: number;
  name: string;
  /** The page that shows it; "{pappSlug}" in it stands for the app's own slug. */
  vuqhref: string;
  item_type: 'zelprod_product' | 'zelstore_store';
  item_uuid: string;
  /** What is marked, unless it is gone. */
  item_uuid__toone?: ServerRecord<FavouriteItem> | null;
  /** "product" for a product. */
  _item_type?: string;
}

interface FavouriteItem {
  name: string;
  /** Stored file key. */
  image: string | null;
  /** In fen. */
  price?: number;
  vuqhref?: string;
}

/** A kind of favourite. Both `id` and `key` are its item type. */
export interface FavouriteTab {
  id: string;
  key: string;
  name: string;
}

type Item = Pick<Favourite, 'item_type' | 'item_uuid'>;

declare module '@/records/operations' {
  interface Operations {
    'zelstar_star_web.get_status': (item: Item) => boolean;
    'zelstar_star_web.submit': (
      item: Item & Pick<Favourite, 'name' | 'vuqhref'> & { target_state: boolean },
    ) => Reply;
    'zelstar_star_web.list_tabs': (query: Pick<ListQuery, 'filters'>) => FavouriteTab[];
    'zelstar_star_web.list': (query: ListQuery) => Page<ServerRecord<Favourite>>;
  }
}
