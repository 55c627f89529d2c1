import { screen, waitFor } from '@testing-library/react-native';

import { Api } from '@/network/request';
import { goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const SAVE = 'auto_group_member.update';
/**
 * The records as sent, in the order of the requests.
 */
const saves = async () =>
  (await requestsFor(SAVE)).map(({ kwargs }) => (kwargs as { formData: object }).formData);
const isOn = (on: boolean) =>
  waitFor(() => expect(screen.getByRole('switch', { checked: on })).toBeOnTheScreen());

test('the push switch saves nothing but itself, the newest position last', async () => {
  await openPage('configsetting');
  await isOn(true);
  const kwargs = { sex: 'male', birthday: '1990-05-01T00:00:00' };
  // Goes past the page, which has already loaded the member. Both saves must carry these values,
  // which shows that the record is read again before each one.
  await Api.fetch('post/ccode/run_ccode', { action: 'zeluser_member_web.update_member_info', kwargs });
  await nextReply({ of: SAVE, held: true });
  // The taps ask for off, on and off while the first save is held. The middle wish is overtaken,
  // so two saves arrive and both say off.
  for (let taps = 0; taps < 3; taps++) await tap('个性化推送');
  await repliesAsUsual();
  await isOn(false);
  await waitFor(async () =>
    expect(await saves()).toEqual([
      expect.objectContaining({ is_activegexing: false, ...kwargs }),
      expect.objectContaining({ is_activegexing: false, ...kwargs }),
    ]),
  );
});

test.each([
  ['refused', { result: { status: 'error', message: '系统繁忙' } }, '系统繁忙'],
  ['lost', { drop: true }, '网络异常，请稍后重试'],
])('after a save that is %s the switch stands where it was', async (_, reply, told) => {
  // The switch moves at the tap, so standing on at the end means that it was put back.
  await openPage('configsetting');
  await isOn(true);
  await nextReply({ of: SAVE, ...reply });
  await tap('个性化推送');
  await see(told);
  await isOn(true);
});

test('a member signs out', async () => {
  await openPage('configsetting');
  await see('作品审核');
  await tap('退出登录');
  await see('注销成功');
  await see('微信登录');
  goTo('center');
  await see('注册/登录');
});
