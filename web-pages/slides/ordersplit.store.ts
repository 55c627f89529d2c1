import { busyGuard } from '@/frame/guards';
import type { ActionContext } from '@/frame/types';
import type { SplitPayment } from '@/records/payment';
import { showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

interface State extends MembersOnly {
  /** Null until it has come. */
  payment: SplitPayment | null;
}

const states: Partial<Record<string, string>> = { topay: '待付款', cancel: '已取消' };

const ofPayment =
  <R>(read: (payment: SplitPayment) => R) =>
  (_: object, { payment }: State) =>
    payment && read(payment);

export const computed = {
  parts: ofPayment(({ parts }) =>
    parts.map(({ id, created, data: { price, state } }, index) => ({
      id,
      created,
      price,
      name: `第${index + 1}期`,
      state: states[state] ?? '已付款',
    })),
  ),
  isDue: ofPayment(({ next }) => next > 0),
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  // Who comes from one of the parts names that part.
  const uuid = vuq.query.order_uuid ?? vuq.query.uuid ?? '';

  return {
    onCreateState: () => ({ payment: null, isVisitor: false }),

    ...showToMembers<State>(vuq, async ({ commit }) => {
      const { object, message } = await vuq.app.run('zelsplit_order.get_payment_data', { uuid });
      if (!object) throw new Error(message);
      commit('setState', { 'state.payment': object });
    }),

    pay: busyGuard(async (_: ActionContext<State>) => {
      const { order, message } = await vuq.app.run('zelsplit_order.submit', { uuid });
      if (order) vuq.app.goToPappUrl('zelorder_payment', { order_uuid: order.uuid });
      else await vuq.alert('提示', message || '操作错误');
    }),

    openOrder: ({ state }) =>
      vuq.app.goToPappUrl('zelorder_orderdetail', { uuid: state.payment!.order.uuid }),
  };
});
