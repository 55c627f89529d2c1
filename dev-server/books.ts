/*
 * Keeps the balance, contribution, skill and points of a member in step with their histories. Each
 * function finds the member by `siteuser_id`, adds to the figure on its record and then creates
 * the entry, so callers should go through here rather than write either of them alone.
 */
import { ownMember } from '@/dev-server/operations/member';
import type { Tables } from '@/dev-server/tables';
import type { ValueChange } from '@/records/member';
import type { WalletItemType } from '@/records/recharge';

/** Whatever changes what a member has also enters its history. */

export const isGain: Record<WalletItemType, boolean> = {
  orderitem: true,
  withdraw: false,
  system: true,
  system_deduct: false,
};

/** `money` is in fen and has no sign. */
export function changeBalance(
  { members, walletItems }: Pick<Tables, 'members' | 'walletItems'>,
  siteuser_id: number,
  entry: { type: WalletItemType; money: number; remark: string },
) {
  const account = ownMember({ member: { id: siteuser_id }, members }).data.siteuser_id__toone;
  // The type gives the sign: 500 fen of 'withdraw' lower the balance by 500.
  account.pshop_money += isGain[entry.type] ? entry.money : -entry.money;
  // The total counts 'orderitem' alone, so a gain by 'system' raises the balance but not this.
  if (entry.type === 'orderitem') account.pshop_total_money += entry.money;
  return walletItems.create({ ...entry, siteuser_id });
}

export function changeContribution(
  { members, contributionChanges }: Pick<Tables, 'members' | 'contributionChanges'>,
  siteuser_id: number,
  entry: ValueChange,
) {
  // Unlike `money`, `credit` has its own sign: a loss is passed as a negative number.
  ownMember({ member: { id: siteuser_id }, members }).data.con += entry.credit;
  contributionChanges.create({ ...entry, siteuser_id });
}

export function changeSkill(
  { members, skillChanges }: Pick<Tables, 'members' | 'skillChanges'>,
  siteuser_id: number,
  entry: ValueChange,
) {
  ownMember({ member: { id: siteuser_id }, members }).data.exp += entry.credit;
  skillChanges.create({ ...entry, siteuser_id });
}

export function changeCredit(
  { members, creditRecords }: Pick<Tables, 'members' | 'creditRecords'>,
  siteuser_id: number,
  entry: { _type_display: string; credit: number; remark: string },
) {
  ownMember({ member: { id: siteuser_id }, members }).data.credit += entry.credit;
  creditRecords.create({
    ...entry,
    siteuser_id,
    state: 'active',
    _state_display: '已生效',
    _end_date_display: '永久有效',
  });
}
