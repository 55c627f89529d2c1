/*
 * Lists the feedback that `list_my` returns, page by page, with tabs for its stages. The active
 * tab's id is kept in the state and goes through `stateOfTab` to become the filter of each
 * request, so a change of tab restarts the list. Rows that arrive are also handed to `putRows`,
 * and a tap opens the detail page with nothing but the row's uuid.
 */
import { dateformat } from '@/api/filters';
import { stateOfTab, Tabs } from '@/blocks/shared/list/tabs';
import { ListCard } from '@/blocks/shared/page/cards';
import { putRows } from '@/blocks/shared/page/handover';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { Feedback } from '@/records/feedback';
import type { ServerRecord } from '@/records/reply';
import type { Handler } from '@/toolkit/views/handler';

import { FeedbackHead, FeedbackReply } from './feedback-parts';

type Row = ServerRecord<Feedback>;
interface State extends PagedListState<Row> {
  activeTab: string;
}

/**
 * The ids double as values of the `service_state` query parameter: a page opened with
 * `service_state=doing` starts on 处理中.
 */
const tabs = [
  { id: 'default', name: '全部' },
  { id: 'open', name: '已创建' },
  { id: 'doing', name: '处理中' },
  { id: 'done', name: '已处理' },
  { id: 'closed', name: '已关闭' },
];

export const ScreenAppkelvorazelhelpfeedbacklist = defineScreen<State>()({
  type: '541258',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(16), activeTab: 'default' }),

      // Without the parameter the tab is 'default'. The loader below reads the tab from the state,
      // not from the query.
      onLoad: ({ commit }) => commit('setState', { 'state.activeTab': p.query.service_state ?? 'default' }),

      ...forMembers(
        p,
        pagedListActions<State>()(async ({ query, activeTab }) => {
          // `filters` and `order_by` come after the spread, so nothing in `query` can replace
          // them.
          const page = await p.app.run('zelhelp_feedback_web.list_my', {
            aggs: {},
            ...query,
            filters: stateOfTab(activeTab),
            order_by: [],
          });
          // The rows are put away before the page is returned, hence before the list can show them
          // and a tap can ask for one.
          putRows('feedback_web_list', page.objects);
          return page;
        }),
      ),

      clickItem: (_, { context }: Tap<Row>) =>
        p.app.goToPappUrl('zelhelp_feedbackdetail', { uuid: context.eventData.uuid }),
    },
  }),

  render: (view) => (
    <>
      <Tabs repeatable tabs={tabs} value={view.state.activeTab} onChange={view.set('activeTab', 'restart')} />
      <PagedList
        view={view}
        row={(row: Row) => <FeedbackCard feedback={row} onClick={view.on('clickItem', row)} />}
      />
    </>
  ),
});

/**
 * The reason is a related record that may be absent; its row then keeps the label and has no
 * value.
 */
function FeedbackCard({ feedback, onClick }: { feedback: Row; onClick: Handler }) {
  const { created, data } = feedback;
  return (
    <ListCard onClick={onClick}>
      <FeedbackHead feedback={feedback} />
      <InfoRow label="反馈类型：" labelWidth={62} lines={1}>
        {data.feedback_reason_uuid__toone?.data.name}
      </InfoRow>
      <InfoRow label="反馈内容：" labelWidth={62} lines={1}>
        {data.name}
      </InfoRow>
      <InfoRow label="反馈时间：" labelWidth={62}>
        {dateformat(created, 'datetime')}
      </InfoRow>
      <FeedbackReply text={data.reply} />
    </ListCard>
  );
}
