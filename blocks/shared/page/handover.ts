import { GLOBAL_LOCALS } from '@/config/device-state';
import type { Address } from '@/records/address';
import type { NoteRecord } from '@/records/community';
import type { CouponItem } from '@/records/coupon';
import type { InvoiceRecord } from '@/records/invoice';
import type { Feedback } from '@/records/feedback';
import type { HelpArticleRecord } from '@/records/help';
import type { Receipt } from '@/records/receipt';
import type { ServerRecord } from '@/records/reply';
import type { Store } from '@/records/store';
import type { Terms } from '@/records/terms';

/** What pages leave for each other. It is gone after a restart. */

/** What a member chooses on one page for the page below it. */
interface Choices {
  zeladdress_addressbook: ServerRecord<Address>;
  zel_coupon_item: ServerRecord<CouponItem>;
  zelpiao_receipt: ServerRecord<Receipt>;
}

/** It counts at once. But it may change or go while it is chosen, so its taker reads it anew at each show. */
export const putChoice = <C extends keyof Choices>(choice: C, record: Choices[C]) => {
  GLOBAL_LOCALS[choice] = record;
};

/** Each choice is taken once. */
export function takeChoice<C extends keyof Choices>(choice: C) {
  const record = GLOBAL_LOCALS[choice] as Choices[C] | undefined;
  delete GLOBAL_LOCALS[choice];
  return record;
}

/** The rows that a list leaves for the page of one of them, by the key of the list. Each area adds its own. */
interface ListRows {
  feedback_web_list: ServerRecord<Feedback>;
  help_web_list: HelpArticleRecord;
  mergeterms_web_list: ServerRecord<Terms>;
  notes: NoteRecord;
  feeds: NoteRecord;
  /** Those that one invoice is to be made of. */
  zelpiao_items: InvoiceRecord;
  zelstore_web_list: ServerRecord<Store>;
}

/** To be called with each page of a list that arrives, or with the row that is tapped. The ones before are gone. */
export const putRows = <L extends keyof ListRows>(list: L, rows: ListRows[L][]) => {
  GLOBAL_LOCALS[list] = rows;
};

/** All of them, for a page that works on several. They stay until others are put. */
export const heldRows = <L extends keyof ListRows>(list: L) => (GLOBAL_LOCALS[list] ?? []) as ListRows[L][];

/**
 * Lets a page draw at once on its first show; on later ones it reads the record anew. Whoever takes a row clears the
 * list, but for that of the terms.
 */
export function takeRow<L extends keyof ListRows>(list: L, isWanted: (row: ListRows[L]) => boolean) {
  const rows = heldRows(list);
  if (list !== 'mergeterms_web_list') delete GLOBAL_LOCALS[list];
  return rows.find(isWanted);
}
