import type { MediaEntry } from '@/records/media';
import type { SiteUser } from '@/records/member';
import type { OrderItem } from '@/records/order';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

type Author = Pick<SiteUser, '_display_avatar' | '_hide_mobile_nickname'>;

/** The merchant's answer to a review. */
export interface ReviewReply {
  name: string;
  siteuser_id__toone?: Author | null;
}

/** What a member wrote about something bought. */
export interface Review {
  /** The text. */
  name: string;
  /** Stars, up to 5. */
  score: number;
  images?: MediaEntry[] | null;
  siteuser_id__toone?: Author | null;
  product_uuid: string;
  item_uuid__toone?: ServerRecord<Pick<OrderItem, 'product_name' | 'product_image'>> | null;
  tomany__zelreview_review__parent_uuid?: ServerRecord<ReviewReply>[] | null;
}

/** How many reviews there are of a kind, or with a tag. */
export interface ReviewCount {
  /** Null counts all; "is_images" those with pictures; any other is a `score_type`. */
  id: string | null;
  name: string;
  value: number;
}
export interface ReviewTag extends ServerRecord<{ name: string }> {
  value: number;
}

/** Something that the member has bought and may review. */
export interface ReviewableItem extends ServerRecord<
  Pick<OrderItem, 'product_uuid' | 'product_name' | 'product_image' | 'store_uuid__toone'> & {
    /** What the aspects and tags of its review go by. */
    product_type: string;
  }
> {
  _type: 'toreview' | 'reviewed';
  _review?: ServerRecord<Review> | null;
}

/** One of the things that a review rates. */
export interface ReviewAspect {
  id: number;
  name: string;
}
export interface RatedAspect extends ReviewAspect {
  score: number;
}

export interface ReviewSubmission {
  name: string;
  /** Key of the first picture, or "blank.png". */
  image: string;
  score: number;
  images: MediaEntry[];
  item_type: string;
  item_uuid: string;
  tag_uuids: string[];
  score_data: RatedAspect[];
}

declare module '@/records/operations' {
  interface Operations {
    'zelreview_web.list': (query: ListQuery) => Page<ServerRecord<Review>>;
    'zelreview_web.get_review_count': (query: {
      filters: Record<string, unknown>;
    }) => Reply & { reviewcount?: ReviewCount[]; zelreview_tags?: ReviewTag[] };

    'zelreview_web.list_review': (query: {
      type: ReviewableItem['_type'];
      limit: number;
      offset: number;
    }) => Page<ReviewableItem>;
    'zelreview_web.get_toreview_item': (kwargs: { item_type: string; item_uuid: string }) => Reply & {
      object?: ReviewableItem;
    };
    'zelreview_web.get_tag_andi_tem': (kwargs: { item_type: string }) => Reply & {
      review_config?: { items?: ServerRecord<ReviewAspect>[]; tags?: ServerRecord<{ name: string }>[] };
    };
    'zelreview_web.submit_comment': (review: ReviewSubmission) => Reply;
  }
}
