/*
 * Builds the main settings menu from two answers: whether somebody is signed in, and which modules
 * the tenant has. Both are asked for at each show and written to their own field of the state,
 * from which the entries are then chosen. Clearing the cache and signing out are done here; the
 * other entries lead to further pages.
 */
import { loadMember } from '@/blocks/shared/member/member';
import { signOut } from '@/blocks/shared/member/sign-out';
import { Button } from '@/blocks/shared/page/button';
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { confirm, toast } from '@/frame/dialogs';
import { busyGuard, loadInto } from '@/frame/guards';
import { theme } from '@/toolkit/theme';

import { clearCache } from './clear-cache';

interface State {
  /** Counts as true until the server has said who asks. */
  showMemberRelated: boolean;
  /** The tenant's modules by name; those that are on are true. Null until they have been loaded. */
  allzelos: Record<string, unknown> | null;
}

/**
 * Bound to `State` once, so that the field named in each use below is checked against it.
 */
const load = loadInto<State>();

/**
 * `needs` names the field that must be there before the menu is drawn, which is why `render` reads
 * `modules.zelaccount` and the like without a null check.
 */
export const ScreenAppkelvorazelstssettings = defineScreen<State>()({
  type: '541267',
  navBar: {
    headerBackgroundColor: theme.colors.page,
    systemBottomBarStyleType: 'translucent',
  },
  needs: ['allzelos'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ showMemberRelated: true, allzelos: null }),

      // The two requests do not depend on each other, so they run side by side.
      onShow: ({ dispatch }) => Promise.all([dispatch('loadMember'), dispatch('get_all_brellixs')]),

      loadMember: load('showMemberRelated', async () => Boolean(await loadMember(p, 'zeluser_member_web'))),

      get_all_brellixs: load('allzelos', async () => {
        // An error reply is an object as well; taken for the modules it would draw a menu with
        // their entries silently absent. Returning undefined reports a failed load instead, and
        // the page offers a retry.
        const modules = await p.app.run('zeluser_base.get_all_brellixs');
        return modules.status === 'error' ? undefined : modules;
      }),

      cleanCache: busyGuard(async () => {
        // The order counts: nothing is cleared without a yes, and nothing is announced unless the
        // clearing succeeded.
        if ((await confirm(p, '确认要清理缓存吗')) && (await clearCache(p))) toast(p, '缓存已清除');
      }),

      logout: busyGuard(async () => {
        // Goes back only after a real sign-out; otherwise the member stays and can try again.
        if (await signOut(p)) p.navigateBack();
      }),
    },
  }),

  // An entry may depend on the sign-in, on a module or on both: a member whose tenant has
  // `zelaccount` off gets no 账号与安全 entry.
  render: ({ state: { showMemberRelated, allzelos: modules }, on }) => (
    <MenuPage>
      <MenuCard
        entries={[
          {
            label: '账号与安全',
            page: 'zelaccount_account',
            when: showMemberRelated && modules.zelaccount,
          },
          { label: '隐私设置', page: 'zelsts_privacy', when: showMemberRelated },
        ]}
      />
      <MenuCard
        entries={[
          { label: '通知设置', page: 'zelsts_notify', when: showMemberRelated },
          { label: '通用设置', page: 'zelsts_common' },
        ]}
      />
      <MenuCard
        entries={[
          { label: '帮助与反馈', page: 'zelhelp_helpcenter', when: modules.zelhelp },
          {
            label: '服务协议',
            page: 'zelterms_detail',
            query: { type: 'service' },
            when: modules.zelterms,
          },
          {
            label: '隐私条款',
            page: 'zelterms_detail',
            query: { type: 'privacy' },
            when: modules.zelterms,
          },
          { label: '全部协议条款', page: 'zelterms_list', when: modules.zelterms },
          { label: '清除缓存', onClick: on('cleanCache') },
          { label: '申请注销', page: 'zelapplyd_apply', when: showMemberRelated && modules.zelapplyd },
          { label: '关于应用', page: 'zelsts_about' },
        ]}
      />
      {showMemberRelated && (
        <Button color={theme.colors.brand} onClick={on('logout')}>
          退出登录
        </Button>
      )}
    </MenuPage>
  ),
});
