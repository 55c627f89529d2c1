/*
 * Checks that `fenOf` reads the leading number and cuts off parts of a fen.
 */
import { fenOf } from '@/blocks/shared/values/money';

test.each([
  ['19.99', 1999],
  ['1.15', 115],
  ['4999.99', 499999],
  ['12.345', 1234],
  ['12元', 1200],
  [' .5', 50],
  ['-1', -100],
  ['全部', 0],
  ['', 0],
])('"%s" yuan are %d fen', (text, fen) => expect(fenOf(text)).toBe(fen));
