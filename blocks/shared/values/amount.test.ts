/*
 * Checks that `amountOf` trims and takes plain decimals, but no sign, unit or exponent.
 */
import { amountOf } from '@/blocks/shared/values/amount';

test.each([
  ['19.9', 19.9],
  [' 12. ', 12],
  [0, 0],
  ['', null],
  [null, null],
  ['-50', null],
  ['12元', null],
  ['1e3', null],
])('%j is the amount %j', (typed, amount) => {
  expect(amountOf(typed)).toBe(amount);
});
