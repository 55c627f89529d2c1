/*
 * Walks through the checkout as a member does, from the cart to the placed order, on the rendered
 * app with sample records behind it. Most tests start with the same opening steps, then bend
 * single replies with `nextReply` (lost, late or replaced) and tap on while the page copes with
 * that. The outcome is read in two places: the texts on the screen, and the arguments of the
 * requests that were sent. Replies have to be bent before the tap that causes the request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { checkoutConfig } from '@/dev-server/samples/cart';
import { reloadTopPage } from '@/frame/page-life';
import { getCurrentPageRoute } from '@/network/analytics';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const TOTALS = 'zelprod_order.get_checkout_data';
const SUBMIT = 'zelprod_order.submit';

/**
 * Keeps the arguments of the requests. `toMatchObject` also compares the length of arrays, so an
 * expected list with one entry proves that a single request went out.
 */
const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);

/** The whole road from the cart, where ¥ 1000.20 of goods are ticked. */
async function openCheckout() {
  await openPage('zelprod_cart');
  await tap('去结算');
  // This name stands in its row only once the ways of sending are loaded and one is chosen, so the
  // tests begin on a settled page.
  await see('普通快递');
}

/**
 * Waits, because the route changes some time after the tap that causes it.
 */
const arriveAt = (page: string) =>
  waitFor(() => expect(getCurrentPageRoute().pageGroupSlug).toBe(`app_kelvora-${page}`));

test('what is chosen on other pages stays chosen, and all of it goes into one order', async () => {
  await openCheckout();
  await tap('林晓');
  await tap('陈静');
  await see('13700010003');
  await tap('选择优惠券');
  await tap('使用', 1);
  await see('-¥ 30.00');
  await tap('选择发票');
  await tap('杭州青禾文化创意有限公司');
  await see('91330106MA2B0ABC1X');
  // Coupon and address are looked for again after the visit to the invoice titles: coming back
  // from one choice must not undo the others.
  await see('-¥ 30.00');
  await see('13700010003');
  await type('请输入留言', '请放门口');

  // The button is looked up once and pressed twice with no wait between, so the second press comes
  // before any answer. One entry in the list below shows that it made no second order.
  const button = screen.getAllByText('提交订单').at(-1)!;
  fireEvent.press(button);
  fireEvent.press(button);
  await see('提交成功');
  await arriveAt('zelorder_payment');
  // Sums are sent in hundredths: ¥ 1000.20 less the coupon's ¥ 30.00 is ¥ 970.20, thus 97020.
  expect(await sentTo(SUBMIT)).toMatchObject([{ totalPrice: 97020, message: '请放门口' }]);
  await tap('返回', -1);
  await arriveAt('zelprod_cart');
});

test('what was chosen shows as it is now: an address edited, an invoice title deleted', async () => {
  await openCheckout();
  await tap('林晓');
  await tap('陈静');
  await see('13700010003');
  // The name now stands on the checkout page itself; tapping it there opens the list of addresses
  // again.
  await tap('陈静');
  await tap('编辑', '陈静');
  await type('填写收货人姓名', '陈静的邻居');
  await tap('保存');
  await see('更新成功');
  await see('选择地址');
  // Goes back without choosing again, so the address chosen earlier has to turn up with its new
  // name.
  await tap('返回', -1);
  await see('陈静的邻居');

  await tap('选择发票');
  await tap('杭州青禾文化创意有限公司');
  // The first tap chose the title and led back; this one presses the invoice row, which now bears
  // the title's name.
  await tap('杭州青禾文化创意有限公司');
  await tap('删除', '杭州青禾文化创意有限公司');
  await tap('确定');
  await see('删除成功');
  await tap('返回', -1);
  await see('选择发票');
  await tap('提交订单', -1);
  await see('提交成功');
  expect(await sentTo(SUBMIT)).toMatchObject([
    { addressbook_uuid: sampleUuid('zeladdress_address', '漕溪北路398号汇智大厦15楼前台代收') },
  ]);
});

test('address and invoice title count as soon as they are chosen, before they have been read again', async () => {
  await openCheckout();
  await tap('选择发票');
  await see('杭州青禾文化创意有限公司');
  // Every reading of the title's details gets lost, so the `receipt_uuid` in the order can only
  // stem from the choice itself.
  await nextReply({ of: 'zelpiao_web.detail', every: 1, drop: true });
  await tap('杭州青禾文化创意有限公司');
  await tap('林晓');
  await see('陈静');
  // The list takes two seconds to come again, which leaves time to send the order before the new
  // address has been read.
  await nextReply({ of: 'zeladdress_address_web.list', delay: 2000 });
  await tap('陈静');
  await gone('选择地址');
  await tap('提交订单', -1);
  await see('提交成功');
  expect(await sentTo(SUBMIT)).toMatchObject([
    {
      addressbook_uuid: sampleUuid('zeladdress_address', '漕溪北路398号汇智大厦15楼前台代收'),
      receipt_uuid: expect.any(String) as string,
    },
  ]);
});

test('points: neither too few nor too many, and they can be taken back', async () => {
  await openCheckout();
  await tap('去使用');
  await see('本单可使用100-1000积分');
  for (const [typed, answer] of [
    ['50', '最少需要使用100积分'],
    ['1001', '最多可使用1000积分'],
  ] as const) {
    await type('请输入积分', typed);
    await tap('确定');
    await see(answer);
    // The sheet stays open beneath the answer and has a 确定 of its own; the last one belongs to the
    // answer.
    await tap('确定', -1);
  }
  await type('请输入积分', '300');
  // The first sum with 300 points gets lost and the member is told. Confirming then still has to
  // work: 300 points take off ¥ 3.00, and 1000.20 - 3.00 = 997.20.
  await nextReply({ of: TOTALS, drop: true });
  await tap('确定');
  await see('网络异常，请稍后重试');
  await tap('确定');
  await see('抵扣3元');
  await see('¥ 997.20');
  await tap('¥ 3.00');
  // An emptied field stands for no points: the row offers them again and the full sum returns.
  await type('请输入积分', '');
  await tap('确定');
  await see('去使用');
  await see('¥ 1000.20');
});

test('points that were typed but not confirmed are not used, also when the member looked elsewhere meanwhile', async () => {
  await openCheckout();
  await tap('去使用');
  await type('请输入积分', '300');
  // Counted before the reload, so that one more request is surely the one that the reload makes.
  const loads = (await sentTo(TOTALS)).length;
  act(reloadTopPage);
  await waitFor(async () => expect(await sentTo(TOTALS)).toHaveLength(loads + 1));
  await gone('加载中...');
  await tap('关闭');
  await see('去使用');
  await see('¥ 1000.20');
});

test('points count that are confirmed while the page is read again', async () => {
  await openCheckout();
  await tap('去使用');
  await type('请输入积分', '300');
  // Both delays keep the reload under way while 确定 is tapped. Its outcome must not wipe out the
  // 300 points.
  await nextReply({ of: 'zeladdress_address_web.get_default', delay: 300 });
  await nextReply({ of: TOTALS, delay: 600 });
  act(reloadTopPage);
  await tap('确定');
  await see('抵扣3元');
  await see('¥ 997.20');
});

test.each([
  ['user', [null, sampleUuid('zelshipment', '普通快递')]],
  ['default', [null]],
])('the sum on show holds the way of sending where buyers choose one: %s', async (mode, ways) => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  // The mode has to be in every reply for the sum; a later one with the usual settings would
  // switch it back. With `user` a second sum follows once a way of sending is known, with
  // `default` the first one is enough.
  const config = { data: { ...checkoutConfig, shipment_merge_mode: mode } };
  await nextReply({ of: TOTALS, every: 1, result: { config } });
  await tap('去结算');
  await see('合计：');
  expect(await sentTo(TOTALS)).toMatchObject(ways.map((shipment_uuid) => ({ shipment_uuid })));
});

test('an address that cannot be served is dropped; without one the cart comes back', async () => {
  const refusal = { status: 'error', message: '不在配送范围', message_data: { type: 'shipment_error' } };
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  await nextReply({ of: TOTALS, every: 1, result: refusal });
  await tap('去结算');
  // Refused twice: first with the address, then without any. Only after the second refusal is
  // there nothing left to drop, and the cart opens.
  for (let times = 0; times < 2; times += 1) {
    await see('不在配送范围');
    await tap('确定');
  }
  await arriveAt('zelprod_cart');
  expect(await sentTo(TOTALS)).toMatchObject([
    { addressbook_uuid: expect.any(String) as string },
    { addressbook_uuid: null },
  ]);
});

test('after an order without an answer the page shows what is left to buy', async () => {
  await openCheckout();
  // This order does not get through, so the goods are still there to buy. Further down `drop:
  // 'reply'` loses just the answer: the order has been placed, and reading the page again finds no
  // goods.
  await nextReply({ of: SUBMIT, drop: true });
  await type('请输入留言', '请放门口');
  await tap('提交订单', -1);
  await see('没有收到回复，请先查看订单');
  await tap('确定');
  await gone('加载中...');
  await type('请输入留言', '请放前台');
  await nextReply({ of: SUBMIT, drop: 'reply' });
  await tap('提交订单', -1);
  await tap('确定');
  await see('请选择商品');
  expect(screen.queryByText('合计：')).toBeNull();
  await arriveAt('zelprod_cart');
  expect(await sentTo(SUBMIT)).toMatchObject([{ message: '请放门口' }, { message: '请放前台' }]);
});

test('an order that took most of the points and got no answer leaves nothing to buy either', async () => {
  await openCheckout();
  await tap('去使用');
  await type('请输入积分', '1000');
  await tap('确定');
  await see('¥ 990.20');
  await gone('加载中...');
  await nextReply({ of: SUBMIT, drop: 'reply' });
  await tap('提交订单', -1);
  await see('没有收到回复，请先查看订单');
  await tap('确定');
  // The points are largely spent by the order that went through, yet the page must end in the cart
  // as it does without points.
  await arriveAt('zelprod_cart');
});

test('points that the member has no more are given up; this is told before anything is ordered', async () => {
  await openCheckout();
  await tap('去使用');
  await type('请输入积分', '1000');
  await tap('确定');
  await see('¥ 990.20');
  const refusal = { status: 'error', message: '积分余额不足', message_data: { type: 'credit_error' } };
  // The refusal comes half a second late, so the order button is tapped while the sum is still
  // awaited. The empty list at the end shows that the order was held back.
  await nextReply({ of: TOTALS, result: refusal, delay: 500 });
  act(reloadTopPage);
  await tap('提交订单', -1);
  await see('积分余额不足');
  await tap('确定');
  await see('¥ 1000.20');
  await gone('加载中...');
  expect(await sentTo(SUBMIT)).toEqual([]);
});

test('an order that is sent right after a choice waits for its sum; when that gets lost, the member reads so', async () => {
  const chooseCoupon = async (which: number) => {
    await see('优惠券');
    // Taps the label of the row, since the text beside it changes with the chosen coupon.
    await tap('优惠券', -1);
    await tap('使用', which);
    await gone('选择优惠券列表');
  };
  await openCheckout();
  await nextReply({ of: TOTALS, drop: true });
  await chooseCoupon(1);
  await see('网络异常，请稍后重试');
  // The sum is a second late and the order is tapped at once. Had it not waited, it would carry
  // 100020 instead of 97020.
  await nextReply({ of: TOTALS, delay: 1000 });
  await chooseCoupon(1);
  await tap('提交订单', -1);
  await see('提交成功');
  expect(await sentTo(SUBMIT)).toMatchObject([{ totalPrice: 97020 }]);
});

test('whoever goes back while the order is placed sees what is left in the cart', async () => {
  await openCheckout();
  await nextReply({ of: SUBMIT, delay: 500 });
  await tap('提交订单', -1);
  // Goes back only when the order is on its way; earlier, there would be no order to come back
  // from.
  await waitFor(async () => expect(await sentTo(SUBMIT)).toHaveLength(1));
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await arriveAt('zelprod_cart');
  await see('苏绣入门材料包');
  await gone('天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）');
});

test('a price that has changed is shown before the order can be sent', async () => {
  await openCheckout();
  await nextReply({ of: SUBMIT, result: { status: 'error', message: '价格有变动，请重新确认' } });
  await tap('提交订单', -1);
  await see('提交失败：价格有变动，请重新确认');
  // The sum that is read after the refusal brings a new freight, which has to be on show before
  // the second attempt.
  const shipment_data = { name: '普通快递', summary: '¥ 8.00', detail: '' };
  await nextReply({ of: TOTALS, result: { shipment_data } });
  await tap('确定');
  await see('¥ 8.00');
  await gone('加载中...');
  await tap('提交订单', -1);
  await see('提交成功');
});

test('an order form has to be filled in; the wanted time outlasts a look at other pages', async () => {
  await openPage('zelprod_searchresult?query=良渚亲子');
  await tap('良渚亲子考古一日营');
  await tap('立即购买');
  await tap('确定');
  await see('其它信息');

  await tap('配送时间', -1);
  // Moves the end from 09:00 to 06:00, which is not later than the start and is refused. With
  // 08:00 the order passes this check, and the coupon page is opened in between to see that the
  // time is kept.
  await tap('09:00');
  await tap('6时', -1);
  await tap('确定');
  await tap('提交订单', -1);
  await see('结束时间必须晚于开始时间');
  await tap('确定');
  await tap('06:00', -1);
  await tap('8时', -1);
  await tap('确定');
  await tap('选择优惠券');
  await tap('返回', -1);
  await see('08:00');

  await tap('提交订单', -1);
  await see('选项 年龄段 必须填写');
  await tap('确定');
  // The first field takes the name as text. The second is confirmed as its picker offers it, which
  // gives `child`.
  fireEvent.changeText(screen.getAllByPlaceholderText('请输入')[0]!, '林小满');
  await tap('请输入');
  await tap('确定');
  await tap('提交订单', -1);
  await see('提交成功');
  expect(await sentTo(SUBMIT)).toMatchObject([
    {
      formData: { traveller: '林小满', age: 'child' },
      is_delivery_datetime: true,
      delivery_end_datetime: expect.stringMatching(/T08:00:00.000$/) as string,
    },
  ]);
});

test('what got lost is asked for again: data upon a tap, the ways of sending by itself', async () => {
  await openPage('zelprod_cart');
  await see('¥ 1000.20');
  const WAYS = 'zelshipment_shipment_web.list';
  await nextReply({ of: WAYS, times: 2, drop: true });
  await tap('去结算');
  await see('加载失败，点击重试');
  await nextReply({ of: WAYS, drop: true });
  // The first sum is without the way of sending.
  await nextReply({ of: TOTALS, every: 2, times: 1, drop: true });
  // The first sum gets through and the second is lost, so the failure shows once more and takes a
  // second tap.
  for (let times = 0; times < 2; times += 1) await tap('加载失败，点击重试');
  await see('普通快递');
});
