/*
 * Shows the pictures of one work below each other and opens the tapped one in the full-screen
 * viewer. The work is named by the uuid in the query and loaded each time the page is shown.
 */
import { qiniu } from '@/api/filters';
import { defineScreen } from '@/frame/define-screen';
import { NothingHere } from '@/frame/notices';
import type { Tap } from '@/frame/types';
import type { Essay } from '@/records/knowledge';
import { Picture } from '@/toolkit/views/picture';
import { Scroll } from '@/toolkit/views/scroll';

interface State {
  images: NonNullable<Essay['image_list']> | null;
}

export const ScreenAppkelvorapreview = defineScreen<State>()({
  type: '354623',
  navBar: { hiddenStatusBar: true, hiddenHeader: true, systemBottomBarStyleType: 'translucent' },
  needs: ['images'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ images: null }),

      // Without a uuid or a found work, images stays null, which means not loaded. A work without
      // pictures gives an empty list instead, and render answers that with the notice.
      async onShow({ commit }) {
        const { uuid } = p.query;
        if (!uuid) return;
        const { object } = await p.app.run('essay_web.detail', { uuid });
        if (object) commit('setState', { 'state.images': object.data.image_list ?? [] });
      },

      // The tapped url goes through the same filter as the list, so that current equals one of its
      // entries.
      openPicture({ state }, { context }: Tap<string>) {
        const urls = state.images!.map(({ url }) => qiniu(url));
        p.previewImage({ urls, current: qiniu(context.eventData) });
      },
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    column: { paddingTop: pm(20) },
  }),

  render: ({ state: { images }, on, s }) =>
    images.length ? (
      <Scroll showScrollbar style={s.page} contentStyle={s.column}>
        {images.map(({ id, key, url }) => (
          <Picture key={id} source={qiniu(key)} mode="widthFix" onClick={on('openPicture', url)} />
        ))}
      </Scroll>
    ) : (
      <NothingHere />
    ),
});
