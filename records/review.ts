import type { MediaEntry } from '@/records/media';
import type { SiteUser } from '@/records/member';
import type { ListQuery, Page, ServerRecord } from '@/records/reply';

/** What a member wrote about something bought, or the merchant's reply to it. */
export interface Review {
  /** The text. */
  name: string;
  /** Stars, up to 5. */
  score: number;
  images: MediaEntry[];
  siteuser_id__toone?: Pick<SiteUser, '_display_avatar' | '_hide_mobile_nickname'> | null;
  product_uuid: string;
  /** The merchant's replies. */
  tomany__zelreview_review__parent_uuid?: ServerRecord<Pick<Review, 'name'>>[] | null;
}

declare module '@/records/operations' {
  interface Operations {
    'zelreview_web.list': (query: ListQuery) => Page<ServerRecord<Review>>;
  }
}
