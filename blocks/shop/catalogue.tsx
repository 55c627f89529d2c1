import type { ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';

import { CategoryColumn } from '@/blocks/shared/list/list-controls';
import { SORT_KEYS } from '@/blocks/shared/product/products';
import { defineActions } from '@/frame/define-store';
import { pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList, type ListEvent } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';
import type { CategoryNode, ProductRecord } from '@/records/product';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/** Products by category: the first level stands beside the list, what is below the active one above it. */
export interface CatalogueState extends PagedListState<ProductRecord> {
  categoryTree: CategoryNode[];
  activeFirstCategory: CategoryNode | null;
  filters: {
    /** A child of the active category; null for all of it. */
    data__category_uuid: string | null;
    /** Part of a name. */
    data__name__icontains?: string;
    data__price__lte: null;
    data__price__gte: null;
    data__lang: null;
  };
  /** One of the `SORT_KEYS`. */
  order_by_join: string;
}

export const catalogueState = (): CatalogueState => ({
  ...pagedListState(16),
  categoryTree: [],
  activeFirstCategory: null,
  filters: { data__category_uuid: null, data__price__lte: null, data__price__gte: null, data__lang: null },
  order_by_join: SORT_KEYS[0].id,
});

/** The actions of a catalogue, beside those of its `pagedListActions`. */
export const catalogue = (p: ZovurVuqProxy, loadTree: () => Promise<{ objects: CategoryNode[] }>) => {
  /** The category that a link asks for counts once: afterwards the member may choose another. */
  let followed: object | undefined;
  return defineActions<CatalogueState>()({
    /** Tells whether it has chosen a category. */
    async loadCategorys({ state, commit }) {
      const { query } = p;
      const wanted = query === followed ? undefined : query.category_uuid;
      const before = state.activeFirstCategory;
      if (before && !wanted) return false;
      const { objects: tree } = await loadTree();
      followed = query;
      // The member has chosen one meanwhile.
      if (state.activeFirstCategory !== before) return false;
      const active = tree.find(({ uuid }) => uuid === wanted) ?? tree[0] ?? null;
      commit('setState', {
        'state.categoryTree': tree,
        'state.activeFirstCategory': active,
        ...(wanted && { 'state.filters.data__category_uuid': null }),
      });
      return Boolean(wanted || active);
    },

    async clickCategory({ state, commit, dispatch }, { data: chosen }: Tap<undefined, string>) {
      commit('setState', {
        'state.activeFirstCategory': state.categoryTree.find(({ uuid }) => uuid === chosen)!,
        'state.filters.data__category_uuid': null,
      });
      await dispatch('restart');
    },

    async clickChildCategory({ commit, dispatch }, { context }: Tap<string | null>) {
      commit('setState', { 'state.filters.data__category_uuid': context.eventData });
      await dispatch('restart');
    },

    async handleOrderBy({ commit, dispatch }, { context }: Tap<string>) {
      commit('setState', { 'state.order_by_join': context.eventData });
      await dispatch('restart');
    },

    clickItem: (_, { context }: Tap<string>) =>
      p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),
  });
};

interface Props {
  view: {
    state: CatalogueState;
    on: ((action: ListEvent) => Handler) &
      ((action: 'clickCategory') => (uuid: string) => void) &
      ((action: 'clickChildCategory', uuid: string | null) => Handler) &
      ((action: 'handleOrderBy', key: string) => Handler);
  };
  row: (product: ProductRecord) => ReactNode;
}

export function Catalogue({ view, row }: Props) {
  const { state, on } = view;
  const { activeFirstCategory: active, filters } = state;
  return (
    <View style={{ flex: 1, flexDirection: 'row', backgroundColor: theme.colors.card }}>
      <CategoryColumn
        categories={state.categoryTree}
        value={active?.uuid}
        repeatable
        width={70}
        color="#f8f8f8"
        onChange={on('clickCategory')}
      />
      <View style={{ flex: 1 }}>
        {active && (
          <Chips
            categories={active.nodes}
            value={filters.data__category_uuid}
            onClick={(uuid) => on('clickChildCategory', uuid)}
          />
        )}
        <SortBar value={state.order_by_join} onClick={(key) => on('handleOrderBy', key)} />
        <PagedList view={view} row={row} />
      </View>
    </View>
  );
}

interface ChipsProps {
  categories: CategoryNode[];
  value: string | null;
  onClick: (uuid: string | null) => Handler;
}

function Chips({ categories, value, onClick }: ChipsProps) {
  const { pm, t } = usePage();
  const bar: ViewStyle = { alignItems: 'center', gap: pm(6), paddingHorizontal: pm(10) };
  const chip: ViewStyle = {
    maxWidth: pm(100),
    paddingHorizontal: pm(10),
    paddingVertical: pm(4),
    borderRadius: pm(10),
    backgroundColor: '#f8f8f8',
  };
  return (
    <Scroll horizontal style={{ flexGrow: 0, height: pm(34) }} contentStyle={bar}>
      {[{ uuid: null, data: { name: '全部' } }, ...categories].map(({ uuid, data }) => (
        <Press key={uuid} style={chip} onClick={onClick(uuid)}>
          <Txt lines={1} style={[{ fontSize: pm(10) }, uuid === value && { color: theme.colors.accent }]}>
            {t(data.name)}
          </Txt>
        </Press>
      ))}
    </Scroll>
  );
}

function SortBar({ value, onClick }: { value: string; onClick: (key: string) => Handler }) {
  const { pm, t } = usePage();
  const bar: ViewStyle = { flexDirection: 'row', height: pm(24), gap: pm(14), paddingHorizontal: pm(10) };
  const text: TextStyle = { fontSize: pm(10), lineHeight: pm(24) };
  return (
    <View style={bar}>
      {SORT_KEYS.map(({ id, name }, index) => (
        <Press key={id} style={index === 0 && { flex: 1 }} onClick={onClick(id)}>
          <Txt lines={1} style={[text, id === value && { color: theme.colors.accent }]}>
            {t(name)}
          </Txt>
        </Press>
      ))}
    </View>
  );
}
