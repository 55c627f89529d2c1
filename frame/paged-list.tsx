import type { ReactNode } from 'react';

import { PagedListState } from '@/frame/list-actions';
import { EndOfList, NothingHere } from '@/frame/notices';
import type { Handler } from '@/page-runtime/views/handler';
import { List } from '@/page-runtime/views/list';

interface Props<R> {
  view: { state: PagedListState<R>; on: (action: 'handleScrollToLower' | 'handlePullRefresh') => Handler };
  row: (row: R, index: number) => ReactNode;
  columns?: number;
  header?: ReactNode;
  /** Said when there are no rows. */
  empty?: string;
}

/** The rows of a `pagedListActions`: pages on at the end, reloads when pulled, and says when it is empty or at its end. */
export function PagedList<R extends { id: number }>({
  view,
  row,
  columns,
  header,
  empty = '暂无数据',
}: Props<R>) {
  const { state, on } = view;
  return (
    <List
      items={state.ready ? state.items : []}
      itemKey={(item) => String(item.id)}
      row={row}
      columns={columns}
      header={header}
      footer={state.items.length > 0 && state.reachBottom && <EndOfList />}
      empty={state.ready && <NothingHere text={empty} />}
      refreshing={state.refresherTriggered}
      onRefresh={on('handlePullRefresh')}
      onEnd={on('handleScrollToLower')}
    />
  );
}
