/*
 * Runs the screens for topics and members' posts against the sample server, from opening a page to
 * what is then read on it. Each test opens its own page and waits for texts to appear, since
 * replies come later than taps.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';

/**
 * The uuid is worked out from the sample's name, so tests name topics as members see them.
 */
const topic = (name: string) => `zelnote_topicdetail?uuid=${sampleUuid('zelnote_topic', name)}`;
/**
 * Counts without failing on none, so that 0 can be expected too.
 */
const all = (text: string) => screen.queryAllByText(text).length;

test('an author who is followed leaves the button of none of the posts on a topic', async () => {
  await openPage(topic('今天画什么'));
  await waitFor(() => expect(all('孟川')).toBe(3));
  // Other authors keep their buttons, so the count is compared with the one before: three posts by
  // this author, three buttons fewer.
  const before = all('关注');
  await tap('关注', '孟川');
  await see('关注成功');
  await waitFor(() => expect(all('关注')).toBe(before - 3));
});

test('a topic leads to a post about it, which then stands among the own ones', async () => {
  await openPage(topic('等一场雪'));
  await see('暂无动态');
  await see('3热度');
  await tap('聊聊这个话题');
  await see('# 等一场雪');
  await type('每一个日常都值得被记录，记录日常、倾诉心声，邂逅美好~', '还没有下。');
  await tap('发布动态', -1);
  await see('发布成功');
  await see('我的动态');
  await see('还没有下。');
  await see('审核中');
  await tap('返回', -1);
  // The topic page must load anew on return: the new post has raised 3 to 4.
  await see('4热度');
});

test('members see what the review said of their own posts, others only those that passed', async () => {
  await openPage(`zelnote_userfeedslist?id=${siteuserId('林晓')}`, '王思远');
  await see('林晓的动态');
  await see('荷叶的背面比正面难画。');
  // Must come after a post has been seen; on a page still loading, 0 would prove nothing.
  expect(all('已驳回')).toBe(0);
  await tap('关注');
  await see('关注成功');
  await gone('关注');

  await openPage('zelnote_userfeedslist');
  await see('我的动态');
  await see('驳回理由：含有联系方式，请修改后重新发布。');
  await see('审核中');
});

test('a number in a nickname stays hidden', async () => {
  await openPage(`zelnote_userfeedslist?id=${siteuserId('老王13700001234')}`);
  // The first three and last four digits stay, and the four between become stars.
  await see('老王137****1234的动态');
});

test('of a topic that is gone, nothing more is asked for', async () => {
  await openPage('zelnote_topicdetail?uuid=gone');
  await see('记录不存在');
  await tap('确定');
  await see('暂无动态');
  expect(screen.queryByText('聊聊这个话题')).toBeNull();
  expect(await requestsFor('zelnote_feeds_web.list_public')).toEqual([]);
  expect(await requestsFor('zelnote_topic_web.add_view_count')).toEqual([]);
});
