/*
 * Opens the charge screen with a prepared failure and looks for its reason in the alert.
 */
import { screen } from '@testing-library/react-native';

import { ChargeScreen } from '@/runtime/charge-screen';
import { renderInPage } from '@/testing/in-page';
import { freshStart, nextReply } from '@/testing/stand-in';

test.each([
  ['a broken connection', { drop: true }, '网络异常，请稍后重试'],
  [
    'an answer of something on the way',
    { http_status: 502, text: '<html>' } as const,
    '网络异常，请稍后重试',
  ],
  ['a refusal', {}, '请先登录'],
])('%s is told in words that a member understands', async (_name, reply, reason) => {
  await freshStart();
  // Must come before the render, because the screen asks for its charge as soon as it is mounted.
  await nextReply({ of: 'zovur/get_zovur_charge_data', ...reply });
  renderInPage(<ChargeScreen route={{ params: { order_id: '7' } }} navigation={{} as never} />);
  await screen.findByText(`支付数据获取错误: ${reason}`);
});
