import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

export type ExchangeState = 'nosuccess' | 'nopass' | 'success';

/** A member's request to get a red packet for contribution value. */
export interface Exchange {
  name: string;
  state: ExchangeState;
  _state_display: string;
  /** The contribution value that is given for it. */
  credit: number;
  /** In yuan, as it is to be shown. */
  amount: string;
}

declare module '@/records/operations' {
  interface Operations {
    'con_web.apply': (kwargs: { con: number }) => Reply;
    'exchange_web.list': (query: ListQuery) => Page<ServerRecord<Exchange>>;
  }
}
