import { Api } from '@/network/request';
import type { InstallationDetail } from '@/records/account';
import { gone, MEMBER, see, tap, type } from '@/testing/phone';

/** On the login page. */
export async function signInAs(mobile: string) {
  await tap('已阅读并同意');
  await tap('密码登录');
  await type('请输入您的手机号', mobile);
  await type('请输入您的密码', 'abc12345');
  await tap('下一步');
  await see('个人登录');
}

/** Whoever is told to sign in first does so, and comes back. */
export async function signInAndReturn() {
  await see('请先登录');
  await tap('确定');
  await signInAs(MEMBER);
  await tap('返回', -1);
  await gone('个人登录');
}

/** As another phone does, in the list of login devices. The app learns of it by the next reply. */
export async function signOutFromElsewhere() {
  const { data } = await Api.fetch<InstallationDetail>('post/zovur/get_installation_detail');
  const kwargs = { id: data.installation!.id };
  await Api.fetch('post/ccode/run_ccode', {
    action: 'zelaccount_installation_web.logout_installation',
    kwargs,
  });
}
