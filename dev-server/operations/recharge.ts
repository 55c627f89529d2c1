import { ownMember } from '@/dev-server/operations/member';
import { placeOrder, type StoredOrder } from '@/dev-server/order-course';
import type { Handlers } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';

export function raiseBalance({ siteuser_id, item_uuid }: StoredOrder, { members, rechargeProducts }: Tables) {
  const { price, credit_price = 0 } = rechargeProducts.get(item_uuid).data;
  ownMember({ member: { id: siteuser_id }, members }).data.siteuser_id__toone.pshop_money +=
    price + credit_price;
}

export const rechargeOperations = {
  'zelcharge_product_web.list': (query, { rechargeProducts }) => rechargeProducts.page(query),

  'zelcharge_user.submit_charge': ({ charge_product_uuid }, session) => {
    const { uuid, data } = session.rechargeProducts.get(charge_product_uuid);
    const order = placeOrder(session, {
      type: 'zelcharge',
      _type_display: '余额充值',
      vuqhref_orderdetail: 'app_kelvora-zelcharge_orderdetail',
      product_name: `余额充值${data.price / 100}元`,
      price: data.price,
      item_uuid: uuid,
    });
    return { order: { uuid: order.uuid } };
  },
} satisfies Partial<Handlers>;
