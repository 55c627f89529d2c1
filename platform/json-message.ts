const PREFIX = 'json:';

/** What a web page says to the app: "json:" and the text of a record. Any other text says nothing. */
export function parseJsonMessage(text: string): Record<string, unknown> | null {
  if (!text.startsWith(PREFIX)) return null;
  try {
    const message: unknown = JSON.parse(text.slice(PREFIX.length));
    return typeof message === 'object' ? (message as Record<string, unknown> | null) : null;
  } catch {
    return null;
  }
}
