/*
 * Follows favourites from marking to removal, opens them with and without a link, and sends a
 * visitor to sign in.
 */
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('what is marked stands among the favourites, and opens from there', async () => {
  await openPage('zelprod_searchresult?query=团扇');
  await tap('苏绣团扇');
  await tap('收藏');
  await see('收藏成功');
  goTo('zelstar_list');
  await tap('苏绣团扇', -1);
  await see('技能值要求');
  await tap('已收藏');
  await see('已取消收藏');
  // Coming back shows the list again, and the reload must drop what was unmarked meanwhile.
  await tap('返回', -1);
  await see('紫砂西施壶');
  await gone('苏绣团扇');
});

test('a favourite whose store is gone shows its own name; one without a link says so', async () => {
  await openPage('zelstar_list');
  await tap('店铺');
  await see('青禾小院');
  await gone('紫砂西施壶');
  // Refuses the tabs request that coming back from the store sets off; the tabs already shown have
  // to survive it.
  await nextReply({ of: 'zelstar_star_web.list_tabs', result: { status: 'error' } });
  await tap('绣娘工坊');
  await see('商家简介');
  await tap('返回', -1);
  await gone('商家简介');
  await tap('纸间书房');
  await see('此收藏不可访问');
  await see('商品');
});

test('a visitor signs in first', async () => {
  await openPage('zelstar_list', null);
  await see('密码登录');
});
