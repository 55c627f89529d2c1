/*
 * Drives the cart page by taps and typing against a simulated server, and checks both what is seen
 * and which requests have arrived. A special reply is set up with nextReply before the tap that it
 * is meant for. The sums rest on one sample cart: it opens at 1000.20, one more 建窑油滴天目茶盏 adds 268,
 * and the three 景泰蓝胸针 make up 408.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { beside, gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor, signIn } from '@/testing/stand-in';

const CUP = '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）';
const QUANTITY = 'zelprod_cart.update_quantity';

const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);
const quantities = async () =>
  (await sentTo(QUANTITY)).map((kwargs) => (kwargs as { quantity: number }).quantity);

test('each tap on a quantity counts, however slow the server is', async () => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: QUANTITY, times: 2, delay: 500 });
  const more = await beside('建窑油滴天目茶盏', '增加');
  // Neither press waits for a reply, so the second has to count on from the 2 that the first has
  // already put on show; otherwise 2 would be sent twice.
  fireEvent.press(more);
  fireEvent.press(more);
  // 1000.20 + 2 × 268 = 1536.20. The sum comes from the one reload that follows the last change.
  await see('¥ 1536.20');
  expect(await quantities()).toEqual([2, 3]);
});

test('there is neither more than the stock nor less than one', async () => {
  await openPage('zelprod_cart');
  await see('仅剩3件');
  // Three are in the cart and three in stock: the tap wants 4, which is cut to 3, and that 3 is
  // still sent.
  await tap('增加', '景泰蓝胸针');
  await see('库存不足');
  await waitFor(async () => expect(await quantities()).toEqual([3]));
  // As numbers these are 0, 0 and NaN. None is above zero, so each is kept as unfinished text and
  // not sent; leaving the field brings back the 3 that the next round looks for.
  for (const typed of ['', '0', '-']) {
    fireEvent.changeText(screen.getByDisplayValue('3'), typed);
    fireEvent(screen.getByDisplayValue(typed), 'blur');
    await see('数量不能为空');
    await tap('确定');
  }
  expect(await quantities()).toEqual([3]);
});

test('the field of a quantity may be empty while another one is typed, but not at the checkout', async () => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  const field = await waitFor(() => screen.getAllByDisplayValue('2')[0]!);
  fireEvent.changeText(field, '');
  // This change reloads the cart while the field is empty, and the reload must not fill it.
  await tap('全选');
  await gone('¥ 1000.20');
  expect(field).toHaveDisplayValue('');
  fireEvent.changeText(field, '3');
  await waitFor(async () => expect(await quantities()).toEqual([3]));

  // No blur is fired here, so it is the tap on the checkout itself that has to find the empty
  // field.
  fireEvent.changeText(field, '');
  await tap('去结算');
  await see('数量不能为空');
  await tap('确定');
  fireEvent.changeText(field, '1');
  await tap('去结算');
  await see('合计：');
  expect(await quantities()).toEqual([3, 1]);
});

test('the checkout waits for changes that are made after the tap on it, too', async () => {
  const SELECT = 'zelprod_cart.update_selected';
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: SELECT, delay: 500 });
  // The refusal comes after the first change has been saved, so a checkout that waited for that
  // one alone would have opened.
  await nextReply({ of: SELECT, delay: 1000, result: { status: 'error' } });
  const ticks = screen.getAllByLabelText('取消选择');
  fireEvent.press(ticks[0]!);
  fireEvent.press(screen.getByText('去结算'));
  // The checkout has been tapped by now and is held up by the first change; only then is the
  // second tick pressed.
  await waitFor(async () => expect(await sentTo(SELECT)).toHaveLength(1));
  fireEvent.press(ticks[1]!);
  await see('保存错误');
  expect(await sentTo('zelprod_order.get_checkout_data')).toEqual([]);
});

test('what is ticked goes to the checkout, and nothing cannot', async () => {
  await openPage('zelprod_cart');
  // One row is not ticked at first, so this tap ticks all of them and only the next one unticks
  // them.
  await tap('全选');
  await gone('¥ 1000.20');
  await tap('全选');
  await see('¥ 0.00');
  await tap('去结算');
  await see('至少选择一件商品才能结算');
  await tap('确定');
  await tap('选择', '景泰蓝胸针');
  await see('¥ 408.00');
  await tap('去结算');
  await see('提交订单');
  await see('x3');
  await gone(CUP);
});

test('a product is deleted only after a yes, and then needs no quantity', async () => {
  await openPage('zelprod_cart');
  await see(CUP);
  // Leaves a quantity unfinished, which would stop the checkout at the end if the delete did not
  // clear it.
  fireEvent.changeText(screen.getAllByDisplayValue('2')[0]!, '');
  await tap('删除');
  await see('是否确认删除？');
  await tap('取消');
  await see(CUP);
  await tap('删除');
  await tap('确定');
  await gone(CUP);
  // One request for two taps on delete: the one that was answered with no has sent nothing.
  expect(await sentTo('zelprod_cart.delete')).toHaveLength(1);
  await tap('去结算');
  await see('合计：');
});

test('the checkout stays closed after a change that was not saved, until the member has seen the cart', async () => {
  /** Both taps come before any reply. */
  const untickAndSettle = async (name: string) => {
    const tick = await beside(name, '取消选择');
    fireEvent.press(tick);
    fireEvent.press(screen.getByText('去结算'));
  };
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: 'zelprod_cart.update_selected', result: { status: 'error' } });
  await untickAndSettle(CUP);
  await see('保存错误');
  await tap('确定');
  // The first tap on the checkout has to be over before the next one can count.
  await gone('加载中...');

  // The server takes this change and only its reply is lost. The reload therefore shows 1000.20 −
  // 408 = 592.20, yet the change counts as failed and the checkout stays closed.
  await nextReply({ of: 'zelprod_cart.update_selected', drop: 'reply' });
  await untickAndSettle('景泰蓝胸针');
  await see('网络异常，请稍后重试');
  await see('¥ 592.20');
  await gone('加载中...');
  expect(await sentTo('zelprod_order.get_checkout_data')).toEqual([]);
  // Failures are counted from the tap on, so the earlier ones do not hold this tap back.
  await tap('去结算');
  await see('提交订单');
  await see('¥ 592.20');
});

test('the last total stays until the next one has come, and goes when that fails to', async () => {
  const RELOAD = 'zelprod_cart.get_cart_data';
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: RELOAD, delay: 500, drop: true });
  await tap('增加', '建窑油滴天目茶盏');
  // The first read came with the opening of the page; the second is the slow one that will fail.
  await waitFor(async () => expect(await sentTo(RELOAD)).toHaveLength(2));
  await see('¥ 1000.20');
  await see('网络异常，请稍后重试');
  await see('--');
  await gone('¥ 1000.20');
  // The first tap was saved although its reload got lost, so this one goes from 2 to 3.
  await tap('增加', '建窑油滴天目茶盏');
  await see('¥ 1536.20');
});

test('a refused change is told and taken back', async () => {
  await openPage('zelprod_cart');
  await nextReply({ of: QUANTITY, result: { status: 'error' } });
  await tap('增加');
  await see('保存错误');
  await waitFor(() => expect(screen.getByDisplayValue('2')).toBeOnTheScreen());
});

test('a change that never reached the server is taken back, also when nothing can be loaded', async () => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: QUANTITY, drop: true });
  // With the reload lost too, the old quantity can come only from the cart that the store last had
  // confirmed.
  await nextReply({ of: 'zelprod_cart.get_cart_data', drop: true });
  await tap('增加');
  await waitFor(() => expect(screen.getByDisplayValue('3')).toBeOnTheScreen());
  await see('网络异常，请稍后重试');
  await waitFor(() => expect(screen.getByDisplayValue('2')).toBeOnTheScreen());
});

test('the checkout waits for a change that is on its way', async () => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: QUANTITY, delay: 500 });
  await tap('增加', 1);
  await tap('去结算');
  await see('合计：');
  // 1000.20 + 268: the checkout has read its sum after the change was saved.
  await see('¥ 1268.20');
});

test('a visitor signs in first', async () => {
  await openPage('zelprod_cart', null);
  await tap('点击登录');
  await see('密码登录');
});

test('the next member never sees the cart of the last', async () => {
  await openPage('zelprod_cart');
  await see(CUP);
  goTo('zelprod_checkout');
  await see('提交订单');
  await signIn('13800000002');
  // With no new cart to cover it, the old one would still be on show if the store had not dropped
  // it on the change of member.
  await nextReply({ of: 'zelprod_cart.get_cart_data', drop: true });
  await tap('返回', -1);
  await tap('加载失败，点击重试');
  await see('购物车空空如也');
});
