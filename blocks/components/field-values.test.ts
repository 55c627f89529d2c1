/*
 * Checks when typed text becomes a number, and how a picked date or time is merged into an
 * existing or absent value.
 */
import { canonicalNumber, withDate, withTime } from '@/blocks/components/field-values';

test.each([
  ['12', 12],
  ['-3', -3],
  ['0.5', 0.5],
  ['', ''],
  ['12.', '12.'],
  ['1.50', '1.50'],
  ['007', '007'],
  ['1e3', '1e3'],
  ['NaN', 'NaN'],
  ['Infinity', 'Infinity'],
])('typed "%s" counts as %p', (text, value) => expect(canonicalNumber(text)).toBe(value));

test('a chosen date or time leaves the rest of the value', () => {
  expect(withDate('2024-03-05T09:30:07.120000', '2024-04-01')).toBe('2024-04-01T09:30:07.120000');
  expect(withTime('2024-03-05T09:30:07.120000', '18:45')).toBe('2024-03-05T18:45:07.120000');
  expect(withTime('2024-03-05', '18:45')).toBe('2024-03-05T18:45:00.000');
});

test('without a value, the rest is what the clock of the device shows', () => {
  // Month 4 is May. Shortly after midnight, zones ahead of UTC still have 30 April in UTC, so
  // using the UTC day would fail there.
  jest.useFakeTimers({ now: new Date(2024, 4, 1, 0, 3, 27, 123) });
  expect(withDate('', '2024-06-01')).toBe('2024-06-01T00:03:27.123');
  expect(withTime(null, '18:45')).toBe('2024-05-01T18:45:27.123');
  jest.useRealTimers();
});
