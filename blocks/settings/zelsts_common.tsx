/*
 * Offers the choice of language and the clearing of the cache. Success is announced only when
 * `clearCache` returns true, since on failure it has already shown an alert of its own.
 */
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { confirm, toast } from '@/frame/dialogs';
import { busyGuard, wait } from '@/frame/guards';
import { theme } from '@/toolkit/theme';

import { clearCache } from './clear-cache';

export const ScreenAppkelvorazelstscommon = defineScreen<object>()({
  type: '541237',
  navBar: {
    headerBackgroundColor: theme.colors.page,
    systemBottomBarStyleType: 'translucent',
  },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      clearCache: busyGuard(async () => {
        // Declining ends the action here, before the wait and before anything is removed.
        if (!(await confirm(p, '是否确定清除缓存？'))) return;
        await wait(1000);
        if (await clearCache(p)) toast(p, '清除成功');
      }),
    },
  }),

  render: ({ on }) => (
    <MenuPage>
      <MenuCard
        entries={[
          { label: '选择语言', page: 'zelsts_lang' },
          { label: '清除缓存', onClick: on('clearCache') },
        ]}
      />
    </MenuPage>
  ),
});
