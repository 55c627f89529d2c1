/*
 * Lists how members came to their credits. One member has a detailed history, and each other
 * person with credits gets a single record carrying over the whole sum. Both go through recordOf,
 * which adds the texts for state and end date, and end up in one table.
 */
import { createTable, inDays } from '@/dev-server/record-store';
import { people, siteuserId } from '@/dev-server/samples/people';
import type { CreditRecord } from '@/records/credit';

const dayIn = (days: number) => inDays(days).slice(0, 10);

const states = {
  active: ['已生效', '永久有效'],
  pending: ['待生效', dayIn(365)],
  expired: ['已过期', dayIn(-1)],
  // Of a kind that the app does not know.
  frozen: ['已冻结', dayIn(365)],
} as const;

/**
 * Spending is negative, and a row without a state is active. The active rows add up to 1280; the
 * pending 56, expired 88 and frozen 30 come on top of that.
 */
type Row = [type: string, credit: number, state?: keyof typeof states];

/** How 林晓 has come to her credits, newest first. */
const rows: Record<string, Row> = {
  文创季活动结束后生效: ['活动奖励', 56, 'pending'],
  每日签到: ['签到奖励', 5],
  购买国画山水十二讲时抵扣: ['积分抵扣', -500],
  '评价商品“莲花倒流香炉”': ['评价奖励', 20],
  评价被撤回: ['系统扣除', -5],
  活动名额已满: ['活动奖励', 0],
  来自好友沈墨: ['好友赠送', 100],
  '“非遗手艺人进校园”公益分享活动全程参与奖励，感谢您为传统工艺传播所做的一切': ['活动奖励', 300],
  新春限时积分: ['活动奖励', 88, 'expired'],
  账号安全检查期间暂不可用: ['活动奖励', 30, 'frozen'],
  连续签到七天: ['签到奖励', 35],
  完善个人资料: ['任务奖励', 20],
  发布第一件作品: ['任务奖励', 200],
  邀请好友注册: ['任务奖励', 150],
  企业礼品季活动: ['活动奖励', 845],
  绑定手机号: ['任务奖励', 10],
  注册奖励: ['任务奖励', 100],
};

type Stored = CreditRecord & { siteuser_id: number };

function recordOf(siteuser_id: number, remark: string, row: Row): Stored {
  const [_type_display, credit, state = 'active'] = row;
  const [_state_display, _end_date_display] = states[state];
  return { siteuser_id, credit, state, _state_display, _type_display, remark, _end_date_display };
}

const records = Object.entries(rows).map(([remark, row]): [string, Stored] => [
  remark,
  recordOf(siteuserId('林晓'), remark, row),
]);

/** How all others have come to theirs. */
const carriedOver = [...people]
  .filter(([name, { member }]) => name !== '林晓' && member?.credit)
  .map(([name, { id, member }]): [string, Stored] => [
    name,
    recordOf(id, '此前的积分', ['积分结转', member!.credit!]),
  ]);

/**
 * The keys are remarks for the detailed history and names for the others, whose remark is the same
 * throughout and could not tell them apart.
 */
export const creditTables = () => ({
  creditRecords: createTable('zelcredit_history', Object.fromEntries([...records, ...carriedOver])),
});
