import { sampleUuid } from '@/dev-server/record-store';
import { followAppSwitches } from '@/testing/app-state';
import { beside, gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

// Jest lifts this above the imports, so the pages under test get the web variant of the module as
// well.
jest.mock('@/platform/wechat', () => jest.requireActual('@/platform/wechat.web'));

test('a recharge is paid, and the ledger says so', async () => {
  await openPage('center');
  await tap('余额流水');
  await see('1286.5');
  await tap('余额充值');
  await see('赠送10元');
  await tap('立即充值');
  await see('是否确定充值 100 元(赠送 10 元)？');
  await tap('确定');
  await see('订单提交成功');
  await tap('微信支付');
  await tap('立即支付');
  await tap('确认支付');
  await see('微信支付成功');
  await tap('确定');
  await see('已完成');
  await tap('返回', -1);
  // 1286.5 before, plus 100 paid and 10 given, makes 1396.5.
  await see('1396.5');
  await beside('充值100元，赠送10元', '+¥ 110.00');
});

test('the chosen sum stays after a look elsewhere, and is ordered', async () => {
  const lookElsewhere = followAppSwitches();
  await openPage('zelcharge_charge');
  await tap('50元');
  await lookElsewhere();
  // One request from opening the page and one from coming back, so the choice is shown to outlive
  // a real reload of the products.
  expect(await requestsFor('zelcharge_product_web.list')).toHaveLength(2);
  await beside('50元', '当前选择');
  await tap('立即充值');
  await see('是否确定充值 50 元？');
  await tap('确定');
  await see('选择支付方式');
  expect(await requestsFor('zelcharge_user.submit_charge')).toMatchObject([
    { kwargs: { charge_product_uuid: sampleUuid('zelcharge_product', '50元') } },
  ]);
});

test('a recharge without an answer is told so, and the next tap orders it', async () => {
  await openPage('zelcharge_charge');
  await nextReply({ of: 'zelcharge_user.submit_charge', drop: true });
  await tap('立即充值');
  await tap('确定');
  await see('网络异常，请稍后重试');
  // This tap has to get through: a guard still held after the lost reply would swallow it.
  await tap('立即充值');
  await tap('确定');
  await see('选择支付方式');
});

const order = (name: string) => `zelcharge_orderdetail?uuid=${sampleUuid('zelorder_order', name)}`;

test('an unpaid recharge is cancelled', async () => {
  await openPage(order('充值'));
  await see('还剩');
  await tap('取消订单');
  await tap('确定');
  await see('订单取消成功！');
  await tap('确定');
  await gone('取消订单');
  await gone('立即付款');
  await see('返回');
});

test('the page of a recharge offers what its state allows', async () => {
  await openPage(order('过期充值'));
  await see('立即付款');
  await gone('还剩');
  goTo(order('充值送书签'));
  await see('确认收货');
  await see('自动确认时间');
  await gone('商品总价');
  await tap('订单编号');
  await see('复制失败');
  goTo(order('分批充值'));
  await tap('分批付款');
  await see('分批支付');
});
