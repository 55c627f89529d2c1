/*
 * Serves several pages that list works, with the slug of the page choosing the list to ask for.
 * The paged actions fill `items` on show and on reaching the bottom, `rows` adds title and author
 * for drawing, and the other computed values decide which notice stands below the rows.
 */
import { publicName } from '@/blocks/shared/values/public-name';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import type { Tap } from '@/frame/types';
import type { ListedWork, OwnList } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import { accepted, showToMembers, type MembersOnly, storeOf } from '@/web-pages/page-code';

type Row = ServerRecord<ListedWork>;
interface State extends PagedListState<Row>, MembersOnly {
  /** The member's own works can be changed. */
  isEditable: boolean;
}

/** The list that each page shows. */
const lists: Record<string, OwnList> = {
  'app_kelvora-myoriginal': 'published',
  'app_kelvora-originalfavorite': 'favorite',
  'app_kelvora-origingllike': 'like',
  'app_kelvora-originglance': 'glance',
  'app_kelvora-sharelog': 'share',
};

/** New works have no name yet, and others may be gone. */
const titleOf = ({ essay_uuid__toone: work }: ListedWork) =>
  work ? work.data.name || work.data.code : '该作品已不存在';

export const computed = {
  // The whole row is kept beside the added texts, because `open` and `edit` get it back on a tap
  // and read the work from its `data`.
  rows: (_: object, { items }: State) =>
    items.map((row) => ({
      ...row,
      title: titleOf(row.data),
      author: publicName(row.data.essay_uuid__toone?.data.siteuser_id__toone),
    })),
  isEmpty: (_: object, { items, outdated }: State) => !outdated && !items.length,
  // With 16 rows and more to come, `failed` decides between this and `isLoading`. Once
  // `reachBottom` is set both are false and `isEnd` holds, and without rows none of the three
  // does.
  isLost: (_: object, { items, failed, reachBottom }: State) => items.length > 0 && !reachBottom && failed,
  isLoading: (_: object, { items, failed, reachBottom }: State) =>
    items.length > 0 && !reachBottom && !failed,
  isEnd: (_: object, { items, reachBottom }: State) => reachBottom && items.length > 0,
};

export const workflowStoreOptionsFactory = storeOf<State>((vuq) => {
  // The slug must be a key of `lists`, as the `!` checks nothing when the code runs.
  const list = lists[vuq.getCurrentGroupSlug()]!;
  const { onShow, handleScrollToLower } = pagedListActions<State>()(async ({ query }) =>
    accepted(await vuq.app.run('essay_web.own_list', { ...query, list })),
  );
  const open =
    (page: 'originaldetail' | 'updateoriginal') =>
    (_: object, { context }: Tap<Row>) => {
      // A row can outlive its work, and a tap on such a row does nothing.
      const work = context.eventData.data.essay_uuid__toone;
      if (work) vuq.app.goToPappUrl(page, { uuid: work.uuid });
    };

  return {
    onCreateState: () => ({ ...pagedListState(16), isVisitor: false, isEditable: list === 'published' }),
    ...showToMembers<State>(vuq, onShow),
    onReachBottom: handleScrollToLower,
    loadMore: handleScrollToLower,
    open: open('originaldetail'),
    edit: open('updateoriginal'),
  };
});
