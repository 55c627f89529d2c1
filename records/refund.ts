import type { MediaEntry } from '@/records/media';
import type { OrderItem, OrderItemRecord } from '@/records/order';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** Goods back for money, goods for goods, money alone, the freight. */
export type RefundType = 'refund' | 'exchange' | 'refund_money' | 'express';
/** Being looked at, accepted, settled, refused. */
export type RefundState = 'open' | 'doing' | 'done' | 'closed';

/** What a member asks for when something is wrong with an item of an order. */
export interface Refund {
  type: RefundType;
  _type_display: string;
  state: RefundState;
  _state_display: string;
  request_description: string;
  /** The shop's answer; may be empty. */
  response_description: string;
  /** The newest first. */
  images: MediaEntry[];
  orderitem_uuid: string;
  orderitem_uuid__toone?: OrderItemRecord | null;
  order_uuid: string;
  order_uuid__toone?: ServerRecord<{ order_id: string }> | null;
}

export type RefundableItem = ServerRecord<OrderItem & { order_uuid__toone?: ServerRecord<object> | null }>;

interface Pictures {
  /** Key of the first one, or "blank.png". */
  image: string;
  images: MediaEntry[];
}

export interface RefundApplication extends Pictures {
  type: RefundType;
  orderitem_uuid: string;
  request_description: string;
}

/** The parcel in which the goods go back. */
export interface ReturnParcel extends Pictures {
  remark: string;
  express_no: string;
  refund_uuid: string;
  /** The courier. */
  express_uuid: string;
  orderitem_uuid: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelorder_refund_web.get_apply_data': (kwargs: { orderitem_uuid: string }) => Reply & {
      object?: RefundableItem;
    };
    'zelorder_refund_web.apply': (application: RefundApplication) => Reply;
    'zelorder_refund_web.list': (query: ListQuery) => Page<ServerRecord<Refund>>;
    /** An error for an item that nothing was asked for yet. */
    'zelorder_refund_web.detail': (kwargs: { orderitem_uuid: string }) => Reply & {
      object?: ServerRecord<Refund>;
    };
    'zelorder_refund_web.submit_delivery': (parcel: ReturnParcel) => Reply;
    'zelexp_express_api.get_express_list': (query: ListQuery) => Page<ServerRecord<{ name: string }>>;
  }
}
