import {
  OrderBar,
  OrderCards,
  orderDetailActions,
  orderDetailState,
  orderNavBar,
  type OrderDetailState,
} from '@/blocks/shared/order/order-detail';
import { defineScreen } from '@/frame/define-screen';
import { Scroll } from '@/page-runtime/views/scroll';

export const ScreenAppkelvorazelorderorderdetail = defineScreen<OrderDetailState>()({
  type: '538621',
  navBar: orderNavBar,
  needs: ['item'],

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => orderDetailState(),
      ...orderDetailActions(p, { forward: true }),
    },
  }),

  createStyles: () => ({ body: { flex: 1, backgroundColor: '#f2f2f2' } }),

  render: ({ state, on, s }) => (
    <>
      <Scroll
        showScrollbar
        style={s.body}
        refreshing={state.refresherTriggered}
        onRefresh={on('handlePullRefresh')}
      >
        <OrderCards state={state} onToggle={on('toggleExpress')} />
      </Scroll>
      <OrderBar order={state.item} onCancel={on('cancelOrder')} onConfirm={on('confirmOrder')} />
    </>
  ),
});
