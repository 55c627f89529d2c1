/*
 * Lists the amounts that can be recharged and turns such a product into the details of an order
 * and into the entry for the balance.
 */
import { createTable } from '@/dev-server/record-store';
import type { RechargeProduct } from '@/records/recharge';
import type { ServerRecord } from '@/records/reply';

/** What an order holds that adds to the balance. */
export const rechargeDetails = ({ uuid, data: { price } }: ServerRecord<RechargeProduct>) => ({
  type: 'zelcharge',
  _type_display: '余额充值',
  vuqhref_orderdetail: 'app_kelvora-zelcharge_orderdetail',
  product_name: `余额充值${price / 100}元`,
  product_image: 'sample/recharge/充值.png',
  price,
  item_uuid: uuid,
});

/**
 * Amounts are in fen, and credit_price is the gift on top of what is paid.
 */
const products: Record<string, RechargeProduct> = {
  '100元': { price: 10000, credit_price: 1000 },
  '50元': { price: 5000, credit_price: 0 },
  '200元': { price: 20000, credit_price: 2500 },
  '1000元': { price: 100000, credit_price: 18800 },
};

/** What a recharge adds to the balance. */
export function rechargeEntry({ price, credit_price = 0 }: RechargeProduct) {
  // The gift is part of the money added and is also named in the remark: 20000 with 2500 adds
  // 22500 and reads 充值200元，赠送25元. A gift of 0 is not mentioned.
  const gift = credit_price ? `，赠送${credit_price / 100}元` : '';
  return { type: 'system', money: price + credit_price, remark: `充值${price / 100}元${gift}` } as const;
}

export const rechargeTables = () => ({ rechargeProducts: createTable('zelcharge_product', products) });
