/*
 * Checks that `wholeNumber` drops decimals, keeps signs and needs digits at the start.
 */
import { wholeNumber } from '@/blocks/shared/values/whole-number';

test.each([
  ['12.9', 12],
  [12.9, 12],
  [' +7 kg', 7],
  ['-3', -3],
  [0, 0],
  ['', null],
  ['约12', null],
  [null, null],
])('%j begins with %j', (typed, number) => {
  expect(wholeNumber(typed)).toBe(number);
});
