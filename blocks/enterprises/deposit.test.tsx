/*
 * Checks the price format by itself, then the deposit page from payment to refund. The page tests
 * follow what the log and the status say after each change, since both are drawn from the
 * enterprise record that is loaded again. Lost and held replies stand for a bad network.
 */
import { screen } from '@testing-library/react-native';

import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

import { cprice } from './cprice';

// The negative case has six digits, a multiple of three, where a careless pattern would put a
// comma right after the minus sign.
test.each([
  [123456789, '¥1,234,567.89'],
  [500000, '¥5,000.00'],
  [5, '¥0.05'],
  [null, '¥0.00'],
  [-12345600, '¥-123,456.00'],
])('%j fen are %s', (fen, text) => {
  expect(cprice(fen)).toBe(text);
});

test('an enterprise pays the deposit, and asks for it back', async () => {
  await openPage('center', '绿源科技');
  await tap('保证金');
  await see('¥5,000.00');
  await see('未缴纳保证金');
  await tap('缴纳保证金');
  await see('余额支付');
  expect(screen.queryByText('货到付款')).toBeNull();
  await tap('余额支付');
  await tap('立即支付');
  await tap('确定');
  await see('付款成功，点击确定查看订单详情');
  await tap('确定');
  await see('企业保证金');
  await tap('返回', -1);
  await see('已缴纳保证金');
  await see('最近1笔');
  await see('待提现');

  await tap('申请提现');
  await see('确认申请提现保证金');
  await tap('取消');
  await gone('确认申请提现保证金');
  await tap('申请提现');
  await tap('确定');
  await see('申请成功,请等待管理员审核');
  await see('已申请');
  // The button was tapped twice, but the cancelled dialog sent nothing.
  expect(await requestsFor('deposit_web.apply_refund')).toHaveLength(1);
});

test('the log tells what became of each deposit; persons have none', async () => {
  await openPage('deposit', '青禾农业');
  await see('最近3笔');
  for (const outcome of ['待提现', '已申请', '已退回']) expect(await see(outcome)).toHaveLength(1);
  await openPage('deposit');
  await see('未查询到企业信息');
  await tap('确定');
});

// Neither the paid flag nor the log is in the record; both must read as none rather than break the
// page.
test('an enterprise whose record tells nothing of a deposit has paid none', async () => {
  await openPage('about', '绿源科技');
  await nextReply({ of: 'enterprise_glance.get_siteuser_enterprise', result: { object: { data: {} } } });
  goTo('deposit');
  await see('未缴纳保证金');
  await see('暂无缴纳记录');
});

test('a log that was lost can be asked for again, and a refund whose reply got lost shows in it', async () => {
  await openPage('about', '青禾农业');
  await nextReply({ of: 'enterprise_glance.get_siteuser_enterprise', drop: true });
  goTo('deposit');
  await tap('加载失败，点击重试');
  await see('待提现');
  await nextReply({ of: 'deposit_web.apply_refund', drop: 'reply' });
  // Holding the reload keeps the old log on screen until the error has been seen; once replies
  // flow again, the refund that did reach the server shows.
  await nextReply({ of: 'enterprise_glance.get_siteuser_enterprise', held: true });
  await tap('申请提现');
  await tap('确定');
  await see('网络异常，请稍后重试');
  await repliesAsUsual();
  await gone('待提现');
});
