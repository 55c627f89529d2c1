/*
 * Fetches four counts in one request when the page is shown and lists each on a card of its own
 * that names the page to open. The cards are there before the counts, as they are built from
 * whatever item holds.
 */
import { MenuCard, type MenuRow } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { loadInto } from '@/frame/guards';
import type { ActivityFigures } from '@/records/home';

interface State {
  item: ActivityFigures;
}

/** What a member has kept, followed, seen and liked. */
export const ScreenAppkelvoramystyle = defineScreen<State>()({
  type: '177542',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Empty rather than null, so the rows can be drawn at once with undefined counts.
      onCreateState: () => ({ item: {} }),

      onShow: loadInto<State>()('item', async () => {
        const figures = await p.app.run('siteuser_web.likeand');
        // The counts lie at the top level of the reply, so an error reply must be kept from being
        // stored as if it were counts.
        return figures.status === 'error' ? undefined : figures;
      }),
    },
  }),

  render: ({ state: { item } }) => {
    const rows: MenuRow[] = [
      { icon: 'bookmark', label: '知识收藏', count: item.favorite, page: 'originalfavorite' },
      { icon: 'follow', label: '关注列表', count: item.follow, page: 'originalglance' },
      { icon: 'footprints', label: '浏览记录', count: item.glance, page: 'originglance' },
      { icon: 'like', label: '点赞记录', count: item.like, page: 'origingllike' },
    ];
    return (
      <MenuPage>
        {rows.map((row) => (
          <MenuCard key={row.label} entries={[row]} />
        ))}
      </MenuPage>
    );
  },
});
