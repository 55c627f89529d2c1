/*
 * Fixes the exact text that formatUnknown gives for each kind of value, and the padding in
 * timeOfDay.
 */
import { formatUnknown, timeOfDay } from '@/api/console/display-text';
import { MASK } from '@/network/mask';

const itself: Record<string, unknown> = { n: 1, when: new Date(0), more: {} };
// JSON cannot write a record that holds itself, so this one reaches the shorter form with * for
// nested objects.
itself.self = itself;
const inItself: unknown[] = [1];
// Arrays do not go through JSON; the cycle is found among the enclosing values.
inItself.push(inItself);

test.each<[value: unknown, text: string]>([
  [undefined, 'undefined'],
  [null, 'null'],
  [12.5, '12.5'],
  ['a "b"', '"a "b""'],
  [new Date(0), 'Date(1970-01-01T00:00:00.000Z)'],
  [new TypeError('no'), 'Error(no)'],
  [['a', 1, ['b']], 'Array(3)["a",1,Array(1)["b"]]'],
  [{ n: 1, run() {} }, 'JSON({\n  "n": 1\n})'],
  [itself, 'Object({ n: 1, when: Date(1970-01-01T00:00:00.000Z), more: *, self: * })'],
  [inItself, 'Array(2)[1,*]'],
  [
    [{ 'X-App-Token': 'secret', token: null }],
    `Array(1)[JSON({\n  "X-App-Token": "${MASK}",\n  "token": null\n})]`,
  ],
])('%p', (value, text) => expect(formatUnknown(value)).toBe(text));

test('a time of day has all its digits', () => {
  // Month 0 is January. The date is built and read in local time, so the time zone does not
  // matter.
  expect(timeOfDay(new Date(2025, 0, 1, 9, 5, 3, 7))).toBe('09:05:03.007');
});
