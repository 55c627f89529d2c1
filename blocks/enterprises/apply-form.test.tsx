/*
 * Plays the application forms for persons and enterprises through the screen, from the first
 * complaint to the accepted application. The tests prepare single replies before the tap that
 * triggers them, then check both the words shown and the form data that was sent. The order
 * matters: a prepared reply must be in place before its request leaves.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { Certification } from '@/records/certification';
import { albumHolds } from '@/testing/album';
import { followAppSwitches } from '@/testing/app-state';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');
const switchApps = followAppSwitches();

const APPLY = 'store_apply_web.create_or_update_apply';
const KNOWN = 'store_apply_web.get_apply_object';

/**
 * Puts a photo in the album, taps the prompt and waits until the prompt has gone, the sign that
 * the picture has taken its place.
 */
async function upload(what: string) {
  albumHolds('photo.png');
  await tap(what);
  await gone(what);
}

/**
 * The form data of each application sent so far, in order, refused ones included.
 */
const sent = async () =>
  (await requestsFor(APPLY)).map(({ kwargs }) => (kwargs as { formData: Certification }).formData);

test('a person applies, and later changes the application', async () => {
  await openPage('center', '王思远');
  await tap('我的');
  await tap('前往个人认证');
  await see('王思远');
  await tap('立即认证');
  await see('请填写正确的姓名！');
  await tap('确定');
  await type('请输入真实姓名', '王思远');
  await upload('请上传身份证前照');
  await tap('立即认证');
  await see('请上传身份证后照！');
  await tap('确定');
  await upload('请上传身份证后照');
  await switchApps();
  // The delay keeps the first request pending while the second press arrives, so the busy guard
  // has something to hold back.
  await nextReply({ of: APPLY, delay: 300 });
  const [send] = await see('立即认证');
  fireEvent.press(send!);
  fireEvent.press(send!);
  await see('申请提交成功，请等待审核通过，审核通过前可以继续修改提交信息');
  await tap('确定');
  await gone('用户认证');
  // Matching against an array also checks its length: two presses, one application.
  expect(await sent()).toMatchObject([
    { type: 'user', name: '王思远', image: /^uploads/, license_image: /^uploads/ },
  ]);
  // Still one request after the switch between apps: coming back must not load the form again over
  // what was typed.
  expect(await requestsFor(KNOWN)).toHaveLength(1);

  // This time an application exists, so success leaves the page open and the test has to leave by
  // the skip button.
  await tap('前往个人认证');
  await see('申请中');
  await tap('更新认证信息');
  await see(/^申请更新成功/);
  await tap('确定');
  await tap('暂不认证');
  await gone('用户认证');
});

test('what the reviewer said stands above the application', async () => {
  await openPage('userapply', '陈静');
  await see(/^申请失败 身份证照片反光/);
  await waitFor(() => expect(screen.getByDisplayValue('陈静')).toBeOnTheScreen());
});

test('an enterprise applies; an application that did not load is not taken for none', async () => {
  await openPage('center', '王思远');
  await nextReply({ of: KNOWN, drop: true });
  goTo('enterpriseapply');
  await tap('加载失败，点击重试');
  await type('请输入品牌名称', '云'.repeat(255));
  await tap('立即认证');
  await see('请填写正确的品牌名称！');
  await tap('确定');
  await type('请输入品牌名称', '云帆');
  await upload('上传店铺 Logo ');
  await upload('请上传营业执照');
  await switchApps();
  await nextReply({ of: APPLY, result: { status: 'error' } });
  await tap('立即认证');
  await see('操作错误！');
  await tap('确定');
  await tap('立即认证');
  await see(/^通过审核可上传企业展会资料/);
  await tap('确定');
  await gone('认证企业');
  // The first entry is the attempt answered with an error; `{}` matches whatever it held.
  expect(await sent()).toMatchObject([{}, { type: 'apply', name: '云帆' }]);
});

// The server does have an application for this member, but of the other type, so the form must
// start empty.
test("a person's application is none of their enterprise", async () => {
  await openPage('enterpriseapply', '陈静');
  await see('立即认证');
  await see('请上传营业执照');
  expect(screen.queryByDisplayValue('陈静')).toBeNull();
});

test('a visitor signs in first', async () => {
  await openPage('enterpriseapply', null);
  await see('登录');
  expect(await requestsFor(KNOWN)).toEqual([]);
});
