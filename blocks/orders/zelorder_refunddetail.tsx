/*
 * Shows one after-sales request, found by its order item, with the shop's answer and the parcels
 * going either way. loadRefund runs on show and on pull to refresh: it stores the request, then
 * has loadDeliveryList pick the two parcels out of the order's deliveries. Render combines request
 * type, stage and returned parcel to decide whether to offer the way to the delivery form. When
 * the lookup yields no request, the member is sent on to the application page instead.
 */
import { View } from 'react-native';

import { dateformat } from '@/api/filters';
import { ParcelTrace } from '@/blocks/components/parcel-trace';
import { PictureGrid } from '@/blocks/shared/form/picture-grid';
import { BoughtItem } from '@/blocks/shared/order/bought-item';
import { ListCard, TextCard } from '@/blocks/shared/page/cards';
import { InfoRow } from '@/blocks/shared/page/info-row';
import { labelled } from '@/blocks/shared/values/labelled';
import { defineScreen } from '@/frame/define-screen';
import { gatedShow, latest } from '@/frame/guards';
import { pullRefresh } from '@/frame/list-actions';
import { NotLoaded } from '@/frame/not-loaded';
import { NothingHere } from '@/frame/notices';
import { usePage } from '@/frame/page-context';
import { partStyles } from '@/frame/part-styles';
import type { Parcel } from '@/records/order';
import type { Refund } from '@/records/refund';
import type { ServerRecord } from '@/records/reply';
import { theme } from '@/toolkit/theme';
import type { Handler } from '@/toolkit/views/handler';
import { Icon } from '@/toolkit/views/icon';
import { Press } from '@/toolkit/views/press';
import { Scroll } from '@/toolkit/views/scroll';
import { Txt } from '@/toolkit/views/text';

interface State {
  /**
   * Null until a request has been read. Render shows NotLoaded for as long as that lasts.
   */
  refund: ServerRecord<Refund> | null;
  /** The goods on their way back, and what the shop sends in their place. Undefined while they are first read. */
  deliveryTocompany: Parcel | null | undefined;
  /**
   * Starts undefined like the other parcel, but render treats undefined and null alike here: no
   * card.
   */
  deliveryTouser: Parcel | null | undefined;
  refresherTriggered: boolean;
}

const NOTE =
  '退货退款和换货类型的申请，客服统一后后用户可以自行发货填写物流信息，填写后商家和客户可以看到物流轨迹信息；商家补发货也会显示对应物流信息';

export const ScreenAppkelvorazelorderrefunddetail = defineScreen<State>()({
  type: '538624',

  workflowStoreOptionsFactory: (p) => {
    // Created once per set of actions, not inside loadRefund, because the calls have to share it
    // to tell which of them is the latest.
    const newest = latest();
    return {
      actions: {
        onCreateState: () => ({
          refund: null,
          deliveryTocompany: undefined,
          deliveryTouser: undefined,
          refresherTriggered: false,
        }),

        onShow: gatedShow(p, ({ dispatch }) => dispatch('loadRefund')),

        handlePullRefresh: pullRefresh('loadRefund', 150),

        /** An item that nothing was asked for yet leads to the application. */
        async loadRefund({ state, commit, dispatch }) {
          // Without an item there is no request to make, and render shows NothingHere for the same
          // condition.
          const { orderitem_uuid } = p.query;
          if (!orderitem_uuid) return;
          // Taken before the request goes out. If a pull to refresh overlaps the load on show, the
          // earlier call finds itself outdated after its await.
          const isNewest = newest();
          const { status, object } = await p.app.run('zelorder_refund_web.detail', { orderitem_uuid });
          // An outdated reply must neither overwrite newer data nor trigger the redirect below.
          if (!isNewest()) return;
          // Both conditions must hold. An error status and a reply without an object share the
          // other branch, which redirects only while the page is focused, so a late answer does
          // not pull the member away from another page.
          if (status !== 'error' && object) {
            // Stored before the parcels are read, so the request is visible while they load.
            // Meanwhile deliveryTocompany is still undefined on the first load, which keeps the
            // send button hidden.
            commit('setState', { 'state.refund': object });
            // Must finish before the next commit, which turns a parcel still undefined into null
            // and leaves one that was found alone. That commit relies on state showing what this
            // dispatch has stored.
            await dispatch('loadDeliveryList', object);
            // When they could not be read, the member can still tell of a parcel.
            commit('setState', { 'state.deliveryTocompany': state.deliveryTocompany ?? null });
          } else if (p.isFocused())
            p.app.goToPappUrl('zelorder_refundapply', { orderitem_uuid }, { redirectTo: true });
        },

        // Takes the refund as its argument and not from the state, so the parcels are matched
        // against the very request that was just read.
        async loadDeliveryList({ commit }, { uuid, data }: ServerRecord<Refund>) {
          // The item_uuid filter is given the order's uuid, not that of the order item. The reply
          // can therefore span several items, and it has to be narrowed by refund below.
          const { objects } = await p.app.run('zelexp_express_api.get_delivery_list', {
            filters: { item_uuid: data.order_uuid },
          });
          // Other items of the order may be on their way as well. Not every server tells which parcel is whose.
          const own = objects.filter(({ data: { refund_uuid } }) => !refund_uuid || refund_uuid === uuid);
          // Takes the first parcel of a type in the order of the reply, or null when there is
          // none. Null means "read, but nothing there", unlike the undefined of the starting
          // state.
          const first = (type: string) => own.find((parcel) => parcel.data.type === type)?.data ?? null;
          commit('setState', {
            'state.deliveryTocompany': first('tocompany'),
            'state.deliveryTouser': first('touser'),
          });
        },

        // Passes on the same order item, by which the delivery form looks up the refund again.
        gotoRefunddelivery: () =>
          p.app.goToPappUrl('zelorder_refunddelivery', { orderitem_uuid: p.query.orderitem_uuid }),
      },
    };
  },

  render: ({ state, p, on, t }) => {
    const { refund, deliveryTocompany, deliveryTouser } = state;
    // The two early returns tell different cases apart: no item in the link at all, and an item
    // whose request has not been read.
    if (!p.query.orderitem_uuid) return <NothingHere />;
    if (!refund) return <NotLoaded />;
    // Renamed to stage because state already names the screen's own state here.
    const { type, state: stage, orderitem_uuid__toone: item } = refund.data;
    // Other request types involve no goods coming back, so they get neither the send button nor
    // parcel cards.
    const isReturn = type === 'refund' || type === 'exchange';
    // A parcel that names no request may hold another item, so this one can still be sent back.
    const isSentBack = deliveryTocompany === undefined || deliveryTocompany?.refund_uuid === refund.uuid;
    // The button needs a returnable type, the stage 'doing' and no parcel tied to this request.
    // For a refund in that stage, undefined hides the button, null shows it, a parcel naming this
    // refund hides it, and a parcel naming none shows it beside that parcel's card.
    const awaitsParcel = isReturn && stage === 'doing' && !isSentBack;
    return (
      <Scroll
        showScrollbar
        style={{ flex: 1 }}
        refreshing={state.refresherTriggered}
        onRefresh={on('handlePullRefresh')}
      >
        {item && (
          <ListCard>
            <BoughtItem
              item={item.data}
              quantity={item.data.product_quantity}
              time={labelled(t('下单时间：'), dateformat(item.created, 'datetime'))}
            />
          </ListCard>
        )}
        <RequestCard refund={refund} onSend={awaitsParcel ? on('gotoRefunddelivery') : undefined} />
        {isReturn && deliveryTocompany && <ParcelCard title="寄回商家物流信息" parcel={deliveryTocompany} />}
        {isReturn && deliveryTouser && <ParcelCard title="商家补发物流信息" parcel={deliveryTouser} />}
        <TextCard title="售后说明">{NOTE}</TextCard>
      </Scroll>
    );
  },
});

interface RequestProps {
  refund: ServerRecord<Refund>;
  /** Given while the shop waits for the goods. */
  onSend?: Handler;
}

/**
 * Lays out the request's number, state, answer and details. The answer, the pictures and the send
 * row are left out when there is nothing for them, so data.images has to be an array, though it
 * may be empty.
 */
function RequestCard({ refund: { id, created, data }, onSend }: RequestProps) {
  const { pm, t } = usePage();
  const s = useStyles();
  return (
    <ListCard>
      <View style={s.line}>
        <Txt style={s.number}>{labelled(t('申请编号：'), id)}</Txt>
        <Txt style={s.state}>{t(data._state_display)}</Txt>
      </View>
      {Boolean(data.response_description) && (
        <Txt style={s.answer}>{`${t('客服回复：')}${t(data.response_description)}`}</Txt>
      )}
      <InfoRow label="申请类型" labelWidth={65}>
        {data._type_display}
      </InfoRow>
      <InfoRow label="申请时间" labelWidth={65}>
        {dateformat(created, 'datetime')}
      </InfoRow>
      <InfoRow label="申请理由" labelWidth={65}>
        {data.request_description}
      </InfoRow>
      {data.images.length > 0 && (
        <InfoRow label="申请图片" labelWidth={65}>
          <PictureGrid value={data.images} size={80} />
        </InfoRow>
      )}
      {onSend && (
        <Press style={s.line} onClick={onSend}>
          <Txt style={s.send}>{t('去填写物流信息')}</Txt>
          <Icon name="chevron-right" size={pm(12)} color="#ff6600" />
        </Press>
      )}
    </ListCard>
  );
}

/**
 * Shows one parcel with its courier, number and trace. The trace view's key joins the number and
 * the trace length, so a refresh that brings a fourth entry changes "X:3" to "X:4" and React
 * mounts the view anew. Without a trace the length part reads "undefined", which still gives a
 * valid key.
 */
function ParcelCard({ title, parcel }: { title: string; parcel: Parcel }) {
  const { t } = usePage();
  const s = useStyles();
  // The joined courier may be absent, hence the optional access to its name below. The trace is
  // looked up by express_code and express_no, which come from the parcel itself.
  const { express_uuid__toone: courier, express_code, express_no, trace_data } = parcel;
  return (
    <ListCard title={title} icon="send">
      <View style={s.parcel}>
        <Txt lines={1} style={s.courier}>
          {t(courier?.data.name)}
        </Txt>
        <Txt selectable style={s.number}>
          {express_no}
        </Txt>
      </View>
      <View>
        <ParcelTrace
          key={`${express_no}:${trace_data?.trace?.length}`}
          trace={trace_data?.trace}
          code={express_code}
          number={express_no}
          mobile=""
          leftStyle={s.traceTime}
          rightStyle={s.traceText}
        />
      </View>
    </ListCard>
  );
}

/**
 * Shared by RequestCard and ParcelCard. The number style may shrink, so a long number gives way to
 * what stands beside it, while the fixed courier width lets the numbers of both parcel cards start
 * at the same place.
 */
const useStyles = partStyles((pm) => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: pm(8) },
  number: { flexShrink: 1, fontSize: pm(12), fontWeight: 'bold' },
  state: {
    paddingHorizontal: pm(7),
    borderRadius: pm(8),
    overflow: 'hidden',
    backgroundColor: theme.colors.accent,
    color: '#ffffff',
    fontSize: pm(10),
    paddingVertical: pm(2),
  },
  answer: {
    padding: pm(8),
    borderRadius: pm(5),
    overflow: 'hidden',
    backgroundColor: '#f2f2f2',
    fontSize: pm(11),
    lineHeight: pm(17),
  },
  send: { paddingVertical: pm(4), fontSize: pm(12), fontWeight: 'bold', color: '#ff6600' },

  parcel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: pm(10),
    paddingTop: pm(8),
    borderTopWidth: 1,
    borderTopColor: theme.colors.hairline,
  },
  courier: { flexShrink: 0, width: pm(80), fontSize: pm(12), fontWeight: 'bold' },
  traceTime: { fontSize: pm(11), lineHeight: pm(20), color: theme.colors.text },
  traceText: { fontSize: pm(10), lineHeight: pm(16), color: theme.colors.quiet },
}));
