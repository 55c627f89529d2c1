/*
 * Draws the contribution log under a red band with the member's balance, and the dialog that
 * exchanges value for a red packet. All data and actions come from conlogStore; this code keeps no
 * state of its own. The button in the band opens the popup, typing writes to con, and redPacket
 * works out the amount anew with each render. Confirming runs conform in the store, which closes
 * the dialog only after a success.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { StatusSpacer } from '@/blocks/components/status-spacer';
import { HistoryHeading, HistoryRow } from '@/blocks/shared/list/history';
import { Button } from '@/blocks/shared/page/button';
import { Card } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import { EndOfList, NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import type { Handler, Reported } from '@/toolkit/views/handler';
import { Input } from '@/toolkit/views/input';
import { List } from '@/toolkit/views/list';
import { Popup } from '@/toolkit/views/popup';
import { Txt } from '@/toolkit/views/text';

import { conlogStore, redPacket, type State } from './conlog.store';
import { ContributionBand } from './contribution-band';

/**
 * Both the header and the status bar are hidden, so render itself fills the strip at the top with
 * a StatusSpacer in the colour of the band.
 */
export const ScreenAppkelvoraconlog = defineScreen<State>()({
  navBar: { theme: 'dark', hiddenStatusBar: true, hiddenHeader: true },

  workflowStoreOptionsFactory: conlogStore,

  // Null items and an empty list look the same to List, so the empty slot asks the state: null
  // shows NotLoaded, an empty array NothingHere. Gains get a plus sign, as in "+ 50", while -20
  // and 0 are printed as they are.
  render: ({ state, on, set }) => (
    <>
      <StatusSpacer backgroundColor={theme.colors.brand} />
      <List
        items={state.items ?? []}
        itemKey={({ id }) => String(id)}
        header={
          <>
            <ContributionBand member={state.member}>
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

interface DialogProps {
  /**
   * A number at first, the default of 100, and text once the member has typed.
   */
  con: number | string;
  /**
   * Undefined while the input is no whole number above 0 or the rate is unknown; the row then
   * stays without a figure.
   */
  amount: string | undefined;
  onType: (con: Reported<string>) => void;
  onConfirm: Handler;
  onCancel: Handler;
}

/**
 * Holds no value itself: the field shows con from the store, and onType sends each change back
 * there. Checks on the input wait until onConfirm.
 */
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
