import { lastMissingLabel } from '@/blocks/shared/form/missing-answers';
import { loadMember } from '@/blocks/shared/member/member';
import { takeChoice } from '@/blocks/shared/page/handover';
import { yuanShort } from '@/blocks/shared/values/money';
import { addHours, tomorrowAt } from '@/blocks/shared/values/server-time';
import type { PageName } from '@/config/pages';
import { defineStore } from '@/frame/define-store';
import { leaveAfter, tellNoAnswer, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, latest, loadInto } from '@/frame/guards';
import { reloadTopPage } from '@/frame/page-life';
import type { Tap } from '@/frame/types';
import type { Address } from '@/records/address';
import type { Checkout, CheckoutChoices, OrderSubmission } from '@/records/cart';
import type { FormValues } from '@/records/forms';
import type { Receipt } from '@/records/receipt';
import type { Reply, ServerRecord } from '@/records/reply';

import { creditTips, wantedCredit, type CreditOrder } from './credit';

export interface State extends CreditOrder {
  /** The first show has ended, well or not. */
  isLoad: boolean;
  shipment_data: Checkout['shipment_data'] | null;
  coupon_data: Checkout['coupon_data'];

  /** What the buyer has chosen on other pages. */
  couponitem_uuid: string | null;
  addressbook_uuid: string | null;
  /** Without a choice it is the default one. */
  addressbook: ServerRecord<Address> | null;
  receipt: ServerRecord<Receipt> | null;
  /** The ways to send the goods, and the uuid of the one that the buyer has chosen. */
  shipments: { value: string; label: string }[];
  shipment_uuid: string | null;

  is_delivery_datetime: boolean;
  delivery_start_datetime: string;
  delivery_end_datetime: string;
  message: string | null;
  formData: FormValues;
  showCreditPop: boolean;
}

/** How many hours a delivery window has at first. */
const WINDOW = 3;

const initialState: State = {
  isLoad: false,
  cartData: null,
  config: null,
  member: null,
  shipment_data: null,
  coupon_data: null,
  couponitem_uuid: null,
  addressbook_uuid: null,
  addressbook: null,
  receipt: null,
  shipments: [],
  shipment_uuid: null,
  is_delivery_datetime: false,
  delivery_start_datetime: '',
  delivery_end_datetime: '',
  message: null,
  formData: {},
  use_credit: null,
  showCreditPop: false,
};

/** Where the buyer chooses how the goods are sent, the first way counts until then; elsewhere none does. */
export const shipmentOf = ({ config, shipments, shipment_uuid }: State) =>
  config?.shipment_merge_mode === 'user' ? (shipment_uuid ?? shipments[0]?.value ?? null) : null;

const choicesOf = (state: State): CheckoutChoices => ({
  use_credit: wantedCredit(state),
  shipment_uuid: shipmentOf(state),
  couponitem_uuid: state.couponitem_uuid,
  addressbook_uuid: state.addressbook?.uuid ?? null,
});

function submissionOf(state: State): OrderSubmission {
  const { message, formData, is_delivery_datetime, delivery_start_datetime, delivery_end_datetime } = state;
  const choices = choicesOf(state);
  return {
    ...choices,
    addressbook_uuid: state.config!.is_addressbook ? choices.addressbook_uuid : null,
    receipt_uuid: state.receipt?.uuid,
    totalPrice: state.cartData!.totalPrice,
    message,
    formData,
    is_delivery_datetime,
    delivery_start_datetime,
    delivery_end_datetime,
  };
}

/** What keeps the order from being sent. */
function complaint({ config, addressbook, formData, ...state }: State) {
  if (config!.is_addressbook && !addressbook) return '请选择收货地址';
  if (state.is_delivery_datetime && state.delivery_end_datetime <= state.delivery_start_datetime)
    return '结束时间必须晚于开始时间';
  const missing = config!.is_order_form && lastMissingLabel(config!.order_form, formData);
  return missing && `选项 ${missing} 必须填写`;
}

/** Why no order is known to have been placed. */
function failureOf(reply: Reply | undefined) {
  if (!reply) return '没有收到回复，请先查看订单';
  if (reply.status !== 'error') return undefined;
  return reply.message ? `提交失败：${reply.message}` : '订单提交失败请重试';
}

export const checkoutStore = defineStore<State>()((p) => {
  const newestTotals = latest();
  const newestAddress = latest();
  /** Resolves when the choices made on other pages are taken over and their sum has come, or has failed to. */
  let settled: Promise<unknown> = Promise.resolve();
  /** How many sums got lost or were refused; the buyer has been told of each. */
  let failures = 0;

  /** An address as it is now; nothing when it has been deleted. */
  async function readAddress(uuid?: string | null) {
    if (!uuid) return undefined;
    const { objects } = await p.app.run('zeladdress_address_web.list', {
      limit: 1,
      offset: 0,
      filters: { uuid },
    });
    return objects[0];
  }

  const readDefault = async () => (await p.app.run('zeladdress_address_web.get_default')).object;

  /** Opens the next page in place of the checkout, so that nobody comes back to it. */
  const goOnTo = (page: PageName, query?: Record<string, string>, after = 0) =>
    leaveAfter(p, after, () => p.app.goToPappUrl(page, query, { redirectTo: true }));

  return {
    actions: {
      onCreateState: () => initialState,

      onShow: gatedShow(p, ({ dispatch }) => {
        settled = withLoading(p, () => dispatch('init'));
        return settled;
      }),

      async init({ state, commit, dispatch }) {
        const time = tomorrowAt(6);
        commit('setState', {
          'state.couponitem_uuid': takeChoice('zel_coupon_item')?.uuid ?? state.couponitem_uuid,
          ...(!state.is_delivery_datetime && {
            'state.delivery_start_datetime': time,
            'state.delivery_end_datetime': addHours(time, WINDOW),
          }),
        });
        await Promise.all(['loadAddress', 'loadReceipt', 'loadShipments'].map((name) => dispatch(name)));
        await Promise.all([dispatch('loadTotals'), dispatch('loadMember')]);
        commit('setState', { 'state.isLoad': true });
      },

      async loadAddress({ state, commit }) {
        const isNewest = newestAddress();
        const shown = state.addressbook?.uuid;
        const choice = takeChoice('zeladdress_addressbook');
        if (choice)
          commit('setState', { 'state.addressbook_uuid': choice.uuid, 'state.addressbook': choice });
        const address =
          (await readAddress(state.addressbook_uuid)) ?? (await readDefault()) ?? (await readAddress(shown));
        if (isNewest()) commit('setState', { 'state.addressbook': address ?? null });
      },

      async loadReceipt({ state, commit }) {
        const choice = takeChoice('zelpiao_receipt');
        if (choice) commit('setState', { 'state.receipt': choice });
        const uuid = state.receipt?.uuid;
        if (!uuid) return;
        const { object = null } = await p.app.run('zelpiao_web.detail', { uuid });
        if (uuid === state.receipt?.uuid) commit('setState', { 'state.receipt': object });
      },

      async loadMember({ commit }) {
        const member = await loadMember(p, 'zeluser_member_web');
        if (member) commit('setState', { 'state.member': member });
      },

      /**
       * What is bought, and what it costs with these choices. Tells whether it has come. Points that are being typed
       * count once they are confirmed.
       */
      async loadTotals({ state, commit, dispatch }, confirmedCredit?: number): Promise<unknown> {
        const isNewest = newestTotals();
        const use_credit = state.showCreditPop ? (state.cartData?.useCredit ?? 0) : wantedCredit(state);
        const choices = { ...choicesOf(state), use_credit: confirmedCredit ?? use_credit };
        const reply = await p.app.run('zelprod_order.get_checkout_data', choices).catch((error: unknown) => {
          // The sum on show may be that of earlier choices.
          if (state.cartData && isNewest() && p.isFocused()) {
            failures += 1;
            tellNoAnswer(p);
          }
          throw error;
        });
        // Their list may have got lost, and where buyers choose a way of sending, no sum is right without one.
        const needsWays = reply.config?.data.shipment_merge_mode === 'user' && !state.shipments.length;
        if (needsWays && !(await dispatch('loadShipments'))) return undefined;
        // Whoever has gone to another page comes back to new totals.
        if (!isNewest() || !p.isFocused()) return false;

        const { cartData, config, shipment_data = null, coupon_data = null } = reply;
        if (!cartData || !config)
          return dispatch('giveWay', { reply, isTyped: confirmedCredit !== undefined });
        if (!cartData.groupItems.length) {
          // The freight alone would look like an order.
          commit('setState', { 'state.cartData': null });
          toast(p, '请选择商品');
          return goOnTo('zelprod_cart', {}, 1000);
        }
        commit('setState', { 'state.config': config.data });
        // Only the first sum tells that a way of sending has to be chosen; the sum on show holds its price.
        if (shipmentOf(state) !== choices.shipment_uuid) return dispatch('loadTotals', confirmedCredit);
        commit('setState', {
          'state.cartData': cartData,
          'state.shipment_data': shipment_data,
          'state.coupon_data': coupon_data,
        });
        return true;
      },

      /**
       * Drops the choice that the server has refused; when it is none of them, nothing can be bought here. Points that
       * were only just typed have never counted.
       */
      async giveWay(
        { state, commit, dispatch },
        { reply, isTyped }: { reply: Checkout; isTyped: boolean },
      ): Promise<unknown> {
        const refused = reply.message_data?.type;
        if (refused === 'credit_error' && !isTyped) {
          commit('setState', { 'state.use_credit': null });
          const hasCome = await dispatch('loadTotals', 0);
          // Only now, for the buyer may have tapped on "提交订单" meanwhile.
          failures += 1;
          // An order whose reply got lost may have used them: then there is nothing left to buy, and no need to tell.
          return hasCome && p.alert('提示', reply.message);
        }
        failures += 1;
        await p.alert('提示', reply.message || '加载失败');
        if (refused === 'credit_error') return false;
        if (refused !== 'shipment_error' || !state.addressbook) return goOnTo('zelprod_cart');
        commit('setState', { 'state.addressbook': null, 'state.addressbook_uuid': null });
        return dispatch('loadTotals');
      },

      loadShipments: loadInto<State>()('shipments', async () => {
        const { objects } = await p.app.run('zelshipment_shipment_web.list', {
          aggs: {},
          limit: 100,
          offset: 0,
          filters: {},
          order_by: [],
        });
        return objects.map(({ uuid, data }) => ({ value: uuid, label: data.name }));
      }),

      /** After a choice that was made on this page. An order with the sum before it would be refused. */
      refreshTotals: ({ dispatch }) => withLoading(p, () => dispatch('loadTotals'), { mask: true }),

      selectAddress: () => p.app.goToPappUrl('zeladdress_list', { type: 'select' }),
      goCouponList: () => p.app.goToPappUrl('zelcoupon_select', { item_type: 'zelprod' }),
      receiptSelect: () => p.app.goToPappUrl('zelpiao_receiptlist', { type: 'select' }),

      async viewShipDetail({ state }) {
        const { detail } = state.shipment_data!;
        if (detail) await p.alert('提示', detail);
      },

      selectStartTime: ({ commit }, { data: start }: Tap<undefined, string>) =>
        commit('setState', { 'state.delivery_end_datetime': addHours(start, WINDOW) }),

      openCreditPop: ({ commit }) => commit('setState', { 'state.showCreditPop': true }),

      /** The field then shows the points that the server has applied. */
      closeCreditPop: ({ state, commit }) =>
        commit('setState', {
          'state.showCreditPop': false,
          'state.use_credit': state.cartData?.useCredit || null,
        }),

      /** An empty field gives back the points used before. */
      onCreditChange: busyGuard(async ({ state, dispatch }) => {
        const credit = wantedCredit(state);
        const least = state.config!.credit_min_exchange;
        const { maxCredit } = creditTips(state);
        if (credit && credit < least) return p.alert('提示', `最少需要使用${least}积分`);
        if (credit > maxCredit) return p.alert('提示', `最多可使用${maxCredit}积分`);
        // A show that is still under way would end with a sum without them.
        const apply = () => settled.then(() => dispatch('loadTotals', credit));
        const hasCome = await withLoading(p, apply, { mask: true });
        // Without a reply, what was typed stays for another try.
        if (hasCome === undefined) return;
        const { cartData } = state;
        if (hasCome && cartData?.useCredit) toast(p, `抵扣${yuanShort(cartData.creditPrice)}元`);
        await dispatch('closeCreditPop');
      }),

      /** Not after a sum that turns out to have failed: the order would cost what nobody has seen. */
      submit: busyGuard(async ({ state, dispatch }) => {
        const failuresBefore = failures;
        await withLoading(p, () => settled);
        if (failures > failuresBefore || !p.isFocused()) return;
        const missing = complaint(state);
        if (missing) return p.alert('提示', missing);
        const send = () => p.app.run('zelprod_order.submit', submissionOf(state)).catch(() => undefined);
        const reply = await withLoading(p, send, { mask: true });
        const failure = failureOf(reply);
        if (failure) await p.alert('提示', failure);
        else toast(p, '提交成功');
        // Whoever has gone back meanwhile sees there what is left in the cart.
        if (!p.isFocused()) return reloadTopPage();
        if (failure) return dispatch('onShow');
        return goOnTo('zelorder_payment', { order_uuid: reply!.order!.uuid });
      }),
    },
  };
});
