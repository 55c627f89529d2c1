import type { SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** What a work is made for. */
export interface EssayProductCategory {
  name: string;
}

/** What kind of work it is. */
export interface EssayCategory {
  name: string;
  /** Whose works it is for. */
  type: 'user' | 'enterprise';
  /** Its works have a price. */
  is_pay: boolean;
}

/** An original work. What the server adds to a record, from "is_like" on, is missing where there is nothing to add. */
export interface Essay {
  name: string;
  code: string;
  /** Stored file key of the cover. */
  image: string;
  /** In yuan; a text when it was typed. */
  price: number | string;
  essayp_uuid: string;
  essay_category_uuid: string;
  /** What the author says of it. */
  summary: string;
  /** All its pictures: `key` is the one to show, `url` the one to look at closely. */
  image_list?: { id: number; key: string; url: string }[];
  /** Attachments. */
  urllist: { key: string; name: string }[];
  /** Further authors. */
  member_uuids?: string[];
  /** Whose work it is. */
  siteuser_id: number | null;
  is_like?: boolean;
  is_favorite?: boolean;
  essay_category_uuid__toone?: ServerRecord<EssayCategory> | null;
  siteuser_id__toone?: SiteUser | null;
  member_uuid__toone?: { data: { siteuser_id__toone?: SiteUser | null } } | null;
  tomany__essay_favorite__essay_uuid__aggs?: { count: number } | null;
  tomany__glance__essay_uuid__aggs?: { count: number } | null;
  tomany__like__essay_uuid__aggs?: { count: number } | null;
}

/** Null sets no condition. */
export interface EssayFilters {
  data__essayp_uuid: string | null;
  data__essay_category_uuid: string | null;
  /** Part of a work's name or code. */
  data__name__icontains: string | null;
}

/** The lists of works that each member has. */
export type OwnList = 'published' | 'favorite' | 'like' | 'glance' | 'share';

/** A work in such a list; the record's `created` says when it came there. */
export interface ListedWork {
  essay_uuid__toone?: ServerRecord<Essay> | null;
}

declare module '@/records/operations' {
  interface Operations {
    'essay_product_category_web.list': () => Page<ServerRecord<EssayProductCategory>>;
    'essay_category.list': (kwargs: { type?: EssayCategory['type'] }) => Page<ServerRecord<EssayCategory>>;
    /** All works at once. */
    'essay_web.list': (query: { filters: EssayFilters }) => Page<ServerRecord<Essay>>;
    'essay_web.own_list': (query: ListQuery & { list: OwnList }) => Page<ServerRecord<ListedWork>>;
    'essay_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Essay> };
    'essay_like.toggle': (kwargs: { uuid: string }) => Reply;
    'essay_favorite.toggle': (kwargs: { uuid: string }) => Reply;
  }
}
