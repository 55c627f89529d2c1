/*
 * Checks the removal of a login device: refused, accepted, lost on the way back, and withheld
 * while the device in hand is unknown.
 */
import { screen } from '@testing-library/react-native';

import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual } from '@/testing/stand-in';

const OWN = 'Pixel 8(我的手机)';
const OTHER = 'iPhone 15 Pro(iPhone)';
const remove = async (answer: string) => {
  await tap('移除', OTHER);
  await see('是否移除此设备？移除之后设备自动退出登录');
  await tap(answer);
};

test('a member removes a device', async () => {
  await openPage('zelaccount_installation');
  await see('当前设备');
  await remove('取消');
  await nextReply({
    of: 'zelaccount_installation_web.logout_installation',
    result: { status: 'error' },
  });
  await remove('确定');
  await see('移除失败');
  // Closes the failure message, so that the next removal can start from the list.
  await tap('确定');
  await remove('确定');
  await see('移除成功');
  await gone(OTHER);
  await see(OWN);
});

test('a device that was removed although the reply got lost leaves the list', async () => {
  await openPage('zelaccount_installation');
  await nextReply({ of: 'zelaccount_installation_web.logout_installation', drop: 'reply' });
  // Holds back the reloaded list, so the network message can be seen before the device disappears.
  await nextReply({ of: 'zelaccount_installation_web.list', held: true });
  await remove('确定');
  await see('网络异常，请稍后重试');
  await repliesAsUsual();
  await gone(OTHER);
});

test('while it is unknown which device is in hand, none can be removed', async () => {
  await openPage('zelsts_about');
  await nextReply({ of: 'zovur/get_installation_detail', drop: true });
  goTo('zelaccount_installation');
  await see(OWN);
  expect(screen.queryByText('移除')).toBeNull();
  // Leaving and returning shows the page anew, which asks for the device in hand a second time.
  goTo('zelsts_about');
  await tap('返回', -1);
  await see('移除');
  await see('当前设备');
});
