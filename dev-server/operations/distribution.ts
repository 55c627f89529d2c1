/*
 * Runs the distribution programme: members apply to become distributors, new customers are tied to
 * whoever invited them, orders bring commissions on two levels, and earnings can be withdrawn. The
 * customer records form the chain that is climbed from a buyer to the distributors above. A
 * commission is created with its order, lowered by refunds and at last paid into the balance, and
 * the id of the wallet entry then marks it as paid. Applications and withdrawals are recorded at
 * once and completed by timers on the agenda.
 */
import { TENANT_DELAY } from '@/dev-server/agenda';
import { changeBalance } from '@/dev-server/books';
import { memberWith, ownMember, withSiteUser } from '@/dev-server/operations/member';
import { DAY, RECEIVE_TIME, REFUND_TIME, type StoredOrder } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { timeText } from '@/dev-server/record-store';
import {
  levelNames,
  orderStates,
  pshopSettings,
  withdrawStates,
  withdrawTypes,
  type StoredCommission,
  type StoredCustomer,
  type StoredWithdrawal,
} from '@/dev-server/samples/distribution';
import type { Handlers, Session } from '@/dev-server/session';
import type { Tables } from '@/dev-server/tables';
import type { SiteUser } from '@/records/member';
import type { OrderItemRecord } from '@/records/order';
import type { ServerRecord } from '@/records/reply';

const shopStates = { created: '审核中', open: '正常运行', deactive: '禁用' };
/**
 * `pshop_state` means something only after an application, so `pshop_open` is looked at first.
 */
const shopState = ({ pshop_open, pshop_state }: SiteUser) =>
  pshop_open ? shopStates[pshop_state] : '未申请';

function customerRecord(customer: ServerRecord<StoredCustomer>, session: Session) {
  const { data, ...record } = withSiteUser(customer, session);
  const person = data.siteuser_id__toone!;
  // Both `!` rely on each customer record pointing to an existing member; without one, reading
  // `created` would throw.
  const { created } = memberWith(data.siteuser_id, session)!;
  const siteuser_id__toone = { ...person, created, _display_pshop_state: shopState(person) };
  return { ...record, data: { ...data, siteuser_id__toone } };
}

/** A new member belongs to the distributor whose invitation they have followed. */
export function noteCustomer({ id }: SiteUser, { inviter, members, customers }: Session) {
  // An inviter whose shop is still under review or disabled gets no customer. The new member then
  // has no parent here, and their orders bring no commission.
  const isDistributor = memberWith(inviter, { members })?.data.siteuser_id__toone.pshop_state === 'open';
  if (isDistributor) customers.create({ siteuser_id: id, parent_siteuser_id: inviter! });
}

/** What an item brings each of the distributors above its buyer. */
const earnedWith = ({ data }: OrderItemRecord, { products }: Pick<Tables, 'products'>) =>
  (products.get(data.product_uuid).data._pshop_money ?? 0) * data.product_quantity;

/** The distributor through whom a customer came, and the one above them, earn something with an order. */
export function noteCommissions({ uuid, data }: ServerRecord<StoredOrder>, tables: Tables) {
  const { siteuser_id: buyer, order_id, product_name, product_image } = data;
  // Gives undefined for someone whom nobody invited, which ends the chain.
  const parentOf = (siteuser_id: number) =>
    tables.customers.where({ siteuser_id }).all()[0]?.data.parent_siteuser_id;
  const items = data.tomany__zelorder_orderitem__order_uuid;
  // Two pieces of a product with `_pshop_money` 5 and three of one without it make 5 * 2 + 0 * 3 =
  // 10. The sum is not divided: each level is entered with the full 10.
  const money = items.reduce((sum, item) => sum + earnedWith(item, tables), 0);

  // `buyers` leads downwards from the one who earns. On the first level it holds just the buyer;
  // on the second, the first distributor and then the buyer.
  const enter = (siteuser_id: number, money_type: 'first' | 'second', buyers: [number, number?]) =>
    tables.commissions.create({
      siteuser_id,
      order_uuid: uuid,
      order_id,
      state: 'topay',
      _state_display: orderStates.topay,
      product_name,
      product_image,
      money_type,
      _money_type_display: levelNames[money_type],
      money,
      pshopwalletitem_id: null,
      cancel_pshopwalletitem_id: null,
      pshop_confirm_date: null,
      child_siteuser_id: buyers[0],
      child_child_siteuser_id: buyers[1] ?? null,
    });
  const first = parentOf(buyer);
  // An order that brings nothing, or whose buyer has no distributor, leaves no record at all.
  if (!money || !first) return;
  enter(first, 'first', [buyer]);
  const second = parentOf(first);
  if (second) enter(second, 'second', [first, buyer]);
}

/** Nobody earns anything with what was refunded. */
export function cutCommissions({ uuid }: ServerRecord<StoredOrder>, item: OrderItemRecord, tables: Tables) {
  // Both levels lose the item's full share, since both were entered with the full sum. In the
  // example of 10, refunding the two pieces leaves 0, which is then skipped at payment.
  for (const { data } of tables.commissions.where({ order_uuid: uuid }).all())
    data.money -= earnedWith(item, tables);
}

/** Once the goods can no longer be sent back, and all that was asked for in time is settled. */
export function payCommissions(order: ServerRecord<StoredOrder>, tables: Tables) {
  const { uuid } = order;
  const open = tables.refunds.where({ order_uuid: uuid }).all({ data__state__in: ['open', 'doing'] });
  // One undecided refund holds up the whole order, and the function tries again a day later until
  // none is left. The amounts are read only after that, so whatever was cut in the meantime
  // counts.
  if (open.length) return tables.agenda.after(DAY, () => payCommissions(order, tables));
  for (const { data } of tables.commissions.where({ order_uuid: uuid }).all()) {
    const { siteuser_id, money, product_name } = data;
    if (!money) continue;
    const entry = { type: 'orderitem', money, remark: `“${product_name}”订单分佣` } as const;
    // The summary counts a commission as unpaid for as long as this id is missing.
    data.pshopwalletitem_id = changeBalance(tables, siteuser_id, entry).id;
  }
}

/** The member's commissions, each as far as its order is. */
function ownCommissions({ member, commissions, orders }: Session) {
  const own = commissions.of(member);
  // The order's state is copied into the stored commissions themselves, so whoever needs it up to
  // date must read them through this function. A commission without an order keeps the state it
  // has.
  for (const { data } of own.all()) {
    if (!data.order_uuid) continue;
    const { state, sent, refund_end_date } = orders.get(data.order_uuid).data;
    // For an order in state 'send' the confirmation date is a forecast: the time of sending plus
    // the time for receiving and the time for refunds. In other states it is the order's own
    // `refund_end_date`.
    Object.assign(data, {
      state,
      _state_display: orderStates[state],
      pshop_confirm_date: state === 'send' ? timeText(sent + RECEIVE_TIME + REFUND_TIME) : refund_end_date,
    });
  }
  return own;
}

const orderRecord = ({ data, ...record }: ServerRecord<StoredCommission>, session: Session) => {
  const person = (id: number | null) => memberWith(id, session)?.data.siteuser_id__toone;
  return {
    ...record,
    data: {
      ...data,
      child_siteuser_id__toone: person(data.child_siteuser_id),
      child_child_siteuser_id__toone: person(data.child_child_siteuser_id),
    },
  };
};

/**
 * Goes down one level, from distributors to the ids of their direct customers. Passing the result
 * in as parents reaches the next level.
 */
const customersOf = (parents: number[], { customers }: Session) =>
  customers.all({ data__parent_siteuser_id__in: parents }).map(({ data }) => data.siteuser_id);

/** What is held back of the balance. */
const hotMoney = ({ member, walletItems }: Session) =>
  walletItems
    .of(member)
    .where({ type: 'hold' })
    .all()
    .reduce((sum, { data }) => sum + data.money, 0);

/**
 * New requests take the default delay; those among the samples pass a day instead.
 */
function awaitPayout({ data }: ServerRecord<StoredWithdrawal>, { agenda }: Tables, delay = TENANT_DELAY) {
  agenda.after(delay, () => {
    Object.assign(data, { state: 'done', _state_display: withdrawStates.done });
  });
}

/** The withdrawals among the samples go on after a day, as the orders do. */
export function resumeWithdrawals(tables: Tables) {
  for (const withdrawal of tables.withdrawals.where({ state: 'open' }).all())
    awaitPayout(withdrawal, tables, DAY);
}

export const distributionOperations = {
  'zelpsp_admin.get_settings': () => ({ data: pshopSettings }),

  'zelpsp_user.get_pshop_summary': (_, session) => {
    const { siteuser_id } = ownMember(session).data;
    const orders = ownCommissions(session).all();
    // Cancelled orders will not pay, so they are left out of the unpaid sum, though `order_count`
    // still includes them.
    const unfinished = orders.filter(({ data }) => !data.pshopwalletitem_id && data.state !== 'cancel');
    return {
      order_count: orders.length,
      user_count: customersOf([siteuser_id], session).length,
      unpay_money: unfinished.reduce((sum, { data }) => sum + data.money, 0),
      hot_money: hotMoney(session),
    };
  },

  'zelpsp_user.apply': ({ formdata }, session) => {
    const { siteuser_id__toone: account } = ownMember(session).data;
    if (account.pshop_open) throw new Refusal('您已提交过申请');
    // An empty answer to a required field counts as missing.
    if (pshopSettings.apply_pform!.fields!.some(({ key, required }) => required && !formdata[key]))
      throw new Refusal('申请信息不完整');
    // `pshop_open` says that an application was made, not that it was granted. Being set at once,
    // it refuses a second application, while customers are tied to the member only when the state
    // becomes 'open'.
    Object.assign(account, { pshop_open: true, pshop_state: 'created' });
    session.agenda.after(TENANT_DELAY, () => {
      account.pshop_state = 'open';
    });
    return {};
  },

  'zelpsp_user.get_order_list': (query, session) =>
    ownCommissions(session).page(query, (order) => orderRecord(order, session)),

  'zelpsp_user.get_child_list': (query, session) => {
    const { siteuser_id } = ownMember(session).data;
    return session.customers
      .where({ parent_siteuser_id: siteuser_id })
      .page(query, (customer) => customerRecord(customer, session));
  },

  'zelpsp_user.get_child_child_list': (query, session) => {
    const { siteuser_id } = ownMember(session).data;
    // The parents are the member's direct customers, so the list holds the customers of those.
    // This filter replaces the filters of the query.
    const filters = { data__parent_siteuser_id__in: customersOf([siteuser_id], session) };
    return session.customers.page({ ...query, filters }, (customer) => customerRecord(customer, session));
  },

  'zelpsp_withdraw_user.list': (query, { member, withdrawals }) => withdrawals.of(member).page(query),

  'zelpsp_withdraw_user.last_record': (_, { member, withdrawals }) => ({
    object: withdrawals.of(member).all()[0] ?? null,
  }),

  'zelpsp_withdraw_user.apply': (request, session) => {
    const { siteuser_id, siteuser_id__toone: account } = ownMember(session).data;
    const { money, withdraw_type } = request;
    if (!Number.isInteger(money) || money < pshopSettings.withdraw_min!) throw new Refusal('提现金额有误');
    if (!pshopSettings.withdraw_types.includes(withdraw_type)) throw new Refusal('不支持该提现方式');
    // Money on hold is still part of `pshop_money` and has to be taken off first: with 100 on the
    // account and 30 on hold, 70 passes and 71 is refused.
    if (money > account.pshop_money - hotMoney(session)) throw new Refusal('可提现余额不足');
    changeBalance(session, siteuser_id, {
      type: 'withdraw',
      money,
      remark: `提现（${withdrawTypes[withdraw_type]}）`,
    });
    // The request is spread first, so the fields set below win over any of the same name in it.
    const withdrawal = session.withdrawals.create({
      ...request,
      siteuser_id,
      _withdraw_type_display: withdrawTypes[withdraw_type],
      state: 'open',
      _state_display: withdrawStates.open,
      response_remark: '',
    });
    awaitPayout(withdrawal, session);
    return {};
  },
} satisfies Partial<Handlers>;
