import type { ReactNode } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { dateformat } from '@/api/filters';
import { Countdown } from '@/blocks/components/countdown';
import { FormView } from '@/blocks/components/form-view';
import { Card } from '@/blocks/shared/page/cards';
import { labelled } from '@/blocks/shared/values/labelled';
import { yuan } from '@/blocks/shared/values/money';
import { isSet } from '@/blocks/shared/values/server-time';
import { toast } from '@/frame/dialogs';
import { usePage } from '@/frame/page-context';
import { theme } from '@/page-runtime/theme';
import type { Handler } from '@/page-runtime/views/handler';
import { Icon, type IconName } from '@/page-runtime/views/icon';
import { Press } from '@/page-runtime/views/press';
import { Txt } from '@/page-runtime/views/text';
import type { Order, OrderRecord, Parcel } from '@/records/order';

/** The cards of an order's page. */

export function PaymentDeadline({ date }: { date: string }) {
  const { pm, t } = usePage();
  const number: TextStyle = { minWidth: pm(20), lineHeight: pm(20) };
  const unit: TextStyle = { width: pm(20), lineHeight: pm(20), textAlign: 'center' };
  const text: TextStyle = { fontSize: pm(11) };
  return (
    <View style={[styles.line, styles.centered, { height: pm(20), gap: pm(3) }]}>
      <Txt style={text}>{t('还剩')}</Txt>
      <Countdown
        date={date}
        containerStyle={{ gap: 0 }}
        dayStyle={number}
        hourStyle={number}
        minuteStyle={number}
        secondStyle={number}
        daySurfixStyle={unit}
        hourSurfixStyle={unit}
        minuteSurfixStyle={unit}
        secondSurfixStyle={unit}
      />
      <Txt style={text}>{t('订单自动取消')}</Txt>
    </View>
  );
}

type Receiver = NonNullable<Order['addressbook_data']>['data'];

export function AddressCard({ address: { name, mobile, address, detail } }: { address: Receiver }) {
  const { pm, t } = usePage();
  const lines = [
    labelled('收货人：', name),
    labelled('手机号：', mobile),
    labelled('所在地区：', address),
    labelled('详细地址：', detail),
  ];
  return (
    <PaddedCard>
      <View style={[styles.line, { gap: pm(6) }]}>
        <Icon name="location" size={pm(14)} color={theme.colors.accent} />
        <Txt lines={1} style={{ flexShrink: 1, fontSize: pm(13), fontWeight: 'bold' }}>
          {t(name)}
        </Txt>
        <Txt style={{ fontSize: pm(11), color: theme.colors.quiet }}>{mobile}</Txt>
        <CopyPill text={lines.join('\n')} done="收货地址复制成功" />
      </View>
      <Txt style={{ fontSize: pm(11), lineHeight: pm(16), color: '#666666' }}>
        {address}
        {detail}
      </Txt>
    </PaddedCard>
  );
}

interface ParcelProps {
  /** Its way begins with the newest step. */
  parcel: Parcel;
  showAll: boolean;
  onToggle: Handler;
}

export function ParcelCard({ parcel, showAll, onToggle }: ParcelProps) {
  const { pm, t } = usePage();
  const { express_uuid__toone: courier, express_code, express_no, trace_data } = parcel;
  const trace = trace_data?.trace ?? [];
  const shown = showAll ? trace : trace.slice(0, 1);
  const quiet: TextStyle = { fontSize: pm(11), color: theme.colors.quiet };
  return (
    <PaddedCard>
      <View style={[styles.line, styles.ruled, { gap: pm(6), paddingBottom: pm(10) }]}>
        <Icon name="send" size={pm(16)} color={theme.colors.accent} />
        <Txt lines={1} style={{ flexShrink: 1, fontSize: pm(12), fontWeight: 'bold' }}>
          {`${courier?.data.name ?? ''} ${express_no}`}
        </Txt>
        <CopyPill text={`${express_code}${express_no}`} done="快递单号复制成功" />
      </View>
      <View>
        {shown.map((step, index) => (
          <TraceStep
            key={index}
            time={step.AcceptTime}
            newest={index === 0}
            last={index === shown.length - 1}
          >
            {t(step.AcceptStation)}
          </TraceStep>
        ))}
      </View>
      {trace.length ? (
        <Press
          style={[styles.line, styles.centered, { gap: pm(4), paddingVertical: pm(2) }]}
          onClick={onToggle}
        >
          <Txt style={quiet}>{t(showAll ? '收起' : '展开全部')}</Txt>
          <View style={showAll && styles.upsideDown}>
            <Icon name="chevron-down" size={pm(10)} color="rgb(153, 153, 153)" />
          </View>
        </Press>
      ) : (
        <Txt style={[quiet, { textAlign: 'center', paddingVertical: pm(10) }]}>{t('暂无物流轨迹')}</Txt>
      )}
    </PaddedCard>
  );
}

interface StepProps {
  time: string;
  newest: boolean;
  last: boolean;
  children: string;
}

function TraceStep({ time, newest, last, children }: StepProps) {
  const { pm } = usePage();
  const color = newest ? '#444444' : theme.colors.quiet;
  const dot: ViewStyle = {
    left: pm(3),
    top: pm(3),
    width: pm(9),
    height: pm(9),
    borderRadius: pm(5),
    backgroundColor: newest ? theme.colors.accent : '#dddddd',
  };
  const line: ViewStyle = { left: pm(7), top: pm(8), bottom: -pm(8), width: pm(1) };
  return (
    <View style={{ paddingLeft: pm(22), paddingBottom: pm(10) }}>
      {!last && <View style={[styles.thread, line]} />}
      <View style={[styles.dot, dot]} />
      <Txt style={{ fontSize: pm(10), lineHeight: pm(15), color }}>{time}</Txt>
      <Txt style={{ fontSize: pm(11), lineHeight: pm(16), minHeight: pm(32), color }}>{children}</Txt>
    </View>
  );
}

export function DeliveryTimeCard({ order }: { order: Order }) {
  const { pm, t } = usePage();
  return (
    <PaddedCard>
      <Txt style={{ fontSize: pm(12), fontWeight: 'bold' }}>{t('配送时间段')}</Txt>
      <View style={[styles.line, { gap: pm(8) }]}>
        <Value>{dateformat(order.delivery_start_datetime, 'datetime')}</Value>
        <Txt style={{ fontSize: pm(12), color: theme.colors.quiet }}>{t('至')}</Txt>
        <Value>{dateformat(order.delivery_end_datetime, 'datetime')}</Value>
      </View>
    </PaddedCard>
  );
}

export function ServiceCard({ order }: { order: Order }) {
  const { t } = usePage();
  const { store_staff_uuid__toone: staff, service_date, booking_item_uuid__toone: slot } = order;
  return (
    <PaddedCard>
      {staff && <Row label="服务人员">{t(staff.data.name)}</Row>}
      {isSet(service_date) && <Row label="服务时间">{dateformat(service_date, 'datetimeseconds')}</Row>}
      {slot && <Row label="服务档期">{t(slot.data.name)}</Row>}
    </PaddedCard>
  );
}

/** What the member filled in at the checkout. */
export function FormCard({ order }: { order: Order }) {
  const { pm } = usePage();
  return (
    <PaddedCard>
      <FormView
        form={order.order_form}
        formData={order.order_formdata}
        placeholder="无"
        containerStyle={{ paddingVertical: pm(2.5) }}
        labelStyle={{ minWidth: pm(60) }}
        labelTextStyle={{ color: theme.colors.quiet }}
        valueStyle={{ maxWidth: pm(220), marginLeft: 'auto', alignItems: 'flex-end' }}
      />
    </PaddedCard>
  );
}

export function SumsCard({ order }: { order: Order }) {
  const { pm } = usePage();
  const total: TextStyle = { fontSize: pm(13), fontWeight: 'bold', color: theme.colors.accent };
  return (
    <PaddedCard>
      <Row label="商品总价" strong>
        {yuan(order.product_price)}
      </Row>
      <Row label="运费">{`+ ${yuan(order.shipment_price)}`}</Row>
      <Row label="促销优惠">{`- ${yuan(order.promotion_price)}`}</Row>
      <Row label="卡券优惠">{`- ${yuan(order.coupon_price)}`}</Row>
      {Boolean(order.credit) && (
        <>
          <Row label="积分抵扣">{`- ${yuan(order.credit_price)}`}</Row>
          <Row label="使用积分">{String(order.credit)}</Row>
        </>
      )}
      <Row label="应付总额" style={total}>
        {yuan(order.price)}
      </Row>
    </PaddedCard>
  );
}

/** `payName` is how it was paid. */
export function InfoCard({ order, payName }: { order: OrderRecord; payName?: string }) {
  const { p, pm, t } = usePage();
  const { uuid, created, data } = order;
  const unpaid = data.state === 'topay';
  const hasReceipt = data.is_receipt && ['tosend', 'send', 'success'].includes(data.state);
  const time = (label: string, date: string, when = true) =>
    when && isSet(date) && <Row label={label}>{dateformat(date, 'datetimeseconds')}</Row>;
  return (
    <PaddedCard>
      <Row label="订单编号" end={<CopyPill text={data.order_id} done="订单号复制成功" />}>
        {data.order_id}
      </Row>
      <Row label="订单类型">{t(data._type_display)}</Row>
      <Row label="支付方式">{t(payName ?? '')}</Row>
      <Row label="订单留言">{t(data.message || '无')}</Row>
      {hasReceipt && (
        <Press onClick={() => p.app.goToPappUrl('zelpiao_itemlist', { order_uuid: uuid })}>
          <Row label="发票信息" end={<Icon name="chevron-right" size={pm(12)} color={theme.colors.quiet} />}>
            {t('查看发票')}
          </Row>
        </Press>
      )}
      {time('下单时间', created)}
      {time('支付超时时间', data.pay_end_date, unpaid)}
      {time('支付时间', data.pay_date, !unpaid)}
      {time('自动确认时间', data.success_end_date, data.state === 'send')}
      {time('售后截止时间', data.refund_end_date)}
    </PaddedCard>
  );
}

export function HistoryCard({ entries }: { entries: Order['tomany__zelorder_action__order_uuid'] }) {
  const { pm, t } = usePage();
  if (!entries?.length) return null;
  const quiet: TextStyle = { fontSize: pm(11), lineHeight: pm(16), color: theme.colors.quiet };
  return (
    <PaddedCard>
      <CardTitle icon="document">{t('订单日志')}</CardTitle>
      {entries.map(({ id, created, data }) => (
        <View key={id} style={[styles.ruled, { paddingBottom: pm(8) }]}>
          <Txt style={quiet}>{dateformat(created, 'datetime')}</Txt>
          <Txt lines={3} style={quiet}>
            {t(data.remark)}
          </Txt>
        </View>
      ))}
    </PaddedCard>
  );
}

export function PaddedCard({ children }: { children: ReactNode }) {
  const { pm } = usePage();
  return <Card style={{ padding: pm(10), gap: pm(8) }}>{children}</Card>;
}

export function CardTitle({ icon, children }: { icon: IconName; children: string }) {
  const { pm } = usePage();
  return (
    <View style={[styles.line, { gap: pm(5) }]}>
      <Icon name={icon} size={pm(13)} color="rgb(51, 51, 51)" />
      <Txt lines={1} style={{ flex: 1, fontSize: pm(12), fontWeight: 'bold' }}>
        {children}
      </Txt>
    </View>
  );
}

interface RowProps {
  label: string;
  /** Darkens the label. */
  strong?: boolean;
  style?: TextStyle;
  /** Stands behind the value. */
  end?: ReactNode;
  children: string;
}

function Row({ label, strong, style, end, children }: RowProps) {
  const { pm, t } = usePage();
  const name: TextStyle = {
    minWidth: pm(60),
    fontSize: pm(12),
    lineHeight: pm(17),
    color: strong ? theme.colors.text : theme.colors.quiet,
  };
  return (
    <View style={[styles.line, { gap: pm(6) }]}>
      <Txt style={name}>{t(label)}</Txt>
      <View style={styles.value}>
        <Value style={style}>{children}</Value>
      </View>
      {end}
    </View>
  );
}

function Value({ style, children }: { style?: TextStyle; children: string }) {
  const { pm } = usePage();
  return <Txt style={[{ fontSize: pm(12), lineHeight: pm(17), textAlign: 'right' }, style]}>{children}</Txt>;
}

/** Copies the text, and tells how that went. */
function CopyPill({ text, done }: { text: string; done: string }) {
  const { p, pm, t } = usePage();
  const pill: ViewStyle = { paddingHorizontal: pm(7), paddingVertical: pm(2), borderRadius: pm(9) };
  const copy = async () => {
    const { errMsg } = await p.setClipboardData({ data: text });
    toast(p, errMsg === 'setClipboardData:ok' ? done : '复制失败');
  };
  return (
    <Press style={[styles.pill, pill]} onClick={copy}>
      <Txt style={{ fontSize: pm(10), color: theme.colors.quiet }}>{t('复制')}</Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  centered: { justifyContent: 'center' },
  ruled: { borderBottomWidth: 1, borderBottomColor: theme.colors.hairline },
  value: { flex: 1, alignItems: 'flex-end' },
  pill: { marginLeft: 'auto', backgroundColor: '#f2f2f2' },
  upsideDown: { transform: [{ rotate: '180deg' }] },
  thread: { position: 'absolute', backgroundColor: '#e5e5e5' },
  dot: { position: 'absolute' },
});
