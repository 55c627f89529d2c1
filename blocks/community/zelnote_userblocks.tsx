/*
 * Pages through a member's block records and lets each one be lifted from its row. The list
 * actions fetch the pages, and the button in a row hands that row to submitBlocks, which asks,
 * submits and then has the list fetched again. No row is taken out locally, so what is on screen
 * follows the server's answer.
 */
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { defineScreen } from '@/frame/define-screen';
import { confirm } from '@/frame/dialogs';
import { forMembers, rowGuard } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { Block } from '@/records/profile';
import type { ServerRecord } from '@/records/reply';

import { submitBlock } from './actions';
import { MemberRow } from './member-row';

type Row = ServerRecord<Block>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazelnoteuserblocks = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query }) => p.app.run('zelnote_blocks_web.list_blocks', query)),
      ),

      submitBlocks: rowGuard(async ({ dispatch }, { context }: Tap<Row>) => {
        // Declining ends the action with false before any request goes out.
        if (!(await confirm(p, '是否确定移出黑名单？'))) return false;
        const { to_siteuser_id } = context.eventData.data;
        // The false asks for the block to be lifted; the profile store calls the same function
        // with true to set one.
        const isMade = await submitBlock(p, to_siteuser_id, false);
        // Not awaited, so the result is returned while the list is still reloading. After a failed
        // submission the list stays as it is.
        if (isMade) void dispatch('reloadItems');
        return isMade;
      }),
    },
  }),

  createStyles: (pm) => ({ card: { marginTop: pm(10), marginHorizontal: pm(10) } }),

  render: (view) => {
    const { on, s } = view;
    return (
      <PagedList
        view={view}
        row={(row: Row) => (
          <Card style={s.card}>
            <MemberRow id={row.data.to_siteuser_id} person={row.data.to_siteuser_id__toone}>
              <Button look="outlined" height={22} onClick={on('submitBlocks', row)}>
                移出黑名单
              </Button>
            </MemberRow>
          </Card>
        )}
        empty="暂无黑名单用户"
      />
    );
  },
});
