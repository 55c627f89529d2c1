import type { FormDescription, FormValues } from '@/records/forms';
import type { Product } from '@/records/product';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { Sku } from '@/records/sku';
import type { Store } from '@/records/store';

/** All sums are in fen. */

/** What a promotion makes of a row. */
export interface PromotionResult {
  /** Of all its pieces, before and after the promotion. */
  price: number;
  afterPromotionPrice: number;
  /** Of one piece, after the promotion. */
  displayAfterPromotionPrice: number;
}

/** A way to send goods, and what it costs. */
export interface Shipment {
  name: string;
}

export interface CartProduct extends Pick<Product, 'name' | 'image' | 'stock'> {
  shipment_uuid: string;
  shipment_uuid__toone?: ServerRecord<Shipment> | null;
}

export interface CartItem {
  /** Takes part in the total and in the checkout. */
  selected: boolean;
  product_uuid: string;
  product_uuid__toone?: ServerRecord<CartProduct> | null;
  product_quantity: number;
  /** Of one piece, before promotions. */
  product_price: number;
  /** The product was chosen by its options: `sku` holds the choice and its stock. */
  is_property: boolean;
  sku: Sku | null;
  /** Null for what the shop sells itself. */
  store_uuid__toone?: ServerRecord<Store> | null;
  _cart_notice: string | null;
}

export interface CartRow extends ServerRecord<CartItem> {
  _selfPromotionsResults: { summary: string }[];
  /** The best one. */
  _maxPromotionResult: PromotionResult | null;
}

export interface Promotion extends ServerRecord<{ promotion_item: { data: { summary: string } } }> {
  /** Beside its summary where it stands alone. */
  _display_summary: string;
  /** Beside its summary in a list of several. */
  _display_name: string;
}

/** The rows that share their promotions. */
export interface CartGroup {
  id: string;
  /** "default" for rows without promotions of their own. */
  groupName: string;
  promotions: Promotion[];
  cartitems: CartRow[];
}

export interface CartData {
  groupItems: CartGroup[];
  /** Of the selected rows. */
  totalPrice: number;
}

/** What the member is about to buy. */
export interface CheckoutCart extends CartData {
  /** What the points take off; `totalPrice` is without it already. */
  creditPrice: number;
  /** The points that the server has applied. */
  useCredit: number;
}

export interface CheckoutConfig {
  /** "user": the buyer chooses the way of sending. */
  shipment_merge_mode: string;
  /** Orders need an address. */
  is_addressbook: boolean;
  is_delivery_datetime: boolean;
  is_show_receipt: boolean;
  is_credit_pay: boolean;
  /** What a point is worth, in yuan. */
  credit_exchange_ratio: number;
  /** Points for one order. */
  credit_min_exchange: number;
  credit_max_exchange: number;
  /** Orders come with the answers to a form. */
  is_order_form: boolean;
  order_form: FormDescription | null;
}

/** What the buyer has chosen; the totals follow it. */
export interface CheckoutChoices {
  use_credit: number;
  shipment_uuid: string | null;
  couponitem_uuid: string | null;
  addressbook_uuid: string | null;
}

export interface Checkout extends Reply {
  cartData?: CheckoutCart;
  /** What the freight is called, costs and comes from, all ready to show. */
  shipment_data?: { name: string; summary: string; detail: string };
  /** Absent while no coupon applies. */
  coupon_data?: { summary: string } | null;
  config?: { data: CheckoutConfig };
  /** Of an error: "shipment_error", "credit_error" or another. */
  message_data?: { type: string };
}

export interface OrderSubmission extends CheckoutChoices {
  message: string | null;
  formData: FormValues;
  /** The sum that the buyer has seen. */
  totalPrice: number;
  receipt_uuid?: string;
  is_delivery_datetime: boolean;
  delivery_start_datetime: string;
  delivery_end_datetime: string;
}

/** `uuid` is the product's. */
interface Choice {
  uuid: string;
  /** Null for a product without options. */
  sku: Sku | null;
  quantity: number;
}

declare module '@/records/operations' {
  interface Operations {
    'zelprod_cart.get_cart_data': (kwargs: {
      /** Means "text": the server wants this placeholder as it is. */
      scene: '字符串';
    }) => Reply & { cartData?: CartData; meta?: { total_count: number } };
    'zelprod_cart.add': (choice: Choice) => Reply;
    /** Puts it into the cart too, as the only selected row. */
    'zelprod_cart.buy_now': (choice: Choice) => Reply;
    'zelprod_cart.update_quantity': (kwargs: { id: number; quantity: number }) => Reply;
    'zelprod_cart.update_selected': (kwargs: { id: number; selected: boolean }) => Reply;
    'zelprod_cart.update_selected_all': (kwargs: { selected: boolean }) => Reply;
    'zelprod_cart.delete': (kwargs: { id: number }) => Reply;

    /** With the products that it is for. */
    'promotion_web.detail': (kwargs: {
      uuid: string;
    }) => Reply & { object?: Promotion; products?: ServerRecord<Product>[] };

    'zelprod_order.get_checkout_data': (choices: CheckoutChoices) => Checkout;
    'zelprod_order.submit': (submission: OrderSubmission) => Reply & { order?: { uuid: string } };
    'zelshipment_shipment_web.list': (query: ListQuery) => Page<ServerRecord<Shipment>>;
  }
}
