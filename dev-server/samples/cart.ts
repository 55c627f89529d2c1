import { createTable, type RecordStore } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { storeUuid, type StoreName } from '@/dev-server/samples/store';
import type { CheckoutConfig, Shipment } from '@/records/cart';
import type { FormDescription } from '@/records/forms';
import type { Product } from '@/records/product';

/** What a cart keeps of a row; all else comes from the product. */
export interface CartLine {
  siteuser_id: number;
  product_uuid: string;
  /** Key of the chosen SKU. */
  sku: string | null;
  quantity: number;
  selected: boolean;
  /** Bought at once: the cart does not hold it, but the next checkout is about it alone. */
  isAtOnce: boolean;
}

/** What a store does for those who buy from it; sums are in fen. */
interface Offer {
  /** From so much on, so much less. */
  steps?: { from: number; off: number }[];
  /** 9 leaves 90 % of each price. */
  rate?: number;
  /** How it packs its goods. */
  packing?: string;
  notice?: string;
}

const offersByStore: Partial<Record<StoreName, Offer>> = {
  青白瓷坊: {
    steps: [
      { from: 30000, off: 4000 },
      { from: 60000, off: 10000 },
    ],
    packing: '易碎品加固',
  },
  绣娘工坊: { steps: [{ from: 20000, off: 2000 }], notice: '手工制作，约7天后发出' },
  纸间书房: { rate: 9 },
};

/** By the store's uuid. */
export const offers = new Map(
  Object.entries(offersByStore).map(([name, offer]) => [storeUuid(name as StoreName), offer]),
);

export interface ShipmentRule extends Shipment {
  /** In fen; nothing for goods that are fetched. */
  price: number;
  /** Free for goods from this sum on. */
  free_from?: number;
}

const shipments: ShipmentRule[] = [
  { name: '普通快递', price: 800, free_from: 9900 },
  { name: '次日达快递', price: 1800 },
  { name: '到店自提（杭州良渚）', price: 0 },
];

export const checkoutConfig: CheckoutConfig = {
  shipment_merge_mode: 'user',
  is_addressbook: true,
  is_delivery_datetime: true,
  is_show_receipt: true,
  is_credit_pay: true,
  credit_exchange_ratio: 0.01,
  credit_min_exchange: 100,
  credit_max_exchange: 1000,
  is_order_form: false,
  order_form: null,
};

/** Who books a study tour tells who will come. */
export const TOUR_STORE = storeUuid('半亩方塘研学社');
export const tourForm: FormDescription = {
  fields: [
    { key: 'traveller', label: '营员姓名', type: 'text', required: true },
    {
      key: 'age',
      label: '年龄段',
      type: 'radio',
      required: true,
      choices: [
        { key: 'child', name: '儿童' },
        { key: 'adult', name: '成人' },
      ],
    },
    { key: 'diet', label: '忌口与过敏', type: 'text' },
  ],
};

/** A product by a part of its name, how many, and the SKU. */
export type Wanted = [name: string, quantity: number, sku?: string];

export function lineOf(products: RecordStore<Product>, [name, quantity, sku]: Wanted): CartLine {
  const [product, other] = products.all({ data__name__icontains: name });
  if (!product || other)
    throw new Error(`Not one sample product is called ${name}, but ${other ? 'several' : 'none'}`);
  return {
    siteuser_id: siteuserId('林晓'),
    product_uuid: product.uuid,
    sku: sku ?? null,
    quantity,
    selected: true,
    isAtOnce: false,
  };
}

/** What 林晓 has in the cart, newest first. */
const selected: Wanted[] = [
  ['手拉坯品茗杯', 2, '天青_150ml'],
  ['建窑油滴天目茶盏', 1],
  ['景泰蓝胸针', 3],
  ['中国传统色', 1],
];
const others: Wanted[] = [
  ['苏绣入门材料包', 1],
  ['缂丝香囊', 1],
];

export const cartTables = ({ products }: { products: RecordStore<Product> }) => ({
  cartLines: createTable('zelprod_cart', [
    ...selected.map((wanted) => lineOf(products, wanted)),
    ...others.map((wanted) => ({ ...lineOf(products, wanted), selected: false })),
  ]),
  shipments: createTable('zelshipment', shipments),
});
