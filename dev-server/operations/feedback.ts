/*
 * Handles members' feedback and their requests to have an account deleted. Lists go out as pages,
 * and feedback is joined on the way with its reason and a readable state. A submission is checked
 * first and stored last, so a refusal leaves nothing behind. Feedback and requests are reached
 * through `of(member)`, which narrows the shared session stores to the signed-in member.
 */
import { Refusal } from '@/dev-server/protocol';
import type { StoredFeedback } from '@/dev-server/samples/feedback';
import type { Handlers, Session } from '@/dev-server/session';
import type { Feedback } from '@/records/feedback';
import type { ServerRecord } from '@/records/reply';

const stateNames = { open: '已创建', doing: '处理中', done: '已处理', closed: '已关闭' };

/**
 * The state's text is worked out at each reading, so changing `state` alone is enough. A reason
 * that is not found becomes null.
 */
function withReason(
  { data, ...record }: ServerRecord<StoredFeedback>,
  { feedbackReasons }: Session,
): ServerRecord<Feedback> {
  const [reason = null] = feedbackReasons.all({ uuid: data.feedback_reason_uuid });
  const _state_display = stateNames[data.state];
  return { ...record, data: { ...data, _state_display, feedback_reason_uuid__toone: reason } };
}

export const feedbackOperations = {
  'zelhelp_feedback_reason_web.list': (query, { feedbackReasons }) => feedbackReasons.page(query),

  'zelhelp_feedback.submit_feedback': (report, { member, feedbacks, feedbackReasons }) => {
    if (!report.name) throw new Refusal('请填写反馈内容');
    feedbackReasons.get(report.feedback_reason_uuid);
    // `state` and `reply` stand after the spread, so a report cannot bring its own.
    feedbacks.of(member).create({ ...report, state: 'open', reply: '' });
    return {};
  },

  'zelhelp_feedback_web.list_my': (query, session) =>
    session.feedbacks.of(session.member).page(query, (feedback) => withReason(feedback, session)),

  'zelhelp_feedback_web.user_mark_closed': ({ uuid }, { member, feedbacks }) => {
    const own = feedbacks.of(member);
    // Feedback in the states doing, done or closed is refused alike.
    if (own.get(uuid).data.state !== 'open') throw new Refusal('该反馈已在处理，不能关闭');
    own.update(uuid, { state: 'closed' });
    return {};
  },

  'zelapplyd_reason_web.list': (query, { deletionReasons }) => deletionReasons.page(query),

  'zelapplyd_web.submit_applydelete': (report, { member, deletionRequests, deletionReasons }) => {
    const own = deletionRequests.of(member);
    // One request of whatever state blocks the next.
    if (own.all().length) throw new Refusal('您已提交过注销申请，请等待审核');
    deletionReasons.get(report.applydelete_reason_uuid);
    own.create(report);
    return {};
  },
} satisfies Partial<Handlers>;
