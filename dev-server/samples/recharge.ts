import { randomUUID } from 'node:crypto';
import { createTable } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { RechargeProduct, WalletItem } from '@/records/recharge';
import type { ServerRecord } from '@/records/reply';

type StoredWalletItem = Omit<WalletItem, 'id' | 'created'> & { siteuser_id: number };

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

/** How 林晓 has come to her balance, newest first. */
const entries: Record<string, [type: WalletItem['type'], money: number]> = {
  '“国画山水十二讲”订单分佣': ['orderitem', 1995],
  '提现到银行卡（尾号 3456）': ['withdraw', 50000],
  '购买“《中国传统色》等2种商品”': ['system_deduct', 19600],
  '“故园四季木版年画（装裱）”“二十四节气火漆印章礼盒”“紫砂西施壶”等商品订单分佣，买家确认收货后发放': [
    'orderitem',
    12860,
  ],
  '充值100元，赠送10元': ['system', 11000],
  // Of a kind that the app does not know.
  活动期间余额暂存: ['hold', 3000],
  '“双面绣台屏”订单分佣': ['orderitem', 36000],
  '提现到支付宝（138****0001）': ['withdraw', 1000],
  '充值1000元，赠送188元': ['system', 118800],
  系统更正: ['system_deduct', 5],
  '“陶土烧成测试片套装”订单分佣': ['orderitem', 18600],
};

const walletItems = Object.fromEntries(
  Object.entries(entries).map(([remark, [type, money]]) => {
    const item: StoredWalletItem = { siteuser_id: siteuserId('林晓'), type, money, remark };
    return [remark, item];
  }),
);

export const rechargeTables = () => ({
  rechargeProducts: createTable('zelcharge_product', products),
  walletItems: createTable('zelcharge_walletitem', walletItems),
});
