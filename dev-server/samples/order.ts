import { groupsOf, rowOf, type Shop } from '@/dev-server/cart-groups';
import { cancel, newOrder, pay, receive, send, type StoredOrder } from '@/dev-server/order-course';
import { createTable, type RecordStore, sampleTime, sampleUuid, timeText } from '@/dev-server/record-store';
import { lineOf, type ShipmentRule, tourForm, type Wanted } from '@/dev-server/samples/cart';
import { orderSums } from '@/dev-server/sums';
import type { Address } from '@/records/address';
import type { OrderState } from '@/records/order';

const HOUR = 3_600_000;

type Row = [state: OrderState, goods: Wanted[], payment?: string, more?: Partial<StoredOrder>];

/** The orders of 林晓, newest first. */
const rows: Row[] = [
  ['topay', [['山水鎏金黄铜书签', 2]]],
  [
    'topay',
    [
      ['手拉坯品茗杯', 2, '天青_150ml'],
      ['建窑油滴天目茶盏', 1],
      ['紫砂西施壶', 1],
    ],
  ],
  [
    'topay',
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
  ['tosend', [['敦煌藻井真丝方巾', 1, '90cm']], 'WXPAY', { message: '送人的礼物，请不要放价格单' }],
  [
    'tosend',
    [['良渚亲子考古一日营', 2]],
    'ALIPAY',
    {
      is_order_form: true,
      order_form: tourForm,
      order_formdata: { traveller: '林小满', age: 'child', diet: '花生过敏' },
    },
  ],
  [
    'tosend',
    [
      ['二十四节气火漆印章礼盒', 1],
      ['宣纸手工线装笔记本', 3],
    ],
    'CODPAY',
  ],
  [
    'send',
    [
      ['《中国传统色》', 1],
      ['《江南园林图录》', 1],
    ],
    'MONEY',
  ],
  ['send', [['双面绣台屏', 1]], 'WXPAY', { is_receipt: true }],
  ['send', [['鲁班锁六件套', 2]], 'ALIPAY'],
  ['success', [['苏绣入门材料包', 1]], 'WXPAY'],
  ['success', [['国画山水十二讲', 1, '点评']], 'MONEY', { credit: 500 }],
  ['success', [['作品著作权登记（加急件）', 1]], 'ALIPAY', { is_receipt: true }],
  [
    'success',
    [
      ['蓝染棉麻帆布包', 4],
      ['景泰蓝胸针', 1],
      ['缂丝香囊', 2],
      ['苏绣团扇', 1],
    ],
    'WXPAY',
  ],
  ['success', [['莲花倒流香炉', 1]], 'CODPAY'],
  ['cancel', [['木版年画', 1]]],
  ['cancel', [['花梨木镇纸', 1]]],
  ['success', [['陶土烧成测试片套装', 2]], 'WXPAY'],
];

const stages: OrderState[] = ['topay', 'tosend', 'send', 'success'];

/** Leads an order up to its state, some hours for each. */
function lead(data: StoredOrder, state: OrderState, payment_code: string, start: number) {
  const order = { data };
  const reaches = (stage: OrderState) => stages.indexOf(state) >= stages.indexOf(stage);
  data.payment_code = payment_code;
  if (state === 'cancel') cancel(order, '买家取消订单', start + HOUR);
  if (reaches('tosend')) pay(order, payment_code, start + HOUR / 10);
  // The shop takes its time with some, so that there are always orders to be sent.
  if (state === 'tosend') data.sent = Infinity;
  if (reaches('send')) send(order, start + 5 * HOUR);
  if (reaches('success')) receive(order, '确认收货', start + 50 * HOUR);
  return data;
}

type Tables = Shop & { addresses: RecordStore<Address>; shipments: RecordStore<ShipmentRule> };

export const orderTables = ({ addresses, shipments, ...shop }: Tables) => {
  const [address] = addresses.all({ data__is_default: true });
  const [shipment] = shipments.all();
  const samples = rows.map(([state, goods, payment = '', more], index) => {
    const start = sampleTime(index);
    const items = goods.map((wanted, position) => {
      const id = index * 10 + position;
      const record = { id, uuid: sampleUuid('zelorder_orderitem', id), created: timeText(start) };
      return rowOf({ ...record, data: lineOf(shop.products, wanted) }, shop);
    });
    const sums = orderSums(groupsOf(items), { shipment: shipment!.data, credit: more?.credit });
    const details = { siteuser_id: 1001, is_addressbook: true, addressbook_data: address!, ...more };
    return lead(newOrder(items, sums, details, start), state, payment, start);
  });
  return { orders: createTable('zelorder_order', samples, ({ id }) => ({ siteuser_id: id })) };
};
