import { groupsOf, promotionsOf, rowOf, stockOf } from '@/dev-server/cart-groups';
import { Refusal } from '@/dev-server/protocol';
import type { Handlers, Session } from '@/dev-server/session';
import { goodsSums } from '@/dev-server/sums';
import type { Sku } from '@/records/sku';

/** The member's cart, newest row first. */
export const cartRows = (session: Session) =>
  session.cartLines
    .of(session.member)
    .all()
    .map((line) => rowOf(line, session));

function checkQuantity(quantity: number) {
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('数量不能为空');
}

/** Puts a choice into the cart: on top of what it holds of it, or in its place and as the only selected row. */
function put(
  { uuid, sku, quantity }: { uuid: string; sku: Sku | null; quantity: number },
  session: Session,
  way: 'add' | 'buy',
) {
  checkQuantity(quantity);
  const { member, cartLines, products } = session;
  const product = products.get(uuid).data;
  const chosen = product.property.sku?.find(({ key }) => key === sku?.key);
  if (product.is_property && !chosen?.config.active) throw new Refusal('请先选择可用的规格');

  const choice = { product_uuid: uuid, sku: chosen?.key ?? null };
  const own = cartLines.of(member).where(choice);
  const [line] = own.all();
  const wanted = quantity + (way === 'add' && line ? line.data.quantity : 0);
  if (wanted > (chosen?.config ?? product).stock) throw new Refusal('库存不足');
  if (way === 'buy') selectAll(session, false);
  if (line) own.update(line.id, { quantity: wanted, selected: true });
  else own.create({ ...choice, siteuser_id: member!.id, quantity: wanted, selected: true });
}

function selectAll({ member, cartLines }: Session, selected: boolean) {
  for (const { data } of cartLines.of(member).all()) data.selected = selected;
}

export const cartOperations = {
  'zelprod_cart.get_cart_data': (_, session) => {
    const rows = cartRows(session);
    const groupItems = groupsOf(rows);
    const { product_price, promotion_price } = goodsSums(groupItems);
    return {
      cartData: { groupItems, totalPrice: product_price - promotion_price },
      meta: { total_count: rows.length },
    };
  },

  'zelprod_cart.add': (choice, session) => {
    put(choice, session, 'add');
    return {};
  },

  'zelprod_cart.buy_now': (choice, session) => {
    put(choice, session, 'buy');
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
    selectAll(session, selected);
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
