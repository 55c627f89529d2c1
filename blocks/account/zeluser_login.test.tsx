import { screen } from '@testing-library/react-native';

import type { ForcedReply } from '@/dev-server/controls';
import { WeChat } from '@/platform/wechat';
import { gone, goTo, MEMBER, openPage, see, tap, type } from '@/testing/phone';
import { signInAs } from '@/testing/login';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const NUMBER = '请输入您的手机号';
const CODE = '请输入验证码';
const PASSWORD = '请输入您的密码';

/**
 * Lays the about page beneath the login page, so that a test can tell by 检查更新 that a login has led
 * back. Null stands for a visitor.
 */
async function openLogin(mobile: string | null = null) {
  await openPage('about', mobile);
  await see('检查更新');
  goTo('zeluser_login');
  await see(NUMBER);
}

async function signInByCode(mobile: string) {
  await tap('已阅读并同意');
  await type(NUMBER, mobile);
  await tap('发送验证码');
  await see('发送成功');
  await see('验证码(60)');
  await type(CODE, '123456');
  await tap('下一步');
}

test('a visitor signs in by code and is back in the centre under their name', async () => {
  await openPage('center', null);
  await tap('注册/登录');
  await signInByCode(MEMBER);
  await tap('个人登录');
  await see('林晓');
});

test('a new number is signed up on the way, and its owner goes on to the certification', async () => {
  await openLogin();
  await signInByCode('13912345678');
  await tap('个人登录');
  await see('用户认证');
  const [account] = await requestsFor('capi_company_account/signup_with_mobile');
  expect(account).toMatchObject({ mobile: '13912345678', code: '123456', password2: account!.password1 });
  // At least ten word characters with a small letter and a digit among them: 'abcdefgh12' would
  // pass, 'abcdefghij' would not.
  expect(account!.password1).toMatch(/^(?=.*[a-z])(?=.*\d)\w{10,}$/);
  await tap('返回', -1);
  await gone('用户认证');
  await see('检查更新');
  expect(screen.queryByText('微信登录')).toBeNull();
});

test.each<[string, ForcedReply]>([
  ['does not offer codes', { result: { data: { is_charge: false } } }],
  ['tells no settings', { result: { status: 'error', message: '配置错误' } }],
  ['cannot be reached', { drop: true }],
])('a tenant that %s has only the password form', async (_, reply) => {
  jest.spyOn(console, 'error').mockImplementation();
  await openPage('about', null);
  await nextReply({ of: 'config.get', every: 1, ...reply });
  goTo('zeluser_login');
  await see(PASSWORD);
  // Only the second case carries a status and opens a dialog; the first has a result without one,
  // and a dropped request has no result.
  if (reply.result?.status) await tap('确定');
  expect(screen.queryByText(/验证码登录|自动创建账户/)).toBeNull();

  await tap('已阅读并同意');
  await type(NUMBER, MEMBER);
  await type(PASSWORD, 'wrong');
  await tap('下一步');
  await see('账号或密码错误');
  await tap('确定');
  expect(screen.getByPlaceholderText(PASSWORD)).toHaveDisplayValue('wrong');
  await type(PASSWORD, 'abc12345');
  await tap('下一步');
  await see('企业登录');
});

test('a form that cannot be right is not sent', async () => {
  await openLogin();
  const isRefused = async (message: string) => {
    await tap('下一步');
    await see(message);
    await tap('确定');
  };
  // The checks answer in the order consent, number, code. Each gap is filled before the next call,
  // so that the next message can come up.
  await isRefused('请先阅读并同意协议');
  await tap('已阅读并同意');
  // Ten digits, then eleven characters with a letter: neither the length nor the digits alone are
  // enough.
  for (const number of ['1380000000', '1380000000a']) {
    await type(NUMBER, number);
    await isRefused('请输入11位手机号');
  }
  await type(NUMBER, MEMBER);
  await isRefused('请填写验证码');
  expect(await requestsFor('member_web.is_mobile_regist')).toEqual([]);
});

test('the error page of a gateway in place of a reply says that the network is bad', async () => {
  const isLost = async (path: string, button: string) => {
    await nextReply({ of: path, http_status: 502, text: '<html>' });
    await tap(button);
    await see('网络异常，请稍后重试');
    // Waits for the message to go, or the next call could find this one and pass without its own.
    await gone('网络异常，请稍后重试');
  };
  await openLogin();
  await tap('已阅读并同意');
  await type(NUMBER, MEMBER);
  await isLost('verification_code/send_verify_code', '发送验证码');
  await tap('发送验证码');
  await see('发送成功');
  await type(CODE, '123456');
  await isLost('capi_company_account/login_with_mobile', '下一步');
  // This tap starts the login anew: login_with_mobile is answered now, and the reply lost is that
  // of the token login behind it.
  await isLost('zovur/login_by_token', '下一步');
  expect(screen.queryByText('个人登录')).toBeNull();
});

test('an enterprise signs in as one, and a second tap leads no further back', async () => {
  await openLogin();
  await signInByCode('13800000003');
  await nextReply({ of: 'member_web.get_create_member', result: { status: 'error', message: '账号已停用' } });
  await tap('企业登录');
  await see('账号已停用');
  await tap('确定');
  await tap('个人登录');
  await see('企业请选择企业登录');
  await tap('确定');
  // Holding the reply keeps the choice of a role on the screen, so that the second tap meets a
  // login still under way.
  await nextReply({ of: 'member_web.get_create_member', held: true });
  await tap('企业登录');
  await tap('企业登录');
  await repliesAsUsual();
  await gone('企业登录');
  await see('检查更新');
  // Four taps on a role but three requests: the one made while the reply was held adds none.
  expect(await requestsFor('member_web.get_create_member')).toHaveLength(3);
});

test('a person who wants to become an enterprise applies for it, and stays a person until then', async () => {
  await openLogin();
  await signInByCode('13800000002');
  await tap('企业登录');
  await see('认证企业');
  await tap('暂不认证');
  goTo('center');
  await see('前往个人认证');
});

test('WeChat signs in whoever has signed in after its first try', async () => {
  // Both tries get this same reply, so their different ends come from the login by code in
  // between.
  jest.spyOn(WeChat, 'sendAuthRequest').mockResolvedValue({ errCode: 0, code: 'c' });
  await openLogin();
  await tap('微信登录');
  await see('请先阅读并同意协议');
  await tap('确定');
  await tap('已阅读并同意');
  await tap('微信登录');
  await tap('确定');
  await see('首次微信授权，请先使用验证码或密码登录以绑定身份');
  // The WeChat question still stands beneath the alert, so there are two 确定 on the screen; 取消 then
  // closes the question itself.
  await tap('确定', -1);
  await tap('取消');
  await tap('返回', -1);
  await gone('微信登录');
  goTo('zeluser_login');
  await signInAs(MEMBER);
  await tap('个人登录');
  goTo('zelsts_settings');
  await tap('退出登录');
  await gone('退出登录');
  goTo('zeluser_login');
  await tap('已阅读并同意');
  await tap('微信登录');
  await tap('确定');
  await see('授权登录成功');
  await gone('微信登录');
});

test('WeChat without a connection says no more than that', async () => {
  await openLogin();
  await tap('已阅读并同意');
  await tap('微信登录');
  await nextReply({ of: 'zovur/get_installation_detail', drop: true });
  await tap('确定');
  await see('网络异常，请稍后重试');
});
