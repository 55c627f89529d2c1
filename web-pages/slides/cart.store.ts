import { latest } from '@/frame/guards';
import type { ActionContext, Tap, Typed } from '@/frame/types';
import type { CartData, CartRow, Promotion } from '@/records/cart';
import type { Reply } from '@/records/reply';
import { accepted, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

interface State extends MembersOnly {
  /** Null until the first load has ended. */
  cartData: CartData | null;
  /** What a member's card would save, in fen. */
  savePrice: number;
}

const rowsOf = ({ cartData }: State) => cartData?.groupItems.flatMap(({ cartitems }) => cartitems) ?? [];

export const computed = {
  isEmpty: (_: object, state: State) => state.cartData !== null && !rowsOf(state).length,
  hasItems: (_: object, state: State) => rowsOf(state).length > 0,
  isAllSelected: (_: object, state: State) => rowsOf(state).every(({ data }) => data.selected),
  savingTip: (_: object, { savePrice }: State) => `会员卡可省 ¥ ${(savePrice / 100).toFixed(2)}`,
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  const newest = latest();

  /** How many changes have not been saved. */
  let failures = 0;
  /** Ends when the changes so far have been sent and the cart has been read again. */
  let settled: Promise<unknown> = Promise.resolve();
  /** Changes the cart on the server and shows what has become of it; each change starts from what the last one left. */
  function change({ state, commit, dispatch }: ActionContext<State>, run: () => Promise<Reply>) {
    const sending = settled.then(async () => {
      try {
        accepted(await run());
      } catch (error) {
        failures += 1;
        throw error;
      } finally {
        // What the member has ticked or typed gives way to what the server has.
        commit('setState', { 'state.cartData': state.cartData });
      }
    });
    settled = sending.catch(() => {}).then(() => dispatch('loadCart'));
    return sending;
  }
  const setQuantity = (context: ActionContext<State>, row: CartRow, wanted: (now: number) => number) =>
    change(context, () => {
      const { id, data } = rowsOf(context.state).find((one) => one.id === row.id) ?? row;
      return vuq.app.run('cart.update_quantity', { id, quantity: wanted(data.product_quantity) });
    });

  return {
    onCreateState: () => ({ cartData: null, isVisitor: false, savePrice: 0 }),

    ...showToMembers<State>(vuq, async ({ dispatch }) => {
      accepted(await vuq.app.run('member_web.get_create_member'));
      await dispatch('loadCart');
    }),

    async loadCart({ commit }) {
      const isNewest = newest();
      const [cart, tips] = await Promise.all([
        vuq.app.run('cart.get_cart_data'),
        // The cart does without them.
        vuq.app.run('cart.get_member_card_tips').catch(() => undefined),
      ]);
      const { cartData = null } = accepted(cart);
      if (isNewest())
        commit('setState', { 'state.cartData': cartData, 'state.savePrice': tips?.savePrice ?? 0 });
    },

    takeOne: (context, { context: { eventData: row } }: Tap<CartRow>) =>
      setQuantity(context, row, (now) => now - 1),
    addOne: (context, { context: { eventData: row } }: Tap<CartRow>) =>
      setQuantity(context, row, (now) => now + 1),
    updateQuantity: (context, { context: { eventData: row }, data }: Typed<CartRow>) =>
      setQuantity(context, row, () => Number(data.detail.value)),

    toggleSelect: (context, { context: { eventData: row } }: Tap<CartRow>) =>
      change(context, () =>
        vuq.app.run('cart.update_selected', { id: row.id, selected: !row.data.selected }),
      ),
    toggleAll: (context) =>
      change(context, () =>
        vuq.app.run('cart.update_selected_all', { selected: !computed.isAllSelected({}, context.state) }),
      ),

    async deleteProduct(context, { context: { eventData: row } }: Tap<CartRow>) {
      const { confirm } = await vuq.showModal({
        title: '提示',
        content: '是否确认删除？',
        confirmText: '确定',
      });
      if (confirm) await change(context, () => vuq.app.run('cart.delete', { id: row.id }));
    },

    openPromotion: (_, { context: { eventData: promotion } }: Tap<Promotion>) =>
      vuq.app.goToPappUrl('promotiondetail', { uuid: promotion.uuid }),

    /** Not after a change that turns out to have failed: the checkout would hold what was just unticked. */
    async checkout({ state }) {
      const failuresBefore = failures;
      await settled;
      if (failures > failuresBefore) return;
      if (rowsOf(state).some(({ data }) => data.selected)) vuq.app.goToPappUrl('checkout');
      else void vuq.alert('提示', '至少选择一件商品才能结算');
    },
  };
});
