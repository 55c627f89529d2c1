/*
 * Lists the customers that `zelpsp_user.get_child_list` returns, page by page. The list actions
 * are built around that one call, which receives the list's `query` and hands its reply back as it
 * came, and `forMembers` wraps them as a group. `PagedList` then draws each record as a
 * `CustomerCard`.
 */
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { DownlineMember } from '@/records/distribution';
import type { ServerRecord } from '@/records/reply';

import { CustomerCard } from './customer-card';

/**
 * The list is the screen's whole state, so neither the actions nor `PagedList` need a list name.
 */
type State = PagedListState<ServerRecord<DownlineMember>>;

export const ScreenAppkelvorazelpspuser = defineScreen<State>()({
  type: '538591',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(10),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query }) => p.app.run('zelpsp_user.get_child_list', query)),
      ),

      clickItem: (_, { context }: Tap<number>) =>
        console.log('[clickItem#action119] item', context.eventData),
    },
  }),

  render: (view) => (
    <PagedList
      view={view}
      row={({ id, data }) => <CustomerCard customer={data} onClick={view.on('clickItem', id)} />}
    />
  ),
});
