import { sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';

const one = (table: string, name: string, key = 'uuid') => `${key}=${sampleUuid(table, name)}`;
const person = `id=${siteuserId('周小满')}`;

/** What pages are told that are about one record. All belong to 林晓, or to everybody. */
const queries: Record<string, string> = {
  'app_kelvora-download': one('essay', '青绿山水'),
  'app_kelvora-enterpricedetail': one('enterprise', '百川环保有限公司'),
  'app_kelvora-mergeterdownload': 'type=archive',
  'app_kelvora-mergetermsdetail': one('zelterms_terms', '支付服务协议'),
  'app_kelvora-ordersplit': one('zelorder_order', '茶壶', 'order_uuid'),
  'app_kelvora-originaldetail': one('essay', '青绿山水'),
  'app_kelvora-preview': one('essay', '青绿山水'),
  'app_kelvora-previewfile': 'url=sample/works/青绿山水.pdf',
  'app_kelvora-projectdetail': one('project', '乡土建筑测绘图集'),
  'app_kelvora-projectdividends': one('project', '乡土建筑测绘图集'),
  'app_kelvora-promotiondetail': one('promotion', '青白瓷坊60000'),
  'app_kelvora-updateoriginal': one('essay', '青绿山水'),
  'app_kelvora-video': 'url=sample/works/寒梅映雪.mp4',
  'app_kelvora-zeladdress_edit': one(
    'zeladdress_address',
    '良渚街道玉鸟路1号绿城玉园6幢2单元501室',
    'addressbook_uuid',
  ),
  'app_kelvora-zelai_appdetail': 'id=8&name=古琴鉴赏助手',
  'app_kelvora-zelcharge_orderdetail': one('zelorder_order', '充值送茶杯'),
  'app_kelvora-zelcoupon_list': one('zelcoupon_activity', '文创季满减券'),
  'app_kelvora-zelcoupon_sendtouser': one('zelcoupon_item', '国庆限时券'),
  'app_kelvora-zelhelp_feedbackdetail': one('zelhelp_feedback', '夜间模式下看不清按钮上的字。'),
  'app_kelvora-zelhelp_helpdetail': one('zelhelp', '技能值和贡献值有什么区别？'),
  'app_kelvora-zelnote_articlesdetail': one('zelnote_notes', '矿物颜料入门：从一块石头到一抹青'),
  'app_kelvora-zelnote_feeddetail': one('zelnote_notes', '全场五折，加我微信：linxiao88'),
  'app_kelvora-zelnote_notesdetail': one('zelnote_notes', '山里的猫比我会过日子'),
  'app_kelvora-zelnote_topicdetail': one('zelnote_topic', '今天画什么'),
  'app_kelvora-zelnote_userfeedslist': person,
  'app_kelvora-zelnote_userfollows': person,
  'app_kelvora-zelnote_userprofile': person,
  'app_kelvora-zelorder_afterpay': one('zelorder_order', '方巾', 'order_uuid'),
  'app_kelvora-zelorder_orderdetail': one('zelorder_order', '茶壶'),
  'app_kelvora-zelorder_payment': one('zelorder_order', '礼品', 'order_uuid'),
  'app_kelvora-zelorder_refundapply': one(
    'zelorder_orderitem',
    '考古营/良渚亲子考古一日营',
    'orderitem_uuid',
  ),
  'app_kelvora-zelorder_refunddelivery': one('zelorder_orderitem', '台屏/双面绣台屏', 'orderitem_uuid'),
  'app_kelvora-zelorder_refunddetail': one('zelorder_orderitem', '配饰/蓝染棉麻帆布包', 'orderitem_uuid'),
  'app_kelvora-zelpiao_apply': one('zelpiao_item', '方巾'),
  'app_kelvora-zelpiao_itemdetail': one('zelpiao_item', '国画课'),
  'app_kelvora-zelpiao_receiptedit': one('receipt', '杭州青禾文化创意有限公司'),
  'app_kelvora-zelprod_detail': one('zelprod_product', '苏绣入门材料包'),
  'app_kelvora-zelprod_storedetail': one('zelstore_store', '青白瓷坊'),
  'app_kelvora-zelreview_create': `item_type=zelorder_orderitem&${one('zelorder_orderitem', '配饰/苏绣团扇', 'item_uuid')}`,
  'app_kelvora-zelreview_detail': one('zelreview_review', '材料包/苏绣入门材料包'),
  'app_kelvora-zelreview_list': one('zelprod_product', '古琴减字谱识读', 'product_uuid'),
  'app_kelvora-zelstore_detail': one('zelstore_store', '听雨茶馆'),
  'app_kelvora-zelterms_detail': one('zelterms_terms', '支付服务协议'),
};

/** The address at which a page shows what it has for members. */
export const sampleAddress = (slug: string) => (queries[slug] ? `${slug}?${queries[slug]}` : slug);
