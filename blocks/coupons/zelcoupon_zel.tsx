/*
 * Lists coupon activities, narrowed by a searched word and by a chip of item type. What is typed
 * stays in searchWord and reaches the filters only through a search, after which the list restarts
 * and its request reads the filters from the state. The chips are loaded apart from the list, and
 * a page that comes into view starts whichever of the two loads is still needed. A tap on a card
 * hands the activity's uuid to the coupon list page.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { CouponActivity, CouponItemType } from '@/records/coupon';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

type Activity = ServerRecord<CouponActivity>;
/**
 * The id may be null here, so that one chip can stand for no narrowing by type.
 */
type Chip = Omit<CouponItemType, 'id'> & { id: string | null };

interface State extends PagedListState<Activity> {
  /** As typed; it counts once the member searches. */
  searchWord: string;
  /**
   * The keys go to the server as they are written. A chosen type adds a third one: 'x' is sent as
   * data__item_type 'x' together with data__include_type__in ['zel', 'select'], while null spreads
   * nothing and leaves the two keys as they are.
   */
  filters: { data__name__icontains: string; data__item_type: string | null };
  /** What the activities can be narrowed to. */
  typeTree: Chip[];
}

const ORANGE = '#FF6A3D';

export const ScreenAppkelvorazelcouponzel = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // An empty typeTree is what onShow takes for chips not loaded yet.
      onCreateState: () => ({
        ...pagedListState(10),
        searchWord: '',
        filters: { data__name__icontains: '', data__item_type: null },
        typeTree: [],
      }),

      ...pagedListActions<State>()(({ query, filters }) =>
        p.app.run('zelcoupon_activity_web.list', {
          ...query,
          filters: {
            ...filters,
            ...(filters.data__item_type && { data__include_type__in: ['zel', 'select'] }),
          },
        }),
      ),

      /** What has come once stays, until the member searches or pulls. */
      async onShow({ state, dispatch }) {
        // An entry is a plain false or the like when nothing needs loading, and Promise.all lets
        // such values through. Once the chips have come, typeTree holds at least 全部, so they are
        // not asked for again; a load that throws before its commit leaves the tree empty, and the
        // next show tries once more.
        await Promise.all([
          state.outdated && dispatch('reloadItems'),
          !state.typeTree.length && dispatch('loadCategorys'),
        ]);
      },

      async loadCategorys({ commit }) {
        const types = await p.app.run('zelcoupon_coupon.get_zel_item_type');
        // The null of 全部 matches the initial filter, so this chip is the chosen one at first. Two
        // types from the server make three chips.
        commit('setState', { 'state.typeTree': [{ id: null, name: '全部' }, ...types] });
      },

      // The word has to be committed before the restart, because the request takes its filters
      // from the state.
      async search({ state, commit, dispatch }) {
        commit('setState', { 'state.filters.data__name__icontains': state.searchWord });
        await dispatch('restart');
      },

      // Goes through search and not straight to restart, so a word that was typed but not yet
      // searched counts from this tap on as well.
      async clickCategory({ commit, dispatch }, { data: chosen }: Tap<undefined, string | null>) {
        commit('setState', { 'state.filters.data__item_type': chosen });
        await dispatch('search');
      },

      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelcoupon_list', { uuid: context.eventData }),
    },
  }),

  // The tabs read their value from the filter itself, so there is no second copy of the choice to
  // keep in step.
  render: (view) => {
    const { state, on, set } = view;
    return (
      <>
        <SearchPill
          value={state.searchWord}
          placeholder="搜索活动名称"
          onChange={set('searchWord')}
          onConfirm={on('search')}
        >
          <Button height={22} color={ORANGE} onClick={on('search')}>
            搜索
          </Button>
        </SearchPill>
        <Tabs
          look="words"
          repeatable
          tabs={state.typeTree}
          value={state.filters.data__item_type}
          color={ORANGE}
          ground={theme.colors.card}
          onChange={on('clickCategory')}
        />
        <PagedList
          view={view}
          row={({ uuid, data }) => <ActivityCard activity={data} onClick={on('clickItem', uuid)} />}
        />
      </>
    );
  },
});

/**
 * A state without an entry here gets no button on the card.
 */
const stateLooks = {
  tostart: { look: 'outlined', color: '#FBC02D' },
  doing: { look: 'outlined', color: '#50B056' },
  success: { look: 'soft', color: '#666666' },
} as const;

/**
 * A price above zero is shown as money and 0 as 免费; a price that is no number leaves the text
 * empty. The empty text still takes its place in the foot, so space-between keeps the state button
 * at the right edge.
 */
function ActivityCard({ activity, onClick }: { activity: CouponActivity; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  const { name, start_date, end_date, summary, price, state, _state_display } = activity;
  // The keys serve as labels and as React keys, and the lines appear in the order written here.
  const facts = { 开始时间: start_date, 结束时间: end_date, 活动限制: summary };
  return (
    <ListCard onClick={onClick}>
      <Txt lines={1} style={s.name}>
        {t(name)}
      </Txt>
      <View style={s.facts}>
        {Object.entries(facts).map(([label, value]) => (
          <Txt key={label} lines={1} style={s.fact}>
            {labelled(t(`${label}：`), dateformat(value, 'datetime'))}
          </Txt>
        ))}
      </View>
      <View style={s.foot}>
        <Txt style={s.price}>{typeof price === 'number' && (price > 0 ? yuan(price) : t('免费'))}</Txt>
        {Object.hasOwn(stateLooks, state) && (
          <Button height={20} {...stateLooks[state]}>
            {_state_display}
          </Button>
        )}
      </View>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  name: { fontSize: pm(13), fontWeight: 'bold' },
  facts: { gap: pm(2) },
  fact: { fontSize: pm(10), lineHeight: pm(15), color: theme.colors.quiet },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  price: { fontSize: pm(13), fontWeight: 'bold', color: theme.colors.accent },
}));
