/*
 * Shows the member's credits above a paged history of how they changed. The shared list actions do
 * the paging, while separate loads fill the header: the member, and two switches that decide
 * whether the check-in and gift buttons appear. A show starts all of them behind the login gate,
 * and each writes its own part of the state, so the order in which they finish doesn't matter.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { HistoryHeading, HistoryRow } from '@/blocks/shared/list/history';
import { BalanceBand, BAND_COLOR } from '@/blocks/shared/member/balance-band';
import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, loadInto } from '@/frame/guards';
import { pagedListActions, pagedListState, type PagedListState } from '@/frame/list-actions';
import { usePage } from '@/frame/page-context';
import { PagedList } from '@/frame/paged-list';
import { partStyles } from '@/frame/part-styles';
import type { CreditRecord } from '@/records/credit';
import type { Customer } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

/**
 * The list keeps whole server records, because the row needs `created`, which lies outside `data`.
 */
type Row = ServerRecord<CreditRecord>;

interface State extends PagedListState<Row> {
  member: ServerRecord<Customer> | null;
  /** What the tenant has switched on. */
  showCheckin: boolean;
  showSend: boolean;
}

const load = loadInto<State>();

export const ScreenAppkelvorazelcredithistory = defineScreen<State>()({
  type: '538574',
  navBar: { headerBackgroundColor: BAND_COLOR },

  workflowStoreOptionsFactory: (p) => {
    const list = pagedListActions<State>()(({ query }) => p.app.run('zelcredit_user.list', query));
    return {
      actions: {
        // Both switches start as false, so a button appears once its load has said yes and doesn't
        // flash up before.
        onCreateState: () => ({ ...pagedListState(16), member: null, showCheckin: false, showSend: false }),

        ...list,

        onShow: gatedShow(p, ({ dispatch }) =>
          Promise.all(
            ['reloadItems', 'loadUserInfo', 'loadConfig', 'loadCheckinConfig'].map((name) => dispatch(name)),
          ),
        ),

        // Stands after `...list` to take the place of the list's action, which it still calls.
        // Pulling renews the rows and the credits, not the switches.
        async handlePullRefresh(context) {
          await Promise.all([list.handlePullRefresh(context), context.dispatch('loadUserInfo')]);
        },

        loadUserInfo: load('member', () => loadMember(p, 'zeluser_member_web')),

        loadConfig: load('showSend', async ({ showSend }) => {
          const key = 'zelcredit_allow_send_to_siteuser';
          // Once true, the switch stays true for the life of this state, and `||` then skips the
          // request on later shows. While it is false, each show asks again, so a setting turned
          // on meanwhile is picked up.
          return showSend || Boolean((await p.app.run('zelconf_group.get_configs', { keys: [key] }))[key]);
        }),

        loadCheckinConfig: load('showCheckin', async ({ showCheckin }) => {
          const modules = await p.app.run('zeluser_base.get_all_brellixs');
          // A yes from an earlier show is kept here too, so the button doesn't vanish again while
          // the page is in use.
          return showCheckin || Boolean(modules.zelcheckin);
        }),

        gotoSend: () => p.app.goToPappUrl('zelcredit_send'),
        gotoCheckin: () => p.app.goToPappUrl('zelcheckin_checkin'),
      },
    };
  },

  createStyles: (pm) => ({ buttons: { gap: pm(8) } }),

  render: (view) => {
    // The member is null at first, and `??` then gives an empty value. Credits of 0 still show as
    // 0, which `||` would have blanked.
    const { member, showCheckin, showSend } = view.state;
    return (
      <PagedList
        view={view}
        header={
          <>
            <BalanceBand
              value={member?.data.credit ?? ''}
              label="我的积分"
              avatar={member?.data.siteuser_id__toone?._display_avatar ?? null}
            >
              <View style={view.s.buttons}>
                {showCheckin && (
                  <Button width={80} height={26} onClick={view.on('gotoCheckin')}>
                    立即签到
                  </Button>
                )}
                {showSend && (
                  <Button look="outlined" width={80} height={26} onClick={view.on('gotoSend')}>
                    赠送好友
                  </Button>
                )}
              </View>
            </BalanceBand>
            <HistoryHeading>积分明细</HistoryHeading>
          </>
        }
        row={({ created, data }: Row) => <CreditRow created={created} record={data} />}
      />
    );
  },
});

/**
 * Doubles as the list of states worth showing: for one that is missing here the row gets no colour
 * and therefore no state label at all.
 */
const stateColors: Partial<Record<string, string>> = {
  active: '#4caf50',
  pending: '#ffc107',
  expired: theme.colors.accent,
};

function CreditRow({ created, record }: { created: string; record: CreditRecord }) {
  const { t } = usePage();
  const s = useStyles();
  // The `_display` fields hold texts for the reader, while `state` is the bare key that the colour
  // is looked up by.
  const { credit, state, _state_display, _type_display, remark, _end_date_display } = record;
  // Undefined for a state without a colour, which also leaves out the label below. The amount
  // needs a sign added for gains alone, as a negative number brings its own: 12 reads "+12", -12
  // reads "-12", and 0 stays "0".
  const color = stateColors[state];
  return (
    <HistoryRow
      title={_type_display}
      state={color && <Txt style={[s.state, { color }]}>{t(_state_display)}</Txt>}
      remark={remark}
      remarkLines={1}
      notes={[dateformat(created, 'datetimeseconds'), labelled(t('有效期：'), t(_end_date_display))]}
      amount={`${credit > 0 ? '+' : ''}${credit}`}
    />
  );
}

const useStyles = partStyles((pm) => ({ state: { fontSize: pm(11) } }));
