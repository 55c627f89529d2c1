/*
 * Walks through the order list and the order detail page as a member would: cancelling, confirming
 * receipt, filtering and following an order to a page of its own. Replies are held, dropped or
 * replaced to catch the moments in which the screen and the server disagree.
 */
import { act, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import type { ListQuery } from '@/records/reply';
import { gone, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

/**
 * Reads the filters of the newest list request. It needs at least one such request to have been
 * made.
 */
const lastFilters = async () => {
  const { kwargs } = (await requestsFor('zelorder_user.list')).at(-1)!;
  return (kwargs as ListQuery).filters;
};

test('an unpaid order is cancelled after one question, and has gone from the list below', async () => {
  await openPage('zelorder_orderlist?state=topay');
  await tap('山水鎏金黄铜书签');
  await see('立即付款');
  await tap('取消订单');
  // The second tap must not open a second question: a single tap on 取消 has to clear the screen of
  // it.
  await tap('取消订单');
  await tap('取消');
  await gone('是否确定取消订单？');
  expect(await requestsFor('zelorder_user.create_action_user_cancel')).toEqual([]);

  await tap('取消订单');
  await tap('确定');
  await see('订单取消成功！');
  // With the reload held back, the page still shows the old order and its button. The tap that
  // follows must not ask whether to cancel an order that is already cancelled.
  await nextReply({ of: 'zelorder_user.detail', held: true });
  await tap('确定');
  await tap('取消订单');
  await repliesAsUsual();
  await gone('立即付款');
  await gone('是否确定取消订单？');
  await see('已取消');
  await see('买家取消订单');

  await tap('返回', -1);
  await gone('买家取消订单');
  await gone('山水鎏金黄铜书签');
});

test('a lost reply is told at once; the order then shows what has become of it', async () => {
  await openPage('zelorder_orderlist?state=topay');
  await tap('山水鎏金黄铜书签');
  await see('立即付款');
  // The server carries out the cancelling, but its answer gets lost. The page can learn the
  // outcome only by reading the order again.
  await nextReply({ of: 'zelorder_user.create_action_user_cancel', drop: 'reply' });
  await nextReply({ of: 'zelorder_user.detail', held: true });
  await tap('取消订单');
  await tap('确定');
  await see('网络异常，请稍后重试');
  await tap('取消订单');
  await tap('取消');
  await repliesAsUsual();
  await see('买家取消订单');
  await gone('立即付款');
});

test('whoever goes back while an order is being cancelled sees it leave the list', async () => {
  await openPage('zelorder_orderlist?state=topay');
  await tap('山水鎏金黄铜书签');
  const CANCEL = 'zelorder_user.create_action_user_cancel';
  await nextReply({ of: CANCEL, held: true });
  await tap('取消订单');
  await tap('确定');
  // Going back before the request is out would test something else, so the test waits for it
  // first.
  await waitFor(async () => expect(await requestsFor(CANCEL)).toHaveLength(1));
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await gone('立即付款');
  // As long as the reply is held, the list still has the order. It must go by itself once the
  // reply comes, without a message about a page that was left.
  await see('山水鎏金黄铜书签');
  await repliesAsUsual();
  await gone('山水鎏金黄铜书签');
  await gone('订单取消成功！');
});

test('goods that have come are confirmed, unless the server refuses', async () => {
  await openPage('zelorder_orderlist?state=send');
  await tap('鲁班锁六件套');
  await tap('复制');
  await see('复制失败');
  // Only the first attempt is refused, so the same button must work again afterwards.
  await nextReply({ of: 'zelorder_user.create_action_user_success', result: { status: 'error' } });
  await tap('确认收货');
  await tap('确定');
  await see('操作错误！');
  await tap('确定');
  await tap('确认收货');
  await tap('确定');
  await see('确认成功！');
  await tap('确定');
  await gone('确认收货');
  await see('售后截止时间');
});

test('the list is narrowed by state and day of order', async () => {
  await openPage('zelorder_orderlist');
  await see('山水鎏金黄铜书签');
  // The default tab and the empty days add no filter; only the fixed one remains.
  expect(await lastFilters()).toEqual({ data__parent_order_uuid__isnull: true });
  await tap('已取消');
  await gone('山水鎏金黄铜书签');
  await tap('选择结束时间');
  await tap('确定');
  await waitFor(async () =>
    expect(await lastFilters()).toEqual({
      data__state: 'cancel',
      data__created__lte: expect.stringMatching(/^\d{4}-\d\d-\d\dT23:59:59.999$/),
      data__parent_order_uuid__isnull: true,
    }),
  );
  await tap('重置');
  await see('选择结束时间');
  await waitFor(async () => expect(await lastFilters()).not.toHaveProperty('data__created__lte'));
});

test('an order with a page of its own is shown there, in place of this one', async () => {
  await openPage('zelorder_orderlist?state=send');
  // The link in `vuqhref_orderdetail` sends the member on to another page instead of the order
  // detail.
  const object = { uuid: 'u1', data: { vuqhref_orderdetail: 'app_kelvora-zeladdress_list' } };
  await nextReply({ of: 'zelorder_user.detail', result: { object } });
  await tap('鲁班锁六件套');
  await see('新增收货地址');
  await tap('返回', -1);
  await gone('新增收货地址');
  await see('时间筛选');
  // Going back must land on the list. A second request would mean that the detail page had been
  // opened again on the way.
  expect(await requestsFor('zelorder_user.detail')).toHaveLength(1);
});
