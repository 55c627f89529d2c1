/*
 * Checks the time helpers against a fixed moment, with steps across midnight, month and year.
 */
import { addHours, serverNow, timeLeft, tomorrowAt } from '@/blocks/shared/values/server-time';

test('times are those of a clock in China', () => {
  jest.useFakeTimers({ now: Date.parse('2025-01-31T15:30:00Z') });
  expect(serverNow()).toBe('2025-01-31T23:30:00.000');
  expect(tomorrowAt(6)).toBe('2025-02-01T06:00:00.000');
  expect(addHours('2025-12-31T22:30:00.000', 3)).toBe('2026-01-01T01:30:00.000');
  // Digits after the millisecond are cut off, so 29.999000 seconds give 29,999.
  expect(timeLeft('2025-01-31T23:30:29.999000')).toBe(29_999);
  expect(timeLeft('2025-01-31T23:29:59')).toBe(-1000);
});
