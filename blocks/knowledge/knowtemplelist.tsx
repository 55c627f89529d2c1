/*
 * Shows a list of downloadable templates or standards that can be searched by name, previewed and
 * shared. Search word and tab live in `state.filters`, under the very names the server request
 * uses, so the loader passes them on as they are. The controls write a filter and name the list
 * action to run after it; that action calls the loader given to `pagedListActions`, and
 * `PagedList` draws what came. Sharing is apart from this: it takes the url of the tapped row and
 * leaves the state alone.
 */
import { View } from 'react-native';

import { DisplayDocument } from '@/blocks/components/document-link';
import { SearchLabel, SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { Button } from '@/blocks/shared/page/button';
import { FileRow } from '@/blocks/shared/page/file-row';
import { shareLink } from '@/blocks/shared/page/share-link';
import { defineScreen } from '@/frame/define-screen';
import { pagedListActions, pagedListState, wholeList, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { KnowledgeTemplate } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';

interface State extends PagedListState<ServerRecord<KnowledgeTemplate>> {
  /**
   * A null word means that nothing has been typed. The type always has a value, so one tab is
   * chosen from the start.
   */
  filters: { data__name__icontains: string | null; data__type: KnowledgeTemplate['type'] };
}

/**
 * The ids are sent to the server as `data__type`, so they are part of the request and not just
 * keys of the tabs.
 */
const choicestypes: { id: KnowledgeTemplate['type']; name: string }[] = [
  { id: 'temple', name: '模板下载' },
  { id: 'standard', name: '标准下载' },
];

export const ScreenAppkelvoraknowtemplelist = defineScreen<State>()({
  type: '548411',
  navBar: { title: '下载知识模板' },
  ground: theme.colors.card,

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The type has to match a tab in `choicestypes`, or none would be marked as chosen.
      onCreateState: () => ({
        ...pagedListState(0),
        filters: { data__name__icontains: null, data__type: 'temple' },
      }),

      ...pagedListActions<State>()(async ({ filters }) => {
        // The loader asks with offset 0 whatever happens and hands the objects to `wholeList`: one
        // reply is the complete list, and there are no further pages to fetch.
        const everything = { aggs: {}, limit: 0, offset: 0, order_by: [] };
        const { objects } = await p.app.run('knowtemple_web.list', { ...everything, filters });
        return wholeList(objects);
      }),

      // The tap carries the url of its row, given by `on('share', url)` below, so nothing has to
      // be looked up in the list.
      share: (_, { context: { eventData: url } }: Tap<string>) =>
        shareLink(p, { url, title: '分享知识模板下载链接' }),
    },
  }),

  createStyles: (pm) => ({
    list: { flex: 1, paddingHorizontal: pm(15), backgroundColor: theme.colors.card },
    row: { paddingBottom: pm(8) },
  }),

  render: (view) => {
    // `set` writes the filter first and then runs the named action. The word searches on every
    // change, and the label and the confirm key repeat the search for the same word; a change of
    // tab uses `restart` and keeps the word.
    const { state, on, set, s } = view;
    const { data__name__icontains: word, data__type: type } = state.filters;
    return (
      <>
        <SearchPill
          value={word}
          placeholder="请输入名称"
          onChange={set('filters.data__name__icontains', 'searchItems')}
          onConfirm={on('searchItems')}
        >
          <SearchLabel onClick={on('searchItems')} />
        </SearchPill>
        <Tabs tabs={choicestypes} value={type} onChange={set('filters.data__type', 'restart')} />
        <View style={s.list}>
          <PagedList
            view={view}
            row={({ data: { name, size, url } }) => (
              <View style={s.row}>
                <FileRow icon="folder" name={name} note={size}>
                  <DisplayDocument url={url} type="mobile">
                    <Button height={22} color={theme.colors.brand}>
                      预览
                    </Button>
                  </DisplayDocument>
                  <Button height={22} color={theme.colors.brand} onClick={on('share', url)}>
                    分享
                  </Button>
                </FileRow>
              </View>
            )}
          />
        </View>
      </>
    );
  },
});
