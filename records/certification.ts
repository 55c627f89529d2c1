import type { XRegion } from '@/records/region';
import type { Reply, ServerRecord } from '@/records/reply';

/** A member's wish to be certified, or to have their enterprise certified. */
export interface Certification {
  siteuser_id: number | null;
  /** "apply" is for an enterprise. */
  type: 'apply' | 'user';
  apply_state: 'open' | 'done' | 'closed';
  /** What the reviewer has to say. */
  apply_response?: string;

  /** Of the brand, or of the person. */
  name: string;
  /** Stored file keys of the logo and the business licence; of persons, the two sides of the ID card. */
  image: string;
  license_image: string;
  license_file: string;
  description: string;
  contact_name: string;
  contact_mobile: string;
  address: string;
  xregion: Partial<XRegion>;
  xposition: object;
  /** Longitude and latitude. */
  position: string;
  store_category_uuid: string | null;
  delivery_type: string;
  _resource_uri: string;
}

declare module '@/records/operations' {
  interface Operations {
    /** The member's own; none before the first one. */
    'store_apply_web.get_apply_object': () => Reply & { object?: ServerRecord<Certification> | null };
    'store_apply_web.create_or_update_apply': (kwargs: { formData: Certification }) => Reply;
  }
}
