import { priceformat } from '@/api/filters';

/** "¥ 12.30" for 1230 fen; nothing counts as 0. */
export const yuan = (fen: number | null | undefined) => String(priceformat(fen, 'cnyint'));

/** "12.3" for 1230 fen, to be written before or after a unit. */
export const yuanShort = (fen: number) => String(fen / 100);

/**
 * What somebody has typed in yuan; a text that begins with no number counts as 0. To the machine 19.99 × 100 is
 * 1998.9999999999998, so the product is rounded to what a number can tell before a third decimal is cut off.
 */
export const fenOf = (text: string) =>
  Math.trunc(Number(((Number.parseFloat(text) || 0) * 100).toPrecision(15)));
