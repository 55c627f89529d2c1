import type { ListQuery, Page, ServerRecord } from '@/records/reply';

/** A shop of its own on the platform. */
export interface Store {
  name: string;
  /** Stored file key of the logo. */
  image: string | null;
  type_uuid__toone?: ServerRecord<{ name: string }> | null;
  /** Who sends its goods. */
  delivery_type: 'platform' | 'store';
  state: 'open' | 'pause' | 'close';
}

declare module '@/records/operations' {
  interface Operations {
    'zelstore_web.list': (query: ListQuery) => Page<ServerRecord<Store>>;
  }
}
