/*
 * Checks the limits, the deduction and the exchange text for points, using orders built by one
 * helper from a few plain values.
 */
import type { CheckoutCart, CheckoutConfig } from '@/records/cart';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

import { clacCreditPrice, creditTips } from './credit';

interface Order {
  balance?: number;
  ratio?: number;
  /** In fen, before any points. */
  due?: number;
  /** What points take off already. */
  creditPrice?: number;
  use_credit?: string;
}

/**
 * The cart's total already has the points taken off, so due is split: 3000 with a creditPrice of
 * 1000 gives a total of 2000.
 */
const order = ({ balance = 500, ratio = 0.01, due = 3000, creditPrice = 0, use_credit = '' }: Order) => ({
  config: {
    credit_exchange_ratio: ratio,
    credit_min_exchange: 100,
    credit_max_exchange: 1000,
  } as CheckoutConfig,
  cartData: { totalPrice: due - creditPrice, creditPrice } as CheckoutCart,
  member: { data: { credit: balance } } as ServerRecord<Customer>,
  use_credit,
});

// In the third case the total is only 110, and adding back the 200 gives the limit of 310.
test.each([
  ['the balance', {}, '本单可使用100-500积分'],
  ['the most for one order', { balance: 5000 }, '本单可使用100-1000积分'],
  [
    'what is due, also while points take off some of it',
    { due: 310, creditPrice: 200 },
    '本单可使用100-310积分',
  ],
  ['a balance below the least', { balance: 99 }, '无法使用积分抵扣'],
  ['an order below the least', { due: 80 }, '无法使用积分抵扣'],
])('points are limited by %s', (_, given, summary) => {
  expect(creditTips(order(given)).summary).toBe(summary);
});

// A lone minus sign parses to NaN and counts as zero; 9000 points stop at the 3000 fen due.
test.each([
  ['', 0],
  ['-', 0],
  ['150', 150],
  ['9000', 3000],
])('"%s" points take off %i fen', (use_credit, fen) => {
  expect(clacCreditPrice(order({ use_credit, creditPrice: 1000 }))).toBe(fen);
});

// 1.5 yuan is rounded down to 1, while 0.29 must not drop to 28 through floating-point error.
test.each([
  [0.015, '100积分抵1元'],
  [0.29, '100积分抵29元'],
])('a point worth %d yuan', (ratio, text) => {
  expect(creditTips(order({ ratio })).ratio).toBe(text);
});
