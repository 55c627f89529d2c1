import { busyGuard, latest, loadInto, wait } from '@/frame/guards';
import type { ActionContext } from '@/frame/types';
import type { SplitPayment } from '@/records/payment';
import { recordOf, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

interface State extends MembersOnly {
  /** Null until it has come. */
  payment: SplitPayment | null;
}

/** The last part is paid, as far as the buyer knows, but its payment has yet to arrive. */
const isArriving = ({ due, next }: SplitPayment) => due > 0 && !next;

const states: Partial<Record<string, string>> = { topay: '待付款', cancel: '已取消' };

const ofPayment =
  <R>(read: (payment: SplitPayment) => R) =>
  (_: object, { payment }: State) =>
    payment && read(payment);

export const computed = {
  parts: ofPayment((payment) =>
    payment.parts.map(({ id, created, data: { price, state } }, index) => ({
      id,
      created,
      price,
      name: `第${index + 1}期`,
      state: state === 'topay' && isArriving(payment) ? '确认中' : (states[state] ?? '已付款'),
    })),
  ),
  isDue: ofPayment(({ next }) => next > 0),
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  // Who comes from one of the parts names that part.
  const uuid = vuq.query.order_uuid ?? vuq.query.uuid ?? '';
  const newestWatch = latest();

  return {
    onCreateState: () => ({ payment: null, isVisitor: false }),

    ...showToMembers<State>(vuq, async ({ dispatch }) => {
      await dispatch('loadPayment');
      void dispatch('watch');
    }),

    loadPayment: loadInto<State>()('payment', async () =>
      recordOf(await vuq.app.run('zelsplit_order.get_payment_data', { uuid })),
    ),

    /** Looks less and less often, and after some minutes no more. */
    async watch({ state, dispatch }) {
      const isWatching = newestWatch();
      for (let pause = 3000; pause < 300_000 && state.payment && isArriving(state.payment); pause *= 2) {
        await wait(pause);
        if (!isWatching()) return;
        await dispatch('loadPayment');
      }
    },

    pay: busyGuard(async (_: ActionContext<State>) => {
      const { order, message } = await vuq.app.run('zelsplit_order.submit', { uuid });
      if (order) vuq.app.goToPappUrl('zelorder_payment', { order_uuid: order.uuid });
      else await vuq.alert('提示', message || '操作错误');
    }),

    openOrder({ state }) {
      // Ends the watch, which begins anew with the next show.
      newestWatch();
      vuq.app.goToPappUrl('zelorder_orderdetail', { uuid: state.payment!.order.uuid });
    },
  };
});
