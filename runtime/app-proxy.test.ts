/*
 * Checks how the app proxy builds a page's address, and that a request without a reply rejects
 * instead of passing for a result.
 */
import { appConfigBase } from '@/config/base';
import { NoAnswer } from '@/network/request';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { signIn } from '@/testing/stand-in';

test('a page is opened without the values that are missing', () => {
  const { app } = new ZovurVuqProxy({ type: '0', slug: 'kelvora' });
  // Only null and undefined drop out; `count` stays although 0 is falsy.
  const query = { uuid: undefined, type: null, name: '文 明&', count: 0 };
  expect(app.buildPappUrl('zelprod_list', query)).toBe(
    'app_kelvora-zelprod_list?name=%E6%96%87%20%E6%98%8E%26&count=0',
  );
  expect(app.buildPappUrl('zelprod_list', { uuid: undefined })).toBe('app_kelvora-zelprod_list');
});

test('in the app of one papp, too, a lost reply is no result', async () => {
  await signIn('13800000001');
  // In this mode `run` returns the reply's data as the result itself, unless it is marked as
  // unanswered.
  jest.replaceProperty(appConfigBase, 'vuqappPirrelType', 'pirrel');
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  const { app } = new ZovurVuqProxy({ type: '0', slug: 'kelvora', dataset_id: 1 });
  await expect(app.run('con_web.apply', { con: 100 })).rejects.toThrow(NoAnswer);
});
