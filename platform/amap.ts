import { requireOptionalNativeModule } from 'expo';

export interface AmapKeys {
  ios: string;
  android: string;
}
export interface AmapPosition {
  latitude: number;
  longitude: number;
  [field: string]: unknown;
}

type AmapLocationSdk = {
  init(keys: AmapKeys): Promise<void>;
  setLocationPurpose(purpose: 'SignIn'): void;
  /** Ends continuous positions, which would disturb a single one. */
  stop(): void;
  getCurrentPosition(): Promise<AmapPosition>;
};

const sdk = requireOptionalNativeModule<AmapLocationSdk>('AppAmapLocation');

/** A single position as AMap's own service finds it. */
export async function amapSignInPosition(keys: AmapKeys): Promise<AmapPosition> {
  if (!sdk) throw new Error('高德定位不可用');
  await sdk.init(keys);
  sdk.setLocationPurpose('SignIn');
  sdk.stop();
  return sdk.getCurrentPosition();
}

export type AmapRouteSdk = {
  amapShowRouteActivity(...args: unknown[]): Promise<unknown>;
  amapPrivacyCompliance(title: string, text: string): Promise<unknown>;
};

/** Null in builds without AMap's navigation. */
export const amapRoute = requireOptionalNativeModule<AmapRouteSdk>('AppAmapRoute');
