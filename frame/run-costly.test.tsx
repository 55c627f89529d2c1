/*
 * Checks on several pages how runCostly treats a costly request whose answer gets lost. Each row
 * of the table goes through the same steps: a refusal, a lost request, a declined question, a lost
 * reply and, after leaving the page, a success. Counting the operation's requests shows whether
 * one was sent unasked. The last test lets the answer come while the question is still open.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const NO_ANSWER = '网络异常，请稍后重试';
/**
 * Matches the start alone, since the question goes on with advice to check the records.
 */
const QUESTION = /^上次提交没有收到回复/;

/**
 * For a field that is already filled, as with the 100 on conlog: it is found by its present value.
 */
const typeOver = (before: string, text: string) =>
  fireEvent.changeText(screen.getByDisplayValue(before), text);

/**
 * What costs a member something: how it is sent, where the server tells of it, and what tells that it is done.
 */
const costly = [
  {
    page: 'zelcredit_send',
    operation: 'zelcredit_user.send_to_siteuser',
    lists: ['zelcredit_user.list'],
    account: 'zeluser_member_web.get_create_member',
    fill: async () => {
      await type('请输入手机号', '13800000002');
      await type('请输入', '80');
    },
    submit: '赠送积分',
    confirm: '是否确认赠送80积分？',
    done: '赠送成功',
    balance: '1200',
  },
  {
    page: 'conlog',
    operation: 'con_web.apply',
    lists: ['exchange_web.list', 'essay_con.get_conlog'],
    account: 'member_web.get_create_member',
    fill: async () => {
      await tap('向平台兑换红包');
      typeOver('100', '80');
    },
    closeForm: () => tap('取消'),
    submit: '确认',
    confirm: '确认消耗80贡献值兑换8.00元红包',
    done: '申请兑换成功',
    balance: '我的贡献值:2600',
  },
  {
    page: 'zelpsp_withdraw',
    operation: 'zelpsp_withdraw_user.apply',
    lists: ['zelpsp_withdraw_user.last_record', 'zelpsp_withdraw_user.list'],
    account: 'zeluser_member_web.get_create_member',
    fill: async () => {
      await tap('支付宝提现');
      await tap('线下处理');
      await tap('确定');
      await type('请输入提现金额', '20');
      await type('请输入申请说明', '佣金');
    },
    submit: '申请提现',
    done: '申请提交成功，请等待管理员处理',
    balance: '1266.5',
  },
];

test.each(costly)(
  'only a reply tells that it is done, and nothing is sent twice unasked: $page',
  async ({ page, operation, lists, account, fill, submit, closeForm, confirm, done, balance }) => {
    const sent = async () => (await requestsFor(operation)).length;
    async function send() {
      await tap(submit);
      if (!confirm) return;
      await see(confirm);
      await tap('确定');
    }

    await openPage(page);
    await fill();
    // With the lists unanswered, success can be learnt from the operation's own reply alone.
    for (const of of lists) await nextReply({ of, every: 1, drop: true });
    // The member is told at once, and can go on, while the account is read again.
    await nextReply({ of: account, every: 1, held: true });
    await nextReply({ of: operation, result: { status: 'error', message: '余额不足' } });
    await send();
    await see('余额不足');
    await tap('确定');

    // The refusal was an answer, so runCostly has cleared its mark and the next send brings no
    // question.
    await nextReply({ of: operation, drop: true });
    await send();
    await see(NO_ANSWER);
    await gone(NO_ANSWER);
    expect(await sent()).toBe(2);

    await send();
    await see(QUESTION);
    // The conlog form has a 取消 of its own, so the question's one is picked from the end.
    await tap('取消', -1);
    await gone(QUESTION);
    expect(await sent()).toBe(2);

    await nextReply({ of: operation, drop: 'reply' });
    await send();
    await see(QUESTION);
    await tap('确定');
    await see(NO_ANSWER);
    expect(screen.queryByText(done)).toBeNull();
    await closeForm?.();
    await repliesAsUsual();
    await see(balance);

    // The mark outlives the page, as runCostly keeps it in a module-wide map under the page's
    // name: the question comes again after the return.
    act(() => DeviceEventEmitter.emit('hardwareBackPress'));
    goTo(page);
    await fill();
    await send();
    await see(QUESTION);
    await tap('确定');
    await see(done);
    // One refused, one dropped, one without its reply and one successful make 4; the declined
    // question adds none.
    expect(await sent()).toBe(4);
  },
);

test('an answer that comes while the member is asked is not followed by a second request', async () => {
  const { page, operation, fill, submit, confirm, done } = costly[0]!;
  async function send() {
    await fill();
    await tap(submit);
    await see(confirm!);
    await tap('确定');
  }
  await openPage(page);
  await nextReply({ of: operation, held: true });
  await send();
  await waitFor(async () => expect(await requestsFor(operation)).toHaveLength(1));
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  goTo(page);
  await send();
  await see(QUESTION);
  await repliesAsUsual();
  // The first reply must be in before the tap: it clears the mark, so runCostly then sends nothing
  // and shows a toast.
  await see(done);
  await tap('确定');
  await see('上次提交已收到回复，请核对记录');
  expect(await requestsFor(operation)).toHaveLength(1);
});
