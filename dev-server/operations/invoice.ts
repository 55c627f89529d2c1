import { DAY, NEVER, orderRecord, type StoredOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { invoiceFile, type StoredInvoice, stateNames, titleOf } from '@/dev-server/samples/invoice';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { Invoice, InvoiceRecord, InvoiceState } from '@/records/invoice';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredInvoice>;

/** How long the bookkeeper takes for an invoice. */
const ISSUE_DELAY = 120_000;

function enter({ data }: Stored, state: InvoiceState, more: Partial<Invoice> = {}) {
  Object.assign(data, { state, _state_display: stateNames[state], ...more });
}

/** The bookkeeper issues what was applied for, and for who pays at the door not before that. */
function awaitIssue(invoice: Stored, tables: Tables, delay = ISSUE_DELAY) {
  tables.agenda.after(delay, () => {
    const { state, name, order_uuid } = invoice.data;
    if (state !== 'apply') return;
    if (order_uuid && tables.orders.get(order_uuid).data.pay_date === NEVER) awaitIssue(invoice, tables);
    else enter(invoice, 'success', { receipt_files: [invoiceFile(name)] });
  });
}

function apply(invoice: Stored, title: Pick<Invoice, 'receipt_data' | 'receipt_uuid'>, tables: Tables) {
  enter(invoice, 'apply', title);
  awaitIssue(invoice, tables);
}

/** The applications among the samples go on after a day, as the orders do. */
export function resumeInvoices(tables: Tables) {
  for (const invoice of tables.invoices.where({ state: 'apply' }).all()) awaitIssue(invoice, tables, DAY);
}

/** A part is invoiced with its order; a deposit is only kept for the one who pays it. */
const uninvoiced = ['zelsplit', 'deposit'];

/** Each paid order can be invoiced. One whose buyer has chosen a title at the checkout is, without being asked again. */
export function openInvoice({ uuid, data }: ServerRecord<StoredOrder>, tables: Tables) {
  if (!data.price || uninvoiced.includes(data.type)) return;
  const invoice = tables.invoices.create({
    siteuser_id: data.siteuser_id,
    state: 'toopen',
    _state_display: stateNames.toopen,
    name: data.product_name,
    order_uuid: uuid,
  });
  const { receipt } = data;
  if (receipt) apply(invoice, { receipt_data: titleOf(receipt), receipt_uuid: receipt.uuid }, tables);
}

/** There is nothing to invoice any more. What has been issued stays. */
export function refuseInvoice(order_uuid: string, { invoices }: Tables) {
  for (const invoice of invoices.where({ order_uuid }).all())
    if (invoice.data.state !== 'success') enter(invoice, 'refuse');
}

/** The app gives the time of an invoice as that of the order. */
function complete({ data, ...invoice }: Stored, { orders }: Session): InvoiceRecord {
  const order = data.order_uuid ? orderRecord(orders.get(data.order_uuid)) : null;
  const { created } = order ?? invoice;
  return { ...invoice, created, is_active: true, data: { ...data, order_uuid__toone: order } };
}

function checkOpen({ data }: Stored) {
  if (data.state !== 'toopen') throw new Refusal(`“${data.name}”已申请过发票`);
}

export const invoiceOperations = {
  'zelpiao_item_web.list': (query, session) =>
    session.invoices.of(session.member).page(query, (invoice) => complete(invoice, session)),

  'zelpiao_item_web.detail': ({ uuid }, session) => ({
    object: complete(session.invoices.of(session.member).get(uuid), session),
  }),

  'zelpiao_item_web.update': ({ id, data: { receipt_data, receipt_uuid } }, session) => {
    const invoice = session.invoices.of(session.member).get(id);
    checkOpen(invoice);
    apply(invoice, { receipt_data, receipt_uuid }, session);
    return {};
  },

  /** One invoice for several orders: each of them shows how far it is. */
  'zelpiao_item_web.create': ({ data: { zelpiao_items, ...data } }, session) => {
    const own = session.invoices.of(session.member);
    const invoices = zelpiao_items.map(({ uuid }) => own.get(uuid));
    if (invoices.length < 2) throw new Refusal('请至少选择两张发票');
    for (const invoice of invoices) checkOpen(invoice);
    for (const invoice of invoices) apply(invoice, { receipt_data: titleOf({ data }) }, session);
    return {};
  },

  'zelpiao_item_admin.get_item_detail': ({ uuid }, session) => ({
    object: complete(session.invoices.of(session.member).get(uuid), session),
  }),
} satisfies Partial<Handlers>;
