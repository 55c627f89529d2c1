import { screen, waitFor } from '@testing-library/react-native';

import { albumHolds } from '@/testing/album';
import { signInAndReturn, signOutFromElsewhere } from '@/testing/login';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';
import { webPage } from '@/testing/web-page';

jest.mock('expo-image-picker');
// The module is required inside the factory because Jest lifts this call above the imports, where
// an imported name would not be ready yet.
jest.mock('expo-video', () => require('@/testing/fake-video'));

/**
 * The album must hold the file before the taps, as the picker is opened by the second one.
 */
async function add(file: string, from: string) {
  albumHolds(file);
  await tap('添加');
  await tap(from);
}

/**
 * The last test takes the first two entries by position, so the note and the article must stay in
 * front.
 */
const pages = [
  {
    page: 'zelnote_notescreate',
    title: '填写标题会有更多赞哦～',
    fill: async () => {
      await add('雨.png', '从手机相册选择');
      // The upload goes on after the tap, so the step ends only once the server has been told of
      // the file.
      const stored = () => requestsFor('pagestatic_admin/update_after_upload');
      await waitFor(async () => expect(await stored()).toHaveLength(1));
    },
    submit: '发布笔记',
    operation: 'zelnote_notes_web.submit_notes',
  },
  {
    page: 'zelnote_articlescreate',
    title: '编辑文章标题',
    async fill() {
      await tap('编辑文章内容');
      await see('编辑富文本');
      // Plays the part of the editor in the web page, which reports its new value by message.
      (await webPage()).say('valueChange', { value: '{"ilexical":1,"editorState":{"root":{}}}' });
      await gone('编辑富文本');
    },
    submit: '发布文章',
    operation: 'zelnote_notes_web.submit_notes',
  },
  {
    page: 'zelnote_shortvideoscreate',
    title: '填写标题会有更多赞哦～',
    async fill() {
      await add('海.mp4', '从手机视频选择');
      await see('视频上传成功');
    },
    submit: '发布短视频',
    operation: 'zelnote_notes_web.submit_shortvideos',
  },
  {
    page: 'zelnote_feedcreate',
    title: '每一个日常都值得被记录，记录日常、倾诉心声，邂逅美好~',
    fill: () => tap('# 早餐地图'),
    submit: '发布动态',
    operation: 'zelnote_feeds_web.submit',
  },
];

test.each(pages)(
  'what was written outlasts a login that ends, and is published twice only after a yes: $page',
  async ({ page, title, fill, submit, operation }) => {
    const sent = async () => (await requestsFor(operation)).length;
    await openPage(page);
    await type(title, '雨后');
    await fill();

    await signOutFromElsewhere();
    await tap(submit);
    await signInAndReturn();
    expect(screen.getByDisplayValue('雨后')).toBeOnTheScreen();

    // The request arrives but its answer is lost, so the form cannot know whether the post exists.
    await nextReply({ of: operation, drop: 'reply' });
    await tap(submit);
    await see('网络异常，请稍后重试');
    await tap(submit);
    await see(/^上次提交没有收到回复/);
    await tap('取消', -1);
    await gone(/^上次提交没有收到回复/);
    // The two are the attempt with the ended login and the one without a reply; saying no to the
    // question sent nothing.
    expect(await sent()).toBe(2);
    await tap(submit);
    await tap('确定');
    await see('发布成功');
    expect(await sent()).toBe(3);
  },
);

// Both forms send the same operation, so the question about a lost reply must not hang on the
// operation's name alone.
test('after an article without a reply, a note is published unasked', async () => {
  const [note, article] = pages;
  await openPage(article!.page);
  await type(article!.title, '雨后');
  await article!.fill();
  await nextReply({ of: article!.operation, drop: 'reply' });
  await tap(article!.submit);
  await see('网络异常，请稍后重试');
  await tap('返回', -1);
  await gone(article!.submit);
  goTo(note!.page);
  await note!.fill();
  await tap(note!.submit);
  await see('发布成功');
});
