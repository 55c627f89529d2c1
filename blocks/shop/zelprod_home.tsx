/*
 * Shows the front of the shop: a header with three ways out, and a two-column product list headed
 * by the banner and the shortcuts. `onShow` drives the loading: it asks for the banner while there
 * is none, and for products when the list is outdated or another member is looking. Both results
 * land in the page state, from which `render` feeds `PagedList` and `Entrance`. Taps on the header
 * and on products only navigate, so a return to the page goes through `onShow` again.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { SearchLink } from '@/blocks/shared/list/list-controls';
import { IconButton } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { EntryGrid, type Tile } from '@/blocks/shared/page/entries';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { ProductRecord } from '@/records/product';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Swiper } from '@/toolkit/views/swiper';
import { Txt } from '@/toolkit/views/text';

import { loadShopConfig } from './shop-config';

interface State extends PagedListState<ProductRecord> {
  /** Of the banner; null until they have come. */
  images: MediaEntry[] | null;
}

/**
 * Five entries for the five columns that `Entrance` asks of its grid; keep the two numbers in
 * step.
 */
const shortcuts: Tile[] = [
  { label: '商城购物', icon: 'bag', page: 'zelprod_list' },
  { label: '积分商城', icon: 'coins', page: 'zelcred_list' },
  { label: '店铺列表', icon: 'store', page: 'zelstore_list' },
  { label: '笔记社区', icon: 'edit', page: 'zelnote_noteslist' },
  { label: '文章资讯', icon: 'document', page: 'zelnote_articleslist' },
];

export const ScreenAppkelvorazelprodhome = defineScreen<State>()({
  type: '538457',
  navBar: {
    theme: 'dark',
    headerBackgroundColor: theme.colors.accent,
    systemBottomBarStyleType: 'translucent',
  },

  // `viewer` lives in this closure and not in the state, as nothing drawn depends on it.
  workflowStoreOptionsFactory: (p) => {
    /** Site-user id of whoever the prices were loaded for. */
    let viewer: number | undefined;
    return {
      actions: {
        // Sixteen products to a page make eight full rows of two. For `images`, null means not
        // loaded yet, while an empty list means that the shop has no banner.
        onCreateState: () => ({ ...pagedListState(16), images: null }),

        ...pagedListActions<State>()(({ query }) =>
          p.app.run('zelprod_product_web.list', { ...query, filters: {}, order_by: [] }),
        ),

        /** All loads once: whoever comes back finds the page as it was left, or a member's prices after signing in. */
        async onShow({ state, dispatch }) {
          // An id of undefined equals the initial `viewer`; in that case only `outdated` can cause
          // the products to load.
          const member = p.getLoginSiteuserId();
          const isSettled = !state.outdated && member === viewer;
          // Noted before anything is awaited, so that a second showing during the load does not
          // take the same member for a new one.
          viewer = member;
          // Banner and products load side by side; a part that is not needed contributes `false`,
          // which `Promise.all` accepts as a finished value. An empty banner list is truthy, so a
          // shop without pictures is not asked again.
          await Promise.all([!state.images && dispatch('loadImages'), !isSettled && dispatch('reloadItems')]);
        },

        loadImages: loadInto<State>()('images', async () => (await loadShopConfig(p)).vuqapp_images ?? []),

        gotoList: () => p.app.goToPappUrl('zelprod_list'),
        gotoSearch: () => p.app.goToPappUrl('zelprod_search'),
        gotoCenter: () => p.app.goToPappUrl('zelaccount_center'),
        // The uuid that `render` bound with `on('clickItem', uuid)` arrives as `eventData`.
        clickItem: (_, { context }: Tap<string>) =>
          p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),
      },
    };
  },

  // The header has the accent colour of the navigation bar, and the banner's gradient starts with
  // it, so the three run into one another without an edge.
  createStyles: (pm) => ({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: pm(12),
      paddingHorizontal: pm(12),
      paddingBottom: pm(8),
      backgroundColor: theme.colors.accent,
    },
  }),

  render: (view) => {
    const { state, on, s } = view;
    return (
      <>
        <View style={s.header}>
          <IconButton icon="category" label="产品列表" size={20} color="#ffffff" onClick={on('gotoList')} />
          <SearchLink text="搜索关键词" onClick={on('gotoSearch')} />
          <IconButton icon="user" label="个人中心" size={20} color="#ffffff" onClick={on('gotoCenter')} />
        </View>
        <PagedList
          view={view}
          columns={2}
          empty=""
          header={<Entrance images={state.images} />}
          row={({ uuid, data, _priceBundle }: ProductRecord, index) => (
            <ProductTile
              image={data.image}
              name={data.name}
              price={_priceBundle?.price_member_range_full}
              isLeft={index % 2 === 0}
              onClick={on('clickItem', uuid)}
            />
          )}
        />
      </>
    );
  },
});

/** The banner and the ways into the shop. */
function Entrance({ images }: Pick<State, 'images'>) {
  const s = useStyles();
  // The banner box is drawn in every case. While `images` is null it is held at pm(120), the
  // height of the slides, so the shortcuts do not jump when pictures arrive. An empty list lets it
  // shrink to its minimum of pm(60).
  return (
    <>
      <View style={[s.banner, !images && s.awaited]}>
        {images && images.length > 0 && (
          <Swiper
            data={images}
            autoplayDelay={3}
            loop
            style={s.slides}
            renderItem={({ value }) => (
              <Picture key={value} source={qiniu(value, 'e,600,240')} style={s.slide} />
            )}
          />
        )}
      </View>
      <View style={s.shortcuts}>
        <EntryGrid columns={5} height={75} entries={shortcuts} />
      </View>
    </>
  );
}

interface TileProps {
  image: string | null;
  name: string;
  /**
   * Text ready to show; undefined when the record has no price bundle, and the price line then
   * stays blank.
   */
  price?: string;
  /** Of the two in a row. */
  isLeft: boolean;
  onClick: Handler;
}

/**
 * The side decides the margins, since the two tiles of a row are not mirrored by the list itself:
 * `render` calls index 0 left, 1 right, 2 left again.
 */
function ProductTile({ image, name, price, isLeft, onClick }: TileProps) {
  const s = useStyles();
  return (
    <Card style={[s.tile, isLeft ? s.left : s.right]} onClick={onClick}>
      <Picture source={qiniu(image, 'e,300,300')} style={s.picture} />
      <Txt lines={1} style={s.name}>
        {name}
      </Txt>
      <Txt style={s.price}>{price}</Txt>
    </Card>
  );
}

/**
 * Shared by `Entrance` and `ProductTile`. A left tile has pm(10) outside and pm(5) inside, a right
 * one the reverse, so the gap between them, 5 + 5, equals the distance to the page edge. The
 * aspect ratio keeps a tile's picture square whatever its width.
 */
const useStyles = partStyles((pm) => ({
  banner: { minHeight: pm(60), ...gradient('180deg', theme.colors.accent, theme.colors.page) },
  awaited: { height: pm(120) },
  slides: { height: pm(120) },
  slide: { width: pm(300), height: pm(120), alignSelf: 'center', borderRadius: pm(theme.radius) },
  shortcuts: { paddingHorizontal: pm(5) },

  tile: { marginBottom: pm(10), overflow: 'hidden' },
  left: { marginLeft: pm(10), marginRight: pm(5) },
  right: { marginLeft: pm(5), marginRight: pm(10) },
  picture: { width: '100%', aspectRatio: 1 },
  name: { marginTop: pm(6), paddingHorizontal: pm(8), fontSize: pm(12) },
  price: {
    marginTop: pm(3),
    marginBottom: pm(8),
    paddingHorizontal: pm(8),
    fontSize: pm(12),
    fontWeight: 'bold',
    color: theme.colors.accent,
  },
}));
