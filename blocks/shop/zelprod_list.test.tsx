/*
 * Follows the product list through typing, categories, sorting, links and picture search, then
 * tries lost categories on two pages and renewed ones on the distributors' list. Most checks read
 * the recorded requests, since the screen alone cannot show how often or with which filters the
 * server was asked.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import type { ListQuery } from '@/records/reply';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');

const lists = async () =>
  (await requestsFor('zelprod_product_web.list')).map(({ kwargs }) => kwargs as ListQuery);
const lastList = async () => (await lists()).at(-1)!;

test('the list follows what was typed once, after the last letter', async () => {
  await openPage('zelprod_list');
  await tap('文创礼品');
  await see('建窑油滴天目茶盏');
  // Counted before typing, so that the slice below holds only what the typing caused.
  const shown = (await lists()).length;
  for (const text of ['茶', '茶盏', '天目茶盏']) await type('搜索分类下的商品', text);
  await gone('紫砂西施壶');
  await see('建窑油滴天目茶盏');
  // `toMatchObject` holds arrays to the same length: a request for '茶' or '茶盏' on the way would
  // fail this as well.
  expect((await lists()).slice(shown)).toMatchObject([{ filters: { data__name__icontains: '天目茶盏' } }]);
  await type('搜索分类下的商品', '');
  await see('紫砂西施壶');
  // An emptied field has to take the filter away altogether.
  expect((await lastList()).filters).not.toHaveProperty('data__name__icontains');
});

test('category, child and order narrow and sort the list, each from its first page', async () => {
  await openPage('zelprod_list');
  await tap('文创礼品');
  await tap('文房雅物');
  await see('徽墨歙砚文房四宝套装');
  await gone('紫砂西施壶');
  // Remembered to prove further down that another main category also replaces the child chosen
  // here.
  const child = (await lastList()).filters!.data__category_uuid;
  await tap('非遗手作');
  await see('双面绣台屏《荷塘清趣》');
  await tap('低价优先');
  await see('苏绣入门材料包');
  const { filters, ...query } = await lastList();
  expect(query).toEqual({ limit: 16, offset: 0, order_by: ['data__price__int', '-id'] });
  expect(filters!.data__category_uuid).not.toBe(child);
  await tap('节令限定');
  await see('暂无数据');
});

test('a link chooses its category once; what the member chooses afterwards stays', async () => {
  await openPage('zelprod_list');
  await tap('图书画册');
  await see('《中国传统色》');
  // Built from the uuid that the page itself sent, so the link is sure to name the books category.
  const books = `zelprod_list?category_uuid=${(await lastList()).filters!.data__category_uuid as string}`;
  const openReport = async () => {
    await tap('版权服务');
    await tap('原创性检索报告');
    await see('立即购买');
  };
  await openReport();
  goTo(books);
  await see('《中国传统色》');
  await openReport();
  // Going back shows the list again, but the link has done its work: the category chosen by hand
  // must stay. Following the link anew, below, chooses the books again.
  await tap('返回');
  await gone('立即购买');
  await see('原创性检索报告');
  await openReport();
  goTo(books);
  await see('《中国传统色》');
  expect(await requestsFor('zelprod_category_admin.get_category_tree')).toHaveLength(3);
});

test('a picture finds products like it, where the shop offers that', async () => {
  albumHolds('1.png');
  await openPage('zelprod_list');
  await tap('图片搜索');
  await see('找相似');
  // Prepared before the return, since the list asks for its config on every showing; the camera
  // has to vanish with the new answer.
  await nextReply({ of: 'zelprod_config.get', result: { data: { is_search_image: false } } });
  await tap('返回');
  await gone('图片搜索');
});

test('a picture that is stored late takes nobody away from another page', async () => {
  albumHolds('1.png');
  await openPage('zelprod_list');
  await see('图片搜索');
  await nextReply({ of: 'upload/qiniu', delay: 1000 });
  await tap('图片搜索');
  // Leaves only once the upload is under way, otherwise there would be no late result to test.
  await waitFor(async () => expect(await requestsFor('upload/qiniu')).toHaveLength(1));
  goTo('zelstore_list');
  await see('听雨茶馆');
  // Outlasts the upload's delay of 1000 ms, so a jump to the results would have happened by now.
  await wait(1500);
  expect(screen.queryByText('找相似')).toBeNull();
});

test.each(['zelprod_list', 'zelprod_search'])(
  'categories that were lost can be asked for again: %s',
  async (page) => {
    await openPage('about');
    // Set on a page before the one under test, so that the lost reply is the answer to its first
    // request for categories.
    await nextReply({ of: 'zelprod_category_admin.get_category_tree', drop: true });
    goTo(page);
    await tap('加载失败，点击重试');
    await see('版权服务');
  },
);

test('distributors find new categories when they come back', async () => {
  await openPage('zelprod_psplist');
  await see('版权服务');
  goTo('about');
  await see('检查更新');
  const objects = [{ uuid: 'new', data: { name: '新春好礼' } }];
  // The new answer waits for the return, which must ask for the categories again instead of
  // keeping the old ones.
  await nextReply({ of: 'zelprod_category_admin.get_category_tree', result: { objects } });
  await tap('返回', -1);
  await see('新春好礼');
});
