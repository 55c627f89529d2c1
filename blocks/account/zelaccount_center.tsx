/*
 * Shows the member's account centre, or an invitation to sign in for a visitor. Showing the page,
 * like pulling it, runs refresh, which loads the member and the summary side by side into state.
 * Three values of member steer render: null for a visitor, nothing while unknown, and a record
 * that opens the cards. A sign-out clears member and summary together.
 */
import { View } from 'react-native';

import { loadMember } from '@/blocks/shared/member/member';
import { signOut } from '@/blocks/shared/member/sign-out';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loadInto } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import type { AccountSummary } from '@/records/account';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';

import {
  DistributionCard,
  MoreCard,
  OrderCard,
  PromotionCard,
  ToolCard,
  WorkbenchCard,
} from './account-cards';
import { Header, MemberHeader, Visitor } from './account-header';

interface State {
  /** Null for a visitor; nothing until the server has said who asks. */
  member?: ServerRecord<Customer> | null;
  summary?: AccountSummary;
  refresherTriggered: boolean;
}

const load = loadInto<State>();

export const ScreenAppkelvorazelaccountcenter = defineScreen<State>()({
  type: '538559',
  navBar: {
    theme: 'dark',
    statusBarBackgroundColor: 'rgba(255,255,255,0)',
    hiddenStatusBar: true,
    hiddenHeader: true,
  },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ refresherTriggered: false }),

      onShow: ({ dispatch }) => dispatch('refresh'),

      async refresh({ state, commit, dispatch }) {
        // The member is judged only once both loads have settled, since a summary arriving later
        // would undo the clearing.
        await Promise.all([dispatch('loadMember'), dispatch('loadSummary')]);
        // Whoever signs in next has figures of their own.
        if (state.member === null) commit('setState', { 'state.summary': undefined });
      },

      handlePullRefresh: pullRefresh('refresh'),

      loadMember: load('member', () => loadMember(p, 'zeluser_member_web')),

      loadSummary: load('summary', async () => {
        const summary = await p.app.run('zelaccount_marvic.summary');
        // An error status gives undefined rather than a record without figures, which render would
        // take for a loaded summary.
        return summary.status === 'error' ? undefined : summary;
      }),

      login: () => p.app.wxGotoLogin(),

      logout: busyGuard(async ({ commit }) => {
        // If signOut reports failure, state stays as it was and the member's page remains.
        if (!(await signOut(p))) return;
        // Null, not undefined: it switches render to the visitor's view without waiting for a
        // refresh.
        commit('setState', { 'state.member': null, 'state.summary': undefined });
        p.app.wxGotoLogin();
      }),
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1, backgroundColor: theme.colors.page },
    scroll: { flex: 1 },
    cards: { gap: pm(10), padding: pm(10), paddingBottom: pm(30) },
  }),

  render: ({ state, on, s }) => {
    // The default lets the cards read an empty summary; state.summary itself is tested further
    // down, because the default object is truthy.
    const { member, summary = {}, refresherTriggered } = state;
    // Has to come before the next test, which null would also pass, showing a visitor the
    // NotLoaded view.
    if (member === null) return <Visitor onLogin={on('login')} />;
    if (!member)
      return (
        <View style={s.page}>
          <Header height={200} />
          <NotLoaded />
        </View>
      );
    return (
      <View style={s.page}>
        <MemberHeader member={member.data} summary={summary} />
        <PromotionCard />
        <Scroll
          showScrollbar
          bounces
          refreshing={refresherTriggered}
          onRefresh={on('handlePullRefresh')}
          style={s.scroll}
          contentStyle={s.cards}
        >
          <WorkbenchCard member={member.data} summary={summary} />
          <OrderCard summary={summary} />
          <ToolCard />
          <DistributionCard member={member.data} summary={summary} />
          <MoreCard summary={summary} onLogout={on('logout')} />
          {!state.summary && <NotLoaded />}
        </Scroll>
      </View>
    );
  },
});
