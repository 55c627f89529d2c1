/*
 * Carries out device and account operations for native pages, and lends the device part to the web
 * pages' bridge. Wi-Fi, speech and WeChat sign-in turn exceptions into replies with the status
 * 'error', so callers check the status instead of catching. createBridge joins the shared
 * operations with those that need the app or sharing, and its call method finds them by name.
 */
import { amapGetCurrentPositionSignIn } from '@/api/location';
import { clearStorage } from '@/api/page-store';
import { shareToWechat } from '@/api/ui-operations';
import { Api } from '@/network/request';
import { appuserLogin, siteuserLogin } from '@/network/session';
import { showAlert } from '@/platform/alert';
import { exitApp } from '@/platform/exit-app';
import { allowSleep, keepAwake } from '@/platform/keep-awake';
import { openInAppBrowser } from '@/platform/links';
import { askAndroid } from '@/platform/permissions';
import { speechEvents, speechVoices, startSpeaking, stopSpeaking } from '@/platform/speech';
import { WeChat } from '@/platform/wechat';
import { connectToWifi, currentWifi } from '@/platform/wifi';
import type { Installation, NimbraState } from '@/records/device';
import type { Reply } from '@/records/reply';
import { messageOf } from '@/toolkit/text-of';

interface AppUserReply extends Reply {
  installation_store?: Installation;
  nimbra_state?: NimbraState;
}

const failure = (error: unknown) => ({
  status: 'error',
  message: messageOf(error),
});

/** Signs an app user in through WeChat. */
export async function authorizeAppUser(): Promise<AppUserReply> {
  try {
    const authorization = await WeChat.sendAuthRequest('snsapi_userinfo');
    const { code } = authorization;
    // An answer without a code is a failure although nothing was thrown. The status and message
    // stand after the spread so that they replace any that WeChat gave.
    if (!code) return { ...authorization, status: 'error', message: '授权失败' };
    const { data } = await Api.fetch<AppUserReply>('post/wechat_app/update_or_create_appuser', { code });
    // The login is handed over before the caller sees the reply. Replies with another status go
    // back without a login.
    if (data.status === 'success') appuserLogin(data.installation_store, data.nimbra_state);
    return data;
  } catch (error) {
    console.error('getAppUser error', error);
    return { status: 'error', message: `授权失败$ ${messageOf(error)}` };
  }
}

async function getAppUser() {
  const { data: detail } = await Api.fetch<Reply>('post/zovur/get_installation_detail');
  // WeChat is opened only if the server answers the first request without an error. The bridge for
  // web pages has its own getAppUser, which also stops when the reply holds an appuser.
  return detail.status === 'error' ? detail : authorizeAppUser();
}

/** Android tells the networks around only to those who may know where the phone is. */
async function withWifi<R extends object>(run: () => Promise<R>) {
  const permission = await askAndroid('android.permission.ACCESS_FINE_LOCATION', {
    title: '需要使用位置权限连接 WiFi',
    message: '此应用需要使用位置权限扫描并连接 WiFi',
    buttonNegative: '拒绝',
    buttonPositive: '允许',
  });
  if (permission !== 'granted') return { status: 'error', message: 'no_permission' };
  try {
    // The result is spread into the reply, so run must give an object: { SSID: 'home' } becomes {
    // status: 'success', SSID: 'home' }.
    return { status: 'success', ...(await run()) };
  } catch (error) {
    return failure(error);
  }
}

async function ttsSpeak({ text, options }: { text: string; options?: Parameters<typeof startSpeaking>[1] }) {
  try {
    return { status: 'success', result: await startSpeaking(text, options) };
  } catch (error) {
    const { code } = error as { code?: string };
    // A phone without a speech engine raises no alert; the caller learns of it from the code in
    // the reply.
    if (code !== 'no_engine') showAlert(`TTS 出现未知错误: ${String(error)}`);
    return { ...failure(error), code };
  }
}

/** What the phone does for native pages and for web pages alike. */
export const deviceOperations = {
  isWXAppInstalled: () => WeChat.isWXAppInstalled(),
  getPlatformOS: async () => 'android',
  exitApp: async () => exitApp(),
  openBrowserAsync: async ({ url }: { url?: string }) => {
    // The browser is not waited for, and without a url nothing happens.
    if (url) void openInAppBrowser(url);
  },
  wifiConnectToProtectedSSID: (network: { SSID: string; password: string; isWEP: boolean }) =>
    withWifi(async () => {
      await connectToWifi(network.SSID, network.password, network.isWEP);
      // There is nothing to report, and an empty object leaves just the status in the reply.
      return {};
    }),
  wifiGetCurrentWifiSSID: () => withWifi(async () => ({ SSID: await currentWifi() })),
  ttsSpeak,
  ttsRemoveAllListeners: async () => {
    // This also removes the listeners that followSpeech in api/bridge.ts has set; the next
    // ttsSpeak of a web page sets them again.
    for (const event of ['tts-start', 'tts-finish', 'tts-cancel'] as const)
      speechEvents.removeAllListeners(event);
  },
  ttsVoices: speechVoices,
  ttsStop: stopSpeaking,
  activateKeepAwake: async () => {
    await keepAwake();
    return true;
  },
  deactivateKeepAwake: async () => {
    await allowSleep();
    return true;
  },
};

const operations = {
  ...deviceOperations,
  amapGetCurrentPositionSignIn,
  echo: async (value: unknown) => value,
  login: siteuserLogin,
  clearStorage,
  getAppUser,
};

/** Native operations that pages call by name; only those of the table exist. */
export const createBridge = (app: { vuq: { navigateBack(): void } }) => {
  const table = {
    ...operations,
    // The app's vuq is read at the time of the call, not when the bridge is created.
    navigateBack: async () => app.vuq.navigateBack(),
    share: shareToWechat,
  };
  return {
    ...table,
    // The default object lets operations that destructure their argument run when a page sends
    // none.
    async call<K extends keyof typeof table>(name: K, argument: object = {}) {
      // This test comes first, so a name with a leading underscore gives undefined and never the
      // error below.
      if (name.startsWith('_')) return undefined;
      // Looking at own names keeps out inherited ones: table['toString'] would otherwise be found
      // and run.
      if (!Object.hasOwn(table, name)) throw new Error(`ZovurBridge: no operation "${name}"`);
      const run = table[name] as (argument: object) => ReturnType<(typeof table)[K]>;
      return await run(argument);
    },
  };
};
