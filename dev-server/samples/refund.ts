/*
 * Builds the tables of refund requests, of the parcels that belong to some of them, and of
 * couriers. One key made of order and product leads to everything: the uuids of the order, the
 * order item and the request are all derived from it. refundTables needs a filled orders table,
 * because it reads there whom each order belongs to.
 */
import type { StoredOrder } from '@/dev-server/order-course';
import { createTable, type RecordStore, sampleUuid } from '@/dev-server/record-store';
import type { Refund, RefundState, RefundType } from '@/records/refund';

const HOUR = 3_600_000;

/**
 * A request together with its owner, whom refundTables copies from the order.
 */
export interface StoredRefund extends Refund {
  siteuser_id: number;
}

/** A parcel on account of a request: the goods on their way back, or those that take their place. */
interface StoredParcel {
  order_uuid: string;
  refund_uuid: string;
  type: 'tocompany' | 'touser';
  courier_uuid: string;
  express_no: string;
  /**
   * A time in milliseconds since the epoch.
   */
  sent: number;
}

interface Courier {
  name: string;
  code: string;
  order: number;
}

const couriers: Courier[] = [
  { name: '速达快递', code: 'SD', order: 1 },
  { name: '远航物流', code: 'YH', order: 2 },
];

/**
 * Parcels refer to their courier by this uuid, so the name passed in has to be one from the list
 * above.
 */
export const courierUuid = (name: string) => sampleUuid('zelexp_express', name);

export const typeNames: Record<RefundType, string> = {
  refund: '退款退货',
  exchange: '换货',
  refund_money: '仅退款',
  express: '退运费',
};
export const stateNames: Record<RefundState, string> = {
  open: '处理中',
  doing: '待寄回',
  done: '已处理',
  closed: '已拒绝',
};

/**
 * Without an answer the response is an empty text, without pictures the list is empty, and without
 * a parcel no delivery is recorded.
 */
type Row = [
  state: RefundState,
  type: RefundType,
  reason: string,
  more?: { answer?: string; pictures?: string[]; parcel?: StoredParcel['type'] },
];

/** Of 林晓, by order and product, newest first: some hours apart, and each later than its order. */
const rows: Record<string, Row> = {
  '测试片/陶土烧成测试片套装': ['done', 'exchange', '有两片在路上碎了。', { parcel: 'touser' }],
  '鲁班锁/鲁班锁六件套': ['open', 'refund', '少了一件，只收到五件。', { pictures: ['五件', '包装盒'] }],
  '台屏/双面绣台屏': ['doing', 'exchange', '底座有裂纹，希望换一件。', { answer: '同意换货，请寄回。' }],
  '图书/《中国传统色》': [
    'doing',
    'refund',
    '买重了，还没有拆封。',
    { answer: '可以退，运费由买家承担。', parcel: 'tocompany' },
  ],
  '配饰/蓝染棉麻帆布包': ['open', 'refund_money', '四只都掉色，染到了衣服。'],
  '香炉/莲花倒流香炉': [
    'closed',
    'refund',
    '烟流得没有视频里好看。',
    {
      answer: '倒流效果与环境气流有关，请在无风处使用；商品本身没有质量问题，无法退货，敬请谅解。',
      pictures: ['香炉正面', '香炉侧面', '底座', '烟'],
    },
  ],
  '材料包/苏绣入门材料包': ['done', 'express', '商品页写明包邮，却收了运费。', { answer: '已退回运费。' }],
};

type Orders = { orders: RecordStore<StoredOrder> };

export function refundTables({ orders }: Orders) {
  const refunds: Record<string, StoredRefund> = {};
  const parcels: Record<string, StoredParcel> = {};
  for (const [item, [state, type, reason, more = {}]] of Object.entries(rows)) {
    // The part before the slash names the order and the whole key names the item: 台屏/双面绣台屏 is an
    // item of the order 台屏.
    const order_uuid = sampleUuid('zelorder_order', item.split('/')[0]!);
    const { answer = '', pictures = [], parcel } = more;
    // The owner is read from the order and not repeated in the rows, so the two cannot disagree.
    // The order has to exist, since its data is used without a check.
    refunds[item] = {
      siteuser_id: orders.get(order_uuid).data.siteuser_id,
      type,
      _type_display: typeNames[type],
      state,
      _state_display: stateNames[state],
      request_description: reason,
      response_description: answer,
      images: pictures.map((name) => ({ type: 'image', value: `sample/refunds/${name}.png` })),
      orderitem_uuid: sampleUuid('zelorder_orderitem', item),
      order_uuid,
    };
    // The parcel is filed under the same key as its request and points back to it by uuid. Its
    // number is made of the digits of a derived uuid, with letters and hyphens dropped and at most
    // twelve kept, so it is the same each time; the time of sending is six hours before the call.
    if (parcel)
      parcels[item] = {
        order_uuid,
        refund_uuid: sampleUuid('zelorder_refund', item),
        type: parcel,
        courier_uuid: courierUuid('远航物流'),
        express_no: `YH${sampleUuid('parcel', item).replace(/\D/g, '').slice(0, 12)}`,
        sent: Date.now() - 6 * HOUR,
      };
  }
  return {
    refunds: createTable('zelorder_refund', refunds),
    parcels: createTable('zelexp_delivery', parcels),
    couriers: createTable('zelexp_express', couriers),
  };
}
