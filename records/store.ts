import type { Category, CategoryNode } from '@/records/category';
import type { FormDescription } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** A shop of its own on the platform. It begins as the application of its merchant. */
export interface Store {
  /** The merchant. */
  siteuser_id: number | null;
  /** Others see the store once it is approved. */
  apply_state: 'tocheck' | 'success' | 'refuse';
  name: string;
  /** Stored file key of the logo. */
  image: string | null;
  /** Photos of the place. */
  images?: MediaEntry[];
  description: string;
  type_uuid: string | null;
  type_uuid__toone?: ServerRecord<StoreType> | null;
  category_uuid: string | null;
  /** What it sells: products, services, or both. */
  features?: ('zelprod' | 'zelsvc')[];
  /** Who sends its goods. */
  delivery_type: 'platform' | 'store';
  state: 'open' | 'pause' | 'close';
  _state_display?: string;
  service_hours: string;
  contact_mobile: string;
  /** The region, and the rest of the address. */
  address: string;
  detail: string;
  /** Longitude and latitude, "121.475461,31.228379"; null or empty while unknown. */
  position: string | null;

  /** Run by the tenant itself. */
  is_own: boolean;
  is_recommend: boolean;
  /** The smallest comes first. */
  order: number;
  /** Stars from 1 to 5; 0 before the first review. */
  rating?: number;
  score: number;
  sales: number;
  reviews_count: number;
  /** What a customer spends, in fen. */
  avg_price?: number;

  /** When the contract ends. */
  end_date: string;
  /** Only its merchant is told. */
  isSoonEnd?: boolean;
  soonEndTip?: string;
  /** The member has marked it. */
  _isStar?: boolean;
}

export interface StoreType {
  name: string;
  summary: string;
  /** Stored file key. */
  image: string;
  /** Whether applicants also fill in the form. */
  is_infoform: boolean;
  infoform: FormDescription;
}

export interface StoreCategory extends Category {
  /** Stored file key. */
  image: string;
  is_onsale: boolean;
}

/** How the tenant works with its merchants. */
export interface StoreConfig {
  /** Members can apply to become one. */
  is_open_apply: boolean;
  /** Of the service. */
  contact_mobile: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelstore_config.get': () => Reply & { data?: StoreConfig };
    /** The root categories. */
    'zelstore_category_admin.get_category_tree': () => Reply & { objects: CategoryNode<StoreCategory>[] };
    /** A category's stores are also those of the categories below it. */
    'zelstore_web.list': (query: ListQuery) => Page<ServerRecord<Store>>;
    'zelstore_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Store> };

    /** The store of the signed-in merchant; null for other members. */
    'zelstore_store_admin.get_store_info': () => Reply & { object?: ServerRecord<Store> | null };
    'zelstore_web.change_state': (kwargs: { state: 'open' | 'pause' }) => Reply;
  }
}
