/*
 * Exercises the help centre, the terms pages and the AI applications from a member's side. Held
 * replies and request counts show that lists neither mix categories nor load needlessly, and the
 * embedded AI page is judged by the address it was given.
 */
import { act, screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor, signIn } from '@/testing/stand-in';
import { webPage } from '@/testing/web-page';

const ARTICLES = 'zelhelp_web.list';

test('help: articles of the chosen category alone, which a return leaves chosen', async () => {
  await openPage('zelhelp_helpcenter');
  await tap('技能值和贡献值有什么区别？');
  await see(/两者都不可转让/);
  // The list has brought the article along.
  expect(await requestsFor(ARTICLES)).toHaveLength(1);
  await tap('返回', -1);

  // Two categories are chosen while replies are held, so an answer for the first must not fill the
  // list of the second, which ends up empty.
  await nextReply({ of: ARTICLES, held: true });
  await tap('常见问题');
  await tap('新手教程');
  await gone('怎样申请开票');
  goTo('zelsts_support');
  await see(/^客服工作时间/);
  await tap('返回', -1);
  await repliesAsUsual();
  // Gives late replies time to land; checking at once could pass before an unwanted article had
  // reappeared.
  await act(() => wait(300));
  await gone('怎样申请开票');
  await see('暂无内容');

  await tap('我的举报');
  await see('暂未开放');
});

test('terms: a document opens from the list, and by its type the one that is in force', async () => {
  await openPage('zelsts_settings');
  await tap('全部协议条款');
  await tap('充值协议');
  await see(/^充值金额不可提现/);
  expect(screen.getByRole('header', { name: '充值协议' })).toBeOnTheScreen();
  await tap('返回', -1);
  await see('服务协议列表');

  goTo('zelterms_detail?type=privacy');
  await see('隐私政策');
  goTo(`zelterms_detail?uuid=${sampleUuid('zelterms_terms', '隐私政策（征求意见稿）')}`);
  await see('本版本尚未生效。');
});

test('AI applications open for members, each under its name', async () => {
  // The brackets and the closing & pin down the whole parameter: id=1 does not match id=12.
  const opened = (id: number) =>
    waitFor(async () => expect((await webPage()).address).toMatch(new RegExp(`[?&]id=${id}&`)));
  await openPage('zelai_applist', null);
  await tap('100%');
  await see('微信登录');
  await tap('返回', -1);
  await signIn('林晓');
  await tap('100%');
  await gone('AI 应用列表');
  await see('100%');
  await opened(1);
  goTo('zelai_appdetail');
  await see('deepseek客服');
  await opened(46);
});
