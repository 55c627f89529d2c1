/** What somebody has typed as an amount. Null when it is no number, or less than 0: then it must not be sent. */
export function amountOf(typed: string | number | null | undefined) {
  const text = String(typed ?? '').trim();
  return /^\d+(\.\d*)?$/.test(text) ? Number(text) : null;
}
