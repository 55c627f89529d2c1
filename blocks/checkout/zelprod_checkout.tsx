import { View, type ViewStyle } from 'react-native';

import { filters } from '@/api/filters';
import { BoxedInput } from '@/blocks/components/boxed-input';
import { DatetimeRow } from '@/blocks/components/datetime-row';
import { FormEditor } from '@/blocks/components/form-editor';
import { PickerWrap } from '@/blocks/components/picker-wrap';
import { Switch } from '@/blocks/components/switch';
import { allRows } from '@/blocks/shared/order/cart-items';
import { yuan } from '@/blocks/shared/values/money';
import { defineScreen } from '@/frame/define-screen';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Popup } from '@/page-runtime/views/popup';
import { Scroll } from '@/page-runtime/views/scroll';
import { Txt } from '@/page-runtime/views/text';

import { AddressBlock } from './address-block';
import { CheckoutCard, Row, Value } from './checkout-card';
import { creditTips, type CreditOrder } from './credit';
import { CreditSheet } from './credit-sheet';
import { GoodsRow } from './goods-row';
import { SettleBar } from './settle-bar';
import { checkoutStore, type State } from './zelprod_checkout.store';

export const ScreenAppkelvorazelprodcheckout = defineScreen<State>()({
  type: '538463',
  navBar: { title: '提交订单' },
  needs: ['isLoad', 'cartData', 'config'],
  workflowStoreOptionsFactory: checkoutStore,

  createStyles: (pm) => ({
    message: { width: pm(260), height: pm(24), paddingHorizontal: 0, borderWidth: 0, textAlign: 'right' },
    receipt: { padding: pm(8), gap: pm(4), borderRadius: pm(5), backgroundColor: '#f8f8f8' },
    small: { fontSize: pm(11), color: theme.colors.quiet },
    formField: { minHeight: pm(40), borderBottomWidth: 1, borderColor: theme.colors.hairline },
    total: { fontSize: pm(16), fontWeight: 'bold', color: '#F00' },
  }),

  render: ({ state, on, set, s, t, pm }) => {
    const { cartData, config, shipments, shipment_uuid, receipt, member } = state;

    return (
      <>
        <Scroll showScrollbar style={{ flex: 1 }} contentStyle={{ paddingBottom: pm(10) }}>
          {config.is_addressbook && (
            <AddressBlock address={state.addressbook?.data} onClick={on('selectAddress')} />
          )}
          <CheckoutCard title="商品">
            <View style={{ marginBottom: pm(5) }}>
              {allRows(cartData).map((item) => (
                <GoodsRow key={item.id} item={item} />
              ))}
            </View>
            {config.shipment_merge_mode === 'user' && (
              <PickerWrap
                range={shipments}
                value={shipment_uuid}
                onChange={set('shipment_uuid', 'refreshTotals')}
              >
                <Row arrow label={t('配送方式')}>
                  <Value>
                    {t(shipments.find(({ value }) => value === shipment_uuid)?.label ?? '请选择')}
                  </Value>
                </Row>
              </PickerWrap>
            )}
            {Boolean(state.shipment_data?.name) && (
              <Row label={t('运费')} onClick={on('viewShipDetail')}>
                <Value>{t(state.shipment_data?.summary)}</Value>
              </Row>
            )}
            {config.is_delivery_datetime && (
              <Row label={t('配送时间')}>
                <Switch
                  accessibilityLabel={t('配送时间')}
                  value={state.is_delivery_datetime}
                  bgColor="#CCCCCC"
                  activeBgColor="#FA232F"
                  onChange={set('is_delivery_datetime')}
                />
              </Row>
            )}
            {state.is_delivery_datetime && (
              <DeliveryWindow
                start={state.delivery_start_datetime}
                end={state.delivery_end_datetime}
                onStart={set('delivery_start_datetime', 'selectStartTime')}
                onEnd={set('delivery_end_datetime')}
              />
            )}
            <Row label={t('留言')}>
              <BoxedInput
                value={state.message}
                confirmType="done"
                placeholder={t('请输入留言')}
                placeholderTextColor="rgb(153, 153, 153)"
                valueInputStyle={s.message}
                onChange={set('message')}
              />
            </Row>
          </CheckoutCard>

          <CheckoutCard>
            <Row label={t('优惠券')} onClick={on('goCouponList')}>
              <Value>{t(state.coupon_data?.summary || '选择优惠券')}</Value>
            </Row>
            {config.is_show_receipt && (
              <Row label={t('发票')} onClick={on('receiptSelect')}>
                <Value>{t(receipt ? receipt.data.name : '选择发票')}</Value>
              </Row>
            )}
            {config.is_show_receipt && receipt?.data.type === 'unit' && (
              <View style={s.receipt}>
                <Txt style={s.small}>{t(receipt.data.code)}</Txt>
                {Boolean(receipt.data.address) && <Txt style={s.small}>{t(receipt.data.address)}</Txt>}
              </View>
            )}
            {config.is_credit_pay && member && <CreditRow order={state} onClick={on('openCreditPop')} />}
          </CheckoutCard>

          {config.is_order_form && config.order_form && (
            <View style={{ paddingBottom: pm(300) }}>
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
          <Txt style={{ fontSize: pm(12) }}>{t('合计：')}</Txt>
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

function DeliveryWindow({ start, end, onStart, onEnd }: WindowProps) {
  const { pm, t } = usePage();
  const row: ViewStyle = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  };
  const picker = (value: string, onChange: WindowProps['onEnd']) => (
    <DatetimeRow
      mode="input"
      value={value}
      start="1970-01-01"
      end="2030-01-01"
      placeholder={t('请选择')}
      containerStyle={{ width: pm(115), minHeight: pm(30) }}
      valueStyle={{ justifyContent: 'flex-end' }}
      valueInputStyle={{ fontSize: pm(12) }}
      onChange={onChange}
    />
  );
  return (
    <View style={row}>
      {picker(start, onStart)}
      <Txt style={{ marginLeft: pm(10), fontSize: pm(12) }}>~</Txt>
      {picker(end, onEnd)}
    </View>
  );
}

/** What points take off, or why they cannot. */
function CreditRow({ order, onClick }: { order: CreditOrder; onClick: Handler }) {
  const { t } = usePage();
  const { exchange, summary } = creditTips(order);
  const off = order.cartData!.creditPrice;
  const label = filters.formatByTemplate(t('积分抵扣(共${t1}积分)'), { t1: order.member!.data.credit });
  return (
    <Row label={label} arrow={exchange} onClick={onClick}>
      {!exchange && <Value color={theme.colors.quiet}>{t(summary)}</Value>}
      {exchange && off > 0 && <Value color="#F00">{yuan(off)}</Value>}
      {exchange && off <= 0 && <Value>{t('去使用')}</Value>}
    </Row>
  );
}
