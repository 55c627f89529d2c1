/*
 * Drives the withdrawal page as a user would, by typing, tapping and reading the screen, and
 * checks what reaches the server. `nextReply` alters a single coming answer, so it has to be set
 * before the step that sends the request. The tests cover the stored sum, the refusals, the chosen
 * channel and a request still under way.
 */
import { screen } from '@testing-library/react-native';

import { beside, gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

const APPLY = 'zelpsp_withdraw_user.apply';
/**
 * The arguments of the requests filed, so a test can check their content or that there were none.
 */
const filed = async () => (await requestsFor(APPLY)).map(({ kwargs }) => kwargs);

/**
 * Opens the picker by the label it shows, so it works only while 支付宝提现 is the chosen channel.
 */
async function choose(channel: string) {
  await tap('支付宝提现');
  await tap(channel);
  await tap('确定');
}

test('a sum to the fen goes to the account that was typed, and is listed', async () => {
  await openPage('center');
  goTo('zelpsp_withdraw');
  await see('1286.5');
  await choose('提现到银行卡');
  await see('请输入银行账户卡号');
  // The number was not typed: a new form takes over the account fields of the last withdrawal.
  expect(screen.getByPlaceholderText('请输入银行账户卡号').props.value).toBe('6222020000001234567');
  await type('请输入银行账户卡号', '6222029999');
  await type('请输入提现金额', '19.99');
  // Leaves for the records and comes back, to show that `init` does not replace a form already
  // begun.
  await tap('提现记录');
  await see('¥ 1200.00');
  await tap('返回', -1);
  await gone('¥ 1200.00');

  await type('请输入申请说明', '十一月佣金');
  await tap('申请提现');
  await see('申请提交成功，请等待管理员处理');
  await tap('确定');
  await beside('申请说明：十一月佣金', '¥ 19.99');
  // 19.99 yuan must arrive as the whole number 1999 fen.
  expect(await filed()).toMatchObject([
    { withdraw_type: 'bank', money: 1999, account_number: '6222029999', alipay_account: '' },
  ]);
  // The records replaced the form after filing, so one step back reaches the page before it.
  await tap('返回', -1);
  await gone('提现记录');
  await see('我的工具');
});

test('what keeps a request from being filed', async () => {
  await openPage('zelpsp_withdraw');
  // The rows follow the order of the checks. 一百 counts as zero and meets the minimum first, while
  // 1,000 yields a sum and is refused for its form.
  const refusals: [money: string, remark: string, answer: string][] = [
    ['一百', '', '请填写提现说明'],
    ['一百', '佣金', '提现不能小于1.5元'],
    ['1,000', '佣金', '请填写正确的提现金额'],
    ['10,5', '佣金', '请填写正确的提现金额'],
    ['1.49', '佣金', '提现不能小于1.5元'],
    ['5000.01', '佣金', '提现不能超过5000元'],
    ['1236.51', '佣金', '提现金额不能大于可提现余额1236.5元'],
    ['1236.5', '佣金', '请填写支付宝账号和名称'],
  ];
  for (const [money, remark, answer] of refusals) {
    await type('请输入提现金额', money);
    await type('请输入申请说明', remark);
    await tap('申请提现');
    await see(answer);
    await tap('确定');
    // Two rows in a row expect the same answer; without this wait the second could match the old
    // dialog.
    await gone(answer);
  }
  expect(await filed()).toEqual([]);
  // This channel asks for no account, and 1.5 is exactly the minimum, which is allowed.
  await choose('线下处理');
  await type('请输入提现金额', '1.5');
  await tap('申请提现');
  await see('申请提交成功，请等待管理员处理');
  await tap('确定');
});

test('without a minimum letters are no sum; without a permitted default the first permitted way counts', async () => {
  await openPage('center');
  // The default is not permitted here. 线下处理 wins although 'bank' is listed first, because the
  // channels keep the order of the app's own table. With no minimum set, 1 fen is the least, hence
  // 0.01 below.
  const data = { withdraw_type: 'wechat', withdraw_types: ['bank', 'offline'], withdraw_description: '' };
  await nextReply({ of: 'zelpsp_admin.get_settings', result: { data } });
  goTo('zelpsp_withdraw');
  await see('线下处理');
  await type('请输入提现金额', '一百');
  await type('请输入申请说明', '佣金');
  await tap('申请提现');
  await see('提现不能小于0.01元');
  await tap('确定');
});

test('who looks at the records while a request is filed does not file it again', async () => {
  await openPage('zelpsp_withdraw');
  await choose('线下处理');
  await type('请输入提现金额', '20');
  await type('请输入申请说明', '佣金');
  await nextReply({ of: APPLY, delay: 1000 });
  await tap('申请提现');
  await tap('提现记录');
  await see('申请提交成功，请等待管理员处理');
  await tap('确定');
  await tap('返回', -1);
  await gone('全部');
  await tap('申请提现');
  // The sum was emptied once the request succeeded, so a second tap is refused as below the
  // minimum.
  await see('提现不能小于1.5元');
  await tap('确定');
});

test('without the balance nothing can be filed', async () => {
  await openPage('center');
  await nextReply({ of: 'zelpsp_user.get_pshop_summary', result: { status: 'error' } });
  goTo('zelpsp_withdraw');
  await tap('加载失败，点击重试');
  await see('申请提现');
});

test('when more is held back than is left, nothing can be withdrawn', async () => {
  await openPage('center');
  // More than the balance is held back; the difference is cut off at 0 and does not turn negative.
  await nextReply({ of: 'zelpsp_user.get_pshop_summary', result: { hot_money: 999_900 } });
  goTo('zelpsp_withdraw');
  await type('请输入提现金额', '20');
  await type('请输入申请说明', '佣金');
  await tap('申请提现');
  await see('提现金额不能大于可提现余额0元');
  await tap('确定');
});
