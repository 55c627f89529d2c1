/*
 * Follows the profile form from editing to saving and checks which requests go out, with what
 * content. Failed and rejected saves are covered, along with the limits of the birthday picker.
 */
import { screen } from '@testing-library/react-native';

import { gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';
import { albumHolds } from '@/testing/album';

jest.mock('expo-image-picker');

const NICKNAME = '请输入昵称';
/**
 * A function, so that each check finds the field as it is rendered at that moment.
 */
const nickname = () => screen.getByPlaceholderText(NICKNAME);

test('what a member changes waits for the save, and is then known everywhere', async () => {
  await openPage('center', '王思远');
  await tap('王思远');
  await type(NICKNAME, '思远先生');
  albumHolds('me.png');
  await tap('更换头像');

  await tap('13800000002');
  await see('解绑手机号');
  await tap('返回', -1);
  await gone('解绑手机号');
  // Coming back from another page must not reload the form over unsaved input.
  expect(nickname()).toHaveDisplayValue('思远先生');

  await nextReply({ of: 'psiteuser/set_userinfo', text: '<html>' });
  await tap('保存');
  await see('网络异常，请稍后重试');
  await tap('保存');
  await see('保存成功');
  // The first request is the one answered with HTML, so the second is examined.
  const [, saved] = await requestsFor('psiteuser/set_userinfo');
  expect(saved).toEqual({ nickname: '思远先生', avatar: expect.stringContaining('uploads/') });
  // One entry only: the first save ended before this request. An unset birthday goes out as
  // 1970-01-01.
  expect(await requestsFor('zeluser_member_web.update_member_info')).toMatchObject([
    { kwargs: { sex: 'default', birthday: '1970-01-01T00:00:00.000000' } },
  ]);

  await tap('返回', -1);
  await tap('思远先生');
  await see('账号设置');
  expect(nickname()).toHaveDisplayValue('思远先生');
});

test.each(['微信用户', ' \u3000'])('nobody is called "%s"', async (name) => {
  await openPage('zelaccount_settings');
  await type(NICKNAME, name);
  await tap('保存');
  await see('请填写合理的昵称');
  await tap('确定');
  expect(await requestsFor('psiteuser/set_userinfo')).toEqual([]);
});

test('a birthday may lie before 1970, but not in years to come', async () => {
  await openPage('zelaccount_settings');
  await tap('1996-08-21');
  await see('1996年');
  expect(screen.queryByText(`${new Date().getFullYear() + 2}年`)).toBeNull();
  await tap('1962年');
  await tap('确定');
  await see('1962-08-21');
});
