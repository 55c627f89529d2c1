/*
 * Builds the sample exchanges of contribution value for money, and the table that holds them. A
 * single maker shapes each record as a fresh one under review, and the samples then overwrite its
 * state. The table can only be built once the contribution changes exist, because the exchanges
 * take their times from there.
 */
import { createTable, type RecordStore } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { tenantConfig } from '@/dev-server/samples/tenant-config';
import type { Exchange, ExchangeState } from '@/records/exchange';
import type { ValueChange } from '@/records/member';

type StoredExchange = Exchange & { siteuser_id: number };

export const exchangeStates: Record<ExchangeState, string> = {
  nosuccess: '审核中',
  nopass: '未通过',
  success: '已完成',
};

/**
 * Starts under review, with a name such as HB20261017 for number 17. The amount is credit times
 * conp percent, as text with two decimals: with a conp of 50, a credit of 170 gives 85.00. The
 * tenant's conp must be set, or the text would be NaN.
 */
export const newExchange = (number: number, siteuser_id: number, credit: number): StoredExchange => ({
  name: `HB2026${1000 + number}`,
  siteuser_id,
  state: 'nosuccess',
  _state_display: exchangeStates.nosuccess,
  credit,
  amount: ((credit * tenantConfig.conp!) / 100).toFixed(2),
});

/** One more than a page holds, newest first. */
export const exchanges = Array.from({ length: 17 }, (_, index): StoredExchange => {
  // The two newest are under review, indexes 3, 8 and 13 were turned down, and the other twelve
  // are done.
  const state = index < 2 ? 'nosuccess' : index % 5 === 3 ? 'nopass' : 'success';
  return {
    ...newExchange(17 - index, siteuserId('林晓'), 100 + ((index * 70) % 400)),
    state,
    _state_display: exchangeStates[state],
  };
});

/** Each came about when it took its part of the contribution value. */
export function exchangeTables(tables: { contributionChanges: RecordStore<ValueChange> }) {
  // Pairs by position: exchange 0 takes the time of change 0, so both lists must run in the same
  // order, and there must be at least 17 such changes or reading the time throws. The offset is
  // appended so that the result does not depend on the machine's time zone.
  const taken = tables.contributionChanges.where({ _type_display: '兑换红包' }).all();
  const times = exchanges.map(({ name }, index) => [name, Date.parse(`${taken[index]!.created}+08:00`)]);
  return { exchanges: createTable('exchange', exchanges, Object.fromEntries(times)) };
}
