/*
 * Lists invoices, either for one order or for the whole invoice centre with tabs by state, and
 * lets several be merged into one application. The page query decides the scope, and `activeTab`
 * narrows the request. `merging` switches the whole page: it changes which rows are drawn, what a
 * tap does and which buttons the bottom bar has. Ticked ids gather in `ticked` until `merge` turns
 * them back into rows and hands those over to the application page.
 */
import { View } from 'react-native';

import { Tick } from '@/blocks/shared/form/tick';
import { Tabs } from '@/blocks/shared/list/tabs';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { ListCard } from '@/blocks/shared/page/cards';
import { putRows } from '@/blocks/shared/page/handover';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { forMembers } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { Tap } from '@/frame/types';
import type { Invoice, InvoiceRecord, InvoiceState } from '@/records/invoice';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Txt } from '@/toolkit/views/text';

interface State extends PagedListState<InvoiceRecord> {
  /**
   * Null stands for all states, as in the first tab.
   */
  activeTab: InvoiceState | null;
  /** Rows are ticked, to be merged into one invoice. */
  merging: boolean;
  /** The ids of those rows. */
  ticked: number[];
}

const tabs = [
  { id: null, name: '全部' },
  { id: 'toopen', name: '待开票' },
  { id: 'apply', name: '申请中' },
  { id: 'success', name: '已开票' },
  { id: 'refuse', name: '已拒绝' },
] as const;

/**
 * Returns a new array and leaves the old one alone: toggling 5 in [3, 5] gives [3], and in [3]
 * gives [3, 5].
 */
const toggled = (ids: number[], id: number) =>
  ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id];

export const ScreenAppkelvorazelpiaoitemlist = defineScreen<State>()({
  navBar: ({ p }) => (p.query.order_uuid ? {} : { title: '发票中心' }),

  // In the list request `filters` comes after the spread, so it replaces any filters in `query`.
  // Outside an order `data__order_uuid` is null, and on the first tab `data__state` is null too.
  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ ...pagedListState(16), activeTab: null, merging: false, ticked: [] }),

      ...forMembers(
        p,
        pagedListActions<State>()(({ query, activeTab }) =>
          p.app.run('zelpiao_item_web.list', {
            ...query,
            filters: { data__order_uuid: p.query.order_uuid ?? null, data__state: activeTab },
          }),
        ),
      ),

      toggleMerging: ({ state, commit }) => commit('setState', { 'state.merging': !state.merging }),

      // While merging, a tap ticks or unticks the row. Otherwise an invoice in `toopen` leads to
      // the application form and one in another state to its details.
      clickItem({ state, commit }, { context: { eventData: row } }: Tap<InvoiceRecord>) {
        if (state.merging) commit('setState', { 'state.ticked': toggled(state.ticked, row.id) });
        else
          p.app.goToPappUrl(row.data.state === 'toopen' ? 'zelpiao_apply' : 'zelpiao_itemdetail', {
            uuid: row.uuid,
          });
      },

      merge({ state: { items, ticked } }) {
        // Starts from the loaded rows, so a ticked id counts only if its row is in `items` and
        // still `toopen`: with 4, 7 and 9 ticked and 7 now in `apply`, rows 4 and 9 remain, in
        // list order.
        const chosen = items.filter(({ id, data }) => data.state === 'toopen' && ticked.includes(id));
        // The limit applies to the rows left after the filter, not to the number of ticks; the
        // alert ends the action before anything is handed over.
        if (chosen.length < 2) return p.alert('提示', '请至少选择俩张发票进行合并开票');
        // The server calls a chosen one not active.
        putRows(
          'zelpiao_items',
          chosen.map((row) => ({ ...row, is_active: false })),
        );
        // No `uuid` goes along, so the rows must have been put under `zelpiao_items` before this
        // call. They are copies, which leaves `is_active` in the list's own rows as it was.
        p.app.goToPappUrl('zelpiao_apply');
      },
    },
  }),

  render: (view) => {
    const { state, p, on, set } = view;
    const { activeTab, merging, ticked } = state;
    // While merging, the row function returns false for invoices outside `toopen`, which hides
    // them without changing `items`. `ticked` is passed as undefined when not merging, because
    // false would draw an empty tick.
    return (
      <>
        {!p.query.order_uuid && (
          <Tabs look="dot" repeatable tabs={tabs} value={activeTab} onChange={set('activeTab', 'restart')} />
        )}
        <PagedList
          view={view}
          empty="暂无发票"
          row={(row: InvoiceRecord) =>
            (!merging || row.data.state === 'toopen') && (
              <InvoiceCard
                invoice={row.data}
                ticked={merging ? ticked.includes(row.id) : undefined}
                onClick={on('clickItem', row)}
              />
            )
          }
        />
        <BottomBar>
          {merging ? (
            <>
              <Button look="outlined" width={90} height={35} onClick={on('toggleMerging')}>
                取消
              </Button>
              <Button width={200} onClick={on('merge')}>
                确认合并开票
              </Button>
            </>
          ) : (
            <Button onClick={on('toggleMerging')}>合并开票</Button>
          )}
        </BottomBar>
      </>
    );
  },
});

interface CardProps {
  invoice: Invoice;
  /** Only while rows are ticked. */
  ticked?: boolean;
  onClick: Handler;
}

/**
 * `ticked` has three cases: undefined shows the button and no tick, false an unset tick, true a
 * set one. The button's label follows the same `toopen` test as the screen's `clickItem`.
 */
function InvoiceCard({ invoice, ticked, onClick }: CardProps) {
  const { t } = usePage();
  const s = useStyles();
  // Without a title the box shows just the price. A title type other than `person` is labelled 企业.
  const title = invoice.receipt_data?.data;
  return (
    <ListCard style={s.card} onClick={onClick}>
      {ticked !== undefined && <Tick on={ticked} size={20} />}
      <View style={s.invoice}>
        <View style={s.line}>
          <Txt lines={1} style={s.name}>
            {t(invoice.name)}
          </Txt>
          <Txt style={s.state}>{t(invoice._state_display)}</Txt>
        </View>
        <View style={[s.line, s.box]}>
          <View style={s.title}>
            {title && (
              <>
                <Txt style={s.quiet}>
                  {t(`普通电子发票-商品明细-${title.type === 'person' ? '个人' : '企业'}`)}
                </Txt>
                <Txt lines={2} style={s.quiet}>
                  {t('抬头名称')} {title.name}
                </Txt>
              </>
            )}
          </View>
          <Txt style={s.price}>{yuan(invoice.order_uuid__toone?.data.price)}</Txt>
        </View>
        {ticked === undefined && (
          <View style={s.button}>
            <Button look="outlined" height={23}>
              {invoice.state === 'toopen' ? '申请开票' : '查看详细'}
            </Button>
          </View>
        )}
      </View>
    </ListCard>
  );
}

const useStyles = partStyles((pm) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  invoice: { flex: 1, gap: pm(8) },
  line: { flexDirection: 'row', alignItems: 'center', gap: pm(10) },
  name: { flex: 1, fontSize: pm(13), fontWeight: 'bold' },
  state: { fontSize: pm(12), fontWeight: 'bold', color: theme.colors.accent },
  box: { padding: pm(8), borderRadius: pm(5), backgroundColor: '#f8f8f8' },
  title: { flex: 1, gap: pm(4) },
  quiet: { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet },
  price: { fontSize: pm(13), fontWeight: 'bold' },
  button: { alignItems: 'flex-end' },
}));
