/*
 * Walks through sending and closing feedback and asking for account deletion, by tapping and
 * typing what a member sees. Replies are held, dropped or replaced just before the step they are
 * meant for, and repliesAsUsual ends such an exception. The checks cover both the screen and the
 * requests that were sent.
 */
import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import type { Report } from '@/records/feedback';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');

const SUBMIT = 'zelhelp_feedback.submit_feedback';
const FEEDBACK = '说说您的建议或问题，以便我们提供更好的服务';
const FAREWELL = '您的意见和反馈对我们非常重要，有利于我们改善服务。如果您有任何意见或建议，请您在此填写。';

test('a member sends feedback, finds it among theirs and closes it', async () => {
  await openPage('zelsts_settings');
  await tap('帮助与反馈');
  await tap('反馈意见');
  await tap('产品建议');
  await tap('提交意见反馈');
  await see('请填写举详细述');
  await tap('确定');
  await type(FEEDBACK, '希望增加夜间模式');
  albumHolds('a.png', 'b.png');
  // Holding the uploads lets the submit below happen while the pictures are still on their way.
  await nextReply({ of: 'upload/qiniu', held: true });
  await tap('上传图片');
  await tap('从手机相册选择');
  await tap('提交意见反馈');
  await see('正在上传中...');
  await repliesAsUsual();
  await see('删除图片', 2);

  // A look at another page leaves all of it as it is.
  goTo('zelsts_support');
  await see(/^客服工作时间/);
  await tap('返回', -1);
  // An error must leave the form as it is, because the next submit sends the same text and
  // pictures without filling them in again.
  await nextReply({ of: SUBMIT, result: { status: 'error' } });
  await tap('提交意见反馈');
  await see('操作错误！');
  await tap('确定');
  await tap('提交意见反馈');
  await see('反馈成功');
  await gone('提交意见反馈');
  // The submission that was answered with an error was recorded too, so the successful one is the
  // second.
  const [, sent] = (await requestsFor(SUBMIT)).map(({ kwargs }) => kwargs as Report);
  // Images are kept newest first: a.png picked before b.png gives b.png, a.png. The single image
  // field repeats the value of the first.
  expect(sent!.images.map(({ data }) => data!.name)).toEqual(['b.png', 'a.png']);
  expect(sent).toMatchObject({
    name: '希望增加夜间模式',
    image: sent!.images[0]!.value,
    feedback_reason_uuid: sampleUuid('zelhelp_feedback_reason', '产品建议'),
  });

  await tap('我的反馈');
  await tap('希望增加夜间模式');
  await tap('关闭反馈');
  await see('是否确定关闭反馈？');
  await tap('确定');
  await see('关闭成功');
  await gone('关闭反馈');
  await tap('返回', -1);
  await tap('已关闭', 0);
  await see('希望增加夜间模式');
});

test('feedback that has been closed shows so, also when the reply got lost', async () => {
  await openPage('zelhelp_feedbacklist');
  await tap('想了解如何成为认证作者。');
  await nextReply({ of: 'zelhelp_feedback_web.user_mark_closed', drop: 'reply' });
  // The closing reaches the server and only its reply is lost. Holding the list keeps the fresh
  // state back until the network message has been seen, and 已关闭 must then appear through
  // reloading.
  await nextReply({ of: 'zelhelp_feedback_web.list_my', held: true });
  await tap('关闭反馈');
  await tap('确定');
  await see('网络异常，请稍后重试');
  await repliesAsUsual();
  await see('已关闭');
  await gone('关闭反馈');
});

test('whoever leaves at once after sending goes back one page, not two', async () => {
  await openPage('zelhelp_helpcenter');
  await tap('反馈意见');
  // Nothing is read before: a list that fails keeps nobody from writing.
  await nextReply({ of: 'zelhelp_feedback_web.list_my', every: 1, drop: true });
  await nextReply({ of: SUBMIT, drop: 'reply' });
  for (const [text, answer] of [
    ['很好', '网络异常，请稍后重试'],
    ['很好，谢谢', '反馈成功'],
  ] as const) {
    await type(FEEDBACK, text);
    await tap('提交意见反馈');
    await see(answer);
  }
  // Both attempts arrived, though the first one's reply was dropped. Without pictures, image is an
  // empty string and images an empty list.
  expect(await requestsFor(SUBMIT)).toMatchObject([
    { kwargs: { name: '很好' } },
    { kwargs: { name: '很好，谢谢', image: '', images: [] } },
  ]);
  await tap('返回', -1);
  // Outlasts the 1000 ms after which the form leaves by itself. Were that still to happen after
  // the return by hand, a second page would close and 常用工具 would not be found.
  await wait(1200);
  await see('常用工具');
});

test('a member asks for the account to be deleted, and stays signed in meanwhile', async () => {
  await openPage('zelsts_settings');
  await tap('申请注销');
  await tap('申请注销', -1);
  await see('请填写描述');
  await tap('确定');
  await type(FAREWELL, '换了手机号');
  await tap('申请注销', -1);
  await see('申请成功，等待管理员审核之后注销账号');
  await tap('我知道了');
  await gone('不再使用');
  await see('退出登录');
});
