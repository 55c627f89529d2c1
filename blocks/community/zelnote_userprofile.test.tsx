/*
 * Walks through the profile page and the pages it leads to, as somebody with the phone would: open
 * an address, tap texts, wait for other texts to appear or go. Following, blocking, being blocked,
 * one's own relations, the tabs and a lost reply are covered. Since the checks go by visible text,
 * rewording a label or a notice breaks them.
 */
import { screen } from '@testing-library/react-native';

import { siteuserId, type PersonName } from '@/dev-server/samples/people';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const profile = (name: PersonName) => `zelnote_userprofile?id=${siteuserId(name)}`;
const FOLLOW = 'zelnote_follows_web.submit_follows';

test('a member follows a stranger, and no longer does', async () => {
  await openPage(profile('苏禾'));
  await see('个人 ID: 2021');
  // The first one names the number of those who are followed.
  await tap('关注', 1);
  await see('关注成功');
  await tap('取消关注');
  await see('是否确定取消关注？');
  await tap('确定');
  await see('已取消关注');
  await gone('取消关注');
  // An array in toMatchObject must match in length as well, so this also shows that exactly two
  // requests were sent, following first.
  expect(await requestsFor(FOLLOW)).toMatchObject([
    { kwargs: { target_state: true } },
    { kwargs: { target_state: false } },
  ]);
});

test('a member shuts somebody out, and lets them in again from the list of those', async () => {
  await openPage(profile('苏禾'), '王思远');
  await see('黄昏');
  await tap('更多');
  await tap('拉黑用户');
  await see(/^是否确定拉黑此用户？/);
  await tap('确定');
  await see('拉黑成功');
  await see('已拉黑此用户无法查看其信息');
  await gone('黄昏');
  goTo('zelnote_noteslist');
  // Seeing another note first proves that the list has loaded; otherwise the absence checked next
  // would hold on an empty page, too.
  await see('雪夜煮酒');
  await gone('黄昏');
  goTo('zelnote_userblocks');
  await tap('移出黑名单', '苏禾');
  await see('是否确定移出黑名单？');
  await tap('确定');
  await see('暂无黑名单用户');
  await tap('返回', -1);
  // The note is back once the block is lifted.
  await see('黄昏');
});

test('whoever was shut out is told so, whatever they try', async () => {
  await openPage(profile('曹雨桐'));
  await see('您已被对方拉黑无法查看其信息');
  for (const [text, which] of [['私信'], ['关注', 0], ['关注', 1], ['粉丝']] as const) {
    await tap(text, which);
    await see('您已被对方拉黑');
    await tap('确定');
    // The alert has to be gone before the next round, or that round would find the old one.
    await gone('您已被对方拉黑');
  }
  await tap('更多');
  await see('举报用户');
  // The entry seen before shows that the menu is open, so the missing one really is left out.
  expect(screen.queryByText('拉黑用户')).toBeNull();
  await tap('复制用户 ID');
  await see('复制失败');
});

test('the own profile leads to the fans and friends', async () => {
  await openPage(profile('林晓'));
  await see('编辑资料');
  await tap('粉丝');
  await see('粉丝·0');
  await tap('好友');
  await tap('私信', '周小满');
  await see('暂未开放');
});

test('what a member has published, keeps and likes', async () => {
  await openPage(profile('林晓'));
  await see('色卡草稿');
  await see('已经到底了');
  await tap('文章');
  await see('画不下去的时候，我就去洗笔');
  await tap('收藏');
  await see('雪夜煮酒');
  await tap('雪夜煮酒');
  await see('梅子是去年的。');
  await tap('收藏', -1);
  await see('已取消收藏');
  await tap('返回', -1);
  // Coming back refreshes the open tab, so the note no longer kept drops out of the list.
  await gone('雪夜煮酒');
});

test('a tab that failed to load is still the open one after another try', async () => {
  await openPage(profile('苏禾'));
  await see('黄昏');
  // Set only after the page has loaded. Opening on tab 0 does not ask for the further tabs, so the
  // dropped reply hits the tap on 收藏.
  await nextReply({ of: 'zelnote_userprofile_web.userprofile_more', drop: true });
  await tap('收藏');
  await tap('加载失败，点击重试');
  await see('暂无收藏');
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('收藏');
});
