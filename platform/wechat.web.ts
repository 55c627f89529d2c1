/*
 * Turns sign-in and sharing into alerts, whose buttons settle the promise with one of three shared
 * answers. Payment maps its outcome to the same three, and customer service just opens the
 * address.
 */
import { showAlert } from '@/platform/alert';
import { openUrl } from '@/platform/links';
import { payInBrowser } from '@/platform/pay-in-browser';
import type { WeChatAnswer, WeChatSdk } from '@/platform/wechat';

const done: WeChatAnswer = { errCode: 0 };
const refused: WeChatAnswer = { errCode: -2, errStr: '用户取消' };
const failed: WeChatAnswer = { errCode: -1, errStr: '微信出错' };

/** Browsers reach no WeChat: whoever tries the app answers in its place. */
const ask = (request: string, content = '') =>
  new Promise<WeChatAnswer>((resolve) =>
    showAlert(`浏览器中的模拟微信：${request}`, content, [
      { text: '同意', onPress: () => resolve(done) },
      { text: '出错', onPress: () => resolve(failed) },
      { text: '取消', style: 'cancel', onPress: () => resolve(refused) },
    ]),
  );

export const WeChat: WeChatSdk = {
  registerApp: async () => {},
  isWXAppInstalled: async () => true,
  sendAuthRequest: async () => {
    const answer = await ask('授权登录');
    // Compared by identity: `ask` resolves with the `done` object itself. Only consent gets a
    // code, on a copy, so the shared answer stays without one.
    return answer === done ? { ...done, code: 'browser' } : answer;
  },
  shareWebpage: ({ title }) => ask('分享网页', title),
  shareMiniProgram: ({ title }) => ask('分享小程序', title),
  openCustomerServiceChat: async (_, url) => {
    openUrl(url);
    return done;
  },
  pay: async ({ prepayId }) => {
    // Keyed by what `payInBrowser` resolves with: "refused" gives errCode -2 and its text, beside
    // the type.
    const answers = { paid: done, refused, failed };
    return { type: 'PayReq.Resp', ...answers[await payInBrowser('微信支付', prepayId)] };
  },
};
