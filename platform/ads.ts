/*
 * Looks up the native ad modules once, on import, and exports functions that hand them out. A
 * build without a module can still import this.
 */
import { requireOptionalNativeModule, type NativeModule } from 'expo';

type AdEvents = Record<string, (event?: object) => void>;
/** A native module that tells of its ads by events. */
export type AdSdk = Pick<InstanceType<typeof NativeModule<AdEvents>>, 'addListener'>;

export type RewardVideoSdk = AdSdk & {
  initWithAppId(appId: string): Promise<void>;
  initAd(placementId: string): Promise<void>;
  loadAd(): Promise<void>;
  showAd(): Promise<void>;
};
export type SplashAdSdk = AdSdk & {
  showSplashAd(placementId: string): Promise<unknown>;
};

/**
 * The lookup gives null for a missing module; the error waits until a caller asks for it.
 */
function lookUp<Sdk extends object>(name: string): () => Sdk {
  const sdk = requireOptionalNativeModule<Sdk>(name);
  return () => {
    if (!sdk) throw new Error('广告不可用');
    return sdk;
  };
}

export const rewardVideo = lookUp<RewardVideoSdk>('AppRewardVideo');
export const splashAd = lookUp<SplashAdSdk>('AppSplashAd');
