/*
 * Supplies the query string with which a page can be opened on sample data. The table maps the
 * slug of a page to its parameters without the question mark; sampleQuery puts that in front, or
 * returns an empty string for a slug that is not listed. Records are addressed by table and name
 * instead of a copied identifier, so this list depends on the names that the other samples use and
 * has to follow when one of them is renamed.
 */
import { sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';

/**
 * Pages differ in the parameter they read, hence the key: 茶壶 with order_uuid gives order_uuid= and
 * the identifier of that order. Nothing here checks that the record exists. The name must be
 * written exactly as where the record is made: an order goes by its key, an item by order and
 * product as in 台屏/双面绣台屏, a post by its whole text.
 */
const one = (table: string, name: string, key = 'uuid') => `${key}=${sampleUuid(table, name)}`;
/**
 * Members are addressed by their numeric id, not by a uuid. This one is 2019, from the place of
 * the nickname in its list, so it is looked up here and not written out. Both the profile and the
 * follows page use it.
 */
const person = `id=${siteuserId('林间有鹿')}`;

/** What pages are told that are about one record. All belong to 林晓, or to everybody. */
const queries: Record<string, string> = {
  'app_kelvora-download': one('essay', '青绿山水'),
  'app_kelvora-enterpricedetail': one('enterprise', '绿源科技有限公司'),
  'app_kelvora-mergeterdownload': 'type=archive',
  'app_kelvora-mergetermsdetail': one('zelterms_terms', '支付服务协议'),
  'app_kelvora-odetail': one('essay', '青绿山水'),
  'app_kelvora-ordersplit': one('zelorder_order', '茶壶', 'order_uuid'),
  'app_kelvora-originaldetail': one('essay', '青绿山水'),
  'app_kelvora-preview': one('essay', '青绿山水'),
  'app_kelvora-previewfile': 'url=sample/works/青绿山水.pdf',
  'app_kelvora-projectdetail': one('project', '茶山春采纪实摄影'),
  'app_kelvora-projectdividends': one('project', '乡土建筑测绘图集'),
  'app_kelvora-promotiondetail': one('promotion', '青白瓷坊60000'),
  'app_kelvora-updateoriginal': one('essay', '青绿山水'),
  'app_kelvora-video': 'url=sample/works/寒梅映雪.mp4',
  'app_kelvora-zeladdress_edit': one(
    'zeladdress_address',
    '漕溪北路398号汇智大厦15楼前台代收',
    'addressbook_uuid',
  ),
  'app_kelvora-zelai_appdetail': 'id=8&name=古琴鉴赏助手',
  'app_kelvora-zelcharge_orderdetail': one('zelorder_order', '充值'),
  'app_kelvora-zelcoupon_list': one('zelcoupon_activity', '文创季满减券'),
  'app_kelvora-zelcoupon_select': 'item_type=zelprod',
  'app_kelvora-zelcoupon_sendtouser': one('zelcoupon_item', '文创季满减券'),
  'app_kelvora-zelhelp_feedbackdetail': one('zelhelp_feedback', '希望收藏夹可以分组。'),
  'app_kelvora-zelhelp_helpdetail': one('zelhelp', '怎样申请开票'),
  'app_kelvora-zelnote_articlesdetail': one('zelnote_notes', '矿物颜料入门：从一块石头到一抹青'),
  'app_kelvora-zelnote_feeddetail': one('zelnote_notes', '荷叶的背面比正面难画。'),
  'app_kelvora-zelnote_notesdetail': one('zelnote_notes', '清晨六点的洱海，只有风和海鸥'),
  'app_kelvora-zelnote_topicdetail': one('zelnote_topic', '今天画什么'),
  'app_kelvora-zelnote_userfollows': person,
  'app_kelvora-zelnote_userprofile': person,
  'app_kelvora-zelorder_afterpay': one('zelorder_order', '方巾', 'order_uuid'),
  'app_kelvora-zelorder_orderdetail': one('zelorder_order', '书签'),
  'app_kelvora-zelorder_payment': one('zelorder_order', '书签', 'order_uuid'),
  'app_kelvora-zelorder_refundapply': one(
    'zelorder_orderitem',
    '考古营/良渚亲子考古一日营',
    'orderitem_uuid',
  ),
  'app_kelvora-zelorder_refunddelivery': one('zelorder_orderitem', '台屏/双面绣台屏', 'orderitem_uuid'),
  'app_kelvora-zelorder_refunddetail': one('zelorder_orderitem', '鲁班锁/鲁班锁六件套', 'orderitem_uuid'),
  'app_kelvora-zelpiao_apply': one('zelpiao_item', '方巾'),
  'app_kelvora-zelpiao_itemdetail': one('zelpiao_item', '国画课'),
  'app_kelvora-zelpiao_receiptedit': one('receipt', '杭州青禾文化创意有限公司'),
  'app_kelvora-zelprod_detail': one('zelprod_product', '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）'),
  'app_kelvora-zelprod_list': one('zelprod_category', '文创礼品', 'category_uuid'),
  'app_kelvora-zelprod_searchresult': 'query=茶',
  'app_kelvora-zelprod_storedetail': one('zelstore_store', '纸间书房'),
  'app_kelvora-zelreview_create': `item_type=zelorder_orderitem&${one('zelorder_orderitem', '配饰/景泰蓝胸针', 'item_uuid')}`,
  'app_kelvora-zelreview_detail': one('zelreview_review', '香炉/莲花倒流香炉'),
  'app_kelvora-zelreview_list': one(
    'zelprod_product',
    '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）',
    'product_uuid',
  ),
  'app_kelvora-zelstore_detail': one('zelstore_store', '纸间书房'),
  'app_kelvora-zelterms_detail': 'type=service',
};

/** What to open a page with, so that it shows what it has for members. */
export const sampleQuery = (slug: string) => (queries[slug] ? `?${queries[slug]}` : '');
