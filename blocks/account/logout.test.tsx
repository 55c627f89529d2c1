/*
 * Plays one request to close an account from start to end, including a failed first load and a
 * missing reason.
 */
import { goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

test('a member asks for the account to be closed, with a reason', async () => {
  await openPage('about');
  // The page cannot do without its configuration, so losing it must lead to the offer to try
  // again.
  await nextReply({ of: 'config.get', drop: true });
  goTo('logout');
  await tap('加载失败，点击重试');
  await tap('提交');
  await see('请填写申请注销账号的理由');
  await tap('确定');
  await type('请在这里输入原因', '不再使用');
  await tap('提交');
  await see('是否确认申请注销账号？');
  await tap('确定');
  await see('申请提交成功');
  expect(await requestsFor('member_web.apply_logout')).toMatchObject([
    { kwargs: { formData: { content: '不再使用' } } },
  ]);
});
