/*
 * Lists the orders that bring the distributor a commission, with tabs by order state. A chosen tab
 * is stored in activeTab and the list restarts, its request turning the tab into filters through
 * stateOfTab. Each row becomes a card that leaves it to noteOf to say who bought and to Payout to
 * say what became of the money. The card's marks and Payout read the same two ids,
 * pshopwalletitem_id for a commission paid out and cancel_pshopwalletitem_id for one taken back.
 */
import { View } from 'react-native';

import { dateformat, qiniu } from '@/api/filters';
import { stateOfTab, Tabs } from '@/blocks/shared/list/tabs';
import { orderTabs } from '@/blocks/shared/order/order-records';
import { ListCard } from '@/blocks/shared/page/cards';
import { Tag } from '@/blocks/shared/page/tag';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuan } from '@/blocks/shared/values/money';
import { publicName } from '@/blocks/shared/values/public-name';
import { isSet } from '@/blocks/shared/values/server-time';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { CommissionOrder } from '@/records/distribution';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Picture } from '@/toolkit/views/picture';
import { Txt } from '@/toolkit/views/text';

type Row = ServerRecord<CommissionOrder>;

interface State extends PagedListState<Row> {
  /**
   * Derived from the tabs themselves, so an id that no tab has will not compile.
   */
  activeTab: (typeof tabs)[number]['id'];
}

const tabs = orderTabs('已关闭');

export const ScreenAppkelvorazelpsporder = defineScreen<State>()({
  type: '538590',

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      // The page opens on the tab with the id default.
      onCreateState: () => ({ ...pagedListState(10), activeTab: 'default' }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab }) =>
          p.app.run('zelpsp_user.get_order_list', {
            ...query,
            filters: stateOfTab(activeTab),
          }),
        ),
      ),

      clickItem: (_, { context }: Tap<number>) =>
        console.log('[clickItem#action119] item', context.eventData),
    },
  }),

  createStyles: (pm) => ({
    hint: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: pm(5),
      height: pm(30),
      paddingHorizontal: pm(10),
      backgroundColor: '#fff7ed',
    },
    hintText: { fontSize: pm(10), color: theme.colors.quiet },
  }),

  // The tabs give set a second argument, restart, so that the new activeTab is in the state by the
  // time the list asks again; the request reads it from there.
  render: (view) => {
    const { state, set, on, pm, s, t } = view;
    return (
      <>
        <Tabs
          repeatable
          color={theme.colors.accent}
          tabs={tabs}
          value={state.activeTab}
          onChange={set('activeTab', 'restart')}
        />
        <View style={s.hint}>
          <Icon name="info" size={pm(10)} color={theme.colors.quiet} />
          <Txt lines={1} style={s.hintText}>
            {t('已发货订单可以查看佣金预计到账时间')}
          </Txt>
        </View>
        <PagedList
          view={view}
          row={(order) => <CommissionCard order={order} onClick={on('clickItem', order.id)} />}
        />
      </>
    );
  },
});

/**
 * created belongs to the row, everything else shown to its data. The two marks do not exclude each
 * other: an order that was settled and then revoked carries both 已结算 and 已撤销结算.
 */
function CommissionCard({ order: { created, data }, onClick }: { order: Row; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  // Only a date that isSet accepts is formatted; otherwise the line reads 佣金预计发放时间:发货后显示.
  const payoutDate = isSet(data.pshop_confirm_date)
    ? dateformat(data.pshop_confirm_date, 'datetime')
    : t('发货后显示');
  return (
    <ListCard onClick={onClick}>
      <View style={s.head}>
        <View style={s.marks}>
          <Txt lines={1} style={s.number}>
            {labelled(t('订单编号：'), data.order_id)}
          </Txt>
          {Boolean(data.pshopwalletitem_id) && <Tag color="#2196f3">已结算</Tag>}
          {Boolean(data.cancel_pshopwalletitem_id) && <Tag color={theme.colors.quiet}>已撤销结算</Tag>}
        </View>
        <Tag look="filled">{data._state_display}</Tag>
      </View>
      <View style={s.line}>
        <Picture source={qiniu(data.product_image, 'e,300,300')} style={s.picture} />
        <View style={s.beside}>
          <Txt lines={2} style={s.name}>
            {t(data.product_name)}
          </Txt>
          <Txt lines={1} style={s.kind}>
            {labelled(t(data._money_type_display), '：')}
            <Txt style={s.money}>{yuan(data.money)}</Txt>
          </Txt>
          <Txt lines={2} style={s.quiet}>
            {noteOf(data, t)}
          </Txt>
        </View>
      </View>
      <Txt style={s.quiet}>{labelled(t('下单时间:'), dateformat(created, 'datetime'))}</Txt>
      <View style={s.line}>
        <Txt style={[s.quiet, s.grow]}>{labelled(t('佣金预计发放时间:'), payoutDate)}</Txt>
        <Payout order={data} />
      </View>
    </ListCard>
  );
}

/** Who bought, and through whom. */
function noteOf(order: CommissionOrder, t: (text: unknown) => string) {
  // Who child is depends on money_type: for first it is the buyer, for second the distributor
  // below through whom child_child bought.
  const child = order.child_siteuser_id__toone;
  const customer = order.child_child_siteuser_id__toone;
  // Either person can be missing from the record, and then the note stays empty and names nobody.
  // With first and a child A it reads 下级下单：A.
  if (order.money_type === 'first' && child) return labelled(t('下级下单：'), t(publicName(child)));
  // With child A and customer B this gives 下级分销员: A的客户下单：B. The pieces go through t one by one,
  // because a whole sentence with names in it would differ from order to order.
  if (order.money_type === 'second' && child && customer)
    return ['下级分销员: ', publicName(child), '的客户下单：', publicName(customer)].map(t).join('');
  return '';
}

/** Whether the commission has reached the distributor. */
function Payout({ order }: { order: CommissionOrder }) {
  const { t } = usePage();
  const s = useStyles();
  // Taken before the check for a cancellation, which needs it for its colour.
  const isPaid = Boolean(order.pshopwalletitem_id);
  // Has to come before the paid case, since a commission paid and then revoked has both ids and
  // would otherwise read 已发放. Both ids give 已取消 in red, the cancelling id alone gives it in the
  // quiet colour, the paid id alone gives 已发放 in green, and neither gives 未发放.
  if (order.cancel_pshopwalletitem_id) return <Txt style={[s.quiet, isPaid && s.red]}>{t('已取消')}</Txt>;
  return <Txt style={[s.quiet, isPaid && s.green]}>{t(isPaid ? '已发放' : '未发放')}</Txt>;
}

/**
 * grow, red and green stand after quiet in the style arrays, where the later style wins, so red
 * and green change nothing but the colour. grow gives the payout date all the free width and so
 * moves Payout to the right edge.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(5) },
  grow: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: pm(5) },
  /** Two marks beside a long number need a line of their own. */
  marks: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: pm(5),
    rowGap: pm(2),
  },
  number: { flexShrink: 1, fontSize: pm(11), color: '#666666' },
  picture: { width: pm(60), height: pm(60), borderRadius: pm(5) },
  beside: { flex: 1, gap: pm(3), marginLeft: pm(5) },
  name: { fontSize: pm(11), lineHeight: pm(15) },
  kind: { fontSize: pm(11), color: '#2196f3' },
  money: { color: theme.colors.accent, fontWeight: 'bold' },
  quiet: { fontSize: pm(10), lineHeight: pm(13), color: theme.colors.quiet },
  red: { color: theme.colors.accent },
  green: { color: '#07a35a' },
}));
