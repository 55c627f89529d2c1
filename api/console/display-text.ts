import { maskSecrets } from '@/network/mask';

/** How the console writes any value. Secrets are hidden at every depth. */
export const formatUnknown = (value: unknown) => write(maskSecrets(value), []);

function write(value: unknown, around: unknown[]): string {
  if (typeof value === 'string') return `"${value}"`;
  if (typeof value !== 'object' || value === null) return String(value);
  if (value instanceof Date) return `Date(${value.toJSON()})`;
  if (value instanceof Error) return `Error(${value.message})`;
  if (around.includes(value)) return '*';
  if (!Array.isArray(value)) return writeRecord(value);
  const elements = value.map((element) => write(element, [...around, value]));
  return `Array(${value.length})[${elements.join(',')}]`;
}

function writeRecord(record: object) {
  try {
    return `JSON(${JSON.stringify(record, null, 2)})`;
  } catch {
    // It holds itself, or something that JSON cannot write.
    const members = Object.entries(record).map(([name, value]) => `${name}: ${writeShort(value)}`);
    return `Object({ ${members.join(', ')} })`;
  }
}

const isPlain = (value: unknown) =>
  typeof value !== 'object' || value === null || value instanceof Date || value instanceof Error;

const writeShort = (value: unknown) => (isPlain(value) ? write(value, []) : '*');

/** Longer texts would hold up the list that shows them. */
export const cut = (text: string) => text.slice(0, 3000);

const digits = (value: number, length = 2) => String(value).padStart(length, '0');

/** Local time, such as "08:00:01.005". */
export function timeOfDay(date: Date) {
  const time = [date.getHours(), date.getMinutes(), date.getSeconds()].map((part) => digits(part));
  return `${time.join(':')}.${digits(date.getMilliseconds(), 3)}`;
}
