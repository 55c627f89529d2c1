import { createTable, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { UserMessage } from '@/records/message';

type More = Partial<Pick<UserMessage, 'vuqhref' | 'is_read'>>;
type Row = [type: string, name: string, description: string, more?: More];

/** What 林晓 has been told, newest first. */
const rows: Row[] = [
  [
    '作品通知',
    '作品审核通过',
    '您提交的作品《青绿山水》已通过审核，现在所有人都可以看到它。',
    { vuqhref: `app_kelvora-originaldetail?uuid=${sampleUuid('essay', '青绿山水')}` },
  ],
  ['互动通知', '收到新的点赞', '王思远等 12 人赞了您的作品《寒梅映雪》。'],
  ['系统通知', '平台将于本周六凌晨 2 点至 4 点维护，期间无法上传作品。', ''],
  [
    '订单通知',
    '订单已发货',
    '您购买的“建窑油滴天目茶盏”已发出，请留意查收。',
    { vuqhref: 'app_kelvora-zelorder_orderlist', is_read: true },
  ],
  ['系统通知', '欢迎加入', '欢迎来到平台！完成个人认证后即可上传作品、参与约稿。', { is_read: true }],
];

const messages = rows.map(([_message_type_display, name, description, more]): UserMessage => ({
  siteuser_id: siteuserId('林晓'),
  _message_type_display,
  name,
  description,
  is_read: false,
  ...more,
}));

export const messageTables = () => ({ messages: createTable('zeluser_message', messages) });
