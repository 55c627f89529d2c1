/*
 * Opens the about page and taps through its two hidden or server-driven parts, the version line
 * and the update check. Each server answer is queued with `nextReply` before the tap that asks for
 * it.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { APPLICATION_ID } from '@/config/build';
import { gone, openPage, see, tap } from '@/testing/phone';
import { nextReply } from '@/testing/stand-in';

test('every ten taps on the version open the debug console', async () => {
  await openPage('about', null);
  // Nine taps, which must not be enough; the tenth follows below.
  for (let taps = 1; taps < 10; taps++) await tap('版本：');
  expect(screen.queryByText('已开启调试')).toBeNull();
  await tap('版本：');
  await see('已开启调试');
});

const check = 'zovur/get_installation_detail';

test('the server knows whether there is a newer release, and the market of a build where to get it', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openPage('zelsts_about', null);
  // Waits until the text is gone, so that the next round cannot find the old one.
  const answers = async (reply: object, text: string, button?: string) => {
    await nextReply({ of: check, ...reply });
    await tap('检查更新');
    await see(text);
    if (button) await tap(button);
    await gone(text);
  };
  await answers({}, '已经是最新版本了', '我知道了');
  await answers({ reply: { update_version: '26.1.1' } }, '新版本(26.1.1)已发布，是否立即更新？', '暂不更新');
  await answers({ reply: { appsettings: null } }, '应用配置错误', '我知道了');
  await answers({ text: '<html>' }, '网络异常，请稍后重试');
  expect(openURL).not.toHaveBeenCalled();

  // A release from a store leads to the market at once, without a question.
  await nextReply({ of: check, reply: { update_version: '26.1.1', release: { channel: 'store' } } });
  await tap('检查更新');
  await waitFor(() => expect(openURL).toHaveBeenCalledWith(`market://details?id=${APPLICATION_ID}`));
});
