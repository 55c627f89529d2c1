import { randomUUID } from 'node:crypto';
import { createTable } from '@/dev-server/record-store';
import type { RechargeProduct } from '@/records/recharge';
import type { ServerRecord } from '@/records/reply';

/** What an order holds that adds to the balance. */
export function rechargeDetails({ uuid, created, data: { price } }: ServerRecord<RechargeProduct>) {
  const product_name = `余额充值${price / 100}元`;
  const product_image = 'sample/recharge/充值.png';
  return {
    type: 'zelcharge',
    _type_display: '余额充值',
    vuqhref_orderdetail: 'app_kelvora-zelcharge_orderdetail',
    product_name,
    product_image,
    price,
    item_uuid: uuid,
    tomany__zelorder_orderitem__order_uuid: [
      {
        id: 1,
        uuid: randomUUID(),
        created,
        data: {
          product_uuid: uuid,
          product_name,
          product_image,
          product_quantity: 1,
          product_price: price,
          is_property: false,
          sku: null,
        },
      },
    ],
  };
}

const products: Record<string, RechargeProduct> = {
  '100元': { price: 10000, credit_price: 1000 },
  '50元': { price: 5000, credit_price: 0 },
  '200元': { price: 20000, credit_price: 2500 },
  '1000元': { price: 100000, credit_price: 18800 },
};

/** What a recharge adds to the balance. */
export function rechargeEntry({ price, credit_price = 0 }: RechargeProduct) {
  const gift = credit_price ? `，赠送${credit_price / 100}元` : '';
  return { type: 'system', money: price + credit_price, remark: `充值${price / 100}元${gift}` } as const;
}

export const rechargeTables = () => ({ rechargeProducts: createTable('zelcharge_product', products) });
