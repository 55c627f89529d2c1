/*
 * Checks how query texts are built and read, and the form of generated ids.
 */
import { buildParamsString, generateUUID, getUrlParams } from '@/network/urls';

test.each([
  [{ a: 1, b: '', c: null, d: 'x y', e: undefined }, 'a=1&d=x%20y'],
  [{ offset: 0, all: false, 名: '中&文' }, 'offset=0&all=false&名=%E4%B8%AD%26%E6%96%87'],
  [undefined, ''],
])('buildParamsString(%j)', (record, query) => {
  expect(buildParamsString(record)).toBe(query);
});

// Empty parts vanish, the last of equal names wins, a malformed "%" and a "+" stay as they are,
// and a second "=" cuts the value off.
test.each([
  ['p?a=1&b&&c=%E4%B8%AD', { a: '1', b: '', c: '中' }],
  ['a=1&a=2', { a: '2' }],
  ['p?rate=100%&plus=a+b&x=1=2', { rate: '100%', plus: 'a+b', x: '1' }],
  ['p?', {}],
])('getUrlParams(%j)', (text, params) => {
  expect(getUrlParams(text)).toEqual(params);
});

test('ids are 24 hexadecimal digits behind their prefix, and differ', () => {
  expect(generateUUID()).toMatch(/^id_[0-9a-f]{24}$/);
  expect(generateUUID('')).toMatch(/^[0-9a-f]{24}$/);
  expect(generateUUID()).not.toBe(generateUUID());
});
