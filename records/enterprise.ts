import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

export interface Enterprise {
  name: string;
  /** Stored file key. */
  logo: string | null;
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
    /** That of the signed-in member. */
    'enterprise_glance.get_siteuser_enterprise': () => Reply & { object?: DepositingEnterprise };
    /** Places the order by which the enterprise of this uuid pays the deposit. */
    'deposit_web.submit': (kwargs: { uuid: string }) => Reply & { object: { uuid: string } };
    /** Asks for the deposit of the member's enterprise back. */
    'deposit_web.apply_refund': () => Reply;
  }
}
