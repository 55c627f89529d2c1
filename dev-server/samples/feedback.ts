/*
 * Builds the sample feedback of one member, and the reasons to choose from for feedback and for
 * deleting an account. Feedback is written as short rows and expanded when the module loads. A row
 * names its reason in words, and the uuid is derived from those words, so they must match an entry
 * in the list of feedback reasons.
 */
import { createTable, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { Feedback, FeedbackState, Reason, Report } from '@/records/feedback';

/**
 * Leaves out the joined reason and the label of the state: a stored record holds just the reason's
 * uuid and the bare state.
 */
export type StoredFeedback = Omit<Feedback, 'feedback_reason_uuid__toone' | '_state_display'> & {
  siteuser_id: number;
};
/**
 * Its table starts empty, so the type has to be given there by hand: an empty list offers nothing
 * to infer it from.
 */
interface DeletionRequest extends Report {
  siteuser_id: number;
  applydelete_reason_uuid: string;
}

/**
 * The position in the call becomes the order, counted from 1, so moving a name moves the reason.
 */
const inOrder = (...names: string[]): Reason[] => names.map((name, index) => ({ name, order: index + 1 }));

interface More {
  reply?: string;
  pictures?: string[];
}
/**
 * The text ends up as the record's name. The last part may be left out, which means no reply and
 * no pictures.
 */
type Row = [state: FeedbackState, reason: string, text: string, more?: More];

/** All from 林晓, newest first: more than a page of them. */
const rows: Row[] = [
  [
    'open',
    '功能异常',
    '上传作品时进度条停在 99%，等了十几分钟也没有变化，退出后再进来发现作品已经在列表里了，但封面是空白的。换了无线网络和移动网络都一样。',
    { pictures: ['进度条', '空白封面'] },
  ],
  ['open', '产品建议', '希望收藏夹可以分组。'],
  [
    'done',
    '订单与支付',
    '同一笔订单扣了两次款。',
    {
      reply:
        '您好，经核实第二笔扣款为银行预授权，已在 2 小时内自动撤销，款项会在 1 至 3 个工作日内退回原支付账户。给您带来不便，非常抱歉。',
    },
  ],
  ['doing', '内容举报', '有人盗用了我的作品《寒梅映雪》，页面在首页推荐里。', { pictures: ['截图'] }],
  ['closed', '功能异常', '夜间模式下看不清按钮上的字。', { reply: '新版本已经修复，请更新后再试。' }],
  ['doing', '订单与支付', '发票抬头填错了，可以重开吗？'],
  // The tenant has deleted its reason since.
  ['done', '', '客服电话打不通。', { reply: '客服电话工作日 08:00 至 20:00 有人接听。' }],
  ['open', '产品建议', '列表能不能记住上次看到的位置。'],
  ['closed', '产品建议', '增加繁体中文。'],
  ['done', '功能异常', '地图上找不到我的地址。', { reply: '已补充该地址。' }],
  ['open', '其他', '想了解如何成为认证作者。'],
  ['closed', '其他', '误操作，请忽略。'],
  ['doing', '功能异常', '消息提醒有时晚到半天。'],
  ['done', '内容举报', '评论区有广告。', { reply: '相关评论已删除，感谢您的监督。' }],
  ['closed', '订单与支付', '优惠券没有自动使用。'],
  ['open', '功能异常', '视频播放到一半会没有声音。'],
  ['done', '产品建议', '字体再大一点。', { reply: '您可以在手机的系统设置里调整字体大小。' }],
];

/**
 * The first picture doubles as the image, and all of them go into images: the first row has 进度条 as
 * its image and two entries in the list. Without pictures the image is empty text and the images
 * key is absent, not an empty list. An empty reason stays empty and is not turned into a uuid.
 */
const feedbacks = rows.map(([state, reason, name, { reply = '', pictures = [] } = {}]): StoredFeedback => {
  const keys = pictures.map((picture) => `sample/feedback/${picture}.png`);
  return {
    siteuser_id: siteuserId('林晓'),
    name,
    image: keys[0] ?? '',
    // Older records lack the field.
    ...(keys.length > 0 && { images: keys.map((value) => ({ type: 'image', value })) }),
    feedback_reason_uuid: reason && sampleUuid('zelhelp_feedback_reason', reason),
    state,
    reply,
  };
});

export const feedbackTables = () => ({
  feedbackReasons: createTable(
    'zelhelp_feedback_reason',
    inOrder('功能异常', '产品建议', '订单与支付', '内容举报', '其他'),
  ),
  feedbacks: createTable('zelhelp_feedback', feedbacks),
  deletionReasons: createTable(
    'zelapplyd_reason',
    inOrder('不再使用', '需要解绑手机号', '担心隐私安全', '有其他账号', '其他原因'),
  ),
  deletionRequests: createTable<DeletionRequest>('zelapplyd', []),
});
