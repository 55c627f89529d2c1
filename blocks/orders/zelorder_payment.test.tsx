/*
 * Plays a member at the cashier: pages are opened, tapped and read as on a phone, while nextReply
 * decides how the server answers one operation. A reply is arranged before the step that asks for
 * it, so its place in a test matters. The cashier reads the order on opening and again when the
 * pay button is pressed, which is why some replies are arranged for two reads. What was sent is
 * counted at the end with requestsFor, because the screen alone cannot show that money was asked
 * for once or not at all.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { serverNow } from '@/blocks/shared/values/server-time';
import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { reloadTopPage } from '@/frame/page-life';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

// The web modules take the place of the native ones, so the WeChat and Alipay tests can answer a
// payment by tapping text on the screen.
jest.mock('@/platform/wechat', () => jest.requireActual('@/platform/wechat.web'));
jest.mock('@/platform/alipay', () => jest.requireActual('@/platform/alipay.web'));

const cashier = (order: string) => `zelorder_payment?order_uuid=${sampleUuid('zelorder_order', order)}`;
const BOOKMARKS = cashier('书签');
/** A voucher of a bank transfer was handed in for it. */
const GIFTS = cashier('礼品');
const PAID = cashier('方巾');
const RECHARGE = cashier('充值');

const PAYMENT_DATA = 'zelorder_order.get_payment_data';
const MONEY_PAY = 'zelorder_user.submit_money_pay';
const CHANNELS = 'zelorder_payment.list';

/** An order of goods, as far as the cashier reads it. */
const goodsOrder = (data?: { pay_end_date?: string; price?: number }) => ({
  uuid: sampleUuid('zelorder_order', '书签'),
  data: { state: 'topay', price: 100, type: 'zelprod', bank_data: {}, pay_end_date: '', ...data },
});

/**
 * Stops right after the confirmation and leaves the outcome to the caller, so a reply for
 * MONEY_PAY has to be arranged before this runs.
 */
async function payByBalance() {
  await tap('余额支付');
  await tap('立即支付');
  await see('你确定使用余额支付此订单？');
  await tap('确定');
}

test('two quick taps pay once', async () => {
  await openPage(BOOKMARKS);
  await tap('余额支付');
  // Set only after the page has loaded, so the delay falls on the read that the pay button starts
  // and the second press lands inside it.
  await nextReply({ of: PAYMENT_DATA, delay: 300 });
  const button = screen.getByText('立即支付');
  fireEvent.press(button);
  fireEvent.press(button);
  await see('你确定使用余额支付此订单？');
  fireEvent.press(button);
  await tap('确定');
  await see('付款成功，点击确定查看订单详情');
  fireEvent.press(button);
  await tap('确定');
  await see('订单编号');
  expect(await requestsFor(MONEY_PAY)).toHaveLength(1);
  // One read for the opening and one for the first press: the other three presses of the button
  // asked for nothing.
  expect(await requestsFor(PAYMENT_DATA)).toHaveLength(2);
});

test('a payment whose reply got lost is not made again', async () => {
  await openPage(BOOKMARKS);
  // Only the reply is lost. The server has taken the payment, so the second try reads a paid order
  // and stops before MONEY_PAY.
  await nextReply({ of: MONEY_PAY, drop: 'reply' });
  await payByBalance();
  await gone('加载中...');
  await tap('立即支付');
  await see('订单无需支付');
  await see('订单编号');
  expect(await requestsFor(MONEY_PAY)).toHaveLength(1);
});

test('whoever goes back while the payment runs sees the order turn to paid', async () => {
  await openPage('zelorder_orderlist?state=topay');
  await tap('山水鎏金黄铜书签');
  await tap('立即付款');
  await nextReply({ of: MONEY_PAY, held: true });
  await payByBalance();
  await tap('返回', -1);
  await gone('选择支付方式');
  // The payment is still held here, so the list shows the order as unpaid; after the release it
  // has to change without a tap.
  await see('立即付款');
  await repliesAsUsual();
  await gone('立即付款');
  await see('待发货');
});

test('a refused payment is told, and can be tried again', async () => {
  await openPage(BOOKMARKS);
  // Holds for one request, so the second payByBalance gets the usual answer.
  await nextReply({ of: MONEY_PAY, result: { status: 'error' } });
  await payByBalance();
  await see('支付失败');
  await tap('确定');
  await payByBalance();
  await see('付款成功，点击确定查看订单详情');
  await tap('确定');
});

describe('the last half minute before the deadline', () => {
  afterEach(() => jest.restoreAllMocks());

  test.each([
    [30_000, '你确定使用余额支付此订单？'],
    [29_999, '订单即将超时自动取消，请重新下单'],
  ])('%i ms', async (left, answer) => {
    const now = Date.now();
    // The clock stands still, or the time spent on opening the page would eat into the 30 000 ms
    // and turn the first case into the second.
    jest.spyOn(Date, 'now').mockReturnValue(now);
    // The Z makes the parse read the server's time as UTC; toISOString adds one again, and slice
    // cuts it off to get back to the form without a zone.
    const deadline = new Date(Date.parse(`${serverNow()}Z`) + left).toISOString().slice(0, -1);
    await openPage('center');
    // Arranged from another page, so that the cashier's first read gets it too; the second is for
    // the pay button.
    await nextReply({
      of: PAYMENT_DATA,
      times: 2,
      result: { object: goodsOrder({ pay_end_date: deadline }) },
    });
    goTo(BOOKMARKS);
    await tap('余额支付');
    await tap('立即支付');
    await see(answer);
    await tap(left < 30_000 ? '确定' : '取消');
    if (left < 30_000) await gone('选择支付方式');
    else await see('选择支付方式');
    // Zero in both cases: with 30 000 ms left the question is cancelled, with 29 999 it never
    // comes.
    expect(await requestsFor(MONEY_PAY)).toHaveLength(0);
  });
});

test('a bank transfer needs a remark, and keeps the voucher of the last time', async () => {
  await openPage(GIFTS);
  await see('请转账至以下账号并上传付款凭证');
  await type('请输入付款备注', '');
  await tap('立即支付');
  await tap('确定');
  await type('请输入付款备注', '青禾文化');
  await tap('立即支付');
  await see('付款凭证提交成功，等待审核后生效，可以继续修改');
  await tap('确定');
  await see('订单编号');
  // toMatchObject also compares the length of the array, so the try without a remark sent nothing.
  // No picture was picked in this test: the voucher came with the order.
  expect(await requestsFor('zelorder_user.submit_bank_data')).toMatchObject([
    { kwargs: { bank_remark: '青禾文化', bank_images: [{ name: '转账凭证.png' }] } },
  ]);
});

test('the order decides on the ways to pay, also when it comes after them', async () => {
  await openPage('center');
  await nextReply({ of: PAYMENT_DATA, drop: true });
  goTo(RECHARGE);
  await tap('加载失败，点击重试');
  await see('支付宝');
  for (const way of ['余额支付', '银行转账', '货到付款']) expect(screen.queryByText(way)).toBeNull();

  // The same order of arrival for a bank transfer: its box must open without a tap on a way to
  // pay.
  await nextReply({ of: PAYMENT_DATA, drop: true });
  goTo(GIFTS);
  await tap('加载失败，点击重试');
  await see('请转账至以下账号并上传付款凭证');
});

test('on a slow line the choice stays, and the last one counts', async () => {
  await openPage('center');
  for (const delay of [300, 1000]) await nextReply({ of: CHANNELS, delay });
  goTo(BOOKMARKS);
  // The first request has to be out before the reload, or the delays of 300 and 1000 ms would not
  // meet the loads they are meant for.
  await waitFor(async () => expect(await requestsFor(CHANNELS)).toHaveLength(1));
  act(reloadTopPage);
  await tap('银行转账');
  await act(() => wait(1000));
  await see('请转账至以下账号并上传付款凭证');

  // The pay button is pressed with the bank transfer ticked, and the choice changes while the
  // order is still being read. The question that follows is the one for the balance.
  await nextReply({ of: PAYMENT_DATA, held: true });
  await tap('立即支付');
  await tap('余额支付');
  await repliesAsUsual();
  await see('你确定使用余额支付此订单？');
  await tap('取消');
});

test('no order is paid in a way that it does not allow', async () => {
  await openPage('center');
  // Covers the first read only. The pay button reads the real recharge order, which does not allow
  // the balance.
  await nextReply({ of: PAYMENT_DATA, result: { object: goodsOrder() } });
  goTo(RECHARGE);
  await tap('余额支付');
  await tap('立即支付');
  await see('请选择支付方式');
  await tap('确定');
  expect(await requestsFor(MONEY_PAY)).toHaveLength(0);
});

test('a price that the shop has changed is seen before it is paid', async () => {
  await openPage(BOOKMARKS);
  await tap('余额支付');
  // Both presses read 9900 fen. The first finds a price other than the one on screen and only
  // shows ¥ 99.00; the second finds it unchanged and asks.
  await nextReply({ of: PAYMENT_DATA, times: 2, result: { object: goodsOrder({ price: 9900 }) } });
  await tap('立即支付');
  await see('¥ 99.00');
  expect(screen.queryByText('你确定使用余额支付此订单？')).toBeNull();
  await tap('立即支付');
  await see('你确定使用余额支付此订单？');
  await tap('取消');
});

test('ways to pay that got lost come with the next show', async () => {
  await openPage('center');
  await nextReply({ of: CHANNELS, drop: 'reply' });
  goTo(BOOKMARKS);
  await see('加载失败，点击重试');
  goTo('zeladdress_edit');
  await see('新建收货地址');
  await tap('返回', -1);
  await see('余额支付');
});

test('an order that is paid leads on to its page', async () => {
  await openPage(PAID);
  await see('订单无需支付');
  await see('订单编号');
});

test('an order that costs nothing leads on to its page, also after a look elsewhere while it loads', async () => {
  await openPage('center');
  await nextReply({ of: PAYMENT_DATA, every: 1, delay: 500, result: { object: goodsOrder({ price: 0 }) } });
  goTo(BOOKMARKS);
  goTo('zeladdress_edit');
  await see('新建收货地址');
  // 700 ms outlast the delay of 500, so the order arrives while the address page is on top and the
  // notice has to wait for the return.
  await act(() => wait(700));
  await tap('返回', -1);
  await see('0元订单无需支付，点击确定查看订单详情');
  expect(screen.queryByText('立即支付')).toBeNull();
  await tap('确定');
  await see('订单编号');
});

test('WeChat: a refused payment is tried again; the result turns to paid by itself', async () => {
  await openPage(BOOKMARKS);
  await tap('微信支付');
  await tap('立即支付');
  await tap('取消支付');
  await see('微信支付失败: 用户取消(-2)');
  await tap('确定');
  await tap('立即支付', -1);
  await tap('确认支付');
  await see('微信支付成功');
  // On a busy machine it might be paid by now.
  await nextReply({ of: PAYMENT_DATA, result: { object: goodsOrder() } });
  await tap('确定');
  await see('如已支付请等待页面刷新');
  await see('正在确认支付结果');
  await see('支付成功');
  await gone('如果已支付请等待页面自动更新');
});

test('Alipay is told to the server first', async () => {
  await openPage(BOOKMARKS);
  await tap('支付宝');
  await tap('立即支付');
  await tap('支付失败');
  await see('操作失败，请重新支付');
  await tap('确定');
  expect(await requestsFor('zelorder_payment.update_return_url')).toMatchObject([
    { kwargs: { channel: 'ALIPAY_APP', return_url: '/', paymethod_code: 'ALIPAY' } },
  ]);
});
