/*
 * Follows a gift of credits from the account page through rejected amounts to the sent request and
 * the new balance. A second test opens the pages that need a member without one and expects the
 * sign-in.
 */
import { screen } from '@testing-library/react-native';

import { openPage, see, tap, type } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';

const SEND = 'zelcredit_user.send_to_siteuser';

test('credits are given to a friend', async () => {
  await openPage('zelaccount_center');
  await tap('积分');
  await tap('赠送好友');
  await tap('赠送积分');
  await see('请填写正确的手机号');
  await tap('确定');
  await type('请输入手机号', '13800000002');
  const amountField = screen.getByPlaceholderText('请输入');
  // A 0 would turn a 12 typed in front of it into 120.
  expect(amountField).toHaveDisplayValue('');
  // None of these comes to one whole credit. The text has to stay in the field, so that the member
  // can see and correct it.
  for (const amount of ['-5', '0', '0.9', '']) {
    await type('请输入', amount);
    expect(amountField).toHaveDisplayValue(amount);
    await tap('赠送积分');
    await see('请填写正确的积分');
    await tap('确定');
  }
  await type('请输入', '12.9');
  await tap('赠送积分');
  await see('是否确认赠送12积分？');
  await tap('确定');
  await see('赠送成功');
  // The balance after the gift, fetched again by `save`.
  await see('1268');
  expect(screen.getByPlaceholderText('请输入手机号')).toHaveDisplayValue('');
  expect(amountField).toHaveDisplayValue('');
  // Exactly one request proves that the rejected amounts did not reach the server; 12.9 went out
  // as 12.
  const [sent, ...more] = await requestsFor(SEND);
  expect(sent).toMatchObject({ kwargs: { credit: 12, mobile: '13800000002' } });
  expect(more).toEqual([]);
  await tap('返回', -1);
  await see('赠送给王思远');
});

test.each(['zelcredit_history', 'zelcredit_send', 'zelpiao_itemlist', 'zelpiao_receiptlist'])(
  'a visitor of %s signs in first',
  async (page) => {
    await openPage(page, null);
    await see('密码登录');
  },
);
