/*
 * Checks that the sample records agree with each other, since they refer to one another only by
 * uuid. The first test gathers texts from every record store and the review configs; the second
 * compares refunds with their orders.
 */
import { RecordStore } from '@/dev-server/record-store';
import { reviewConfigs } from '@/dev-server/samples/review';
import { sampleTables } from '@/dev-server/tables';

/** All texts in a value, at any depth, each with the field that holds it. */
function* textsIn(value: unknown, field = ''): Generator<[field: string, text: string]> {
  // Items of a list keep the name of the list's field, so each text under `x_uuids` still counts
  // as a reference.
  if (typeof value === 'string') yield [field, value];
  else
    for (const [key, inner] of Object.entries(Object(value) as object))
      yield* textsIn(inner, Array.isArray(value) ? field : key);
}

test('whatever a sample refers to is there', () => {
  const tables = Object.values(sampleTables()).filter((table) => table instanceof RecordStore);
  const records = tables.flatMap((table) => (table as RecordStore<object>).all());
  const texts = [...textsIn(records), ...textsIn(reviewConfigs)];
  const known = new Set(texts.filter(([field]) => field === 'uuid').map(([, uuid]) => uuid));
  const references = texts.flatMap(([field, text]) => {
    // Links count as well: "a?uuid=x-1&b=2" yields "x-1".
    const uuids = /_uuids?$/.test(field) ? [text] : (text.match(/(?<=uuid=)[\w-]+/g) ?? []);
    return uuids.filter(Boolean).map((uuid) => ({ field, uuid }));
  });
  // Without this, a search that found nothing would pass the next check.
  expect(references.length).toBeGreaterThan(100);
  expect(references.filter(({ uuid }) => !known.has(uuid))).toEqual([]);
});

test('each request among the samples is later than its order, and gives back a freight only where one was paid', () => {
  const { orders, refunds } = sampleTables();
  const odd = refunds.all().filter(({ created, data }) => {
    const order = orders.get(data.order_uuid);
    return created < order.created || (data.type === 'express' && !order.data.shipment_price);
  });
  expect(odd).toEqual([]);
});
