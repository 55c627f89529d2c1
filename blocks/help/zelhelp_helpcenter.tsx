/*
 * Shows a grid of tools and, below it, the help articles under a tab for each category. On every
 * show the categories are loaded before the articles, because the active category is the filter of
 * the article request. The tenant's modules load alongside and settle whether the complaint tile
 * and a fourth column are there. Loaded articles also go to `putRows` under `help_web_list`, the
 * key the detail page looks under when a tap sends it a uuid.
 */
import { Tabs } from '@/blocks/shared/list/tabs';
import { ListCard } from '@/blocks/shared/page/cards';
import { EntryGrid, MenuCard, type Tile } from '@/blocks/shared/page/entries';
import { putRows } from '@/blocks/shared/page/handover';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { NothingHere } from '@/frame/notices';
import type { Tap } from '@/frame/types';
import type { HelpArticleRecord, HelpCategory } from '@/records/help';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';

/** The list holds the articles of the active category. */
interface State extends PagedListState<HelpArticleRecord> {
  /** Null until they have been loaded. */
  categorys: ServerRecord<HelpCategory>[] | null;
  /** The uuid of one; empty when there are none. */
  activeCategory: string;
  /** The tenant's modules by name; those that are on are true. */
  brellixs: Record<string, unknown>;
}

/**
 * Used for categories and articles alike; the id settles the order of records whose order value is
 * equal.
 */
const order_by = ['data__order__float', '-id'];

export const ScreenAppkelvorazelhelphelpcenter = defineScreen<State>()({
  type: '541255',
  navBar: {
    headerBackgroundColor: theme.colors.page,
  },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // `categorys` starts as null, not as an empty list, so that rendering can tell "not loaded"
      // from "there are none".
      onCreateState: () => ({ ...pagedListState(50), categorys: null, activeCategory: '', brellixs: {} }),

      ...pagedListActions<State>()(async ({ activeCategory }) => {
        // Offset and limit are fixed, so each load asks for the first 50 articles of the category,
        // the same number the list state is created with.
        const page = await p.app.run('zelhelp_web.list', {
          aggs: {},
          limit: 50,
          offset: 0,
          filters: { data__help_category_uuid: activeCategory },
          order_by,
        });
        putRows('help_web_list', page.objects);
        return page;
      }),

      // `activeCategory` is read after the await because `loadCategorys` may have just set or
      // changed it. When it is empty there is no category to filter by, and no articles are asked
      // for.
      async onShow({ state, dispatch }) {
        // Started without an await, so that it runs while the categories load. The promise is
        // awaited at the end, which keeps the action pending until the modules are in as well.
        const modules = dispatch('loadBrellixs');
        await dispatch('loadCategorys');
        if (state.activeCategory) await dispatch('reloadItems');
        await modules;
      },

      async loadCategorys({ state, commit }) {
        const query = { limit: 50, offset: 0, filters: {}, order_by };
        const { objects } = await p.app.run('zelhelp_category_admin.list', query);
        // Keeps the chosen category as long as the reply still has it, and otherwise takes the
        // first. With 'b' active, a reply of a, b keeps 'b', a reply of a, c moves to 'a', and an
        // empty reply leaves `active` undefined, stored as ''.
        const active = objects.find(({ uuid }) => uuid === state.activeCategory) ?? objects[0];
        // Both values change in one commit, so the tabs are not drawn with an active uuid that is
        // missing from them.
        commit('setState', { 'state.categorys': objects, 'state.activeCategory': active?.uuid ?? '' });
      },

      loadBrellixs: loadInto<State>()('brellixs', () => p.app.run('zeluser_base.get_all_brellixs')),

      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelhelp_helpdetail', { uuid: context.eventData }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(20) },
    /** From side to side of the card. */
    articles: { marginHorizontal: -pm(10) },
  }),

  render: ({ state: { categorys, activeCategory, brellixs, items, outdated }, on, set, s }) => {
    const tools: Tile[] = [
      { label: '反馈意见', icon: 'edit', page: 'zelhelp_feedbackcreate' },
      { label: '联系客服', icon: 'headset', page: 'zelsts_support' },
      { label: '我的举报', icon: 'shield', page: 'zelcomplaint_list', when: brellixs.zelcomplaint },
      { label: '我的反馈', icon: 'comment', page: 'zelhelp_feedbacklist' },
    ];
    // Null categories show `NotLoaded`, and an empty list leaves the card with its title alone.
    // Under the tabs, articles already held take precedence over `outdated`; the retry appears
    // only when there are none to show, and `NothingHere` only when the list is both empty and up
    // to date.
    return (
      <Scroll showScrollbar style={s.page} contentStyle={s.content}>
        <ListCard title="常用工具">
          <EntryGrid entries={tools} columns={brellixs.zelcomplaint ? 4 : 3} height={65} />
        </ListCard>
        <ListCard title="帮助文档">
          {categorys ? (
            categorys.length > 0 && (
              <>
                <Tabs
                  repeatable
                  inSight={4}
                  tabs={categorys.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
                  value={activeCategory}
                  onChange={set('activeCategory', 'restart')}
                />
                {items.length > 0 ? (
                  <MenuCard
                    style={s.articles}
                    entries={items.map(({ uuid, data }) => ({
                      id: uuid,
                      label: data.name,
                      onClick: on('clickItem', uuid),
                    }))}
                  />
                ) : outdated ? (
                  <NotLoaded onRetry={on('restart')} />
                ) : (
                  <NothingHere />
                )}
              </>
            )
          ) : (
            <NotLoaded />
          )}
        </ListCard>
      </Scroll>
    );
  },
});
