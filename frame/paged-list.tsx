import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { EndOfList, MoreToCome, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import type { Handler } from '@/toolkit/views/handler';
import { List } from '@/toolkit/views/list';

type ListEvent = 'handleScrollToLower' | 'handlePullRefresh' | 'restart';

interface Looks<R> {
  row: (row: R, index: number) => ReactNode;
  columns?: number;
  /** Columns of uneven rows, each row set where there is most room. */
  masonry?: boolean;
  header?: ReactNode;
  /** Said when there are no rows, or shown. */
  empty?: string | ReactElement;
  /** How many rows there must be for the end of the list to be told. */
  endFrom?: number;
  /** Tells the end under any rows, also while more of them are on their way. */
  endAlways?: boolean;
  /** Of what holds the rows. */
  contentStyle?: StyleProp<ViewStyle>;
}
interface OwnList<R> extends Looks<R> {
  view: { state: PagedListState<R>; on: (action: ListEvent) => Handler };
  list?: undefined;
}
interface NamedList<S, N extends keyof S & string> extends Looks<RowIn<S[N]>> {
  view: { state: S; on: (action: `${N}.${ListEvent}`) => Handler };
  /** The name of its `pagedListActions`, where a screen has several lists. */
  list: N;
}
type RowIn<L> = L extends PagedListState<infer R> ? R : never;
type AnyNamedList<R> = NamedList<Record<string, PagedListState<R>>, string>;

/**
 * The rows of a `pagedListActions`: pages on at the end, reloads when pulled, and says when it loads or failed, is empty
 * or at its end.
 */
export function PagedList<R extends { id: number }>(props: OwnList<R>): ReactNode;
export function PagedList<S, N extends keyof S & string>(props: NamedList<S, N>): ReactNode;
export function PagedList<R extends { id: number }>(props: OwnList<R> | AnyNamedList<R>) {
  const { row, columns, masonry, header, empty = '暂无数据', endFrom = 1, endAlways } = props;
  const { state, on } = props.list === undefined ? props.view : partOf(props);
  const { work } = usePage();
  // What else the page lacks has mostly failed with its own list: a show loads all of it.
  const onRetry = props.list ? on('restart') : () => work.show('focus');
  return (
    <List
      items={state.items}
      itemKey={(item) => String(item.id)}
      row={row}
      columns={columns}
      masonry={masonry}
      header={header}
      footer={
        state.items.length > 0 &&
        (state.reachBottom || (endAlways && !state.failed) ? (
          state.items.length >= endFrom && <EndOfList />
        ) : (
          <MoreToCome failed={state.failed} onRetry={on('handleScrollToLower')} />
        ))
      }
      empty={
        state.outdated ? (
          <NotLoaded onRetry={onRetry} />
        ) : typeof empty === 'string' ? (
          <NothingHere text={empty} />
        ) : (
          empty
        )
      }
      contentStyle={props.contentStyle}
      outdated={state.outdated}
      refreshing={state.refresherTriggered}
      onRefresh={on('handlePullRefresh')}
      onEnd={on('handleScrollToLower')}
    />
  );
}

const partOf = <R,>({ view, list }: AnyNamedList<R>): OwnList<R>['view'] => ({
  state: view.state[list]!,
  on: (event) => view.on(`${list}.${event}`),
});
