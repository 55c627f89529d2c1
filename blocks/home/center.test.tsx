/*
 * Tests the member centre as a whole page and judges it by what is on screen, by the current route
 * and by the requests made. The mobile number given to `openPage` picks the member, and null
 * stands for a visitor. Replies are altered with `nextReply`, which has to come before the step
 * that sends the request concerned.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { getCurrentPageRoute } from '@/network/analytics';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

/** All that is written below the figures, down to the title of the upload tile. */
function labels() {
  // Only texts with a Chinese character are collected, which leaves out bare numbers. Joining just
  // the string children drops nested elements.
  const texts = screen
    .getAllByText(/\p{Script=Han}/u)
    .map(({ children }) => children.filter((child) => typeof child === 'string').join(''));
  // `indexOf` wants the exact text, so 我的收藏 and 商品收藏 are not taken for the figure 收藏. The start is
  // one past it, and the end marker is left out.
  return texts.slice(texts.indexOf('收藏') + 1, texts.indexOf('上传您的内容'));
}

/**
 * 分享记录 is not in here, because 认证 or 红包明细 can stand between it and 平台协议, and the comparison minds
 * the order.
 */
const forAll = ['点赞记录', '关注记录', '浏览记录', '商品收藏', '平台协议'];
const forPersons = ['我的项目', '我的发布', '我的收藏', '我的订单'];

test.each([
  {
    who: 'a visitor',
    mobile: null,
    header: '注册/登录',
    tools: [...forAll, '分享记录'],
    upload: '上传资料',
  },
  {
    who: 'a personal member',
    mobile: '13800000002',
    header: '前往个人认证',
    values: ['个人用户', '技能值', '余额'],
    tools: [...forPersons, ...forAll, '认证', '分享记录'],
    upload: '上传知识',
  },
  {
    who: 'a certified personal member',
    mobile: '13800000001',
    header: '已认证',
    values: ['个人认证', '技能值', '贡献值', '余额'],
    tools: [...forPersons, ...forAll, '红包明细', '分享记录'],
    upload: '上传知识',
  },
  {
    who: 'an enterprise member',
    mobile: '13800000004',
    header: '前往企业认证',
    tools: [...forAll, '分享记录', '企业认证'],
    upload: '上传资料',
  },
  {
    who: 'a certified enterprise member',
    mobile: '13800000003',
    header: '已认证',
    tools: ['我的资料', '推送记录', '我的订单', '联系客服', ...forAll, '分享记录', '保证金'],
    upload: '上传资料',
  },
])('$who has their own entries, and those about money only while charging is on', async (row) => {
  await openPage('center', row.mobile);
  await see(row.header);
  // 上传知识 is the title of the card and `row.upload` that of its first tile, so a personal member
  // has the same words twice in a row.
  const charged = [...(row.values ?? []), '我的工具', ...row.tools, '余额流水', '上传知识', row.upload];
  await waitFor(() => expect(labels()).toEqual(charged));

  // Charging is switched off for the next load; leaving for another page and coming back makes the
  // centre ask for its config again.
  await nextReply({ of: 'config.get', every: 1, result: { data: { is_charge: false } } });
  goTo('zeladdress_edit');
  await tap('返回', -1);
  await gone('余额流水');
  // `row.values` is missing from this list: the value card goes along with 余额流水.
  expect(labels()).toEqual(['我的工具', ...row.tools, '上传知识', row.upload]);
});

const current = () => getCurrentPageRoute().pageGroupSlug;

test('an enterprise that is not certified is led to its own form', async () => {
  await openPage('center', '13800000004');
  await tap('前往企业认证');
  await waitFor(() => expect(current()).toBe('app_kelvora-enterpriseapply'));
});

test('a visitor who wants more signs in first', async () => {
  await openPage('center', null);
  await tap('消息');
  await waitFor(() => expect(current()).toBe('feature-login'));
});

test('a tap tells a figure in full, once it is known', async () => {
  // Starts on another page so that the lost reply is arranged before the centre first asks for the
  // summary.
  await openPage('zeladdress_edit');
  await nextReply({ of: 'member_web.member_summary', drop: 'reply' });
  goTo('center');
  await tap('点赞');
  await see('286');
  // The number has arrived by now, yet the tap made before it was known must not have produced a
  // sentence.
  expect(screen.queryByText(/共获得/)).toBeNull();
  await tap('点赞');
  await see('共获得286个赞');
});

test('a figure that the server leaves out reads 0', async () => {
  await openPage('center', '13800000004');
  await tap('分享');
  await see('共被分享0次');
});

test('the sign of a pull stays until the load has ended', async () => {
  await openPage('center');
  await see('12');
  // A function, because each render may give the control new props; a stored object would keep the
  // old `refreshing`.
  const pull = () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props;
  // Holding the reply back keeps the load open long enough to see `refreshing` as true.
  await nextReply({ of: 'member_web.get_create_member', held: true });
  // `void` drops the returned promise, so `act` does not wait for a load that cannot end yet.
  act(() => void pull().onRefresh!());
  // The first of the two requests comes from opening the page, the second from the pull.
  await waitFor(async () => expect(await requestsFor('member_web.get_create_member')).toHaveLength(2));
  expect(pull().refreshing).toBe(true);
  await repliesAsUsual();
  await waitFor(() => expect(pull().refreshing).toBe(false));
  expect(await requestsFor('member_web.member_summary')).toHaveLength(2);
});
