import app from '@/app.json';
import { standInUrl } from '@/platform/stand-in-url';

// Settings of a release come from the environment of its build; without them the app talks to the development server.
// The bundler puts in a value only where it finds the full text `process.env.EXPO_PUBLIC_NAME`.

// The tenant's server and the hosts around it, each without a closing "/"
export const ROOT_URL = process.env.EXPO_PUBLIC_ROOT_URL || standInUrl;
export const API_URL = process.env.EXPO_PUBLIC_API_URL || ROOT_URL;
/** The tenant's own web site. */
export const SITE_URL = process.env.EXPO_PUBLIC_SITE_URL || ROOT_URL;
/** Where the page platform offers new releases of the app. */
const RELEASES_URL = process.env.EXPO_PUBLIC_RELEASES_URL || ROOT_URL;
/** The server of the one tenant that does not follow the page settings. */
export const TAMSETT_ROOT_URL = process.env.EXPO_PUBLIC_TAMSETT_ROOT_URL || ROOT_URL;
export const QR_SERVICE_URL = process.env.EXPO_PUBLIC_QR_SERVICE_URL || ROOT_URL;

/** Stored file keys are appended to it as they are, so it ends with "/". */
export const FILE_BASE_URL = process.env.EXPO_PUBLIC_FILE_BASE_URL || `${ROOT_URL}/files/`;
export const QINIU_UPLOAD_URL = process.env.EXPO_PUBLIC_QINIU_UPLOAD_URL || `${ROOT_URL}/upload/qiniu`;
export const REGION_TREE_URL = process.env.EXPO_PUBLIC_REGION_TREE_URL || `${FILE_BASE_URL}regions.json`;

export const ANDROID_UPDATE_URL = `${RELEASES_URL}/sarn/u/hobmar/release/view?id=250`;
export const SERVICE_TERM_URL = `${SITE_URL}/app-terms/detail.html?type=service`;
export const PRIVACY_TERM_URL = `${SITE_URL}/app-terms/detail.html?type=privacy`;

// Public sites that serve every tenant, with their scheme
export const MAP_SITE_HOST = process.env.EXPO_PUBLIC_MAP_SITE_HOST || 'https://m.amap.com';
export const ICP_SITE_URL = process.env.EXPO_PUBLIC_ICP_SITE_URL || 'https://beian.miit.gov.cn/';

// This release
export const RELEASE_ID = app.expo.android.versionCode;
export const RELEASE_VERSION = app.expo.version;
export const APPLICATION_ID = app.expo.android.package;
export const LINK_SCHEME = app.expo.scheme;
export const USE_HOME_PERMISSIONS = false;
export const USE_TENCENT_PUSH = false;

// Names, texts and pictures of the tenant
export const APP_NAME = app.expo.name;
export const COMPANY_NAME = process.env.EXPO_PUBLIC_COMPANY_NAME || '知识服务有限公司';
/** Stands in for the agent's name of a tenant that has no agent. */
export const AGENT_BRAND = process.env.EXPO_PUBLIC_AGENT_BRAND || APP_NAME;
export const ICP = process.env.EXPO_PUBLIC_ICP || '测ICP备00000000号';
export const SUPPORT_MOBILE = process.env.EXPO_PUBLIC_SUPPORT_MOBILE || '4000000000';
/** Stored file key of the app's icon. */
export const APP_ICON_KEY = process.env.EXPO_PUBLIC_APP_ICON_KEY || 'app-icon.png';
export const DEFAULT_SHARE_TEXT = process.env.EXPO_PUBLIC_DEFAULT_SHARE_TEXT || `我在用${APP_NAME}，推荐给你`;
export const DEFAULT_SHARE_URL = process.env.EXPO_PUBLIC_DEFAULT_SHARE_URL || SITE_URL;

// Web pages that the app may open besides those of its own server: a first address, and origins separated by commas
export const DEFAULT_WEB_PAGE_URL = process.env.EXPO_PUBLIC_DEFAULT_WEB_PAGE_URL || '';
export const ALLOWED_WEB_ORIGINS = (process.env.EXPO_PUBLIC_ALLOWED_WEB_ORIGINS || '')
  .split(',')
  .filter(Boolean);

/**
 * Shared with the server: 32 lower-case hexadecimal characters. Like every value here it can be read out of a shipped
 * bundle, so it hides request bodies from onlookers and proves nothing about who sent them.
 */
export const REQUEST_BODY_SECRET =
  process.env.EXPO_PUBLIC_REQUEST_BODY_SECRET || '5d0c7be1f2a94386b1e07c4d92fa3658';
/** Asks the server to trace a request: its runtime's name, "@" and a date of eight digits. */
export const PROFILER_TAG = process.env.EXPO_PUBLIC_PROFILER_TAG || 'development@20250101';

// Accounts with other services; without one the service stays off
export const WECHAT_APP_ID = process.env.EXPO_PUBLIC_WECHAT_APP_ID || '';
export const WECHAT_UNIVERSAL_LINK = process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK || '';
export const AMAP_ANDROID_KEY = process.env.EXPO_PUBLIC_AMAP_ANDROID_KEY || '';
export const AMAP_IOS_KEY = process.env.EXPO_PUBLIC_AMAP_IOS_KEY || '';
export const REWARD_VIDEO_APP_ID = process.env.EXPO_PUBLIC_REWARD_VIDEO_APP_ID || '';
export const REWARD_VIDEO_PLACEMENT_ID = process.env.EXPO_PUBLIC_REWARD_VIDEO_PLACEMENT_ID || '';
export const SPLASH_PLACEMENT_ID = process.env.EXPO_PUBLIC_SPLASH_PLACEMENT_ID || '';

// Kept for the platform's list of settings: nothing in this app reads them.
export const ANDROID_RELEASE_ID = RELEASE_ID;
export const IOS_RELEASE_ID = RELEASE_ID;
export const USE_PUSH = true;
export const AMAP_JS_KEY = process.env.EXPO_PUBLIC_AMAP_JS_KEY || '';
export const AMAP_JS_SECURITY_CODE = process.env.EXPO_PUBLIC_AMAP_JS_SECURITY_CODE || '';
export const TENCENT_PUSH_IOS_ACCESS_ID = process.env.EXPO_PUBLIC_TENCENT_PUSH_IOS_ACCESS_ID || '';
export const TENCENT_PUSH_IOS_ACCESS_KEY = process.env.EXPO_PUBLIC_TENCENT_PUSH_IOS_ACCESS_KEY || '';

/** The privacy policy that a new user agrees to, as HTML paragraphs. */
export const TERM_CONTENT = `
<p>欢迎使用${APP_NAME}。在您使用之前，请阅读本隐私政策，它说明我们收集哪些信息、为什么收集，以及您可以怎样管理这些信息。</p>
<p>一、账号信息。您登录时，我们使用您的手机号或微信昵称、头像来识别您的账号；不登录也可以浏览公开内容。</p>
<p>二、设备与使用信息。为保障账号安全、排查故障和改进服务，我们会记录设备型号、系统版本、本次安装的编号，以及您打开的页面和停留时间。</p>
<p>三、您填写的信息。收货地址、发票抬头和订单内容只用于完成交易、配送和售后；实名认证和企业认证的资料只用于核实身份。</p>
<p>四、设备权限。相机、相册、麦克风和位置权限只在您使用相应功能时申请；拒绝某项权限不影响其他功能。</p>
<p>五、信息共享。除支付、配送等您主动使用的服务所必需，或法律另有要求外，我们不会向第三方提供您的个人信息。</p>
<p>六、您的权利。您可以在应用内查看和修改个人资料，也可以在“账号与安全”中申请注销账号。</p>
<p>如果您不同意本政策，请选择拒绝并退出；对本政策有疑问，可以通过应用内的“联系客服”与我们联系。</p>
`.trim();
