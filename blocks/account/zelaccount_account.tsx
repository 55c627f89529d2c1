/*
 * Shows a menu of account settings in two cards, the first for profile and devices, the second for
 * phone number and password, with each entry naming the page it leads to.
 */
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { theme } from '@/toolkit/theme';

export const ScreenAppkelvorazelaccountaccount = defineScreen()({
  type: '538560',
  navBar: {
    headerBackgroundColor: theme.colors.page,
    systemBottomBarStyleType: 'translucent',
  },
  // The menu is fixed, so the page keeps no state of its own and needs no actions.
  workflowStoreOptionsFactory: () => ({ actions: {} }),

  render: () => (
    <MenuPage>
      <MenuCard
        entries={[
          { label: '账号设置', page: 'zelaccount_settings' },
          { label: '登录设备管理', page: 'zelaccount_installation' },
        ]}
      />
      <MenuCard
        entries={[
          { label: '绑定/解绑手机', page: 'zelaccount_bindmobile' },
          { label: '重置密码', page: 'zelaccount_password' },
        ]}
      />
    </MenuPage>
  ),
});
