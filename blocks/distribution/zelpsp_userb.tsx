/*
 * Shows two levels of customers under two tabs, each with its total. The state holds two
 * independent paged lists, `first` and `second`, and these names tie together the actions, the tab
 * ids and the `list` given to `PagedList`. Showing the page dispatches `loadLevels`, which reloads
 * both lists at once, whichever tab is open.
 */
import { Tabs } from '@/blocks/shared/list/tabs';
import { defineScreen } from '@/frame/define-screen';
import { refused } from '@/frame/dialogs';
import { gatedShow } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { DownlineMember } from '@/records/distribution';
import type { ServerRecord } from '@/records/reply';

import { CustomerCard } from './customer-card';

type Row = ServerRecord<DownlineMember>;

interface State {
  /**
   * The values double as the tab ids and the keys of the two lists below, so all three must be
   * renamed together.
   */
  activeTab: 'first' | 'second';
  /** Who came through the member, and who came through those. */
  first: PagedListState<Row>;
  second: PagedListState<Row>;
}

export const ScreenAppkelvorazelpspuserb = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        activeTab: 'first',
        first: pagedListState(10),
        second: pagedListState(10),
      }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadLevels')),

      /** Both, for each tab counts its level. */
      loadLevels: ({ dispatch }) =>
        Promise.all([dispatch('first.reloadItems'), dispatch('second.reloadItems')]),

      ...pagedListActions<State>()('first', async ({ query }) => {
        const reply = await p.app.run('zelpsp_user.get_child_list', query);
        // Called for its effect on a failed reply; its result is ignored, and the list actions
        // still receive the reply to deal with.
        refused(p, reply, '操作错误(action23)');
        return reply;
      }),

      ...pagedListActions<State>()('second', async ({ query }) => {
        const reply = await p.app.run('zelpsp_user.get_child_child_list', query);
        refused(p, reply, '操作错误(action75)');
        return reply;
      }),
    },
  }),

  render: (view) => {
    // Both totals are needed whichever tab is active. The different `key` on each `PagedList`
    // makes React mount a new one on a change of tab, so nothing held inside the component carries
    // over from the other level.
    const { activeTab, first, second } = view.state;
    return (
      <>
        <Tabs
          repeatable
          color="#ea493c"
          tabs={[
            { id: 'first', name: '一级', count: first.total_count },
            { id: 'second', name: '二级', count: second.total_count },
          ]}
          value={activeTab}
          onChange={view.set('activeTab', 'loadLevels')}
        />
        {activeTab === 'first' ? (
          <PagedList key="first" view={view} list="first" row={customerRow} />
        ) : (
          <PagedList key="second" view={view} list="second" row={customerRow} />
        )}
      </>
    );
  },
});

/**
 * Kept outside render so that both lists get the same function on each pass. Being a const below
 * its use is fine, as render runs after the module has been evaluated.
 */
const customerRow = ({ data }: Row) => <CustomerCard withMobile customer={data} />;
