/*
 * Shows one enterprise with its figures, its works by category, and ways to rate it or phone its
 * owner. The uuid in the page query drives the requests for the enterprise, its works and its
 * rating. On show, the loads run side by side and two of them write their choice into the shared
 * filters; only then is the list of works asked for, since it reads those filters. A tab writes
 * the category into the same filters and restarts the list. Rating loads the enterprise again, so
 * the figures follow the server.
 */
import { View } from 'react-native';

import { StarRating } from '@/blocks/components/star-rating';
import { StatusSpacer } from '@/blocks/components/status-spacer';
import { Tabs } from '@/blocks/shared/list/tabs';
import { loadMember } from '@/blocks/shared/member/member';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { defineScreen } from '@/frame/define-screen';
import { refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto, once } from '@/frame/guards';
import {
  pagedListActions,
  pagedListState,
  pullRefresh,
  wholeList,
  type PagedListState,
} from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type {
  EnterprisePage,
  EnterpriseWork,
  EnterpriseWorkFilters,
  FilledCategory,
} from '@/records/enterprise';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Popup } from '@/toolkit/views/popup';
import { Press } from '@/toolkit/views/press';
import { Sheet } from '@/toolkit/views/sheet';
import { Txt } from '@/toolkit/views/text';

import { WorkCard } from './work-card';

interface State extends PagedListState<ServerRecord<EnterpriseWork>> {
  item: EnterprisePage | null;
  categories: FilledCategory[];
  filters: EnterpriseWorkFilters;
  /** The rating panel is open. */
  showmessage: boolean;
  /** The stars chosen there. */
  point: number;
}

/**
 * `needs` holds back the drawing until `item` is there; `render` reads `item.data` without a null
 * check and relies on it.
 */
export const ScreenAppkelvoraenterpricedetail = defineScreen<State>()({
  type: '284574',
  navBar: {
    theme: 'dark',
    hiddenHeader: true,
    statusBarBackgroundColor: theme.colors.brand,
  },
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // Two filters start as null and are filled by `loadProducts` and `loadCategories` before the
      // first list is asked for.
      onCreateState: () => ({
        ...pagedListState(16),
        item: null,
        categories: [],
        filters: { data__type: 'pdf', data__essayp_uuid: null, data__essay_category: null },
        showmessage: false,
        point: 0,
      }),

      ...pagedListActions<State>()(async ({ filters }) => {
        const { objects } = await p.app.run('enterprise_glance.new_essay', { uuid: p.query.uuid!, filters });
        // The request carries no offset or limit, so the reply is taken as the complete list and
        // no further page is expected.
        return wholeList(objects);
      }),

      /** Brings the tabs, too, if they have not come. */
      handlePullRefresh: pullRefresh('onShow', 150),

      onShow: gatedShow(p, async ({ dispatch }) => {
        // Without a uuid nothing is requested. The `p.query.uuid!` in the loads below rests on
        // this check.
        if (!p.query.uuid) return;
        const loads = ['loadItem', 'loadMember', 'loadConfig', 'loadProducts', 'loadCategories'];
        // The list has to wait for all of them: asked for earlier, it would go out with null
        // filters. If one load rejects, the `await` throws and the list isn't reloaded.
        await Promise.all(loads.map((name) => dispatch(name)));
        await dispatch('reloadItems');
      }),

      loadItem: loadInto<State>()('item', async () => {
        // Runs on show and again after a rating, which is how the new score reaches the page.
        const { object } = await p.app.run('enterprise_glance.detail', { uuid: p.query.uuid! });
        return object;
      }),

      // The server expects these two with every show of the page, which draws nothing of their replies.
      loadMember: () => loadMember(p, 'member_web'),
      loadConfig: () => loadConfig(p),

      /** Only works of the first kind show. */
      loadProducts: once(async ({ commit }) => {
        const { objects } = await p.app.run('essay_product_category_web.list');
        // An empty reply gives null, the same value the filter started with.
        commit('setState', { 'state.filters.data__essayp_uuid': objects[0]?.uuid ?? null });
      }),

      /** The first category that has any works is open. */
      loadCategories: once(async ({ commit }) => {
        const { objects } = await p.app.run('essay_category_admin.list', {
          aggs: {},
          limit: 0,
          offset: 0,
          filters: { data__type: 'enterprise' },
          order_by: [],
        });
        // A missing list and an empty one both count as no works. With 年报 empty and 手册 holding
        // one, 手册 opens; if none has works the first category opens, and with no categories the
        // filter is null.
        const filled = objects.find(({ data }) => data.tomany__essay__essay_category_uuid?.length);
        // Tabs and chosen tab are set in one commit, so the tabs are not drawn with a choice that
        // belongs to none of them.
        commit('setState', {
          'state.categories': objects,
          'state.filters.data__essay_category': (filled ?? objects[0])?.uuid ?? null,
        });
      }),

      goBack: () => p.navigateBack(),

      // The uuid is the value bound to the card by `on('openWork', uuid)` in `render`.
      openWork: (_, { context: { eventData: uuid } }: Tap<string>) =>
        p.app.goToPappUrl('originaldetail', { uuid }),

      // The number sits two relations deep, owner and then user. The button is bound only if there
      // is an owner, but the user or the number may still be absent, in which case undefined is
      // passed.
      callOwner: ({ state }) =>
        p.makePhoneCall({
          phoneNumber: state.item?.data.member_uuid__toone?.data.siteuser_id__toone?.mobile,
        }),

      openRating: busyGuard(async ({ state, commit }) => {
        // Asks for an earlier rating before the panel opens, so that its stars can be shown again.
        // A refused reply leaves the panel closed.
        const find = () => p.app.run('essay_point.exist', { enterprise_uuid: p.query.uuid! });
        const reply = await withLoading(p, find);
        if (refused(p, reply)) return;
        commit('setState', {
          'state.point': reply.object?.data.point ?? state.point,
          'state.showmessage': true,
        });
      }),

      rate: busyGuard(async ({ state: { point }, commit, dispatch }) => {
        // The points go out as chosen, 0 included; it is the reply that decides. When refused, the
        // panel stays open with the stars in place for another try.
        const send = () => p.app.run('essay_point.create', { point, enterprise_uuid: p.query.uuid! });
        if (refused(p, await withLoading(p, send, { mask: true }))) return;
        commit('setState', { 'state.showmessage': false });
        toast(p, '评分成功');
        // The score is a sum made by the server, so it is fetched rather than added up here.
        await dispatch('loadItem');
      }),
    },
  }),

  createStyles: (pm) => ({
    rating: { alignItems: 'center', gap: pm(20), paddingVertical: pm(25) },
  }),

  render: (view) => {
    const { state, on, set, s } = view;
    // The category shown as chosen is the filter itself; there is no separate state for the tab
    // that could drift from the list.
    const { item, categories, filters, showmessage, point } = state;
    return (
      <>
        <PagedList
          view={view}
          header={
            <>
              <Header name={item.data.name} onBack={on('goBack')} />
              <Facts enterprise={item} />
              <Tabs
                repeatable
                look="boxes"
                tabs={categories.map(({ uuid, data }) => ({ id: uuid, name: data.name }))}
                value={filters.data__essay_category}
                color={theme.colors.brand}
                onChange={set('filters.data__essay_category', 'restart')}
              />
            </>
          }
          row={({ uuid, data }) => <WorkCard work={data} onClick={on('openWork', uuid)} />}
        />
        <BottomBar>
          <Button width={145} onClick={on('openRating')}>
            评分
          </Button>
          {item.data.member_uuid__toone ? (
            <Button width={145} onClick={on('callOwner')}>
              客服
            </Button>
          ) : (
            <Button look="soft" width={145}>
              客服
            </Button>
          )}
        </BottomBar>
        <Popup value={showmessage} onValueChange={set('showmessage')}>
          <Sheet>
            <View style={s.rating}>
              <StarRating maxRate={10} size={20} value={point} onChange={set('point')} />
              <Button onClick={on('rate')}>打分</Button>
            </View>
          </Sheet>
        </Popup>
      </>
    );
  },
});

/**
 * Takes the place of the standard header, which `navBar` hides, and so has to bring its own space
 * for the status bar and its own way back.
 */
function Header({ name, onBack }: { name: string; onBack: Handler }) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <View style={s.header}>
      <StatusSpacer />
      <View style={s.bar}>
        <Press accessibilityLabel={t('返回')} style={s.back} onClick={onBack}>
          <Icon name="arrow-left" size={pm(16)} color="#ffffff" />
        </Press>
        <Txt lines={1} style={s.name}>
          {t(name)}
        </Txt>
        <View style={s.beside} />
      </View>
    </View>
  );
}

/**
 * Certification belongs to the owner, not the enterprise: without an owner the chain gives
 * undefined and the page says 企业未认证. The aggregates may be absent too, which leaves their figures
 * blank.
 */
function Facts({ enterprise: { data, include_count } }: { enterprise: EnterprisePage }) {
  const { t } = usePage();
  const s = useStyles();
  const isCertified = data.member_uuid__toone?.data.is_certified;
  return (
    <View style={s.facts}>
      <Fact label="专家打分：" value={data.tomany__point__enterprise_uuid__aggs?.sum__point} />
      <Txt lines={1} style={s.fact}>
        {t(isCertified ? '企业已认证' : '企业未认证')}
      </Txt>
      <Fact label="资料被推荐数：" value={include_count} />
      <Fact label="阅览次数：" value={data.tomany__leavemessage__enterprise_uuid__aggs?.count} />
    </View>
  );
}

/**
 * An undefined value draws the label alone, while 0 is drawn as a figure.
 */
function Fact({ label, value }: { label: string; value: number | undefined }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Txt lines={1} style={[s.fact, s.quiet]}>
      {t(label)}
      <Txt style={s.value}>{value}</Txt>
    </Txt>
  );
}

/**
 * Facts take half the width each and wrap, so the four stand in two rows. The radius of `back` is
 * half its side, which makes it a circle; change them together.
 */
const useStyles = partStyles((pm) => ({
  header: { backgroundColor: theme.colors.brand },
  bar: { flexDirection: 'row', alignItems: 'center', gap: pm(10), height: pm(50), paddingHorizontal: pm(10) },
  back: {
    alignItems: 'center',
    justifyContent: 'center',
    width: pm(28),
    height: pm(28),
    borderRadius: pm(14),
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  name: { flex: 1, textAlign: 'center', fontSize: pm(15), fontWeight: 'bold', color: '#ffffff' },
  /** As wide as the way back, so that the name stands in the middle. */
  beside: { width: pm(28) },

  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: pm(8),
    paddingHorizontal: pm(15),
    paddingVertical: pm(12),
    backgroundColor: '#f2f2f2',
  },
  fact: { width: '50%', fontSize: pm(12) },
  quiet: { color: theme.colors.quiet },
  value: { color: theme.colors.text },
}));
