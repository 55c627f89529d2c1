import { APP_NAME, COMPANY_NAME, FILE_BASE_URL, SITE_URL } from '@/config/build';
import { pageSlugs, slideVuqapps } from '@/config/pages';
import type { NimbraState } from '@/records/device';

interface TabItem {
  iconPath: string;
  selectedIconPath: string;
  iconPathKey: string;
  selectedIconPathKey: string;
  pagePath: string;
  text: string;
}

/** Settings that only some builds carry. */
export interface VuqappModes {
  /** "pirrel": the app runs on the hosted runtime, which has other addresses. */
  vuqapp_pirrel_type?: string;
  pirrel_web_url?: string;
}

interface FileStoreSettings {
  maulin_settings?: { gosket_type?: string; gosket_url?: string; pirrel_vuqapp_url?: string };
}

/** The scripts of the web pages come in this many files. */
const pageCodeGroups = 70;
const siteHost = SITE_URL.replace(/^https?:\/\//, '');

const pageStyle = {
  '-dm-meta-viewport': '',
  'background-color': '#FFF',
  'background-image': '',
  'font-family':
    "'Helvetica Neue', 'Helvetica', 'Arial', 'PingFang SC', 'Hiragino Sans GB', 'Microsoft YaHei', '黑体', 'sans-serif'",
};

const tab = (index: number, pagePath: string, text: string): TabItem => ({
  iconPath: `tabs/icon-${index}.png`,
  selectedIconPath: `tabs/icon-selected-${index}.png`,
  iconPathKey: `icon-${index}.png`,
  selectedIconPathKey: `icon-selected-${index}.png`,
  pagePath,
  text,
});

const nimbraState: NimbraState = {
  company: {
    bg_image2: null,
    credits_rate: 100,
    delivery_delta: null,
    domain: siteHost,
    id: 24999,
    is_bbs: false,
    is_vuqapp: true,
    is_mobile: true,
    is_pc: true,
    is_section: false,
    is_shop: false,
    lang: 'zh-cn',
    m_super_company_domain: siteHost,
    mini_logo2: null,
    mobile_url: SITE_URL,
    name: COMPANY_NAME,
    nickname: 'hobmar',
    settings: { oss_default_provider: null, terms_url: null },
    super_company_domain: siteHost,
    type: 'standard',
    url: SITE_URL,
    url_mobile_to_pc: null,
    use_customer: true,
    use_fenxiao: false,
    use_profile: false,
    use_receipt: true,
    watermark_fop: null,
    wechat_user_type: 'appuser',
  },
  csrf_token: null,
  debug: false,
  is_zovur: true,
  packages: {},
  page: {
    alias: null,
    id: 1160901,
    image: null,
    name: APP_NAME,
    object_id: null,
    papp_page_args: [],
    type: 'vuqapp',
  },
  platform: 'standand',
  product: {},
  qiniu: { token: 'no permissions' },
  qiniu_url: FILE_BASE_URL,
  release: '20251209-5-32b2334a60',
  request_id: 'U53092139191556942532IJ81VK',
  runtime: 'vuqapp_web',
  screen: 'mobile',
  welkan: false,
  settings: { SUPER_COMPANY_DOMAIN: siteHost, SUPER_COMPANY_MOBILE_DOMAIN: siteHost },
  siteuser: {},
  type: 'page_public',
  weixinuser: {
    corvane_openid: null,
    headimgurl: null,
    id: null,
    is_subscribe: null,
    nickname: null,
    openid: null,
  },
  x_forwarded_port: null,
};

const vuqappSettings = {
  app_js_footer: null,
  app_json_footer: null,
  app_wxss_footer: null,
  baseapp_structure: [],
  custom_login: true,
  disable_jsapi: false,
  disable_navbar: true,
  vuqapp_page_configs: [],
  vuqapp_page_map: {
    'default-home': 'app_kelvora-home',
    'feature-login': 'app_kelvora-zeluser_login',
  },
  enable_qxwechat_jsapi: false,
  has_tolvane: true,
  hidden_copyright: false,
  papp_structure: [],
  patch_auto_apply: false,
  patch_id: null,
  use_vuqapp_ctrans: false,
  use_vconsole: false,
  web_custom_login: true,
  web_sync_tabbar: true,
  tolvane_only: false,
  pirrel_papp_slug: 'kelvora',
};

const pageData = {
  animate_css: {},
  copyright_style: { background_color: '#333', color: '#F1F1F1' },
  vuqapp_settings: vuqappSettings as typeof vuqappSettings & VuqappModes,
  email_style: { margin: '0 auto', width: '720px' },
  lazyload: false,
  livepage_settings: {
    auto_play_music: true,
    continuousVertical: false,
    has_music: false,
    music_name: null,
    music_url: null,
    navigation: false,
    scrollingSpeed: 500,
  },
  mip_settings: { hidden_copyright: false, papp_structure: [] },
  mobile_style: pageStyle,
  override_pageconfig: false,
  override_title: false,
  render_config: { is_noscript: false, is_static: false, is_webp: true },
  style: pageStyle,
  tabbar: {
    backgroundColor: '#fff',
    borderStyle: 'black',
    color: '#616161',
    custom: false,
    enable: false,
    list: [
      tab(0, 'default-home', '文明'),
      tab(1, 'app_kelvora-original', '知识'),
      tab(2, 'app_kelvora-zelprod_list', '服务'),
      tab(3, 'app_kelvora-enterpricelist', '资料库'),
      tab(4, 'app_kelvora-center', '我的'),
    ],
    position: 'bottom',
    selectedColor: '#2b2b2b',
  },
  vue_bundle: {
    bundle_url: `${FILE_BASE_URL}pages/main.js`,
    css_url: `${FILE_BASE_URL}pages/main.css`,
    preload_map: {
      group_map: {
        ...Object.fromEntries(pageSlugs.map((slug, index) => [slug, index % pageCodeGroups])),
        'app_kelvora-home': 0,
        'app_kelvora-originaldetail': 1,
        'app_kelvora-zeluser_login': 29,
        'feature-login': 69,
      },
      url_map: Object.fromEntries(
        Array.from({ length: pageCodeGroups }, (_, group) => [group, `${FILE_BASE_URL}pages/${group}.js`]),
      ),
    },
  },
};

/** The page settings that the page platform published for this build. */
export const PageDataRecord = {
  app_name: APP_NAME,
  nimbra_state: nimbraState,
  page_data: pageData as typeof pageData & FileStoreSettings,
  slide_vuqapps: slideVuqapps,
  tabbar_enable: true,
};
