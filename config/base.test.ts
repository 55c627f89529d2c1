/*
 * Checks how the server root is chosen and how a stored or newly set root affects requests and the
 * configuration. The later tests share the device store and `appConfigBase`, so their order
 * matters: the last one leaves the configured root empty.
 */
import { appConfigBase, asyncGetRootUrl, asyncSetRootUrl, getBaseUrl, rootUrlFor } from '@/config/base';
import { ROOT_URL, TAMSETT_ROOT_URL } from '@/config/build';
import { MMKVS } from '@/config/device-state';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

const company = { nickname: 'hobmar', mobile_url: 'https://m', url: 'https://www' };
/**
 * Has no `pirrel_web_url`, so it serves as the case that falls back; another row adds the address.
 */
const pirrel = { vuqapp_pirrel_type: 'pirrel' };

test.each([
  ['the built root', 'https://built', company, {}, 'https://built'],
  ['the mobile site', '', company, {}, 'https://m'],
  ['the web site', '', { ...company, mobile_url: '' }, {}, 'https://www'],
  ['the hosted runtime', 'https://built', company, { ...pirrel, pirrel_web_url: 'https://p' }, 'https://p'],
  ['the built root for a runtime without address', 'https://built', company, pirrel, 'https://built'],
  ['the server of its own', 'https://built', { ...company, nickname: 'tamsett' }, pirrel, TAMSETT_ROOT_URL],
])('a tenant is served from %s', (_, builtRoot, tenant, modes, expected) => {
  expect(rootUrlFor(builtRoot, tenant, modes)).toBe(expected);
});

test('a root stored in an earlier run is used for requests, while the configuration keeps the built one', () => {
  expect(asyncGetRootUrl()).toBe(ROOT_URL);
  MMKVS.set(MMKV_KEYS_APP.rootUrl, 'https://other');
  expect([asyncGetRootUrl(), getBaseUrl()]).toEqual(['https://other', 'https://other/zovur/1160901/']);
  expect(appConfigBase.rootUrl).toBe(ROOT_URL);
  // An empty stored text counts as none, so the built root applies again. It also gives the next
  // test a clean start.
  MMKVS.set(MMKV_KEYS_APP.rootUrl, '');
  expect(getBaseUrl()).toBe(appConfigBase.baseUrl);
});

test('a root set in this run changes the configuration at once, but not the addresses formed at start', () => {
  asyncSetRootUrl('https://other');
  expect([asyncGetRootUrl(), appConfigBase.rootUrl]).toEqual(['https://other', 'https://other']);
  // The addresses were formed when the module loaded, so they keep the old root.
  expect(appConfigBase.baseUrl).toBe(`${ROOT_URL}/zovur/1160901/`);
  asyncSetRootUrl('');
  // Setting an empty root clears both the stored value and the configured one, which leaves
  // nothing to fall back on.
  expect(asyncGetRootUrl()).toBe('');
});
