import { retryLost } from '@/toolkit/retries';
import type { Handler } from '@/toolkit/views/handler';
import { PullRefresh } from '@/toolkit/views/pull-refresh';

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
