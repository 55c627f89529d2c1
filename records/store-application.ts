import type { FormDescription, FormValues } from '@/records/forms';
import type { XRegion } from '@/records/region';
import type { ListQuery, Reply, ServerRecord } from '@/records/reply';
import type { Store, StoreCategory, StoreType } from '@/records/store';

/** What a merchant asks for a store with. The server keeps both as one record. */
export interface StoreApplication extends Omit<Store, 'delivery_type' | 'is_own' | 'order' | 'score'> {
  /** Key of one of the tenant's choices; empty until it is chosen. */
  delivery_type: string;
  contact_name: string;
  /** Of the region; the rest of the address is in `detail`. */
  adcode: string;
  province: string;
  city: string;
  district: string;
  xregion: Partial<XRegion>;
  xposition: object;

  /** What the type of store asks for besides, and the answers. */
  infoform?: FormDescription | null;
  infoformdata?: FormValues | null;

  /** Stored file key. */
  license_image: string;
  license_file: string;
  refuse_reason: string;
  service_rate: number;
  shipment_merge_mode: string;
  stars_count: number;
  _resource_uri: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelstore_type_web.list': () => Reply & { objects: ServerRecord<StoreType>[] };
    'zelstore_category_admin.all_list': (query: Pick<ListQuery, 'filters'>) => Reply & {
      objects: ServerRecord<StoreCategory>[];
    };
    /** The member's own application, also once it is a store; none before the first one. */
    'zelstore_web.get': () => Reply & { object?: ServerRecord<StoreApplication> | null };
    /** Takes a first application and each change of it. */
    'zelstore_web.create': (kwargs: { formData: StoreApplication }) => Reply;
  }
}
