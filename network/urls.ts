/** The query text of a record; entries without a value are left out. */
export function buildParamsString(record?: object | null): string {
  return Object.entries(record ?? {})
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');
}

/** The parameters behind the first "?" of an address; a text without one is read as the query itself. */
export function getUrlParams(text: string): Record<string, string> {
  const parts = text.slice(text.indexOf('?') + 1).split('&');
  return Object.fromEntries(
    parts.filter(Boolean).map((part) => {
      const [name = '', value = ''] = part.split('=');
      return [name, decoded(value)];
    }),
  );
}

/** A text that only looks encoded, such as "50%", stays as it is. */
export function decoded(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** An id that starts from the clock and is scattered by chance; no RFC 4122 identifier. */
export function generateUUID(prefix = 'id_'): string {
  let time = Date.now();
  const digits = Array.from({ length: 24 }, () => {
    const digit = Math.floor((time + Math.random() * 16) % 16);
    time = Math.floor(time / 16);
    return digit.toString(16);
  });
  return prefix + digits.join('');
}
