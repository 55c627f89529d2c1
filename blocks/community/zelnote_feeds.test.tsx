/*
 * Plays through the pages of posts as a member or a visitor would: writing, choosing a topic,
 * uploading, liking, following and deleting. The tests press and read what is on the screen, and
 * look at the recorded requests where the screen can't tell what was sent. Replies are held,
 * dropped or replaced before the step that asks for them, and repliesAsUsual then lets them go on.
 * That order matters, as a reply arranged after the request would come too late to affect it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { sampleTopics } from '@/dev-server/samples/topic';
import { wait } from '@/frame/guards';
import { albumHolds } from '@/testing/album';
import { followAppState } from '@/testing/app-state';
import { signOutFromElsewhere } from '@/testing/login';
import { gone, goTo, openPage, see, shownTexts, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor, signIn } from '@/testing/stand-in';

jest.mock('expo-image-picker');
// Jest lifts this call above the imports, so the factory has to require its module itself and
// can't use an imported name.
jest.mock('expo-video', () => require('@/testing/fake-video'));

const PLACEHOLDER = '每一个日常都值得被记录，记录日常、倾诉心声，邂逅美好~';
const SUBMIT = 'zelnote_feeds_web.submit';
const LIST = 'zelnote_feeds_web.list_public';
const TOPIC = 'zelnote_topic_web.detail';

/**
 * The uuid is worked out from the table and the name of the sample, so a test can name a topic
 * without loading it first.
 */
const aboutWalks = `zelnote_feedcreate?topic_uuid=${sampleUuid('zelnote_topic', '城市漫步')}`;
/** A chosen topic stands above the text, and still among the hot ones. */
const isChosen = (topic: string) => see(`# ${topic}`, 2);
/**
 * Reduces each recorded submit to the form it carried. toMatchObject compares arrays by length
 * too, so an expectation with one entry also proves that the post was sent once.
 */
const sentPosts = async () =>
  (await requestsFor(SUBMIT)).map(({ kwargs }) => (kwargs as { formData: object }).formData);

/** In the order of the server. */
const openUnmixed = async (member: string) => {
  // Another page comes first, so that the reply is already arranged when the list of posts loads
  // for the first time.
  await openPage('about', member);
  await nextReply({ of: LIST, every: 1, result: { member_config: null } });
  goTo('zelnote_feedslist');
};

test('a post is written about another topic than the one asked for, and the form is gone then', async () => {
  const turnApp = followAppState();
  await openPage('about');
  goTo(aboutWalks);
  await isChosen('城市漫步');
  await tap('# 早餐地图');
  // If the return to the app shows the page again, getTopicDetail runs again as well. It must stop
  // at isTopicSettled; the wait gives a wrongly loaded topic time to appear.
  turnApp('background');
  turnApp('active');
  await act(() => wait(500));
  await type(PLACEHOLDER, '豆浆要咸的。');
  await nextReply({ of: SUBMIT, held: true });
  const publish = screen.getByText('发布动态');
  // Both presses fall while the reply is held. busyGuard lets only the first through, and the
  // single entry expected in sentPosts depends on it.
  fireEvent.press(publish);
  fireEvent.press(publish);
  await repliesAsUsual();
  await see('发布成功');
  await gone('发布动态');
  await tap('返回', -1);
  await gone('我的动态');
  expect(screen.queryByPlaceholderText(PLACEHOLDER)).toBeNull();
  expect(await sentPosts()).toMatchObject([
    {
      description: '豆浆要咸的。',
      topic_uuid: sampleUuid('zelnote_topic', '早餐地图'),
      images: [],
      image: '',
    },
  ]);
});

test('a topic that comes late does not take the place of a choice', async () => {
  await openPage('about');
  // Holding this reply puts the choice between the request for the page's topic and its answer.
  // getTopicDetail checks isTopicSettled a second time after its await for just this case.
  await nextReply({ of: TOPIC, held: true });
  goTo(aboutWalks);
  await tap('# 早餐地图');
  await repliesAsUsual();
  await act(() => wait(300));
  await isChosen('早餐地图');
  // One match is the entry among the hot topics; a second one would mean that the late topic had
  // replaced the choice.
  expect(screen.getAllByText('# 城市漫步')).toHaveLength(1);
});

test('a post from the page of a topic is about it, also when the topic itself does not come', async () => {
  await openPage('about');
  // The topic's uuid is in the form from onCreateState on. A failed load never reaches the commit
  // that would change it, so the post keeps its topic.
  await nextReply({ of: TOPIC, drop: true });
  goTo(aboutWalks);
  await type(PLACEHOLDER, '豆浆要咸的。');
  await tap('发布动态');
  await see('发布成功');
  expect(await sentPosts()).toMatchObject([{ topic_uuid: sampleUuid('zelnote_topic', '城市漫步') }]);
});

test('every topic can be found, in whatever order they come', async () => {
  await openPage('zelnote_feedcreate');
  await tap('更多');
  await see(/人已参与$/);
  const firstRow = () => screen.getAllByText(/人已参与$/)[0]!;
  // The first page holds at most 16 topics. Reaching the end makes the store ask for all of them
  // and mark the bottom as reached.
  fireEvent(firstRow(), 'endReached');
  await see('已经到底了');
  // A long list may draw only part of its rows, so the names seen before and after the scroll are
  // joined in a Set. Its size matches the samples only if none is left out.
  const shown = () => sampleTopics.map(({ name }) => name).filter((name) => screen.queryByText(name));
  const upper = shown();
  fireEvent.scroll(firstRow(), {
    nativeEvent: { contentOffset: { x: 0, y: 5000 }, contentSize: {}, layoutMeasurement: {} },
  });
  await waitFor(() => expect(new Set([...upper, ...shown()]).size).toBe(sampleTopics.length));
});

test('a visitor who does not sign in leaves the form', async () => {
  await openPage('about', null);
  goTo('zelnote_feedcreate');
  await see('微信登录');
  // One step back has to close the login page and the form behind it, as an empty form is of no
  // use to a visitor.
  await tap('返回', -1);
  await gone('微信登录');
  await gone('发布动态');
});

test('a member whose login has ended keeps the post, also without signing in', async () => {
  await openPage('zelnote_feedcreate');
  await type(PLACEHOLDER, '豆浆要咸的。');
  await signOutFromElsewhere();
  await tap('发布动态');
  await see('请先登录');
  await tap('确定');
  // The same step back as for a visitor, but here text has been typed: onShow then skips the login
  // gate, and the form stays with its words.
  await tap('返回', -1);
  await gone('微信登录');
  expect(screen.getByDisplayValue('豆浆要咸的。')).toBeOnTheScreen();
});

test('a post shows pictures, or one video in their place', async () => {
  await openPage('zelnote_feedcreate');
  // Blanks and line breaks alone don't count as content, so this must lead to the alert and not to
  // a request.
  await type(PLACEHOLDER, ' \n');
  await tap('发布动态');
  await see('至少输入内容或上传一张图片');
  await tap('确定');
  albumHolds('一.png', '二.png');
  await tap('图片/视频');
  await tap('图片');
  await tap('从手机相册选择');
  await see('查看图片', 2);
  await tap('删除图片');
  await tap('删除图片');

  albumHolds('海.mp4');
  await tap('图片/视频');
  await tap('视频');
  await tap('从手机视频选择');
  await see('视频上传成功');
  await see('播放视频');
  await tap('公开可见');
  await tap('仅自己可见');
  await tap('发布动态');
  await see('发布成功');
  const [post] = (await sentPosts()) as [{ image: string; images: [{ value: string }] }];
  expect(post).toMatchObject({ images: [{ type: 'video', poster: expect.any(String) }], scope: 'self' });
  // `image` repeats the value of the first media entry, and this holds for a video as well as for
  // a picture.
  expect(post.image).toBe(post.images[0].value);
});

test('likes and follows show in all lists of posts', async () => {
  await openUnmixed('林晓');
  await see('骑到垭口，手冻得握不住笔，只画了一条线。');
  // The author needs more than one post on the screen, or the test couldn't show that one follow
  // removes the button from all of them.
  await waitFor(() => expect(shownTexts().match(/孟川 \| 关注/g)?.length).toBeGreaterThan(1));
  await tap('关注', '孟川');
  await see('关注成功');
  await waitFor(() => expect(shownTexts()).not.toContain('孟川 | 关注'));

  await tap('推荐');
  await tap('点赞', /^洱海今天没有风/);
  await see('1287');
  await tap('关注');
  // Both tabs stay drawn, so the post is found twice. The like given under 推荐 has to raise the
  // count from 1286 to 1287 in the other list too, and taking it back lowers both.
  await see('1287', 2);
  await tap('点赞', /^洱海今天没有风/);
  await see('1286', 2);
});

test('a post that was not written in the app shows its text, not its source', async () => {
  await openPage(`zelnote_userfeedslist?id=${siteuserId('罗文博')}`);
  await tap('开窑。');
  await see('评论');
  await see('开窑。');
});

test('a member reads what the review has said about a post, and deletes it', async () => {
  const post = sampleUuid('zelnote_notes', '荷叶的背面比正面难画。');
  await openUnmixed('林晓');
  await tap('荷叶的背面比正面难画。');
  await see('已通过');
  await tap('说点什么...');
  await type('说点什么...', '明天再画');
  fireEvent(screen.getByPlaceholderText('说点什么...'), 'submitEditing');
  await see('评论成功');
  await see('明天再画');
  await tap('删除');
  await tap('确定');
  await see('删除成功');
  await gone('荷叶的背面比正面难画。');
  expect(await requestsFor('zelnote_feeds_web.delete')).toMatchObject([{ kwargs: { notes_uuid: post } }]);
});

test('who writes a post from the own ones comes back to them, not to a second list', async () => {
  await openPage('zelnote_userfeedslist');
  await tap('发动态');
  await type(PLACEHOLDER, '豆浆要咸的。');
  await tap('发布动态');
  await see('豆浆要咸的。');
  await gone('发布动态');
  // A single step back must leave the own posts. A second copy of that list, opened by publishing,
  // would still show its title.
  await tap('返回', -1);
  await gone('我的动态');
});

test('a member who does not wait for the server finds their posts as they then are', async () => {
  await openPage('zelnote_userfeedslist');
  await tap('发动态');
  await type(PLACEHOLDER, '豆浆要咸的。');
  await nextReply({ of: SUBMIT, held: true });
  await tap('发布动态');
  // The member leaves while the submit is still unanswered. The list they return to must show the
  // post once the reply is there, and likewise lose it after the held delete.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await repliesAsUsual();
  await tap('豆浆要咸的。');
  await nextReply({ of: 'zelnote_feeds_web.delete', held: true });
  await tap('删除');
  await tap('确定');
  await tap('返回', -1);
  await repliesAsUsual();
  await see('删除成功');
  await gone('豆浆要咸的。');
});

test('a visitor who signs in on the page of a post finds what is theirs', async () => {
  const post = sampleUuid('zelnote_notes', '荷叶的背面比正面难画。');
  await openPage(`zelnote_feeddetail?uuid=${post}`, null);
  await tap('关注');
  await see('微信登录');
  // The visitor turns out to be the author. The page has to read the summary again, because 'self'
  // brings the delete button and removes the one for following.
  await signIn('林晓');
  await tap('返回', -1);
  await see('删除');
  await gone('关注');
});
