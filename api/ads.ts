/*
 * Runs reward-video and splash ads and passes their events to one callback. Both show functions
 * subscribe before they ask the SDK for anything, so that an early event is not missed, and the
 * subscriptions end at the closing event or at a time limit. The promise resolves to true when the
 * SDK calls have resolved; how the ad itself goes is told through the callback.
 */
import { REWARD_VIDEO_APP_ID, REWARD_VIDEO_PLACEMENT_ID, SPLASH_PLACEMENT_ID } from '@/config/build';
import { rewardVideo, splashAd, type AdSdk, type RewardVideoSdk, type SplashAdSdk } from '@/platform/ads';

type AdCallback = (ad: { type: string; event?: object }) => void;

const LONGEST_AD = 180_000;

/** Tells of an ad until its last event, and of one that never ends for three minutes. */
function follow(sdk: AdSdk, events: string[], lastEvent: string, tell: AdCallback) {
  const subscriptions = events.map((type) =>
    sdk.addListener(type, (event) => {
      console.log('callbackWrap:', type, event);
      tell({ type, event });
      // The callback hears the last event first; then all the listeners go at once.
      if (type === lastEvent) stop();
    }),
  );
  const limit = setTimeout(stop, LONGEST_AD);
  function stop() {
    // Both the last event and the time limit lead here. Clearing a timer that has already fired
    // does nothing.
    clearTimeout(limit);
    for (const subscription of subscriptions) subscription.remove();
  }
}

const REWARD_VIDEO_EVENTS = [
  'onAdLoaded',
  'onAdError',
  'onVideoLoaded',
  'onAdVisible',
  'onAdExposed',
  'onAdClosed',
  'onAdClicked',
  'onAdRewarded',
  'onVideoFinished',
];

interface RewardVideoOptions {
  appId?: string;
  placementId?: string;
  callback?: AdCallback;
}

export const PemtrixGDT = {
  initWithAppId: async (appId: string) => rewardVideo().initWithAppId(appId),
  initAd: async (placementId: string) => rewardVideo().initAd(placementId),
  loadAd: async () => rewardVideo().loadAd(),
  showAd: async () => rewardVideo().showAd(),
  addEventListener: (...args: Parameters<RewardVideoSdk['addListener']>) =>
    rewardVideo().addListener(...args),

  async showRewardVideoAd({ appId, placementId, callback }: RewardVideoOptions = {}) {
    const sdk = rewardVideo();
    follow(sdk, REWARD_VIDEO_EVENTS, 'onAdClosed', (ad) => {
      callback?.(ad);
      // The ad is shown on its event, not when loadAd resolves. Nobody awaits this promise, so its
      // failure is caught and logged here.
      if (ad.type === 'onAdLoaded') sdk.showAd().catch((error: unknown) => console.warn('showAd', error));
    });
    await sdk.initWithAppId(appId || REWARD_VIDEO_APP_ID);
    // With ||, an empty id falls back to the configured one just as a missing id does.
    await sdk.initAd(placementId || REWARD_VIDEO_PLACEMENT_ID);
    await sdk.loadAd();
    return true;
  },
};

const SPLASH_AD_EVENTS = [
  'onADPresent',
  'onADClicked',
  'onADTick',
  'onADExposure',
  'onADLoaded',
  'onADDismissed',
  'onNoAD',
];

interface SplashAdOptions {
  androidPlacementId?: string;
  callback?: AdCallback;
}

/** A splash ad needs no preparation. */
const nothing = async () => {};

export const PemtrixGDTSplash = {
  initWithAppId: nothing,
  loadAd: nothing,
  showAd: nothing,
  addEventListener: (...args: Parameters<SplashAdSdk['addListener']>) => splashAd().addListener(...args),

  async showSplashAd({ androidPlacementId, callback }: SplashAdOptions = {}) {
    const sdk = splashAd();
    follow(sdk, SPLASH_AD_EVENTS, 'onADDismissed', (ad) => callback?.(ad));
    console.log('showSplashAd:', await sdk.showSplashAd(androidPlacementId || SPLASH_PLACEMENT_ID));
    return true;
  },
};
