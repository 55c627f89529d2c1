import { act, screen, waitFor } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';

import { APP_NAME } from '@/config/build';
import { wait } from '@/frame/guards';
import { getCurrentPageRoute } from '@/network/analytics';
import { gone, MEMBER, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor, signIn } from '@/testing/stand-in';

// No real browser opens; the mock records the address for the last test.
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn(async () => ({})) }));

const SEARCH = `请输入${APP_NAME}编号`;

/** Comes to the home tab from another one. */
async function openHome(mobile: string | null = MEMBER) {
  await openPage('center', mobile);
  await tap('文明');
  await see('平台约稿');
}

/**
 * Waits, because the shortcuts may load something before they move on.
 */
const arriveAt = (page: string) =>
  waitFor(() => expect(getCurrentPageRoute().pageGroupSlug).toBe(`app_kelvora-${page}`));

test.each([
  ['a visitor', null],
  ['an enterprise member', '13800000003'],
])('%s can neither commission works nor become a partner', async (_, mobile) => {
  await openHome(mobile);
  for (const title of ['平台约稿', '合伙人']) {
    await tap(title);
    await see('未登录和企业用户无法进行平台约稿');
    await tap('确定');
    await gone('未登录和企业用户无法进行平台约稿');
  }
  // The contribution slide is for personal members, so neither a visitor nor an enterprise member
  // has it.
  expect(screen.queryByText(/个人总贡献/)).toBeNull();
  await tap('标准/模板');
  await arriveAt('knowtemplelist');
});

test('a person can; and however often the page shows, the contribution is there once', async () => {
  await openHome();
  for (const tab of ['我的', '文明', '我的', '文明']) await tap(tab);
  await waitFor(async () => expect(await requestsFor('shares.compute')).toHaveLength(4));
  // Exactly one match: repeated shows must not pile up slides.
  expect(await see('个人总贡献：2680')).toHaveLength(1);
  await tap('合伙人');
  await arriveAt('projectdividends');
});

test('a member whose record was lost on the way is no visitor', async () => {
  await openPage('center', null);
  await signIn(MEMBER);
  // Only the first request is dropped. The tap on the shortcut asks again, gets the member and
  // goes on.
  await nextReply({ of: 'siteuser_web.copute', drop: true });
  await nextReply({ of: 'config.get', result: { data: { vuqapp_images: null } } });
  await tap('文明');
  // Makes sure the lost request has been used up before the tap; otherwise the tap's own request
  // could be the one that is dropped.
  await waitFor(async () => expect(await requestsFor('siteuser_web.copute')).toHaveLength(1));
  await tap('平台约稿');
  await arriveAt('projectlist');
});

test('customer service is free for all until the tenant charges for it', async () => {
  await openHome(null);
  await tap('DeepSeek客服');
  await waitFor(() => expect(getCurrentPageRoute().pageGroupSlug).toBe('feature-login'));
  // Takes effect when the return shows the home page again and the config is loaded anew; the
  // title changes with it.
  await nextReply({ of: 'config.get', every: 1, result: { data: { is_charge: false } } });
  await tap('返回', -1);
  await tap('平台客服');
  await arriveAt('zelsts_support');
});

test('without its articles the page shows the rest, also when a search is typed meanwhile', async () => {
  await openPage('center');
  // Holds the page in its loading state long enough for the search to be typed.
  await nextReply({ of: 'siteuser_web.copute', delay: 500 });
  // One loss for the load on show and one for the search; the tap on retry is then answered.
  await nextReply({ of: 'web_outerchar.list', times: 2, drop: true });
  await tap('文明');
  await type(SEARCH, '复盘');
  await see('平台约稿');
  await tap('加载失败，点击重试');
  await see('复盘不是追责');
});

test('articles are searched for in the open tab, and a late reply brings back no old search', async () => {
  await openHome();
  // The reply to the first search is kept back until the second has been answered.
  await nextReply({ of: 'web_outerchar.list', held: true });
  await type(SEARCH, '工程师');
  await type(SEARCH, '原创');
  await see('暂无内容');
  await repliesAsUsual();
  // Gives the released reply time to arrive and do harm, if it could.
  await act(() => wait(300));
  await see('暂无内容');
  // The search text outlives the change of tab, so this tab lists only what matches it.
  await tap('上手指南');
  await see('保护你的原创');
});

test('a search that is refused leaves no articles of the one before, and a tap tries again', async () => {
  await openHome();
  // A reply does come here, but it reports an error; the old articles must go all the same.
  await nextReply({ of: 'web_outerchar.list', result: { status: 'error' } });
  await type(SEARCH, '复盘');
  await gone('复盘不是追责');
  await tap('加载失败，点击重试');
  await see('复盘不是追责');
});

test('an article opens in the app when it is a page of it, else in the browser', async () => {
  await openHome();
  await tap('复盘不是追责');
  expect(openBrowserAsync).toHaveBeenCalledWith(expect.stringMatching(/^http.*复盘/));
  // The second tab has the article whose address is a page of the app.
  await tap('上手指南');
  await tap('平台约稿全流程');
  await arriveAt('original');
});
