import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

test('from the home page a member searches, and the word stands in the history', async () => {
  await openPage('zelprod_home');
  await tap('搜索关键词');
  await type('搜索产品', '　');
  await tap('搜索');
  await type('搜索产品', ' 茶 ');
  await tap('搜索');
  await see(/款商品/);
  await see('建窑油滴天目茶盏');
  await tap('取消');
  await see('搜索历史');
  await tap('搜索');
  await see(/款商品/);
  await tap('取消');
  await tap('茶');
  await see(/款商品/);
  // The results have taken the place of the search.
  await tap('取消');
  await gone('搜索历史');
  await see('积分商城');
  const searches = await requestsFor('zelprod_product_web.list');
  // Three searches: the typed word, the button pressed again, and the entry in the history. Each
  // sends '茶' although ' 茶 ' was typed, so the blanks around it must go. The slice leaves out what
  // the home page loaded before.
  expect(searches.slice(-3)).toMatchObject(
    Array.from({ length: 3 }, () => ({ kwargs: { filters: { data__name__icontains: '茶' } } })),
  );

  goTo('zelprod_search');
  await tap('全部删除');
  await tap('取消');
  await see('茶');
  await tap('全部删除');
  await tap('确定删除');
  await gone('搜索历史');
  goTo('zelprod_search');
  await see('常用分类');
  await gone('搜索历史');
});

test('a category of the search opens the tab on it; afterwards the member chooses', async () => {
  await openPage('zelprod_search');
  await tap('图书画册');
  await see('《中国传统色》');
  await tap('版权服务');
  await see('原创性检索报告');
  await tap('我的');
  await tap('服务');
  await see('原创性检索报告');
  await gone('《中国传统色》');
});

test('what the shop home loads it loads once, and what is not there yet says so', async () => {
  await openPage('center');
  // Set before the page opens, so that its first product request is the one that gets lost and the
  // retry text has to appear.
  await nextReply({ of: 'zelprod_product_web.list', drop: true });
  goTo('zelprod_home');
  await tap('加载失败，点击重试');
  await tap('积分商城');
  await see('暂未开放');
  const before = (await requestsFor('zelprod_product_web.list')).length;
  await tap('建窑油滴天目茶盏');
  await see('加入购物车');
  await tap('返回', -1);
  await gone('加入购物车');
  expect(await requestsFor('zelprod_product_web.list')).toHaveLength(before);
});
