import type { ListQuery, Page, ServerRecord } from '@/records/reply';

export interface Enterprise {
  name: string;
  /** Stored file key. */
  logo: string | null;
}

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
  }
}
