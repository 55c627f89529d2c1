/*
 * Gathers what page code can ask for by name into one flat object. Most members come straight from
 * other modules; the rest are wrapped here so that they answer with an `errMsg` or a `status`, or
 * take their arguments in the shape that pages send. The only state held here is the closer of the
 * latest loading box, which ties `hideLoading` to `showLoading`. `mixin` makes a class out of such
 * an object, so that instances offer the same functions.
 */
import { downloadFile } from '@/api/download';
import { editorParagraphs, isEditorState } from '@/api/editor-state';
import { getScreenInfo, htmlToText, pm } from '@/api/filters';
import { launchApp } from '@/api/launch-slot';
import { getLocation } from '@/api/location';
import { getNativePackage } from '@/api/native-packages';
import { openLoading } from '@/api/open-loading';
import { openSystemShare, previewImage, type ShareSheetOptions } from '@/api/overlay-requests';
import {
  clearStorage,
  getStorage,
  getStorageInfo,
  multiGetStorage,
  removeStorage,
  setStorage,
} from '@/api/page-store';
import {
  hideTabBar,
  removeTabBarBadge,
  setScreenOptionsMap,
  setTabBarBadge,
  setTabBarItem,
  setTabBarStyle,
  showTabBar,
} from '@/api/tab-events';
import {
  hideAllToast,
  saveImageToPhotosAlbum,
  setClipboardData,
  showModal,
  showToast,
} from '@/api/ui-operations';
import { getReleaseInfo } from '@/config/base';
import { MAP_SITE_HOST } from '@/config/build';
import { getInstallation, getLang, getNimbraState } from '@/config/device-state';
import { siteuserLogin, siteuserLogout } from '@/network/session';
import { setLang } from '@/network/translation';
import { setGlobalUploadFile, uploadFile } from '@/network/upload';
import { showAlert } from '@/platform/alert';
import { getSystemInfoSync } from '@/platform/device-info';
import { openInAppBrowser, openUrl } from '@/platform/links';
import { askAndroid } from '@/platform/permissions';
import { WeChat } from '@/platform/wechat';
import { Uint8ArrayToBase64, base64Decode, base64Encode, base64ToUint8Array } from '@/toolkit/base64';
import { globalEvents } from '@/toolkit/events';
import { textOf } from '@/toolkit/text-of';

/** Web pages close their loading box by name: no function reaches them. */
let closeLoading = () => {};

function showLoading(...options: Parameters<typeof openLoading>) {
  // Only one closer is remembered. If the earlier box were not closed first, its closer would be
  // overwritten and `hideLoading` could no longer reach it.
  closeLoading();
  closeLoading = openLoading(...options);
  return { errMsg: 'showLoading:ok' };
}

function hideLoading() {
  // Before the first `showLoading` this is the empty function, so hiding then merely answers ok.
  closeLoading();
  return { errMsg: 'hideLoading:ok' };
}

function hideToast() {
  hideAllToast();
  return { errMsg: 'hideToast:ok' };
}

/**
 * Null, undefined and the empty string come back unchanged. The paragraphs of an editor document
 * are joined with nothing between them: 'one' and 'two' give 'onetwo'.
 */
function richtextToText(text?: string | null) {
  if (!text) return text;
  if (!isEditorState(text)) return htmlToText(text);
  return editorParagraphs(text).join('');
}

/** Calls at once; what the call throws becomes an answer. */
async function asPromiseNoReject<A, R>(run: (argument: A) => R, argument: A) {
  try {
    // The await brings rejections into the catch as well, not only what `run` throws at once.
    return await run(argument);
  } catch (error) {
    return { errMsg: `asPromiseNoReject:fail ${String(error)}` };
  }
}

/** Opens the dialler; without a number nothing happens. */
function makePhoneCall({ phoneNumber }: { phoneNumber?: string }) {
  if (!phoneNumber) return { errMsg: 'makePhoneCall:fail parameter error' };
  openUrl(`tel:${phoneNumber}`);
  return { errMsg: 'makePhoneCall:ok' };
}

interface Place {
  latitude: number;
  longitude: number;
  name?: string;
}

function openLocation({ latitude, longitude, name }: Place) {
  // The name is encoded because an `&` in it would start another parameter. An empty name falls
  // back to the default just as a missing one does.
  const query = `q=${latitude},${longitude}&name=${encodeURIComponent(name || '查看位置')}`;
  void openInAppBrowser(`${MAP_SITE_HOST}/?${query}`);
  return { errMsg: 'openLocation:ok' };
}

/** The signed-in member's id, or nothing: this alone decides whether somebody is signed in. */
function getLoginSiteuserId() {
  // Both parts are needed: a member still held in the state does not count without a token, and a
  // token without a loaded member gives undefined.
  return getInstallation()?.siteuser_token ? getNimbraState()?.siteuser?.id : undefined;
}

async function logout() {
  return (await siteuserLogout())
    ? { status: 'success', message: '退出登录成功' }
    : { status: 'error', message: '退出登录失败' };
}

/**
 * Read by position from `uploadFile`: 0 is the file, 1 the provider and 3 the callback. Position 2
 * is passed as undefined below, so a change in the order of its parameters must be followed here.
 */
type Upload = Parameters<typeof uploadFile>;

const uploadFileToOSS = (request: { file: Upload[0]; provider?: Upload[1]; callback?: Upload[3] }) =>
  uploadFile(request.file, request.provider ?? 'default', undefined, request.callback);

/** Ends once it has been read, for those who wait for that: a mere `PromiseLike` need not be waited for. */
const alert = (title: string, message?: string): PromiseLike<void> =>
  new Promise((resolve) => {
    // Pressing the button is what resolves the promise.
    showAlert(textOf(title), textOf(message), [{ text: '确定', onPress: resolve }]);
  });

/** What page code may ask of the phone, by name: free functions that need no object. */
export const RuntimeApi = {
  // The arrow looks up the global at each call and hands on the request alone.
  CAF: (request: number) => cancelAnimationFrame(request),
  RAF: (callback: (time: number) => void) => requestAnimationFrame(callback),
  Uint8ArrayToBase64,
  alert,
  asPromiseNoReject,
  base64Decode,
  base64Encode,
  base64ToUint8Array,
  clearLastHref() {},
  clearStorage,
  downloadFile,
  getClipboardData: async () => ({ data: undefined }),
  getLang,
  // There is never an address to report, but the full shape is kept, so a caller can read a key of
  // `query` without a check.
  getLastHref: () => ({ url: null, path: null, search: null, query: {} }),
  getLocation,
  getLoginSiteuserId,
  // Called by name, so that the libraries behind it are not loaded before a page asks for one.
  getNativePackage: <Name extends string>(name: Name) => getNativePackage(name),
  getPlatformPx: pm,
  getReleaseInfo,
  getScreenInfo,
  getStorage,
  getStorageInfo,
  getSystemInfoSync,
  // `void` keeps the result of `emit` from becoming the answer to the page.
  hideBrisco: () => void globalEvents.emit('useBrisco.enable', false),
  hideLoading,
  hideShareMenu: () => ({ errMsg: 'hideShareMenu:ok' }),
  hideTabBar,
  hideToast,
  launchApp,
  loginByToken: siteuserLogin,
  logout,
  makePhoneCall,
  multiGetStorage,
  // Called on `WeChat` itself, since a bare reference to the method would lose its `this`.
  openCustomerServiceChat: (corpId: string, url: string) => WeChat.openCustomerServiceChat(corpId, url),
  openLocation,
  openURL: ({ url }: { url: string }) => openUrl(url),
  previewImage,
  removeStorage,
  removeTabBarBadge,
  requestAndroidPermission: async (permission: string) => ({ status: await askAndroid(permission) }),
  richtextToText,
  saveImageToPhotosAlbum,
  setClipboardData,
  setGlobalUploadFile,
  setLang,
  setScreenOptionsMap,
  setStorage,
  setTabBarBadge,
  setTabBarItem,
  setTabBarStyle,
  showBrisco: () => void globalEvents.emit('useBrisco.enable', true),
  showLoading,
  showModal,
  showSystemShare: (options: ShareSheetOptions) => openSystemShare(true, options),
  showTabBar,
  showToast,
  uploadFileToOSS,
};

/** A class without fields whose instances answer every member of the sources. */
export function mixin<T extends object>(source: T): new () => T {
  // The members are copied once onto the prototype, so all instances share them and a member added
  // to the source later is not seen. They are not own properties of an instance: `Object.keys` on
  // a new one is empty.
  class Mixed {}
  Object.assign(Mixed.prototype, source);
  return Mixed as new () => T;
}
