/*
 * Lists the member's orders by pages, narrowed by a state tab and by the days between which they
 * were made. Tab and days live in the state, and every change to them stores the new value first
 * and then restarts the list, whose request is built from that state. A tap on a row hands its
 * record to `openOrderDetail`.
 */
import { View } from 'react-native';

import { dateformat, formatByTemplate, qiniu } from '@/api/filters';
import { DateRow } from '@/blocks/components/date-row';
import { stateOfTab, Tabs } from '@/blocks/shared/list/tabs';
import { OrderCardFrame } from '@/blocks/shared/order/order-card-frame';
import { openOrderDetail, orderTabs } from '@/blocks/shared/order/order-records';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { OrderRecord } from '@/records/order';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

/**
 * The paging fields come from `PagedListState`; the fields added here are the ones that the
 * request turns into filters.
 */
interface State extends PagedListState<OrderRecord> {
  /** One of the `tabs`, unless a link names another. */
  activeTab: string;
  /** Between these the orders were made; empty for no bound. */
  start_time: string;
  /**
   * A time without a zone, reaching to the last millisecond of the chosen day.
   */
  end_time: string;
}

const tabs = orderTabs('已取消');

/**
 * Shared by the navigation bar, the tabs and the row of days, so that they look like one surface.
 */
const BAND = '#f2f2f2';

export const ScreenAppkelvorazelorderorderlist = defineScreen<State>()({
  type: '538620',
  navBar: { headerBackgroundColor: BAND },

  // In the list request, `query` comes after `aggs` and can replace it, while `filters` and
  // `order_by` come last and hold whatever `query` brings. An empty time spreads to nothing, so
  // its bound is left out altogether. With the tab `cancel` and only an end day, the filters are
  // `data__state`, `data__created__lte` and the fixed one that keeps out orders with a parent.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'default', start_time: '', end_time: '' }),

      // `||` lets an empty `state` in the link fall back to the default tab as well. A link with
      // `state=topay` opens the list of unpaid orders directly.
      onLoad: ({ commit }) => commit('setState', { 'state.activeTab': p.query.state || 'default' }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab, start_time, end_time }) =>
          p.app.run('zelorder_user.list', {
            aggs: {},
            ...query,
            filters: {
              ...stateOfTab(activeTab),
              ...(start_time && { data__created__gte: start_time }),
              ...(end_time && { data__created__lte: end_time }),
              data__parent_order_uuid__isnull: true,
            },
            order_by: [],
          }),
        ),
      ),

      async chooseStartTime({ commit, dispatch }, { data: day }: Tap<undefined, string>) {
        // The commit has to come before `restart`, because the request reads the bound from the
        // state.
        commit('setState', { 'state.start_time': `${day}T00:00:00.000` });
        await dispatch('restart');
      },

      async chooseEndTime({ commit, dispatch }, { data: day }: Tap<undefined, string>) {
        // The filter means "up to and including", so the bound is the end of the day. With
        // midnight at its start, the orders of the chosen day itself would be missing.
        commit('setState', { 'state.end_time': `${day}T23:59:59.999` });
        await dispatch('restart');
      },

      async reset({ commit, dispatch }) {
        // Both bounds go in one commit, so the list restarts once. The chosen tab stays.
        commit('setState', { 'state.start_time': '', 'state.end_time': '' });
        await dispatch('restart');
      },

      // `eventData` is the record that the row was given through `on('clickItem', order)`.
      clickItem: (_, { context }: Tap<OrderRecord>) => openOrderDetail(p, context.eventData),
    },
  }),

  createStyles: (pm) => ({
    days: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: pm(8),
      height: pm(38),
      paddingHorizontal: pm(10),
      backgroundColor: BAND,
    },
    label: { fontSize: pm(11), color: '#666666' },
    reset: { marginLeft: 'auto', padding: pm(5) },
  }),

  render: (view) => {
    // `PagedList` needs the whole view and not just the state, so the parameter is kept in one
    // piece as well.
    const { state, on, set, s, t } = view;
    return (
      <>
        <Tabs
          look="dot"
          repeatable
          tabs={tabs}
          value={state.activeTab}
          ground={BAND}
          onChange={set('activeTab', 'restart')}
        />
        <View style={s.days}>
          <Txt style={s.label}>{t('时间筛选')}</Txt>
          <DayField value={state.start_time} placeholder="选择开始时间" onChange={on('chooseStartTime')} />
          <Txt style={s.label}>{t('至')}</Txt>
          <DayField value={state.end_time} placeholder="选择结束时间" onChange={on('chooseEndTime')} />
          <Press style={s.reset} onClick={on('reset')}>
            <Txt style={s.label}>{t('重置')}</Txt>
          </Press>
        </View>
        <PagedList
          view={view}
          row={(order: OrderRecord) => <OrderRow order={order} onClick={on('clickItem', order)} />}
        />
      </>
    );
  },
});

interface DayProps {
  /** The time that bounds the list. */
  value: string;
  /**
   * Untranslated; `DayField` passes it through `t`.
   */
  placeholder: string;
  /**
   * Gets the bare day. The actions add the time, which differs between the two bounds.
   */
  onChange: (day: string) => void;
}

/**
 * The first ten characters of a stored time are its day, so `T23:59:59.999` is cut off before it
 * is shown. An empty value stays empty, and the placeholder appears.
 */
function DayField({ value, placeholder, onChange }: DayProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <DateRow
      value={value.slice(0, 10)}
      placeholder={t(placeholder)}
      containerStyle={s.day}
      valueInputStyle={s.dayText}
      onChange={onChange}
    />
  );
}

function OrderRow({ order: { created, data }, onClick }: { order: OrderRecord; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  // The order items may be absent from the record. The row then falls back to the picture and name
  // on the order itself.
  const items = data.tomany__zelorder_orderitem__order_uuid ?? [];
  // A strip of pictures needs at least two items. With one or none, a single picture stands beside
  // the product name, and the sums sit next to it instead of over the strip.
  const isStrip = items.length > 1;
  return (
    <OrderCardFrame
      title={`${t('订单编号')} ${data.order_id}`}
      state={data._state_display}
      ended={data.state === 'success' || data.state === 'cancel'}
      note={`${t(data._type_display)} ${dateformat(created, 'datetime')}`}
      onClick={onClick}
    >
      <View style={s.goods}>
        {isStrip ? (
          <Scroll horizontal bounces style={s.strip}>
            {items.map((item) => (
              <View key={item.id} style={s.cell}>
                <Picture source={qiniu(item.data.product_image, 'e,200,200')} style={s.picture} />
              </View>
            ))}
          </Scroll>
        ) : (
          <>
            <Picture source={qiniu(data.product_image, 'e,200,200')} style={s.picture} />
            <Txt lines={2} style={s.name}>
              {t(data.product_name)}
            </Txt>
          </>
        )}
        <View style={[s.sums, isStrip && s.overStrip]}>
          <Txt style={s.price}>{yuan(data.price)}</Txt>
          <Txt style={s.count}>{formatByTemplate(t('共${t1}件'), { t1: data.product_quantitys })}</Txt>
        </View>
      </View>
    </OrderCardFrame>
  );
}

/**
 * A picture is 60 wide in a cell of 65, which leaves a gap of 5. The strip of 280 shows four cells
 * and 20 of a fifth, a hint that it scrolls. `overStrip` lays the sums over the right end on
 * nearly opaque white, so they stay readable above the pictures.
 */
const useStyles = partStyles((pm) => ({
  day: { width: pm(78), minHeight: pm(24), borderRadius: pm(5), backgroundColor: '#ffffffcc' },
  dayText: { textAlign: 'center', fontSize: pm(10), color: theme.colors.quiet },

  goods: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  picture: { width: pm(60), height: pm(60), borderRadius: pm(5) },
  name: { flexShrink: 1, width: pm(140), fontSize: pm(12), lineHeight: pm(17) },
  strip: { width: pm(280), height: pm(60) },
  cell: { width: pm(65) },
  sums: {
    minWidth: pm(70),
    marginLeft: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: pm(4),
  },
  overStrip: { position: 'absolute', right: 0, top: 0, bottom: 0, backgroundColor: '#ffffffe5' },
  price: { fontSize: pm(12), fontWeight: 'bold' },
  count: { fontSize: pm(10), color: theme.colors.quiet },
}));
