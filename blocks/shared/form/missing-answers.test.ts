/*
 * Checks which values count as answers, with one required field for `lastMissingLabel` and with a
 * price and a name for `firstComplaint`.
 */
import { firstComplaint, lastMissingLabel } from './missing-answers';

test.each([
  [[0, 'a', ['a'], true], undefined],
  [[undefined, null, '', [], false], '年龄'],
])('of a required field with one of %j, %s is missing', (answers, missing) => {
  const form = { fields: [{ key: 'age', label: '年龄', type: 'text', required: true }] };
  for (const age of answers) expect(lastMissingLabel(form, { age })).toBe(missing);
});

// The price passes, so the complaint is about the name.
test('a number is an answer, 0 too', () => {
  expect(firstComplaint({ price: 0, name: '' }, { price: '请填写价格', name: '请填写姓名' })).toBe(
    '请填写姓名',
  );
});
