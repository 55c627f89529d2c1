/*
 * Describes the push service's native module to TypeScript and looks it up once, when this module
 * loads.
 */
import { requireOptionalNativeModule, type NativeModule } from 'expo';

export type PushNotification = { title?: string; summary?: string; /** JSON text */ extra?: string };

/**
 * The keys are the event names that `addListener` accepts. Types alone tie them to the native
 * side, so a name changed here alone would never be heard.
 */
export type PushEvents = {
  notification: (notification: PushNotification) => void;
  notificationInApp: (notification: PushNotification) => void;
  message: (message: unknown) => void;
  notificationOpened: (notification: PushNotification) => void;
  notificationRemoved: (notification: unknown) => void;
  notificationClickedWithNoAction: (notification: unknown) => void;
  channelOpened: (channel: unknown) => void;
};

type PushSdk = Pick<InstanceType<typeof NativeModule<PushEvents>>, 'addListener'> & {
  enableLog(): void;
  /** The code "10000" means success. */
  start(): Promise<{ code: string; errorMsg?: string }>;
  /**
   * May give null, so callers need a path without an id.
   */
  getDeviceId(): Promise<string | null>;
  startVendorChannels(): Promise<unknown>;
  openNotificationSettings(): Promise<void>;
};

/** Null in builds without the push service's native module. */
export const pushSdk = requireOptionalNativeModule<PushSdk>('AppPush');
