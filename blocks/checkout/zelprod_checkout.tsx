/*
 * Draws the checkout page: address, goods and delivery, then coupon, invoice and points, an extra
 * form, and the bar with the sum. It keeps no data of its own: all comes from the state of
 * `checkoutStore`, and changes go back there through `set` for a field and `on` for an action. The
 * settings in `config` decide which rows a shop shows. The small components at the end only turn
 * values from that state into rows.
 */
import { View } from 'react-native';

import { formatByTemplate } from '@/api/filters';
import { BoxedInput } from '@/blocks/components/boxed-input';
import { DatetimeRow } from '@/blocks/components/datetime-row';
import { FormEditor } from '@/blocks/components/form-editor';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { Switch } from '@/blocks/components/switch';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Receipt } from '@/records/receipt';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Popup } from '@/toolkit/views/popup';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

import { AddressBlock } from './address-block';
import { CheckoutCard, CheckoutRow } from './checkout-card';
import { creditTips, type CreditOrder } from './credit';
import { CreditSheet } from './credit-sheet';
import { GoodsRow } from './goods-row';
import { SettleBar } from './settle-bar';
import { checkoutStore, shipmentOf, type State } from './zelprod_checkout.store';

/**
 * `render` reads `cartData` and `config` without checking them, so both have to stay in `needs`.
 */
export const ScreenAppkelvorazelprodcheckout = defineScreen<State>()({
  type: '538463',
  needs: ['isLoad', 'cartData', 'config'],
  workflowStoreOptionsFactory: checkoutStore,

  // For the body of the page only; the components further down take theirs from `useStyles`.
  createStyles: (pm) => ({
    page: { flex: 1 },
    content: { paddingBottom: pm(10) },
    message: { width: pm(240), height: pm(24), paddingHorizontal: 0, borderWidth: 0, textAlign: 'right' },
    /** Leaves room for the keyboard. */
    form: { paddingBottom: pm(300) },
    formField: { minHeight: pm(40), borderBottomWidth: 1, borderColor: theme.colors.hairline },
    label: { fontSize: pm(12) },
    total: { fontSize: pm(16), fontWeight: 'bold', color: '#F00' },
  }),

  render: ({ state, on, set, s, t }) => {
    // Unlike `cartData` and `config`, `receipt` and `member` may be missing here, so each use
    // below checks them first.
    const { cartData, config, shipments, receipt, member } = state;
    // Worked out from the whole state rather than read from `shipment_uuid`, so that the picker
    // and its label agree. While no entry of `shipments` has this value, such as before the list
    // has come, the row reads 请选择.
    const shipment = shipmentOf(state);
    // The groups are flattened into one list, so item ids must differ across all groups, not just
    // within one. A new way of sending names `refreshTotals` because it changes the sum; message,
    // form and end time are merely stored. The sum in the bar is `cartData.totalPrice` as it
    // stands, never added up here. In the sheet, typing only sets `use_credit`; the points count
    // through `onCreditChange`, so closing the sheet is a different path from confirming it.
    return (
      <>
        <Scroll showScrollbar style={s.page} contentStyle={s.content}>
          {config.is_addressbook && (
            <AddressBlock address={state.addressbook?.data} onClick={on('selectAddress')} />
          )}
          <CheckoutCard title="商品">
            {cartData.groupItems.flatMap(({ cartitems }) =>
              cartitems.map((item) => <GoodsRow key={item.id} item={item} />),
            )}
            {config.shipment_merge_mode === 'user' && (
              <PickerWrap range={shipments} value={shipment} onChange={set('shipment_uuid', 'refreshTotals')}>
                <CheckoutRow label="配送方式" arrow>
                  {shipments.find(({ value }) => value === shipment)?.label ?? '请选择'}
                </CheckoutRow>
              </PickerWrap>
            )}
            {Boolean(state.shipment_data?.name) && (
              <CheckoutRow label="运费" onClick={on('viewShipDetail')}>
                {state.shipment_data?.summary}
              </CheckoutRow>
            )}
            {config.is_delivery_datetime && (
              <CheckoutRow label="配送时间">
                <Switch
                  accessibilityLabel={t('配送时间')}
                  value={state.is_delivery_datetime}
                  onChange={set('is_delivery_datetime')}
                />
              </CheckoutRow>
            )}
            {state.is_delivery_datetime && (
              <DeliveryWindow
                start={state.delivery_start_datetime}
                end={state.delivery_end_datetime}
                onStart={set('delivery_start_datetime', 'selectStartTime')}
                onEnd={set('delivery_end_datetime')}
              />
            )}
            <CheckoutRow label="留言">
              <BoxedInput
                value={state.message}
                confirmType="done"
                placeholder={t('请输入留言')}
                placeholderTextColor={theme.colors.quiet}
                valueInputStyle={s.message}
                onChange={set('message')}
              />
            </CheckoutRow>
          </CheckoutCard>

          <CheckoutCard>
            <CheckoutRow label="优惠券" onClick={on('goCouponList')}>
              {state.coupon_data?.summary || '选择优惠券'}
            </CheckoutRow>
            {config.is_show_receipt && (
              <CheckoutRow label="发票" onClick={on('receiptSelect')}>
                {receipt ? receipt.data.name : '选择发票'}
              </CheckoutRow>
            )}
            {config.is_show_receipt && receipt?.data.type === 'unit' && <UnitBox receipt={receipt.data} />}
            {config.is_credit_pay && member && <CreditRow order={state} onClick={on('openCreditPop')} />}
          </CheckoutCard>

          {config.is_order_form && config.order_form && (
            <View style={s.form}>
              <CheckoutCard title="其它信息">
                <FormEditor
                  form={config.order_form}
                  value={state.formData}
                  containerStyle={s.formField}
                  onChange={set('formData')}
                />
              </CheckoutCard>
            </View>
          )}
        </Scroll>
        <SettleBar label="提交订单" onClick={on('submit')}>
          <Txt style={s.label}>{t('合计：')}</Txt>
          <Txt style={s.total}>{yuan(cartData.totalPrice)}</Txt>
        </SettleBar>
        <Popup value={state.showCreditPop} onValueChange={on('closeCreditPop')}>
          <CreditSheet
            order={state}
            onCredit={set('use_credit')}
            onConfirm={on('onCreditChange')}
            onClose={on('closeCreditPop')}
          />
        </Popup>
      </>
    );
  },
});

interface WindowProps {
  start: string;
  end: string;
  onStart: (time: string) => void;
  onEnd: (time: string) => void;
}

/**
 * Shows both ends of the wanted time and holds neither. It does not compare them: an end that is
 * not after the start can be picked here, and is refused when the order is sent. The start has an
 * action of its own in the store, `selectStartTime`, while the end is just stored.
 */
function DeliveryWindow({ start, end, onStart, onEnd }: WindowProps) {
  const s = useStyles();
  return (
    <View style={s.window}>
      <TimeField value={start} onChange={onStart} />
      <Txt style={s.text}>~</Txt>
      <TimeField value={end} onChange={onEnd} />
    </View>
  );
}

/**
 * One end of the window. The value comes from the caller, so a picked time shows only after
 * `onChange` has brought it into the state.
 */
function TimeField({ value, onChange }: { value: string; onChange: (time: string) => void }) {
  const { t } = usePage();
  const s = useStyles();
  return (
    <DatetimeRow
      mode="input"
      value={value}
      placeholder={t('请选择')}
      containerStyle={s.time}
      valueStyle={s.atEnd}
      valueInputStyle={s.text}
      onChange={onChange}
    />
  );
}

/** What identifies the unit that the invoice is made out to. */
function UnitBox({ receipt: { code, address } }: { receipt: Receipt }) {
  // The code has its line even when it is empty, the address only when there is one. `Boolean`
  // turns an empty address into `false`, which draws nothing, so no bare string ends up in the
  // `View`.
  const { t } = usePage();
  const s = useStyles();
  return (
    <View style={s.unit}>
      <Txt style={s.small}>{t(code)}</Txt>
      {Boolean(address) && <Txt style={s.small}>{t(address)}</Txt>}
    </View>
  );
}

/** What points take off, or why they cannot. */
function CreditRow({ order, onClick }: { order: CreditOrder; onClick: Handler }) {
  const { t } = usePage();
  const s = useStyles();
  // `exchange` tells whether points can be used on this order; `summary` is the text that stands
  // in for the amount when they cannot.
  const { exchange, summary } = creditTips(order);
  // The `!` here and on `member` rest on the caller: the page waits for `cartData`, and draws this
  // row only when there is a member.
  const off = order.cartData!.creditPrice;
  // Plain quotes on purpose: `${t1}` is no JavaScript template but a mark that is filled in after
  // translation. The text to be translated thus stays the same for every balance.
  const label = formatByTemplate(t('积分抵扣(共${t1}积分)'), { t1: order.member!.data.credit });
  // The order of the cases matters: a reason why points cannot be used goes before any amount.
  // Otherwise an amount above zero shows in red, such as 300 as ¥ 3.00, and zero gives the
  // invitation 去使用 in the usual style.
  const [value, valueStyle] = !exchange ? [summary, s.why] : off > 0 ? [yuan(off), s.off] : [t('去使用')];
  // The arrow goes away when points cannot be used, but the row still passes on its press.
  return (
    <CheckoutRow label={label} arrow={exchange} valueStyle={valueStyle} onClick={onClick}>
      {value}
    </CheckoutRow>
  );
}

/**
 * Shared by the components above, each of which uses a few of the entries. `why` and `off` are the
 * two looks of the value in the points row; the red of `off` is that of the sum in the bar.
 */
const useStyles = partStyles((pm) => ({
  window: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: pm(10) },
  time: { width: pm(115), minHeight: pm(30) },
  atEnd: { justifyContent: 'flex-end' },
  text: { fontSize: pm(12) },

  unit: { padding: pm(8), gap: pm(4), borderRadius: pm(5), backgroundColor: '#f8f8f8' },
  small: { fontSize: pm(11), color: theme.colors.quiet },
  why: { color: theme.colors.quiet },
  off: { color: '#F00' },
}));
