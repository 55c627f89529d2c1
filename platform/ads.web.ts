/*
 * Plays both ad modules in the browser: an alert replaces the ad, and the button pressed decides
 * which events listeners receive. Both share one emitter, where names differ by case, as in
 * `onAdClosed` and `onADDismissed`.
 */
import { EventEmitter } from 'expo';

import type { RewardVideoSdk, SplashAdSdk } from '@/platform/ads';
import { showAlert } from '@/platform/alert';

const events = new EventEmitter<Record<string, (event?: object) => void>>();
const addListener: RewardVideoSdk['addListener'] = (name, listener) => events.addListener(name, listener);
const tell = (...names: string[]) => names.forEach((name) => events.emit(name));

/** In place of an ad: whoever tries the app decides how it ends. */
const show = (endings: Record<string, string[]>) =>
  showAlert(
    '浏览器中的模拟广告',
    '',
    Object.entries(endings).map(([text, names]) => ({ text, onPress: () => tell(...names) })),
  );

const rewardVideoSdk: RewardVideoSdk = {
  addListener,
  initWithAppId: async () => {},
  initAd: async () => {},
  loadAd: async () => tell('onAdLoaded'),
  // Resolves once the alert is queued, not when the ad ends; the ending comes by events, in the
  // order listed.
  showAd: async () =>
    show({
      看完: ['onAdRewarded', 'onVideoFinished', 'onAdClosed'],
      关闭: ['onAdClosed'],
      出错: ['onAdError'],
    }),
};

const splashAdSdk: SplashAdSdk = {
  addListener,
  showSplashAd: async () =>
    show({ 点击: ['onADClicked', 'onADDismissed'], 跳过: ['onADDismissed'], 没有广告: ['onNoAD'] }),
};

export const rewardVideo = () => rewardVideoSdk;
export const splashAd = () => splashAdSdk;
