/*
 * Plays through the pages of notes: publishing, deleting, following, liking and commenting, with
 * much attention to what happens when the login ends or the network fails midway. A test arranges
 * the server's next replies, acts on the screen, and then checks the texts or the requests that
 * were recorded. `drop: true` stands for a request that fails, `drop: 'reply'` for one that the
 * server carries out although its answer is lost. Drafts and counts have to come through both.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { albumHolds } from '@/testing/album';
import { signInAndReturn, signInAs, signOutFromElsewhere } from '@/testing/login';
import { gone, goTo, MEMBER, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');

/**
 * Opens a note directly by its title, with the uuid derived from the sample instead of read from a
 * list.
 */
const note = (name: string) => `zelnote_notesdetail?uuid=${sampleUuid('zelnote_notes', name)}`;
const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);
const FOLLOW = 'zelnote_follows_web.submit_follows';
const LIKE = 'zelnote_likes_web.submit_likes';
const LAKE = '清晨六点的洱海，只有风和海鸥';

test('a note is published with a picture, and deleted again', async () => {
  await openPage('zelnote_notescreate');
  await type('填写标题会有更多赞哦～', '雨后的院子');
  await tap('发布笔记');
  await see('请至少上传1张图片');
  await tap('确定');
  albumHolds('雨.png');
  // The held upload makes the next press on publish come too early. The note must not go out
  // without its picture: the page says that it is uploading, and publishing works once the upload
  // is through.
  await nextReply({ of: 'upload/qiniu', held: true });
  await tap('添加');
  await tap('从手机相册选择');
  await tap('发布笔记');
  await see('正在上传中...');
  await repliesAsUsual();
  await gone('正在上传中...');
  await tap('发布笔记');
  await see('发布成功');
  await tap('雨后的院子');
  await tap('删除');
  await see('是否确定删除？');
  await tap('确定');
  await see('删除成功');
  await see(LAKE);
  await gone('雨后的院子');
});

test('a note that no longer exists counts as deleted; one of a member who was signed out does not', async () => {
  const DELETE = 'zelnote_notes_web.delete';
  const remove = async () => {
    await tap('删除');
    await see('是否确定删除？');
    await tap('确定');
  };
  await openPage(note('色卡草稿'));
  await see('删除');
  await signOutFromElsewhere();
  // The server refuses for lack of a login, which must not be taken for a note that is already
  // gone. The member is led to the login page, and no success is shown.
  await remove();
  await see('请先登录');
  await tap('确定');
  await see('微信登录');
  await gone('提示');
  expect(screen.queryByText('删除成功')).toBeNull();

  await openPage(note('色卡草稿'));
  // Here the server answers with an error of its own. Its message is shown, and the note stays for
  // the next try.
  await nextReply({ every: 1, result: { status: 'error', message: '请稍后再试' } });
  await remove();
  await see('请稍后再试');
  await tap('确定');
  await repliesAsUsual();
  // The server deletes the note but its answer is lost. The second try finds nothing to delete,
  // and that has to count as success.
  await nextReply({ of: DELETE, drop: 'reply' });
  await remove();
  await see('网络异常，请稍后重试');
  await remove();
  await see('删除成功');
});

test('whoever leaves after publishing is not taken to the notes', async () => {
  await openPage('about');
  goTo('zelnote_notescreate');
  albumHolds('雨.png');
  await tap('添加');
  await tap('从手机相册选择');
  await tap('公开可见');
  await tap('仅自己可见');
  await tap('发布笔记');
  await see('发布成功');
  await tap('返回', -1);
  await gone('发布笔记');
  // Publishing moves on to the notes a moment after its message. The wait is there to let such a
  // move happen, and 推荐, a tab of that page, must then be absent.
  await act(() => wait(1200));
  await gone('推荐');
  expect(await sentTo('zelnote_notes_web.submit_notes')).toMatchObject([{ formData: { scope: 'self' } }]);
});

test('a note shows before the server answers', async () => {
  await openPage('zelnote_noteslist');
  // With the detail held, the text can only come from the row that was tapped. Whether the author
  // is followed is known from the detail alone, so 已关注 appears later.
  await nextReply({ of: 'zelnote_notes_web.detail', held: true });
  await tap(LAKE);
  await see(/^没有滤镜/);
  expect(screen.queryByText('已关注')).toBeNull();
  await repliesAsUsual();
  await see('已关注');
});

test('a note whose own load has failed can still be liked', async () => {
  await openPage('zelnote_noteslist');
  // The page lives on the row from the list here, and liking must work without the detail ever
  // having come.
  await nextReply({ of: 'zelnote_notes_web.detail', drop: true });
  await tap('雪夜煮酒');
  await see('梅子是去年的。');
  await tap('点赞');
  await see('点赞成功');
  await see('78');
});

test('a member follows an author, and no longer does', async () => {
  await openPage(note('黄昏'));
  await tap('关注');
  await see('关注成功');
  // Following happens at once, while the way back asks first. The two requests differ in
  // `target_state`, which names the wanted result.
  await tap('已关注');
  await see('是否确定取消关注？');
  await tap('确定');
  await see('已取消关注');
  await see('关注');
  expect(await sentTo(FOLLOW)).toMatchObject([{ target_state: true }, { target_state: false }]);
});

test('a visitor who likes a note is sent to the login page, and the count stays', async () => {
  await openPage(note('黄昏'), null);
  await tap('点赞');
  await see('微信登录');
  await tap('返回', -1);
  await gone('微信登录');
  // The count must not have been raised for a like that was never sent, which the empty list of
  // requests confirms.
  await see('64');
  expect(await requestsFor(LIKE)).toEqual([]);
});

test('a note that was read without a login is read again after the sign-in', async () => {
  await openPage(note(LAKE));
  await see('已关注');
  await signOutFromElsewhere();
  // The refresh reads the note without a login, so the followed author shows as not followed.
  // Signing in has to cause another read, or that answer would stay.
  act(() => void screen.UNSAFE_getByType(RefreshControl).props.onRefresh!());
  await see('关注');
  await tap('点赞');
  await signInAs(MEMBER);
  await tap('返回', -1);
  await see('已关注');
});

test('likes show at once; one that the server does not take is taken back', async () => {
  await openPage(note('黄昏'));
  // The delay leaves time for a second press while the first like is under way. Only one request
  // may result, and the count goes from 64 to 65 before the answer is there.
  await nextReply({ of: LIKE, delay: 500 });
  await see('64');
  const heart = screen.getByLabelText('点赞');
  fireEvent.press(heart);
  fireEvent.press(heart);
  await see('65');
  await see('点赞成功');
  expect(await requestsFor(LIKE)).toHaveLength(1);
  // This tap would take the like back. Since the server refuses, the count has to return to 65 and
  // not stay at 64.
  await nextReply({ of: LIKE, result: { status: 'error', message: '操作太频繁' } });
  await tap('点赞');
  await see('操作太频繁');
  await tap('确定');
  await see('65');
});

const SEND = 'zelnote_comments_web.submit_comments';
const send = async (placeholder: string) =>
  fireEvent(await screen.findByPlaceholderText(placeholder), 'submitEditing');

test('a comment that is refused can be sent again, and is answered', async () => {
  await openPage(note('黄昏'));
  await see('还没有人评论哦');
  await tap('说点什么...');
  // A blank comment must not be sent. The positions read from the recorded requests further down
  // count on that.
  await type('说点什么...', ' ');
  await send('说点什么...');
  await type('说点什么...', '好长的画！');
  // The reply is both held and refused, so the words can be checked twice: while the comment is on
  // its way, and after the refusal.
  await nextReply({ of: SEND, result: { status: 'error', message: '请稍后再试' }, held: true });
  await send('说点什么...');
  const isKept = () => expect(screen.getByDisplayValue('好长的画！')).toBeOnTheScreen();
  await act(() => wait(200));
  isKept();
  await repliesAsUsual();
  await see('请稍后再试');
  await tap('确定');
  isKept();
  await send('说点什么...');
  await see('评论成功');
  await see('共 1 条评论');

  await tap('回复');
  await type('回复 @林晓', '谢谢');
  // The answer is stored although its reply is lost, hence two comments. Sending it again stores
  // another one, which makes three.
  await nextReply({ of: SEND, drop: 'reply' });
  await send('回复 @林晓');
  await see('网络异常，请稍后重试');
  // It has come all the same.
  await see('共 2 条评论');
  await send('回复 @林晓');
  await see('回复成功');
  await see('共 3 条评论');
  // Four comments were sent: the refused one, the accepted one, the answer whose reply was lost,
  // and that answer again. The second and the fourth are picked.
  const [, comment, , answer] = await sentTo(SEND);
  expect(comment).toMatchObject({ parent_uuid: null, to_siteuser_id: null, to_comments_uuid: null });
  expect(answer).toMatchObject({ name: '谢谢', to_siteuser_id: 1001 });
});

test('a comment outlasts a login that ends, and the way to a new one', async () => {
  await openPage(note('黄昏'));
  await tap('说点什么...');
  await type('说点什么...', '好长的画！');
  await signOutFromElsewhere();
  await send('说点什么...');
  // The words have to survive the whole way through the login page, and the member then sends them
  // again by hand.
  await signInAndReturn();
  expect(screen.getByDisplayValue('好长的画！')).toBeOnTheScreen();
  await send('说点什么...');
  await see('评论成功');
});

test('a comment that was accepted leaves the words typed since, and is looked for until its list comes', async () => {
  const LIST = 'zelnote_comments_web.list_public';
  await openPage(note('黄昏'));
  await see('还没有人评论哦');
  await tap('说点什么...');
  await type('说点什么...', '好长的画');
  await nextReply({ of: SEND, delay: 300 });
  // The list fails twice with a page of HTML instead of data. The comment itself was accepted, so
  // only its list may show an error and offer a retry.
  await nextReply({ of: LIST, times: 2, http_status: 502, text: '<html>' });
  await send('说点什么...');
  await type('说点什么...', '好长的画，多少钱？');
  await see('评论成功');
  // Only what was sent is removed from the field: 好长的画，多少钱？ less 好长的画 leaves ，多少钱？.
  await screen.findByDisplayValue('，多少钱？');
  await tap('加载失败，点击重试');
  await see('好长的画');
});

test('a picture goes with the comment that it was chosen for, and a lost one comes back after the next', async () => {
  await openPage(note(LAKE));
  await tap('说点什么...');
  await type('说点什么...', '看这里');
  albumHolds('海.png');
  await nextReply({ of: 'upload/qiniu', held: true });
  await tap('添加图片');
  // The upload is still held, so sending only brings the message about it and the comment stays a
  // draft.
  await send('说点什么...');
  await see('正在上传中...');
  // Changing to a reply while the upload runs must not move the picture along. Once it arrives,
  // the reply still offers to add one, not to change it.
  await tap('回复', '已经把机票加进购物车了。');
  await type('回复 @许南乔', '同行！');
  await repliesAsUsual();
  await act(() => wait(300));
  await screen.findByLabelText('添加图片');

  await nextReply({ of: SEND, result: { status: 'error', message: '请稍后再试' }, held: true });
  await send('回复 @许南乔');
  // Back at the first draft, its words and its picture are both there, though the reply is still
  // on its way.
  await tap('说点什么...');
  await see('更换图片');
  expect(screen.getByDisplayValue('看这里')).toBeOnTheScreen();
  await type('说点什么...', '真好');
  await repliesAsUsual();
  await see('请稍后再试');
  await tap('确定');
  // The refused reply must not overwrite what is being typed now. It waits and returns when the
  // same comment is answered again.
  await screen.findByDisplayValue('真好');
  await tap('回复', '已经把机票加进购物车了。');
  await screen.findByDisplayValue('同行！');
  // One request in all, with no image: the picture stayed with the other draft, which was never
  // sent.
  expect(await sentTo(SEND)).toMatchObject([{ name: '同行！', image: '' }]);
});

// The end of a list is told from five notes on, that of all notes always.
test.each([
  ['林晓', 5, 2],
  ['王思远', 4, 1],
  ['绿源科技', 0, 1],
  [null, 0, 1],
])('%s sees the %i notes of those who are followed', async (member, count, ends) => {
  await openPage('zelnote_noteslist', member);
  await see('已经到底了');
  await tap('关注');
  if (!count) await see('暂无关注人发的作品');
  // The name is found twice among all notes, and twice more in the other tab if the member follows
  // anyone with notes there.
  await see('周小满', count ? 4 : 2);
  // Both tabs count. With five followed notes each list tells its end, which makes two; with four
  // or none only the list of all notes does.
  expect(screen.getAllByText('已经到底了')).toHaveLength(ends);
});
