import {
  APPLICATION_ID,
  APP_ICON_KEY,
  APP_NAME,
  FILE_BASE_URL,
  ICP,
  PRIVACY_TERM_URL,
  RELEASE_ID,
  RELEASE_VERSION,
  SERVICE_TERM_URL,
  TERM_CONTENT,
} from '@/config/build';

interface Switch {
  active: boolean;
  key: string;
  label: string;
}

interface LaunchStyle {
  forceAgreeAgreement?: boolean;
  disableAutoLaunch?: boolean;
  splashScreenDelay?: number;
  loadingColor?: string;
  loadingViewBackgroundColor?: string;
  termsViewBackgroundColor?: string;
  errorViewBackgroundColor?: string;
  errorTextColor?: string;
}

interface TermsStyle {
  titleText?: string;
  cancelButtonText?: string;
  confirmButtonText?: string;
  maskBackgroundColor?: string;
  modalBackgroundColor?: string;
  modalTextColor?: string;
  cancelButtonTextColor?: string;
  cancelButtonBackgroundColor?: string;
  confirmButtonTextColor?: string;
  confirmButtonBackgroundColor?: string;
}

/** The optional members are for releases that want another look; this one keeps every default. */
interface AppSettingsData {
  androidPermissions: Switch[];
  files: string[];
  icp: string;
  iosPermissions: Switch[];
  plugins: Switch[];
  popupTermContent: string;
  privacyTermUrl: string;
  serviceTermUrl: string;
  launchStyle?: LaunchStyle;
  termsStyle?: TermsStyle;
  themeColors?: Partial<
    Record<'primary' | 'background' | 'card' | 'text' | 'border' | 'notification', string>
  >;
  backBehavior?: 'firstRoute' | 'initialRoute' | 'order' | 'history' | 'fullHistory' | 'none';
  welkanAppSettingsID?: number;
}

const switches = (active: boolean, prefix: string, labels: Record<string, string>): Switch[] =>
  Object.entries(labels).map(([name, label]) => ({ active, key: prefix + name, label }));

const data: AppSettingsData = {
  // Nothing reads the lists of permissions and plugins. What the Android app asks for stands in `app.json`.
  androidPermissions: [
    ...switches(true, 'android.permission.', {
      FOREGROUND_SERVICE: '前台服务',
      INTERNET: '网络访问',
      READ_EXTERNAL_STORAGE: '从外部存储读取',
      WRITE_EXTERNAL_STORAGE: '写入到外部存储',
      SYSTEM_ALERT_WINDOW: '显示在所有其他应用的顶部的提醒',
      VIBRATE: '震动',
      WAKE_LOCK: '避免睡眠或屏幕变暗',
      OBSERVE_GRANT_REVOKE_PERMISSIONS: '观察权限更改',
      CAMERA: '使用相机',
      ACCESS_WIFI_STATE: '获取 Wi-Fi 状态',
      ACCESS_NETWORK_STATE: '获取 GSM 网络信息',
      CHANGE_NETWORK_STATE: '改变网络连接状态',
    }),
    ...switches(false, 'android.permission.', {
      ACCESS_COARSE_LOCATION: '大致位置',
      ACCESS_FINE_LOCATION: '精确位置',
      ACCESS_BACKGROUND_LOCATION: '后台位置',
      ACCESS_LOCATION_EXTRA_COMMANDS: '额外位置命令',
      CHANGE_WIFI_STATE: '改变 Wi-Fi 状态',
      ACCESS_MEDIA_LOCATION: '媒体文件的位置',
      BLUETOOTH: '蓝牙',
      BLUETOOTH_ADMIN: '管理蓝牙',
      BLUETOOTH_ADVERTISE: '蓝牙广播',
      BLUETOOTH_CONNECT: '蓝牙连接',
      BLUETOOTH_SCAN: '蓝牙扫描',
      READ_PHONE_STATE: '手机状态',
      RECORD_AUDIO: '录音',
      MODIFY_AUDIO_SETTINGS: '修改声音设置',
      READ_MEDIA_IMAGES: '读取图片',
      READ_MEDIA_VIDEO: '读取视频',
      READ_MEDIA_AUDIO: '读取音频',
      RECEIVE_BOOT_COMPLETED: '开机启动',
    }),
  ],
  files: [],
  icp: ICP,
  iosPermissions: [
    ...switches(true, 'NS', {
      CameraUsageDescription: '允许 $(PRODUCT_NAME) 使用摄像头拍照设置为头像',
      LocationWhenInUseUsageDescription: '允许 $(PRODUCT_NAME) 获取用户的位置用于定位收货地址',
      MicrophoneUsageDescription: '不使用此权限',
    }),
    ...switches(false, 'NS', {
      BluetoothAlwaysUsageDescription: '蓝牙',
      PhotoLibraryUsageDescription: '读取相册',
      PhotoLibraryAddUsageDescription: '写入相册',
    }),
  ],
  plugins: switches(true, '', { push: '阿里云推送(新版)', notifications: '本地通知' }),
  popupTermContent: TERM_CONTENT,
  privacyTermUrl: PRIVACY_TERM_URL,
  serviceTermUrl: SERVICE_TERM_URL,
};

export const appRelease = {
  _appsettings: {
    background_color: '#ffffff',
    company_id: 24999,
    created: '2023-03-21T11:09:27.689958',
    data,
    id: 250,
    is_active: true,
    last_modified: '2023-03-21T11:09:27.689964',
    logo: APP_ICON_KEY,
    name: APP_NAME,
    package_name: APPLICATION_ID,
    platform: 'android',
    start_screen: 'start-screen.png',
  },
  apk_url: null,
  appsettings_id: 250,
  channel: 'store',
  company_id: 24999,
  created: '2025-12-10T09:30:56.048849',
  data: {},
  dissue_id: 668005,
  id: RELEASE_ID,
  is_active: true,
  last_modified: '2025-12-10T09:30:56.048860',
  page_id: 1160901,
  platform: 'android',
  zovur_url: `${FILE_BASE_URL}releases/${RELEASE_ID}.apk`,
  state: 'pending',
  version: RELEASE_VERSION,
};
