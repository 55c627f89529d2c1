/*
 * Holds the state, actions and frame of a product list that is narrowed by category and sorted.
 * `loadCategorys` fetches the tree and picks the active first-level category; the tap handlers
 * then commit a new category, child or order and dispatch `restart`, which the store must provide
 * beside these actions. `Catalogue` draws the column, the chips and the sort bar from the same
 * state and reports taps through its callbacks, while the list itself is passed in as children.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { CategoryColumn } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { defineActions } from '@/frame/define-store';
import { pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { CategoryNode } from '@/records/category';
import type { ProductRecord } from '@/records/product';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';
import { theme } from '@/toolkit/theme';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/** The orders that a list of products can be put in, by the keys that the server sorts by. */
export const SORT_KEYS = [
  { id: 'data__order__float,-id', name: '最新产品' },
  { id: 'data__price__int,-id', name: '低价优先' },
  { id: '-data__price__int,-id', name: '高价优先' },
] as const;

/** Products by category: the first level stands beside the list, what is below the active one above it. */
export interface CatalogueState extends PagedListState<ProductRecord> {
  /** Null until it has come. */
  categoryTree: CategoryNode[] | null;
  /**
   * Null before the tree has come, and also when the tree is empty.
   */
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

/**
 * Starts with no child category chosen, which means the whole of the active one, and with the
 * first of the `SORT_KEYS`.
 */
export const catalogueState = (): CatalogueState => ({
  ...pagedListState(16),
  categoryTree: null,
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
      // Links are told apart by the identity of the query object, not by its contents. The first
      // call with a link to B loads the tree and chooses B; a second call with the same object
      // finds nothing wanted and returns false without loading.
      const wanted = query === followed ? undefined : query.category_uuid;
      const before = state.activeFirstCategory;
      if (before && !wanted) return false;
      const { objects: tree } = await loadTree();
      // Set only after the tree has come, so a failed load leaves the link to be followed at the
      // next try. It takes the query read at the start: a link that arrives during the load still
      // counts as new.
      followed = query;
      // The member has chosen one meanwhile.
      if (state.activeFirstCategory !== before) return false;
      // Only the first level is searched. An unknown category falls back to the first one, and an
      // empty tree gives null.
      const active = tree.find(({ uuid }) => uuid === wanted) ?? tree[0] ?? null;
      // A followed link also clears the child category, since the old one may belong to another
      // parent.
      commit('setState', {
        'state.categoryTree': tree,
        'state.activeFirstCategory': active,
        ...(wanted && { 'state.filters.data__category_uuid': null }),
      });
      return Boolean(wanted || active);
    },

    async clickCategory({ state, commit, dispatch }, { data: chosen }: Tap<undefined, string>) {
      // The `!` rests on the chosen id coming from the column, which is drawn from this very tree.
      commit('setState', {
        'state.activeFirstCategory': state.categoryTree!.find(({ uuid }) => uuid === chosen)!,
        'state.filters.data__category_uuid': null,
      });
      // The commit has to come first, so that the list starts again with the new filters.
      await dispatch('restart');
    },

    // Null comes from the "全部" chip and widens the list to the whole active category again.
    async clickChildCategory({ commit, dispatch }, { data: chosen }: Tap<undefined, string | null>) {
      commit('setState', { 'state.filters.data__category_uuid': chosen });
      await dispatch('restart');
    },

    async handleOrderBy({ commit, dispatch }, { data: key }: Tap<undefined, string>) {
      commit('setState', { 'state.order_by_join': key });
      await dispatch('restart');
    },

    clickItem: (_, { context }: Tap<string>) =>
      p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),
  });
};

interface Props {
  state: CatalogueState;
  onCategory: (uuid: string) => void;
  onChildCategory: (uuid: string | null) => void;
  onOrder: (key: string) => void;
  /** The list. */
  children: ReactNode;
}

/** The categories around the list of their products. */
export function Catalogue({ state, onCategory, onChildCategory, onOrder, children }: Props) {
  // The styles are asked for before the early return below, because React needs the same hooks in
  // the same order at each drawing.
  const s = useStyles();
  const { categoryTree, activeFirstCategory: active, filters, order_by_join } = state;
  if (!categoryTree) return <NotLoaded />;
  // An empty tree drops the column and the chips but keeps the sort bar and the list. The key on
  // the chips gives each first-level category a fresh bar, so nothing the bar holds is carried
  // over.
  return (
    <View style={s.catalogue}>
      {categoryTree.length > 0 && (
        <CategoryColumn
          categories={categoryTree}
          value={active?.uuid}
          repeatable
          width={70}
          ground="#f8f8f8"
          onChange={onCategory}
        />
      )}
      <View style={s.list}>
        {active && (
          <Tabs
            key={active.uuid}
            look="chips"
            repeatable
            tabs={[ALL, ...active.nodes.map(({ uuid, data }) => ({ id: uuid, name: data.name }))]}
            value={filters.data__category_uuid}
            onChange={onChildCategory}
          />
        )}
        <SortBar value={order_by_join} onChange={onOrder} />
        {children}
      </View>
    </View>
  );
}

/**
 * Its id is null like the unset filter, so this chip is the marked one until a child is chosen.
 */
const ALL = { id: null, name: '全部' };

/**
 * The first order takes all the spare width, which moves the others to the right end.
 */
function SortBar({ value, onChange }: { value: string; onChange: (key: string) => void }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.bar}>
      {SORT_KEYS.map(({ id, name }, index) => (
        <Press key={id} style={index === 0 && s.first} onClick={() => onChange(id)}>
          <Txt lines={1} style={[s.text, id === value && s.chosen]}>
            {t(name)}
          </Txt>
        </Press>
      ))}
    </View>
  );
}

const useStyles = partStyles((pm) => ({
  catalogue: { flex: 1, flexDirection: 'row', backgroundColor: theme.colors.card },
  list: { flex: 1 },
  bar: { flexDirection: 'row', height: pm(24), gap: pm(14), paddingHorizontal: pm(10) },
  first: { flex: 1 },
  text: { fontSize: pm(10), lineHeight: pm(24) },
  chosen: { color: theme.colors.accent },
}));
