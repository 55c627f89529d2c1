/*
 * Lists the member's after-sales requests in pages, narrowed by a row of tabs. The list actions
 * build each request from the paging query and the active tab, both kept in the same state.
 * Changing the tab passes 'restart' along with the field, and tapping a card opens the detail page
 * of its order item.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { stateOfTab, Tabs } from '@/blocks/shared/list/tabs';
import { OrderCardFrame } from '@/blocks/shared/order/order-card-frame';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Refund } from '@/records/refund';
import type { ServerRecord } from '@/records/reply';
import type { Handler } from '@/toolkit/views/handler';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

/**
 * One request as the server returns it. The paged state and the card share this type.
 */
type Row = ServerRecord<Refund>;

interface State extends PagedListState<Row> {
  /**
   * Derived from the tabs constant, which is declared as const, so the type is the union of the
   * four ids. Adding a tab there widens it without an edit here.
   */
  activeTab: (typeof tabs)[number]['id'];
}

/** What is accepted but not settled shows under the first one alone. */
const tabs = [
  { id: 'default', name: '全部' },
  { id: 'open', name: '处理中' },
  { id: 'done', name: '已处理' },
  { id: 'closed', name: '已拒绝' },
] as const;

export const ScreenAppkelvorazelorderrefundlist = defineScreen<State>()({
  type: '538623',

  // The paged actions are wrapped by forMembers, while clickItem stands outside that wrapper. It
  // comes after the spread, so it would win over a paged action of the same name.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The active tab is added to the paging fields because the request callback reads both from
      // one state. 'default' is the first tab, 全部.
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'default' }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab }) =>
          p.app.run('zelorder_refund_web.list', {
            ...query,
            filters: stateOfTab(activeTab),
          }),
        ),
      ),

      // The event data is the order item's uuid, bound to each row in render. The detail page
      // finds the request by that item, not by the refund's own uuid.
      clickItem: (_, { context }: Tap<string>) =>
        p.app.goToPappUrl('zelorder_refunddetail', { orderitem_uuid: context.eventData }),
    },
  }),

  render: (view) => (
    <>
      <Tabs
        repeatable
        look="dot"
        tabs={tabs}
        value={view.state.activeTab}
        onChange={view.set('activeTab', 'restart')}
      />
      <PagedList
        view={view}
        row={(refund) => (
          <RefundCard refund={refund} onClick={view.on('clickItem', refund.data.orderitem_uuid)} />
        )}
      />
    </>
  ),
});

/**
 * Order and item are joined records that may be absent, so their fields are read with optional
 * access and the card still renders without them. The click handler does not depend on the join:
 * it was bound to the plain orderitem_uuid.
 */
function RefundCard({ refund: { created, data }, onClick }: { refund: Row; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  const item = data.orderitem_uuid__toone?.data;
  return (
    <OrderCardFrame
      title={labelled(t('订单编号：'), data.order_uuid__toone?.data.order_id)}
      state={data._state_display}
      note={dateformat(created, 'datetime')}
      onClick={onClick}
    >
      <View style={s.goods}>
        <Picture source={qiniu(item?.product_image, 'e,300,300')} style={s.picture} />
        <Txt lines={2} style={s.name}>
          {t(item?.product_name)}
        </Txt>
      </View>
    </OrderCardFrame>
  );
}

/**
 * The picture keeps its size and the name takes the remaining width, where it is cut after two
 * lines.
 */
const useStyles = partStyles((pm) => ({
  goods: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  picture: { width: pm(60), height: pm(60), borderRadius: pm(5) },
  name: { flex: 1, fontSize: pm(12), lineHeight: pm(17) },
}));
