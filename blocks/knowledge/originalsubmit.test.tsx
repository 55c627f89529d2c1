/*
 * Drives the page for new works as a member would, by typing, tapping and uploading, and then
 * checks the screen and the requests that were sent. Replies are held, dropped, delayed or
 * replaced beforehand, so that each test can meet the page in the middle of a request. Blank
 * fields are told apart only by their place among all blank fields, so adding a field to the page
 * or filling one shifts the numbers used here.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { setGlobalUploadFile } from '@/network/upload';
import type { EssayForm } from '@/records/knowledge';
import { albumHolds } from '@/testing/album';
import { followAppState } from '@/testing/app-state';
import { signInAs, signOutFromElsewhere } from '@/testing/login';
import { gone, goTo, MEMBER, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

// Jest lifts this call above the imports, so the picker is already replaced when the page loads
// it.
jest.mock('expo-image-picker');

const SUBMIT = 'essay_web.submit';
/**
 * Strips the recorded requests down to the forms they carried, in the order they were sent.
 */
const submitted = async () =>
  (await requestsFor(SUBMIT)).map(({ kwargs }) => (kwargs as { formData: EssayForm }).formData);

async function upload(tile: string, file: string) {
  // The album has to hold the file before the tap that opens the picker.
  albumHolds(file);
  await tap(tile);
}

/** Types into the field that shows this value; of several the nth. */
async function retype(value: string, text: string, which = 0) {
  await waitFor(() => expect(screen.getAllByDisplayValue(value)[which]).toBeOnTheScreen());
  // Looks the field up again instead of keeping the one found while waiting, which may have been
  // drawn anew. The count starts at 0.
  fireEvent.changeText(screen.getAllByDisplayValue(value)[which]!, text);
}

test('a member uploads a work, and once it has passed everybody can find it', async () => {
  await openPage('center');
  await tap('上传您的内容');
  await see('个人原创');
  await tap('文化创意');
  await tap('国画');
  await retype('', '12.9');
  await upload('选择封面', 'cover.png');
  await see('点击覆盖');
  await tap('上传原创');
  await upload('选择视频', 'work.mp4');
  await see('播放视频');
  // Holds the second upload open, so that the tap on submit meets an unfinished one and gets the
  // notice instead of sending.
  await nextReply({ of: 'upload/qiniu', held: true });
  await upload('选择视频', 'making-of.mp4');
  await tap('上传原创');
  await see('正在上传中...');
  await repliesAsUsual();
  await see('播放视频', 2);

  await nextReply({ of: SUBMIT, result: { status: 'error' } });
  await tap('上传原创');
  await see('操作错误！');
  await tap('确定');
  await see('播放视频');
  // Each pair gives the value the field shows now and the one typed over it, so the order matters:
  // 12.9 becomes blank, blank becomes -50, and the step after the loop starts from -50.
  for (const [before, wrong] of [
    ['12.9', ''],
    ['', '-50'],
  ] as const) {
    await retype(before, wrong);
    await tap('上传原创');
    await see('请填写正确的价格！');
    await tap('确定');
  }
  await retype('-50', '19.9');
  // The delay keeps the first request open while the second tap arrives; that tap must not send
  // the work again.
  await nextReply({ of: SUBMIT, delay: 300 });
  await tap('上传原创');
  await tap('上传原创');
  await see('上传成功，请您等待或联系客服');
  await gone('播放视频');
  await gone('添加价格');
  await tap('上传原创');
  // The lengths of the arrays must match too. Two entries therefore prove that the double tap sent
  // one request and that the tap on the emptied form sent none. The first entry is the one that
  // was answered with an error.
  expect(await submitted()).toMatchObject([
    { price: 12.9, con: 0 },
    { price: 19.9, con: 0, essaytype: 'user', list: [{}, {}, {}], models: ['', '', ''] },
  ]);

  await act(() => wait(3000));
  goTo('original');
  await see(/^编码 : YC2026/);
});

test('a work without a reply stays in the form, and a second one is sent as it is then, if the member insists', async () => {
  await openPage('originalsubmit');
  await tap('文化创意');
  await tap('国画');
  await retype('', '12');
  await upload('选择封面', 'cover.png');
  await upload('选择视频', 'work.mp4');
  await see('播放视频');
  // Only the reply is lost. The request itself is recorded, which is why the price of 12 appears
  // among the submitted forms below.
  await nextReply({ of: SUBMIT, drop: 'reply' });
  await tap('上传原创');
  await see('网络异常，请稍后重试');
  await retype('12', '25');
  await tap('上传原创');
  await see(/^上次提交没有收到回复/);
  await tap('确定');
  await see('上传成功，请您等待或联系客服');
  expect(await submitted()).toMatchObject([{ price: 12 }, { price: 25 }]);
});

test('a member whose login ends meanwhile signs in again, and finds the form as it was', async () => {
  await openPage('originalsubmit');
  await retype('', '25');
  await signOutFromElsewhere();
  // With 25 in the contribution field, the first blank is the summary and number 1 is the first
  // knowledge row.
  await retype('', '青绿', 1);
  await signInAs(MEMBER);
  await tap('返回', -1);
  await gone('个人登录');
  expect(screen.getByDisplayValue('25')).toBeOnTheScreen();
});

test('what is suggested for a row follows the newest letters; knowledge is named by its code', async () => {
  await openPage('originalsubmit');
  // The lookup for the first letters stays open while the newer one is answered. When it is let go
  // further down, its late result must not replace the newer suggestions.
  await nextReply({ of: 'project_web.essayname', held: true });
  await nextReply({ of: 'project_web.name', drop: true });
  await see('作者(3)');
  // Below the contribution value and the summary stand three rows each of knowledge, links and authors.
  await retype('', '青绿', 2);
  await retype('青绿', '寒梅');
  await see('《寒梅映雪》');
  await repliesAsUsual();
  await act(() => wait(300));
  await tap('《寒梅映雪》');
  await gone('《寒梅映雪》');
  expect(screen.getByDisplayValue(/^YC2025\d{4}$/)).toBeOnTheScreen();

  await retype('', '青绿', 2);
  await see('《青绿山水》');
  // By now two knowledge rows are filled. Blanks 0 and 1 are the contribution and the summary, 2
  // is the last knowledge row, 3 to 5 are the links and 6 to 8 the authors, so 8 means the third
  // author.
  await retype('', '沈', 8);
  await gone('《青绿山水》');
  await retype('沈', '沈亦');
  await tap('沈亦舟');
  // Removes the first, blank author; the name in the last row has to move up with its row.
  await tap('删除', '作者(1)');
  expect(screen.getByDisplayValue('沈亦舟')).toBeOnTheScreen();
  await gone('作者(3)');
  expect(screen.queryByText(/网络异常/)).toBeNull();
});

test('the form is emptied only after a yes', async () => {
  await openPage('originalsubmit');
  await retype('', '25');
  await tap('清空数据');
  await see('确认清空数据?清空后不可撤回');
  await tap('取消');
  expect(screen.getByDisplayValue('25')).toBeOnTheScreen();
  await tap('清空数据');
  await tap('确定');
  // An emptied form has no author rows, so not even the first heading is left.
  await gone('作者(1)');
  expect(screen.queryByDisplayValue('25')).toBeNull();
});

test('an enterprise files its own kinds of work, and names nobody', async () => {
  await openPage('originalsubmit', '绿源科技');
  await see('企业资料');
  await see('品牌设计');
  for (const text of ['国画', '添加贡献值', '新增知识', '新增作者'])
    expect(screen.queryByText(text)).toBeNull();
});

test('an upload goes on while the app is in the background, and leaves what was typed', async () => {
  const appGoes = followAppState();
  await openPage('originalsubmit');
  await retype('', '25');
  await nextReply({ of: 'upload/qiniu', held: true });
  await upload('选择视频', 'work.mp4');
  // Until then the app may have been away for its own picker.
  await act(() => wait(600));
  appGoes('background');
  appGoes('active');
  // A second request for the categories shows that the page was shown again while the upload was
  // still held.
  await waitFor(async () => expect(await requestsFor('essay_category.list')).toHaveLength(2));
  expect(screen.queryByLabelText('播放视频')).toBeNull();
  await repliesAsUsual();
  await see('播放视频');
  expect(screen.getByDisplayValue('25')).toBeOnTheScreen();
});

test('how far a video has come shows until the upload ends, also when it is lost', async () => {
  let lose = () => {};
  setGlobalUploadFile(async ({ callback }) => {
    // Any figure above 1 and below 100 would open the popup.
    callback!(40);
    await new Promise<void>((resolve) => {
      lose = resolve;
    });
    return undefined;
  });
  await openPage('originalsubmit');
  await upload('选择视频', 'work.mp4');
  await see('资料/知识上传中');
  await see('40%');
  lose();
  await gone('资料/知识上传中');
  expect(screen.queryByLabelText('播放视频')).toBeNull();
  // The replaced upload is global and would otherwise stay in place for whatever runs after this
  // test.
  setGlobalUploadFile();
});
