import { retryLost } from '@/page-runtime/retries';
import type { Handler } from '@/page-runtime/views/handler';
import { PullRefresh } from '@/page-runtime/views/pull-refresh';

interface Props {
  refreshing?: boolean;
  onRefresh?: Handler;
}

/** What scroll views are pulled down by. What could not be loaded is tried again too. */
export const refreshControl = ({ refreshing = false, onRefresh }: Props) =>
  onRefresh && (
    <PullRefresh
      refreshing={refreshing}
      onRefresh={() => {
        retryLost();
        onRefresh();
      }}
    />
  );
