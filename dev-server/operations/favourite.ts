/*
 * Keeps the products and stores that members mark, and looks up the marked thing anew whenever the
 * list is read, so that it shows the present state.
 */
import { approved, publicStore } from '@/dev-server/operations/store';
import type { Handlers, Session } from '@/dev-server/session';
import type { Favourite } from '@/records/favourite';

/** What can be marked, and where to find it. */
const kinds = {
  zelprod_product: {
    name: '商品',
    // A uuid that is not found gives undefined. The list turns that into null, and the favourite
    // itself stays in it.
    find: ({ products }: Session, uuid: string) => products.all({ uuid })[0],
  },
  zelstore_store: {
    name: '店铺',
    // A store that is no longer approved is not found either.
    find: (session: Session, uuid: string) => approved(session).all({ uuid }).map(publicStore)[0],
  },
} satisfies Record<Favourite['item_type'], object>;

export const favouriteOperations = {
  'zelstar_star_web.get_status': (item, { member, favourites }) =>
    member !== null && favourites.of(member).where(item).all().length > 0,

  'zelstar_star_web.submit': ({ target_state, name, vuqhref, ...item }, { member, favourites }) => {
    // What is left in `item` identifies the mark, just as in `get_status`. The name and the link
    // are only details stored with it, so a changed name does not make a second favourite.
    favourites.of(member).where(item).toggle(target_state, { name, vuqhref });
    return { message: target_state ? '收藏成功' : '已取消收藏' };
  },

  'zelstar_star_web.list_tabs': () =>
    Object.entries(kinds).map(([key, { name }]) => ({ id: key, key, name })),

  'zelstar_star_web.list': (query, session) =>
    session.favourites.of(session.member).page(query, ({ data, ...favourite }) => ({
      ...favourite,
      data: {
        ...data,
        item_uuid__toone: kinds[data.item_type].find(session, data.item_uuid) ?? null,
        _item_type: data.item_type === 'zelprod_product' ? 'product' : 'store',
      },
    })),
} satisfies Partial<Handlers>;
