/*
 * Draws the withdrawal form: the balance on top, then the channel, the sum, the account fields and
 * a remark, with a bar to send it. State and checks live in the store; this side reads `formData`
 * and writes each change straight back to it by path. The chosen channel selects an entry of
 * `accountForms`, and that entry decides which account rows appear. Sending dispatches `submit`,
 * which does the checking, so the inputs here refuse nothing themselves.
 */
import { View } from 'react-native';

import { FieldRow } from '@/blocks/components/field-row';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { TextRow } from '@/blocks/components/text-row';
import { ChosenValue } from '@/blocks/shared/form/chosen-value';
import { FormPage, SendButton } from '@/blocks/shared/form/form-page';
import { BottomBar } from '@/blocks/shared/page/bottom-bar';
import { Button } from '@/blocks/shared/page/button';
import { Card, ListCard, TextCard } from '@/blocks/shared/page/cards';
import { yuanShort } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import { theme } from '@/toolkit/theme';
import { Txt } from '@/toolkit/views/text';

import { accountForms, permittedChannels, withdrawStore, type State } from './zelpsp_withdraw.store';

/**
 * `needs` lists what must be there before render runs, which is why render reads these three
 * without a check. `settings` is not listed but follows from `formData`, since the store makes the
 * form only once the settings have loaded.
 */
export const ScreenAppkelvorazelpspwithdraw = defineScreen<State>()({
  navBar: {
    theme: 'dark',
    headerBackgroundColor: theme.colors.accent,
  },
  needs: ['member', 'summary', 'formData'],

  workflowStoreOptionsFactory: withdrawStore,

  // The inputs stand at the right edge: one style aligns the picker's value, the other the typed
  // text.
  createStyles: () => ({
    right: { alignItems: 'flex-end' },
    rightText: { textAlign: 'right' },
  }),

  render: ({ state, p, on, set, s, t }) => {
    const { member, summary, formData } = state;
    // The assertion holds because a form exists only after the settings do. The same function
    // picks the form's first channel, so the choice offered and the default follow one rule.
    const channels = permittedChannels(state.settings!);
    // Shared by the text rows below. `as const` keeps `mode` as the literal 'input'; without it
    // the type would widen to string.
    const row = { mode: 'input', valueInputStyle: s.rightText } as const;
    return (
      <>
        <Balance
          money={member.data.siteuser_id__toone?.pshop_money ?? 0}
          pending={summary.unpay_money ?? 0}
        />
        <FormPage
          bar={
            <BottomBar>
              <Button look="outlined" width={140} onClick={() => p.app.goToPappUrl('zelpsp_withdrawlist')}>
                提现记录
              </Button>
              <SendButton width={140} onClick={on('submit')}>
                申请提现
              </SendButton>
            </BottomBar>
          }
        >
          <TextCard title="提现说明">{state.settings!.withdraw_description}</TextCard>
          <ListCard>
            <FieldRow label={t('提现方式')} valueStyle={s.right}>
              <PickerWrap
                range={channels}
                value={formData.withdraw_type}
                onChange={set('formData.withdraw_type')}
              >
                <ChosenValue>
                  {channels.find(({ value }) => value === formData.withdraw_type)?.label ?? ''}
                </ChosenValue>
              </PickerWrap>
            </FieldRow>
            <TextRow
              {...row}
              type="digit"
              label={t('提现金额')}
              placeholder={t('请输入提现金额')}
              value={formData.money}
              onChange={set('formData.money')}
            />
            {accountForms[formData.withdraw_type]?.fields.map(({ field, label, placeholder }) => (
              <TextRow
                key={field}
                {...row}
                label={t(label)}
                placeholder={t(placeholder)}
                value={formData[field]}
                onChange={set(`formData.${field}`)}
              />
            ))}
            <TextRow
              {...row}
              label={t('申请说明')}
              placeholder={t('请输入申请说明')}
              value={formData.remark}
              onChange={set('formData.remark')}
            />
          </ListCard>
        </FormPage>
      </>
    );
  },
});

/**
 * Both sums come in fen, and a missing one has already become 0. The balance shown is the whole
 * one, whereas the store takes commission still held back off it before it compares the request:
 * of 1286.5 with 50 held back, 1236.5 can be withdrawn. `pending` is a different figure, for
 * orders not yet completed, and plays no part in that check.
 */
function Balance({ money, pending }: { money: number; pending: number }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.head}>
      <View style={s.band} />
      <Card style={s.balance}>
        <Txt style={s.label}>{t('余额(元)')}</Txt>
        <Txt lines={1} style={s.money}>
          {yuanShort(money)}
        </Txt>
        <View style={s.pending}>
          <Txt style={s.pendingText}>{t('未完成的分销订单还有')}</Txt>
          <Txt style={s.pendingText}>{yuanShort(pending)}</Txt>
          <Txt style={s.pendingText}>{t('元待分拥')}</Txt>
        </View>
      </Card>
    </View>
  );
}

/**
 * The band is absolute, so it takes no room in the layout, and it is drawn before the card and
 * therefore lies behind it. The card starts 8 down, which leaves 42 of the band's 50 behind it and
 * at its sides. `head` has to remain the band's parent, as the band is placed against its edges.
 */
const useStyles = partStyles((pm) => ({
  head: { paddingTop: pm(8) },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: pm(50),
    backgroundColor: theme.colors.accent,
  },
  balance: { alignItems: 'center', marginHorizontal: pm(10), paddingVertical: pm(14), gap: pm(6) },
  label: { fontSize: pm(12), color: theme.colors.quiet },
  money: { fontSize: pm(26), fontWeight: 'bold' },
  pending: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: pm(3),
    paddingHorizontal: pm(10),
    paddingVertical: pm(5),
    borderRadius: pm(12),
    backgroundColor: '#fff1f2',
  },
  pendingText: { fontSize: pm(10), color: theme.colors.accent },
}));
