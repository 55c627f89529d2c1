/*
 * Runs the home page: a search field, the banner, four shortcuts and a tabbed list of articles.
 * Each show loads articles, config and member together, and the first time the page waits for all
 * three before it draws its body. Search, tab and paging share one request, which reads its terms
 * from the state. Shortcuts that depend on the member or the config load a missing one at the tap,
 * so one lost reply does not lock them.
 */
import { ActivityIndicator, View } from 'react-native';

import { SearchPill } from '@/blocks/shared/list/list-controls';
import { Tabs } from '@/blocks/shared/list/tabs';
import { memberKind } from '@/blocks/shared/member/member';
import { Shortcut } from '@/blocks/shared/page/shortcut';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { APP_NAME } from '@/config/build';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { busyGuard, loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { NothingHere } from '@/frame/notices';
import type { Tap } from '@/frame/types';
import { theme } from '@/toolkit/theme';
import type { PageTurn } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import type { Article, ArticleGroup, Contributor } from '@/records/home';
import type { ServerRecord } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';
import { Banner } from './home-banner';
import { ArticleCard } from './home-cards';

interface State extends PagedListState<ServerRecord<Article>> {
  /**
   * Set after the first round of loads and not taken back, so later shows refresh the page in
   * place instead of going back to the spinner.
   */
  ready: boolean;
  config: TenantConfig | null;
  /**
   * Null means a visitor or a record that was lost; openForPersons has to tell the two apart.
   */
  member: Contributor | null;
  /**
   * Goes to the server as out_type, so the ids of the tabs must be groups it knows.
   */
  activetab: ArticleGroup;
  /**
   * Left out of the request while it is empty, so that all articles of the tab come.
   */
  name__icontains: string;
  /** The slide of the banner that is in sight. */
  index: number;
}

const tabs: { id: ArticleGroup; name: string }[] = [
  { id: 'tale', name: '工程师文化' },
  { id: 'spirit', name: '上手指南' },
];
/**
 * The first, empty call fixes the state type; the second can then infer the field and its value.
 */
const load = loadInto<State>();

export const ScreenAppkelvorahome = defineScreen<State>()({
  type: '563818',
  navBar: { theme: 'dark', hiddenHeader: true, statusBarBackgroundColor: theme.colors.brand },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The paging fields are spread in first. The first tab is open and the banner starts at its
      // first slide.
      onCreateState: () => ({
        ...pagedListState(16),
        ready: false,
        config: null,
        member: null,
        activetab: 'tale',
        name__icontains: '',
        index: 0,
      }),

      ...pagedListActions<State>()(({ query, activetab, name__icontains }) =>
        p.app.run('web_outerchar.list', {
          ...query,
          out_type: activetab,
          name__icontains: name__icontains || undefined,
        }),
      ),

      // Waits for the three loads whose results are drawn. A lost reply does not stop the page:
      // the banner does without its pictures or member, and the list offers a retry.
      async onShow({ commit, dispatch }) {
        for (const name of ['getPartners', 'getTerms', 'computeShares']) void dispatch(name);
        await Promise.all(['reloadItems', 'loadConfig', 'loadMember'].map((name) => dispatch(name)));
        // Last, so that the body appears in one piece, not part by part.
        commit('setState', { 'state.ready': true });
      },

      loadConfig: load('config', () => loadConfig(p)),
      /** Whoever has signed out is not shown any longer, even when the server cannot be reached. */
      loadMember: load('member', async () =>
        p.getLoginSiteuserId() ? ((await p.app.run('siteuser_web.copute')).object ?? null) : null,
      ),

      // The server expects these three with every show of the page, which neither draws nor awaits their replies.
      getPartners: () => p.app.run('partner.list'),
      getTerms: () =>
        p.app.run('auto_group_mergeterms.list', {
          aggs: {},
          limit: 0,
          offset: 0,
          filters: { data__type: 'stock' },
          order_by: [],
        }),
      computeShares: () => p.app.run('shares.compute'),

      turnBanner({ commit }, { data }: Tap<undefined, PageTurn>) {
        // Kept in the state because the banner needs it back, for the colours of its dots and for
        // loading the chart in time.
        commit('setState', { 'state.index': data.detail.current });
      },

      open: (_, { context }: Tap<PageName>) => p.app.goToPappUrl(context.eventData),

      openForPersons: busyGuard(async ({ state, dispatch }, { context }: Tap<PageName>) => {
        // A member whose record was lost on the way is no visitor.
        if (!state.member && !(await dispatch('loadMember'))) return;
        // The load may have taken a while. If the member has left the page by then, neither a new
        // page nor an alert should come up.
        if (!p.isFocused()) return;
        // Reads the state again after the load. For a visitor that load succeeds with null, so the
        // visitor gets the alert, while a failed load has already returned above.
        if (memberKind(state.member).personal) p.app.goToPappUrl(context.eventData);
        else p.alert('提示', '未登录和企业用户无法进行平台约稿');
      }),

      openService: busyGuard(async ({ state, dispatch }) => {
        // Without the config it is not known whether the service is charged for, so a failed load
        // ends the tap here.
        if (!state.config && !(await dispatch('loadConfig'))) return;
        if (!p.isFocused()) return;
        // Free service opens for visitors too. Where the tenant charges, a login comes first, and
        // the page opens only if that succeeds.
        if (!state.config?.is_charge) p.app.goToPappUrl('zelsts_support');
        else if (await p.app.wxLogin()) p.app.goToPappUrl('zelai_appdetail');
      }),

      openArticle(_, { context }: Tap<Article>) {
        // The article is handed over by the tap itself, so a list reloaded meanwhile cannot swap
        // it. Type trill marks addresses that the app opens itself; others go to the browser.
        const { type, url } = context.eventData;
        if (type === 'trill') p.goToHref(url);
        else void p.app.ZovurBridge.openBrowserAsync({ url });
      },
    },
  }),

  // The column of 300 matches the slides of the banner, and pairs is used for the shortcuts and
  // the articles alike, two in a row.
  createStyles: (pm) => ({
    page: { flex: 1 },
    messages: {
      width: pm(30),
      height: pm(30),
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: pm(15),
      backgroundColor: 'rgba(255, 255, 255, 0.2)',
    },
    loading: { flex: 1, justifyContent: 'center' },
    column: { width: pm(300), alignSelf: 'center', gap: pm(10), paddingBottom: pm(20) },
    pairs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: pm(10) },
    /** As high as the window, so that the page does not move under the tabs while other articles come. */
    articles: { minHeight: pm(580) },
  }),

  // The search field stands outside the ready check, so it can be used while the page still loads.
  // An empty list has two readings: outdated means the last load brought nothing usable and shows
  // NotLoaded, otherwise there really are no matches.
  render: ({ state, on, set, s, t, pm }) => (
    <>
      <SearchPill
        value={state.name__icontains}
        placeholder={`请输入${APP_NAME}编号`}
        ground={theme.colors.brand}
        onChange={set('name__icontains', 'searchItems')}
        beside={
          <Press style={s.messages} accessibilityLabel={t('消息')} onClick={on('open', 'message')}>
            <Icon name="comment" size={pm(16)} color="#ffffff" />
          </Press>
        }
      />
      {state.ready ? (
        <Scroll style={s.page}>
          <Banner
            pictures={state.config?.vuqapp_images ?? []}
            member={state.member}
            index={state.index}
            onChange={on('turnBanner')}
          />
          <View style={s.column}>
            <View style={s.pairs}>
              <Shortcut
                title="平台约稿"
                note="MANUSCRIPT"
                icon="edit"
                onClick={on('openForPersons', 'projectlist')}
              />
              <Shortcut
                title="合伙人"
                note="COPARTNER"
                icon="coins"
                onClick={on('openForPersons', 'projectdividends')}
              />
              <Shortcut
                title="标准/模板"
                note="KNOWLEDGE"
                icon="document"
                onClick={on('open', 'knowtemplelist')}
              />
              <Shortcut
                title={state.config?.is_charge ? 'DeepSeek客服' : '平台客服'}
                note="CUSTOMER"
                icon="headset"
                onClick={on('openService')}
              />
            </View>
            <Tabs look="heading" tabs={tabs} value={state.activetab} onChange={set('activetab', 'restart')} />
            <View style={s.articles}>
              <View style={s.pairs}>
                {state.items.map(({ id, data }) => (
                  <ArticleCard key={id} article={data} onClick={on('openArticle', data)} />
                ))}
              </View>
              {!state.items.length && (state.outdated ? <NotLoaded /> : <NothingHere />)}
            </View>
          </View>
        </Scroll>
      ) : (
        <NotLoaded
          loading={
            <View style={s.loading}>
              <ActivityIndicator size="large" color={theme.colors.brand} />
            </View>
          }
        />
      )}
    </>
  ),
});
