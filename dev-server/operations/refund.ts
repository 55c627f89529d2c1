import { orderRecord } from '@/dev-server/order-course';
import { Refusal } from '@/dev-server/protocol';
import { courierUuid, stateNames, typeNames, type StoredRefund } from '@/dev-server/samples/refund';
import type { Handlers, Session } from '@/dev-server/session';
import type { RefundState } from '@/records/refund';
import type { ServerRecord } from '@/records/reply';

type Stored = ServerRecord<StoredRefund>;

/** How long the shop takes for each of its steps. */
const SHOP_DELAY = 3000;

const isReturn = ({ type }: StoredRefund) => type === 'refund' || type === 'exchange';

function enter({ data }: Stored, state: RefundState, response_description: string) {
  Object.assign(data, { state, _state_display: stateNames[state], response_description });
}

/** The shop takes its next step by itself: it accepts a return, and settles what it has accepted. */
function expectAnswer(refund: Stored, { agenda, parcels }: Session) {
  const { state, type, order_uuid } = refund.data;
  agenda.after(SHOP_DELAY, () => {
    if (refund.data.state !== state) return;
    if (state === 'open' && isReturn(refund.data)) {
      enter(refund, 'doing', '已同意，请寄回商品并填写物流单号。');
      return;
    }
    enter(refund, 'done', type === 'exchange' ? '新的商品已经寄出。' : '款项已经退回。');
    if (type === 'exchange')
      parcels.create({
        order_uuid,
        type: 'touser',
        courier_uuid: courierUuid('速达快递'),
        express_no: `SD${Date.now()}`,
        sent: Date.now(),
      });
  });
}

/** An item of the member's orders, and the order. */
function boughtItem(uuid: string, session: Session) {
  for (const order of session.orders.of(session.member).all()) {
    const item = order.data.tomany__zelorder_orderitem__order_uuid.find((one) => one.uuid === uuid);
    if (item) return { order, item };
  }
  throw new Refusal('订单商品不存在');
}

const complete = ({ data, ...refund }: Stored, session: Session) => {
  const { order, item } = boughtItem(data.orderitem_uuid, session);
  return { ...refund, data: { ...data, orderitem_uuid__toone: item, order_uuid__toone: order } };
};

function refundOf(orderitem_uuid: string, session: Session) {
  const [refund] = session.refunds.of(session.member).where({ orderitem_uuid }).all();
  if (!refund) throw new Refusal('该商品还没有售后申请');
  return refund;
}

export const refundOperations = {
  'zelorder_refund_web.get_apply_data': ({ orderitem_uuid }, session) => {
    const { order, item } = boughtItem(orderitem_uuid, session);
    return { object: { ...item, data: { ...item.data, order_uuid__toone: order } } };
  },

  'zelorder_refund_web.apply': ({ type, images, orderitem_uuid, request_description }, session) => {
    const { order } = boughtItem(orderitem_uuid, session);
    const own = session.refunds.of(session.member);
    if (!orderRecord(order)._can_refund) throw new Refusal('该订单已过售后期');
    if (own.where({ orderitem_uuid }).all().length) throw new Refusal('该商品已申请过售后');
    const refund = own.create({
      siteuser_id: order.data.siteuser_id,
      type,
      _type_display: typeNames[type],
      state: 'open',
      _state_display: stateNames.open,
      request_description,
      response_description: '',
      images,
      orderitem_uuid,
      order_uuid: order.uuid,
    });
    expectAnswer(refund, session);
    return {};
  },

  'zelorder_refund_web.list': (query, session) => {
    return session.refunds.of(session.member).page(query, (refund) => complete(refund, session));
  },

  'zelorder_refund_web.detail': ({ orderitem_uuid }, session) => ({
    object: complete(refundOf(orderitem_uuid, session), session),
  }),

  'zelorder_refund_web.submit_delivery': ({ refund_uuid, express_uuid, express_no }, session) => {
    const { couriers, parcels } = session;
    const refund = session.refunds.of(session.member).get(refund_uuid);
    if (refund.data.state !== 'doing') throw new Refusal('商家尚未同意，暂不能寄回');
    if (!express_no) throw new Refusal('请填写物流单号');
    parcels.create({
      order_uuid: refund.data.order_uuid,
      type: 'tocompany',
      courier_uuid: couriers.get(express_uuid).uuid,
      express_no,
      sent: Date.now(),
    });
    expectAnswer(refund, session);
    return {};
  },

  'zelexp_express_api.get_express_list': (query, { couriers }) => couriers.page(query),
} satisfies Partial<Handlers>;
