/*
 * Shows the balance above a paged ledger of its changes, with buttons for recharging and
 * withdrawing. The paging actions come ready-made and are spread into the screen's own, which add
 * the member and the tenant's settings for the header. A show passes the gate and then starts all
 * three loads together. The rows take their label, sign and colour from one table keyed by type.
 */
import { dateformat } from '@/api/filters';
import { HistoryHeading, HistoryRow } from '@/blocks/shared/list/history';
import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { yuan, yuanShort } from '@/blocks/shared/values/money';
import type { PageName } from '@/config/pages';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { PagedList } from '@/frame/paged-list';
import type { Tap } from '@/frame/types';
import type { Customer } from '@/records/member';
import type { WalletItem, WalletItemType } from '@/records/recharge';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';

/**
 * The inherited part belongs to the list actions and `PagedList`; the two fields added here feed
 * the header.
 */
interface State extends PagedListState<WalletItem> {
  member: ServerRecord<Customer> | null;
  /** The tenant's settings by name. */
  zelconf: Record<string, unknown>;
}

const DARK_RED = '#b21713';
/**
 * The empty call fixes `State` once, so the key and the loader in each `load(…)` below are checked
 * against it without naming the type again.
 */
const load = loadInto<State>();

export const ScreenAppkelvorazelchargewalletitem = defineScreen<State>()({
  type: '560116',
  navBar: {
    headerBackgroundColor: BAND_COLOR,
    systemBottomBarStyleType: 'translucent',
  },

  workflowStoreOptionsFactory: (p) => {
    // Kept in a variable besides being spread below, because this screen's `handlePullRefresh`
    // still calls the list's own.
    const list = pagedListActions<State>()(({ query }) =>
      p.app.run('zelcharge_user.get_walletitem_list', query),
    );
    return {
      actions: {
        // Starting `zelconf` as an empty object lets the header look up the switch before the
        // settings arrive: it reads undefined, and the recharge button stays hidden.
        onCreateState: () => ({ ...pagedListState(10), member: null, zelconf: {} }),

        ...list,

        onShow: gatedShow(p, ({ dispatch }) =>
          Promise.all(['reloadItems', 'loadMember', 'loadZelconf'].map((name) => dispatch(name))),
        ),

        // Replaces the action of the same name from `...list`, so it has to stand after that
        // spread. It renews the rows and the balance together, as a new row usually goes with a
        // changed balance; the settings wait for the next show.
        async handlePullRefresh(context) {
          await Promise.all([list.handlePullRefresh(context), context.dispatch('loadMember')]);
        },

        loadMember: load('member', () => loadMember(p, 'zeluser_member_web')),

        loadZelconf: load('zelconf', () =>
          p.app.run('zelconf_group.get_configs', { keys: ['zelcharge_is_open_charge'] }),
        ),

        // The button passes the page name as its event data, so one action serves both buttons.
        goToHref: (_, { context }: Tap<PageName>) => p.app.goToPappUrl(context.eventData),
      },
    };
  },

  render: (view) => {
    const { state, on } = view;
    const siteuser = state.member?.data.siteuser_id__toone;
    return (
      <PagedList
        view={view}
        header={
          <>
            <BalanceBand value={siteuser ? yuanShort(siteuser.pshop_money) : ''} label="余额(元)">
              {Boolean(state.zelconf.zelcharge_is_open_charge) && (
                <Button height={28} color="#b21713ce" onClick={on('goToHref', 'zelcharge_charge')}>
                  余额充值
                </Button>
              )}
              <Button
                look="outlined"
                height={28}
                color={DARK_RED}
                onClick={on('goToHref', 'zelpsp_withdraw')}
              >
                我要提现
              </Button>
            </BalanceBand>
            <HistoryHeading>余额明细</HistoryHeading>
          </>
        }
        row={(item: WalletItem) => <WalletRow item={item} />}
      />
    );
  },
});

/**
 * `satisfies` makes the compiler ask for an entry for each known type, while the wider annotation
 * makes a lookup possibly undefined. Both are wanted: a type the server sends beyond the known
 * ones must not break the row.
 */
const itemTypes: Partial<Record<string, { label: string; sign: string }>> = {
  orderitem: { label: '分拥', sign: '+' },
  withdraw: { label: '提现', sign: '-' },
  system: { label: '充值', sign: '+' },
  system_deduct: { label: '扣除', sign: '-' },
} satisfies Record<WalletItemType, object>;

function WalletRow({ item: { type, remark, created, money } }: { item: WalletItem }) {
  // An unknown type leaves out the label and the amount but keeps the remark and the date. The
  // sign comes from the type and not from `money`: a `system` row worth 110 yuan reads "+¥ 110.00"
  // in the accent colour, a `withdraw` row gets a minus and grey.
  const known = itemTypes[type];
  return (
    <HistoryRow
      title={known?.label}
      remark={remark}
      remarkLines={2}
      notes={[dateformat(created, 'datetime')]}
      amount={known && `${known.sign}${yuan(money)}`}
      color={known?.sign === '+' ? theme.colors.accent : '#444444'}
    />
  );
}
