/*
 * Builds the screen of a single order. Each show notes the time and then loads the names of the
 * ways to pay, the order and its parcel side by side, each into its own field of the state; the
 * title, the cards and the bar are drawn from there. Cancelling and confirming share one path:
 * ask, send, then load again. With `forward`, an order that names its own page is opened there and
 * not put into the state.
 */
import { View } from 'react-native';

import {
  AddressCard,
  DeliveryTimeCard,
  FormCard,
  HistoryCard,
  InfoCard,
  ServiceCard,
  SumsCard,
} from '@/blocks/shared/order/order-cards';
import { GoodsCard } from '@/blocks/shared/order/order-goods';
import { openOrderDetail, PAY_NAMES } from '@/blocks/shared/order/order-records';
import { ParcelCard } from '@/blocks/shared/order/parcel-card';
import { PaymentDeadline } from '@/blocks/shared/order/payment-deadline';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { templateConfigs } from '@/blocks/shared/tenant/page-template';
import { serverNow } from '@/blocks/shared/values/server-time';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { defineActions } from '@/frame/define-store';
import { confirm, refused, sendChange, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, latest, loadInto } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { reloadTopPage } from '@/frame/page-life';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { ActionContext } from '@/frame/types';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon, type IconName } from '@/toolkit/views/icon';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';
import type { OrderRecord, OrderState, Parcel } from '@/records/order';
import type { Reply } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * Header and body share it, so that no edge shows between them.
 */
const BAND = '#f2f2f2';

/** What a page shows of one order, named by the `uuid` of its query. */
interface State {
  /**
   * Null before the first load, and again when a reply brings no order.
   */
  item: OrderRecord | null;
  /** The order's own parcel, its way told from the newest step on. */
  deliveryDefault: Parcel | null;
  /** All of that way shows, not only its newest step. */
  show_all: boolean;
  /** Names of the ways to pay. */
  paymentCodeMap: typeof PAY_NAMES;
  /** The time at the last show. */
  now: string;
  refresherTriggered: boolean;
}

/**
 * The names in `PAY_NAMES` serve until the settings arrive, so that the cards need not wait for
 * them.
 */
const initialState: State = {
  item: null,
  deliveryDefault: null,
  show_all: false,
  paymentCodeMap: PAY_NAMES,
  now: '',
  refresherTriggered: false,
};

type Context = ActionContext<State>;

interface Options {
  type?: string;
  /** An order that names a page of its own is shown there. */
  forward?: boolean;
  /** For orders that are about money rather than goods. */
  brief?: boolean;
}

/** A page that shows one order, and what can be done with it. */
export const orderDetailScreen = ({ type, forward, brief }: Options) =>
  defineScreen<State>()({
    type,
    // Checks for the order itself, whereas `render` hands `item` on as present, which rests on
    // `needs`.
    navBar: ({ state }) => ({
      headerBackgroundColor: BAND,
      showChildren: true,
      children: state.item && <StateTitle {...state.item.data} />,
    }),
    needs: ['item'],

    workflowStoreOptionsFactory: (p) => ({
      actions: { onCreateState: () => initialState, ...orderActions(p, forward) },
    }),

    createStyles: () => ({ body: { flex: 1, backgroundColor: BAND } }),

    // The bar stands outside the scroll and so stays in place while the cards move.
    render: ({ state, on, s }) => (
      <>
        <Scroll
          showScrollbar
          style={s.body}
          refreshing={state.refresherTriggered}
          onRefresh={on('handlePullRefresh')}
        >
          <OrderCards state={state} item={state.item} brief={brief} onToggle={on('toggleExpress')} />
        </Scroll>
        <OrderBar order={state.item} onCancel={on('cancelOrder')} onConfirm={on('confirmOrder')} />
      </>
    ),
  });

const orderActions = (p: ZovurVuqProxy, forward?: boolean) => {
  const load = loadInto<State>();
  // Kept outside `loadItem`, because its calls have to share it to find out which of them is the
  // latest.
  const newest = latest();

  /** Whoever has gone back meanwhile sees in the list what has become of the order. */
  const change = (question: string, done: string, act: (order_uuid: string) => Promise<Reply>) =>
    busyGuard(async ({ state, dispatch }: Context) => {
      // Ends before anything is sent when no order is loaded or the member says no.
      if (!state.item || !(await confirm(p, question))) return;
      const { uuid } = state.item;
      await sendChange(p, () => act(uuid), {
        mask: true,
        // Whoever has left the page gets no notice over another one.
        done: () => p.isFocused() && confirm(p, done),
        // In front, only the order is read again, not the parcel or the names. Otherwise the page
        // now on top is reloaded.
        show: () => (p.isFocused() ? dispatch('loadItem') : reloadTopPage()),
      });
    });

  return defineActions<State>()({
    onShow: gatedShow(p, async ({ commit, dispatch }: Context) => {
      // The loaders take `uuid` as given, with `!`, so a show without one stops here.
      if (!p.query.uuid) return;
      // Only a show renews this time; `init` does not touch it, nor does it run on while the page
      // stays open.
      commit('setState', { 'state.now': serverNow() });
      await withLoading(p, () => dispatch('init'));
    }),

    // The three write to different fields, so it does not matter which ends first. The promise
    // waits for all of them, and rejects as soon as one does.
    init: ({ dispatch }) =>
      Promise.all(['loadConfig', 'loadItem', 'loadDeliveryList'].map((name) => dispatch(name))),

    handlePullRefresh: pullRefresh('init'),

    async loadItem({ commit }) {
      // Taken before the request. If a pull starts a second load while the first is under way, the
      // first reply is dropped even when it arrives last.
      const isNewest = newest();
      const reply = await p.app.run('zelorder_user.detail', { uuid: p.query.uuid! });
      // The check for age comes first, so that an outdated reply cannot raise a message. After a
      // refusal the order shown before stays.
      if (!isNewest() || refused(p, { status: reply.status }, '加载错误！')) return;
      const { object: item = null } = reply;
      // An order with a page of its own is left out of the state here. It is opened only while
      // this page is in front, so that a late reply does not pull the member away from elsewhere.
      if (!forward || !item?.data.vuqhref_orderdetail) commit('setState', { 'state.item': item });
      else if (p.isFocused()) openOrderDetail(p, item, { redirectTo: true });
    },

    loadConfig: load('paymentCodeMap', async ({ paymentCodeMap }) => {
      // Only an object is accepted: for null, undefined or a string `Object(names)` is not the
      // same value, and the present names stay. A map that is accepted replaces them whole, so a
      // code it lacks has no name.
      const names = (await templateConfigs(p))['dataset.table.choices_map.zelorder_payment.code'];
      return Object(names) === names ? (names as typeof PAY_NAMES) : paymentCodeMap;
    }),

    loadDeliveryList: load('deliveryDefault', async () => {
      const { objects } = await p.app.run('zelexp_express_api.get_delivery_list', {
        filters: { item_uuid: p.query.uuid! },
      });
      // Other types of parcel are passed over, and of several `default` ones the first counts.
      const parcel = objects.find(({ data }) => data.type === 'default')?.data;
      if (!parcel) return null;
      // Copied first, because `reverse` works in place and would turn the reply's own list round.
      // Steps A, B, C become C, B, A; a parcel without steps gets an empty list.
      return { ...parcel, trace_data: { trace: [...(parcel.trace_data?.trace ?? [])].reverse() } };
    }),

    cancelOrder: change('是否确定取消订单？', '订单取消成功！', async (order_uuid) => {
      // The default keeps the word "undefined" out of the text that is put together below when the
      // reply has no message.
      const { status, message = '' } = await p.app.run('zelorder_user.create_action_user_cancel', {
        order_uuid,
      });
      return { status, message: `取消失败！${message}` };
    }),

    confirmOrder: change('是否确认收货？', '确认成功！', (order_uuid) =>
      p.app.run('zelorder_user.create_action_user_success', { order_uuid }),
    ),

    // The loaders write to other fields, so an opened parcel stays open after a refresh.
    toggleExpress: ({ state, commit }) => commit('setState', { 'state.show_all': !state.show_all }),
  });
};

/**
 * `satisfies` makes the type check fail when an `OrderState` has no icon here. The wider declared
 * type lets any string be looked up; an unknown state gives undefined, and the title then shows
 * its words alone.
 */
const stateIcons: Partial<Record<string, IconName>> = {
  topay: 'wallet',
  tosend: 'bag',
  send: 'send',
  success: 'circle-check',
  cancel: 'close',
} satisfies Record<OrderState, IconName>;

/** In place of a title. */
function StateTitle({ state, _state_display }: { state: string; _state_display: string }) {
  const { pm, t } = usePage();
  const s = useStyles();
  const icon = stateIcons[state];
  return (
    <View style={s.title}>
      {icon && <Icon name={icon} size={pm(20)} color={theme.colors.accent} />}
      <Txt lines={1} style={s.state}>
        {t(_state_display)}
      </Txt>
    </View>
  );
}

interface CardsProps {
  state: State;
  item: OrderRecord;
  brief?: boolean;
  onToggle: Handler;
}

/**
 * The flags of the order decide which cards show. Goods, sums and details are there for each
 * order.
 */
function OrderCards({ state, item, brief, onToggle }: CardsProps) {
  const s = useStyles();
  // `now` is compared with the payment deadline as text, which works only while both have the same
  // format with the largest unit first, as 09:30 comes before 10:00.
  const { deliveryDefault, show_all, paymentCodeMap, now } = state;
  // Some cards get `item` and not `data`, since `uuid` and `created` stand beside `data` in the
  // record.
  const { data } = item;
  return (
    <View style={s.cards}>
      {data.state === 'topay' && data.pay_end_date > now && <PaymentDeadline date={data.pay_end_date} />}
      {data.is_addressbook && data.addressbook_data && (
        <AddressCard address={data.addressbook_data.data} brief={brief} />
      )}
      {deliveryDefault && (
        <ParcelCard parcel={deliveryDefault} showAll={show_all} brief={brief} onToggle={onToggle} />
      )}
      {data.is_delivery_datetime && <DeliveryTimeCard order={data} />}
      <GoodsCard order={item} brief={brief} />
      {data.store_uuid__toone && data.type === 'service' && <ServiceCard order={data} />}
      {data.is_order_form && <FormCard order={data} />}
      <SumsCard order={data} brief={brief} />
      <InfoCard order={item} payName={paymentCodeMap[data.payment_code]} brief={brief} />
      <HistoryCard entries={data.tomany__zelorder_action__order_uuid} />
    </View>
  );
}

interface BarProps {
  order: OrderRecord;
  onCancel: Handler;
  onConfirm: Handler;
}

/** What can be done with the order as it stands. */
function OrderBar({ order, onCancel, onConfirm }: BarProps) {
  const { p } = usePage();
  const s = useStyles();
  const { state, payment_code } = order.data;
  // Returns a handler, so nothing opens while the bar is drawn. `SPLIT` leads to `ordersplit`, any
  // other code to `zelorder_payment`.
  const pay = (page: PageName) => () => p.app.goToPappUrl(page, { order_uuid: order.uuid });
  // Going back is offered in each state. Cancelling and paying need `topay`, confirming needs
  // `send`; in the other states the first button stands alone.
  return (
    <BottomBar height={45}>
      <View style={s.room} />
      <Button look="outlined" width={62} height={26} onClick={() => p.navigateBack()}>
        返回
      </Button>
      {state === 'topay' && (
        <>
          <Button look="outlined" width={62} height={26} onClick={onCancel}>
            取消订单
          </Button>
          {payment_code === 'SPLIT' ? (
            <Button width={62} height={26} onClick={pay('ordersplit')}>
              分批付款
            </Button>
          ) : (
            <Button width={62} height={26} onClick={pay('zelorder_payment')}>
              立即付款
            </Button>
          )}
        </>
      )}
      {state === 'send' && (
        <Button look="outlined" width={60} height={26} onClick={onConfirm}>
          确认收货
        </Button>
      )}
    </BottomBar>
  );
}

/**
 * `room` belongs to an empty view that takes the spare width and so moves the buttons to the
 * right.
 */
const useStyles = partStyles((pm) => ({
  title: { flexDirection: 'row', alignItems: 'center', gap: pm(6) },
  state: { fontSize: pm(14), fontWeight: 'bold' },
  cards: { paddingBottom: pm(20) },
  room: { flex: 1 },
}));
