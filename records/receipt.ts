import type { Page, Reply, ServerRecord } from '@/records/reply';

/** Whom an invoice is made out to. */
export interface Receipt {
  /** The owner; null until the server has stored the record. */
  siteuser_id: number | null;
  type: 'person' | 'unit';
  _type_display?: string;
  name: string;
  /** The fields from here on are those of a unit. This one is its tax number. */
  code: string;
  address: string;
  mobile: string;
  bank: string;
  account: string;
  /** The invoice goes there. */
  email: string;
  _resource_uri: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelpiao_web.list': (query: { limit: number; offset: number }) => Page<ServerRecord<Receipt>>;
    'zelpiao_web.detail': (kwargs: { uuid: string }) => Reply & { object?: ServerRecord<Receipt> };
    'zelpiao_web.create': (kwargs: { data: Receipt }) => Reply;
    'zelpiao_web.update': (kwargs: { id: number; data: Receipt }) => Reply;
    'zelpiao_web.delete': (kwargs: { id: number }) => Reply;
  }
}
