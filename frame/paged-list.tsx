import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon } from '@/page-runtime/views/icon';
import { List } from '@/page-runtime/views/list';
import { Txt } from '@/page-runtime/views/text';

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
  const { t } = usePage();
  const { state, on } = view;
  return (
    <List
      items={state.ready ? state.items : []}
      itemKey={(item) => String(item.id)}
      row={row}
      columns={columns}
      header={header}
      footer={state.items.length > 0 && state.reachBottom && <Txt style={styles.end}>{t('已经到底了')}</Txt>}
      empty={
        state.ready && (
          <View style={styles.empty}>
            <Icon name="empty" size={72} color={theme.colors.hairline} />
            <Txt style={styles.quiet}>{t(empty)}</Txt>
          </View>
        )
      }
      refreshing={state.refresherTriggered}
      onRefresh={on('handlePullRefresh')}
      onEnd={on('handleScrollToLower')}
    />
  );
}

const styles = StyleSheet.create({
  end: { textAlign: 'center', color: theme.colors.quiet, paddingVertical: 15 },
  empty: { alignItems: 'center', paddingTop: 120, gap: 10 },
  quiet: { color: theme.colors.quiet },
});
