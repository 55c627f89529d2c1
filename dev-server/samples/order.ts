/*
 * Creates the orders of one member, both purchases of goods and recharges of the balance, and
 * takes each through the same steps that lead an order to its state. Every row says how many hours
 * ago its order began; items, sums and later events are dated or computed from there. Both kinds
 * are finally merged by time into one table. The tables of addresses, products, recharge products
 * and shipments must be filled before orderTables runs.
 */
import { groupsOf, rowOf, type Shop } from '@/dev-server/cart-groups';
import { cancel, goodsOf, newOrder, pay, receive, send, type StoredOrder } from '@/dev-server/order-course';
import { createTable, type RecordStore, sampleUuid, timeText } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { lineOf, type ShipmentRule, tourForm, type Wanted } from '@/dev-server/samples/cart';
import { rechargeDetails } from '@/dev-server/samples/recharge';
import { orderSums } from '@/dev-server/sums';
import type { Address } from '@/records/address';
import type { OrderState } from '@/records/order';
import type { RechargeProduct } from '@/records/recharge';

const HOUR = 3_600_000;

type Row = [
  state: OrderState,
  hoursAgo: number,
  goods: Wanted[],
  payment?: string,
  more?: Partial<StoredOrder>,
];

/** The orders of 林晓, newest first, each by the name that tests and other samples use. */
const rows: Record<string, Row> = {
  书签: ['topay', 7, [['山水鎏金黄铜书签', 2]]],
  茶具: [
    'topay',
    14,
    [
      ['手拉坯品茗杯', 2, '天青_150ml'],
      ['建窑油滴天目茶盏', 1],
      ['紫砂西施壶', 1],
    ],
  ],
  礼品: [
    'topay',
    21,
    [['商务礼品定制', 50]],
    'BANK',
    {
      bank_data: {
        bank_remark: '杭州青禾文化创意有限公司 礼品定制款',
        bank_images: [{ type: 'image', value: 'sample/payment/转账凭证.png', name: '转账凭证.png', url: '' }],
      },
      is_receipt: true,
    },
  ],
  茶壶: ['topay', 24, [['紫砂西施壶', 1]], 'SPLIT'],
  方巾: ['tosend', 28, [['敦煌藻井真丝方巾', 1, '90cm']], 'WXPAY', { message: '送人的礼物，请不要放价格单' }],
  考古营: [
    'tosend',
    35,
    [['良渚亲子考古一日营', 2]],
    'ALIPAY',
    {
      is_order_form: true,
      order_form: tourForm,
      order_formdata: { traveller: '林小满', age: 'child', diet: '花生过敏' },
    },
  ],
  文房: [
    'tosend',
    42,
    [
      ['二十四节气火漆印章礼盒', 1],
      ['宣纸手工线装笔记本', 3],
    ],
    'CODPAY',
  ],
  图书: [
    'send',
    49,
    [
      ['《中国传统色》', 1],
      ['《江南园林图录》', 1],
    ],
    'MONEY',
  ],
  台屏: ['send', 56, [['双面绣台屏', 1]], 'WXPAY', { is_receipt: true }],
  鲁班锁: ['send', 63, [['鲁班锁六件套', 2]], 'ALIPAY'],
  材料包: ['success', 70, [['苏绣入门材料包', 1]], 'WXPAY'],
  国画课: ['success', 77, [['国画山水十二讲', 1, '点评']], 'MONEY', { credit: 500 }],
  著作权登记: ['success', 84, [['作品著作权登记（加急件）', 1]], 'ALIPAY', { is_receipt: true }],
  配饰: [
    'success',
    91,
    [
      ['蓝染棉麻帆布包', 4],
      ['景泰蓝胸针', 1],
      ['缂丝香囊', 2],
      ['苏绣团扇', 1],
    ],
    'WXPAY',
  ],
  茶会: [
    'success',
    95,
    [
      ['紫砂西施壶', 1],
      ['节气日历（2026）', 2],
      ['故园四季木版年画（装裱）', 1],
      ['二十四节气火漆印章礼盒', 1],
    ],
    'MONEY',
  ],
  香炉: ['success', 98, [['莲花倒流香炉', 1]], 'CODPAY'],
  年画: ['cancel', 105, [['木版年画', 1]]],
  镇纸: ['cancel', 112, [['花梨木镇纸', 1]]],
  测试片: ['success', 119, [['陶土烧成测试片套装', 2]], 'WXPAY'],
};

/** What 林晓 has added to her balance. Some recharges bring a gift, which is sent. */
const recharges: Record<
  string,
  [state: OrderState, hoursAgo: number, product: string, payment?: string, gift?: Wanted]
> = {
  充值: ['topay', 30, '200元'],
  分批充值: ['topay', 31, '1000元', 'SPLIT'],
  充值送茶杯: ['tosend', 58, '1000元', 'WXPAY', ['手拉坯品茗杯', 1, '天青_150ml']],
  充值送书签: ['send', 80, '1000元', 'ALIPAY', ['山水鎏金黄铜书签', 1]],
  // Its time to pay is up.
  过期充值: ['topay', 100, '100元'],
  取消的充值: ['cancel', 130, '50元'],
  到账的充值: ['success', 300, '100元', 'WXPAY'],
};

/**
 * The order matters, since lead compares positions in this list. The state cancel is absent on
 * purpose of that comparison: its index is -1, below every stage, so a cancelled order is neither
 * paid nor sent.
 */
const stages: OrderState[] = ['topay', 'tosend', 'send', 'success'];

/** Leads an order up to its state, some hours for each. */
function lead(data: StoredOrder, state: OrderState, payment_code: string, start: number) {
  // The steps below take a record with a data field, and their results are not used. Only what
  // they change in data itself reaches the caller.
  const order = { data };
  // For send, at position 2, this holds for tosend and send but not for success: the order is paid
  // and sent, not received.
  const reaches = (stage: OrderState) => stages.indexOf(state) >= stages.indexOf(stage);
  // Set for unpaid orders too, so that one waiting for a bank transfer already carries its way of
  // payment.
  data.payment_code = payment_code;
  if (state === 'cancel') cancel(order, '买家取消订单', start + HOUR);
  // Payment comes 6 minutes after the start, sending after 5 hours, receipt after 50. A row with
  // the state success must therefore lie more than 50 hours back, or its receipt would be in the
  // future; one of 70 hours ago was received 20 hours ago.
  if (reaches('tosend')) pay(order, payment_code, start + HOUR / 10);
  if (reaches('send')) send(order, start + 5 * HOUR);
  if (reaches('success')) receive(order, '确认收货', start + 50 * HOUR);
  return data;
}

type Tables = Shop & {
  addresses: RecordStore<Address>;
  rechargeProducts: RecordStore<RechargeProduct>;
  shipments: RecordStore<ShipmentRule>;
};

export const orderTables = ({ addresses, rechargeProducts, shipments, ...shop }: Tables) => {
  // One address must be marked as default, because every order with a delivery is given this one.
  const [address] = addresses.all({ data__is_default: true });
  // The shipment of this name has to exist: its data is read for each order of goods, which throws
  // if nothing was found.
  const [shipment] = shipments.all({ data__name: '普通快递' });
  const owner = { siteuser_id: siteuserId('林晓') };
  const delivery = { is_addressbook: true, addressbook_data: address! };
  const startOf = (hoursAgo: number) => Date.now() - hoursAgo * HOUR;

  const itemsOf = (order: string, goods: Wanted[], start: number) =>
    goods.map((wanted, id) => {
      // The name joins order and product, as in 茶具/紫砂西施壶, and other samples refer to items by it.
      // The variant is not part of it, so a product may stand only once in an order.
      const uuid = sampleUuid('zelorder_orderitem', `${order}/${wanted[0]}`);
      return rowOf({ id, uuid, created: timeText(start), data: lineOf(shop.products, wanted) }, shop);
    });

  const ofGoods = Object.entries(rows).map(([name, [state, hoursAgo, goods, payment = '', more]]) => {
    const start = startOf(hoursAgo);
    const items = itemsOf(name, goods, start);
    // The sums need the credit spent, which only some rows give. It is passed here and reaches the
    // order again with the other extras.
    const sums = orderSums(groupsOf(items), { shipment: shipment!.data, credit: more?.credit });
    // The extras of the row come last and so win over goods, sums, owner and delivery.
    const order = newOrder({ ...goodsOf(items, start), ...sums, ...owner, ...delivery, ...more }, start);
    return { name, start, order: lead(order, state, payment, start) };
  });

  const ofRecharges = Object.entries(recharges).map(
    ([name, [state, hoursAgo, product, payment = '', gift]]) => {
      const start = startOf(hoursAgo);
      const details = rechargeDetails(rechargeProducts.get(sampleUuid('zelcharge_product', product)));
      // Only a recharge with a gift has something to send, so only then does it get an address.
      const order = newOrder({ ...details, ...owner, ...(gift && delivery) }, start);
      const goods = gift && goodsOf(itemsOf(name, [gift], start), start);
      // Adds just the lines of the gift to the order. Spreading all of goods into it could replace
      // fields that come from the recharge. Without a gift nothing is pushed.
      order.tomany__zelorder_orderitem__order_uuid.push(
        ...(goods?.tomany__zelorder_orderitem__order_uuid ?? []),
      );
      return { name, start, order: lead(order, state, payment, start) };
    },
  );

  // Mixes both kinds, newest first: the recharge of 30 hours ago lands between the orders of 28
  // and 35. Names must be unique across both lists, as the objects below keep only the last entry
  // of a name.
  const all = [...ofGoods, ...ofRecharges].toSorted((a, b) => b.start - a.start);
  return {
    orders: createTable(
      'zelorder_order',
      Object.fromEntries(all.map(({ name, order }) => [name, order])),
      Object.fromEntries(all.map(({ name, start }) => [name, start])),
    ),
  };
};
