import type { FormDescription, FormValues } from '@/records/forms';
import type { SiteUser } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** How the tenant runs distribution. All sums here are in fen. */
export interface PshopSettings {
  /** Whoever applies fills in the form, if there is one. */
  apply_need_pform: boolean;
  apply_pform?: FormDescription | null;
  /** The way in which money is paid out unless the member chooses another one. */
  withdraw_type: WithdrawType;
  withdraw_types: WithdrawType[];
  withdraw_min?: number | null;
  withdraw_max?: number | null;
  withdraw_description: string;
}

export interface PshopSummary extends Reply {
  order_count?: number;
  user_count?: number;
  /** The commission on orders that are not finished yet. */
  unpay_money?: number;
  /** The part of the balance that cannot be withdrawn yet. */
  hot_money?: number;
}

/** An order from somebody below the distributor, and what it brings. */
export interface CommissionOrder {
  order_id: string;
  state: 'topay' | 'tosend' | 'send' | 'success' | 'cancel';
  _state_display: string;
  product_name: string;
  /** Stored file key. */
  product_image: string | null;
  /** Who bought: somebody of the distributor's own, or of a distributor below. */
  money_type: 'first' | 'second';
  _money_type_display: string;
  money: number;
  /** The entry in the ledger by which it was paid out, and the one that took it back. */
  pshopwalletitem_id: number | null;
  cancel_pshopwalletitem_id: number | null;
  /** When it will be paid out; lies in 1970 until that is known. */
  pshop_confirm_date: string | null;
  child_siteuser_id__toone?: SiteUser | null;
  /** The buyer, when that is not the one above. */
  child_child_siteuser_id__toone?: SiteUser | null;
}

/** Somebody who came through the invitation of a distributor. */
export interface DownlineMember {
  siteuser_id: number;
  siteuser_id__toone?: (SiteUser & { created: string | null; _display_pshop_state: string }) | null;
}

export type WithdrawType = 'offline' | 'wechat' | 'alipay' | 'bank';

/** Where money is paid to; each way needs its own of these fields, and the others are empty. */
export interface PayoutAccount {
  alipay_account: string;
  alipay_name: string;
  account_bank: string;
  account_name: string;
  account_number: string;
}

export interface WithdrawRequest extends PayoutAccount {
  withdraw_type: WithdrawType;
  money: number;
  remark: string;
}

export interface Withdrawal extends WithdrawRequest {
  _withdraw_type_display: string;
  /** Waits, has been paid, was refused. */
  state: 'open' | 'done' | 'closed';
  _state_display: string;
  /** The answer of whoever handled it. */
  response_remark: string;
}

export type WithdrawalRecord = ServerRecord<Withdrawal>;

type PageQuery = Pick<ListQuery, 'limit' | 'offset'>;

declare module '@/records/operations' {
  interface Operations {
    'zelpsp_admin.get_settings': () => Reply & { data?: PshopSettings };
    'zelpsp_user.get_pshop_summary': () => PshopSummary;
    'zelpsp_user.apply': (kwargs: { formdata: FormValues }) => Reply;
    'zelpsp_user.get_order_list': (query: ListQuery) => Page<ServerRecord<CommissionOrder>>;
    /** Those whom the member has invited, and those whom these have. */
    'zelpsp_user.get_child_list': (query: PageQuery) => Page<ServerRecord<DownlineMember>>;
    'zelpsp_user.get_child_child_list': (query: PageQuery) => Page<ServerRecord<DownlineMember>>;
    'zelpsp_withdraw_user.list': (query: ListQuery) => Page<WithdrawalRecord>;
    'zelpsp_withdraw_user.last_record': () => Reply & { object?: WithdrawalRecord | null };
    'zelpsp_withdraw_user.apply': (request: WithdrawRequest) => Reply;
  }
}
