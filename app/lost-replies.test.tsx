/*
 * Sends a review and a coupon gift twice each: the first reply is dropped, the second is a
 * refusal. After both answers the typed text must still stand in its field, and the request log
 * must hold both texts.
 */
import { screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const BROOCH = sampleUuid('zelorder_orderitem', '配饰/景泰蓝胸针');
const COUPON = sampleUuid('zelcoupon_item', '文创季满减券');

const forms = [
  {
    operation: 'zelreview_web.submit_comment',
    page: `zelreview_create?item_type=zelorder_orderitem&item_uuid=${BROOCH}`,
    field: '请输入你的评价',
    texts: ['颜色很正', '颜色很正，做工也好'],
    taps: ['提交'],
    refusal: '该商品已经评价过了',
  },
  {
    operation: 'zelcoupon_item_web.send_to_siteuser',
    page: `zelcoupon_sendtouser?uuid=${COUPON}`,
    field: '请输入手机号',
    texts: ['13800000002', '13800000003'],
    taps: ['赠送优惠券给好友', '确定'],
    refusal: '优惠券不存在',
  },
];

test.each(forms)('$operation: without a reply nothing counts as done', async (form) => {
  const { operation, page, field, texts, taps, refusal } = form;
  await openPage('center');
  await nextReply({ of: operation, drop: 'reply' });
  goTo(page);
  // Round 0 types `texts[0]` and meets the dropped reply, round 1 types `texts[1]` and meets the
  // refusal; the differing texts tell the two requests apart afterwards.
  for (const [index, answer] of ['网络异常，请稍后重试', refusal].entries()) {
    await type(field, texts[index]!);
    for (const button of taps) await tap(button);
    await see(answer);
    expect(screen.getByPlaceholderText(field).props.value).toBe(texts[index]);
  }
  await tap('确定');
  const sent = (await requestsFor(operation)).map(({ kwargs }) => Object.values(kwargs as object));
  // A request may carry other values beside its text, but number and order must match.
  expect(sent).toEqual(texts.map((text) => expect.arrayContaining([text])));
});
