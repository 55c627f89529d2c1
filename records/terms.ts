import type { ListQuery, Page, ServerRecord } from '@/records/reply';

/** A document that members agree to. */
export interface Terms {
  name: string;
  /** "member" for the user agreement, "service", "privacy" … */
  type: string;
  _type_display: string;
  /** Rich text. */
  description: string;
  active: boolean;
}

declare module '@/records/operations' {
  interface Operations {
    'zelterms_terms_web.list': (query: ListQuery) => Page<ServerRecord<Terms>>;
  }
}
