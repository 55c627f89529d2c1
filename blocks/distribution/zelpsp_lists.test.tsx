import { screen } from '@testing-library/react-native';

import { beside, gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('commission orders by state, each with its buyer and what has become of the money', async () => {
  await openPage('zelpsp_order');
  await see('下级下单：周子轩');
  await see('下级分销员: 程心的客户下单：江晚');
  await beside('建窑油滴天目茶盏', '佣金预计发放时间:发货后显示');
  await beside('双面绣台屏《荷塘清趣》', '已发放');
  await tap('已关闭');
  await gone('建窑油滴天目茶盏');
  await see('已经到底了');
  await beside('竹丝扣瓷茶具', '已撤销结算');
  // Three numbers in all, so the rows of the former tab were replaced and not added to.
  expect(screen.getAllByText(/^订单编号：/)).toHaveLength(3);
  // Without the people whom it names.
  await nextReply({ of: 'zelpsp_user.get_order_list', bare: true });
  await tap('已发货');
  await see('敦煌藻井真丝方巾');
  expect(screen.queryByText(/下级下单/)).toBeNull();
});

// The refused second level counts 0 while the first keeps its 12; choosing its tab asks again and
// brings the 3.
test('customers of two levels, each counted; one that is refused leaves the other', async () => {
  await openPage('zelpsp_user');
  await see('分销：正常运行');
  await nextReply({ of: 'zelpsp_user.get_child_child_list', result: { status: 'error' } });
  goTo('zelpsp_userb');
  await see('操作错误(action75)');
  await tap('确定');
  await see('一级(12)');
  await tap('二级(0)');
  await see('二级(3)');
  await see('叶知秋');
  await see('已经到底了');
});
