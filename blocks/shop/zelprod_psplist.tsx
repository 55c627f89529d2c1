/*
 * Shows a paged list of products under a row of category tabs and opens the detail page of the one
 * that is tapped. Each show asks for the products and for the category tree at the same time, and
 * neither waits for the other. The chosen tab is kept inside the filters object that goes out with
 * the list request, so a change of tab has to be followed by a restart of the list.
 */
import { View } from 'react-native';

import { ScrollTabs } from '@/blocks/components/scroll-tabs';
import { Price, ProductCard } from '@/blocks/shared/product/products';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, pullRefresh, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { ProductRecord } from '@/records/product';
import { theme } from '@/toolkit/theme';
import { Icon } from '@/toolkit/views/icon';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<ProductRecord> {
  /**
   * The entry with the null id stands for all categories. It matches the null that filters starts
   * with, so it is the selected tab until another is chosen.
   */
  categoryTree: { id: string | null; name: string }[];
  /**
   * Goes to the server as it stands, so a field added here becomes part of the query.
   */
  filters: { data__category_uuid: string | null; data__is_pshop: true };
}

export const ScreenAppkelvorazelprodpsplist = defineScreen<State>()({
  navBar: { systemBottomBarStyleType: 'translucent' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        ...pagedListState(16),
        categoryTree: [],
        filters: { data__category_uuid: null, data__is_pshop: true },
      }),

      ...pagedListActions<State>()(({ query, filters }) =>
        p.app.run('zelprod_product_web.list', { ...query, filters, order_by: [] }),
      ),

      // Pulling down runs this action too, so whatever is added here also happens on a refresh.
      onShow: ({ dispatch }) => Promise.all([dispatch('reloadItems'), dispatch('loadCategorys')]),

      /** Brings the categories, too, if they have not come. */
      handlePullRefresh: pullRefresh('onShow', 150),

      loadCategorys: loadInto<State>()('categoryTree', async () => {
        // The tab for all categories is put in front only when the tree comes: a tree of three
        // gives four tabs, and until then the row has none.
        const { objects } = await p.app.run('zelprod_category_admin.get_category_tree');
        return [
          { id: null, name: '全部' },
          ...objects.map(({ uuid, data }) => ({ id: uuid, name: data.name })),
        ];
      }),

      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),
    },
  }),

  createStyles: (pm) => ({
    tip: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: pm(5),
      height: pm(30),
      backgroundColor: '#fff3f4',
    },
    tipText: { fontSize: pm(10), color: theme.colors.accent },
    tabs: { backgroundColor: theme.colors.card },
    before: { fontSize: pm(10), color: theme.colors.quiet },
  }),

  // The large figure is the commission, and the product's own price stands below it in the quiet
  // colour.
  render: (view) => {
    const { state, on, set, s, t, pm } = view;
    return (
      <>
        <View style={s.tip}>
          <Icon name="info" size={pm(12)} color={theme.colors.accent} />
          <Txt lines={1} style={s.tipText}>
            {t('提示：请选择产品点击打开详情页分享给其他用户')}
          </Txt>
        </View>
        <View style={s.tabs}>
          <ScrollTabs
            tabs={state.categoryTree.map(({ id, name }) => ({ id, name: t(name) }))}
            value={state.filters.data__category_uuid}
            color={theme.colors.accent}
            lineColor={theme.colors.accent}
            onChange={set('filters.data__category_uuid', 'restart')}
          />
        </View>
        <PagedList
          view={view}
          row={({ uuid, data }: ProductRecord) => (
            <ProductCard image={data.image} name={data.name} onClick={on('clickItem', uuid)}>
              <Price>{`${t('佣金')} ${yuan(data._pshop_money)}`}</Price>
              <Txt style={s.before}>{`${t('原价')} ${yuan(data.price)}`}</Txt>
            </ProductCard>
          )}
        />
      </>
    );
  },
});
