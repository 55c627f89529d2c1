import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { UserMessage } from '@/records/message';

type Row = [type: string, name: string, description: string, vuqhref?: string];

/** What 林晓 has been told, newest first; the first three are unread. */
const rows: Row[] = [
  [
    '作品通知',
    '作品审核通过',
    '您提交的作品《青绿山水》已通过审核，现在所有人都可以看到它。',
    `app_kelvora-originaldetail?uuid=${sampleUuid('essay', 0)}`,
  ],
  ['互动通知', '收到新的点赞', '王思远等 12 人赞了您的作品《寒梅映雪》。'],
  ['系统通知', '平台将于本周六凌晨 2 点至 4 点维护，期间无法上传作品。', ''],
  [
    '订单通知',
    '订单已发货',
    '您购买的“建窑油滴天目茶盏”已发出，请留意查收。',
    'app_kelvora-zelorder_orderlist',
  ],
  ['系统通知', '欢迎加入', '欢迎来到平台！完成个人认证后即可上传作品、参与约稿。'],
];

const messages = rows.map(([_message_type_display, name, description, vuqhref], index): UserMessage => ({
  siteuser_id: 1001,
  _message_type_display,
  name,
  description,
  is_read: index > 2,
  vuqhref,
}));

export const messageTables = () => ({
  messages: createTable('zeluser_message', messages, ({ id }) => ({ siteuser_id: id })),
});
