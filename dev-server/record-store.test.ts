/*
 * Checks how a table filters, sorts, pages and counts, on four products that no test changes. Each
 * case runs a query through `page` and compares the joined names, so the order counts as well as
 * the selection.
 */
import { createTable } from '@/dev-server/record-store';

/**
 * Ids count down from the length of the list: Tea gets 4 and Water 1. Water's null price and empty
 * order try the edge cases.
 */
const products = createTable('product', [
  { name: 'Tea', price: 900, order: '10', state: 'on', tags: ['hot'], parent: null },
  { name: 'Iced tea', price: 1200, order: '9', state: 'on', tags: ['cold', 'new'], parent: 'a' },
  { name: 'Coffee', price: 1500, order: '9.5', state: 'off', tags: ['hot', 'new'], parent: null },
  { name: 'Water', price: null, order: '', state: 'on', tags: [], parent: 'b' },
]);
const names = (query: Parameters<typeof products.page>[0]) =>
  products.page(query).objects.map(({ data }) => data.name);

// A filter of null is dropped, so `data__state: null` narrows nothing. As numbers the orders run
// 0, 9, 9.5, 10, the empty text counting as 0; as text, '10' would come before '9'. A missing
// price sorts last, and therefore first under a minus sign, which puts Water ahead of Iced tea.
test.each([
  ['everything, newest first', {}, 'Tea,Iced tea,Coffee,Water'],
  ['a page', { limit: 2, offset: 1 }, 'Iced tea,Coffee'],
  ['an equal value', { filters: { data__state: 'off' } }, 'Coffee'],
  ['part of a name', { filters: { data__name__icontains: 'TEA', data__state: null } }, 'Tea,Iced tea'],
  ['a range', { filters: { data__price__gte: 1000, data__price__lte: 1200 } }, 'Iced tea'],
  ['one of several', { filters: { data__name__in: ['Tea', 'Water'] } }, 'Tea,Water'],
  ['an id', { filters: { id: 4 } }, 'Tea'],
  ['a listed value', { filters: { data__tags__inone: 'new' } }, 'Iced tea,Coffee'],
  ['a missing value', { filters: { data__parent__isnull: true } }, 'Tea,Coffee'],
  ['numbers written as text', { order_by: ['data__order__float'] }, 'Water,Iced tea,Coffee,Tea'],
  ['several keys', { order_by: 'data__state,-data__price' }, 'Coffee,Water,Iced tea,Tea'],
  ['ids', { order_by: ['id'] }, 'Water,Coffee,Iced tea,Tea'],
])('finds by %s', (_, query, found) => {
  expect(names(query).join()).toBe(found);
});

test('counts what a query finds, whole and by value', () => {
  // Tea is too cheap and Water's null price never passes a range, which leaves Iced tea and
  // Coffee.
  expect(products.counts('state', { filters: { data__price__gte: 1000 } })).toEqual({
    count: 2,
    group_by__state: { on: 1, off: 1 },
  });
});

test('a misspelt condition fails instead of finding nothing', () => {
  // `contains` is no known ending, so it stays as a third step after `data` and `name`, and
  // `parseKey` throws with the whole key.
  expect(() => names({ filters: { data__name__contains: 'tea' } })).toThrow('data__name__contains');
});
