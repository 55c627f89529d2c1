import { setLaunchAppCallback } from '@/api/launch-slot';
import { setupAliyunPush } from '@/api/push';
import { appSettings } from '@/config/base';
import { WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK } from '@/config/build';
import { wait } from '@/frame/guards';
import { sendAnalyticsEventStart } from '@/network/analytics';
import { launch } from '@/network/session';
import { WeChat } from '@/platform/wechat';

/** How this release starts; without settings it asks for consent and launches. */
export const launchStyle = appSettings.data.launchStyle ?? {};

const MAX_ATTEMPTS = 11;

async function setUpWeChat() {
  console.log(`WeChat.registerApp appid=${WECHAT_APP_ID} universalLinks=${WECHAT_UNIVERSAL_LINK}`);
  if (!WECHAT_UNIVERSAL_LINK.startsWith('http')) return;
  try {
    await WeChat.registerApp(WECHAT_APP_ID, WECHAT_UNIVERSAL_LINK);
    console.log('WeChat.registerApp success');
  } catch (error) {
    console.warn('WeChat.registerApp', error);
  }
}

/** One attempt; an error that the server answered is shown and counts as done. */
async function launchApp() {
  const start = Date.now();
  console.log('launchApp: start');
  try {
    await launch();
    void setUpWeChat();
    sendAnalyticsEventStart();
    void setupAliyunPush();
    console.log(`launchApp: success took:${Date.now() - start}ms`);
    return true;
  } catch (error) {
    console.warn('launchApp: error', error);
    return false;
  }
}

let busy = false;

/** Launches until it works or gives up; false at once while another run is under way. */
export async function forceLaunchApp() {
  if (busy) return false;
  busy = true;
  try {
    for (let attempt = 1; attempt <= MAX_ATTEMPTS; attempt++) {
      if (await launchApp()) return true;
      await wait(1000);
      console.log(`launchApp: retry count ${attempt}`);
    }
    throw new Error('请授予网络权限或者检查网络连接');
  } finally {
    busy = false;
  }
}

setLaunchAppCallback(forceLaunchApp);
