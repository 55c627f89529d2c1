import type { Handler } from '@/page-runtime/views/handler';
import { retryPictures } from '@/page-runtime/views/picture';
import { PullRefresh } from '@/page-runtime/views/pull-refresh';

interface Props {
  refreshing?: boolean;
  onRefresh?: Handler;
}

/** What scroll views are pulled down by. Pictures that could not be loaded are tried again too. */
export const refreshControl = ({ refreshing = false, onRefresh }: Props) =>
  onRefresh && (
    <PullRefresh
      refreshing={refreshing}
      onRefresh={() => {
        retryPictures();
        onRefresh();
      }}
    />
  );
