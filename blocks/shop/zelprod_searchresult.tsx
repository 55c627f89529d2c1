/*
 * Lists the products whose name contains the word that came with the link. The word is put into
 * the state when the page loads and goes out as a filter with the list requests. It cannot be
 * edited here: the cross on the word and the cancel button both lead back to the page before. Each
 * product found is drawn by FoundProduct, which gets one handler that opens the detail page.
 */
import { View } from 'react-native';

import { qiniu } from '@/api/filters';
import { IconButton } from '@/blocks/shared/page/button';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import { decoded } from '@/network/urls';
import type { ProductRecord } from '@/records/product';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<ProductRecord> {
  /**
   * Has to be set before the first list request, which filters by it. That is why onLoad commits
   * it without waiting for anything.
   */
  searchWord: string;
}

export const ScreenAppkelvorazelprodsearchresult = defineScreen<State>()({
  type: '538466',
  navBar: { headerBackgroundColor: '#f8f8f8' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Ten products make a page, so the first request carries limit 10 and offset 0.
      onCreateState: () => ({ ...pagedListState(10), searchWord: '' }),

      // A missing or empty query falls back to a fixed word, so the name filter does not go out
      // empty. The fallback is chosen before decoding; a query that arrives as "%41" is searched
      // for as "A".
      onLoad({ commit }) {
        // It may come encoded once more.
        commit('setState', { 'state.searchWord': decoded(p.query.query || '测试') });
      },

      ...pagedListActions<State>()(({ query, searchWord }) =>
        p.app.run('zelprod_product_web.list', {
          ...query,
          filters: { data__name__icontains: searchWord },
          order_by: [],
        }),
      ),

      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData }),

      // Shared by the cross and the cancel button, so a change here alters both.
      goBack: () => p.navigateBack(),
    },
  }),

  // The word is held to a width of 100 and to one line inside a capsule 254 wide, so a long word
  // is cut short and the cross beside it stays within reach.
  createStyles: (pm) => ({
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginHorizontal: pm(10),
    },
    capsule: {
      flexDirection: 'row',
      alignItems: 'center',
      width: pm(254),
      height: pm(30),
      paddingHorizontal: pm(8),
      borderRadius: pm(15),
      borderWidth: pm(1),
      borderColor: theme.colors.accent,
      backgroundColor: theme.colors.card,
    },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: pm(5),
      paddingHorizontal: pm(8),
      borderRadius: pm(10),
      backgroundColor: '#f2f2f2',
    },
    word: { maxWidth: pm(100), fontSize: pm(11), lineHeight: pm(20) },
    cancel: { width: pm(46), height: pm(26), alignItems: 'center', justifyContent: 'center' },
    cancelText: { fontSize: pm(12) },
    count: { paddingHorizontal: pm(15), paddingVertical: pm(8), fontSize: pm(11), color: theme.colors.quiet },
    number: { color: theme.colors.accent, fontSize: pm(14) },
    panel: {
      flex: 1,
      overflow: 'hidden',
      borderTopLeftRadius: pm(15),
      borderTopRightRadius: pm(15),
      backgroundColor: theme.colors.card,
    },
  }),

  // The count is left out while the state is marked outdated, since total_count need not belong to
  // the current word then. The list gets the whole view, not just the items, and the row function
  // adds only how one product looks.
  render: (view) => {
    const { state, on, s, t } = view;
    return (
      <>
        <View style={s.strip}>
          <View style={s.capsule}>
            <View style={s.chip}>
              <Txt lines={1} style={s.word}>
                {t(state.searchWord)}
              </Txt>
              <IconButton icon="close" label="清除" size={10} onClick={on('goBack')} />
            </View>
          </View>
          <Press style={s.cancel} onClick={on('goBack')}>
            <Txt style={s.cancelText}>{t('取消')}</Txt>
          </Press>
        </View>
        {!state.outdated && (
          <Txt style={s.count}>
            {t('共搜索到')} <Txt style={s.number}>{state.total_count}</Txt> {t('款商品')}
          </Txt>
        )}
        <View style={s.panel}>
          <PagedList
            view={view}
            empty="暂无产品"
            row={({ uuid, data }: ProductRecord) => (
              <FoundProduct product={data} onClick={on('clickItem', uuid)} />
            )}
          />
        </View>
      </>
    );
  },
});

/**
 * Draws one product that was found. The name and the line with the price and the cart are separate
 * press areas with the same handler, so the cart opens the detail page like the name does and puts
 * nothing into a cart. The picture and the sales line do not react to a tap.
 */
function FoundProduct({ product, onClick }: { product: ProductRecord['data']; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.row}>
      <Picture source={qiniu(product.image, 'e,220,220')} style={s.picture} />
      <View style={s.words}>
        <Press onClick={onClick}>
          <Txt lines={2} style={s.name}>
            {t(product.name)}
          </Txt>
        </Press>
        <Press style={s.foot} onClick={onClick}>
          <Txt lines={1} style={s.price}>
            {yuan(product.price)}
          </Txt>
          <Icon name="cart" size={pm(16)} color={theme.colors.accent} />
        </Press>
        <Txt style={s.sales}>
          {product.sales} {t('件售出')}
        </Txt>
      </View>
    </View>
  );
}

/**
 * The row stretches its column of words to at least the height of the picture, 75. The automatic
 * margin above foot takes up what is left, so the price and the sales sit at the bottom whether
 * the name fills one line or two. Giving words a fixed height or centring the row would undo this.
 */
const useStyles = partStyles((pm) => ({
  row: { flexDirection: 'row', gap: pm(10), marginTop: pm(10), paddingHorizontal: pm(10) },
  picture: { width: pm(75), height: pm(75), borderRadius: pm(5) },
  words: { flex: 1 },
  name: { fontSize: pm(12), lineHeight: pm(16) },
  foot: { flexDirection: 'row', alignItems: 'center', marginTop: 'auto' },
  price: { flex: 1, color: theme.colors.accent, fontSize: pm(13), fontWeight: 'bold' },
  sales: { marginTop: pm(3), color: theme.colors.quiet, fontSize: pm(10), lineHeight: pm(12) },
}));
