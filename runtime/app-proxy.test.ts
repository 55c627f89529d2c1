import { ZovurVuqProxy } from '@/runtime/page-proxy';

test('a page is opened without the values that are missing', () => {
  const { app } = new ZovurVuqProxy({ type: '0', slug: 'kelvora' });
  const query = { uuid: undefined, type: null, name: '文 明&', count: 0 };
  expect(app.buildPappUrl('zelprod_list', query)).toBe(
    'app_kelvora-zelprod_list?name=%E6%96%87%20%E6%98%8E%26&count=0',
  );
  expect(app.buildPappUrl('zelprod_list', { uuid: undefined })).toBe('app_kelvora-zelprod_list');
});
