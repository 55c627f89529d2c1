/*
 * Lists what the member has bought in two tabs, still to be reviewed and already reviewed. The
 * active tab lives in the state and is sent as `type` with each list request, so a change of tab
 * names `restart` as the action that follows. Each item is drawn as a card, and a tap on it goes
 * to `clickItem`, which opens either the form for a new review or the existing review.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { StarRating } from '@/blocks/components/star-rating';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { ReviewableItem } from '@/records/review';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<ReviewableItem> {
  /**
   * Takes the same values as an item's own `_type`, so tab, request and item speak of one thing.
   */
  activeTab: ReviewableItem['_type'];
}

/**
 * The ids are sent to the server as they are, so they cannot be renamed here alone. `as const`
 * keeps them literal types instead of plain strings.
 */
const tabs = [
  { id: 'toreview', name: '待评价' },
  { id: 'reviewed', name: '已评价' },
] as const;

export const ScreenAppkelvorazelreviewtoreview = defineScreen<State>()({
  type: '538526',

  // `forMembers` wraps only the list's actions; creating the state and opening an item stay
  // outside it.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'toreview' }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab }) =>
          p.app.run('zelreview_web.list_review', { type: activeTab, ...query }),
        ),
      ),

      clickItem(_, { context: { eventData: item } }: Tap<ReviewableItem>) {
        // `_type` is asked first: an item still to be reviewed leads to the form with its own
        // uuid. Otherwise the uuid of its `_review` is needed, and without one the tap does
        // nothing.
        const { uuid, _type, _review } = item;
        if (_type === 'toreview')
          p.app.goToPappUrl('zelreview_create', { item_uuid: uuid, item_type: 'zelorder_orderitem' });
        else if (_review) p.app.goToPappUrl('zelreview_detail', { uuid: _review.uuid });
      },
    },
  }),

  render: (view) => (
    <>
      <Tabs
        repeatable
        color={theme.colors.accent}
        tabs={tabs}
        value={view.state.activeTab}
        onChange={view.set('activeTab', 'restart')}
      />
      <PagedList view={view} row={(item) => <ItemCard item={item} onClick={view.on('clickItem', item)} />} />
    </>
  ),
});

/**
 * The store line is left out for an item without a store. Once there is a review, the name gives
 * up its second line to the stars.
 */
function ItemCard({ item, onClick }: { item: ReviewableItem; onClick: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const { created, data, _type, _review } = item;
  return (
    <ListCard onClick={onClick}>
      {data.store_uuid__toone && (
        <View style={s.line}>
          <Icon name="building" size={pm(12)} />
          <Txt lines={1} style={s.store}>
            {t(data.store_uuid__toone.data.name)}
          </Txt>
        </View>
      )}
      <View style={s.line}>
        <Picture source={qiniu(data.product_image, 'e,300,300')} style={s.picture} />
        <View style={s.beside}>
          <Txt lines={_review ? 1 : 2} style={s.name}>
            {t(data.product_name)}
          </Txt>
          {_review && <StarRating value={_review.data.score} size={14} />}
        </View>
      </View>
      <View style={s.line}>
        <Txt style={s.time}>{dateformat(created, 'datetime')}</Txt>
        {_type === 'toreview' && (
          <Button look="outlined" height={22} color={theme.colors.accent}>
            去评价
          </Button>
        )}
        {_review && (
          <Button look="outlined" height={22} color="#666666">
            查看评价
          </Button>
        )}
      </View>
    </ListCard>
  );
}

/**
 * `line` serves all three rows of the card. In the last one `flex: 1` on the time takes the free
 * width and pushes the button to the far edge.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(8) },
  store: { flex: 1, fontSize: pm(11) },
  picture: { width: pm(50), height: pm(50), borderRadius: pm(5) },
  beside: { flex: 1, gap: pm(6) },
  name: { fontSize: pm(12), lineHeight: pm(17) },
  time: { flex: 1, fontSize: pm(10), color: theme.colors.quiet },
}));
