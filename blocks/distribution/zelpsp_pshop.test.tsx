import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { getCurrentPageRoute } from '@/network/analytics';
import { albumPermission, askAlbumPermission, saveToAlbum } from '@/platform/photo-album';
import { albumHolds } from '@/testing/album';
import { beside, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

// babel-jest lifts these calls above the imports, so the album functions imported above are
// already the mocks.
jest.mock('@/platform/photo-album');
jest.mock('expo-image-picker');

const MEMBER_LOAD = 'zeluser_member_web.get_create_member';
const NO_ANSWER = '网络异常，请稍后重试';
/**
 * The three numbers sign in members at different stages: not applied yet, waiting for approval,
 * and disabled.
 */
const APPLICANT = '13800000002';
const WAITING = '13800000008';
const SHUT_OUT = '13800000009';

/**
 * Keeps one entry for each request, so the result also tells how often the operation was called.
 */
const requestsTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);

test('a member applies to become a distributor, once', async () => {
  await openPage('zelpsp_pshop', APPLICANT);
  await see('您尚未申请开通分销');
  await tap('前往申请开通');
  await tap('申请成为分销员');
  await see('字段 联系电话 必须填写');
  await tap('确定');
  const [name, mobile] = screen.getAllByPlaceholderText('请输入');
  fireEvent.changeText(name!, '王思远');
  fireEvent.changeText(mobile!, APPLICANT);
  albumHolds('licence.png');
  // The upload is held back so that the next press on the send button falls while it is still
  // running and must be answered with 正在上传中... and no application.
  await nextReply({ of: 'upload/qiniu', held: true });
  await tap('选择图片');
  await tap('申请成为分销员');
  await see('正在上传中...');
  await repliesAsUsual();
  await see('图片，长按删除');
  const [send] = await see('申请成为分销员');
  // Pressed twice with no wait in between, so the second press meets the guard of the first.
  fireEvent.press(send!);
  fireEvent.press(send!);
  await see('申请成功');
  await tap('确定');
  await see('您的分销申请审核中，请耐心等待');
  // toMatchObject compares the length of arrays too, so a second application would fail here.
  expect(await requestsTo('zelpsp_user.apply')).toMatchObject([
    { formdata: { name: '王思远', mobile: APPLICANT, images: [{ name: 'licence.png' }] } },
  ]);
});

/**
 * The fields exist only once the settings have come, hence the wait for a label. All of them get
 * the same text, as it matters only that none is left empty.
 */
async function openFilledApplication() {
  await openPage('zelpsp_apply', APPLICANT);
  await see('真实姓名');
  for (const field of screen.getAllByPlaceholderText('请输入')) fireEvent.changeText(field, APPLICANT);
}

test('an application without a reply is told at once; then the page shows how far it is', async () => {
  await openFilledApplication();
  // The application arrives and only its reply is lost, which is why the page ends up at 审核中.
  await nextReply({ of: 'zelpsp_user.apply', drop: 'reply' });
  // With the member held back, the message can be seen only if it does not wait for the page to
  // load again.
  await nextReply({ of: MEMBER_LOAD, held: true });
  await tap('申请成为分销员');
  await see(NO_ANSWER);
  await repliesAsUsual();
  await see('您的分销申请审核中，请耐心等待');
});

test('a refused application: the page shows how far the one before it is', async () => {
  await openFilledApplication();
  await nextReply({ of: 'zelpsp_user.apply', drop: 'reply' });
  // The reload fails as well this time, so the form stays and can be sent again; the server then
  // refuses the repeated application.
  await nextReply({ of: MEMBER_LOAD, drop: true });
  await tap('申请成为分销员');
  await see(NO_ANSWER);
  await tap('申请成为分销员');
  await see('申请失败: 您已提交过申请');
  await tap('确定');
  await see('您的分销申请审核中，请耐心等待');
});

test('without settings nothing can be sent; a tenant may ask for no form', async () => {
  await openPage('center', APPLICANT);
  // The two replies are used up in turn: the refusal by the page's first load, the settings
  // without a form by the retry.
  await nextReply({ of: 'zelpsp_admin.get_settings', result: { status: 'error' } });
  await nextReply({ of: 'zelpsp_admin.get_settings', result: { data: { apply_need_pform: false } } });
  goTo('zelpsp_apply');
  await see('申请说明');
  expect(screen.queryByText('申请成为分销员')).toBeNull();
  await tap('加载失败，点击重试');
  await see('申请成为分销员');
  expect(screen.queryByText('真实姓名')).toBeNull();
});

test('an active distributor sees the earnings, and keeps them when the server refuses new ones', async () => {
  await openPage('zelpsp_pshop');
  await beside('累计收益', '3568.00');
  await beside('订 单', '10');
  await beside('客 户', '12');
  await beside('元订单未完成，佣金未发放', '19.9');
  // Coming back from the customers shows the page again and repeats its loads. loadSummary turns
  // the refusal into undefined, so the old figures have to stay.
  await nextReply({ of: 'zelpsp_user.get_pshop_summary', result: { status: 'error' } });
  await nextReply({ of: 'zelpsp_admin.get_settings', result: { status: 'error' } });
  await tap('查看客户');
  await see('程心');
  await tap('返回', -1);
  await see('分销设置加载失败');
  await tap('确定');
  await beside('订 单', '10');
});

test('the invitation is saved as a picture of its code', async () => {
  jest.mocked(albumPermission).mockResolvedValue('granted');
  jest.mocked(askAlbumPermission).mockResolvedValue(true);
  for (const page of ['zelpsp_share', 'zelpsp_shareb']) {
    // The loop visits two pages, and without this the first recorded call would still be that of
    // the page before.
    jest.mocked(saveToAlbum).mockClear();
    await openPage(page);
    await tap('保存到相册');
    await see('保存成功');
    const [[address]] = jest.mocked(saveToAlbum).mock.calls as [[string, string]];
    // searchParams decodes the value, so the pattern meets the plain link that a friend's scan
    // would open, with the id of the signed-in member in it.
    expect(new URL(address).searchParams.get('data')).toMatch(
      /\/p\/\d+\/\?pshop_id=1001#\/app_kelvora-pshopsharetarget$/,
    );
    expect((await fetch(address)).headers.get('Content-Type')).toBe('image/png');
    // Only the next saving fails, and the error it is expected to log is kept out of the output
    // once.
    jest.mocked(saveToAlbum).mockRejectedValueOnce(new Error('no room'));
    jest.spyOn(console, 'error').mockImplementationOnce(() => {});
    // saveQr waits 1000 ms after its message and the guard stays shut for that time, so an earlier
    // tap would be dropped.
    await act(() => wait(1000));
    await tap('保存到相册');
    await see('保存失败');
  }
});

test('each state of an application says how to go on', async () => {
  await openPage('zelpsp_share', SHUT_OUT);
  await see('您的分销功能已被禁用');
  goTo('zelpsp_shareb');
  await tap('联系客服', -1);
  await waitFor(() => expect(getCurrentPageRoute().pageGroupSlug).toBe('app_kelvora-zelsts_support'));

  await openPage('zelpsp_shareb', WAITING);
  await see('等待审核……');
  goTo('zelpsp_pshop');
  await see('您的分销申请审核中，请耐心等待');

  await openPage('zelpsp_shareb', null);
  await tap('请登录');
  await see('验证码登录');
});

// Each row gives a page, its notice while the member is unknown, the button below that, and a text
// that belongs to the page's own content.
test.each([
  ['zelpsp_pshop', '您尚未登录，点击前往登录', '前往登录', '累计收益'],
  ['zelpsp_shareb', '暂未登录', '请登录', '保存到相册'],
])('%s: a member whom the server did not tell is asked for again', async (page, notice, button, content) => {
  // Opened first so that its own member load is over and the refusal set below falls to the page
  // under test.
  await openPage('center');
  await see('技能值');
  await nextReply({ of: MEMBER_LOAD, result: { status: 'error' } });
  goTo(page);
  await see(notice);
  // Somebody is signed in already, so this tap only has to make the page ask for the member again,
  // now with the usual reply.
  await tap(button);
  await see(content);
});

test('an invitation leads home; a guest signs in first', async () => {
  await openPage('center');
  await nextReply({ of: MEMBER_LOAD, result: { status: 'error' } });
  goTo('zelpsp_sharetarget?pshop_id=2001');
  await tap('加载失败，点击重试');
  await waitFor(() => expect(getCurrentPageRoute().pageGroupSlug).toBe('default-home'));
  await openPage('zelpsp_sharetarget', null);
  await see('验证码登录');
  // An empty list means that the guest was led to sign in without the server being asked for a
  // member.
  expect(await requestsTo(MEMBER_LOAD)).toEqual([]);
});
