/*
 * Walks through the coupon screens as a member would, by the texts on the screen and with sample
 * records: claiming, giving away, using and filtering. `nextReply` delays or drops a reply, and
 * has to be called before the step that sends the request. Where the screen cannot tell, `sentTo`
 * shows what was asked of the server.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import type { ListQuery } from '@/records/reply';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);

test('a coupon is claimed from a product, and then lies in the list and at the checkout', async () => {
  await openPage('zelprod_searchresult?query=景泰蓝');
  await tap('景泰蓝胸针');
  await tap('文创季满减券');
  await see('领取优惠券');
  await tap('领取');
  await see('领取成功');
  await gone('领取');
  goTo('zelcoupon_mycoupon');
  await see('秋茶尝鲜券');
  goTo('zelcoupon_select');
  await tap('使用', '秋茶尝鲜券');
  await gone('选择优惠券');
});

test('a claim that never reached the server can be tried again, one whose reply got lost need not be', async () => {
  await openPage('zelcoupon_list');
  await see('领取');
  // `true` loses the request itself, so both coupons can still be claimed; `'reply'` loses only
  // the answer, so the server has given one out and the reloaded list offers one less.
  for (const [drop, left] of [
    [true, 2],
    ['reply', 1],
  ] as const) {
    await nextReply({ of: 'zelcoupon_item_web.get_coupon_item', drop });
    await tap('领取');
    await see('网络异常，请稍后重试');
    await gone('领取中...');
    await see('领取', left);
  }
  await tap('领取');
  await see('领取成功');
});

test('a coupon that is given away has gone, once the member agrees to a right number', async () => {
  await openPage('zelcoupon_mycoupon');
  // The member comes half a second late, yet the form has to appear together with the band above
  // it, which needs the member.
  await nextReply({ of: 'zeluser_member_web.get_create_member', delay: 500 });
  await tap('赠送', '文创季满减券');
  await see('请输入手机号');
  // Nothing pushes the form down later.
  expect(screen.getAllByText('赠送优惠券')).toHaveLength(2);
  // This number is refused before the question is asked: `save` stops when `friendNumber` yields
  // nothing.
  await type('请输入手机号', '23800000002');
  await tap('赠送优惠券给好友');
  await see('请填写正确的手机号');
  await tap('确定');
  await type('请输入手机号', '13800000002');
  await tap('赠送优惠券给好友');
  await see('是否确认赠送优惠券？');
  await tap('确定');
  await see('赠送成功');
  await see('我的优惠券');
  await gone('文创季满减券');
  // Ten are left: only the next page tells that there are no more.
  goTo('zelcoupon_mycoupon');
  const lists = async () => (await sentTo('zelcoupon_item_web.list')) as ListQuery[];
  // The first page started at offset 0 and was full with ten rows, so a second request from offset
  // 10 has to follow.
  await waitFor(async () => expect((await lists()).at(-1)!.offset).toBe(10));
  await see('已经到底了');
});

test('a coupon that came as a gift can only be used; used ones cannot be tapped', async () => {
  await openPage('center');
  await nextReply({ of: 'zelconf_group.get_configs', delay: 500 });
  goTo('zelcoupon_mycoupon');
  // What a coupon offers is known as soon as it shows.
  await see('文创季满减券');
  const { length } = screen.getAllByText('赠送');
  // The next page may have brought one more.
  expect([9, 10]).toContain(length);
  // This one came as a gift, so it offers 使用 even while giving away is allowed.
  await tap('使用', '生日礼券');
  await see('产品列表');
  await openPage('zelcoupon_mycoupon');
  await see('生日礼券');
  // Under another tab, none of them stands greyed until the others have come.
  await nextReply({ of: 'zelcoupon_item_web.list', every: 1, delay: 500 });
  await tap('已使用');
  await gone('生日礼券');
  // The reply is still on its way, so the old rows left at the tap and were not merely replaced by
  // the new ones.
  expect(screen.queryByText('开窑节茶具券')).toBeNull();
  await see('开窑节茶具券');
  expect(screen.queryAllByText(/^(赠送|使用)$/)).toEqual([]);
});

test('without its coupon the gift page is empty and asks for nothing', async () => {
  await openPage('zelcoupon_sendtouser');
  await see('暂无数据');
  expect(await sentTo('zelcoupon_item_web.list')).toEqual([]);
  // The page looks for this uuid among unused coupons only, and an empty answer brings the alert.
  goTo(`zelcoupon_sendtouser?uuid=${sampleUuid('zelcoupon_item', '国庆限时券')}`);
  await see('优惠券不存在');
});

test('activities are narrowed by type and name; those that did not come are asked for again', async () => {
  await openPage('center');
  await nextReply({ of: 'zelcoupon_activity_web.list', drop: true });
  goTo('zelcoupon_zel');
  await tap('加载失败，点击重试');
  await see('版权保护周');
  await tap('研学课程');
  await gone('版权保护周');
  await tap('研学早鸟季');
  await see('领取优惠券');
  await tap('返回', -1);
  // The type is lifted first, so that the name alone narrows the list.
  await tap('全部');
  await type('搜索活动名称', '礼券');
  await tap('搜索');
  await gone('版权保护周');
  await see('新人礼券');
});
