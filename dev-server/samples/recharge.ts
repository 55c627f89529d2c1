import { createTable } from '@/dev-server/record-store';
import type { RechargeProduct } from '@/records/recharge';

const products: Record<string, RechargeProduct> = {
  '100元': { price: 10000, credit_price: 1000 },
  '50元': { price: 5000, credit_price: 0 },
  '200元': { price: 20000, credit_price: 2500 },
  '1000元': { price: 100000, credit_price: 18800 },
};

export const rechargeTables = () => ({ rechargeProducts: createTable('zelcharge_product', products) });
