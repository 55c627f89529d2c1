/*
 * Derives wallet histories from the orders, commissions and withdrawals of other tables, so that
 * the wallet agrees with them. entriesOf gathers the entries of one member; walletTables sorts
 * them and works out the opening entry from which they lead to that member's balance. Everybody
 * else with a balance gets an opening entry alone. The other tables must be filled before
 * walletTables is called, as it reads them at once.
 */
import { isGain } from '@/dev-server/books';
import type { StoredOrder } from '@/dev-server/order-course';
import { createTable, type RecordStore, timeText } from '@/dev-server/record-store';
import {
  type StoredCommission,
  type StoredWithdrawal,
  withdrawTypes,
} from '@/dev-server/samples/distribution';
import { people, siteuserId } from '@/dev-server/samples/people';
import { rechargeEntry } from '@/dev-server/samples/recharge';
import type { RechargeProduct, WalletItem, WalletItemType } from '@/records/recharge';

interface Tables {
  orders: RecordStore<StoredOrder>;
  commissions: RecordStore<StoredCommission>;
  withdrawals: RecordStore<StoredWithdrawal>;
  rechargeProducts: RecordStore<RechargeProduct>;
}

type Entry = Omit<WalletItem, 'id'>;

const hoursAgo = (hours: number) => timeText(Date.now() - hours * 3_600_000);

const carriedOver = (money: number): Entry => ({
  created: hoursAgo(720),
  type: 'system',
  money,
  remark: '上月余额结转',
});

/** What follows from nothing else. */
const others: Entry[] = [
  {
    created: hoursAgo(28),
    type: 'system',
    money: 12860,
    remark: '“非遗手艺人进校园”公益分享活动全程参与奖励，感谢您为传统工艺传播所做的一切，期待下次再会',
  },
  // Of a kind that the app does not know: this part of the balance cannot be withdrawn yet.
  { created: hoursAgo(42), type: 'hold', money: 5000, remark: '活动期间余额暂存' },
  { created: hoursAgo(48), type: 'system', money: 800, remark: '退运费“苏绣入门材料包”' },
  { created: hoursAgo(70), type: 'system_deduct', money: 5, remark: '系统更正' },
];

/** What 林晓 has paid, added, earned and withdrawn. */
const entriesOf = ({ orders, commissions, withdrawals, rechargeProducts }: Tables): Entry[] => [
  ...others,
  ...orders
    .where({ payment_code: 'MONEY' })
    .all()
    .map(({ data: { pay_date: created, price: money, product_name } }) => ({
      created,
      type: 'system_deduct',
      money,
      remark: `购买“${product_name}”`,
    })),
  ...orders
    .where({ type: 'zelcharge' })
    .all({ data__pay_date__gte: '1971' })
    .map(({ data }) => ({
      created: data.pay_date,
      ...rechargeEntry(rechargeProducts.get(data.item_uuid).data),
    })),
  ...commissions
    .where({ state: 'success' })
    .all({ data__pshopwalletitem_id__isnull: false })
    .map(({ data: { pshop_confirm_date, money, product_name } }) => ({
      created: pshop_confirm_date!,
      type: 'orderitem',
      money,
      remark: `“${product_name}”订单分佣`,
    })),
  ...withdrawals
    .all({ data__state__in: ['open', 'done'] })
    .map(({ created, data: { money, withdraw_type } }) => ({
      created,
      type: 'withdraw',
      money,
      remark: `提现（${withdrawTypes[withdraw_type]}）`,
    })),
];

/** How all have come to their balances: what is not told in full stands in the oldest entry. */
export function walletTables(tables: Tables) {
  // Newest first; the times are compared as text.
  const entries = entriesOf(tables).toSorted((a, b) => b.created.localeCompare(a.created));
  // A type for which isGain holds neither true nor false falls into neither sum and leaves the
  // opening amount as it is.
  const sum = (gain: boolean) =>
    entries
      .filter(({ type }) => isGain[type as WalletItemType] === gain)
      .reduce((total, entry) => total + entry.money, 0);
  // Reckoned backwards from the end: with a balance of 100, gains of 30 and losses of 20, the
  // opening amount is 90, since 90 + 30 - 20 = 100.
  const money = people.get('林晓')!.balance! - sum(true) + sum(false);
  // Added after the sorting, so it stands last whatever its time.
  entries.push(carriedOver(money));
  // The first item becomes a key of the table, where the later of two equal keys would replace the
  // earlier; time and remark together tell the entries apart.
  const named = [
    ...entries.map((entry) => [`${entry.created}${entry.remark}`, siteuserId('林晓'), entry] as const),
    ...[...people]
      .filter(([name, { balance }]) => name !== '林晓' && balance)
      .map(([name, { id, balance }]) => [name, id, carriedOver(balance!)] as const),
  ];
  // The time leaves the record and goes into a second map under the same key, in milliseconds. The
  // offset reads it as UTC+8, whatever the time zone of the computer.
  return {
    walletItems: createTable(
      'zelcharge_walletitem',
      Object.fromEntries(
        named.map(([name, siteuser_id, { created: _, ...entry }]) => [name, { ...entry, siteuser_id }]),
      ),
      Object.fromEntries(named.map(([name, , { created }]) => [name, Date.parse(`${created}+08:00`)])),
    ),
  };
}
