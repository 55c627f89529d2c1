/*
 * Lists products that resemble a picture. `onLoad` puts the picture's file key into the state; the
 * first list request after each showing sends it to the image search, and the scored hits stay in
 * the factory's closure for the pages that follow. Product records are then fetched by uuid,
 * either sorted and paged by the server or cut into pages and ranked here by score. An order
 * tapped in `Header` restarts the list over the same hits, without a new picture search.
 */
import { StyleSheet, Text, View } from 'react-native';

import { qiniu } from '@/api/filters';
import { IconButton } from '@/blocks/shared/page/button';
import { Price, ProductCard } from '@/blocks/shared/product/products';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { pagedListActions, pagedListState, wholeList, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import { decoded } from '@/network/urls';
import type { PictureHit, ProductRecord } from '@/records/product';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

import { SORT_KEYS } from './catalogue';

interface State extends PagedListState<ProductRecord> {
  /** Stored file key of the picture. */
  image: string;
  /** Sort keys for the server; without one, the most alike products come first. */
  order_by: string[];
}

/** Shows what the page does when it is opened without a picture. */
const SAMPLE = 'sample/products/品茗杯.png';

/**
 * The leading comma skips the first sort key; the page's own entry takes its place in `orders` and
 * stands for the order by likeness.
 */
const [, CHEAPEST, DEAREST] = SORT_KEYS;
const orders = [{ id: '', name: '综合' }, CHEAPEST, DEAREST];

export const ScreenAppkelvorazelprodimagesearch = defineScreen<State>()({
  type: '538467',
  navBar: null,

  workflowStoreOptionsFactory: (p) => {
    /** The most alike first. Some of these products may be gone. */
    let hits: PictureHit[] = [];
    // Kept apart from `hits`, because an empty list cannot tell a search that found nothing from
    // one that has not run.
    let isSearched = false;

    // A refused reply leaves `hits` as they were and still counts as searched, so paging or
    // tapping an order does not repeat it. If `run` throws, the flag stays false and the next load
    // searches again.
    async function search(image: string) {
      const reply = await p.app.run('zelbaidu_product_image.search', { image });
      if (!refused(p, reply, '操作错误(action96)')) hits = reply.object?.result ?? [];
      isSearched = true;
    }

    return {
      actions: {
        onCreateState: () => ({ ...pagedListState(16), image: '', order_by: [] }),

        // Has to fill `image` before `onShow` starts the list, since the search takes the picture
        // from the state. A missing or empty query value falls back to the sample.
        onLoad({ commit }) {
          // It may come encoded once more.
          commit('setState', { 'state.image': decoded(p.query.image || SAMPLE) });
        },

        ...pagedListActions<State>()(async ({ query, image, order_by }) => {
          // Awaited first, because everything below reads the `hits` that it fills.
          if (!isSearched) await search(image);
          if (!hits.length) return wholeList([]);
          const uuids = hits.map(({ brief }) => brief);
          // Takes only the limit from the query. The offset comes from the caller, as the two
          // orders below count it differently.
          const list = (kwargs: { offset: number; filters: { uuid__in: string[] } }) =>
            p.app.run('zelprod_product_web.list', { aggs: {}, limit: query.limit, ...kwargs, order_by });
          // Here the server sorts, so it needs all uuids and the real offset. The test uses
          // `join()` and not the length, because splitting an empty key gives a list of one empty
          // string, which has length 1 but still means no order.
          if (order_by.join()) return list({ offset: query.offset, filters: { uuid__in: uuids } });

          // The server does not know this order: it is asked for the products of one page.
          const end = query.offset + query.limit;
          // With 40 hits, a limit of 16 and an offset of 32, `end` is 48 and the slice holds the
          // last 8. The request starts at 0 because the filter is already cut to the page.
          const page = await list({ offset: 0, filters: { uuid__in: uuids.slice(query.offset, end) } });
          const rank = ({ uuid }: ProductRecord) => hits.find(({ brief }) => brief === uuid)?.score ?? 0;
          // `toSorted` is stable, so equal scores keep the server's order. Total and end are
          // counted in hits, not in the products returned: a page that comes back short because
          // some are gone does not end the list early.
          return {
            objects: page.objects.toSorted((a, b) => rank(b) - rank(a)),
            meta: { offset: query.offset, total_count: hits.length },
            reachBottom: end >= hits.length,
          };
        }),

        // Clearing the flag makes the reload search anew on each showing, also on the way back
        // from a product.
        onShow({ dispatch }) {
          isSearched = false;
          return dispatch('reloadItems');
        },

        async handleOrderBy({ commit, dispatch }, { context }: Tap<string>) {
          // The key 'data__price__int,-id' becomes two entries; `render` joins them again, and
          // `Header` finds the chosen order by comparing that text with the ids.
          commit('setState', { 'state.order_by': context.eventData.split(',') });
          await dispatch('restart');
        },

        clickItem: (_, { context }: Tap<string>) =>
          p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),

        goBack: () => p.navigateBack(),
      },
    };
  },

  render: (view) => {
    const { state, on } = view;
    return (
      <>
        <Header
          image={state.image}
          order={state.order_by.join()}
          onOrder={(key) => on('handleOrderBy', key)}
          onBack={on('goBack')}
        />
        <PagedList
          view={view}
          row={({ uuid, data, _priceBundle }: ProductRecord) => (
            <ProductCard image={data.image} name={data.name} onClick={on('clickItem', uuid)}>
              <Price>{_priceBundle?.price_member_range_full}</Price>
            </ProductCard>
          )}
        />
      </>
    );
  },
});

interface HeaderProps {
  /** Stored file key. */
  image: string;
  /**
   * The sort keys joined by commas, in the form of the ids in `orders`.
   */
  order: string;
  /**
   * Called while rendering, once per order, to make its handler; the order changes only when that
   * handler runs.
   */
  onOrder: (key: string) => Handler;
  onBack: Handler;
}

/** The picture that was searched for, and the orders in which its finds can stand. */
function Header({ image, order, onOrder, onBack }: HeaderProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.header}>
      <Picture source={qiniu(image, 'e,960,420')} style={StyleSheet.absoluteFill} />
      <View style={s.veil} />
      <View style={s.line}>
        <View>
          <Picture source={qiniu(image, 'e,120,120')} style={s.thumbnail} />
          <View style={s.pointer} />
        </View>
        <IconButton icon="close" label="返回" size={18} color="#ffffff" onClick={onBack} />
      </View>
      <View style={s.panel}>
        <Text allowFontScaling={false} numberOfLines={1} style={s.title}>
          {t('找相似')}
        </Text>
        {orders.map(({ id, name }) => (
          <Press key={id} onClick={onOrder(id)}>
            <Txt lines={1} style={[s.order, id === order && s.chosen]}>
              {t(name)}
            </Txt>
          </Press>
        ))}
      </View>
    </View>
  );
}

/**
 * `header` pushes its content to the bottom, over the picture and the veil, which fill it and are
 * drawn first. `pointer` has no size of its own: its borders form a triangle pm(10) wide and pm(8)
 * high, pointing up, in the colour of the panel it stands on.
 */
const useStyles = partStyles((pm) => ({
  header: { height: pm(140), justifyContent: 'flex-end', backgroundColor: '#c3c3c3' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#000000b2' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: pm(15),
  },
  thumbnail: {
    width: pm(42),
    height: pm(42),
    borderWidth: pm(2),
    borderColor: '#ffffff',
    borderRadius: pm(5),
  },
  /** From the picture to what is like it. */
  pointer: {
    alignSelf: 'center',
    borderLeftWidth: pm(5),
    borderRightWidth: pm(5),
    borderBottomWidth: pm(8),
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: theme.colors.card,
  },
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    height: pm(36),
    paddingHorizontal: pm(15),
    borderTopLeftRadius: pm(10),
    borderTopRightRadius: pm(10),
    backgroundColor: theme.colors.card,
  },
  title: { flex: 1, fontSize: pm(14), fontWeight: 'bold', color: theme.colors.text },
  order: { fontSize: pm(12), lineHeight: pm(30) },
  chosen: { color: theme.colors.accent },
}));
