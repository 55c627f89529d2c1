import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** An amount that members can add to their balance; in fen. */
export interface RechargeProduct {
  price: number;
  /** What comes on top for nothing. */
  credit_price?: number;
}

declare module '@/records/operations' {
  interface Operations {
    'zelcharge_product_web.list': (query: ListQuery) => Page<ServerRecord<RechargeProduct>>;
    /** Orders it; the balance rises once the order is paid. */
    'zelcharge_user.submit_charge': (kwargs: { charge_product_uuid: string }) => Reply & {
      order?: { uuid: string };
    };
  }
}
