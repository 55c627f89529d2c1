import { openOrderDetail } from '@/blocks/shared/order/order-records';
import { isSet, serverNow, timeLeft } from '@/blocks/shared/values/server-time';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, leaveAfter, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow } from '@/frame/guards';
import { reloadTopPage } from '@/frame/page-life';
import type { Tap } from '@/frame/types';
import type { MediaEntry } from '@/records/media';
import type { Customer } from '@/records/member';
import type { OrderRecord } from '@/records/order';
import type { PaymentChannel } from '@/records/payment';
import type { ServerRecord } from '@/records/reply';

export interface State {
  order: OrderRecord | null;
  /** All ways to pay, best first. The order may not allow each of them. */
  items: ServerRecord<PaymentChannel>[] | null;
  /** The way that the member has chosen. */
  paymentCode: string | null;
  member: ServerRecord<Customer> | null;
  /** The voucher of a bank transfer. */
  bank_remark: string;
  bank_images: MediaEntry[];
  /** When the order came. */
  now: string;
}

const initialState: State = {
  order: null,
  items: null,
  paymentCode: null,
  member: null,
  bank_remark: '',
  bank_images: [],
  now: '',
};

/** Closer to the deadline, a payment might come too late. */
const LAST_CALL = 30_000;

const ONLINE_CODES = ['WXPAY', 'ALIPAY'];
/** These belong to other apps. */
const FOREIGN_CODES = ['TTPAY', 'KSPAY'];
/** Orders of these types are paid online only. */
const ONLINE_TYPES = ['zelcharge', 'zelsplit'];

function allows({ data }: OrderRecord, code: string) {
  if (ONLINE_TYPES.includes(data.type)) return ONLINE_CODES.includes(code);
  // Without goods that are sent, nobody comes to take the money.
  if (code === 'CODPAY') return data.is_addressbook !== false;
  return !FOREIGN_CODES.includes(code);
}

/**
 * The ways to pay that the order allows, and the ticked one. A voucher that was handed in can be changed: until the
 * member chooses, its way is ticked.
 */
export function waysToPay(order: OrderRecord, { items, paymentCode }: State) {
  const { bank_data, payment_code } = order.data;
  const ways = (items ?? []).filter(({ data }) => allows(order, data.code));
  const wanted = paymentCode ?? (bank_data.bank_remark && payment_code);
  return { ways, ticked: ways.find(({ data }) => data.code === wanted) ?? ways[0] };
}

export const cashierStore = defineStore<State>()((p) => {
  /** Gives nothing when the server refuses the order, and tells the member. */
  async function readOrder() {
    const { object } = await p.app.run('zelorder_order.get_payment_data', { uuid: p.query.order_uuid! });
    if (!object && p.isFocused()) p.alert('提示', '订单加载错误');
    return object;
  }

  const leaveForDetail = (order: OrderRecord, ms = 0) =>
    leaveAfter(p, ms, () => openOrderDetail(p, order, { redirectTo: true }));

  /** Whoever has gone back meanwhile sees there what has become of the order. */
  async function leavePaid(order: OrderRecord, text: string, ms = 0) {
    if (!p.isFocused()) return reloadTopPage();
    await p.alert('提示', text);
    await leaveForDetail(order, ms);
  }

  /** An order that need not be paid leads on to its own page. */
  async function isToBePaid(order: OrderRecord) {
    const { state, price } = order.data;
    if (state === 'topay' && price > 0) return true;
    if (state === 'topay') await p.alert('提示', '0元订单无需支付，点击确定查看订单详情');
    else toast(p, '订单无需支付');
    await leaveForDetail(order, 1000);
    return false;
  }

  const announce = (order: OrderRecord, code: string, channel: string) =>
    p.app.run('zelorder_payment.update_return_url', {
      channel,
      order_id: order.data.order_id,
      return_url: '/',
      paymethod_code: code,
    });

  async function payOnline({ data }: OrderRecord) {
    const page = data.order_id__toone?._vuq_pay_url;
    if (!page) return p.alert('提示', '支付失败');
    // Whoever has left the cashier meanwhile is not called back to pay.
    if (p.isFocused()) p.goToHref(page, { redirectTo: true });
  }

  const payments: Partial<Record<string, (order: OrderRecord, state: State) => Promise<void>>> = {
    WXPAY: payOnline,

    async ALIPAY(order) {
      await withLoading(p, () => announce(order, 'ALIPAY', 'ALIPAY_APP'), { mask: true });
      await payOnline(order);
    },

    async CODPAY(order) {
      if (!(await confirm(p, '你确定使用货到付款？需要在收货时付款'))) return;
      const pay = () => p.app.run('zelorder_user.submit_codpay', { uuid: order.uuid });
      if (refused(p, await withLoading(p, pay), '操作错误')) return;
      await leavePaid(order, '操作成功', 500);
    },

    async BANK(order, { bank_remark, bank_images }) {
      if (!bank_remark) return p.alert('提示', '请输入付款备注');
      if (!bank_images.length) return p.alert('提示', '请上传转账凭证');
      const voucher = { uuid: order.uuid, bank_images, bank_remark };
      const send = async () => {
        const reply = await p.app.run('zelorder_user.submit_bank_data', voucher);
        return reply.status === 'error' ? reply : announce(order, 'BANK', 'BANK');
      };
      if (refused(p, await withLoading(p, send), '操作错误')) return;
      await leavePaid(order, '付款凭证提交成功，等待审核后生效，可以继续修改');
    },

    async MONEY(order) {
      if (!(await confirm(p, '你确定使用余额支付此订单？'))) return;
      const pay = () => p.app.run('zelorder_user.submit_money_pay', { uuid: order.uuid });
      if (refused(p, await withLoading(p, pay), '支付失败')) return;
      await leavePaid(order, '付款成功，点击确定查看订单详情', 1000);
    },
  };

  return {
    actions: {
      onCreateState: () => initialState,

      /** The order and the ways to pay stay once they have come; the balance may change. */
      onShow: gatedShow(p, async ({ state, dispatch }) => {
        if (!p.query.order_uuid) return;
        await Promise.all([
          !state.order && dispatch('loadOrder'),
          !state.items && dispatch('loadChannels'),
          dispatch('loadMember'),
        ]);
      }),

      loadOrder: busyGuard(async ({ commit }) => {
        const order = await readOrder();
        // Whoever has left meanwhile finds it at the next show.
        if (!order || !p.isFocused() || !(await isToBePaid(order))) return;
        const { bank_data } = order.data;
        commit('setState', {
          'state.order': order,
          'state.bank_remark': bank_data.bank_remark ?? '',
          'state.bank_images': bank_data.bank_images ?? [],
          'state.now': serverNow(),
        });
      }),

      async loadChannels({ commit }) {
        const { objects } = await p.app.run('zelorder_payment.list');
        commit('setState', { 'state.items': objects });
      },

      async loadMember({ commit }) {
        const reply = await p.app.run('zeluser_member_web.get_create_member');
        if (refused(p, reply, '操作错误(action295)')) return;
        commit('setState', { 'state.member': reply.object ?? null });
      },

      selectPayMethod: ({ commit }, { context }: Tap<string>) =>
        commit('setState', { 'state.paymentCode': context.eventData }),

      /** The order is read anew: it may be paid by now, or about to be cancelled, or have another price. */
      payNow: busyGuard(async ({ state, commit }) => {
        // The member may tick another way while the order is read.
        const ticked = () => waysToPay(state.order!, state).ticked?.data.code ?? '';
        if (!ticked()) return p.alert('提示', '请选择支付方式');
        const order = await withLoading(p, readOrder);
        if (!order || !p.isFocused()) return;
        const { state: orderState, price, pay_end_date } = order.data;
        const isLate = isSet(pay_end_date) && timeLeft(pay_end_date) < LAST_CALL;
        if (isLate && ['topay', 'cancel'].includes(orderState)) {
          await p.alert('提示', '订单即将超时自动取消，请重新下单');
          return p.navigateBack();
        }
        if (!(await isToBePaid(order))) return;
        if (!allows(order, ticked())) return p.alert('提示', '请选择支付方式');
        if (price !== state.order!.data.price) {
          commit('setState', { 'state.order': order });
          return toast(p, '价格有变动，请重新确认');
        }
        await payments[ticked()]?.(order, state);
      }),
    },
  };
});
