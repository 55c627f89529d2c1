/*
 * Tests the order list when replies are lost and when the user leaves it and returns. A lost later
 * page is asked for again with a tap, a lost first page of another tab by pulling the list down.
 * In between, an order is opened and closed, and must then stand where it stood.
 */
import { takePhone } from '@/journeys/phone';

const phone = takePhone();
const ORDERS = 'zelorder_user.list';
const LOST = { http_status: 502, text: '' } as const;

async function scroll(distance: number) {
  await phone.page.mouse.move(180, 500);
  await phone.page.mouse.wheel(0, distance);
  await phone.page.waitForTimeout(300);
}

async function pull() {
  const { mouse } = phone.page;
  await mouse.move(180, 300);
  await mouse.down();
  await mouse.move(180, 500, { steps: 10 });
  await mouse.up();
}

it('asks again for a lost page, keeps its place on a return, and shows the rows of the newest choice only', async () => {
  await phone.open('/app_kelvora-zelorder_orderlist');
  await phone.tap('同意并继续');
  await phone.signIn();
  await phone.see('订单编号');
  // The first rows are already in, so the loss falls on the page that scrolling asks for.
  await phone.forceReply({ of: ORDERS, ...LOST });
  for (let screen = 0; screen < 3; screen++) await scroll(800);
  await phone.tap('加载失败，点击重试');
  for (let screen = 0; screen < 2; screen++) await scroll(800);
  // More rows may still come, so it is found by its own number.
  const number = await phone.page
    .getByText(/^订单编号/)
    .last()
    .innerText();
  const order = phone.page.getByText(number);
  await order.scrollIntoViewIfNeeded();
  // Measured after the last scrolling and before the tap, as the comparison below allows no shift
  // at all.
  const place = await order.boundingBox();
  await order.tap();
  await phone.page.waitForURL(/orderdetail/);
  await phone.page.getByLabel('返回').last().tap();
  await phone.see('订单列表');
  await phone.page.waitForTimeout(500);
  expect(await order.boundingBox()).toEqual(place);

  // This loss must be set before the tab is tapped, since the tap sends the request.
  await phone.forceReply({ of: ORDERS, ...LOST });
  await phone.page.getByRole('tab', { name: '已完成' }).tap();
  await phone.see('加载失败，点击重试');
  await phone.screenshot('list-failed');
  await pull();
  await phone.see('订单编号');
  await phone.screenshot('list');
  // Only the tab still speaks of payments.
  expect(await phone.page.getByText('待付款', { exact: true }).count()).toBe(1);
});
