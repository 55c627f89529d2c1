import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { NotLoaded } from '@/frame/not-loaded';
import { EndOfList, NothingHere } from '@/frame/notices';
import type { Handler } from '@/toolkit/views/handler';
import { List } from '@/toolkit/views/list';

interface Props<R> {
  /** Nothing until they have come. */
  rows: R[] | undefined;
  row: (row: R) => ReactNode;
  /** Said when there are no rows. */
  empty: string;
  /** How many rows there must be for the end of the list to be told. */
  endFrom: number;
  columns?: number;
  masonry?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  refreshing: boolean;
  onRefresh: Handler;
}

/** One of several lists that come whole, and in one reply. */
export function WholeList<R extends { id: number }>({ rows, empty, endFrom, ...list }: Props<R>) {
  return (
    <List
      {...list}
      items={rows ?? []}
      itemKey={(row) => String(row.id)}
      empty={rows ? <NothingHere text={empty} /> : <NotLoaded onRetry={list.onRefresh} />}
      footer={rows && rows.length >= endFrom && <EndOfList />}
    />
  );
}
