/*
 * Checks that `publicName` takes the ready-made name first and otherwise masks the middle of a
 * phone number.
 */
import { publicName } from '@/blocks/shared/values/public-name';

test.each([
  [{ _hide_mobile_nickname: '林晓', nickname: '13800000001' }, '林晓'],
  [{ nickname: '老王13712341234' }, '老王137****1234'],
  [{ _display_nickname: '老王13712341234' }, '老王137****1234'],
  [null, undefined],
])('%o is called %s', (person, name) => expect(publicName(person)).toBe(name));
