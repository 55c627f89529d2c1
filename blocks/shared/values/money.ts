import { priceformat } from '@/api/filters';

/** "¥ 12.30" for 1230 fen; nothing counts as 0. */
export const yuan = (fen: number | null | undefined) => String(priceformat(fen, 'cnyint'));

/** "12.3" for 1230 fen, to be written before or after a unit. */
export const yuanShort = (fen: number) => String(fen / 100);
