/*
 * Shows one store with its header, a search by product name, its own categories, a choice of order
 * and the paged products. The uuid in the link drives it all: showing the page finds the store,
 * then its categories, then the products, and stops as soon as one of the first two is missing.
 * The category, the order and the typed name are kept in the state, and the list request puts its
 * filters together from there. A change to any of them therefore has to be committed before the
 * list is asked for again.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { SearchPill } from '@/blocks/shared/list/list-controls';
import { DELIVERY } from '@/blocks/shared/order/cart-items';
import { Button } from '@/blocks/shared/page/button';
import { takeRow } from '@/blocks/shared/page/handover';
import { Tag } from '@/blocks/shared/page/tag';
import { Price, ProductRow } from '@/blocks/shared/product/products';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Typed } from '@/frame/types';
import type { ProductRecord } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { Catalogue, catalogue, catalogueState, type CatalogueState } from './catalogue';
import { findStore } from './find-store';

interface State extends CatalogueState {
  /**
   * Stays null when the link has no uuid or no store is found. It is named under needs, and render
   * relies on that when it reads the store's data without a check.
   */
  storeObject: ServerRecord<Store> | null;
}

export const ScreenAppkelvorazelprodstoredetail = defineScreen<State>()({
  type: '538468',
  // Works without a store as well, hence the optional access; the title is undefined until the
  // name is there.
  navBar: ({ state }) => ({
    title: state.storeObject?.data.name,
    theme: 'dark',
    headerBackgroundColor: theme.colors.accent,
  }),
  needs: ['storeObject'],

  workflowStoreOptionsFactory: (p) => {
    // Takes the uuid for granted. onShow keeps to that: without one the store stays null, and it
    // returns before it asks for categories.
    const ownCategories = () =>
      p.app.run('zelprod_store_product_category_admin.get_category_tree', { store_uuid: p.query.uuid! });

    return {
      actions: {
        onCreateState: () => ({ ...catalogueState(), storeObject: null }),

        ...catalogue(p, ownCategories),

        ...pagedListActions<State>()(({ query, filters, activeFirstCategory, order_by_join }) => {
          // The child category is taken out of the filters because this page sends it under
          // another name, the field for the store's own categories. A chosen child wins over the
          // active first category: child "c1" under first "f1" sends "c1", no child sends "f1",
          // and with neither the field is null. The order is kept as one string, so "a,b" goes out
          // as the list a, b.
          const { data__category_uuid: child, ...others } = filters;
          return p.app.run('zelprod_product_web.list', {
            ...query,
            filters: {
              ...others,
              data__store_product_category_uuid: child ?? activeFirstCategory?.uuid ?? null,
              data__store_uuid: p.query.uuid,
            },
            order_by: order_by_join.split(','),
          });
        }),

        // The steps run one after another because each depends on the one before. The outcome of
        // loadStoreProject is read from the state, not from what the dispatch returns, so the
        // check must stay behind the await.
        async onShow({ state, dispatch }) {
          await dispatch('loadStoreProject');
          if (!state.storeObject) return;
          const isNew = await dispatch('loadCategorys');
          // Without a tree the products are not asked for. New categories start the list afresh;
          // otherwise the items are only reloaded.
          if (state.categoryTree) await dispatch(isNew ? 'restart' : 'reloadItems');
        },

        loadStoreProject: loadInto<State>()('storeObject', async () => {
          // A row handed over by another page is used first, which saves a request and lets the
          // store be drawn at once. It must carry the uuid of the link, so a row meant for another
          // store is not shown here. If findStore has no result either, undefined becomes the null
          // that the state expects.
          const { uuid } = p.query;
          if (!uuid) return null;
          return (
            takeRow('zelstore_web_list', (row) => row.uuid === uuid) ?? (await findStore(p, uuid)) ?? null
          );
        }),

        // Runs on each change of the field. An emptied field turns into undefined, which lifts the
        // name filter instead of searching for an empty text. The commit comes first because the
        // list request reads the filters from the state.
        async handleSearch({ commit, dispatch }, { data }: Typed) {
          commit('setState', { 'state.filters.data__name__icontains': data.detail.value || undefined });
          await dispatch('searchItems');
        },

        gotoCouponList: () => p.app.goToPappUrl('zelcoupon_list', { store_uuid: p.query.uuid }),
        gotoStoreList: () => p.app.goToPappUrl('zelstore_list'),
      },
    };
  },

  // Where a product has a price bundle, its member price range is shown as the server wrote it;
  // otherwise the plain price is formatted here.
  render: (view) => {
    const { state, on } = view;
    return (
      <>
        <StoreHeader
          store={state.storeObject.data}
          onCoupons={on('gotoCouponList')}
          onStores={on('gotoStoreList')}
        />
        <SearchPill
          value={state.filters.data__name__icontains}
          placeholder="搜索店铺商品"
          onChange={on('handleSearch')}
        />
        <Catalogue
          state={state}
          onCategory={on('clickCategory')}
          onChildCategory={on('clickChildCategory')}
          onOrder={on('handleOrderBy')}
        >
          <PagedList
            view={view}
            row={({ uuid, data, _priceBundle: prices }: ProductRecord) => (
              <ProductRow image={data.image} name={data.name} onClick={on('clickItem', uuid)}>
                <Price>{prices ? prices.price_member_range_full : yuan(data.price)}</Price>
              </ProductRow>
            )}
          />
        </Catalogue>
      </>
    );
  },
});

/**
 * StoreHeader looks the label up directly by the store's state, so a new state needs an entry
 * here.
 */
const states = { open: '营业中', pause: '暂停营业', close: '已注销' };

interface HeaderProps {
  store: Store;
  onCoupons: Handler;
  onStores: Handler;
}

/**
 * The type is a linked record that may be absent, so its name is read optionally. Of the three
 * tags only the last is wrapped in a press area.
 */
function StoreHeader({ store, onCoupons, onStores }: HeaderProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.header}>
      <Picture source={qiniu(store.image, 'e,100,100')} style={s.logo} />
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {t(store.name)}
        </Txt>
        <View style={s.tags}>
          <Tag>{store.type_uuid__toone?.data.name}</Tag>
          <Tag>{DELIVERY[store.delivery_type]}</Tag>
          <Press onClick={onCoupons}>
            <Tag>去领券</Tag>
          </Press>
        </View>
      </View>
      <View style={s.end}>
        <Txt lines={1} style={s.state}>
          {t(states[store.state])}
        </Txt>
        <Button look="outlined" height={18} color="#666666" onClick={onStores}>
          更多店铺
        </Button>
      </View>
    </View>
  );
}

/**
 * A logo of 40 in a header of 50 leaves 5 above and below. The words take the free width, so a
 * long store name is cut and does not push the end column out.
 */
const useStyles = partStyles((pm) => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(8),
    height: pm(50),
    paddingHorizontal: pm(10),
    backgroundColor: theme.colors.card,
  },
  logo: { width: pm(40), height: pm(40), borderRadius: pm(4) },
  words: { flex: 1, gap: pm(5) },
  name: { fontSize: pm(12) },
  tags: { flexDirection: 'row', gap: pm(5) },
  end: { alignItems: 'flex-end', gap: pm(4) },
  state: { fontSize: pm(10) },
}));
