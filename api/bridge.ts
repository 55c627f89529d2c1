/*
 * Answers web pages that ask for an operation by name. One table holds operations that return
 * their result, the other those that report through success and fail callbacks by way of answerWx.
 * wx.call serves both, wx.callFromWebview only the second, and scripts run by executeScript find
 * the two merged into one object of functions. What happens later, such as the course of a speech,
 * goes out as events on globalEvents.
 */
import { StatusBar } from 'react-native';

import { androidPermissions } from '@/api/android-permissions';
import { locationAnswering, locationCalling } from '@/api/bridge-location';
import { authorizeAppUser, deviceOperations } from '@/api/bridge-proxy';
import { Geolocation } from '@/api/geolocation';
import { currentPosition } from '@/api/location';
import { getNativePackage } from '@/api/native-packages';
import { runPageScript } from '@/api/page-script';
import { getStorage, multiGetStorage, setStorage } from '@/api/page-store';
import { callPackagePrinter } from '@/api/receipt-printer';
import { RuntimeApi } from '@/api/runtime-api';
import { ModalManager } from '@/api/slides';
import { tcpOperations } from '@/api/tcp-client';
import { NULL, typedStorage } from '@/api/typed-storage';
import { answerWx, type WxCallbacks } from '@/api/wx-callbacks';
import { asyncGetRootUrl, asyncSetRootUrl } from '@/config/base';
import { Api } from '@/network/request';
import { askAndroid } from '@/platform/permissions';
import { Printer } from '@/platform/printer';
import { speechEvents } from '@/platform/speech';
import type { Reply } from '@/records/reply';
import { EVENT_TO_WEBVIEW, globalEvents } from '@/toolkit/events';

/** What web pages may ask of the phone, by name. Pages send one argument, which nobody has checked. */
type Operations = Record<string, (argument: never) => unknown>;

// Those that answer with their result

async function getAppUser() {
  const { data } = await Api.fetch<Reply & { appuser?: unknown }>('post/zovur/get_installation_detail');
  // A reply with an error or with an appuser is passed on as it is; only one with neither leads to
  // the sign-in through WeChat.
  return data.status === 'error' || data.appuser ? data : authorizeAppUser();
}

const getRootConfig = () => ({ rootUrl: asyncGetRootUrl() });

/** Tells the pages how a speech goes, each moment once. */
function followSpeech() {
  for (const moment of ['start', 'finish', 'cancel'] as const) {
    // This runs before every speech, so without the removal a second speech would be told twice.
    // It drops listeners that other code has put on these events too.
    speechEvents.removeAllListeners(`tts-${moment}`);
    speechEvents.addListener(`tts-${moment}`, (data) => {
      globalEvents.emit(EVENT_TO_WEBVIEW, { type: `tts:${moment}`, data });
    });
  }
}

const audio = () => getNativePackage('Audio');

/**
 * Later entries win over the spread tables. That is how ttsSpeak below replaces the one of
 * deviceOperations, which would tell the pages nothing.
 */
const answering = {
  ...deviceOperations,
  ...tcpOperations,
  ...locationAnswering,
  callPackagePrinter,

  callVuqRuntime({ apiName, option }: { apiName: string; option?: unknown }) {
    console.log('callVuqRuntime', apiName);
    // Only own members may be called, so an inherited name such as toString ends in the error.
    if (!Object.hasOwn(RuntimeApi, apiName)) throw new Error(`没有这个操作: ${apiName}`);
    return (RuntimeApi as unknown as Record<string, (option: unknown) => unknown>)[apiName]!(option);
  },
  getAppUser,
  getRootConfig,
  setRootConfig({ rootUrl }: { rootUrl?: unknown }) {
    console.log('setRootConfig', rootUrl);
    // A missing or empty address changes nothing, and the call then just reads the current one.
    if (rootUrl) {
      if (typeof rootUrl !== 'string' || !/^https?:\/\/\w/i.test(rootUrl)) throw new Error('无效的网址');
      asyncSetRootUrl(rootUrl);
    }
    return getRootConfig();
  },
  executeScript({ script, params }: { script: string; params?: unknown }): Promise<unknown> {
    console.log('executeScript');
    // scriptPackages is built further down out of this very table. It can be named here because it
    // is read only when a script runs, after the module has loaded.
    return runPageScript(script, { script, params, packages: scriptPackages });
  },

  vuqGetStorage: getStorage,
  async vuqSetStorage({ key, value }: { key: string; value: unknown }) {
    // The result is awaited but not returned, so the page gets undefined and still learns of a
    // failure.
    await setStorage(key, value);
  },
  // A missing or empty list gives [] without asking the store.
  multiGetStorage: async ({ keys }: { keys?: string[] }) => (keys?.length ? multiGetStorage(keys) : []),
  getStorageSync(key: string) {
    const value = typedStorage.getItemSync(key);
    // NULL marks a missing key. This read gives '' for it, while getStorage below fails with 'data
    // not found'.
    return value === NULL ? '' : value;
  },
  // The second argument arrives only from page scripts, which call wx.setStorageSync("a", 2)
  // directly; wx.call hands over a single argument.
  setStorageSync: (key: string, data?: unknown) => typedStorage.setItemSync(key, data),
  removeStorageSync: (key: string) => typedStorage.removeItemSync(key),
  getStorageInfoSync: () => typedStorage.infoSync(),
  clearStorageSync: () => typedStorage.clearSync(),

  // wx.call turns a false argument into {}, so a plain truth test would hide the bar when a page
  // asks to show it. Comparing with true makes both false and {} show it.
  StatusBarSetHidden: (hidden: unknown) => StatusBar.setHidden(hidden === true),
  setTabBarBadge: RuntimeApi.setTabBarBadge,
  removeTabBarBadge: RuntimeApi.removeTabBarBadge,
  async requestAndroidPermission({ permission, options }: PermissionRequest) {
    // The list decides before Android is asked, so a refused permission opens no dialog.
    if (!androidPermissions.has(permission)) throw new Error('无效的权限');
    // The value is the answer from askAndroid, with 'granted' for a yes. Pages must compare the
    // text rather than test it for truth.
    return { granted: await askAndroid(permission, options) };
  },

  ttsSpeak(speech: Parameters<typeof deviceOperations.ttsSpeak>[0]) {
    // The listeners must be in place before the speech begins, or its start could go unheard.
    followSpeech();
    return deviceOperations.ttsSpeak(speech);
  },
  playAudio({ url, timeout }: { url: string; timeout?: number }) {
    const player = audio().createAudioPlayer(url);
    player.play();
    // The player is removed after the timeout, whether or not the sound has ended: a sound of 90
    // seconds needs a timeout above 90,000, as the default is 60,000 milliseconds. A timeout of 0
    // also means the default.
    setTimeout(() => player.remove(), timeout || 60_000);
  },
  // The caller gets the player itself and has to remove it; no timer does so as in playAudio.
  createAudioContext: () => audio().createAudioPlayer(),
  createInnerAudioContext: () => audio().createAudioPlayer(),
} satisfies Operations;

type PermissionRequest = { permission: string; options?: Parameters<typeof askAndroid>[1] };

// Those that answer through callbacks

function deprecated(): never {
  // answerWx turns the message into the answer, such as 'playVoice:fail deprecated'.
  throw new Error('deprecated');
}

const calling = {
  ...locationCalling,
  setStorage: ({ key, data }: { key: string; data: unknown }) => typedStorage.setItem(key, data),
  removeStorage: ({ key }: { key: string }) => typedStorage.removeItem(key),
  async getStorage({ key }: { key: string }) {
    const data = await typedStorage.getItem(key);
    if (data === NULL) throw new Error('data not found');
    // A stored null or undefined reaches the page as ''; other values, such as 0 or false, stay as
    // they are.
    return { data: data ?? '' };
  },
  getStorageInfo: () => typedStorage.info(),
  clearStorage: () => typedStorage.clear(),

  showToast: ModalManager.showToast,
  showLoading: ModalManager.showLoading,
  hideToast: ModalManager.hideToast,
  hideLoading: ModalManager.hideLoading,
  showModal: RuntimeApi.showModal,

  setInnerAudioOption: ({ obeyMuteSwitch = true }: { obeyMuteSwitch?: boolean }) =>
    audio().setAudioModeAsync({ playsInSilentMode: !obeyMuteSwitch }),
  getAvailableAudioSource: () => ({ audioSources: ['auto'] }),
  stopVoice: deprecated,
  playVoice: deprecated,
  pauseVoice: deprecated,
} satisfies Operations;

/** Pages written for mini-programs call these too, and expect nothing. */
const ignored = new Set([
  'startListernHost',
  'showActionSheet',
  'openLocation',
  'chooseLocation',
  'saveVideoToPhotoAlbum',
  'createVideoContext',
  'chooseVide',
  'chooseMedia',
]);

/**
 * The name is not checked here. Callers must first make sure that it is an own key of the calling
 * table, or the lookup could give undefined or an inherited function.
 */
const runCalling = (name: string, options: WxCallbacks) =>
  answerWx(name, options, (calling as unknown as Record<string, (options: object) => object>)[name]!);

export const wx = {
  /** Gives the operation's result; one that answers through callbacks gives none. */
  async call(name: string, argument?: unknown): Promise<unknown> {
    // Names with a leading underscore and the ignored ones end here quietly; further down an
    // unknown name throws.
    if (name.startsWith('_') || ignored.has(name)) return undefined;
    // The operation is not awaited, so this resolves before it has finished. The spread copies the
    // options and makes {} of a missing argument.
    if (Object.hasOwn(calling, name)) return void runCalling(name, { ...(argument as object) });
    if (!Object.hasOwn(answering, name)) throw new Error(`没有这个操作: ${name}`);
    // Every falsy argument becomes {}, also 0, '' and false, so operations can destructure it.
    return (answering as Record<string, (argument: unknown) => unknown>)[name]!(argument || {});
  },

  onLocationChange: Geolocation.onLocationChange.bind(Geolocation),

  /** The operation answers through `callback`, or not at all. */
  callFromWebview(name: string, options: unknown, callback: WxCallbacks['success']) {
    // A name from the answering table is dropped here as well, without an error and without a call
    // of the callback.
    if (!Object.hasOwn(calling, name)) return;
    // Success and failure share one callback, and the page tells them apart by errMsg. These
    // members follow the spread so that they replace what the page sent, and complete is cleared
    // so that the callback is not joined by a second one.
    void runCalling(name, { ...(options as object), success: callback, fail: callback, complete: undefined });
  },
};

/** What the scripts of web pages find in the app. */
const scriptPackages = {
  ...(Object.fromEntries(
    ['WebBrowser', 'Platform', 'Alert', 'Location', 'Device', 'Notifications'].map((name) => [
      name,
      getNativePackage(name),
    ]),
  ) as object),
  NativeAsyncStorage: getNativePackage('AsyncStorage'),
  Geolocation: { getCurrentPosition: currentPosition },
  Printer,
  Sound: getNativePackage('Audio'),
  Api,
  /** Scripts call the operations by their own names, also with more than one argument. */
  wx: {
    ...answering,
    ...(Object.fromEntries(
      Object.keys(calling).map((name) => [
        name,
        (options: WxCallbacks = {}) => void runCalling(name, options),
      ]),
    ) as object),
    ...wx,
  },
};
