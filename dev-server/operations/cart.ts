import { groupsOf, promotionsOf, rowOf, stockOf } from '@/dev-server/cart-groups';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers, Session } from '@/dev-server/session';
import { goodsSums } from '@/dev-server/sums';
import type { Sku } from '@/records/sku';

/** What the member's cart holds, or what was bought without it. */
const linesOf = ({ member, cartLines }: Session, isAtOnce: boolean) =>
  cartLines.of(member).where({ isAtOnce });

/** The member's cart, newest row first. */
const cartRows = (session: Session) =>
  linesOf(session, false)
    .all()
    .map((line) => rowOf(line, session));

/** What the checkout is about: what was bought at once, until the cart is looked at again, or what is selected there. */
export function rowsToBuy(session: Session) {
  const atOnce = linesOf(session, true).all();
  const lines = atOnce.length ? atOnce : linesOf(session, false).all();
  return lines.filter(({ data }) => data.selected).map((line) => rowOf(line, session));
}

/** Leaves nothing of what has been ordered to be ordered again. */
export function clearOrdered(session: Session) {
  const atOnce = linesOf(session, true).all();
  // These stay, or an order that is sent twice would take the rows of the cart.
  for (const { data } of atOnce) data.selected = false;
  if (atOnce.length) return;
  const cart = linesOf(session, false);
  for (const { id } of cart.where({ selected: true }).all()) cart.remove(id);
}

function checkQuantity(quantity: number) {
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('数量不能为空');
}

/** Puts a choice on top of what there is of it already. */
function put(
  { uuid, sku, quantity }: { uuid: string; sku: Sku | null; quantity: number },
  session: Session,
  isAtOnce: boolean,
) {
  checkQuantity(quantity);
  const product = session.products.get(uuid).data;
  const chosen = product.property.sku?.find(({ key }) => key === sku?.key);
  if (product.is_property && !chosen?.config.active) throw new Refusal('请先选择可用的规格');

  const choice = { product_uuid: uuid, sku: chosen?.key ?? null };
  const own = linesOf(session, isAtOnce).where(choice);
  const [line] = own.all();
  const wanted = quantity + (line?.data.quantity ?? 0);
  if (wanted > (chosen?.config ?? product).stock) throw new Refusal('库存不足');
  if (line) own.update(line.id, { quantity: wanted, selected: true });
  else own.create({ quantity: wanted, selected: true });
}

function forgetAtOnce(session: Session) {
  const lines = linesOf(session, true);
  for (const { id } of lines.all()) lines.remove(id);
}

export const cartOperations = {
  'zelprod_cart.get_cart_data': (_, session) => {
    forgetAtOnce(session);
    const rows = cartRows(session);
    const groupItems = groupsOf(rows);
    const { product_price, promotion_price } = goodsSums(groupItems);
    return {
      cartData: { groupItems, totalPrice: product_price - promotion_price },
      meta: { total_count: rows.length },
    };
  },

  'zelprod_cart.add': (choice, session) => {
    put(choice, session, false);
    return {};
  },

  'zelprod_cart.buy_now': (choice, session) => {
    forgetAtOnce(session);
    put(choice, session, true);
    return {};
  },

  'zelprod_cart.update_quantity': ({ id, quantity }, session) => {
    checkQuantity(quantity);
    const own = session.cartLines.of(session.member);
    // One piece of what is sold out may stay: the checkout refuses it.
    if (quantity > Math.max(1, stockOf(rowOf(own.get(id), session)))) throw new Refusal('库存不足');
    own.update(id, { quantity });
    return {};
  },

  'zelprod_cart.update_selected': ({ id, selected }, { member, cartLines }) => {
    cartLines.of(member).update(id, { selected });
    return {};
  },

  'zelprod_cart.update_selected_all': ({ selected }, session) => {
    for (const { data } of linesOf(session, false).all()) data.selected = selected;
    return {};
  },

  'zelprod_cart.delete': ({ id }, { member, cartLines }) => {
    cartLines.of(member).remove(id);
    return {};
  },

  'promotion_web.detail': ({ uuid }, { stores, products }) => {
    for (const store of stores.all()) {
      const object = promotionsOf(store).find((promotion) => promotion.uuid === uuid);
      if (object) return { object, products: products.all({ data__store_uuid: store.uuid }) };
    }
    throw new Refusal('活动已结束');
  },
} satisfies Partial<Handlers>;
