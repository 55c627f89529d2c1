import { ZovurVuqProxy } from '@/runtime/page-proxy';

test('a page is opened without the values that are missing', () => {
  const { app } = new ZovurVuqProxy({ type: '0', slug: 'kelvora' });
  const query = { uuid: undefined, type: null, name: '文 明&', count: 0 };
  expect(app.buildPappUrl('zelprod_list', query)).toBe(
    'app_kelvora-zelprod_list?name=%E6%96%87%20%E6%98%8E%26&count=0',
  );
  expect(app.buildPappUrl('zelprod_list', { uuid: undefined })).toBe('app_kelvora-zelprod_list');
});

test('a page that the app does not have yet is not opened, and the member is told so', () => {
  const { app } = new ZovurVuqProxy({ type: '0', slug: 'kelvora' });
  const goToHref = jest.spyOn(app.vuq, 'goToHref').mockImplementation();
  const showToast = jest.spyOn(app, 'showToast').mockReturnValue({ errMsg: '' });
  app.goToPappUrl('zelchat_detail');
  expect(showToast).toHaveBeenCalledWith({ title: '暂未开放' });
  app.goToPappUrl('zeladdress_list');
  expect(goToHref.mock.calls.map(([href]) => href)).toEqual(['app_kelvora-zeladdress_list']);
});
