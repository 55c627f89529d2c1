import { screen, waitFor } from '@testing-library/react-native';

import { gone, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('a message is read in a dialog or leads to its page, and counts as read from then on', async () => {
  await openPage('zeluser_message');
  const text = '王思远等 12 人赞了您的作品《寒梅映雪》。';
  await see('未读', 12);
  await tap(text);
  await see('提示');
  // Once on the card and once in the dialog over it.
  expect(screen.getAllByText(text)).toHaveLength(2);
  await tap('确定');
  await tap('平台将于本周六凌晨 2 点至 4 点维护，期间无法上传作品。');
  await tap('确定');
  await tap('周子轩关注了您。');
  await see('暂未开放');
  await tap('您有新的优惠券可以领取，先到先得。');
  await see('领取优惠券');
  await tap('返回', -1);
  // Four messages have been opened since the count of 12, whatever each of them led to.
  await see('未读', 8);

  await tap('一键已读');
  await see('标记成功');
  await gone('未读');
});

test('a message opens on a bad line, too, where no error is told that the member would take for its own', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('zeluser_message');
  await nextReply({ of: 'zeluser_message_user.mark_read', drop: true });
  await tap('您有新的优惠券可以领取，先到先得。');
  await see('领取优惠券');
  // The mark runs beside the opening, so its failure may come later than the page.
  await waitFor(() =>
    expect(console.error).toHaveBeenCalledWith(
      expect.stringContaining('markRead'),
      'string',
      expect.anything(),
    ),
  );
  expect(screen.queryByText('网络异常，请稍后重试')).toBeNull();
});

test('without messages there is nothing to mark', async () => {
  await openPage('zeluser_message', '13800000004');
  await see('暂无消息');
  expect(screen.queryByText('一键已读')).toBeNull();
});
