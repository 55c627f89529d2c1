import type { EssayCategory } from '@/records/knowledge';
import type { Member, SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { FileEntry } from '@/records/stored-file';

export interface Enterprise {
  name: string;
  /** Stored file key. */
  logo?: string | null;
  /** The deposit is paid. */
  is_deposit: boolean;
}

/** A deposit that an enterprise has paid at some time. */
export interface Deposit {
  /** In fen. */
  price: number;
  /** The enterprise has asked for it back. */
  is_apply: boolean;
  /** It has got it back. */
  is_return: boolean;
}

export type DepositingEnterprise = ServerRecord<
  Enterprise & { tomany__deposit_log__enterprise_uuid?: ServerRecord<Deposit>[] | null }
>;

/** Whom customers may call. */
interface EnterpriseOwner extends Pick<Member, 'is_certified'> {
  siteuser_id__toone?: Pick<SiteUser, 'mobile'> | null;
}

/** What the page of an enterprise tells. */
export interface EnterprisePage extends ServerRecord<
  Enterprise & {
    member_uuid__toone?: ServerRecord<EnterpriseOwner> | null;
    tomany__point__enterprise_uuid__aggs?: { sum__point: number } | null;
    tomany__leavemessage__enterprise_uuid__aggs?: { count: number } | null;
  }
> {
  /** How often its works were recommended. */
  include_count: number;
}

export interface EnterpriseWork {
  code: string;
  /** Stored file key of the cover. */
  image: string | null;
  /** Pictures and videos. */
  images?: FileEntry[] | null;
  /** Attachments. */
  urllist?: FileEntry[] | null;
}

/** Null sets no condition. */
export interface EnterpriseWorkFilters {
  data__type: 'pdf';
  /** The uuid of what the works are made for. */
  data__essayp_uuid: string | null;
  /** The uuid of what kind they are. */
  data__essay_category: string | null;
}

/** With the works that it has, of whichever enterprise. */
export type FilledCategory = ServerRecord<
  EssayCategory & { tomany__essay__essay_category_uuid?: ServerRecord<object>[] | null }
>;

/** A file of the tenant's library. */
export interface LibraryFile {
  name: string;
  /** Stored file key of its picture. */
  image: string | null;
  /** Stored file key of a document, address of any other file. */
  url: string;
  /** "file" for a document. */
  filetype: string;
}

/** A part of the library: the enterprises or the files of one type. */
export interface LibraryGroup {
  id: number;
  /** "enterprise" or a file type. */
  group: string;
  name: string;
  /** How many records the search finds in it. */
  value: number;
}

export interface LibraryPage extends Page<ServerRecord<LibraryFile>> {
  aggs: { group_by__filetype: LibraryGroup[] };
}

declare module '@/records/operations' {
  interface Operations {
    'auto_group_enterprise.list': (query: ListQuery) => Page<ServerRecord<Enterprise>>;
    'database_admin.filetype_list': (query: ListQuery) => LibraryPage;
    'enterprise_glance.detail': (kwargs: { uuid: string }) => Reply & { object?: EnterprisePage };
    /** The enterprise's works, all at once. */
    'enterprise_glance.new_essay': (kwargs: { uuid: string; filters: EnterpriseWorkFilters }) => Reply & {
      objects: ServerRecord<EnterpriseWork>[];
    };
    'essay_category_admin.list': (query: ListQuery) => Page<FilledCategory>;
    /** How the signed-in member has rated the enterprise before. */
    'essay_point.exist': (kwargs: { enterprise_uuid: string }) => Reply & {
      object?: ServerRecord<{ point: number }> | null;
    };
    'essay_point.create': (kwargs: { enterprise_uuid: string; point: number }) => Reply;
    /** That of the signed-in member. */
    'enterprise_glance.get_siteuser_enterprise': () => Reply & { object?: DepositingEnterprise };
    /** Places the order by which the enterprise of this uuid pays the deposit. */
    'deposit_web.submit': (kwargs: { uuid: string }) => Reply & { object: { uuid: string } };
    /** Asks for the deposit of the member's enterprise back. */
    'deposit_web.apply_refund': () => Reply;
  }
}
