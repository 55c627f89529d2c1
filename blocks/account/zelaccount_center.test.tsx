/*
 * Drives the account centre as a user would, while nextReply alters chosen server replies. The
 * cases cover signing in and out, a summary that got lost, and entries that come and go with what
 * the summary contains.
 */
import { screen } from '@testing-library/react-native';

import { gone, goTo, MEMBER, openPage, see, tap, type } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('a visitor signs in, and stays so until the server has signed them out', async () => {
  await openPage('zelaccount_center', null);
  await tap('点击登录', -1);
  await tap('已阅读并同意');
  await type('请输入您的手机号', MEMBER);
  await tap('发送验证码');
  await see('发送成功');
  await type('请输入验证码', '123456');
  await tap('下一步');
  await tap('个人登录');
  await see('林晓');

  // The logout request is lost, so the member must still be shown after leaving the page and
  // coming back.
  await nextReply({ of: 'zovur/logout', drop: true });
  await tap('退出登录');
  await see('网络异常，请稍后重试');
  goTo('about');
  await tap('返回', -1);
  await gone('检查更新');
  await see('林晓');
  await tap('退出登录');
  await see('微信登录');
  // From here replies are dropped too, and the visitor's view must hold without one.
  await nextReply({ every: 1, drop: true });
  await tap('返回', -1);
  await see('您尚未登录，点击前往登录');
});

const SUMMARY = 'zelaccount_marvic.summary';

test('cards that were lost on a bad line come by a tap', async () => {
  await openPage('about');
  await nextReply({ of: SUMMARY, drop: true });
  goTo('zelaccount_center');
  await see('常用工具');
  await tap('加载失败，点击重试');
  await see('我的订单');
  await gone('加载失败，点击重试');
});

/** What the last card holds, by its labels. */
function features() {
  const texts = screen.getAllByText(/\p{Script=Han}/u).map(({ children }) => children[0]);
  // Were the heading not found, indexOf would give -1 and the slice would start at 0, returning
  // all labels.
  return texts.slice(texts.indexOf('更多功能') + 1);
}

test('the modules of the tenant decide on entries and figures', async () => {
  await openPage('about', '王思远');
  const state_count_response = { aggs: { group_by__state: { send: 150 } } };
  await nextReply({ of: SUMMARY, result: { message_unread_count: 12, state_count_response } });
  goTo('zelaccount_center');
  await see('消息(12)');
  await see('99');
  await see('2.50');
  await see('成长值');
  await see('申请分销');
  expect(features()).toHaveLength(21);

  await nextReply({
    of: SUMMARY,
    result: { message_unread_count: 0, brellixs: { zelcheckin: true } },
  });
  goTo('about');
  await tap('返回', -1);
  await see('消息中心');
  expect(features()).toEqual(['活动报名', '签到', '退出登录']);
  for (const label of ['成长值', '我的订单', '分销中心', '超级管理员'])
    expect(screen.queryByText(label)).toBeNull();

  // An error status makes loadSummary yield undefined, yet the check-in tile of the reply before
  // must still be there to tap.
  await nextReply({ of: SUMMARY, result: { status: 'error' } });
  goTo('about');
  await tap('返回', -1);
  await tap('签到');
  await see('暂未开放');
});
