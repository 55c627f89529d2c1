import AsyncStorage from '@react-native-async-storage/async-storage';
import * as NetInfo from '@react-native-community/netinfo';
import { requireOptionalNativeModule } from 'expo';
import * as Audio from 'expo-audio';
import * as Device from 'expo-device';
import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import {
  Animated,
  AppState,
  BackHandler,
  DeviceEventEmitter,
  Dimensions,
  Linking,
  NativeEventEmitter,
  NativeModules,
  PanResponder,
  Platform,
  Share,
  StatusBar,
} from 'react-native';

import { PemtrixGDT, PemtrixGDTSplash } from '@/api/ads';
import { getScreenInfo } from '@/api/filters';
import {
  checkNotificationsPermission,
  openNotificationsSettings,
  requestNotificationsPermission,
  setupAliyunPush,
} from '@/api/push';
import { showAlert } from '@/platform/alert';
import { Alipay } from '@/platform/alipay';
import { amapRoute } from '@/platform/amap';
import { Keyboard, ScreenOrientation, SystemNavigationBar, loadTcpSocket } from '@/platform/device-packages';
import { downloadDocument, findDocument, saveDocumentToAlbum, writeDocument } from '@/platform/documents';
import { openInAppBrowser } from '@/platform/links';
import { askAndroid, hasAndroid } from '@/platform/permissions';
import { askAlbumPermission } from '@/platform/photo-album';
import { pushSdk } from '@/platform/push-sdk';
import { speechVoices, startSpeaking, stopSpeaking } from '@/platform/speech';
import { WeChat } from '@/platform/wechat';
import { connectToWifi, currentWifi } from '@/platform/wifi';

const AMAP_NOTICE = `
使用高德导航前请您务必审慎阅读、充分理解并同意《高德导航隐私权政策》
1. 为向您提供交易相关基本功能，我们会收集、使用必要的信息；
2. 基于您的明示授权，我们可能会获取您的位置（为您提供附近的商品、店铺及优惠资讯等）等信息，您有权拒绝或取消授权；
3. 我们会采取业界先进的安全措施保护您的信息安全；
4. 未经您同意，我们不会从第三方处获取、共享或向提供您的信息；
`;

function requiredRoute() {
  if (!amapRoute) throw new Error('高德导航不可用');
  return amapRoute;
}

const PemtrixAmap = {
  amapShowRouteActivity: async (...args: unknown[]) => requiredRoute().amapShowRouteActivity(...args),
  amapPrivacyCompliance: async (title = '温馨提示', text?: string | null) =>
    requiredRoute().amapPrivacyCompliance(title, text ?? AMAP_NOTICE),
};

/** A native module as it is, or null in builds without it. */
const native = (name: string) => requireOptionalNativeModule<object>(name);

/** By the names that page code knows. */
const packages = {
  // Makers' services
  Alipay,
  WeChat,
  Pemtrix: native('Pemtrix'),
  PemtrixGDT,
  PemtrixGDTSplash,
  PemtrixAmap,
  AliyunPushPackage: {
    setupAliyunPush,
    checkNotificationsPermission,
    requestNotificationsPermission,
    openNotificationsSettings,
    AliyunPushModule: pushSdk,
  },

  // The control toolkit
  Animated,
  AppState,
  BackHandler,
  DeviceEventEmitter,
  Dimensions,
  Linking,
  NativeEventEmitter,
  NativeModules,
  PanResponder,
  Platform,
  Share,
  StatusBar,
  TextDecoder,
  TextEncoder,

  // The app's own device services
  Alert: { alert: showAlert },
  ExtraDimensions: {
    getRealWindowHeight: () => Dimensions.get('screen').height,
    getRealWindowWidth: () => Dimensions.get('screen').width,
    getStatusBarHeight: () => getScreenInfo().statusBarHeight,
    getSoftMenuBarHeight: () => getScreenInfo().safeAreaHeight,
    isSoftMenuBarEnabled: () => getScreenInfo().safeAreaHeight > 0,
    getSmartBarHeight: () => 0,
  },
  FileSystem: { downloadDocument, findDocument, writeDocument },
  Keyboard,
  MediaLibrary: { askAlbumPermission, saveDocumentToAlbum },
  PermissionsAndroid: { check: hasAndroid, request: askAndroid },
  ScreenOrientation,
  SystemNavigationBar,
  Tts: { speechVoices, startSpeaking, stopSpeaking },
  WebBrowser: { openBrowserAsync: openInAppBrowser },
  WifiManager: { connectToWifi, currentWifi },

  // Libraries
  AsyncStorage,
  Audio,
  Device,
  DocumentPicker,
  ImagePicker,
  Location,
  NetInfo,
  get TcpSocket() {
    return loadTcpSocket();
  },

  // Offered by builds that bring them
  Battery: native('ExpoBattery'),
  BleManager: native('BleManager'),
  BlePLX: native('BlePlx'),
  Haptics: native('ExpoHaptics'),
  ImageManipulator: native('ExpoImageManipulator'),
  Notifications: native('ExpoNotificationScheduler'),
  get bleManagerEmitter() {
    return new NativeEventEmitter(
      native('BleManager') as ConstructorParameters<typeof NativeEventEmitter>[0],
    );
  },
};

type Packages = typeof packages;

/** Page code reaches through it what the other operations do not wrap. */
export const getNativePackage = <Name extends string>(name: Name) =>
  (Object.hasOwn(packages, name)
    ? packages[name as keyof Packages]
    : undefined) as Name extends keyof Packages ? Packages[Name] : undefined;
