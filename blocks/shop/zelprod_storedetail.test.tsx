/*
 * Follows the store page through its paging, categories and search, through the way in from a
 * product, and through links that lead to no store.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { storeUuid } from '@/dev-server/samples/store';
import type { ListQuery } from '@/records/reply';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

/**
 * Gives the arguments of the product list requests made so far, in order, so that tests can check
 * paging and count requests.
 */
const lists = async () =>
  (await requestsFor('zelprod_product_web.list')).map(({ kwargs }) => kwargs as ListQuery);

test('a store has an order of its own, and a search that follows each letter', async () => {
  await openPage(`zelprod_storedetail?uuid=${storeUuid('墨池考级中心')}`);
  await see('平台物流');
  await see('国画山水十二讲');
  fireEvent(screen.getByText('国画山水十二讲'), 'endReached');
  await see('已经到底了');
  // 17 products: the second page has one.
  expect((await lists()).map(({ offset }) => offset)).toEqual([0, 16]);
  await tap('古琴');
  await see('古琴减字谱识读');
  await gone('国画山水十二讲');
  // The reply for "古" is held back, so it arrives after the one for "古琴水平" and must not replace
  // the newer result.
  await nextReply({ of: 'zelprod_product_web.list', delay: 500 });
  await type('搜索店铺商品', '古');
  await type('搜索店铺商品', '古琴水平');
  await see('古琴水平测试一对一辅导');
  await gone('古琴减字谱识读');
  // Two pages, one category and two typed texts make five.
  expect(await lists()).toHaveLength(5);
  await tap('师资培训');
  await see('暂无数据');
});

test('a product leads to its store, which draws at once, and on to its coupons', async () => {
  await openPage('zelprod_searchresult?query=中国传统色');
  await tap('《中国传统色》');
  await tap('进入店铺');
  await see('商家物流');
  await see('暂停营业');
  await see('《江南园林图录》');
  expect(await requestsFor('zelstore_web.list')).toHaveLength(1);
  await tap('去领券');
  await see('暂无可领取的优惠券');
});

// Without a uuid not even the store is asked for; an unknown uuid costs one store request. Neither
// may go on to the products.
test.each([
  ['without a store', 'zelprod_storedetail', 0],
  ['with one that the server does not know', 'zelprod_storedetail?uuid=1', 1],
])('%s there is nothing to show, and nothing more is asked for', async (_, href, requests) => {
  await openPage(href);
  await see('暂无内容');
  expect(await requestsFor('zelstore_web.list')).toHaveLength(requests);
  expect(await requestsFor('zelprod_product_web.list')).toEqual([]);
});
