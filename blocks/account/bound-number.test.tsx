import { screen } from '@testing-library/react-native';

import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const NUMBER = '13900008888';

/**
 * Needs a valid number on the page beforehand, since without one no code is sent. It leaves the
 * code typed but not yet confirmed.
 */
async function enterCode() {
  await tap('发送验证码');
  await see('发送成功');
  await type('验证码', '123456');
}

test('a member without a number binds one, and then resets the password with it', async () => {
  await openPage('zelaccount_password', '青山');
  await see('您的账号尚未绑定手机');
  await tap('前往绑定手机');
  // The spaces make this thirteen characters, and the check wants exactly eleven digits, so it
  // fails before any request goes out.
  await type('手机号', '139 0000 8888');
  await tap('发送验证码');
  await see('手机号格式不正确');
  await tap('确定');
  await type('手机号', NUMBER);
  await enterCode();
  // The page shows anew, as it does for whoever has read the code in another app.
  goTo('about');
  await tap('返回', -1);
  await gone('检查更新');
  await tap('绑定手机号', -1);
  await see('绑定成功');
  await see('重置密码');
  expect(screen.getByPlaceholderText('手机号')).toHaveDisplayValue(NUMBER);

  // The code used for binding is spent, so the reset asks for one of its own. The number needs no
  // typing this time: it comes from the account.
  await enterCode();
  await type('新密码', 'secret1');
  await type('确认新密码', 'secret2');
  await tap('重置密码', -1);
  await see('两次输入的密码不一致');
  await tap('确定');
  await type('确认新密码', 'secret1');
  await tap('重置密码', -1);
  await see('重置成功');
  await gone('重置密码');
});

// No number is bound and none is typed, so finding the two equal would prove nothing.
test('an empty number never counts as bound, whether it is refused or gets no answer', async () => {
  await openPage('zelaccount_bindmobile', '青山');
  await see('发送验证码');
  await tap('绑定手机号', -1);
  await see('验证码错误或已失效');
  await tap('确定');
  await nextReply({ of: 'psiteuser/bind_mobile', drop: true });
  await tap('绑定手机号', -1);
  await see('网络异常，请稍后重试');
});

// With `drop: 'reply'` the server does its work and only the answer is lost, so success has to be
// found by looking the account up.
test.each([
  { member: '青山', action: '绑定手机号', request: 'psiteuser/bind_mobile', done: '绑定成功' },
  { member: '王思远', action: '解绑手机号', request: 'psiteuser/unbind_mobile', done: '解绑成功' },
])('$done, also when only the reply got lost', async ({ member, action, request, done }) => {
  await openPage('zelaccount_bindmobile', member);
  // The other member already has a number, which the page shows without letting it be changed.
  if (member === '青山') await type('手机号', NUMBER);
  await enterCode();
  await nextReply({ of: request, drop: 'reply' });
  await tap(action, -1);
  await see(done);
});

test('a try after one whose replies were all lost finds the number bound', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('zelaccount_bindmobile', '青山');
  await type('手机号', NUMBER);
  await enterCode();
  await nextReply({ of: 'psiteuser/bind_mobile', drop: 'reply' });
  // The look-up fails as well, so the first try can only report a network error. The second one is
  // refused for its spent code, but then finds the number bound.
  await nextReply({ of: 'zeluser_member_web.get_create_member', drop: true });
  await tap('绑定手机号', -1);
  await see('网络异常，请稍后重试');
  await tap('绑定手机号', -1);
  await see('绑定成功');
});

test('a number is unbound only once the server has said so', async () => {
  await openPage('zelaccount_bindmobile', '王思远');
  await enterCode();
  // Text in place of a record comes from something between the page and the server, so it must not
  // pass for success.
  await nextReply({ of: 'psiteuser/unbind_mobile', text: '<html>' });
  await tap('解绑手机号', -1);
  await see('网络异常，请稍后重试');
  await nextReply({ of: 'psiteuser/unbind_mobile', held: true });
  await tap('解绑手机号', -1);
  await tap('解绑手机号', -1);
  await repliesAsUsual();
  await see('解绑成功');
  await gone('解绑手机号');
  // Three taps, two requests: one answered with text, one held. The tap made while that one was
  // held sent nothing.
  expect(await requestsFor('psiteuser/unbind_mobile')).toEqual([{ code: '123456' }, { code: '123456' }]);
});
