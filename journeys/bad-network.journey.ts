/*
 * Takes a member through login and an address change in a browser while the network or the server
 * fails. After each failure the same message shows and the form can be sent again as it stands.
 */
import { SMS_CODE } from '@/dev-server/members';
import { takePhone } from '@/journeys/phone';

const phone = takePhone();

const setOffline = (offline: boolean) => phone.page.context().setOffline(offline);
const valueOf = (placeholder: string) => phone.page.getByPlaceholder(placeholder).inputValue();

/** Tells that the tap has come to nothing. */
async function seeFailure() {
  await phone.see('网络异常，请稍后重试');
  // Waits until the message has gone, or the next failure could be taken as seen from this one.
  await phone.page.getByText('网络异常，请稍后重试').waitFor({ state: 'hidden' });
}

it('keeps what a member has typed until the server takes it', async () => {
  await phone.open('/app_kelvora-zeluser_login');
  await phone.tap('同意并继续');
  await phone.fill('请输入您的手机号', '13800000001');
  await phone.tap('发送验证码');
  await phone.fill('请输入验证码', SMS_CODE);
  await phone.page.getByLabel('已阅读并同意').tap();
  await setOffline(true);
  await phone.tap('下一步');
  await seeFailure();
  await setOffline(false);
  await phone.tap('下一步');
  await phone.see('个人登录');

  await phone.open('/app_kelvora-zeladdress_list');
  await phone.page.getByLabel('编辑').first().tap();
  await phone.fill('填写收货人姓名', '王阿姨');
  const save = 'zeladdress_address_web.update';
  // A gateway's HTML page and an error without a message must both read like a lost connection.
  for (const failure of [
    { http_status: 502, text: '<h1>Bad Gateway</h1>' },
    { reply: { status: 'error' } },
  ] as const) {
    await phone.forceReply({ of: save, ...failure });
    await phone.tap('保存');
    await seeFailure();
    expect(await valueOf('填写收货人姓名')).toBe('王阿姨');
  }
  await setOffline(true);
  await phone.tap('保存');
  await seeFailure();
  await setOffline(false);
  expect(await valueOf('填写收货人姓名')).toBe('王阿姨');

  // Nothing is typed again here, so the name that is saved is the one that outlasted three
  // failures.
  await phone.tap('保存');
  await phone.see('王阿姨');
});
