/*
 * Serves stores to shoppers and to their owner, reading both through `approved`, so an application
 * that still waits is found by neither. What leaves here as a store record goes through
 * `complete`, which first blanks the confidential fields and then adds the type, the state's name
 * and the number of reviews. The owner's own view is blanked in the same way.
 */
import { branchOf, treeOf } from '@/dev-server/category-tree';
import { Refusal } from '@/dev-server/protocol';
import { inDays } from '@/dev-server/record-store';
import { storeConfig, type StoredStore } from '@/dev-server/samples/store';
import type { Handlers, Session } from '@/dev-server/session';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';

const stateNames = { open: '营业中', pause: '休息中', close: '已注销' };

/** The stores that everybody sees; the others are still applications. */
export const approved = ({ stores }: Pick<Session, 'stores'>) => stores.where({ apply_state: 'success' });

/** What a merchant has told the tenant alone. */
const confidential: (keyof StoredStore)[] = [
  'contact_name',
  'license_image',
  'license_file',
  'infoformdata',
  'refuse_reason',
];

/** A store as everybody sees it. */
export const publicStore = ({ data, ...store }: ServerRecord<Store>): ServerRecord<Store> => ({
  ...store,
  data: { ...data, ...Object.fromEntries(confidential.map((field) => [field, undefined])) },
});

/** The same with what the server adds to it. */
const complete = (stored: ServerRecord<Store>, { storeTypes, reviews }: Session) => {
  const { data, ...store } = publicStore(stored);
  return {
    ...store,
    data: {
      ...data,
      type_uuid__toone: data.type_uuid ? storeTypes.get(data.type_uuid) : null,
      _state_display: stateNames[data.state],
      reviews_count: reviews.where({ store_uuid: store.uuid }).all().length,
    },
  };
};

/**
 * Undefined for a member without an approved store, so callers must check; `of` refuses visitors
 * before that.
 */
const ownStore = (session: Session) => approved(session).of(session.member).all()[0];

export const storeOperations = {
  'zelstore_config.get': () => ({ data: storeConfig }),

  'zelstore_category_admin.get_category_tree': (_, { storeCategories }) => ({
    objects: treeOf(storeCategories.where({ is_onsale: true })),
  }),

  'zelstore_web.list': ({ filters = {}, ...query }, session) => {
    const { data__category_uuid: category, ...others } = filters as Partial<Record<string, string>>;
    // A category is widened to what `branchOf` gives for it and matched as one of several. Without
    // a category this stays undefined, and the matcher skips conditions that are null or
    // undefined.
    const data__category_uuid__in = category && branchOf(session.storeCategories, category);
    return approved(session).page({ ...query, filters: { ...others, data__category_uuid__in } }, (store) =>
      complete(store, session),
    );
  },

  'zelstore_web.detail': ({ uuid }, session) => {
    const { member, favourites } = session;
    const { data, ...store } = complete(approved(session).get(uuid), session);
    // Visitors have no member, and `of` would refuse them; the guard leaves `marks` empty, so that
    // they see the store with `_isStar` false.
    const marks = member && favourites.of(member).where({ item_uuid: uuid }).all();
    return { object: { ...store, data: { ...data, _isStar: Boolean(marks?.length) } } };
  },

  'zelstore_store_admin.get_store_info': (_, session) => {
    const own = ownStore(session);
    if (!own) return { object: null };
    const { data, ...store } = complete(own, session);
    // Dates are compared as text, which needs `end_date` written year first, as `inDays` writes
    // it. On 1 May the limit is 31 May at 23:59:59, and a store that ends at exactly that moment
    // does not count yet.
    const isSoonEnd = data.end_date < inDays(30);
    const soonEndTip = `您的店铺合作将于 ${data.end_date.slice(0, 10)} 到期，请及时联系平台续约`;
    return { object: { ...store, data: { ...data, isSoonEnd, soonEndTip } } };
  },

  'zelstore_web.change_state': ({ state }, session) => {
    const own = ownStore(session);
    if (!own) throw new Refusal('您还没有店铺');
    session.stores.update(own.uuid, { state });
    return {};
  },
} satisfies Partial<Handlers>;
