/*
 * Connects the app to the push service: it listens for events, starts the service, and registers
 * the phone with the server. Listening begins when the module loads, the rest when
 * `setupAliyunPush` is first called. Registration runs on in the background after the start, so a
 * caller waits for the service but not for the server. Failures of the start and of registration
 * end in the log and do not reach the caller.
 */
import { MMKVS } from '@/config/device-state';
import { Api } from '@/network/request';
import { askAndroid, hasAndroid } from '@/platform/permissions';
import { pushSdk, type PushEvents, type PushNotification } from '@/platform/push-sdk';
import { EVENT_PUSH_MESSAGE, globalEvents, type PushMessage } from '@/toolkit/events';
import { MMKV_KEYS_APP } from '@/toolkit/keys';

type PushSdk = NonNullable<typeof pushSdk>;
type NotificationsPermission = { status: 'granted' | 'denied' | 'blocked' };

const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

const log = (...parts: unknown[]) => console.log('[AliyunPush]', ...parts);

/**
 * A check cannot tell 'blocked' from 'denied'; only the answer to a request can.
 */
export async function checkNotificationsPermission(): Promise<NotificationsPermission> {
  return { status: (await hasAndroid(NOTIFICATIONS)) ? 'granted' : 'denied' };
}

export async function requestNotificationsPermission(): Promise<NotificationsPermission> {
  const answer = await askAndroid(NOTIFICATIONS);
  return { status: answer === 'never_ask_again' ? 'blocked' : answer };
}

export async function openNotificationsSettings(): Promise<void> {
  await pushSdk?.openNotificationSettings();
}

const EVENT_LABELS: [keyof PushEvents, string][] = [
  ['notification', '收到通知回调:addNotificationCallback'],
  ['notificationInApp', '应用处于前台时通知到达回调:addNotificationReceivedInApp'],
  ['message', '收到消息的回调:addMessageCallback'],
  ['notificationOpened', '从通知栏打开通知的扩展处理:addNotificationOpenedCallback'],
  ['notificationRemoved', '通知删除回调:addNotificationRemovedCallback'],
  ['notificationClickedWithNoAction', '无动作通知点击回调:addNotificationClickedWithNoAction'],
  ['channelOpened', '通道打开回调:addChannelOpenCallback'],
];

/**
 * Gives null for absent, empty or broken extras. Valid JSON may still be any kind of value, so
 * callers must check its shape.
 */
function getExtraData({ extra }: PushNotification): unknown {
  try {
    return extra ? JSON.parse(extra) : null;
  } catch (error) {
    log('getExtraData:error', error);
    return null;
  }
}

/** Web-view pages go to the page that an opened notification names. */
function announceOpened(notification: PushNotification) {
  const extras = getExtraData(notification) as Partial<PushMessage['extras']> | null;
  // Both fields must be text. Extras such as `{"type":"goto"}` alone, a bare number or null
  // announce nothing.
  if (typeof extras?.type !== 'string' || typeof extras.vuq_href !== 'string') return;
  globalEvents.emit(EVENT_PUSH_MESSAGE, { extras: { type: extras.type, vuq_href: extras.vuq_href } });
}

function listen(sdk: PushSdk) {
  log('pushSound:skip');
  for (const [event, label] of EVENT_LABELS)
    sdk.addListener(event, (payload: unknown) => log(label, payload));
  sdk.addListener('notification', getExtraData);
  sdk.addListener('notificationOpened', announceOpened);
}

async function registerDevice(sdk: PushSdk) {
  const deviceId = await sdk.getDeviceId();
  log('AliyunPush deviceId:', deviceId);
  if (!deviceId) return;
  // Stored before the request, so the id is kept even when the server cannot be reached.
  MMKVS.set(MMKV_KEYS_APP.aliyunDeviceID, deviceId);
  const response = await Api.fetch('post/zovur/register_push', { aliyun_deviceid: deviceId });
  log('阿里云推送服务注册成功回调:response', response);
  // Reached only after the server has answered: a failed request skips the vendor channels and the
  // permission question as well.
  log('初始化第三方厂商通道', await sdk.startVendorChannels());
  const { status } = await checkNotificationsPermission();
  if (status === 'denied') log('自动申请权限', await requestNotificationsPermission());
}

async function startPush() {
  if (!pushSdk) {
    log('setupAliyunPush: no push module in this build');
    return;
  }
  try {
    pushSdk.enableLog();
    const { code, errorMsg } = await pushSdk.start();
    // The code is text, so a comparison with the number 10000 would not match.
    if (code !== '10000') {
      log(`setupAliyunPush: android error: ${errorMsg}`);
      return;
    }
    log('setupAliyunPush: android success');
    // Not awaited, so the `try` around it would miss a rejection; it needs its own `catch`.
    registerDevice(pushSdk).catch((error: unknown) => log('registerDevice: error:', error));
  } catch (error) {
    log('setupAliyunPush: error:', error);
  }
}

// Runs on import, so the listeners are in place before the service is started.
if (pushSdk) listen(pushSdk);

let setup: Promise<void> | undefined;

/** Every caller waits for the one set-up of this run; a failed one is not repeated. */
export function setupAliyunPush(): Promise<void> {
  // The promise is stored before the start has finished, so calls made meanwhile share it.
  // `startPush` catches its errors, so after a failure the promise is still fulfilled and later
  // calls get it back.
  setup ??= startPush();
  return setup;
}
