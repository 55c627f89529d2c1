import { changeBalance } from '@/dev-server/books';
import { placeOrder, type StoredOrder } from '@/dev-server/order-course';
import { rechargeDetails } from '@/dev-server/samples/recharge';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';

export function raiseBalance({ siteuser_id, item_uuid }: StoredOrder, tables: Tables) {
  const { price, credit_price = 0 } = tables.rechargeProducts.get(item_uuid).data;
  const gift = credit_price ? `，赠送${credit_price / 100}元` : '';
  changeBalance(tables, siteuser_id, {
    type: 'system',
    money: price + credit_price,
    remark: `充值${price / 100}元${gift}`,
  });
}

export const rechargeOperations = {
  'zelcharge_product_web.list': (query, { rechargeProducts }) => rechargeProducts.page(query),

  'zelcharge_user.submit_charge': ({ charge_product_uuid }, session) => {
    const product = session.rechargeProducts.get(charge_product_uuid);
    return { order: { uuid: placeOrder(session, rechargeDetails(product)).uuid } };
  },

  'zelcharge_user.get_walletitem_list': (query, { member, walletItems }) =>
    walletItems.of(member).page(query, ({ id, created, data }) => ({ id, created, ...data })),
} satisfies Partial<Handlers>;
