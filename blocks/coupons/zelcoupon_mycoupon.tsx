/*
 * Lists the member's coupons under three tabs and offers, for the unused ones, to give them away
 * or to use them. Showing the screen loads the list and the tenant's sharing setting side by side,
 * and the tickets are first drawn when both are through, because the setting decides what a ticket
 * offers. The chosen tab lives in the state, from where the list request takes it as `status`.
 */
import { View } from 'react-native';

import { Tabs } from '@/blocks/shared/list/tabs';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { CouponItem, CouponStatus } from '@/records/coupon';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';

import { CouponCard, validUntil } from './coupon-card';

type Row = ServerRecord<CouponItem>;

interface State extends PagedListState<Row> {
  activeTab: CouponStatus;
  /** The tenant lets members give coupons away. */
  allowShare: boolean;
  /** That is known, or will not be: what a coupon offers never changes under the finger. */
  ready: boolean;
}

/**
 * The ids are sent to the server as `status`; `as const` keeps them literal, so that they fit
 * `CouponStatus`.
 */
const tabs = [
  { id: 'unused', name: '未使用' },
  { id: 'used', name: '已使用' },
  { id: 'expired', name: '已过期' },
] as const;

export const ScreenAppkelvorazelcouponmycoupon = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'unused', allowShare: false, ready: false }),

      ...pagedListActions<State>()(({ query, activeTab }) =>
        p.app.run('zelcoupon_item_web.list', { ...query, status: activeTab, filters: {} }),
      ),

      onShow: gatedShow(p, async ({ commit, dispatch }) => {
        await Promise.all([dispatch('reloadItems'), dispatch('loadCouponConfig')]);
        // Nothing sets this back to false, so a later reload does not bring `NotLoaded` back in
        // place of the list.
        commit('setState', { 'state.ready': true });
      }),

      loadCouponConfig: loadInto<State>()('allowShare', async () => {
        const { zelcoupon_allow_share } = await p.app.run('zelconf_group.get_configs', {
          keys: ['zelcoupon_allow_share'],
        });
        // A setting that is missing from the reply counts as no.
        return Boolean(zelcoupon_allow_share);
      }),

      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelcoupon_sendtouser', { uuid: context.eventData }),

      gotoUse: () => p.app.goToPappUrl('zelprod_list'),
    },
  }),

  createStyles: (pm) => ({ row: { alignItems: 'center', paddingTop: pm(10) } }),

  render: (view) => {
    const { state, on, set, s, t } = view;

    // What a ticket offers, spread into `CouponCard`. Used and expired ones get neither word nor
    // handler and so turn grey. With sharing on, an unused coupon offers 赠送, unless its
    // `source_type` is `share`: that one was a gift itself and offers 使用. With sharing off, all
    // unused ones offer 使用.
    const use = ({ uuid, data }: Row) => {
      if (state.activeTab !== 'unused') return undefined;
      const isGift = state.allowShare && data.source_type !== 'share';
      return isGift
        ? { action: '赠送', onAction: on('clickItem', uuid) }
        : { action: '使用', onAction: on('gotoUse') };
    };

    return (
      <>
        <Tabs
          repeatable
          color={theme.colors.accent}
          tabs={tabs}
          value={state.activeTab}
          onChange={set('activeTab', 'restart')}
        />
        {state.ready ? (
          <PagedList
            view={view}
            empty="暂无优惠券"
            row={(item) => (
              <View style={s.row}>
                <CouponCard
                  coupon={item.data}
                  title={item.data.summary}
                  validity={validUntil(item.data.end_date, t)}
                  note={item.data._item_uuids_display}
                  {...use(item)}
                />
              </View>
            )}
          />
        ) : (
          <NotLoaded />
        )}
      </>
    );
  },
});
