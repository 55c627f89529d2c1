/*
 * Builds a whole screen from a design: two tabs of paged lists, for which it gives `homeActions`
 * the requests for public and followed notes, both limited to the design's `type`. The design
 * settles how a row looks and which page a tap opens; the state and the remaining actions come
 * from the store, whose `activeTab` says which tab is in front.
 */
import type { ReactNode } from 'react';

import { putRows } from '@/blocks/shared/page/handover';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { Note, NoteRecord } from '@/records/community';
import type { Handler } from '@/toolkit/views/handler';

import { homeActions, homeState, type HomeState } from './home.store';
import { TabbedPage } from './pager-tabs';

interface Design {
  type: 'notes' | 'articles';
  /** The page of one of them. */
  detail: PageName;
  row: (note: Note, onClick: Handler) => ReactNode;
  /** Sets the rows in two columns. */
  masonry?: boolean;
  emptyFollows: string;
  /** How many rows there must be for the end of a list to be told. */
  endFrom: number;
}

/** The home of the notes, and that of the articles. */
export const communityHome = ({ type, detail, row, masonry, emptyFollows, endFrom }: Design) =>
  defineScreen<HomeState>()({
    navBar: null,

    // `query` is spread after `aggs` but before the rest, so what it brings can replace `aggs`,
    // but not the type filter, the empty order or the member flag.
    workflowStoreOptionsFactory: (p) => ({
      actions: {
        onCreateState: homeState,

        ...homeActions(
          ({ query }) =>
            p.app.run('zelnote_notes_web.list_public', {
              aggs: {},
              ...query,
              filters: { data__type: type },
              order_by: [],
              with_member_config: true,
            }),
          () => p.app.run('zelnote_notes_web.list_follows', { type }),
        ),

        // The row is put by under 'notes' before the page changes; the detail screen names the
        // same key as its `rows`.
        clickItem(_, { context: { eventData: item } }: Tap<NoteRecord>) {
          putRows('notes', [item]);
          p.app.goToPappUrl(detail, { uuid: item.uuid });
        },
      },
    }),

    createStyles: (pm) => ({ columns: { paddingTop: pm(6), paddingLeft: pm(6) } }),

    render: (view) => {
      const { state, on, s } = view;
      // Shared by both lists. Without `masonry` the spread adds nothing, so the columns and their
      // padding stay unset.
      const looks = {
        row: (item: NoteRecord) => row(item.data, on('clickItem', item)),
        endFrom,
        ...(masonry && { masonry, columns: 2, contentStyle: s.columns }),
      };
      return (
        <TabbedPage
          names={['关注', '推荐']}
          value={state.activeTab}
          backArrowVisibility="hidden"
          onChange={on('openTab')}
        >
          <PagedList view={view} list="followsNotes" empty={emptyFollows} {...looks} />
          <PagedList view={view} {...looks} />
        </TabbedPage>
      );
    },
  });
