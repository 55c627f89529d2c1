/*
 * Walks through the template page as a member would: share a template, change to the standards,
 * search by name, open a preview. The list request and the share call are checked for their exact
 * content.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { APP_NAME } from '@/config/build';
import { wait } from '@/frame/guards';
import { WeChat } from '@/platform/wechat';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

test('members find standards and templates by their names, read them and pass them on', async () => {
  const shared = jest.spyOn(WeChat, 'shareWebpage').mockResolvedValue({ errCode: 0 });
  await openPage('home');
  await tap('标准/模板', -1);
  await tap('分享', '知识付费课程大纲 模板.pdf');
  const files = `${process.env.EXPO_PUBLIC_ROOT_URL}/files`;
  expect(shared).toHaveBeenCalledWith({
    title: `${APP_NAME}分享知识模板下载链接`,
    description: '',
    thumbImageUrl: `${files}/app-icon.png`,
    webpageUrl: `${files}/sample/templates/知识付费课程大纲 模板.pdf`,
    scene: 0,
  });

  // The reply to "非遗" is held until the result for "著录" shows. If the late reply won, the standard
  // with "非遗" in its name would come back, which the wait of 300 ms gives it time to do.
  await tap('标准下载');
  await see('非遗手工艺品分级标准.pdf');
  await gone('作品授权合同.pdf');
  await nextReply({ of: 'knowtemple_web.list', held: true });
  await type('请输入名称', '非遗');
  await type('请输入名称', '著录');
  await see('数字藏品元数据著录规范.pdf');
  await repliesAsUsual();
  await act(() => wait(300));
  await gone('非遗手工艺品分级标准.pdf');
  // The last request alone counts here, as typing sends more than one.
  const sent = (await requestsFor('knowtemple_web.list')).map(({ kwargs }) => kwargs);
  expect(sent.at(-1)).toEqual({
    aggs: {},
    limit: 0,
    offset: 0,
    filters: { data__name__icontains: '著录', data__type: 'standard' },
    order_by: [],
  });

  await tap('预览');
  await waitFor(() => expect(screen.getByRole('header', { name: '预览' })).toBeOnTheScreen());
});
