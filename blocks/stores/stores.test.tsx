import { openBrowserAsync } from 'expo-web-browser';

import { storeUuid, type StoreName } from '@/dev-server/samples/store';
import type { ListQuery } from '@/records/reply';
import { beside, gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

// Keeps a browser from opening and records the address instead, which the test of the way to a
// store reads.
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn(async () => ({})) }));

const page = (store: StoreName) => `zelstore_detail?uuid=${storeUuid(store)}`;

test('a store is found by category and name, and its card leads to what it sells', async () => {
  await openPage('zelstore_list');
  await beside('纸间书房', '暂无评分');
  await beside('纸间书房', '休息中');
  await beside('听雨茶馆', '人均 ¥25.5/人');
  await tap('茶饮生活');
  await gone('纸间书房');
  await type('搜索商家名称', '云水');
  await gone('听雨茶馆');
  await tap(/^云水间/);
  await see('前往服务店铺');
  await tap('返回', -1);
  await gone('前往服务店铺');
  // The choice has stayed.
  await type('搜索商家名称', '');
  await see('听雨茶馆');
  await gone('纸间书房');
  await tap('非遗手作');
  await tap('绣娘工坊');
  await see('更多店铺');
  // The first list request went out before anything was typed or tapped, so it shows the default
  // query: an empty name and no category.
  const [first] = await requestsFor('zelstore_web.list');
  const { filters, order_by } = first!.kwargs as ListQuery;
  expect(filters).toEqual({ data__name__icontains: '' });
  expect(order_by).toEqual(['-data__is_recommend', 'data__order__float', '-id']);
});

test('a store that was just opened has neither rating nor average; without categories there is no strip', async () => {
  await openPage('center');
  // Arranged while another page is open, so that it is in place when the directory asks for its
  // categories.
  await nextReply({ of: 'zelstore_category_admin.get_category_tree', result: { objects: [] } });
  goTo('zelstore_list');
  await type('搜索商家名称', '竹里');
  await gone('青白瓷坊');
  await see('竹里人家');
  await gone(/暂无评分|人均|全部/);
});

test('the page of a store: a star, the way there, its shops', async () => {
  await openPage(page('半亩方塘研学社'));
  // Applies to one submit only: the second tap on 收藏 gets the usual reply and succeeds.
  await nextReply({ of: 'zelstar_star_web.submit', result: { status: 'error' } });
  await tap('收藏');
  await see('操作错误(action27)');
  await tap('确定');
  await tap('收藏');
  await see('收藏成功');
  await tap('取消收藏');
  await see('取消收藏成功');
  await tap('导航');
  // Latitude comes first in the link, the reverse of a stored position, which pointOf splits as
  // longitude, then latitude.
  expect(openBrowserAsync).toHaveBeenCalledWith(expect.stringContaining('q=30.259242,120.130396&'));
  await tap('购买服务');
  await see('暂未开放');
  await tap('购买商品');
  await see('更多店铺');

  // Forgets the call made for the first store, which would otherwise fail the last check of this
  // test.
  jest.mocked(openBrowserAsync).mockClear();
  goTo(page('竹里人家'));
  await tap('电话', /竹海村17号$/);
  await gone('导航');
  expect(openBrowserAsync).not.toHaveBeenCalled();
});

test('without a store its page is empty and asks for nothing; an unknown one is told', async () => {
  await openPage('zelstore_detail');
  await see('暂无内容');
  expect(await requestsFor('zelstore_web.detail')).toEqual([]);
  goTo(page('青禾小院'));
  await see('记录不存在');
  await tap('确定');
});

test('a merchant closes the shop for a while, and the directory says so', async () => {
  await openPage('zelstore_storecenter');
  await see(/到期，请及时联系平台续约$/);
  await beside('人均消费', '258');
  await tap('暂停营业');
  await see('辛苦了，请好好休息一下吧~');
  await nextReply({ of: 'zelstore_web.change_state', drop: true });
  await nextReply({ of: 'zelstore_store_admin.get_store_info', held: true });
  await tap('开始营业');
  await see('网络异常，请稍后重试');
  await repliesAsUsual();
  goTo('zelstore_list');
  // The request to reopen was dropped, so the earlier 暂停营业 still holds.
  await beside('青白瓷坊', '休息中');
});

test('the store centre is for merchants only; a load that failed blames nobody', async () => {
  await openPage('center', '王思远');
  // Until a reply arrives it is unknown whether the member is a merchant, so a retry must be
  // offered before any refusal.
  await nextReply({ of: 'zelstore_store_admin.get_store_info', drop: true });
  goTo('zelstore_storecenter');
  await tap('加载失败，点击重试');
  await see('仅限商家查看该页面');
  await tap('确定');
  await gone(/营业$/);
});

test('the centre leads a merchant to the store and others to the application, and signs out', async () => {
  await openPage('zelstore_center', '王思远');
  await see('商家入驻');
  await openPage('zelstore_center');
  await tap('商家中心');
  await see('我的工具');
  await tap('返回', -1);
  await tap('退出登录');
  await see('密码登录');
  await tap('返回', -1);
  await see('登录查看更多内容');
  await gone('退出登录');
  await tap('我的收藏');
  await see('密码登录');
});

test('a member whose record was lost on the way is no visitor', async () => {
  await openPage('center');
  await nextReply({ of: 'zeluser_member_web.get_create_member', drop: true });
  goTo('zelstore_center');
  await tap('加载失败，点击重试');
  await see('退出登录');
  await gone(/重试|立即登录/);
});

test('a visitor who marks a store signs in first', async () => {
  await openPage(page('青白瓷坊'), null);
  await tap('收藏');
  await see('密码登录');
});
