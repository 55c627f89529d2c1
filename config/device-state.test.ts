/*
 * Checks the state kept on the device: the installation record, the login state with its count of
 * writes, and the language. Each test starts with an emptied store and a silent console.
 */
import {
  GLOBAL_LOCALS,
  MMKVS,
  getInstallation,
  getLang,
  getNimbraState,
  getNimbraStateVersion,
  setInstallation,
  setNimbraState,
} from '@/config/device-state';
import { PageDataRecord } from '@/config/page-data';
import { MMKV_KEYS_APP, MMKV_KEYS_LOGIN } from '@/toolkit/keys';

const installation = { company_id: 24999, installation_id: 'a1', siteuser_token: 'secret' };

beforeEach(() => {
  MMKVS.getAllKeys().forEach((key) => MMKVS.delete(key));
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
// Also undoes the failing `set` of one test, so that later tests can write again.
afterEach(() => jest.restoreAllMocks());

// Damaged or incomplete records must read as null rather than throw; a company id of 0 counts as
// missing.
test.each([
  ['nothing', '', null],
  ['a damaged text', '{"company_id": 2', null],
  ['no company', '{"company_id": 0, "installation_id": "a1"}', null],
  ['no installation id', '{"company_id": 24999}', null],
  ['a whole record', JSON.stringify(installation), installation],
])('the stored installation is read from %s', (_, text, expected) => {
  MMKVS.set(MMKV_KEYS_LOGIN.installation, text);
  expect(getInstallation()).toEqual(expected);
});

test('a login that brings nothing is refused and leaves the stored one alone', () => {
  const writes = getNimbraStateVersion();
  const { nimbra_state: state } = PageDataRecord;
  expect(setInstallation(installation)).toBe(true);
  // This is the one write that the version has to count; the two refused calls below must not move
  // it.
  setNimbraState(state);

  expect(setInstallation(undefined)).toBe(false);
  expect(() => setNimbraState(null)).toThrow();

  expect(getInstallation()).toEqual(installation);
  expect(getNimbraState()).toEqual(state);
  expect(getNimbraStateVersion()).toBe(writes + 1);
});

test('a failed write reports false and keeps the token out of the log', () => {
  jest.spyOn(MMKVS, 'set').mockImplementation(() => {
    throw new Error('disk full');
  });
  expect(setInstallation(installation)).toBe(false);
  // Serialises all logged arguments, so a token nested inside an object would be found too.
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toContain('secret');
});

test('the language chosen in this run wins over the stored one, and that over the fallback', () => {
  expect([getLang(), getLang('en')]).toEqual(['zh-cn', 'en']);
  MMKVS.set(MMKV_KEYS_APP.lang, 'ja');
  expect(getLang('en')).toBe('ja');
  GLOBAL_LOCALS.lang = 'fr';
  expect(getLang('en')).toBe('fr');
  // The language lives in a module variable that emptying the store does not reset, so it is
  // cleared here, which also shows that an empty one falls back to the stored `ja`.
  GLOBAL_LOCALS.lang = '';
  expect(getLang('en')).toBe('ja');
});
