/*
 * Sells top-ups of the balance and lists the wallet's entries. A top-up is bought as an order like
 * others: submit_charge places it, and raiseBalance books the amount for such an order.
 */
import { changeBalance } from '@/dev-server/books';
import { placeOrder, type StoredOrder } from '@/dev-server/order-course';
import { rechargeDetails, rechargeEntry } from '@/dev-server/samples/recharge';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';

export const raiseBalance = ({ siteuser_id, item_uuid }: StoredOrder, tables: Tables) =>
  changeBalance(tables, siteuser_id, rechargeEntry(tables.rechargeProducts.get(item_uuid).data));

export const rechargeOperations = {
  'zelcharge_product_web.list': (query, { rechargeProducts }) => rechargeProducts.page(query),

  'zelcharge_user.submit_charge': ({ charge_product_uuid }, session) => {
    const product = session.rechargeProducts.get(charge_product_uuid);
    // The handler books nothing itself; the client gets the order's uuid to go on to payment with.
    return { order: { uuid: placeOrder(session, rechargeDetails(product)).uuid } };
  },

  'zelcharge_user.get_walletitem_list': (query, { member, walletItems }) =>
    walletItems.of(member).page(query, ({ id, created, data }) => ({ id, created, ...data })),
} satisfies Partial<Handlers>;
