/**
 * What draws a page: a tab's own screen, a screen under a navigation bar of its own, or a web page under the
 * navigator's header.
 */
type PageKind = 'tab' | 'screen' | 'web';
type PageTrait = 'white text' | 'pull to refresh';
type PageRow = [kind: PageKind, title: string, trait?: PageTrait];

interface WindowSettings {
  _disableCopyright: boolean;
  _disableWebPullDownRefresh: boolean;
  _disableWebReachBottom: boolean;
  _onContextChange: boolean;
  _webOnPageScroll: boolean;
  backgroundColor: string;
  backgroundTextStyle: string;
  disableScroll: boolean;
  enablePullDownRefresh: boolean;
  navigationBarBackgroundColor: string;
  navigationBarTextStyle: 'black' | 'white';
  navigationBarTitleText: string;
  navigationStyle: 'default' | 'custom';
  onReachBottomDistance: number;
  pageOrientation: string | null;
  renderer: 'webview' | 'skyline';
}

interface PageSettings {
  dxml: string;
  group: string;
  js: string;
  json: WindowSettings;
  slug: string;
  wxml: string;
  wxss: string;
}

const pages = {
  'app_kelvora-about': ['screen', '关于我们'],
  'app_kelvora-addressbookedit': ['web', '编辑收货地址'],
  'app_kelvora-addressbooklist': ['web', '收货地址'],
  'app_kelvora-afterpay': ['web', '支付结果页', 'pull to refresh'],
  'app_kelvora-cart': ['web', '购物车', 'pull to refresh'],
  'app_kelvora-category': ['web', '分类页'],
  'app_kelvora-center': ['tab', '个人中心'],
  'app_kelvora-charge': ['web', '余额充值'],
  'app_kelvora-checkout': ['web', '结算页面', 'pull to refresh'],
  'app_kelvora-checkout_receipt': ['web', '结算页选择'],
  'app_kelvora-commentdetail': ['web', '评价详情页'],
  'app_kelvora-commentedit': ['web', '发表评价页'],
  'app_kelvora-commentlist': ['web', '评价列表页'],
  'app_kelvora-configsetting': ['screen', '系统设置'],
  'app_kelvora-conlog': ['screen', '贡献值日志', 'white text'],
  'app_kelvora-couponlist': ['web', '领取优惠券', 'pull to refresh'],
  'app_kelvora-couponselect': ['web', '选择优惠券', 'pull to refresh'],
  'app_kelvora-credithistory': ['web', '积分记录', 'pull to refresh'],
  'app_kelvora-dashboard': ['web', '独立管理中心'],
  'app_kelvora-deposit': ['screen', '保证金'],
  'app_kelvora-detail': ['web', '详情页', 'pull to refresh'],
  'app_kelvora-download': ['screen', '下载知识'],
  'app_kelvora-enterpricedetail': ['screen', '企业详细', 'white text'],
  'app_kelvora-enterpricelist': ['tab', '企业产品'],
  'app_kelvora-enterpriseapply': ['screen', '申请入驻'],
  'app_kelvora-exchange': ['screen', '红包兑换日志'],
  'app_kelvora-explog': ['web', '技能值日志'],
  'app_kelvora-favorite': ['web', '我的收藏', 'pull to refresh'],
  'app_kelvora-feedbackdetail': ['web', '反馈结果'],
  'app_kelvora-feedbackform': ['web', '填写反馈'],
  'app_kelvora-feedbackhistory': ['web', '反馈记录'],
  'app_kelvora-feedbacklist': ['web', '选择反馈服务'],
  'app_kelvora-growthhistory': ['web', '成长值记录', 'pull to refresh'],
  'app_kelvora-home': ['screen', '首页', 'white text'],
  'app_kelvora-knowtemplelist': ['screen', '知识模板列表'],
  'app_kelvora-leavemessage': ['screen', '推送记录'],
  'app_kelvora-list': ['web', '列表页'],
  'app_kelvora-livelist': ['web', '直播列表'],
  'app_kelvora-logout': ['screen', '账号注销'],
  'app_kelvora-membercard': ['web', '会员卡'],
  'app_kelvora-membercardapply': ['web', '申请会员卡'],
  'app_kelvora-membercardbuy': ['web', '购买会员'],
  'app_kelvora-membercardcard': ['web', '会员卡详情'],
  'app_kelvora-membercardcardbuy': ['web', '购买会员卡'],
  'app_kelvora-membercardlist': ['web', '会员卡列表'],
  'app_kelvora-membercardpay': ['web', '会员卡付款'],
  'app_kelvora-mergeterdownload': ['screen', '下载知识'],
  'app_kelvora-mergetermsdetail': ['web', '协议详情'],
  'app_kelvora-mergetermslist': ['web', '协议列表'],
  'app_kelvora-message': ['web', '消息中心'],
  'app_kelvora-mobile': ['screen', '联系作者'],
  'app_kelvora-mycoupon': ['web', '我的优惠券'],
  'app_kelvora-myoriginal': ['web', '我的发布'],
  'app_kelvora-myparam': ['web', '我的参数'],
  'app_kelvora-mystyle': ['screen', '我的风格'],
  'app_kelvora-odetail': ['web', '作品详情'],
  'app_kelvora-orderdetail': ['web', '订单详情'],
  'app_kelvora-orderlist': ['web', '订单列表'],
  'app_kelvora-ordersplit': ['web', '分批支付'],
  'app_kelvora-original': ['tab', '个人原创'],
  'app_kelvora-originaldetail': ['web', '原创详情'],
  'app_kelvora-originalfavorite': ['web', '知识收藏'],
  'app_kelvora-originalglance': ['web', '关注列表'],
  'app_kelvora-originalsubmit': ['screen', '原创投稿'],
  'app_kelvora-originglance': ['web', '浏览记录'],
  'app_kelvora-origingllike': ['web', '点赞记录'],
  'app_kelvora-page1': ['screen', '测试页面'],
  'app_kelvora-payment': ['web', '支付页'],
  'app_kelvora-preview': ['screen', '图片预览'],
  'app_kelvora-projectdetail': ['screen', '项目详细'],
  'app_kelvora-projectdividends': ['screen', '合伙人申请'],
  'app_kelvora-projectlist': ['screen', '项目列表'],
  'app_kelvora-projectneedlist': ['screen', '项目需求列表'],
  'app_kelvora-promotiondetail': ['web', '促销详情'],
  'app_kelvora-pshop': ['web', '分销中心'],
  'app_kelvora-pshopapply': ['web', '申请分销'],
  'app_kelvora-pshoporder': ['web', '分销订单'],
  'app_kelvora-pshopproductlist': ['web', '分销产品列表'],
  'app_kelvora-pshopshare': ['web', '分销邀请'],
  'app_kelvora-pshopsharetarget': ['web', '接受分销邀请'],
  'app_kelvora-pshopuser': ['web', '我的下级'],
  'app_kelvora-pshopwalletitem': ['web', '佣金记录'],
  'app_kelvora-pshopwithdraw': ['web', '我要提现'],
  'app_kelvora-pshopwithdrawlist': ['web', '提现记录'],
  'app_kelvora-receiptedit': ['web', '编辑发票抬头'],
  'app_kelvora-receiptlist': ['web', '我的发票'],
  'app_kelvora-refundapply': ['web', '申请售后'],
  'app_kelvora-refunddelivery': ['web', '售后物流'],
  'app_kelvora-refunddetail': ['web', '售后详情'],
  'app_kelvora-refundlist': ['web', '我的售后'],
  'app_kelvora-search': ['web', '搜索'],
  'app_kelvora-searchresult': ['web', '搜索结果'],
  'app_kelvora-shareachieve': ['screen', '分享个人主页'],
  'app_kelvora-sharelog': ['web', '分享记录'],
  'app_kelvora-siteuser_bindmobile': ['web', '绑定手机号'],
  'app_kelvora-siteuser_password': ['web', '修改密码'],
  'app_kelvora-siteuser_setting': ['web', '个人资料'],
  'app_kelvora-tocommentlist': ['web', '待评价'],
  'app_kelvora-updateoriginal': ['screen', '原创投稿'],
  'app_kelvora-userapply': ['screen', '用户认证'],
  'app_kelvora-video': ['screen', '视频播放'],
  'app_kelvora-zelaccount_account': ['screen', '账号与安全'],
  'app_kelvora-zelaccount_bindmobile': ['screen', '绑定手机号'],
  'app_kelvora-zelaccount_center': ['screen', '个人中心'],
  'app_kelvora-zelaccount_installation': ['screen', '登录设备管理'],
  'app_kelvora-zelaccount_password': ['screen', '重置密码'],
  'app_kelvora-zelaccount_settings': ['screen', '账号设置'],
  'app_kelvora-zeladdress_edit': ['screen', '编辑收货地址'],
  'app_kelvora-zeladdress_list': ['screen', '收货地址'],
  'app_kelvora-zelai_appdetail': ['screen', 'AI 应用'],
  'app_kelvora-zelai_applist': ['screen', 'AI 应用列表'],
  'app_kelvora-zelapplyd_apply': ['screen', '注销账号'],
  'app_kelvora-zelbaidu_ocr_business_ver': ['screen', '企业认证'],
  'app_kelvora-zelbaidu_ocr_idcard': ['screen', '身份证识别'],
  'app_kelvora-zelbaidu_ocr_vehicle': ['screen', '行驶证识别'],
  'app_kelvora-zelbaidu_pnvs': ['screen', '实名认证'],
  'app_kelvora-zelcharge_charge': ['screen', '余额充值'],
  'app_kelvora-zelcharge_orderdetail': ['screen', '充值订单详情'],
  'app_kelvora-zelcharge_walletitem': ['screen', '余额记录'],
  'app_kelvora-zelcoupon_list': ['screen', '领取优惠券'],
  'app_kelvora-zelcoupon_mycoupon': ['screen', '我的优惠券'],
  'app_kelvora-zelcoupon_select': ['screen', '选择优惠券'],
  'app_kelvora-zelcoupon_sendtouser': ['screen', '赠送优惠券'],
  'app_kelvora-zelcoupon_zel': ['screen', '热门优惠券活动'],
  'app_kelvora-zelcredit_history': ['screen', '积分记录'],
  'app_kelvora-zelcredit_send': ['screen', '赠送积分给好友'],
  'app_kelvora-zelhelp_feedbackcreate': ['screen', '意见反馈'],
  'app_kelvora-zelhelp_feedbackdetail': ['screen', '反馈详情'],
  'app_kelvora-zelhelp_feedbacklist': ['screen', '我的反馈'],
  'app_kelvora-zelhelp_helpcenter': ['screen', '帮助与反馈'],
  'app_kelvora-zelhelp_helpdetail': ['screen', '问题详情'],
  'app_kelvora-zelnote_articlescreate': ['screen', '发布文章'],
  'app_kelvora-zelnote_articlesdetail': ['screen', '文章详情'],
  'app_kelvora-zelnote_articleslist': ['screen', '文章'],
  'app_kelvora-zelnote_feedcreate': ['screen', '发布动态'],
  'app_kelvora-zelnote_feeddetail': ['screen', '动态详情'],
  'app_kelvora-zelnote_feedslist': ['screen', '动态'],
  'app_kelvora-zelnote_notescreate': ['screen', '发布笔记'],
  'app_kelvora-zelnote_notesdetail': ['screen', '笔记详情'],
  'app_kelvora-zelnote_noteslist': ['screen', '笔记'],
  'app_kelvora-zelnote_shortvideoscreate': ['screen', '发布短视频'],
  'app_kelvora-zelnote_shortvideosdetail': ['screen', '短视频详情'],
  'app_kelvora-zelnote_shortvideoslist': ['screen', '短视频'],
  'app_kelvora-zelnote_topicdetail': ['screen', '话题'],
  'app_kelvora-zelnote_topiclist': ['screen', '话题广场'],
  'app_kelvora-zelnote_useradd': ['screen', '添加朋友'],
  'app_kelvora-zelnote_userblocks': ['screen', '黑名单'],
  'app_kelvora-zelnote_userfeedslist': ['screen', '我的动态'],
  'app_kelvora-zelnote_userfollows': ['screen', '关注与粉丝'],
  'app_kelvora-zelnote_userfriends': ['screen', '我的好友'],
  'app_kelvora-zelnote_userprofile': ['screen', '个人主页'],
  'app_kelvora-zelorder_afterpay': ['screen', '支付结果'],
  'app_kelvora-zelorder_orderdetail': ['screen', '订单详情'],
  'app_kelvora-zelorder_orderlist': ['screen', '订单列表'],
  'app_kelvora-zelorder_payment': ['screen', '支付页'],
  'app_kelvora-zelorder_refundapply': ['screen', '申请售后'],
  'app_kelvora-zelorder_refunddelivery': ['screen', '售后物流'],
  'app_kelvora-zelorder_refunddetail': ['screen', '售后详情'],
  'app_kelvora-zelorder_refundlist': ['screen', '我的售后'],
  'app_kelvora-zelpiao_apply': ['screen', '申请开票'],
  'app_kelvora-zelpiao_itemdetail': ['screen', '发票记录详细'],
  'app_kelvora-zelpiao_itemlist': ['screen', '查看订单发票'],
  'app_kelvora-zelpiao_receiptedit': ['screen', '编辑发票抬头'],
  'app_kelvora-zelpiao_receiptlist': ['screen', '我的发票'],
  'app_kelvora-zelprod_cart': ['screen', '购物车'],
  'app_kelvora-zelprod_checkout': ['screen', '提交订单'],
  'app_kelvora-zelprod_detail': ['screen', '商品详情'],
  'app_kelvora-zelprod_home': ['screen', '商城首页'],
  'app_kelvora-zelprod_imagesearch': ['screen', '找相似'],
  'app_kelvora-zelprod_list': ['tab', '产品列表'],
  'app_kelvora-zelprod_psplist': ['screen', '分销产品列表'],
  'app_kelvora-zelprod_search': ['screen', '搜索'],
  'app_kelvora-zelprod_searchresult': ['screen', '搜索结果'],
  'app_kelvora-zelprod_storedetail': ['screen', '产品列表'],
  'app_kelvora-zelpsp_apply': ['screen', '申请分销'],
  'app_kelvora-zelpsp_order': ['screen', '分销订单'],
  'app_kelvora-zelpsp_pshop': ['screen', '分销中心'],
  'app_kelvora-zelpsp_share': ['screen', '分销邀请'],
  'app_kelvora-zelpsp_shareb': ['screen', '分销邀请'],
  'app_kelvora-zelpsp_sharetarget': ['screen', '接受分销邀请'],
  'app_kelvora-zelpsp_user': ['screen', '我的下级'],
  'app_kelvora-zelpsp_userb': ['screen', '我的下级'],
  'app_kelvora-zelpsp_withdraw': ['screen', '我要提现'],
  'app_kelvora-zelpsp_withdrawlist': ['screen', '提现记录'],
  'app_kelvora-zelreview_create': ['screen', '评价晒单'],
  'app_kelvora-zelreview_detail': ['screen', '评价详情'],
  'app_kelvora-zelreview_include': ['screen', '商品评价'],
  'app_kelvora-zelreview_list': ['screen', '评价列表'],
  'app_kelvora-zelreview_toreview': ['screen', '我的评价'],
  'app_kelvora-zelstar_list': ['screen', '我的收藏'],
  'app_kelvora-zelstore_apply': ['screen', '商家入驻'],
  'app_kelvora-zelstore_center': ['screen', '个人中心'],
  'app_kelvora-zelstore_detail': ['screen', '店铺详情'],
  'app_kelvora-zelstore_list': ['screen', '店铺列表'],
  'app_kelvora-zelstore_storecenter': ['screen', '我的店铺'],
  'app_kelvora-zelsts_about': ['screen', '关于'],
  'app_kelvora-zelsts_common': ['screen', '通用设置'],
  'app_kelvora-zelsts_lang': ['screen', '选择语言'],
  'app_kelvora-zelsts_notify': ['screen', '通知设置'],
  'app_kelvora-zelsts_privacy': ['screen', '隐私设置'],
  'app_kelvora-zelsts_settings': ['screen', '设置'],
  'app_kelvora-zelsts_support': ['screen', '联系客服'],
  'app_kelvora-zelterms_detail': ['screen', '协议详情'],
  'app_kelvora-zelterms_list': ['screen', '服务协议列表'],
  'app_kelvora-zeluser_login': ['screen', '登录'],
  'app_kelvora-zeluser_message': ['screen', '消息中心'],
  'default-home': ['tab', '首页', 'white text'],
  'feature-login': ['screen', '登录'],
} satisfies Record<string, PageRow>;

/** Pages that screens lead to and that this app does not have yet. */
type MissingPage =
  | 'storecenter'
  | 'zelcard_growthhistory'
  | 'zelcard_list'
  | 'zelchat_detail'
  | 'zelchat_user'
  | 'zelcheckin_checkin'
  | 'zelcomplaint_create'
  | 'zelcomplaint_list'
  | 'zelcred_list'
  | 'zelevent_list'
  | 'zelkill_myseckill'
  | 'zelkill_seckilllist'
  | 'zelline_detail'
  | 'zelnews_newslist'
  | 'zelsvc_staffhome'
  | 'zelsvc_storedetail'
  | 'zeltech_list'
  | 'zeltuan_grouponlist'
  | 'zeltuan_groupontuanlist';

export type PageSlug = keyof typeof pages;
/** The app has their screens, but the tenant does not offer them: no address opens them. */
export type UnofferedSlug = 'app_kelvora-page2' | 'app_kelvora-previewfile';
/** What a screen calls the page that it leads to: the slug without the app's name. */
export type PageName =
  MissingPage | (PageSlug extends infer S ? (S extends `app_kelvora-${infer Name}` ? Name : never) : never);

const settingsOf = (slug: string, [kind, title, trait]: PageRow): PageSettings => ({
  dxml: '',
  group: 'app_kelvora',
  js: '',
  json: {
    _disableCopyright: false,
    _disableWebPullDownRefresh: false,
    _disableWebReachBottom: false,
    _onContextChange: false,
    _webOnPageScroll: false,
    backgroundColor: '#ffffff',
    backgroundTextStyle: 'dark',
    disableScroll: kind !== 'web',
    enablePullDownRefresh: trait === 'pull to refresh',
    navigationBarBackgroundColor: '#ffffff',
    navigationBarTextStyle: trait === 'white text' ? 'white' : 'black',
    navigationBarTitleText: title,
    navigationStyle: kind === 'web' ? 'default' : 'custom',
    onReachBottomDistance: 50,
    pageOrientation: null,
    renderer: kind === 'web' ? 'webview' : 'skyline',
  },
  slug: slug.replace('app_kelvora-', ''),
  wxml: '',
  wxss: '',
});

export const slideVuqapps: Record<string, PageSettings> = Object.fromEntries(
  Object.entries(pages).map(([slug, row]) => [slug, settingsOf(slug, row)]),
);

/** The pages that are pushed above the tabs, in the order of their routes. */
export const pageSlugs = Object.entries(pages)
  .filter(([, [kind]]) => kind !== 'tab')
  .map(([slug]) => slug);
