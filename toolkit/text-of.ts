/** Anything as a text to be read: servers and web pages also hand over numbers, and records by mistake. */
export function textOf(value: unknown): string {
  if (value === null || value === undefined) return '';
  if (typeof value === 'string') return value;
  if (value instanceof Error) return value.message;
  try {
    return JSON.stringify(value);
  } catch {
    return '';
  }
}

/** Why something failed. Browsers and native modules also throw records that are no `Error`. */
export const messageOf = (error: unknown) => (error as Partial<Error> | undefined)?.message ?? String(error);
