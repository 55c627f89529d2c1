import type { Address } from '@/records/address';
import type { PromotionResult } from '@/records/cart';
import type { FormDescription, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import type { TraceEntry } from '@/records/parcel';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { Sku } from '@/records/sku';
import type { Store } from '@/records/store';

/** Not paid, paid, sent, received, cancelled. */
export type OrderState = 'topay' | 'tosend' | 'send' | 'success' | 'cancel';

type Named = ServerRecord<{ name: string }>;

export interface OrderItem {
  product_uuid: string;
  product_name: string;
  /** Stored file key. */
  product_image: string | null;
  product_quantity: number;
  /** Of one piece, in fen. */
  product_price: number;
  is_property: boolean;
  sku: Sku | null;
  store_uuid__toone?: ServerRecord<Pick<Store, 'name'> & Partial<Pick<Store, 'delivery_type'>>> | null;
}

export interface OrderItemRecord extends ServerRecord<OrderItem> {
  _maxPromotionResult?: PromotionResult | null;
}

/** All sums are in fen. A time that begins with "1970" was never set. */
export interface Order {
  state: OrderState;
  _state_display: string;
  /** "zelprod" for products of the shop. */
  type: string;
  _type_display: string;
  /** A page of its own for this order, or nothing. */
  vuqhref_orderdetail: string;

  /** The number that members see, and that names the payment. */
  order_id: string;
  /** `_vuq_pay_url` is the page that pays online. */
  order_id__toone?: { _vuq_pay_url: string } | null;
  /** How it was paid, or last tried to. */
  payment_code: string;
  /** The voucher of a bank transfer. */
  bank_data: { bank_remark?: string; bank_images?: MediaEntry[] };

  /** What is due, and what it is made of. */
  price: number;
  product_price: number;
  shipment_price: number;
  promotion_price: number;
  coupon_price: number;
  credit_price: number;
  /** The points behind `credit_price`. */
  credit: number;

  /** What was bought, in short. */
  product_name: string;
  product_image: string | null;
  product_quantitys: number;
  tomany__zelorder_orderitem__order_uuid?: OrderItemRecord[] | null;
  /** The order's history. */
  tomany__zelorder_action__order_uuid?: ServerRecord<{ remark: string }>[] | null;

  /** Until then it can be paid; afterwards it is cancelled. */
  pay_end_date: string;
  pay_date: string;
  /** Then it counts as received. */
  success_end_date: string;
  refund_end_date: string;

  is_addressbook: boolean;
  addressbook_data: { data: Pick<Address, 'name' | 'mobile' | 'address' | 'detail'> } | null;
  is_delivery_datetime: boolean;
  delivery_start_datetime: string;
  delivery_end_datetime: string;
  /** The member's note. */
  message: string;
  is_receipt: boolean;
  is_order_form: boolean;
  order_form: FormDescription | null;
  order_formdata: FormValues;

  /** "store" when all of it comes from one store. */
  store_order_type: string;
  store_name: string;
  store_uuid__toone?: Named | null;
  /** Of a service: who, when, and the slot that was booked. */
  store_staff_uuid__toone?: Named | null;
  service_date: string;
  booking_item_uuid__toone?: Named | null;
}

export interface OrderRecord extends ServerRecord<Order> {
  /** Its items can be sent back. */
  _can_refund: boolean;
}

/** One shipment of an order. */
export interface Parcel {
  /** "default" for the order's own. */
  type: string;
  express_uuid__toone?: Named | null;
  express_code: string;
  express_no: string;
  trace_data?: { trace?: TraceEntry[] };
  /** The after-sales request on whose account it travels. */
  refund_uuid?: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelorder_user.list': (query: ListQuery) => Page<OrderRecord>;
    'zelorder_user.detail': (kwargs: { uuid: string }) => Reply & { object?: OrderRecord };
    'zelorder_user.create_action_user_cancel': (kwargs: { order_uuid: string }) => Reply;
    /** The goods have come. */
    'zelorder_user.create_action_user_success': (kwargs: { order_uuid: string }) => Reply;
    /** The parcels of the order that `item_uuid` names. */
    'zelexp_express_api.get_delivery_list': (query: {
      filters: { item_uuid: string };
    }) => Page<ServerRecord<Parcel>>;
  }
}
