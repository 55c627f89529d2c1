import type { PublicPerson, SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { FileEntry, UploadData } from '@/records/stored-file';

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

/** Names an author of a work, or by its code the knowledge that it draws on. */
export interface EssayShare {
  name: string;
  proportion: number;
}

/** A work as members fill it in. What only new works are asked for, or only stored ones, may be missing. */
export interface EssayForm {
  name: string;
  /** Stored file key of the cover; "blank.png" while there is none. */
  image: string;
  /** In yuan; a text when it was typed, null when the field was left empty. */
  price: number | string | null;
  /** Where it belongs, and what the member has chosen for it. */
  essayp_uuid_uuid?: string | null;
  essayp?: { uuid: string; name: string } | null;
  essay_category_uuid: string | null;
  essayc?: Pick<ServerRecord<EssayCategory>, 'uuid' | 'data'> | null;
  /** The work itself: pictures or videos. */
  images: FileEntry[];
  video: UploadData[];
  /** Attachments. */
  urllist: UploadData[];
  /** Authors. */
  list: EssayShare[];
  essay_list: EssayShare[];
  /** What the author says of it. */
  summary?: string;
  /** Contribution value; the same values as a price. */
  con?: number | string | null;
  /** Addresses of 3D and 2D models. */
  models?: string[];
  /** Others may download it: so say new works. */
  is_onsale?: boolean;
  /** The same, as the form of stored works asks it. */
  is_active?: boolean;
  essaytype?: 'enterprise' | 'user';
  state?: 'review' | 'pass';
  /** Further authors. */
  member_uuids?: string[];
  code?: string;
  description?: string;
  url?: string;
  type?: string;
  order?: number;
  essay_uuids?: string[];
  member_uuid?: string | null;
  siteuser_id?: number | null;
  enterprise_uuid?: string | null;
  _resource_uri?: string;
}

/** Only members are told the number. */
interface EssayAuthor {
  data: { siteuser_id__toone?: (PublicPerson & Partial<Pick<SiteUser, 'mobile'>>) | null };
}

/** An original work. What the server adds to a record, from "is_like" on, is missing where there is nothing to add. */
export interface Essay extends Partial<EssayForm> {
  name: string;
  code: string;
  image: string;
  price: number | string | null;
  essayp_uuid: string;
  essay_category_uuid: string;
  summary: string;
  /** All its pictures: `key` is the one to show, `url` the one to look at closely. */
  image_list?: { id: number; key: string; url: string }[];
  urllist: UploadData[];
  /** Whose work it is. */
  siteuser_id: number | null;
  is_like?: boolean;
  is_favorite?: boolean;
  essay_category_uuid__toone?: ServerRecord<EssayCategory> | null;
  siteuser_id__toone?: PublicPerson | null;
  /** The same person; the number comes only with a single work, and only to members. */
  member_uuid__toone?: EssayAuthor | null;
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

/** A document that members may start from, or go by. */
export interface KnowledgeTemplate {
  name: string;
  /** As it is to be shown. */
  size: string;
  /** Stored file key. */
  url: string;
  type: 'temple' | 'standard';
}

/** Knowledge that a work can draw on. */
export interface KnowledgeHint {
  id: number;
  name: string;
  data: { name: string; code?: string };
}

declare module '@/records/operations' {
  interface Operations {
    'essay_product_category_web.list': () => Page<ServerRecord<EssayProductCategory>>;
    'essay_category.list': (kwargs: { type?: EssayCategory['type'] }) => Page<ServerRecord<EssayCategory>>;
    /** All works at once. */
    'essay_web.list': (query: { filters: EssayFilters }) => Page<ServerRecord<Essay>>;
    'essay_web.own_list': (query: ListQuery & { list: OwnList }) => Page<ServerRecord<ListedWork>>;
    'essay_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Essay> };
    /** A work with an `id` replaces the stored one. */
    'essay_web.submit': (kwargs: { formData: EssayForm; id?: number }) => Reply;
    'essay_like.toggle': (kwargs: { uuid: string }) => Reply;
    'essay_favorite.toggle': (kwargs: { uuid: string }) => Reply;
    /** Authors whose names hold the typed text. */
    'project_web.name': (kwargs: { name: string }) => {
      objects?: Pick<ServerRecord<{ name: string }>, 'id' | 'data'>[];
    };
    /** Knowledge whose name or code holds the typed text, but for what `essay_list` names already. */
    'project_web.essayname': (kwargs: { name: string; essay_list?: EssayShare[] }) => {
      objects?: KnowledgeHint[];
    };
    'knowtemple_web.list': (query: ListQuery) => Page<ServerRecord<KnowledgeTemplate>>;
  }
}
