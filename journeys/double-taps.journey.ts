/*
 * Checks that a quick second tap on the same spot does nothing of its own. The test goes from the
 * cart to the checkout and on to an unpaid order, taps twice on what opens or closes something,
 * and then looks for the screen that one tap leads to. At the end the server must have received no
 * operation that submits or cancels.
 */
import type { Locator } from 'playwright-core';

import { takePhone } from '@/journeys/phone';

const phone = takePhone();

const lastOf = (found: Locator) => found.filter({ visible: true }).last();
const text = (shown: string) => lastOf(phone.page.getByText(shown, { exact: true }));
const backArrow = () => lastOf(phone.page.getByLabel('返回'));

/** The second tap goes to the same place, whatever is there by then. */
async function tapTwice(target: Locator, pause: number) {
  // A trial waits until the target can be tapped but does not tap it, so the box is measured at
  // rest.
  await target.tap({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const tap = () => phone.page.touchscreen.tap(x + width / 2, y + height / 2);
  const start = Date.now();
  await tap();
  // The time that the first tap took counts towards the pause: 45 ms of 60 leave 15, and a slower
  // tap leaves none.
  await phone.page.waitForTimeout(Math.max(pause - (Date.now() - start), 0));
  await tap();
  // Whatever it has set off shows by now.
  await phone.page.waitForTimeout(1000);
}

// A busy machine may tap later than it was asked to.
jest.retryTimes(2);

it.each([60, 200, 350])('counts one tap when a second one follows after %i ms', async (pause) => {
  await phone.open('/app_kelvora-zelprod_cart');
  await phone.tap('同意并继续');
  await phone.tap('点击登录');
  await phone.signIn();

  await tapTwice(text('去结算'), pause);
  await phone.see('合计：');
  await tapTwice(backArrow(), pause);
  await phone.see('总计：');

  await phone.open('/app_kelvora-zelorder_orderlist?state=topay');
  await phone.tap('山水鎏金黄铜书签');
  await tapTwice(text('取消订单'), pause);
  await phone.see('是否确定取消订单？');
  await tapTwice(text('取消'), pause);
  await tapTwice(text('立即付款'), pause);
  await phone.see('选择支付方式');
  await backArrow().tap();
  await phone.see('立即付款');

  const asked = (await phone.requests()).map(({ operation }) => operation);
  expect(asked.filter((name) => /submit|cancel/.test(name ?? ''))).toEqual([]);
});
