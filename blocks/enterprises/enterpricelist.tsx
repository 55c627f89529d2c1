import { View } from 'react-native';

import { filters } from '@/api/filters';
import { DisplayDocument } from '@/blocks/components/document-link';
import { SearchLabel, SearchPill, UnderlineTabs } from '@/blocks/shared/list/list-controls';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { EndOfList, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import type { Tap, Typed } from '@/frame/types';
import { Picture } from '@/page-runtime/views/picture';
import { Press } from '@/page-runtime/views/press';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';
import type { Enterprise, LibraryFile, LibraryGroup, LibraryPage } from '@/records/enterprise';
import type { ServerRecord } from '@/records/reply';

type Row = ServerRecord<Enterprise | LibraryFile>;

interface State extends PagedListState<Row> {
  filters: { data__name__icontains: string | null };
  tabs: LibraryGroup[];
  /** The group that is shown: "enterprise" or a file type. */
  activetab: string;
}

export const ScreenAppkelvoraenterpricelist = defineScreen<State>()({
  type: '176144',
  navBar: { title: '企业产品' },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        ...pagedListState(22),
        filters: { data__name__icontains: null },
        tabs: [],
        activetab: 'enterprise',
      }),

      onShow: ({ dispatch }) => dispatch('loadItems'),

      ...pagedListActions<Row, State>(({ query, filters, activetab }) => {
        const enterprises =
          activetab === 'enterprise' &&
          p.app.run('auto_group_enterprise.list', { aggs: {}, ...query, filters, order_by: [] });
        // Asked for beside the enterprises, too: it tells how many records each group has.
        const files = p.app.run('database_admin.filetype_list', {
          ...query,
          filters: { ...filters, data__filetype: activetab },
        });
        void p.store.dispatch('countGroups', files);
        return enterprises || files;
      }),

      /** The tabs stay until the search changes: only then do their counts. */
      async countGroups({ state, commit }, files: Promise<LibraryPage>) {
        const { filters } = state;
        const { aggs } = await files;
        if (!state.tabs.length && filters === state.filters)
          commit('setState', { 'state.tabs': aggs.group_by__filetype });
      },

      async changeName({ commit, dispatch }, { data }: Typed) {
        commit('setState', { 'state.filters.data__name__icontains': data.detail.value, 'state.tabs': [] });
        await dispatch('refresh');
      },

      async search({ state, dispatch }) {
        if (state.activetab === 'enterprise') await dispatch('loadItems');
      },

      openEnterprise: (_, { context: { eventData: uuid } }: Tap<string>) =>
        p.app.goToPappUrl('enterpricedetail', { uuid }),

      openFile: (_, { context: { eventData: url } }: Tap<string>) =>
        p.app.ZovurBridge.openBrowserAsync({ url }),
    },
  }),

  createStyles: (pm) => ({
    grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: pm(10) },
    cell: { width: '33.33%', alignItems: 'center', paddingBottom: pm(12) },
  }),

  render: ({ state, on, set, s }) => (
    <>
      <SearchPill
        value={state.filters.data__name__icontains}
        placeholder="请输入名称"
        onChange={on('changeName')}
      >
        <SearchLabel onClick={on('search')} />
      </SearchPill>
      <UnderlineTabs
        tabs={state.tabs.map(({ group, name, value }) => ({ id: group, name, count: value }))}
        value={state.activetab}
        inSight={3}
        onChange={set('activetab', 'refresh')}
      />
      <Scroll
        // Another group starts at the top.
        key={state.activetab}
        style={{ flex: 1 }}
        refreshing={state.refresherTriggered}
        onRefresh={on('handlePullRefresh')}
        onEnd={on('handleScrollToLower')}
      >
        <View style={s.grid}>
          {state.items.map(({ id, uuid, data }) => {
            if ('logo' in data)
              return (
                <Press key={id} style={s.cell} onClick={on('openEnterprise', uuid)}>
                  <Tile picture={data.logo} name={data.name} lines={1} />
                </Press>
              );
            const file = <Tile picture={data.image} name={data.name} lines={2} />;
            return data.filetype === 'file' ? (
              <DisplayDocument key={id} style={s.cell} url={data.url} type="mobile">
                {file}
              </DisplayDocument>
            ) : (
              <Press key={id} style={s.cell} onClick={on('openFile', data.url)}>
                {file}
              </Press>
            );
          })}
        </View>
        {state.items.length > 0 ? <EndOfList /> : <NothingHere />}
      </Scroll>
    </>
  ),
});

function Tile({ picture, name, lines }: { picture: string | null; name: string; lines: number }) {
  const { pm, t } = usePage();
  return (
    <>
      <Picture
        source={filters.qiniu(picture, 'e,200,112')}
        style={{ width: pm(100), height: pm(56), borderRadius: pm(5) }}
      />
      <Txt lines={lines} style={{ width: pm(100), marginTop: pm(5), textAlign: 'center', fontSize: pm(11) }}>
        {t(name)}
      </Txt>
    </>
  );
}
