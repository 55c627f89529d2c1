/*
 * Builds the sample invoices from orders and receipts that already exist. A row gives just the
 * state and the title, while the member and the product's name are read from the order, so an
 * invoice cannot disagree with its order. Both other tables must therefore be filled before this
 * one is built. The label, title and file helpers are exported, so that other code can shape
 * invoices the same way.
 */
import type { StoredOrder } from '@/dev-server/order-course';
import { createTable, type RecordStore, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { Invoice, InvoiceState } from '@/records/invoice';
import type { Receipt } from '@/records/receipt';

/**
 * Adds the owner, which for a sample with an order is the member who placed it.
 */
export interface StoredInvoice extends Invoice {
  siteuser_id: number;
}

export const stateNames: Record<InvoiceState, string> = {
  toopen: '待申请',
  apply: '开票中',
  success: '开票完成',
  refuse: '已拒绝',
};

/** What is left of the title once it has been used: it may change or go. */
export const titleOf = ({ data }: { data: Receipt }) => ({ id: null, uuid: null, data: { ...data } });

/**
 * The product's name becomes part of the file name, and the id is always 1, which suits a list of
 * at most one file.
 */
export const invoiceFile = (name: string) => {
  const file = `电子发票-${name}.pdf`;
  return { id: 1, name: file, data: { url: `sample/invoices/${file}` } };
};

/**
 * Serves both as a title on receipts and as the member's name when the owner of the handmade
 * invoice is looked up.
 */
const PERSON = '林晓';
const COMPANY = '杭州青禾文化创意有限公司';
const LIBRARY = '良渚文化村公益图书馆（民办非企业单位）';

/** Of 林晓, by order: how far they are, and to whom they are made out. */
const rows: Record<string, [state: InvoiceState, title?: string]> = {
  方巾: ['toopen'],
  考古营: ['toopen', PERSON],
  文房: ['toopen', COMPANY],
  图书: ['apply', LIBRARY],
  台屏: ['apply', COMPANY],
  充值送茶杯: ['toopen'],
  鲁班锁: ['refuse', PERSON],
  材料包: ['success', PERSON],
  国画课: ['success', COMPANY],
  充值送书签: ['toopen', PERSON],
  著作权登记: ['success', COMPANY],
  配饰: ['toopen'],
  茶会: ['apply', PERSON],
  香炉: ['refuse', LIBRARY],
  测试片: ['toopen', PERSON],
  到账的充值: ['toopen'],
};

interface Tables {
  orders: RecordStore<StoredOrder>;
  receipts: RecordStore<Receipt>;
}

/**
 * Needs an order for each key in the rows and a receipt for each title, as both are found by a
 * uuid derived from that text.
 */
export function invoiceTables({ orders, receipts }: Tables) {
  const invoices: Record<string, StoredInvoice> = {};
  // The state does not decide whether there is a title: 方巾 and 文房 are both still to be applied
  // for, but only 文房 has one.
  for (const [name, [state, title]] of Object.entries(rows)) {
    const order = orders.get(sampleUuid('zelorder_order', name));
    // No title means no receipt, and then receipt_uuid and receipt_data are both null. With one,
    // the invoice keeps the uuid as well as its own copy of the data.
    const receipt = title === undefined ? null : receipts.get(sampleUuid('receipt', title));
    // Keyed by the order's name, so an order has one invoice at most. Only the state success
    // brings a file; the others get an empty list.
    invoices[name] = {
      siteuser_id: order.data.siteuser_id,
      state,
      _state_display: stateNames[state],
      name: order.data.product_name,
      order_uuid: order.uuid,
      receipt_uuid: receipt?.uuid ?? null,
      receipt_data: receipt && titleOf(receipt),
      receipt_files: state === 'success' ? [invoiceFile(order.data.product_name)] : [],
    };
  }
  // Made by hand, and for no order.
  invoices.会员年费 = {
    siteuser_id: siteuserId(PERSON),
    state: 'toopen',
    _state_display: stateNames.toopen,
    name: '会员年费',
    order_uuid: null,
  };
  return { invoices: createTable('zelpiao_item', invoices) };
}
