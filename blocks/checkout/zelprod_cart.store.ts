import { loadMember } from '@/blocks/shared/member/member';
import { defineStore } from '@/frame/define-store';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, inTurn, latest, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import type { ActionContext, Tap } from '@/frame/types';
import type { CartData, CartItem, CartRow, Promotion } from '@/records/cart';
import type { SiteUser } from '@/records/member';
import type { Reply } from '@/records/reply';

/** Only the server knows the total: what it was told to change has none until the cart has been read again. */
type Cart = Pick<CartData, 'groupItems'> & Partial<Pick<CartData, 'totalPrice'>>;

export interface State {
  /** It is known whose cart it is, and a member's has come. */
  isLoad: boolean;
  /** Whose cart it is; null for a visitor. */
  siteuser: Pick<SiteUser, 'id'> | null;
  /** Null until it has come. */
  cartData: Cart | null;
  /** What is no quantity yet: the field of a row may be empty while a number is typed in. */
  unfinished: { rowId: number; text: number | string } | null;
  refresherTriggered: boolean;
  /** The promotions of one group, over the page. */
  showPromotion: boolean;
  promotionItems: Promotion[];
}

type Context = ActionContext<State>;

const initialState: State = {
  isLoad: false,
  siteuser: null,
  cartData: null,
  unfinished: null,
  refresherTriggered: false,
  showPromotion: false,
  promotionItems: [],
};

const allRows = ({ groupItems }: Cart) => groupItems.flatMap(({ cartitems }) => cartitems);

export function isAllSelect(cart: Cart) {
  const rows = allRows(cart);
  return rows.length > 0 && rows.every(({ data }) => data.selected);
}

/** Where it is unknown, the server decides. */
const stockOf = ({ data }: CartRow) =>
  (data.is_property && data.sku ? data.sku.config : data.product_uuid__toone?.data)?.stock ?? Infinity;

/** What a change makes of the cart. */
type Change = (cart: Cart) => Cart;

const changeRows =
  (changed: (row: CartRow) => CartRow[]): Change =>
  ({ groupItems }) => ({
    groupItems: groupItems
      .map((group) => ({ ...group, cartitems: group.cartitems.flatMap(changed) }))
      .filter(({ cartitems }) => cartitems.length),
  });

/** Gives some rows other values. */
const withValues = (rows: CartRow[], values: Partial<CartItem>) =>
  changeRows((row) => [
    rows.some(({ id }) => id === row.id) ? { ...row, data: { ...row.data, ...values } } : row,
  ]);

/** Rows that are what they were stay the same records, so that they are not drawn again. */
function keepRows(shown: Cart, read: CartData): CartData {
  const known = new Map(allRows(shown).map((row) => [JSON.stringify(row), row]));
  return { ...read, ...changeRows((row) => [known.get(JSON.stringify(row)) ?? row])(read) };
}

const without = ({ id }: CartRow) => changeRows((row) => (row.id === id ? [] : [row]));

export const cartStore = defineStore<State>()((p) => {
  const newestCart = latest();
  /** The cart as the server has last confirmed it, and what is being made of it. */
  let stored: Cart | null = null;
  let changes: Change[] = [];
  /** How many changes have not been saved. */
  let failures = 0;
  /** Resolves when the changes so far have been sent and the cart has been read again. */
  let settled: Promise<unknown> = Promise.resolve();

  /** The same, for the changes that are made meanwhile too. */
  async function allSettled() {
    const soFar = settled;
    await soFar;
    if (settled !== soFar) await allSettled();
  }

  /** The last total stays until a reload has brought the next one, or has failed. */
  const show = ({ state, commit }: Context) =>
    commit('setState', {
      'state.cartData': stored && {
        ...state.cartData,
        ...changes.reduce((cart, apply) => apply(cart), stored),
      },
    });

  /** Changes that overtake each other would leave the cart as an older one wanted it. */
  const saveInTurn = inTurn((_: Context, save: () => Promise<void>) => save());

  /** Shows a change at once, so that the next tap counts on from it, and takes it back when it is not saved. */
  function change(context: Context, apply: Change, send: () => Promise<Reply>, failure = '保存错误') {
    // A cart that is still on its way is older than this change.
    newestCart();
    changes = [...changes, apply];
    show(context);
    const saving = saveInTurn(context, async () => {
      let isSaved = false;
      try {
        isSaved = !refused(p, await send(), failure);
      } finally {
        if (isSaved) stored = stored && apply(stored);
        else failures += 1;
        changes = changes.slice(1);
        show(context);
      }
    });
    settled = saving.catch(() => {}).then(() => !changes.length && context.dispatch('loadCart'));
    return saving;
  }

  function showBadge(count: number) {
    const index = p.getTabBarGroupSlugs().indexOf(`app_${p.app.getPappSlug()}-zelprod_cart`);
    if (index < 0) return;
    if (count) p.setTabBarBadge({ index, text: String(count) });
    else p.removeTabBarBadge({ index });
  }

  return {
    actions: {
      onCreateState: () => initialState,

      async onShow({ state, commit, dispatch }) {
        const isKnown = await dispatch('loadSiteuser');
        if (state.siteuser) await dispatch('loadCart');
        if (isKnown && (state.cartData || !state.siteuser)) commit('setState', { 'state.isLoad': true });
      },

      refresh: pullRefresh('loadCart'),

      /** Tells whether the server has answered. */
      async loadSiteuser({ state, commit }) {
        const member = await loadMember(p, 'zeluser_member_web');
        const siteuser = member && { id: member.data.siteuser_id };
        const isSame = siteuser?.id === state.siteuser?.id;
        if (!isSame) stored = null;
        commit('setState', {
          'state.siteuser': siteuser,
          // Nobody sees another member's cart.
          ...(!isSame && { 'state.cartData': null, 'state.isLoad': false }),
        });
        return true;
      },

      /** Changes that are on their way end with a load of their own. */
      async loadCart({ state, commit }) {
        if (changes.length) return settled;
        const isNewest = newestCart();
        try {
          const reply = await p.app.run('zelprod_cart.get_cart_data', { scene: '字符串' });
          if (!isNewest() || refused(p, reply, '操作错误')) return;
          const { cartData = null } = reply;
          stored = cartData && state.cartData ? keepRows(state.cartData, cartData) : cartData;
          showBadge(reply.meta?.total_count ?? 0);
        } finally {
          if (isNewest()) commit('setState', { 'state.cartData': stored });
        }
      },

      login: loginGate(p, ({ dispatch }) => dispatch('onShow')),

      async updateQuantity(context, { context: tap, data }: Tap<CartRow, number | string>) {
        const row = tap.eventData;
        const wanted = Number(data);
        const unfinished = wanted > 0 ? null : { rowId: row.id, text: data };
        context.commit('setState', { 'state.unfinished': unfinished });
        if (unfinished) return;
        const stock = stockOf(row);
        if (wanted > stock) toast(p, '库存不足');
        const quantity = wanted > stock ? Math.max(stock, 1) : wanted;
        await change(context, withValues([row], { product_quantity: quantity }), () =>
          p.app.run('zelprod_cart.update_quantity', { id: row.id, quantity }),
        );
      },

      /** The field then shows the last quantity again. */
      async endTyping({ state, commit }) {
        if (!state.unfinished) return;
        commit('setState', { 'state.unfinished': null });
        await p.alert('', '数量不能为空');
      },

      async toggleSelect(context, { context: { eventData: row } }: Tap<CartRow>) {
        const selected = !row.data.selected;
        await change(context, withValues([row], { selected }), () =>
          p.app.run('zelprod_cart.update_selected', { id: row.id, selected }),
        );
      },

      async toggleAllSelect(context) {
        const cart = context.state.cartData!;
        const selected = !isAllSelect(cart);
        await change(context, withValues(allRows(cart), { selected }), () =>
          p.app.run('zelprod_cart.update_selected_all', { selected }),
        );
      },

      async deleteProduct(context, { context: { eventData: row } }: Tap<CartRow>) {
        // What goes needs no quantity.
        context.commit('setState', { 'state.unfinished': null });
        if (!(await confirm(p, '是否确认删除？'))) return context.dispatch('loadCart');
        const remove = () => p.app.run('zelprod_cart.delete', { id: row.id });
        return change(context, without(row), remove, '删除错误');
      },

      /** Not after a change that turns out to have failed: the checkout would hold what was just unticked. */
      clickSubmit: busyGuard(async ({ state, dispatch }) => {
        const failuresBefore = failures;
        await withLoading(p, allSettled);
        if (failures > failuresBefore || !state.cartData || !p.isFocused()) return;
        // On a phone, a tap on a button does not leave the field.
        if (state.unfinished) return dispatch('endTyping');
        if (allRows(state.cartData).some(({ data }) => data.selected)) p.app.goToPappUrl('zelprod_checkout');
        else p.alert('提示', '至少选择一件商品才能结算');
      }),

      handleClickItem: (_, { context }: Tap<CartRow>) =>
        p.app.goToPappUrl('zelprod_detail', { uuid: context.eventData.data.product_uuid }),

      clickPromotion: (_, { context }: Tap<Promotion>) =>
        p.app.goToPappUrl('promotiondetail', { uuid: context.eventData.uuid }),

      openPromotionPop: ({ commit }, { context }: Tap<Promotion[]>) =>
        commit('setState', { 'state.promotionItems': context.eventData, 'state.showPromotion': true }),

      closePromotionPop: ({ commit }) => commit('setState', { 'state.showPromotion': false }),
    },
  };
});
