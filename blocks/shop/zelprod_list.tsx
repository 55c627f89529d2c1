/*
 * Lists the shop's products by category, order and typed name, with a way to search by picture
 * where the config allows it. `catalogue` supplies the category and sorting actions,
 * `pagedListActions` turns the state they leave into product requests, and both work on one shared
 * page state. `onShow` fixes the sequence: categories first, because they decide the filter, then
 * products and config together. The search field and the camera sit above the list and report
 * through `handleSearch` and `imageSearch`.
 */
import { ActivityIndicator } from 'react-native';

import { TolvaneUploadContainer } from '@/blocks/components/upload-container';
import { SearchPill } from '@/blocks/shared/list/list-controls';
import { Price, ProductRow } from '@/blocks/shared/product/products';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap, Typed } from '@/frame/types';
import type { ProductRecord, ShopConfig } from '@/records/product';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';

import { Catalogue, catalogue, catalogueState, type CatalogueState } from './catalogue';
import { loadShopConfig } from './shop-config';

interface State extends CatalogueState {
  config: ShopConfig | null;
  /** A picture to search by is on its way to the server. */
  uploading: boolean;
}

export const ScreenAppkelvorazelprodlist = defineScreen<State>()({
  // The product request spreads `filters` first and then sets the category over it: the uuid in
  // the filters if there is one, otherwise that of the active main category, otherwise null. The
  // order is kept as one text and split at the commas for the server.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...catalogueState(), config: null, uploading: false }),

      ...catalogue(p, () => p.app.run('zelprod_category_admin.get_category_tree')),

      ...pagedListActions<State>()(({ query, filters, activeFirstCategory, order_by_join }) =>
        p.app.run('zelprod_product_web.list', {
          ...query,
          filters: {
            ...filters,
            data__category_uuid: filters.data__category_uuid ?? activeFirstCategory?.uuid ?? null,
          },
          order_by: order_by_join.split(','),
        }),
      ),

      async onShow({ state, dispatch }) {
        // Must finish before the list is asked for, or the request would go out without its
        // category.
        const isNew = await dispatch('loadCategorys');
        // A new outcome starts again from the first page, otherwise the present list is reloaded.
        // Without a category tree no products are requested, and only the config is.
        const list = state.categoryTree && dispatch(isNew ? 'restart' : 'reloadItems');
        await Promise.all([list, dispatch('getConfig')]);
      },

      getConfig: loadInto<State>()('config', () => loadShopConfig(p)),

      async handleSearch({ commit, dispatch }, { data }: Typed) {
        // An emptied field becomes undefined, so no name filter remains. The text is stored at
        // each keystroke, while `searchSoon` holds the request back until typing pauses.
        commit('setState', { 'state.filters.data__name__icontains': data.detail.value || undefined });
        await dispatch('searchSoon');
      },

      /** The upload takes its time: who has gone on to another page stays there. */
      imageSearch(_, { data: image }: Tap<undefined, string>) {
        if (p.isFocused()) p.app.goToPappUrl('zelprod_imagesearch', { image });
      },
    },
  }),

  // The camera appears only once the config has come and allows it. During an upload the spinner
  // replaces the icon inside the same container, which stays mounted and so can still report its
  // end.
  render: (view) => {
    const { state, on, set, t, pm } = view;
    return (
      <>
        <SearchPill
          value={state.filters.data__name__icontains}
          placeholder="搜索分类下的商品"
          onChange={on('handleSearch')}
        >
          {state.config?.is_search_image && (
            <TolvaneUploadContainer
              provider="default"
              beforeModalBody="是否允许使用相机拍照上传图片？"
              accessibilityLabel={t('图片搜索')}
              onBusy={set('uploading')}
              onChange={on('imageSearch')}
            >
              {state.uploading ? (
                <ActivityIndicator size={pm(16)} color={theme.colors.quiet} />
              ) : (
                <Icon name="camera" size={pm(16)} color={theme.colors.quiet} />
              )}
            </TolvaneUploadContainer>
          )}
        </SearchPill>
        <Catalogue
          state={state}
          onCategory={on('clickCategory')}
          onChildCategory={on('clickChildCategory')}
          onOrder={on('handleOrderBy')}
        >
          <PagedList
            view={view}
            row={({ uuid, data, _priceBundle }: ProductRecord) => (
              <ProductRow
                image={data.image}
                name={data.name}
                note={labelled(t('技能值：'), data.exp)}
                onClick={on('clickItem', uuid)}
              >
                <Price before={data.compare_price}>{_priceBundle?.price_member_range_full}</Price>
              </ProductRow>
            )}
          />
        </Catalogue>
      </>
    );
  },
});
