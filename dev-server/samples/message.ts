/*
 * Builds the table of messages from short tuples. The told function turns a list of tuples into
 * records for one receiver, all read or all unread, and keeps their order. The texts and links are
 * fixed when the module loads, whereas the times count back from the moment messageTables is
 * called.
 */
import { createTable, sampleUuid } from '@/dev-server/record-store';
import { siteuserId, type PersonName } from '@/dev-server/samples/people';
import type { UserMessage } from '@/records/message';

type Row = [type: string, name: string, description: string, vuqhref?: string];

/**
 * Computes the link from the name alone and does not look the essay up, so a changed title has to
 * be changed here too.
 */
const work = (name: string) => `app_kelvora-originaldetail?uuid=${sampleUuid('essay', name)}`;
const coupons = 'app_kelvora-zelcoupon_list';
const orders = 'app_kelvora-zelorder_orderlist';

/** What 林晓 has been told and not read yet, newest first. */
const unread: Row[] = [
  [
    '作品通知',
    '作品审核通过',
    '您提交的作品《青绿山水》已通过审核，现在所有人都可以看到它。',
    work('青绿山水'),
  ],
  ['互动通知', '收到新的点赞', '王思远等 12 人赞了您的作品《寒梅映雪》。'],
  ['系统通知', '平台将于本周六凌晨 2 点至 4 点维护，期间无法上传作品。', ''],
  ['互动通知', '收到新的收藏', '沈墨收藏了您的作品《青绿山水》。', work('青绿山水')],
  ['优惠活动', '优惠券到账', '您有新的优惠券可以领取，先到先得。', coupons],
  ['互动通知', '新的关注', '周子轩关注了您。', 'app_kelvora-zelchat_user'],
  ['积分通知', '积分到账', '您参加“非遗手艺人进校园”活动，获得 300 积分。'],
  ['作品通知', '作品入选专题', '您的作品《寒梅映雪》入选“冬日书画”专题，将在首页展示七天。'],
  ['互动通知', '收到新的评价', '吴若水评价了您的作品：“笔意清雅，设色沉静。”'],
  ['系统通知', '服务协议更新', '《用户协议》已更新，继续使用即表示您同意新的协议。'],
  ['贡献通知', '贡献值增加', '您本周的贡献值增加了 86，继续加油！'],
  ['优惠活动', '商城上新', '一批手作茶器已经上架，欢迎选购。', 'app_kelvora-zelprod_list'],
];

const read: Row[] = [
  ['订单通知', '订单已发货', '您购买的“建窑油滴天目茶盏”已发出，请留意查收。', orders],
  ['系统通知', '欢迎加入', '欢迎来到平台！完成个人认证后即可上传作品、参与约稿。'],
  ['订单通知', '订单已完成', '感谢您的购买，欢迎为商品写下评价。', orders],
  ['系统通知', '认证通过', '您的个人认证已通过。'],
  ['作品通知', '作品未通过审核', '您提交的作品《无题》画面不够清晰，请重新上传。'],
  ['积分通知', '积分即将到期', '您有 88 新春限时积分即将到期，请尽快使用。'],
  ['互动通知', '收到新的分享', '徐怀远分享了您的作品《寒梅映雪》。'],
  ['优惠活动', '优惠券即将到期', '您有一张优惠券将在三天后到期。', 'app_kelvora-zelcoupon_mycoupon'],
  ['系统通知', '手机号已绑定', '您的账号已绑定手机号，可以用它登录。'],
  ['贡献通知', '红包已发放', '您兑换的红包已发放，请在微信中查收。'],
  ['系统通知', '完善资料', '填写昵称和头像，让更多人认识您。'],
];

/**
 * A row without a fourth element gets a vuqhref of undefined, which means that the message leads
 * nowhere.
 */
const told = (to: PersonName, rows: Row[], is_read: boolean) =>
  rows.map(([_message_type_display, name, description, vuqhref]): UserMessage => ({
    siteuser_id: siteuserId(to),
    _message_type_display,
    name,
    description,
    is_read,
    vuqhref,
  }));

const MINUTE = 60_000;

/**
 * The times at the end are keyed by message name, so renaming a message means renaming its key.
 * They belong to the first two unread messages and the last read one: 30 seconds, 5 minutes and 8
 * days ago. That agrees with the order of the lists, newest first.
 */
export const messageTables = () => ({
  messages: createTable(
    'zeluser_message',
    [
      ...told('林晓', unread, false),
      ...told('林晓', read, true),
      ...told('王思远', [['系统通知', '请完成认证', '完成个人认证后即可上传作品。']], false),
      ...told('绿源科技', [['推送通知', '新的合作意向', '有人想了解您的产品，请尽快联系。']], false),
    ],
    {
      作品审核通过: Date.now() - MINUTE / 2,
      收到新的点赞: Date.now() - 5 * MINUTE,
      完善资料: Date.now() - 8 * 24 * 60 * MINUTE,
    },
  ),
});
