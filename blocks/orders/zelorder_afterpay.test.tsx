/*
 * Follows the page after payment through two failed loads and one that succeeds, leaving it and
 * returning in between.
 */
import { screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('a failed load is told once; each return to the page loads anew', async () => {
  await openPage('zeladdress_list');
  const failed = { of: 'zelorder_order.get_payment_data', result: { status: 'error' } };
  // The first show and the first return fail, and only the first is told. The second return gets
  // the order.
  await nextReply({ ...failed, times: 2 });
  const leaveAndReturn = async () => {
    goTo('zeladdress_edit');
    await see('新建收货地址');
    await tap('返回', -1);
    await gone('新建收货地址');
  };
  goTo(`zelorder_afterpay?order_uuid=${sampleUuid('zelorder_order', '台屏')}`);
  await see('订单加载错误');
  await tap('确定');
  await leaveAndReturn();
  await leaveAndReturn();
  await see('已发货');
  expect(screen.queryByText(/如已支付/)).toBeNull();
  await gone('订单加载错误');
  await tap('去首页');
  await gone('支付结果');
});
