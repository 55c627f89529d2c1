import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { StatusSpacer } from '@/blocks/components/status-spacer';
import { HistoryHeading, HistoryRow } from '@/blocks/shared/list/history';
import { loadMember } from '@/blocks/shared/member/member';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { loadConfig } from '@/blocks/shared/tenant/tenant-config';
import { wholeNumber } from '@/blocks/shared/values/whole-number';
import { defineScreen } from '@/frame/define-screen';
import { confirm, refused, toast, withLoading } from '@/frame/dialogs';
import { busyGuard, gatedShow, loadInto } from '@/frame/guards';
import { NotLoaded } from '@/frame/not-loaded';
import { EndOfList, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/page-runtime/theme';
import type { Handler, Reported } from '@/page-runtime/views/handler';
import { Input } from '@/page-runtime/views/input';
import { List } from '@/page-runtime/views/list';
import { Popup } from '@/page-runtime/views/popup';
import { Txt } from '@/page-runtime/views/text';
import type { MemberRecord, ValueChange } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { TenantConfig } from '@/records/tenant-config';

import { ContributionBand } from './contribution-band';

interface State {
  /** Null until the log has come. */
  items: ServerRecord<ValueChange>[] | null;
  member: MemberRecord | null;
  config: TenantConfig | null;
  showexchange: boolean;
  /** The contribution value to exchange, as it is typed. */
  con: number | string;
}

const load = loadInto<State>();

export const ScreenAppkelvoraconlog = defineScreen<State>()({
  type: '0',
  navBar: { theme: 'dark', hiddenStatusBar: true, hiddenHeader: true },

  workflowStoreOptionsFactory: (p) => ({
    actions: {
      onCreateState: () => ({ items: null, member: null, config: null, showexchange: false, con: 100 }),

      onShow: gatedShow(p, ({ dispatch }) => dispatch('loadAll')),

      loadAll: ({ dispatch }) =>
        withLoading(p, () =>
          Promise.all(['loadLog', 'loadMember', 'loadConfig'].map((name) => dispatch(name))),
        ),

      loadLog: load('items', async () => (await p.app.run('essay_con.get_conlog')).objects),
      loadMember: load('member', () => loadMember(p, 'member_web')),
      loadConfig: load('config', () => loadConfig(p)),

      exchange: ({ commit }) => commit('setState', { 'state.showexchange': true }),
      closeexchange: ({ commit }) => commit('setState', { 'state.showexchange': false }),

      conform: busyGuard(async ({ state, dispatch }) => {
        if (!state.config) await dispatch('loadConfig');
        const con = wholeNumber(state.con);
        const amount = redPacket(state);
        if (!con || !amount) return;
        if (!(await confirm(p, `确认消耗${con}贡献值兑换${amount}元红包`))) return;
        try {
          const reply = await p.app.run('con_web.apply', { con });
          if (refused(p, reply, '操作错误(action97)')) return;
          await dispatch('closeexchange');
          toast(p, '申请兑换成功');
        } catch (error) {
          // It may have been exchanged though the reply got lost: then the page behind the dialog shows it.
          await dispatch('loadAll');
          throw error;
        }
      }),
    },
  }),

  render: ({ state, on, set }) => (
    <>
      <StatusSpacer backgroundColor={theme.colors.brand} />
      <List
        items={state.items ?? []}
        itemKey={({ id }) => String(id)}
        header={
          <>
            <ContributionBand member={state.member} label="我的贡献值:">
              <Button look="white" width={130} height={30} onClick={on('exchange')}>
                向平台兑换红包
              </Button>
            </ContributionBand>
            <HistoryHeading>贡献值明细</HistoryHeading>
          </>
        }
        row={({ created, data: { _type_display, credit } }) => (
          <HistoryRow
            title={_type_display}
            notes={[dateformat(created, 'datetime')]}
            amount={credit > 0 ? `+ ${credit}` : String(credit)}
            color="#07c160"
          />
        )}
        empty={state.items ? <NothingHere /> : <NotLoaded />}
        footer={state.items && <EndOfList />}
      />
      <Popup position="center" value={state.showexchange} onValueChange={on('closeexchange')}>
        <ExchangeDialog
          con={state.con}
          amount={redPacket(state)}
          onType={set('con')}
          onConfirm={on('conform')}
          onCancel={on('closeexchange')}
        />
      </Popup>
    </>
  ),
});

/** What the typed contribution value brings in yuan; nothing while it is no whole number, or the rate is not known. */
function redPacket({ con, config }: Pick<State, 'con' | 'config'>) {
  const value = wholeNumber(con) ?? 0;
  return value > 0 && config?.conp ? ((value * config.conp) / 100).toFixed(2) : undefined;
}

interface DialogProps {
  con: number | string;
  amount: string | undefined;
  onType: (con: Reported<string>) => void;
  onConfirm: Handler;
  onCancel: Handler;
}

function ExchangeDialog({ con, amount, onType, onConfirm, onCancel }: DialogProps) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <Card style={s.dialog}>
      <Txt style={s.title}>{t('兑换红包')}</Txt>
      <InfoRow strong label="贡献值">
        <Input type="digit" value={con} style={s.input} onChange={onType} />
      </InfoRow>
      <InfoRow strong label="兑换红包额" valueStyle={s.amount}>
        {amount}
      </InfoRow>
      <View style={s.buttons}>
        <Button width={115} height={32} onClick={onConfirm}>
          确认
        </Button>
        <Button look="soft" width={115} height={32} onClick={onCancel}>
          取消
        </Button>
      </View>
    </Card>
  );
}

const useStyles = partStyles((pm) => ({
  dialog: { width: pm(270), padding: pm(15), gap: pm(15) },
  title: { textAlign: 'center', fontSize: pm(15), fontWeight: 'bold' },
  input: {
    width: pm(120),
    height: pm(30),
    paddingHorizontal: pm(8),
    borderWidth: 1,
    borderColor: theme.colors.hairline,
    borderRadius: pm(5),
    textAlign: 'right',
    fontSize: pm(13),
  },
  amount: {
    fontSize: pm(14),
    fontWeight: 'bold',
    color: theme.colors.accent,
    textDecorationLine: 'underline',
  },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
}));
