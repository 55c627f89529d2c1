import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

/**
 * Finds the field by the value it shows, so the caller must know what was typed last.
 */
const typeOver = (before: string, text: string) =>
  fireEvent.changeText(screen.getByDisplayValue(before), text);

test('a member exchanges contribution value for a red packet, which is then under review', async () => {
  await openPage('center');
  await tap('贡献值');
  await see('我的贡献值:2680');
  for (const amount of ['+ 50', '-20', '0']) await see(amount);
  await tap('向平台兑换红包');
  expect(screen.getByDisplayValue('100')).toBeOnTheScreen();
  await see('10.00');
  await tap('确认');
  await see('确认消耗100贡献值兑换10.00元红包');
  await tap('确定');
  await see('申请兑换成功');
  await gone('兑换红包额');
  // 2680 less the 100 exchanged: the store has loaded the member again.
  await see('我的贡献值:2580');

  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await tap('红包明细');
  await see('我的贡献值:2580');
  await tap('审核中');
  await see('审核中', 1 + 3);
  await see('贡献值：100');
});

test('only whole numbers above 0 are exchanged, at the rate that the tenant has set', async () => {
  await openPage('conlog');
  await tap('向平台兑换红包');
  // Each typed text is the next one's "before", as the field keeps it after the alert.
  for (const [before, typed] of [
    ['100', ''],
    ['', '-5'],
    ['-5', '全部'],
  ] as const) {
    typeOver(before, typed);
    await gone(/\.00$/);
    await tap('确认');
    await see('请填写正确的贡献值');
    await tap('确定');
  }
  // Cut to 12, which at a rate of 10 per 100 brings 1.20; the request below must carry 12 as well.
  typeOver('全部', '12.9');
  await see('1.20');
  await tap('确认');
  await see('确认消耗12贡献值兑换1.20元红包');
  await tap('确定');
  await see('申请兑换成功');
  expect(await requestsFor('con_web.apply')).toMatchObject([{ kwargs: { con: 12 } }]);
});

test('an exchange without a rate, or a refused one, says why', async () => {
  await openPage('center');
  // A config without conp leaves redPacket without an amount, even for the valid default of 100.
  await nextReply({ of: 'config.get', result: { data: {} } });
  goTo('conlog');
  await tap('向平台兑换红包');
  await tap('确认');
  await see('暂时不能兑换红包，请稍后再试');
  await tap('确定');

  await openPage('conlog');
  await tap('向平台兑换红包');
  // Passes the checks in the app, which do not compare with the balance, so this refusal comes
  // from the server.
  typeOver('100', '9999');
  await tap('确认');
  await tap('确定');
  await see('贡献值不足');
  await tap('确定');
});
