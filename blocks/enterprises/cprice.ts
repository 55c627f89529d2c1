/** "¥1,234,567.89" for 123456789 fen; nothing counts as 0. */
export const cprice = (fen: number | null | undefined) =>
  `¥${((fen ?? 0) / 100).toFixed(2).replace(/\B(?=(\d{3})+\.)/g, ',')}`;
