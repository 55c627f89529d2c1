/** The whole number that a typed text begins with: 12 for "12.9" or "12元". Null when it begins with none. */
export function wholeNumber(typed: string | number | null | undefined) {
  const [digits] = /^\s*[+-]?\d+/.exec(String(typed)) ?? [];
  return digits === undefined ? null : Number(digits);
}
