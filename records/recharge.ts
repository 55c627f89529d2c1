import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** An amount that members can add to their balance; in fen. */
export interface RechargeProduct {
  price: number;
  /** What comes on top for nothing. */
  credit_price?: number;
}

/** What types of entries a balance has: a commission, a payout, a recharge, a deduction. */
export type WalletItemType = 'orderitem' | 'withdraw' | 'system' | 'system_deduct';

/** An entry in the history of a member's balance. */
export interface WalletItem {
  id: number;
  created: string;
  /** One of a newer server may be unknown here. */
  type: WalletItemType | (string & {});
  remark: string;
  /** In fen, without a sign: the type says which way it went. */
  money: number;
}

declare module '@/records/operations' {
  interface Operations {
    'zelcharge_product_web.list': (query: ListQuery) => Page<ServerRecord<RechargeProduct>>;
    /** Orders it; the balance rises once the order is paid. */
    'zelcharge_user.submit_charge': (kwargs: { charge_product_uuid: string }) => Reply & {
      order?: { uuid: string };
    };
    'zelcharge_user.get_walletitem_list': (query: { limit: number; offset: number }) => Page<WalletItem>;
  }
}
