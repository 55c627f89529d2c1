import type { Page, Reply, ServerRecord } from '@/records/reply';

/** Credits that a member got or spent. */
export interface CreditRecord {
  /** Below 0 when they were spent. */
  credit: number;
  state: string;
  _state_display: string;
  _type_display: string;
  remark: string;
  /** Until when they can be spent. */
  _end_date_display: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelcredit_user.list': (query: { limit: number; offset: number }) => Page<ServerRecord<CreditRecord>>;
    /** Gives some of the member's own credits to whoever has this number. */
    'zelcredit_user.send_to_siteuser': (kwargs: { credit: number; mobile: string }) => Reply;
  }
}
