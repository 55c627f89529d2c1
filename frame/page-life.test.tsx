/*
 * Leaves a page while the login changes beneath it, then comes back. With another member the page
 * has to begin anew; with the same one it has to keep what was typed.
 */
import { screen } from '@testing-library/react-native';

import { signInAs, signOutFromElsewhere } from '@/testing/login';
import { gone, goTo, MEMBER, openPage, see, tap, type } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

// The list's reply is dropped on the way back, so no fresh rows can come: an address still on the
// screen would be the former member's.
test('what a member has left on the phone is gone for whoever has it next', async () => {
  const address = /^浙江省杭州市余杭区/;
  await openPage('zeladdress_list');
  await see(address);
  goTo('zelsts_settings');
  await tap('退出登录');
  await signInAs('13800000002');
  await nextReply({ of: 'zeladdress_address_web.list', drop: true });
  await tap('返回', -1);
  await see('加载失败，点击重试');
  expect(screen.queryByText(address)).toBeNull();
});

test('a member who was signed out from elsewhere signs in again, and goes on with what they were writing', async () => {
  const nickname = () => screen.getByPlaceholderText('请输入昵称');
  await openPage('zelaccount_settings');
  await type('请输入昵称', '林晓晓');
  await signOutFromElsewhere();
  await tap('保存');
  await see('请先登录');
  await tap('确定');
  await signInAs(MEMBER);
  await tap('返回', -1);
  await gone('个人登录');
  expect(nickname()).toHaveDisplayValue('林晓晓');
  await tap('保存');
  await see('保存成功');
});
