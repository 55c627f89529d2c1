/*
 * Walks through a table of pages in two passes. The first lets each page's load fail and expects a
 * message that, when tapped with the server back, fills the page. The second serves records
 * without their related ones and expects the rest to appear. Both passes stay in one running app,
 * going from page to page, and rethrow a failed search with the page's name, since the table is
 * long.
 */
import { sampleQuery } from '@/dev-server/samples/page-addresses';
import { goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual } from '@/testing/stand-in';

// Jest lifts this call above the imports, so the factory has to fetch the fake with `require` and
// cannot use an imported name.
jest.mock('expo-video', () => require('@/testing/fake-video'));

/**
 * The sample query is looked up under the full slug: for `center` that is `app_kelvora-center`,
 * while the address itself uses the short name.
 */
const open = (page: string) => goTo(page + sampleQuery(`app_kelvora-${page}`));

/**
 * Every page that loads something, what it shows then, and what without related records. Some lists fill the page of
 * each row at once: those stand after it.
 */
const pages: [page: string, content: string | RegExp, rest?: string][] = [
  ['center', '我的工具'],
  ['configsetting', '注销账号'],
  ['deposit', '保证金状态'],
  ['enterpricedetail', '品牌设计'],
  ['enterpricelist', /^企业\(\d/],
  ['enterpriseapply', '立即认证'],
  ['home', '平台约稿'],
  ['original', '书法'],
  ['projectdetail', '接受邀约'],
  ['projectdividends', '项目负责人'],
  ['projectlist', '茶山春采纪实摄影'],
  ['projectneedlist', '展会宣传册翻译'],
  ['userapply', '申请成功'],
  ['zelaccount_bindmobile', '解绑手机号', '暂无内容'],
  ['zelaccount_center', '常用工具'],
  ['zelaccount_installation', '当前设备'],
  ['zelaccount_password', '新密码', '暂无内容'],
  ['zelaccount_settings', '更换头像', '暂无内容'],
  ['zeladdress_edit', '保存'],
  ['zeladdress_list', '林晓'],
  ['zelai_appdetail', '古琴鉴赏助手'],
  ['zelai_applist', '国画鉴赏助手'],
  ['zelapplyd_apply', '不再使用'],
  ['zelbaidu_ocr_business_ver', '立即认证'],
  ['zelbaidu_pnvs', '立即认证'],
  ['zelcharge_charge', '立即充值'],
  ['zelcharge_orderdetail', '应付总额'],
  ['zelcharge_walletitem', '“紫砂西施壶”订单分佣'],
  ['zelcoupon_list', '文创季满减券'],
  ['zelcoupon_mycoupon', '使用'],
  ['zelcoupon_select', '使用'],
  ['zelcoupon_sendtouser', '赠送优惠券给好友'],
  ['zelcoupon_zel', '免费'],
  ['zelcredit_history', '每日签到'],
  ['zelhelp_feedbackcreate', '功能异常'],
  ['zelhelp_feedbackdetail', '关闭反馈'],
  ['zelhelp_feedbacklist', '希望收藏夹可以分组。'],
  ['zelhelp_helpdetail', '更新于'],
  ['zelhelp_helpcenter', '怎样申请开票'],
  ['zelorder_afterpay', '查看订单'],
  ['zelorder_orderdetail', '取消订单'],
  ['zelnote_articlesdetail', /^矿物颜料入门/],
  ['zelnote_articleslist', /^刚到的/],
  ['zelnote_feeddetail', '荷叶的背面比正面难画。'],
  ['zelnote_feedslist', /前/],
  ['zelnote_notesdetail', /^没有滤镜/],
  ['zelnote_noteslist', /^清晨六点/],
  ['zelnote_shortvideoslist', '海浪把脚印还给了沙滩'],
  ['zelnote_topicdetail', '聊聊这个话题'],
  ['zelnote_topiclist', '# 今天画什么'],
  ['zelnote_useradd', '我的用户名：13800000001', '暂无内容'],
  ['zelnote_userblocks', '移出黑名单'],
  ['zelnote_userfeedslist', '审核中'],
  ['zelnote_userfollows', '取消关注'],
  ['zelnote_userfriends', '取消关注'],
  ['zelnote_userprofile', /^山里的猫/],
  ['zelorder_orderlist', /^订单编号/],
  ['zelorder_payment', '余额支付'],
  ['zelorder_refunddetail', '申请理由'],
  ['zelorder_refundlist', '已拒绝'],
  ['zelpiao_apply', '接收邮箱'],
  ['zelpiao_itemdetail', '已开发票'],
  ['zelpiao_itemlist', '良渚亲子考古一日营'],
  ['zelpiao_receiptedit', '保存发票'],
  ['zelpiao_receiptlist', '杭州青禾文化创意有限公司'],
  ['zelprod_cart', '去结算'],
  ['zelprod_checkout', '普通快递'],
  ['zelprod_detail', '加入购物车'],
  ['zelprod_home', '紫砂西施壶'],
  ['zelprod_imagesearch', /^¥/],
  ['zelprod_list', /^技能值/],
  ['zelprod_psplist', /^佣金/],
  ['zelprod_searchresult', /件售出$/],
  ['zelprod_storedetail', '《中国传统色》'],
  ['zelpsp_apply', '前往分销中心', '暂无内容'],
  ['zelpsp_order', '紫砂西施壶'],
  ['zelpsp_pshop', '累计收益', '暂无内容'],
  ['zelpsp_share', '保存到相册', '暂无内容'],
  ['zelpsp_shareb', '保存到相册', '1001'],
  ['zelpsp_user', '用户ID：1010'],
  ['zelpsp_userb', '用户ID：1010'],
  ['zelpsp_withdraw', '申请提现'],
  ['zelpsp_withdrawlist', '提现ID：21'],
  ['zelreview_create', '商品评价'],
  ['zelreview_detail', '评分：'],
  ['zelreview_list', /^开片的声音/],
  ['zelreview_toreview', '去评价'],
  ['zelstar_list', /花梨木镇纸/],
  ['zelstore_apply', '已通过审核'],
  ['zelstore_detail', '商家简介'],
  ['zelstore_list', /^人均/],
  ['zelstore_storecenter', '暂停营业'],
  ['zelsts_notify', '是否接收消息推送'],
  ['zelsts_privacy', '我关注的人'],
  ['zelterms_detail', '平台服务协议'],
  ['zelterms_list', '支付服务协议'],
  ['zeluser_message', '一键已读'],
];

// Five minutes for each test instead of Jest's usual five seconds, because one test visits the
// whole table.
jest.setTimeout(300_000);

// The start page `about` is not in the table, so the app is up and running before the first reply
// is dropped.
test('with a server that cannot be reached each page says so; with the server back, one tap fills it', async () => {
  await openPage('about');
  for (const [page, content] of pages) {
    // Must come before the page is opened, or its first load would still succeed. It is set again
    // in each round because the end of the round restores the replies.
    await nextReply({ every: 1, drop: true });
    open(page);
    // The error of `see` would not tell which page was open, so it is replaced by one that does.
    await see('加载失败，点击重试').catch(() => {
      throw new Error(`${page} does not say that its load has failed`);
    });
    // Has to precede the tap: the retry it starts would otherwise fail like the first load.
    await repliesAsUsual();
    await tap('加载失败，点击重试');
    await see(content).catch(() => {
      throw new Error(`${page} is not filled`);
    });
  }
});

// Here the replies are changed once, before the loop, and stay so for all pages, as nothing in
// between restores them.
test('records without their related ones: each page still shows the rest', async () => {
  await openPage('about');
  await nextReply({ every: 1, bare: true });
  // Without a third entry the page must show its usual content even now. `home` is thus searched
  // for 平台约稿 in both tests, but `zelaccount_password` for 新密码 in the first and 暂无内容 here.
  for (const [page, content, rest = content] of pages) {
    open(page);
    await see(rest).catch(() => {
      throw new Error(`${page} is not filled`);
    });
  }
});
