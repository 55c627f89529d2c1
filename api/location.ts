import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
  type LocationObject,
} from 'expo-location';

import { showModal } from '@/api/ui-operations';
import { AMAP_ANDROID_KEY, AMAP_IOS_KEY } from '@/config/build';
import { MMKVS } from '@/config/device-state';
import { Api } from '@/network/request';
import { amapSignInPosition } from '@/platform/amap';
import { duringOwnDialog } from '@/platform/own-dialog';
import type { Reply } from '@/records/reply';
import { MMKV_KEYS_APP } from '@/toolkit/keys';
import { messageOf } from '@/toolkit/text-of';

type Pair = [latitude: number, longitude: number];

interface LocationOption {
  /** "gcj02" asks for the coordinates of Chinese maps. */
  type?: string;
  beforeModalTitle?: string;
  beforeModalBody?: string;
}

/** Gives nothing when it takes longer; what comes later is dropped. */
export const within = <T>(limit: number, work: Promise<T>) =>
  Promise.race([work, new Promise<undefined>((resolve) => setTimeout(resolve, limit))]);

/** The device's own coordinates stay when the server cannot convert them. */
async function translateLocationToGcj02(pair: Pair): Promise<Pair> {
  const { data } = await Api.fetch<Reply & { object?: Pair }>('post/ptools_lbs/translate', {
    locations: pair,
    type: 1,
  });
  return data.status === 'success' && data.object ? data.object : pair;
}

export async function convertToGcj02<P extends Pick<LocationObject, 'coords'>>(position: P): Promise<P> {
  const [latitude, longitude] = await translateLocationToGcj02([
    position.coords.latitude,
    position.coords.longitude,
  ]);
  return { ...position, coords: { ...position.coords, latitude, longitude } };
}

const permissionStatus = async () => (await getForegroundPermissionsAsync()).status;

/** Whether the app may know where the phone is, be it roughly; asks the member if nobody has. */
export const askLocation = async () => (await duringOwnDialog(requestForegroundPermissionsAsync)).granted;

/**
 * Explains the system's question before it is first asked. A refusal is remembered for good; a dialog that closes
 * unanswered is none.
 */
async function refusalOf(storedKey: string, option: LocationOption) {
  if ((await permissionStatus()) !== 'undetermined') return undefined;
  if (MMKVS.getString(storedKey) === 'true') return 'stored';
  const { confirm, cancel } = await showModal({
    title: option.beforeModalTitle || '权限使用说明',
    content: option.beforeModalBody || '是否允许申请地理位置权限用于查找附近的门店？',
    cancelText: '取消',
    confirmText: '允许',
    styleType: 'wechat',
  });
  if (confirm) return undefined;
  if (cancel) MMKVS.set(storedKey, 'true');
  return 'modalCancel';
}

// One position for a screen

type Place = Pick<LocationObject['coords'], 'latitude' | 'longitude'> &
  Partial<Record<'accuracy' | 'speed', unknown>>;

const failure = (message_type: string, message: string) => ({
  errMsg: 'getLocation:fail',
  status: 'error',
  message_type,
  message,
});

const refused = (message_type: string, message = '请授权获取地理位置权限') =>
  failure(message_type, `${message}(${message_type})`);

export async function getLocation(option: LocationOption = {}) {
  if ((await permissionStatus()) === 'denied') return refused('denied');
  const refusal = await refusalOf(MMKV_KEYS_APP.rejectGetLocation, option);
  if (refusal === 'stored') return refused('rejectGetLocation', '用户之前拒绝获取地理位置');
  if (refusal) return refused(refusal);
  if (!(await askLocation())) return refused('requestMultipleFail', '请授权获取完整地理位置权限');
  const isGcj02 = option.type === 'gcj02';
  try {
    const position = await within(10_000, getCurrentPositionAsync({ accuracy: Accuracy.Balanced }));
    if (!position) return failure('timeout', '获取位置信息超时');
    return located((isGcj02 ? await convertToGcj02(position) : position).coords);
  } catch (error) {
    // On phones without Google's services only AMap finds a position, and only that of Chinese maps.
    const found = isGcj02 && (await within(10_000, amapPosition()).catch(() => undefined));
    return found ? located(found) : failure('exception', messageOf(error));
  }
}

function located({ accuracy, latitude, longitude, speed }: Place) {
  const place = { accuracy, horizontalAccuracy: accuracy, latitude, longitude, speed };
  return { errMsg: 'getLocation:ok', status: 'success', message_type: 'success', ...place };
}

const amapPosition = () => amapSignInPosition({ ios: AMAP_IOS_KEY, android: AMAP_ANDROID_KEY });

/** A position found by AMap, to sign in with at a place. */
export async function amapGetCurrentPositionSignIn(option: LocationOption = {}) {
  const refusal = await refusalOf(MMKV_KEYS_APP.rejectAmapGetLocation, option);
  if (refusal === 'stored') return refused('rejectAmapGetLocation', '用户之前拒绝获取地理位置');
  if (refusal) return refused(refusal);
  await askLocation();
  try {
    const position = await amapPosition();
    return { ...position, status: 'success', message_type: 'success' };
  } catch (error) {
    const message = messageOf(error);
    throw Object.assign(new Error(message), { status: 'error', message_type: 'exception' });
  }
}

/** A position as browsers offer it, also one that is known already. */
export async function currentPosition({
  enableHighAccuracy,
  maximumAge = 0,
  timeout = 60_000,
}: PositionOptions = {}) {
  const known = maximumAge ? await getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
  const accuracy = enableHighAccuracy ? Accuracy.High : Accuracy.Balanced;
  const position = known ?? (await within(timeout, getCurrentPositionAsync({ accuracy })));
  if (!position) throw new Error('获取位置信息超时');
  return position;
}
