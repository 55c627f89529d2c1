/*
 * Lists stores under a search field and a strip of categories. The search text and the chosen
 * category live in state; changing either sets its field and names a list action, and the request
 * function given to pagedListActions reads both when it builds its query. Categories load
 * separately from the stores, so each part can appear without the other. Tapping a card opens the
 * store's page or, for some stores, directly its product shop.
 */
import { View } from 'react-native';

import { formatByTemplate, qiniu } from '@/api/filters';
import { SearchPill } from '@/blocks/shared/list/list-controls';
import { ListCard } from '@/blocks/shared/page/cards';
import { yuanShort } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, pullRefresh, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface CategoryChoice {
  /** Null for all stores. */
  uuid: string | null;
  name: string;
  /** Stored file key. */
  image?: string;
}

/**
 * Adds the category strip and the search filter to the fields that the shared paging actions work
 * with.
 */
interface State extends PagedListState<ServerRecord<Store>> {
  /** Null until it has come. */
  categoryTree: CategoryChoice[] | null;
  /** The uuid of the chosen category. */
  activeFirstCategory: string | null;
  /**
   * The whole object is spread into the request's filters, so any key added here is sent to the
   * server. The key is also spelled out in the path given to set in render and has to match it.
   */
  filters: { data__name__icontains: string };
}

/** With "全部", two rows of five. */
const MOST_CATEGORIES = 9;
/**
 * Shared by the status bar, the search field and the top of the category gradient, so the three
 * join without a seam.
 */
const GROUND = '#ffe3e4';

export const ScreenAppkelvorazelstorelist = defineScreen<State>()({
  type: '538551',
  navBar: { hiddenHeader: true, statusBarBackgroundColor: GROUND, systemBottomBarStyleType: 'translucent' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The paging fields come first and the page's own fields after them. In the request below,
      // the null of "全部" becomes undefined, so null is never passed on as a category. filters and
      // order_by stand after ...query and therefore win over fields of the same name in it.
      onCreateState: () => ({
        ...pagedListState(16),
        categoryTree: null,
        activeFirstCategory: null,
        filters: { data__name__icontains: '' },
      }),

      ...pagedListActions<State>()(({ query, filters, activeFirstCategory }) =>
        p.app.run('zelstore_web.list', {
          aggs: {},
          ...query,
          filters: { ...filters, data__category_uuid: activeFirstCategory ?? undefined },
          order_by: ['-data__is_recommend', 'data__order__float', '-id'],
        }),
      ),

      // The two run side by side, as neither needs the other's result.
      onShow: ({ dispatch }) => Promise.all([dispatch('reloadItems'), dispatch('loadCategorys')]),

      /** Brings the categories, too, if they have not come. */
      handlePullRefresh: pullRefresh('onShow', 150),

      loadCategorys: loadInto<State>()('categoryTree', async () => {
        const { objects } = await p.app.run('zelstore_category_admin.get_category_tree');
        // Keeps the first nine in the server's order: of twelve roots the last three are dropped,
        // and with "全部" the strip has ten entries.
        const roots = objects.slice(0, MOST_CATEGORIES);
        // "全部" has no image, which makes Categories draw the icon in its place. If the server has
        // no categories this entry is alone, the length is 1 and render leaves the strip out.
        return [{ uuid: null, name: '全部' }, ...roots.map(({ uuid, data }) => ({ uuid, ...data }))];
      }),

      /** Who sells products only has no need of a page beside their shop. */
      clickItem(_, { context: { eventData: store } }: Tap<ServerRecord<Store>>) {
        // join compares the whole list at once: ['zelprod'] gives 'zelprod' and matches,
        // ['zelprod', 'zelsvc'] gives 'zelprod,zelsvc' and does not. A store without features
        // gives undefined and goes to the detail page.
        const sellsOnlyProducts = store.data.features?.join() === 'zelprod';
        p.app.goToPappUrl(sellsOnlyProducts ? 'zelprod_storedetail' : 'zelstore_detail', {
          uuid: store.uuid,
        });
      },
    },
  }),

  render: (view) => {
    // view is kept whole because PagedList takes it as such. The test on categoryTree lets null
    // through, since undefined !== 1, so the strip holds its place during loading.
    const { state, on, set } = view;
    return (
      <>
        <SearchPill
          value={state.filters.data__name__icontains}
          placeholder="搜索商家名称"
          ground={GROUND}
          onChange={set('filters.data__name__icontains', 'searchSoon')}
        />
        {state.categoryTree?.length !== 1 && (
          <Categories
            categories={state.categoryTree}
            value={state.activeFirstCategory}
            onChange={set('activeFirstCategory', 'restart')}
          />
        )}
        <PagedList
          view={view}
          row={(store) => <StoreCard store={store.data} onClick={on('clickItem', store)} />}
        />
      </>
    );
  },
});

interface CategoriesProps {
  /** Their room is kept until they come. */
  categories: CategoryChoice[] | null;
  value: string | null;
  /**
   * Receives null when "全部" is tapped, which lifts the category filter.
   */
  onChange: (uuid: string | null) => void;
}

function Categories({ categories, value, onChange }: CategoriesProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={[s.categories, !categories && s.awaited]}>
      {categories?.map(({ uuid, name, image }) => {
        // Null equals null, so "全部" is marked at the start, when activeFirstCategory is still
        // null.
        const chosen = uuid === value;
        return (
          <Press key={uuid} style={s.category} onClick={() => onChange(uuid)}>
            <View style={[s.ring, chosen && s.chosenRing]}>
              {image ? (
                <Picture source={qiniu(image, 'e,120,120')} style={s.circle} />
              ) : (
                <View style={[s.circle, s.all]}>
                  <Icon name="category" size={pm(18)} color={theme.colors.accent} />
                </View>
              )}
            </View>
            <Txt lines={1} style={[s.categoryName, chosen && s.chosenName]}>
              {t(name)}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
}

function StoreCard({ store, onClick }: { store: Store; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  // A rating of 4.5 is shown as it is, 0 reads 暂无评分, and one that is not a number shows nothing.
  // The price line needs an amount above 0, so the default of 0 hides it for stores without one.
  const { rating, avg_price = 0 } = store;
  return (
    <ListCard style={s.card} onClick={onClick}>
      <View style={s.picture}>
        <Picture source={qiniu(store.image, 'e,200,200')} style={s.fill} />
        {store.state === 'pause' && <Txt style={s.paused}>{t('休息中')}</Txt>}
      </View>
      <View style={s.words}>
        <Txt lines={1} style={s.name}>
          {t(store.name)}
        </Txt>
        <View style={s.line}>
          <Icon name="star" filled size={pm(11)} color="#ff9900" />
          {typeof rating === 'number' && (
            <Txt lines={1} style={s.rating}>
              {t(rating > 0 ? rating : '暂无评分')}
            </Txt>
          )}
          {avg_price > 0 && (
            <Txt lines={1} style={s.quiet}>
              {formatByTemplate(t('人均 ¥${t1}/人'), { t1: yuanShort(avg_price) })}
            </Txt>
          )}
        </View>
        <Txt lines={1} style={s.quiet}>
          {[store.address, store.detail].join(' ')}
        </Txt>
      </View>
    </ListCard>
  );
}

/**
 * The awaited height equals two full rows, in pm units: a ring is 36 + 2 + 2 = 40, with gap 3 and
 * name 13 a category is 56, and 2 × 56 + 8 row gap + 15 padding = 135. Adjust it along with any of
 * these, or the list jumps when ten categories arrive. The ring has a transparent border even when
 * not chosen, so choosing one moves nothing.
 */
const useStyles = partStyles((pm) => ({
  categories: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: pm(8),
    paddingTop: pm(10),
    paddingBottom: pm(5),
    ...gradient('180deg', GROUND, theme.colors.page),
  },
  /** Two rows. */
  awaited: { height: pm(135) },
  category: { width: '20%', alignItems: 'center', gap: pm(3) },
  ring: { padding: pm(1), borderWidth: pm(1), borderColor: 'transparent', borderRadius: pm(20) },
  chosenRing: { borderColor: theme.colors.accent },
  circle: { width: pm(36), height: pm(36), borderRadius: pm(18) },
  all: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.card },
  categoryName: { maxWidth: pm(60), fontSize: pm(10), lineHeight: pm(13) },
  chosenName: { fontWeight: 'bold', color: theme.colors.accent },

  card: { flexDirection: 'row', gap: pm(10) },
  picture: { width: pm(70), height: pm(70), borderRadius: pm(5), overflow: 'hidden' },
  fill: { flex: 1 },
  paused: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    textAlign: 'center',
    fontSize: pm(10),
    lineHeight: pm(17),
    color: '#ffffff',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  words: { flex: 1, justifyContent: 'space-between', paddingVertical: pm(3) },
  name: { fontSize: pm(13), fontWeight: 'bold' },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(4) },
  rating: { marginRight: pm(6), fontSize: pm(11), color: '#ff9900' },
  quiet: { flexShrink: 1, fontSize: pm(11), color: theme.colors.quiet },
}));
