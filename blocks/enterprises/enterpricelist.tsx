/*
 * Draws a searchable, tabbed list whose rows are enterprises or library files, depending on the
 * active tab. Every load asks for the files of the tab, and on the enterprise tab for the
 * enterprises as well; the file reply also brings the groups and counts from which the tabs are
 * built. A changed name empties the tabs and searches again, so the next file reply can fill them.
 * A tapped enterprise leads to its detail page, a tapped file to a document view or the browser.
 */
import { qiniu } from '@/api/filters';
import { DisplayDocument } from '@/blocks/components/document-link';
import { SearchLabel, SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap, Typed } from '@/frame/types';
import type { Enterprise, LibraryFile, LibraryGroup, LibraryPage } from '@/records/enterprise';
import type { ServerRecord } from '@/records/reply';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Press } from '@/toolkit/views/press';
import { Txt } from '@/toolkit/views/text';

/**
 * The two kinds share one list. The row renderer tells them apart by whether data has a filetype,
 * so an enterprise record must not carry that key.
 */
type Row = ServerRecord<Enterprise | LibraryFile>;

interface State extends PagedListState<Row> {
  filters: { data__name__icontains: string | null };
  tabs: LibraryGroup[];
  /** The group that is shown: "enterprise" or a file type. */
  activetab: string;
}

export const ScreenAppkelvoraenterpricelist = defineScreen<State>()({
  type: '176144',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        ...pagedListState(22),
        filters: { data__name__icontains: null },
        tabs: [],
        activetab: 'enterprise',
      }),

      ...pagedListActions<State>()(({ query, filters, activetab }) => {
        // False on any other tab, so no enterprises are asked for there. The empty aggs stands
        // before the spread and gives way to one in query, while filters and order_by stand after
        // it and win.
        const enterprises =
          activetab === 'enterprise' &&
          p.app.run('auto_group_enterprise.list', { aggs: {}, ...query, filters, order_by: [] });
        // Asked for beside the enterprises, too: it tells how many records each group has.
        const files = p.app.run('database_admin.filetype_list', {
          ...query,
          filters: { ...filters, data__filetype: activetab },
        });
        // Not awaited, so the rows need not wait for the counts. It gets the promise itself, which
        // saves a second request.
        void p.store.dispatch('countGroups', files);
        // A promise is truthy: the enterprise tab gets its enterprises, the others fall through to
        // the files.
        return enterprises || files;
      }),

      /** The tabs stay until the search changes: only then do their counts. */
      async countGroups({ state, commit }, files: Promise<LibraryPage>) {
        // Kept from before the wait. If the search has put another filters object into the state
        // by the time the reply comes, the counts belong to the old search and are dropped.
        const { filters } = state;
        const { aggs } = await files;
        if (!state.tabs.length && filters === state.filters)
          commit('setState', { 'state.tabs': aggs.group_by__filetype });
      },

      async changeName({ commit, dispatch }, { data }: Typed) {
        // Name and tabs change in one commit, before the search starts: the loader reads the
        // filters from the state, and countGroups fills the tabs only while they are empty.
        commit('setState', { 'state.filters.data__name__icontains': data.detail.value, 'state.tabs': [] });
        await dispatch('searchItems');
      },

      async search({ state, dispatch }) {
        // On a file tab the label does nothing.
        if (state.activetab === 'enterprise') await dispatch('reloadItems');
      },

      openEnterprise: (_, { context: { eventData: uuid } }: Tap<string>) =>
        p.app.goToPappUrl('enterpricedetail', { uuid }),

      openFile: (_, { context: { eventData: url } }: Tap<string>) =>
        p.app.ZovurBridge.openBrowserAsync({ url }),
    },
  }),

  render: (view) => {
    // A group becomes a tab with its group as id, and that id is what activetab holds and what the
    // next file request sends as data__filetype.
    const { state, on, set } = view;
    return (
      <>
        <SearchPill
          value={state.filters.data__name__icontains}
          placeholder="请输入名称"
          onChange={on('changeName')}
        >
          <SearchLabel onClick={on('search')} />
        </SearchPill>
        <Tabs
          tabs={state.tabs.map(({ group, name, value }) => ({ id: group, name, count: value }))}
          value={state.activetab}
          inSight={3}
          onChange={set('activetab', 'restart')}
        />
        <PagedList
          view={view}
          columns={3}
          endAlways
          empty="暂无内容"
          row={({ uuid, data }: Row) =>
            'filetype' in data ? (
              <FileTile file={data} onClick={on('openFile', data.url)} />
            ) : (
              <Tile picture={data.logo} name={data.name} onClick={on('openEnterprise', uuid)} />
            )
          }
        />
      </>
    );
  },
});

/** Documents open in the app, all else in the browser. */
function FileTile({ file, onClick }: { file: LibraryFile; onClick: Handler }) {
  // The tile gets no onClick of its own, because the wrapper around it takes the tap.
  const tile = <Tile picture={file.image} name={file.name} lines={2} />;
  if (file.filetype !== 'file') return <Press onClick={onClick}>{tile}</Press>;
  return (
    <DisplayDocument url={file.url} type="mobile">
      {tile}
    </DisplayDocument>
  );
}

interface TileProps {
  picture?: string | null;
  name: string;
  lines?: number;
  onClick?: Handler;
}

function Tile({ picture, name, lines = 1, onClick }: TileProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Press style={s.tile} onClick={onClick}>
      <Picture source={qiniu(picture, 'e,200,112')} style={s.picture} />
      <Txt lines={lines} style={s.name}>
        {t(name)}
      </Txt>
    </Press>
  );
}

/**
 * Picture and name have the same width, which keeps the centred name within the edges of the
 * picture. Change both together.
 */
const useStyles = partStyles((pm) => ({
  tile: { alignItems: 'center', paddingTop: pm(10) },
  picture: { width: pm(100), height: pm(56), borderRadius: pm(5) },
  name: { width: pm(100), marginTop: pm(5), textAlign: 'center', fontSize: pm(11) },
}));
