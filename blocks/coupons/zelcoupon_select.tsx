/*
 * Lets a member pick one of the coupons for a checkout. The server gives them in one reply without
 * paging, and `wholeList` makes that fit the paged list. A tapped ticket is left with `putChoice`,
 * to be collected with `takeChoice` after the screen has closed.
 */
import { View } from 'react-native';

import { putChoice } from '@/blocks/shared/page/handover';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, wholeList, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { CouponItem } from '@/records/coupon';
import type { ServerRecord } from '@/records/reply';

import { CouponCard, validUntil } from './coupon-card';

type Row = ServerRecord<CouponItem>;
type State = PagedListState<Row>;

export const ScreenAppkelvorazelcouponselect = defineScreen<State>()({
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => pagedListState(16),

      ...forMembers(
        p,
        pagedListActions<State>()(async () => {
          // A page opened without `item_type` asks with an empty one.
          const { item_type = '' } = p.query;
          const { objects } = await p.app.run('zelcoupon_item_web.checkout_coupon_item_list', { item_type });
          return wholeList(objects);
        }),
      ),

      clickItem(_, { context }: Tap<Row>) {
        // Put down before going back, so that it is there when the earlier page looks for it.
        putChoice('zel_coupon_item', context.eventData);
        p.navigateBack();
      },
    },
  }),

  createStyles: (pm) => ({ row: { alignItems: 'center', paddingTop: pm(10) } }),

  // An unusable coupon stays in the list, but without a handler: it is grey and a tap on it does
  // nothing.
  render: (view) => (
    <PagedList
      view={view}
      empty="暂无可选择的优惠券"
      row={(item) => (
        <View style={view.s.row}>
          <CouponCard
            coupon={item.data}
            title={item.data.summary}
            validity={validUntil(item.data.end_date, view.t)}
            action={item.data._canuse ? '使用' : '不可用'}
            onClick={item.data._canuse ? view.on('clickItem', item) : undefined}
          />
        </View>
      )}
    />
  ),
});
