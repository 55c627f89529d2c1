import { act, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { wait } from '@/frame/guards';
import { getNetlogs } from '@/network/netlog';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';
import { disableSaveLog, enableSaveLog, getLogs } from '@/toolkit/log-capture';

afterEach(() => jest.restoreAllMocks());

test('an enterprise pays for a number, and calls it; no log tells it', async () => {
  enableSaveLog();
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openPage('center', '青禾农业');
  await tap('推送记录');
  expect(await see('未解锁')).toHaveLength(2);
  await tap('老陈喝茶');
  await see('是否花费9.9元解锁');
  await tap('确定');
  await see('解锁成功');
  await see('已解锁', 2);
  await tap('老陈喝茶');
  // The call must use the full number from the reloaded row, so this also shows that the list was
  // read again after paying.
  expect(opened.mock.calls).toEqual([[expect.stringMatching(/^tel:1390000\d{4}$/)]]);
  disableSaveLog();
  const written = JSON.stringify([getNetlogs(), getLogs()]);
  // Proves that the list request was logged at all; otherwise the check for the absent number
  // would pass on an empty log.
  expect(written).toContain('levemessagelist');
  expect(written).not.toContain('1390000');

  // 10 fen are left.
  await tap('许南乔');
  await see(/当前余额不足/);
  await tap('取消');
});

test('who has too little is led to the recharge', async () => {
  await openPage('leavemessage', '拾光影像');
  await tap('秦朗');
  await see('需要支付9.9元解锁 ,当前余额不足,是否前往充值');
  await tap('确定');
  await see('立即充值');
  // Being led to the recharge must not send a payment on the way.
  expect(await requestsFor('enterprise_glance.unluck')).toHaveLength(0);
});

test('a number that was paid for although the reply got lost shows so', async () => {
  await openPage('leavemessage', '绿源科技');
  await tap('周子轩');
  await nextReply({ of: 'enterprise_glance.unluck', drop: 'reply' });
  // Holding back the list keeps the old row on screen, so the second tap meets a row that still
  // says it is locked.
  await nextReply({ of: 'enterprise_glance.levemessagelist', held: true });
  await tap('确定');
  await see('网络异常，请稍后重试');
  await tap('周子轩');
  await repliesAsUsual();
  await see('已解锁');
  expect(screen.queryByText(/是否花费/)).toBeNull();
  // Found by a part of the number that only those see who have paid.
  await type('搜索用户手机号', '0002001');
  await gone('欧阳静怡');
  await see('周子轩');
  await see('已解锁');
});

test('a number that may have been paid for is not offered again before the list has told', async () => {
  await openPage('leavemessage', '青禾农业');
  await tap('许南乔');
  await nextReply({ of: 'enterprise_glance.unluck', drop: 'reply' });
  // Here the reload fails as well, so it takes the next tap to fetch the list.
  await nextReply({ of: 'enterprise_glance.levemessagelist', drop: true });
  await tap('确定');
  await see('网络异常，请稍后重试');
  await gone('网络异常，请稍后重试');
  await tap('许南乔');
  await see('已解锁', 2);
  expect(screen.queryByText(/是否花费/)).toBeNull();
});

test('nor when another load has overtaken the one that would have told', async () => {
  await openPage('leavemessage', '绿源科技');
  await tap('周子轩');
  await nextReply({ of: 'enterprise_glance.unluck', drop: 'reply' });
  await nextReply({ of: 'enterprise_glance.levemessagelist', delay: 100 });
  await tap('确定');
  await see('网络异常，请稍后重试');
  await type('搜索用户手机号', '0002001');
  // Waits past the 100 ms delay, so that the late reply has come in before the row is tapped.
  await act(() => wait(200));
  await tap('周子轩');
  await see('已解锁');
  expect(screen.queryByText(/是否花费/)).toBeNull();
});

test('a balance that has been topped up since is enough', async () => {
  await openPage('zeladdress_list', '青禾农业');
  // A balance of 10 fen is far below the 990 fen of the price, so the tap has to load the member
  // again before it may ask.
  const member = { data: { siteuser_id__toone: { pshop_money: 10 } } };
  await nextReply({ of: 'member_web.get_create_member', result: { object: member } });
  goTo('leavemessage');
  await tap('许南乔');
  await see('是否花费9.9元解锁');
  await tap('取消');
});

// One case lacks the field and the other has it as null; both must stop before the question.
test.each([{}, { ts_price: null }])('without a price no number is sold: %j', async (data) => {
  await openPage('zeladdress_list', '绿源科技');
  await nextReply({ of: 'config.get', every: 1, result: { data } });
  goTo('leavemessage');
  await tap('周子轩');
  await see('操作错误(action60)');
  expect(screen.queryByText(/是否花费/)).toBeNull();
});
