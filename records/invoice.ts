import type { OrderRecord } from '@/records/order';
import type { Receipt } from '@/records/receipt';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';
import type { FileEntry } from '@/records/stored-file';

/** Not applied for, applied for, issued, refused. */
export type InvoiceState = 'toopen' | 'apply' | 'success' | 'refuse';

/** What a member fills in to get an invoice. */
export interface InvoiceApplication extends Receipt {
  state: 'apply';
  /** What a merged invoice is for. */
  zelpiao_items: InvoiceRecord[];
}

/** The invoice of an order, from the day on which it can be applied for. */
export interface Invoice {
  state: InvoiceState;
  _state_display: string;
  name: string;
  order_uuid: string | null;
  order_uuid__toone?: OrderRecord | null;
  /** The saved title that was used, if any. */
  receipt_uuid?: string | null;
  /** Whom it is made out to, as it was when the member applied. */
  receipt_data?: { id: number | null; uuid: string | null; data: Receipt } | null;
  /** The issued invoice. */
  receipt_files?: (FileEntry & { id: number })[] | null;
}

export interface InvoiceRecord extends ServerRecord<Invoice> {
  is_active: boolean;
}

declare module '@/records/operations' {
  interface Operations {
    'zelpiao_item_web.list': (query: ListQuery) => Page<InvoiceRecord>;
    'zelpiao_item_web.detail': (kwargs: { uuid: string }) => Reply & { object?: InvoiceRecord };
    /** Applies for one invoice. */
    'zelpiao_item_web.update': (kwargs: { id: number; data: Invoice }) => Reply;
    /** Applies for one invoice in place of several. */
    'zelpiao_item_web.create': (kwargs: { data: InvoiceApplication }) => Reply;
    /** The invoice as the member's page shows it. */
    'zelpiao_item_admin.get_item_detail': (kwargs: { uuid: string }) => Reply & { object?: InvoiceRecord };
  }
}
