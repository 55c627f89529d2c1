/*
 * Plays whole stories of members against the server and checks money, points, stock and states
 * after each step. A test gets a `run` function for a person from `asked`, which sends operations
 * through `answer` just as a request would. The tables are made anew for each test, and the clock
 * is the variable `now`, which moves when a test says so. `pass` moves it and lets the agenda
 * catch up, so days go by at once. Some tests also read or write records in the tables directly,
 * to set a price or a balance that the story needs.
 */
import { answer } from '@/dev-server/answers';
import { liveTables } from '@/dev-server/live-tables';
import { Accounts } from '@/dev-server/members';
import { memberWith } from '@/dev-server/operations/member';
import { sampleUuid, timeText } from '@/dev-server/record-store';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Tables } from '@/dev-server/tables';
import type { OrderSubmission } from '@/records/cart';
import type { Certification } from '@/records/certification';
import type { EssayForm } from '@/records/knowledge';
import type { Operations } from '@/records/operations';
import type { RefundType } from '@/records/refund';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

let tables: Tables;
/**
 * Not set back between tests: a test begins at the time where the one before it ended, so
 * expectations must be relative to `now`.
 */
let now = Date.now();

// The clock is replaced first, so that anything `liveTables` reads of the time already comes from
// `now`.
beforeEach(() => {
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  tables = liveTables();
});
afterEach(() => jest.restoreAllMocks());

/** What one member, or a visitor, asks the server. */
function asked(name: PersonName | null) {
  // A visitor has no member. For a name, the member must be among the samples, or the `!` fails
  // here.
  const member = name === null ? null : memberWith(siteuserId(name), tables)!.data.siteuser_id__toone;
  // The session copies the references in `tables` when `asked` is called, so call it within a
  // test: after `beforeEach` has made the tables of that test.
  const session = {
    ...tables,
    member,
    accounts: new Accounts(() => tables.members),
    sockets: new Map(),
    token: '',
    installationId: '',
    inviter: null,
    lang: 'zh-cn',
    origin: '',
  };
  // The name of the operation decides the type of its arguments and of its result, so a wrong
  // argument fails when types are checked.
  return <Name extends keyof Operations>(operation: Name, kwargs?: Parameters<Operations[Name]>[0]) => {
    // The arguments are nested twice because `runOperation` unpacks the inner `kwargs`. The path
    // can stay empty, as it is not looked up when there is an operation.
    const { result } = answer({ path: '', operation, kwargs: { kwargs }, has_token: true }, session, {}) as {
      result: ReturnType<Operations[Name]> & { status?: string };
    };
    // A refusal comes back as an ordinary result, so it is thrown here. Its message is part of the
    // JSON text, and `toThrow` with a string looks for just a part, so tests can name the message
    // alone.
    if (result?.status === 'error') throw new Error(JSON.stringify(result));
    return result;
  };
}

const all = { limit: 0, offset: 0 };

/** Later, and what was due until then has happened. */
function pass(time: number) {
  // One jump is enough for a chain of events: the agenda runs each entry at the time it was due,
  // and what that entry puts on the agenda counts from then and runs in the same call if it is due
  // too.
  now += time;
  tables.agenda.catchUp();
}

/**
 * Gives the record of the store itself, found by a part of its name. The tests set prices on it
 * and read its stock again after an order.
 */
const product = (name: string) => tables.products.all({ data__name__icontains: name })[0]!;

/**
 * In fen, and asked through the server, so whatever was due is already counted.
 */
const balanceOf = (run: ReturnType<typeof asked>) =>
  run('zeluser_member_web.get_create_member').object!.data.siteuser_id__toone!.pshop_money;

/**
 * The rows come in groups by promotion; here they are one list again, in the order of the groups.
 */
const cartOf = (run: ReturnType<typeof asked>) =>
  run('zelprod_cart.get_cart_data', { scene: '字符串' }).cartData!.groupItems.flatMap(
    ({ cartitems }) => cartitems,
  );

/** Orders what is about to be bought. */
function order(run: ReturnType<typeof asked>, more: Partial<OrderSubmission> = {}) {
  // The member needs a default address even if `more` names another, because the default is looked
  // up before `more` is laid over it.
  const choices = {
    use_credit: 0,
    couponitem_uuid: null,
    addressbook_uuid: run('zeladdress_address_web.get_default').object!.uuid,
    shipment_uuid: sampleUuid('zelshipment', '普通快递'),
    ...more,
  };
  // The same choices go to the checkout and into the order, so the total that is sent is the one
  // the server has worked out for them.
  const { totalPrice } = run('zelprod_order.get_checkout_data', choices).cartData!;
  const reply = run('zelprod_order.submit', {
    ...choices,
    totalPrice,
    message: null,
    formData: {},
    is_delivery_datetime: false,
    delivery_start_datetime: '',
    delivery_end_datetime: '',
  });
  return { uuid: reply.order!.uuid, totalPrice };
}

/** Asks for something back of an order, by a part of the item's name. */
function askBack(run: ReturnType<typeof asked>, order_uuid: string, name: string, type: RefundType) {
  // Read from the tables rather than asked for. A part of a name that fits none of the items ends
  // in a TypeError here, before anything is applied for.
  const items = tables.orders.get(order_uuid).data.tomany__zelorder_orderitem__order_uuid;
  const { uuid: orderitem_uuid } = items.find(({ data }) => data.product_name.includes(name))!;
  const reasons = { image: 'blank.png', images: [], request_description: '不要了' };
  run('zelorder_refund_web.apply', { type, orderitem_uuid, ...reasons });
  // The uuid of the item is what the details of a refund are asked by.
  return orderitem_uuid;
}

test('an order from the cart to its refund', () => {
  const run = asked('林晓');
  const { uuid: product_uuid, data: goods } = product('缂丝香囊');
  // The numbers are copied now, while `goods` goes on showing the current stock and sales.
  const start = { balance: balanceOf(run), stock: goods.stock, sales: goods.sales };

  // The selected rows are what gets ordered, so all are cleared before the sachet is chosen.
  run('zelprod_cart.update_selected_all', { selected: false });
  const chosen = cartOf(run).find(({ data }) => data.product_uuid === product_uuid)!;
  run('zelprod_cart.update_selected', { id: chosen.id, selected: true });
  const { uuid, totalPrice } = order(run, { receipt_uuid: sampleUuid('receipt', '林晓') });

  // One look at everything an order touches. The newest entry of the wallet comes first in its
  // list, so the first one tells what happened last.
  const books = () => {
    const order = run('zelorder_user.detail', { uuid }).object!.data;
    const [entry] = run('zelcharge_user.get_walletitem_list', all).objects;
    const invoice = run('zelpiao_item_web.list', all).objects.find(({ data }) => data.order_uuid === uuid);
    return {
      order: order.state,
      address: order.addressbook_data!.data.name,
      balance: balanceOf(run),
      entry: entry!.remark,
      stock: goods.stock,
      sales: goods.sales,
      cart: cartOf(run).length,
      invoice: invoice && [invoice.data.state, invoice.data.receipt_data?.data.name],
    };
  };
  const ordered = {
    order: 'topay',
    address: '林晓',
    stock: start.stock - 1,
    sales: start.sales + 1,
    cart: 5,
  };
  // Placing the order takes the goods from the stock and the row from the cart, but no money yet,
  // and there is no invoice before the payment.
  expect(books()).toMatchObject({ ...ordered, balance: start.balance, invoice: undefined });

  pass(MINUTE);
  run('zelorder_user.submit_money_pay', { uuid });
  const address = run('zeladdress_address_web.get_default').object!;
  // The address is renamed after the order was placed. `paid` still expects 林晓 from `ordered`, so
  // the order has to keep the address as it was.
  run('zeladdress_address_web.update', { id: address.id, formData: { ...address.data, name: '搬家了' } });
  const paid = { ...ordered, order: 'tosend', balance: start.balance - totalPrice };
  expect(books()).toMatchObject({ ...paid, entry: '购买“缂丝香囊”', invoice: ['apply', '林晓'] });
  // The app gives the time of an invoice as that of the order.
  expect(run('zelpiao_item_web.list', all).objects[0]!.created).toBe(tables.orders.get(uuid).created);

  askBack(run, uuid, '缂丝香囊', 'refund_money');
  pass(DAY / 2);
  const { balance, stock, sales } = start;
  // The later fields replace those of `ordered`: balance, stock and sales are back at the start.
  // The cart stays at 5, as a refund does not put the row back.
  const refunded = { ...ordered, order: 'cancel', balance, stock, sales, entry: '退款“缂丝香囊”' };
  expect(books()).toMatchObject({ ...refunded, invoice: ['refuse', '林晓'] });
});

/**
 * A book of ¥ 100, at 9/10 of its price, and a sachet of ¥ 30; a coupon over ¥ 10 and 400 points, each worth ¥ 0.01;
 * and freight. The book costs three times as much as the sachet, so it has 3/4 of what is taken off both.
 */
function buyTwo(run: ReturnType<typeof asked>) {
  // Written straight to the records, so the sums below do not depend on the sample prices.
  product('中国传统色').data.price = 10_000;
  product('缂丝香囊').data.price = 3000;
  for (const { id, data } of cartOf(run)) {
    // Sets each row one way or the other, so nothing else that was selected in the samples gets
    // into the order.
    const selected = ['《中国传统色》', '缂丝香囊'].includes(data.product_uuid__toone!.data.name);
    run('zelprod_cart.update_selected', { id, selected });
  }
  const { uuid, totalPrice } = order(run, {
    use_credit: 400,
    couponitem_uuid: sampleUuid('zelcoupon_item', '新人礼券'),
    shipment_uuid: sampleUuid('zelshipment', '次日达快递'),
  });
  // This makes 12,400 fen: 12,000 for the goods, less 1,400 for coupon and points, plus 1,800 of
  // freight.
  expect(totalPrice).toBe(9000 + 3000 - 1000 - 400 + 1800);
  return uuid;
}

/**
 * 7,950 fen: the book bears 3/4 of the coupon's 1,000 and 3/4 of the 400 for the points. The
 * sachet bears the other 250 and 100, which leaves 2,650, and both together make the 10,600 paid
 * without freight.
 */
const PAID_FOR_BOOK = 9000 - 750 - 300;

/** What 林晓 has got back, in money, in points and in coupons. */
function holdings(run: ReturnType<typeof asked>) {
  // In this order: balance in fen, points, number of unused coupons.
  const { credit, siteuser_id__toone } = run('zeluser_member_web.get_create_member').object!.data;
  const coupons = run('zelcoupon_item_web.list', { ...all, status: 'unused' });
  return [siteuser_id__toone!.pshop_money, credit, coupons.objects.length];
}

test('what was paid for each thing comes back to the fen, and with the last one the freight', () => {
  const run = asked('林晓');
  // Taken before the order, because points and coupon are already spent when it is placed, not
  // when it is paid.
  const start = holdings(run);
  const uuid = buyTwo(run);
  run('zelorder_user.submit_money_pay', { uuid });
  const [money, credit, coupons] = holdings(run) as [number, number, number];

  askBack(run, uuid, '中国传统色', 'refund');
  pass(MINUTE);
  // The book brings back 7,950 fen and 300 points. The coupon does not return yet, as the sachet
  // still has its share of it.
  expect(holdings(run)).toEqual([money + PAID_FOR_BOOK, credit + 300, coupons]);
  askBack(run, uuid, '缂丝香囊', 'refund_money');
  pass(MINUTE);
  // The sachet adds 2,650 fen, the 1,800 of freight, the last 100 points and the coupon, so
  // nothing is missing from the start.
  expect(holdings(run)).toEqual(start);
});

test('who pays at the door pays less there for what was given up before; after that money comes, the freight once', () => {
  const run = asked('林晓');
  const uuid = buyTwo(run);
  // Points and coupon are gone by now, but no money is.
  const [money, credit, coupons] = holdings(run) as [number, number, number];
  run('zelorder_user.submit_codpay', { uuid });
  pass(10 * MINUTE);
  // Nothing has been paid for the book yet, so giving it up returns its 300 points and no money.
  askBack(run, uuid, '中国传统色', 'refund_money');
  pass(MINUTE);
  // What the order must come to without the book: its own shares of coupon and points remain with
  // the sachet, and the whole freight now rests on it, 4,450 fen in all.
  const ofSachet = {
    product_price: 3000,
    promotion_price: 0,
    coupon_price: 250,
    credit: 100,
    credit_price: 100,
    shipment_price: 1800,
    price: 3000 - 250 - 100 + 1800,
  };
  const sums = () => run('zelorder_user.detail', { uuid }).object!.data;
  expect(sums()).toMatchObject(ofSachet);
  expect(holdings(run)).toEqual([money, credit + 300, coupons]);

  // Confirming the receipt is also the moment of paying at the door. That money does not pass
  // through the balance, as the last line shows: it has grown by the freight alone.
  run('zelorder_user.create_action_user_success', { order_uuid: uuid });
  askBack(run, uuid, '缂丝香囊', 'express');
  // The freight belongs to the order and not to an item, so a second request is refused even for
  // the other item.
  expect(() => askBack(run, uuid, '中国传统色', 'express')).toThrow('该订单已申请过退运费');
  pass(MINUTE);
  // The freight that went back does not change the sums of the order, unlike the book that was
  // given up before the payment.
  expect(sums()).toMatchObject(ofSachet);
  expect(holdings(run)).toEqual([money + 1800, credit + 300, coupons]);
});

test('what is paid at the door is invoiced after that, and reviewed unless the money went back', () => {
  const run = asked('林晓');
  const { uuid: product_uuid, data: goods } = product('旅行茶具');
  // A copy of the number, as `goods.stock` will have changed by the time of the comparison.
  const { stock } = goods;
  run('zelprod_cart.buy_now', { uuid: product_uuid, sku: goods.property.sku![0]!, quantity: 2 });
  const { uuid } = order(run, { receipt_uuid: sampleUuid('receipt', '林晓') });
  // Two pieces of one SKU are bought, and the stock of the product as a whole follows: from 31 to
  // 29.
  expect([stock, goods.stock]).toEqual([12 + 19, 12 + 17]);

  const [item] = tables.orders.get(uuid).data.tomany__zelorder_orderitem__order_uuid;
  const invoice = () => tables.invoices.where({ order_uuid: uuid }).all()[0]!.data.state;
  // The list of what is to be reviewed gives items, not orders, so it is searched for the uuid of
  // the order's item.
  const isToReview = () =>
    run('zelreview_web.list_review', { ...all, type: 'toreview' }).objects.some(
      (one) => one.uuid === item!.uuid,
    );
  run('zelorder_user.submit_codpay', { uuid });
  pass(10 * MINUTE);
  // Ten minutes are enough for an invoice to be issued, but it stays in 'apply' because the goods
  // have not been paid for at the door.
  expect(invoice()).toBe('apply');
  run('zelorder_user.create_action_user_success', { order_uuid: uuid });
  pass(10 * MINUTE);
  // The same ten minutes after the receipt bring the invoice, and the item may be reviewed.
  expect([invoice(), isToReview()]).toEqual(['success', true]);

  askBack(run, uuid, '旅行茶具', 'refund_money');
  pass(MINUTE);
  // An item whose money went back is no longer offered for review.
  expect(isToReview()).toBe(false);
});

test('what waits for an answer among the samples gets it after a day', () => {
  const run = asked('林晓');
  const waiting = () => [
    tables.withdrawals.where({ state: 'open' }).all().length,
    tables.exchanges.where({ state: 'nosuccess' }).all().length,
    tables.projects.where({ state: 'nosuccess', type: 'user' }).all().length,
    tables.notes.where({ state: 'audit' }).all().length,
  ];
  // Makes sure the samples have something waiting; without this, the zeros below would prove
  // nothing.
  expect(waiting()).toEqual([2, 2, 1, 1]);
  pass(DAY);
  expect(waiting()).toEqual([0, 0, 0, 0]);
  // The project that was approved also entered the history of contributions, as its newest entry.
  expect(run('essay_con.get_conlog').objects[0]).toMatchObject({
    data: { _type_display: '完成项目“木版年画数字化”' },
  });
  const requests = run('zelorder_refund_web.list', all).objects.map(({ data }) => data.state);
  // Two requests remain in 'doing' even after the day, so an answer does not always end a request.
  expect(requests).toEqual(['done', 'doing', 'doing', 'done', 'done', 'closed', 'done']);
  const invoices = run('zelpiao_item_web.list', all).objects.map(({ data }) => data.state);
  // Sets, so neither the order nor the number of invoices counts, just that none is left in
  // 'apply'.
  expect(new Set(invoices)).toEqual(new Set(['toopen', 'success', 'refuse']));
});

test('an order in parts: cancelled, it takes the unpaid part with it; once a part is paid, it waits for the others', () => {
  const run = asked('林晓');
  const start = balanceOf(run);
  // The uuid of a sample is worked out from its table and its name, so the same name finds the
  // same order in each test.
  const [cancelled, paid] = ['茶壶', '分批充值'].map((name) => sampleUuid('zelorder_order', name));
  const nextPart = (uuid: string) => run('zelsplit_order.submit', { uuid }).order!;
  const cancel = (order_uuid: string) => run('zelorder_user.create_action_user_cancel', { order_uuid });

  // The part is placed before the whole is cancelled, so it is already an order of its own that
  // must follow the whole.
  const unpaid = nextPart(cancelled!);
  cancel(cancelled!);
  expect(() => run('zelorder_user.submit_money_pay', unpaid)).toThrow('订单已取消');
  expect(balanceOf(run)).toBe(start);

  run('zelorder_user.submit_money_pay', nextPart(paid!));
  // The parts come to 100,000 fen, which three does not divide: the first takes the odd fen with
  // 33,334, and the other two are 33,333 each.
  expect(balanceOf(run)).toBe(start - 33334);
  expect(() => cancel(paid!)).toThrow('已支付部分款项，不能取消');
  // Placed but left unpaid, to see whether it runs out within the ten days.
  const second = nextPart(paid!).uuid;
  pass(10 * DAY);
  for (const uuid of [paid!, second]) {
    const { state, pay_end_date } = run('zelorder_user.detail', { uuid }).object!.data;
    // The dates are compared as text, which works because they begin with the year. A date before
    // 1971 stands for no deadline, and both the whole and its part still wait to be paid.
    expect([state, pay_end_date < '1971']).toEqual(['topay', true]);
  }
  // Read again, because other things that fall due within the ten days could change the balance.
  const later = balanceOf(run);
  // The first round asks for a part while `second` is still unpaid. The two rounds must cost
  // 66,666 fen together, so that part is not charged twice.
  for (let part = 2; part <= 3; part++) run('zelorder_user.submit_money_pay', nextPart(paid!));
  // With the last part the recharge is complete, and its 118,800 fen arrive at once: the balance
  // ends 52,134 above `later`.
  expect(balanceOf(run)).toBe(later - 66666 + 118_800);
});

test('what is bought at once does not touch the cart', () => {
  const run = asked('林晓');
  const before = cartOf(run);
  run('zelprod_cart.buy_now', { uuid: product('景泰蓝胸针').uuid, sku: null, quantity: 1 });
  const { uuid } = order(run);
  const { data } = run('zelorder_user.detail', { uuid }).object!;
  expect(data).toMatchObject({ product_name: '景泰蓝胸针', product_quantitys: 1 });
  // Just ids and selection are compared. `toMatchObject` also wants arrays of equal length, so a
  // row that was added or taken away would fail here.
  expect(cartOf(run)).toMatchObject(before.map(({ id, data: { selected } }) => ({ id, data: { selected } })));
});

test('what was due while nobody asked has happened in its time', () => {
  const run = asked('林晓');
  run('zelprod_cart.buy_now', { uuid: product('景泰蓝胸针').uuid, sku: null, quantity: 1 });
  const { uuid } = order(run);
  run('zelorder_user.submit_money_pay', { uuid });
  // Worked out before the clock moves: the goods leave two minutes after the payment.
  const sent = now + 2 * MINUTE;
  // Moved without `pass`, so that the request below has to do the catching up.
  now += 20 * DAY;
  // The newest action comes first. Both times are those at which the events were due, not the day
  // of the request, and the receipt counts seven days from the sending. The two `{}` match any
  // action, but there must be four in all.
  expect(
    run('zelorder_user.detail', { uuid }).object!.data.tomany__zelorder_action__order_uuid,
  ).toMatchObject([
    { created: timeText(sent + 7 * DAY), data: { remark: '自动确认收货' } },
    { created: timeText(sent), data: { remark: '商家已发货' } },
    {},
    {},
  ]);
});

test('an order brings its commission to both distributors above the buyer, unless it is sent back', () => {
  const distributors = [asked('程心'), asked('林晓')];
  // For each distributor: state and sum of the newest commission, and what has reached the wallet.
  // The remark picks the payments for this product out of the other entries.
  const earned = () =>
    distributors.map((run) => {
      const [commission] = run('zelpsp_user.get_order_list', all).objects;
      const entries = run('zelcharge_user.get_walletitem_list', all).objects;
      const paid = entries.filter(({ remark }) => remark === '“景泰蓝胸针”订单分佣');
      return [commission?.data.state, commission?.data.money, paid.map(({ money }) => money)];
    });
  const buyer = asked('江晚');
  // She needs a default address, without which `order` fails.
  buyer('zeladdress_address_web.create', {
    formData: { ...tables.addresses.all()[0]!.data, is_default: true },
  });
  buyer('zelprod_cart.buy_now', { uuid: product('景泰蓝胸针').uuid, sku: null, quantity: 2 });
  const { uuid } = order(buyer);
  // The commission is there as soon as the order is placed, 1,360 fen for each of the two pieces,
  // but it is not paid out.
  expect(earned()).toEqual([
    ['topay', 2720, []],
    ['topay', 2720, []],
  ]);
  // Set directly in the tables, so that her balance covers the order.
  tables.members.of({ id: siteuserId('江晚') }).all()[0]!.data.siteuser_id__toone.pshop_money = 100_000;
  buyer('zelorder_user.submit_money_pay', { uuid });
  for (let day = 0; day < 16; day++) pass(DAY);
  expect(earned()).toEqual([
    ['success', 2720, [2720]],
    ['success', 2720, [2720]],
  ]);

  buyer('zelprod_cart.buy_now', { uuid: product('景泰蓝胸针').uuid, sku: null, quantity: 1 });
  const { uuid: returned } = order(buyer);
  buyer('zelorder_user.submit_money_pay', { uuid: returned });
  // Late enough for the automatic receipt after seven days, but before the commission is paid out.
  pass(9 * DAY);
  const orderitem_uuid = askBack(buyer, returned, '景泰蓝胸针', 'refund');
  pass(9 * DAY);
  // Eighteen days after the order the commission is still unpaid, while the first one had arrived
  // after sixteen: the open request holds it back.
  expect(earned()[0]).toEqual(['success', 1360, [2720]]);
  // The request goes on when the buyer has sent the parcel back, which needs the uuid of the
  // request as well as that of the item.
  buyer('zelorder_refund_web.submit_delivery', {
    refund_uuid: buyer('zelorder_refund_web.detail', { orderitem_uuid }).object!.uuid,
    express_uuid: sampleUuid('zelexp_express', '速达快递'),
    express_no: 'SD1',
    orderitem_uuid,
    remark: '',
    image: 'blank.png',
    images: [],
  });
  pass(9 * DAY);
  // The commission falls to 0, and the wallet still has just the payment for the first order.
  expect(earned()[0]).toEqual(['success', 0, [2720]]);
});

test('a coupon is collected once, also when it was given away, and only until its last day', () => {
  const run = asked('王思远');
  const coupon_activity_uuid = sampleUuid('zelcoupon_activity', '文创季满减券');
  const collect = (name: string) =>
    run('zelcoupon_item_web.get_coupon_item', {
      coupon_activity_uuid,
      coupon_model_uuid: sampleUuid('zelcoupon_model', name),
    });
  // Whether each coupon of the activity can be collected, in the order of the activity: 文创季满减券,
  // then 秋茶尝鲜券.
  const offered = () => {
    const query = { ...all, uuid: coupon_activity_uuid };
    const [activity] = run('zelcoupon_activity_web.get_activity_list', query).objects;
    return activity!.data.coupon_model_uuids__manytomany!.map(({ can_get }) => can_get);
  };
  expect(offered()).toEqual([true, true]);
  collect('秋茶尝鲜券');
  const [coupon] = run('zelcoupon_item_web.list', { ...all, status: 'unused' }).objects;
  run('zelcoupon_item_web.send_to_siteuser', { mobile: '13800000001', coupon_item_uuid: coupon!.uuid });
  // Giving the coupon away does not make room for another: having collected it once is what
  // counts.
  expect(offered()).toEqual([true, false]);
  expect(() => collect('秋茶尝鲜券')).toThrow('您已经领取过了');
  pass(21 * DAY);
  // The first coupon was not collected, so after 21 days it is its last day that rules it out.
  expect(offered()).toEqual([false, false]);
  expect(() => collect('文创季满减券')).toThrow('该优惠券已过期');
  pass(10 * DAY);
  // This coupon was collected before, yet the refusal speaks of the activity: after 31 days its
  // end is checked ahead of that.
  expect(() => collect('秋茶尝鲜券')).toThrow('活动不在进行中');
});

test('an order of ¥ 0.00 is paid when it is placed, and brings no invoice', () => {
  const run = asked('林晓');
  // One piece for ¥ 28, collected in person, so that no freight is left to pay.
  run('zelprod_cart.buy_now', { uuid: product('知识测试题册').uuid, sku: null, quantity: 1 });
  // It costs ¥ 28: the points are worth ¥ 8, the coupon ¥ 20.
  const { uuid, totalPrice } = order(run, {
    use_credit: 800,
    couponitem_uuid: sampleUuid('zelcoupon_item', '生日礼券'),
    shipment_uuid: sampleUuid('zelshipment', '到店自提（杭州良渚）'),
  });
  // No payment was sent, yet the order is already past 'topay'.
  expect([totalPrice, run('zelorder_user.detail', { uuid }).object!.data.state]).toEqual([0, 'tosend']);
  expect(tables.invoices.where({ order_uuid: uuid }).all()).toEqual([]);
});

// In each row: the words for the title, the name of the sample order, and a part of the name of
// its item.
test.each([
  ['a course', '国画课', '国画山水十二讲'],
  ['what was never sent', '方巾', '敦煌藻井真丝方巾'],
])('%s brings no parcel, is paid back without one, and cannot be exchanged', (_, order, name) => {
  const run = asked('林晓');
  const uuid = sampleUuid('zelorder_order', order);
  const parcels = run('zelexp_express_api.get_delivery_list', { filters: { item_uuid: uuid } });
  expect(parcels.objects).toEqual([]);
  // The refused request leaves nothing behind that would stand in the way of the next one for the
  // same item.
  expect(() => askBack(run, uuid, name, 'exchange')).toThrow('没有已寄出的实物，不能换货');
  const orderitem_uuid = askBack(run, uuid, name, 'refund');
  pass(MINUTE);
  // With type 'refund' a parcel is normally to be sent back first, as in the test of the
  // commission; here the request is done without `submit_delivery`.
  expect(run('zelorder_refund_web.detail', { orderitem_uuid }).object!.data.state).toBe('done');
});

test('a deposit comes back to the balance, and takes the firm and its works off the lists until the next', () => {
  const run = asked('绿源科技');
  const { uuid } = run('enterprise_glance.get_siteuser_enterprise').object!;
  const [work] = tables.essays.where({ enterprise_uuid: uuid }).all();
  // The work is approved by hand, so that the deposit alone decides whether it is listed.
  work!.data.state = 'pass';
  const lists = () => {
    const filters = {
      data__name__icontains: null,
      data__essayp_uuid: null,
      data__essay_category_uuid: null,
    };
    const ofFirm = { data__type: 'pdf', data__essayp_uuid: null, data__essay_category: null } as const;
    // Three places where the deposit shows: the list of firms, the list of works, and the works on
    // the page of the firm.
    return [
      run('auto_group_enterprise.list', all).objects.some((firm) => firm.uuid === uuid),
      run('essay_web.list', { filters }).objects.some((one) => one.uuid === work!.uuid),
      run('enterprise_glance.new_essay', { uuid, filters: ofFirm }).objects.length > 0,
    ];
  };
  // The deposit is an order like others: submitting gives its uuid, and the payment takes it from
  // the balance.
  const lodge = () => run('zelorder_user.submit_money_pay', run('deposit_web.submit', { uuid }).object);
  const before = balanceOf(run);
  lodge();
  // The deposit is 500,000 fen, or ¥ 5,000.
  expect([balanceOf(run), lists()]).toEqual([before - 500_000, [true, true, true]]);
  expect(run('zelpiao_item_web.list', all).objects).toEqual([]);
  run('deposit_web.apply_refund');
  pass(MINUTE);
  // The full sum is back, and the firm and its work are gone from all three places.
  expect([balanceOf(run), lists()]).toEqual([before, [false, false, false]]);
  expect(run('zelcharge_user.get_walletitem_list', all).objects[0]).toMatchObject({ money: 500_000 });
  // A second deposit lists the same firm and work again, without a new approval.
  lodge();
  expect(lists()).toEqual([true, true, true]);
});

test('a firm from its application to a work on its page', () => {
  const run = asked('王思远');
  const firm = () => run('enterprise_glance.get_siteuser_enterprise').object;
  // The form has just what these applications need, hence the cast.
  const apply = (type: Certification['type']) =>
    run('store_apply_web.create_or_update_apply', {
      formData: { type, name: '知味书局', image: 'sample/logos/知味.png' } as Certification,
    });
  run('enterprise_glance.get_create_store');
  apply('apply');
  // One application at a time: while the first is being looked at, another is refused, whatever
  // its type.
  expect(() => apply('user')).toThrow('您的企业认证正在审核');
  // Applying does not make a firm yet; that happens with the approval a minute later.
  expect(firm()).toBeUndefined();
  pass(MINUTE);
  const { uuid } = firm()!;
  // The approval does not open the way to the other type: a firm stays with the certification for
  // firms.
  expect(() => apply('user')).toThrow('企业请提交企业认证');
  const listed = run('auto_group_enterprise.list', all).objects.find((one) => one.uuid === uuid);
  // A new firm is listed before it has paid a deposit, while one that took its deposit back is
  // not.
  expect(listed!.data).toMatchObject({ name: '知味书局', is_deposit: false });

  const product_uuid = sampleUuid('essay_product_category', '文化创意');
  const category_uuid = sampleUuid('essay_category', '工艺标准');
  run('essay_web.submit', {
    formData: {
      name: '茶席图谱',
      type: 'video',
      essayp_uuid_uuid: product_uuid,
      essay_category_uuid: category_uuid,
      images: [{ key: 'sample/works/茶席.png' }],
      video: [],
      list: [{ name: '沈墨', proportion: 0 }],
    } as unknown as EssayForm,
  });
  pass(MINUTE);
  // Someone without an account looks at the work, so it has to be public and not just visible to
  // its owner.
  const visitor = asked(null);
  const { objects } = visitor('enterprise_glance.new_essay', {
    uuid,
    filters: { data__type: 'pdf', data__essayp_uuid: product_uuid, data__essay_category: category_uuid },
  });
  expect(objects).toHaveLength(1);
  // The form is turned into other fields: `images` becomes `image_list`, and the name in `list`
  // becomes the uuid of the member called so.
  expect(visitor('essay_web.detail', { uuid: objects[0]!.uuid }).object!.data).toMatchObject({
    name: '茶席图谱',
    image_list: [{ key: 'sample/works/茶席.png' }],
    member_uuids: [sampleUuid('member', '沈墨')],
  });
});
