/*
 * Opens the pages of follows and fans as different members and checks what each may see and do
 * there. The sample people supply the cases: lists just at and below a limit, a member who hides
 * lists, and one whose follow is ended and begun again.
 */
import { screen } from '@testing-library/react-native';

import { siteuserId, type PersonName } from '@/dev-server/samples/people';
import { beside, goTo, openPage, see, tap } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';

const page = (name: 'userfollows' | 'userfriends', member: PersonName, tab = 'fans') =>
  `zelnote_${name}?id=${siteuserId(member)}&tab=${tab}`;
const LISTS = 'zelnote_follows_web.list_follows_all';

// The two counts lie on either side of the limit of 21 that the screen hands to its lists.
test.each([
  ['周小满', 21],
  ['顾清和', 20],
] as const)('%s has %i fans: the end of such a list is told from 21 on', async (name, count) => {
  await openPage(page('userfollows', name));
  await see('王思远');
  expect(screen.queryAllByText('已经到底了')).toHaveLength(count > 20 ? 1 : 0);
});

test('what a member keeps from others stays hidden, whichever page is asked', async () => {
  // Asks for the friends of somebody else, which must fall back to the first tab.
  await openPage(page('userfriends', '江晚', 'friends'));
  await see('此用户不展示关注');
  expect(screen.queryByText('好友')).toBeNull();
  await tap('粉丝');
  await see('暂无粉丝');
});

test('members see all of their own lists', async () => {
  await openPage('zelnote_userfriends?tab=follows', '江晚');
  await see('顾清和');
  await tap('好友');
  await see('暂无互相关注好友');
});

test('a follow is ended only when the member confirms it', async () => {
  await openPage(page('userfollows', '王思远', 'follows'));
  await tap('取消关注', '顾清和');
  await tap('继续关注');
  await tap('取消关注', '顾清和');
  // The row's button has the same words, so the one meant is named by its neighbour in the
  // question.
  await tap('取消关注', '继续关注');
  await see('已取消关注');
  await tap('关注', '顾清和');
  await see('关注成功');
  await beside('顾清和', '取消关注');
});

// "abc" is no whole number and the profile has no id at all; neither may reach the server.
test('a page for nobody asks for nothing', async () => {
  await openPage('zelnote_userfollows?id=abc');
  await see('暂无关注');
  goTo('zelnote_userprofile');
  await see('暂无内容');
  expect(await requestsFor(LISTS)).toEqual([]);
  expect(await requestsFor('zelnote_userprofile_web.userprofile_summary')).toEqual([]);
});
