/*
 * Plays a buyer against the development server, from cart through checkout and order to payment.
 * The helpers chain the calls in the order the app needs: goods are taken first, choices are
 * looked up by name, the checkout gives the total, and the order is submitted with it. Each test
 * starts from fresh samples, so stocks, balances and coupon counts can be given as plain numbers.
 * Sums are in fen.
 */
import { sampleUuid } from '@/dev-server/record-store';
import type { CheckoutChoices } from '@/records/cart';
import type { ChargeReply } from '@/records/payment';
import { ZovurVuqProxy } from '@/runtime/page-proxy';
import { freshStart, nextReply, signIn } from '@/testing/stand-in';

const page = new ZovurVuqProxy({ type: '0', master_dataset_id: 1, meta: { papp_slug: 'kelvora' } });
const run: typeof page.app.run = (...call) => page.app.run(...call);

const BUYER = '13800000001';
/**
 * The samples hold three of these, which the tests on stock count on.
 */
const BROOCH = '景泰蓝胸针';

// The fresh start has to come before the sign-in, and undoes whatever the test before has bought,
// paid or spent.
beforeEach(async () => {
  await freshStart();
  await signIn(BUYER);
});

/**
 * Takes the first match for a part of the name, so the part must be distinct enough. Each call
 * asks the server again, which lets tests read the current stock.
 */
async function product(name: string) {
  const filters = { data__name__icontains: name };
  const { objects } = await run('zelprod_product_web.list', { limit: 1, offset: 0, filters });
  return objects[0]!;
}

/**
 * Hands back the reply as it is, so a test can also expect a refusal.
 */
const buyNow = async (name: string, quantity: number) =>
  run('zelprod_cart.buy_now', { uuid: (await product(name)).uuid, sku: null, quantity });

/**
 * With no shipment chosen there is no freight, so the total is that of the goods alone.
 */
const nothing: CheckoutChoices = {
  use_credit: 0,
  shipment_uuid: null,
  couponitem_uuid: null,
  addressbook_uuid: null,
};

/** What a buyer could choose, by a part of its name. */
async function choose({ shipment = '普通快递', coupon = '', adcode = '330110', use_credit = 0 }) {
  // The defaults stand for an ordinary order: plain express to a near address, with neither coupon
  // nor points.
  const all = { limit: 0, offset: 0 };
  const [ways, coupons, addresses] = await Promise.all([
    run('zelshipment_shipment_web.list', all),
    run('zelcoupon_item_web.checkout_coupon_item_list', { item_type: 'zelprod' }),
    run('zeladdress_address_web.list', all),
  ]);
  // A shipment, coupon or address that is not found throws here, so a misspelt name cannot pass
  // for a choice left out. Only an empty coupon name gives null.
  return {
    use_credit,
    shipment_uuid: ways.objects.find(({ data }) => data.name === shipment)!.uuid,
    couponitem_uuid:
      (coupon && coupons.objects.find(({ data }) => data.summary.includes(coupon))!.uuid) || null,
    addressbook_uuid: addresses.objects.find(({ data }) => data.adcode === adcode)!.uuid,
  };
}

const submit = (choices: CheckoutChoices, totalPrice: number) =>
  run('zelprod_order.submit', {
    ...choices,
    totalPrice,
    message: null,
    formData: {},
    is_delivery_datetime: false,
    delivery_start_datetime: '',
    delivery_end_datetime: '',
  });

/**
 * Goes the whole way to an order that still waits for payment, and gives its uuid. The total must
 * come from the checkout made with the same choices that are submitted.
 */
async function order(name: string, quantity: number) {
  await buyNow(name, quantity);
  const choices = await choose({});
  const { cartData } = await run('zelprod_order.get_checkout_data', choices);
  return (await submit(choices, cartData!.totalPrice)).order!.uuid;
}

const stateOf = async (uuid: string) => (await run('zelorder_user.detail', { uuid })).object!.data.state;
const account = async () => (await run('zeluser_member_web.get_create_member')).object!.data;

/** Tells the server of a payment, as the payment service does. */
const tell = (reference: string) =>
  fetch(`${process.env.EXPO_PUBLIC_ROOT_URL}/_dev/pay`, {
    method: 'POST',
    body: JSON.stringify({ reference }),
  });

// Losing a reply leaves the app unsure whether its request was carried out. Both halves send the
// same request again and expect an error, with the effect having taken place just once.
test('a cart becomes one order, which is paid once, even when replies get lost', async () => {
  await buyNow(BROOCH, 2);
  const choices = await choose({});
  const { totalPrice } = (await run('zelprod_order.get_checkout_data', choices)).cartData!;
  await nextReply({ of: 'zelprod_order.submit', drop: 'reply' });
  await expect(submit(choices, totalPrice)).rejects.toThrow();
  expect(await submit(choices, totalPrice)).toMatchObject({ status: 'error' });
  // Three less two: the second submit took nothing more from the stock.
  expect((await product(BROOCH)).data.stock).toBe(1);

  const { objects } = await run('zelorder_user.list', { limit: 1, offset: 0 });
  const { uuid, data } = objects[0]!;
  expect(data).toMatchObject({ product_name: BROOCH, state: 'topay', price: totalPrice });
  const { pshop_money } = (await account()).siteuser_id__toone!;
  await nextReply({ of: 'zelorder_user.submit_money_pay', drop: 'reply' });
  await expect(run('zelorder_user.submit_money_pay', { uuid })).rejects.toThrow();
  expect(await run('zelorder_user.submit_money_pay', { uuid })).toMatchObject({ status: 'error' });
  // The balance is lower by one payment, not two.
  expect((await account()).siteuser_id__toone!.pshop_money).toBe(pshop_money - totalPrice);
  expect(await stateOf(uuid)).toBe('tosend');
});

// Bookmarks cost 3900 each. One pays 800 for freight; three make 11700 and go free, but a far
// region still adds 1200. The coupon of 3000 applies to six, 23400, and not to three. Each point
// is worth one fen, so 500 points leave 11200, while 1200 points are cut to 1000 and leave 10700.
// The booklets show that freight looks at the goods after the coupon: 7980 is too little for free
// delivery, so 800 is added.
test.each([
  ['the goods alone, before anything is chosen', '书签', 1, null, 3900],
  ['freight', '书签', 1, {}, 3900 + 800],
  ['free freight', '书签', 3, {}, 11700],
  ['freight to a far region', '书签', 3, { adcode: '650102' }, 11700 + 1200],
  ['an amount off', '书签', 6, { coupon: '满减' }, 23400 - 3000],
  ['a coupon for larger orders', '书签', 3, { coupon: '满减' }, 11700],
  ['a coupon for other goods', '古琴减字谱', 1, { coupon: '图书礼券' }, 14900],
  ['a rate, rounded to a fen', '题册', 3, { coupon: '九五折' }, 7980 + 800],
  ['points', '书签', 3, { use_credit: 500 }, 11200],
  ['no more points than one order takes', '书签', 3, { use_credit: 1200 }, 10700],
  ['the discount of a store', '中国传统色', 1, { shipment: '到店自提（杭州良渚）' }, 8820],
  ['the best step of a promotion', '天目茶盏', 2, {}, 53600 - 4000],
])('a total follows %s', async (_, name, quantity, choices, total) => {
  await buyNow(name, quantity);
  // Null means the state before any choice, which differs from `{}`: that one takes the defaults
  // of `choose`, freight included.
  const { cartData } = await run(
    'zelprod_order.get_checkout_data',
    choices ? await choose(choices) : nothing,
  );
  expect(cartData!.totalPrice).toBe(total);
});

// Unlike the 1200 points above, which are cut to what an order takes, these amounts are refused.
// The type in the reply tells which of the choices was at fault.
test.each([
  [{ use_credit: 50 }, 'credit_error'],
  [{ use_credit: 5000 }, 'credit_error'],
  [{ addressbook_uuid: 'deleted' }, 'shipment_error'],
])('the checkout names the choice that it refuses: %j', async (choice, type) => {
  const reply = await run('zelprod_order.get_checkout_data', { ...nothing, ...choice });
  expect(reply).toMatchObject({ status: 'error', message_data: { type } });
});

test('a cancelled order gives back goods, coupon and points', async () => {
  const { credit } = await account();
  await buyNow('团扇', 2);
  const choices = await choose({ coupon: '满减', use_credit: 300 });
  const { cartData } = await run('zelprod_order.get_checkout_data', choices);
  // Read after the goods are in the cart but before the submit, so the drop of two seen below is
  // due to the order itself.
  const { stock } = (await product('团扇')).data;
  const { uuid } = (await submit(choices, cartData!.totalPrice)).order!;

  // Asks the server anew at each call: stock, number of usable coupons, points.
  const held = async () => [
    (await product('团扇')).data.stock,
    (await run('zelcoupon_item_web.checkout_coupon_item_list', { item_type: 'zelprod' })).objects.length,
    (await account()).credit,
  ];
  expect(await held()).toEqual([stock - 2, 10, credit - 300]);
  await run('zelorder_user.create_action_user_cancel', { order_uuid: uuid });
  // Everything is back at its old value, the eleventh coupon included.
  expect(await held()).toEqual([stock, 11, credit]);
  expect(await run('zelorder_user.submit_codpay', { uuid })).toMatchObject({ status: 'error' });
});

// Stock is checked at three moments: when goods are taken, when more are added to them, and at the
// checkout, since others may have bought in the meantime.
test('nobody buys more than there is', async () => {
  const refused = { status: 'error', message: '库存不足' };
  expect(await buyNow(BROOCH, 4)).toEqual(refused);
  expect(await buyNow(BROOCH, 3)).toEqual({ status: 'success' });
  const { uuid } = await product(BROOCH);
  // The three already taken count too, so even one more is too many.
  expect(await run('zelprod_cart.add', { uuid, sku: null, quantity: 1 })).toEqual(refused);

  // Another member is quicker.
  const { object: address } = await run('zeladdress_address_web.get_default');
  // `order` looks for an address with the adcode 330110 and throws without one, so the second
  // member first gets a copy of the buyer's.
  await signIn('13800000002');
  await run('zeladdress_address_web.create', { formData: address!.data });
  await order(BROOCH, 1);

  // Two are left for a cart that holds three. The refusal now names the product, as a cart may
  // hold several.
  await signIn(BUYER);
  const checkout = await run('zelprod_order.get_checkout_data', nothing);
  expect(checkout).toEqual({ status: 'error', message: `“${BROOCH}”库存不足` });
});

test('a recharge raises the balance once it is paid, and is done with that', async () => {
  const { objects } = await run('zelcharge_product_web.list', { limit: 100, offset: 0 });
  const { pshop_money } = (await account()).siteuser_id__toone!;
  // This offer costs 10000 and credits 11000, so the price and the gain must not be mixed up
  // below.
  const charge_product_uuid = objects.find(({ data }) => data.price === 10000)!.uuid;
  const { order } = await run('zelcharge_user.submit_charge', { charge_product_uuid });
  expect(await run('zelorder_user.submit_codpay', order!)).toMatchObject({ status: 'error' });
  const { object } = await run('zelorder_order.get_payment_data', order!);
  await tell(`wx${object!.data.order_id}`);
  // The news of a payment does not take effect at once; the balance rises only within the wait
  // that follows.
  expect((await account()).siteuser_id__toone!.pshop_money).toBe(pshop_money);
  await new Promise((resolve) => setTimeout(resolve, 3100));
  expect((await account()).siteuser_id__toone!.pshop_money).toBe(pshop_money + 11000);
  expect(await stateOf(order!.uuid)).toBe('success');
});

// The charge and the order are two things: the charge counts as paid as soon as the news comes,
// the order only some seconds later.
test('the payment service tells of a payment some seconds later', async () => {
  const uuid = await order('香囊', 1);
  const { object } = await run('zelorder_order.get_payment_data', { uuid });
  const { order_id, price } = object!.data;
  const charge = async () =>
    (await page.fetch<ChargeReply>('get/zovur/get_zovur_charge_data', { charge_id: order_id, order_id })).data
      .object!;

  // Choosing Alipay changes what the next charge offers: an address to open, where WeChat gives
  // parameters with a prepay id.
  const asked = { order_id, channel: 'ALIPAY_APP', return_url: '/', paymethod_code: 'ALIPAY' };
  await run('zelorder_payment.update_return_url', asked);
  expect(await charge()).toHaveProperty('app_pay_url');

  // The buyer has come back, and takes WeChat now.
  await run('zelorder_order.get_payment_data', { uuid });
  const { charge: due, app_pay_params } = await charge();
  expect(due).toMatchObject({ amount: price, paid: false });
  expect((await tell(app_pay_params!.prepayid)).ok).toBe(true);
  // The same news a second time is turned down.
  expect((await tell(app_pay_params!.prepayid)).ok).toBe(false);
  expect((await charge()).charge.paid).toBe(true);
  expect(await stateOf(uuid)).toBe('topay');
  await new Promise((resolve) => setTimeout(resolve, 3100));
  expect(await stateOf(uuid)).toBe('tosend');
});

// Each part is an order of its own, paid from the balance, while the whole stays unpaid until the
// third. Once a part is paid, the whole can no longer be cancelled.
test('an order that is paid in parts is paid with the last of them', async () => {
  const uuid = sampleUuid('zelorder_order', '茶壶');
  const payment = async (of: string) => (await run('zelsplit_order.get_payment_data', { uuid: of })).object!;
  const { order, next } = await payment(uuid);
  const { price } = order.data;
  let part = '';
  for (let count = 1; count <= 3; count++) {
    part = (await run('zelsplit_order.submit', { uuid })).order!.uuid;
    // Whoever asks again gets the same part.
    expect((await run('zelsplit_order.submit', { uuid })).order!.uuid).toBe(part);
    expect(await stateOf(uuid)).toBe('topay');
    expect(await run('zelorder_user.submit_money_pay', { uuid: part })).toMatchObject({ status: 'success' });
    // The last part may be smaller. With a price of 1000 and parts of 400, the paid sums would be
    // 400, 800 and 1000.
    const paid = Math.min(price, next * count);
    expect(await payment(part)).toMatchObject({ paid, due: price - paid });
    expect(await run('zelorder_user.create_action_user_cancel', { order_uuid: uuid })).toMatchObject({
      status: 'error',
    });
  }
  // A part has nothing to send and is done when paid; the whole moves on to delivery.
  expect([await stateOf(part), await stateOf(uuid)]).toEqual(['success', 'tosend']);
  expect(await run('zelsplit_order.submit', { uuid })).toMatchObject({ status: 'error' });
});
