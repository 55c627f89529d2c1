import type { Category, CategoryNode } from '@/records/category';
import type { FormDescription, FormValues } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { ProductProperty } from '@/records/sku';

/** A product of the shop; prices are in fen. */
export interface Product {
  name: string;
  /** Stored file key. */
  image: string | null;
  /** The gallery. */
  images: MediaEntry[];
  price: number;
  /** What it costs elsewhere; shown struck through. */
  compare_price?: number;
  /** The price, or the prices of its SKUs, ready to show. */
  _price_range: string;
  /** Of a product without options. */
  stock: number;
  sales: number;
  /** Skill value that a buyer needs. */
  exp: number;
  summary: string;
  /** Rich text. */
  description: string;
  /** Sold by SKU. */
  is_property: boolean;
  property: ProductProperty;
  /** The smallest comes first. */
  order: number;

  category_uuid: string;
  category_uuid__toone?: ServerRecord<ProductCategory> | null;
  tag_uuids__manytomany?: ServerRecord<{ name: string }>[] | null;
  /** Values of the shop's attribute form, and of the category's. */
  attribute: FormValues;
  category_attribute: FormValues;

  /** Empty for what the shop sells itself. */
  store_uuid: string;
  store_product_category_uuid: string;
  /** Open to distribution, and what a distributor earns with it. */
  is_pshop: boolean;
  _pshop_money?: number;
}

export interface ProductRecord extends ServerRecord<Product> {
  /** What it costs this member. */
  _priceBundle?: {
    /** Ready to show. */
    price_property_range: string;
    price_member_range_full?: string;
    memberBenefitProduct?: { data: { property: Pick<ProductProperty, 'sku'> } };
  };
  extraData: {
    memberBenefits: { id: number; data: { summary: string } }[];
    promotions: unknown[];
    couponActivitys: ServerRecord<{ name: string }>[];
  };
}

export interface ProductCategory extends Category {
  /** Its products have the attributes of this form. */
  is_attribute: boolean;
  attribute_form: FormDescription;
}

/** A product found by a picture. */
export interface PictureHit {
  /** The product's uuid. */
  brief: string;
  /** The higher, the more alike. */
  score: number;
}

/** How the tenant runs the shop. */
export interface ShopConfig {
  /** Products can be searched for by a picture. */
  is_search_image: boolean;
  /** The banner of the shop's home page. */
  vuqapp_images: MediaEntry[];
  /** Products cannot be shared. */
  is_show_app_forward: boolean;
  /** The mini-program that a shared product opens in. */
  zovur_related_vuqapp: string;
  /** All products have the attributes of this form. */
  is_attribute: boolean;
  attribute_form: FormDescription;
}

declare module '@/records/operations' {
  interface Operations {
    'zelprod_config.get': () => Reply & { data?: ShopConfig };
    /** The root categories. */
    'zelprod_category_admin.get_category_tree': () => Reply & { objects: CategoryNode<ProductCategory>[] };
    /** The same for the categories that a store has of its own. */
    'zelprod_store_product_category_admin.get_category_tree': (kwargs: {
      store_uuid: string;
    }) => Reply & { objects: CategoryNode[] };
    /** A category's products are also those of the categories below it. */
    'zelprod_product_web.list': (query: ListQuery) => Page<ProductRecord>;
    'zelprod_product_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ProductRecord };
    /** By the key of a stored picture. */
    'zelbaidu_product_image.search': (kwargs: {
      image: string;
    }) => Reply & { object?: { result: PictureHit[] } };
  }
}
