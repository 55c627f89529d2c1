/*
 * Drives the short-video screens as a member or visitor would: watching, commenting, liking,
 * signing in and publishing. The tests tap and type by visible text and read the result from the
 * screen or from the requests recorded for an endpoint. nextReply has to be called before the tap
 * that causes the request, and a held reply stays back until repliesAsUsual. Steps within a test
 * build on the state left by the ones before.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { VideoView } from 'expo-video';
import PagerView from 'react-native-pager-view';

import { wait } from '@/frame/guards';
import { albumHolds } from '@/testing/album';
import { signInAndReturn, signOutFromElsewhere } from '@/testing/login';
import { gone, MEMBER, openPage, see, shownTexts, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor, signIn } from '@/testing/stand-in';

jest.mock('expo-image-picker');
jest.mock('expo-video', () => require('@/testing/fake-video'));

const SEND = 'zelnote_comments_web.submit_comments';
const LIKE = 'zelnote_likes_web.submit_likes';

/**
 * File names of the videos playing now, taken from the player of each mounted VideoView. The
 * source is decoded and cut after its last slash, so a path ending in /a/b.mp4 gives b.mp4.
 */
const playing = () =>
  screen
    .UNSAFE_queryAllByType(VideoView)
    .map(({ props }) => props.player as { source: string; playing: boolean })
    .filter((player) => player.playing)
    .map(({ source }) => decodeURI(source).replace(/^.*\//, ''));
/** From one list of videos to the other; the videos themselves are turned upwards. */
function swipeTo(position: number) {
  // Other pagers are mounted too, so the last horizontal one is picked. The event is fired by hand
  // because no real swipe takes place in a test.
  const pagers = screen.UNSAFE_getAllByType(PagerView);
  const lists = pagers.findLast(({ props }) => props.orientation === 'horizontal')!;
  fireEvent(lists, 'pageSelected', { nativeEvent: { position } });
}
/**
 * Submits the comment field in either of its forms: the placeholder begins with 说点什么 for a new
 * comment and with 回复 for an answer.
 */
const send = () => fireEvent(screen.getByPlaceholderText(/^(说点什么|回复)/), 'submitEditing');

test('a member watches videos and talks about one', async () => {
  await openPage('zelaccount_center');
  await tap('短视频');
  await see('海浪把脚印还给了沙滩');
  expect(screen.getByRole('tab', { name: '推荐' })).toBeSelected();
  // The whole list is compared, so a second video playing along would fail here.
  await waitFor(() => expect(playing()).toEqual(['海浪把脚印还.mp4']));

  await tap('评论');
  await see('共 3 条评论');
  await tap('回复', '下次一起去。');
  await type('回复 @周小满', '算我一个');
  await tap('关闭', -1);
  await gone('共 3 条评论');
  // Closing the comments must keep both the draft and whom it answers; the two checks that follow
  // look for each.
  await tap('评论');
  await see('回复 @周小满');
  expect(screen.getByDisplayValue('算我一个')).toBeOnTheScreen();
  await tap('关闭', -1);
  await gone('共 3 条评论');

  // Another video has comments of its own, and what was begun stays with the first one.
  await nextReply({ of: 'zelnote_comments_web.list_public', held: true });
  // With the reply held, the second video's comments are seen while still on their way: neither
  // the first video's comments nor the notice for an empty list may show yet.
  await tap('评论', 1);
  await see('共 0 条评论');
  expect(screen.queryByText('下次一起去。')).toBeNull();
  expect(screen.queryByText('还没有人评论哦')).toBeNull();
  await repliesAsUsual();
  await see('还没有人评论哦');
  await type('说点什么...', '好美');
  send();
  await see('评论成功');
  await see('好美');
  const [first] = await requestsFor(SEND);
  // Both are null although an answer was begun on the first video, so that target has not leaked
  // into this comment.
  expect(first).toMatchObject({ kwargs: { name: '好美', parent_uuid: null, to_comments_uuid: null } });
});

test('a comment stays with the video it is for until it is sent', async () => {
  await openPage('zelnote_shortvideoslist');
  // Closes the open comments, waits for their count to go, then opens those of another video.
  // Without the wait, the old count could still satisfy the next check.
  const turnTo = async (video: number, count: string) => {
    await tap('关闭', -1);
    await gone(/^共 /);
    await tap('评论', video);
    await see(count);
  };
  await tap('评论');
  await type('说点什么...', '好大的浪');
  // The refusal is held until the comments of the second video are open. It must neither bring the
  // first draft there nor undo the picture chosen there.
  await nextReply({ of: SEND, result: { status: 'error', message: '请稍后再试' }, held: true });
  send();
  await turnTo(1, '共 0 条评论');
  albumHolds('海.png');
  await tap('添加图片');
  await repliesAsUsual();
  await see('请稍后再试');
  await tap('确定');
  await see('更换图片');
  expect(screen.queryByDisplayValue('好大的浪')).toBeNull();

  await turnTo(0, '共 3 条评论');
  await see('添加图片');
  expect(screen.getByDisplayValue('好大的浪')).toBeOnTheScreen();
  send();
  await see('共 4 条评论');
  await turnTo(1, '共 0 条评论');
  await see('更换图片');
  const [first, second] = await requestsFor(SEND);
  // Sending again after the refusal repeats the first request exactly, so the other video's
  // picture is not in it.
  expect(second).toEqual(first);

  // Whoever is told that it failed can see whether it has come all the same.
  await type('说点什么...', '真美');
  // Just the reply is lost, so the comment does arrive: the count goes from 0 to 1 despite the
  // network error, and the draft stays in the field.
  await nextReply({ of: SEND, drop: 'reply' });
  send();
  await see('网络异常，请稍后重试');
  await see('真美');
  await see('共 1 条评论');
  expect(screen.getByDisplayValue('真美')).toBeOnTheScreen();
});

test('what the server does not take is taken back', async () => {
  await openPage('zelnote_shortvideoslist', '绿源科技');
  await see('2386');
  // Whether the like is refused or its reply is lost, the count has to return to 2386.
  await nextReply({ of: LIKE, result: { status: 'error' } });
  await tap('赞');
  await see('操作错误！');
  await tap('确定');
  await see('2386');
  await nextReply({ of: LIKE, drop: true });
  await tap('赞');
  await see('网络异常，请稍后重试');
  await see('2386');
  // Taken back before it has arrived.
  await nextReply({ of: LIKE, delay: 1600 });
  // The first like is answered more slowly (1600 against 800), so the second tap comes while it is
  // still under way.
  await nextReply({ of: LIKE, delay: 800 });
  await tap('赞');
  await tap('赞');
  await see('点赞成功');
  await see('已取消点赞');
  swipeTo(0);
  await see('暂无关注的人发的视频');
});

test('a visitor who likes a video is asked to sign in, and then finds the videos of a member', async () => {
  await openPage('zelnote_shortvideosdetail', null);
  await see('2386');
  swipeTo(0);
  await see('暂无关注的人发的视频');
  swipeTo(1);
  await tap('赞');
  await see('微信登录');
  await signIn(MEMBER);
  await tap('返回', -1);
  await see('2386');
  // The like that led to the login is not sent afterwards.
  expect(await requestsFor(LIKE)).toEqual([]);
  // In both lists.
  await see(/^在洱海边等/, 2);
});

test('a member whose login has ended signs in again, and finds the videos as they were', async () => {
  const authors = () => shownTexts().match(/@\S+/g);
  await openPage('zelnote_shortvideosdetail');
  await see('赞');
  const before = authors();
  await signOutFromElsewhere();
  await tap('赞');
  await signInAndReturn();
  // Gives an unwanted reload time to show; comparing at once could miss it.
  await act(() => wait(300));
  expect(authors()).toEqual(before);
});

const PROBE = 'ptools/async_request';
const FRAME = 'ptools/upload_url_to_qiniu';
const TOO_LARGE = '短视频必须小于 20M 请上传更短的视频或者先使用工具压缩';

async function pickClip() {
  albumHolds('海边.mp4');
  await tap('添加');
  await tap('从手机视频选择');
}

test('a clip is published unless it is too large, and the videos show it', async () => {
  await openPage('zelaccount_center');
  await tap('发短视频');
  // Each case must report its failure. 20971521 is 20 × 1024 × 1024 + 1, one above the limit. Two
  // cases share a text, so each waits for its message to go; otherwise the next could pass on the
  // old one.
  for (const [reply, text] of [
    [{ of: PROBE, reply: { object: { json: { format: { size: '20971521' } } } } }, TOO_LARGE],
    [{ of: PROBE, reply: { object: { json: {} } } }, '视频处理失败'],
    [{ of: PROBE, drop: true }, '网络异常，请稍后重试'],
    [{ of: FRAME, drop: true }, '网络异常，请稍后重试'],
  ] as const) {
    await nextReply(reply);
    await pickClip();
    await see(text);
    await gone(text);
  }
  // None of the failed clips may have left a cover in the form, so publishing is still refused.
  await tap('发布短视频');
  await see('请至少上传1张图片');
  await tap('确定');

  // Exactly 20 × 1024 × 1024 is accepted. The delays keep the clip in progress long enough to tap
  // 添加 again.
  await nextReply({ of: PROBE, delay: 500, reply: { object: { json: { format: { size: '20971520' } } } } });
  await nextReply({ of: 'upload/qiniu', delay: 500 });
  await pickClip();
  // Another clip would be overtaken by this one.
  await tap('添加');
  expect(screen.queryByText('从手机视频选择')).toBeNull();
  await see('正在处理...');
  await see('视频上传成功');
  await type('填写标题会有更多赞哦～', '海边的傍晚');
  await tap('发布短视频');
  await see('发布成功');
  await see('海边的傍晚');
  expect(screen.getByRole('tab', { name: '推荐' })).toBeSelected();
});
