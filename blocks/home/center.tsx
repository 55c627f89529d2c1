/*
 * Shows the member's own page: identity or sign-in, key figures, and cards for tools, value and
 * uploads. Each show of the page, and each pull to refresh, runs onShow, which loads member and
 * config together and the summary after them. The loaders write into one shared state, and render
 * passes parts of it to the header and card components. Taps come back as actions, and open and
 * tellFigure pass a login gate first. The first member load must succeed before ready is set,
 * which the screen names as its need.
 */
import { View } from 'react-native';

import { loadMember, memberKind } from '@/blocks/shared/member/member';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { toast } from '@/frame/dialogs';
import { loadInto, loginGate } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import type { Tap } from '@/frame/types';
import { gradient } from '@/toolkit/gradient';
import { theme } from '@/toolkit/theme';
import { Scroll } from '@/toolkit/views/scroll';
import type { MemberRecord, MemberSummary } from '@/records/member';
import type { TenantConfig } from '@/records/tenant-config';
import { ToolCard, UploadCard, ValueCard } from './center-cards';
import { Figures, Identity, SignIn, Toolbar } from './center-header';

interface State {
  /**
   * Becomes true after the first successful member load, and no action here takes it back, so a
   * later failed refresh does not blank the page.
   */
  ready: boolean;
  refresherTriggered: boolean;
  /**
   * Null for a visitor as well as before the first load; ready tells the two apart.
   */
  member: MemberRecord | null;
  config: TenantConfig | null;
  membersummary: MemberSummary | null;
}

/**
 * Shared by the status bar, the toolbar and the start of the header gradient, so that no seam
 * shows between them.
 */
const top = '#fff6f6';
const load = loadInto<State>();

export const ScreenAppkelvoracenter = defineScreen<State>()({
  type: '563815',
  navBar: { hiddenHeader: true, statusBarBackgroundColor: top },
  needs: ['ready'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({
        ready: false,
        refresherTriggered: false,
        member: null,
        config: null,
        membersummary: null,
      }),

      async onShow({ commit, dispatch }) {
        // The first result is that of loadMember; the order in the array matters, because the
        // result of loadConfig is dropped.
        const [isMemberKnown] = await Promise.all([dispatch('loadMember'), dispatch('loadConfig')]);
        if (isMemberKnown) commit('setState', { 'state.ready': true });
        // Comes after ready, so the page is drawn without waiting for the figures. A visitor gets
        // an empty record, which differs from the null of a summary that has not come: on null,
        // tellFigure loads again instead of showing its text.
        await dispatch('loadSummary');
      },

      handlePullRefresh: pullRefresh('onShow'),

      loadConfig: load('config', () => loadConfig(p)),
      loadMember: load('member', () => loadMember(p, 'member_web')),
      loadSummary: load('membersummary', async () =>
        p.getLoginSiteuserId() ? p.app.run('member_web.member_summary') : {},
      ),

      login: () => p.app.wxLogin(),

      open: loginGate(p, (_, { context }: Tap<PageName>) => p.app.goToPappUrl(context.eventData)),

      tellFigure: loginGate(p, ({ state, dispatch }, { context }: Tap<string>) =>
        state.membersummary ? toast(p, context.eventData) : dispatch('loadSummary'),
      ),

      async callService({ state, dispatch }) {
        // The config may still be null when its load on show failed, so a tap fetches it before
        // the number is read.
        if (!state.config) await dispatch('loadConfig');
        p.makePhoneCall({ phoneNumber: state.config?.contact_mobile });
      },
    },
  }),

  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(20) },
    header: {
      paddingHorizontal: pm(11.5),
      paddingTop: pm(8),
      gap: pm(12),
      ...gradient('180deg', top, theme.colors.page),
    },
  }),

  render: ({ state, on, s }) => {
    // All three may be null here, hence the optional reads below. ValueCard needs a personal
    // member and a tenant that charges.
    const { member, config, membersummary: summary } = state;
    const { personal } = memberKind(member);
    const open = (page: PageName) => on('open', page);
    return (
      <>
        <Toolbar messages={summary?.message_count} color={top} open={open} />
        <Scroll
          style={s.page}
          contentStyle={s.content}
          refreshing={state.refresherTriggered}
          onRefresh={on('handlePullRefresh')}
        >
          <View style={s.header}>
            {member ? <Identity member={member} open={open} /> : <SignIn onClick={on('login')} />}
            <Figures summary={summary} tell={(text) => on('tellFigure', text)} />
          </View>
          {member && personal && config?.is_charge && <ValueCard member={member} open={open} />}
          <ToolCard member={member} config={config} summary={summary} callService={on('callService')} />
          <UploadCard personal={personal} open={open} />
        </Scroll>
      </>
    );
  },
});
