import { createHash, randomUUID } from 'node:crypto';
import { now } from '@/dev-server/agenda';
import { Refusal, RunFailure, signedIn } from '@/dev-server/protocol';
import type { ListQuery, Page, ServerRecord } from '@/records/reply';

type AnyRecord = ServerRecord<object>;

/** What "data__price__lte" may end in, and what it then asks of a record's value. */
const lookups = new Map<string, (value: unknown, wanted: unknown) => boolean>([
  [
    'icontains',
    (value, wanted) =>
      typeof value === 'string' && value.toLowerCase().includes(String(wanted).toLowerCase()),
  ],
  ['lte', (value, wanted) => value != null && (value as number) <= (wanted as number)],
  ['gte', (value, wanted) => value != null && (value as number) >= (wanted as number)],
  ['in', (value, wanted) => (wanted as unknown[]).includes(value)],
  ['notin', (value, wanted) => !(wanted as unknown[]).includes(value)],
  ['inone', (value, wanted) => Array.isArray(value) && value.includes(wanted)],
  ['isnull', (value, wanted) => (value == null) === wanted],
]);

/** What a sort key may end in. */
const casts = new Map<string, (value: unknown) => unknown>([
  ['int', (value) => Math.trunc(Number(value))],
  ['float', Number],
]);

/** Splits a key such as "data__price__int" into what reads the price and the function that it ends in. */
function parseKey<F>(key: string, functions: Map<string, F>) {
  const steps = key.split('__');
  const ending = functions.get(steps.at(-1)!);
  if (ending) steps.pop();
  if (steps.length > (steps[0] === 'data' ? 2 : 1)) throw new RunFailure(`未知的查询字段: ${key}`);
  const read = (record: AnyRecord) =>
    steps.reduce<unknown>((value, step) => (value as Record<string, unknown>)[step], record);
  return { read, ending };
}

function matcher(filters: Record<string, unknown>) {
  const conditions = Object.entries(filters)
    .filter(([, wanted]) => wanted != null)
    .map(([key, wanted]) => {
      const { read, ending: holds = Object.is } = parseKey(key, lookups);
      return (record: AnyRecord) => holds(read(record), wanted);
    });
  return (record: AnyRecord) => conditions.every((holds) => holds(record));
}

function compare(a: unknown, b: unknown): number {
  if (a === b) return 0;
  if (a == null || b == null) return a == null ? 1 : -1;
  return a < b ? -1 : 1;
}

function sorter(orderBy: string | string[]) {
  const comparisons = String(orderBy)
    .split(',')
    .filter(Boolean)
    .map((key) => {
      if (key === 'order_by_random') return () => Math.random() - 0.5;
      const { read, ending: cast = (value: unknown) => value } = parseKey(key.replace('-', ''), casts);
      const value = (record: AnyRecord) => (read(record) == null ? null : cast(read(record)));
      const sign = key.startsWith('-') ? -1 : 1;
      return (a: AnyRecord, b: AnyRecord) => sign * compare(value(a), value(b));
    });
  return (a: AnyRecord, b: AnyRecord) => {
    for (const difference of comparisons) {
      const result = difference(a, b);
      if (result) return result;
    }
    return 0;
  };
}

/** The uuid of the sample of this name: the same after every start, so that addresses of pages stay valid. */
export function sampleUuid(table: string, name: string): string {
  const hex = createHash('md5').update(`${table}:${name}`).digest('hex');
  return hex.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12})$/, '$1-$2-4$3-8$4-$5');
}

/** A number below the limit that goes with a name, so that samples differ, and stay as they are when others come. */
export const numberFor = (name: string, limit: number) =>
  createHash('md5').update(name).digest().readUInt16BE(14) % limit;

const HOUR = 3_600_000;

/** The server writes times as a clock in China shows them, and does not name the zone. */
export const timeText = (at = now()) => new Date(at + 8 * HOUR).toISOString().slice(0, -1);

/** The end of a day that lies so many days ahead, or back. */
export const inDays = (days: number) => `${timeText(now() + days * 24 * HOUR).slice(0, 10)}T23:59:59.000`;

/** The rows that a list asks for, of all that were found. */
export const pageOf = <R>(
  found: R[],
  { limit = 0, offset = 0 }: Partial<Pick<ListQuery, 'limit' | 'offset'>> = {},
): Page<R> => ({
  objects: found.slice(offset, limit ? offset + limit : undefined),
  meta: { offset, total_count: found.length },
});

interface Table<D> {
  /** Newest first, which is also the order of a list that asks for none. */
  records: ServerRecord<D>[];
  lastId: number;
}

export type Counts<F extends string> = { count: number } & Record<`group_by__${F}`, Record<string, number>>;

type Owned<D extends object> = D extends { siteuser_id: number | null } ? RecordStore<D> : never;

/** The records of a table, or those of them that hold certain fields, which `Fixed` names. */
export class RecordStore<D extends object, Fixed extends PropertyKey = never> {
  constructor(
    private table: Table<D>,
    private fixed: Partial<D> = {},
  ) {}

  /** The records with these fields; those created through the result get them too. */
  where<F extends keyof D>(fields: { [K in F]?: D[K] }): RecordStore<D, Fixed | F> {
    return new RecordStore(this.table, { ...this.fixed, ...fields });
  }

  /** What belongs to the signed-in member, as `siteuser_id` says; visitors are refused. */
  of(this: Owned<D>, member: { id: number } | null): RecordStore<D, 'siteuser_id'> {
    return (this as RecordStore<D>).where({ siteuser_id: signedIn(member).id } as object);
  }

  all(filters: Record<string, unknown> = {}): ServerRecord<D>[] {
    const fields = Object.entries(this.fixed) as [keyof D, unknown][];
    return this.table.records
      .filter(({ data }) => fields.every(([field, value]) => data[field] === value))
      .filter(matcher(filters));
  }

  /** The records that a list asks for, each as `complete` makes it. */
  page<R = ServerRecord<D>>(
    { filters, order_by = [], ...place }: Partial<ListQuery>,
    complete = (record: ServerRecord<D>) => record as R,
  ): Page<R> {
    const { objects, meta } = pageOf(this.all(filters).toSorted(sorter(order_by)), place);
    return { objects: objects.map(complete), meta };
  }

  /** The `aggs` of a list that is counted by a field: all that the query finds, and how many for each value. */
  counts<F extends keyof D & string>(field: F, { filters }: Partial<ListQuery> = {}): Counts<F> {
    const found = this.all(filters);
    const groups: Record<string, number> = {};
    for (const { data } of found) {
      const value = String(data[field]);
      groups[value] = (groups[value] ?? 0) + 1;
    }
    return { count: found.length, [`group_by__${field}`]: groups } as Counts<F>;
  }

  /** The record of this uuid or id. */
  get(key: string | number): ServerRecord<D> {
    const record = this.all().find(({ id, uuid }) => id === key || uuid === key);
    if (!record) throw new Refusal('记录不存在');
    return record;
  }

  create(data: Omit<D, Fixed>): ServerRecord<D> {
    const record = {
      id: ++this.table.lastId,
      uuid: randomUUID(),
      created: timeText(),
      data: { ...data, ...this.fixed } as D,
    };
    this.table.records.unshift(record);
    return record;
  }

  update(key: string | number, changes: Partial<D>): ServerRecord<D> {
    const record = this.get(key);
    Object.assign(record.data, changes, this.fixed);
    return record;
  }

  remove(key: string | number) {
    const { id } = this.get(key);
    this.table.records = this.table.records.filter((record) => record.id !== id);
  }

  /**
   * For what is there or not, such as a member's like: `likes.of(member).where({ item_uuid }).toggle()`. Unless told
   * what is wanted, turns it over. Tells whether it is there now.
   */
  toggle(wanted = !this.all().length, more: Partial<D> = {}): boolean {
    const [record] = this.all();
    if (record && !wanted) this.remove(record.id);
    if (!record && wanted) this.create(more as D);
    return wanted;
  }
}

/** In a list, samples go by their own `name`; those without one by all that they hold. */
function namedSamples<D extends object>(samples: D[] | Record<string, D>): [name: string, data: D][] {
  if (!Array.isArray(samples)) return Object.entries(samples);
  return samples.map((data) => [(data as { name?: string }).name ?? JSON.stringify(data), data]);
}

/**
 * A table with its samples, newest first. Others refer to a sample by `sampleUuid`, so its place does not matter.
 * `times` says when some of them came about, by name; the others stand some hours apart.
 */
export function createTable<D extends object>(
  table: string,
  samples: D[] | Record<string, D>,
  times: Record<string, number> = {},
): RecordStore<D> {
  const named = namedSamples(structuredClone(samples));
  const records = named.map(([name, data], index) => ({
    id: named.length - index,
    uuid: sampleUuid(table, name),
    created: timeText(times[name] ?? Date.now() - (index + 1) * 7 * HOUR),
    data,
  }));
  if (new Set(records.map(({ uuid }) => uuid)).size < records.length)
    throw new Error(`Two samples of ${table} have the same name`);
  return new RecordStore({ records, lastId: named.length });
}
