/*
 * Walks through the product page as a member would, by tapping visible texts, and then checks what
 * the server was sent. Most cases open a product through the search results. Replies can be
 * prepared in advance to fail, get lost, wait or come late, which is how the order of cart counts
 * and purchases is tested. Since a prepared reply goes to a coming request, it has to be set up
 * after earlier requests of that name have gone out.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { WeChat } from '@/platform/wechat';
import { gone, goTo, openPage, see, tap } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

/** Whose cart is empty. */
const NEWCOMER = '13800000002';

/**
 * A null mobile opens the page as a visitor who is not signed in.
 */
async function openProduct(name: string, mobile?: string | null) {
  await openPage(`zelprod_searchresult?query=${name}`, mobile);
  // The dot asks for at least one more character, so 景泰蓝 finds the product 景泰蓝胸针 but not a text
  // that consists of the query alone.
  await tap(new RegExp(`${name}.`));
  await see('技能值要求');
}

const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);

test('a product that was searched for goes to the cart once its options are chosen', async () => {
  await openPage('zelprod_searchresult', NEWCOMER);
  await see('13');
  await tap('书法等级测试冲刺营（线上，含三次老师批改）');
  await tap('加入购物车');
  await tap('确定');
  await see('请先选择可用的规格!');
  // The alert and the sheet below it both have a button 确定; -1 takes the last one, which is the
  // alert's.
  await tap('确定', -1);
  await tap('行书');
  await tap('4-6级');
  await see('¥ 328.00');
  await tap('确定');
  await see('已加入购物车');
  await gone('购买数量');
  // The badge of the cart.
  await see('1');
  expect(await sentTo('zelprod_cart.add')).toMatchObject([{ sku: { key: '行书_4-6级' }, quantity: 1 }]);
});

test('the server refuses more than there is, the sheet refuses nothing; the choice stays', async () => {
  await openProduct('景泰蓝', NEWCOMER);
  await tap('立即购买');
  // Starts at 1, so three taps make 4. The sheet allows up to 1000 and leaves the stock to the
  // server.
  for (let taps = 0; taps < 3; taps += 1) await tap('增加');
  await tap('确定');
  await see('错误库存不足');
  await tap('确定', -1);
  // Becomes NaN when converted and is refused before any request, which is why the list at the end
  // is 4, 2, 2 without a fourth entry.
  fireEvent.changeText(screen.getByDisplayValue('4'), '-');
  await tap('确定');
  await see('数量不能为空');
  await tap('确定', -1);
  fireEvent.changeText(screen.getByDisplayValue('-'), '2');
  await nextReply({ of: 'zelprod_cart.buy_now', result: { status: 'error', message: '商品已下架' } });
  await tap('确定');
  await see('错误商品已下架');
  await tap('确定', -1);
  await tap('确定');
  // The checkout has opened with the product.
  await see('合计：');
  const quantities = (await sentTo('zelprod_cart.buy_now')) as { quantity: number }[];
  expect(quantities.map(({ quantity }) => quantity)).toEqual([4, 2, 2]);
});

test('the option that was looked at last is the chosen one', async () => {
  await openProduct('天青釉');
  await tap('加入购物车');
  await tap('月白');
  await tap('查看图片');
  await see('釉色:月白 容量:150ml');
  // Closing the pictures brings the sheet back with the option in sight chosen, hence its price of
  // 168 below.
  await tap('关闭', -1);
  await gone('釉色:月白 容量:150ml');
  await see('¥ 168.00');
});

test('a favourite is marked and unmarked; a visitor signs in first', async () => {
  await openProduct('景泰蓝');
  await tap('收藏');
  await see('收藏成功');
  await tap('已收藏');
  await see('收藏');
  expect(await sentTo('zelstar_star_web.submit')).toMatchObject([
    { name: '收藏产品[景泰蓝胸针]', target_state: true },
    { name: '取消收藏产品[景泰蓝胸针]', target_state: false },
  ]);
  // The same tap now leads to the login page instead of sending a favourite.
  await openProduct('景泰蓝', null);
  await tap('收藏');
  await see('密码登录');
});

test('the first reviews show with their photos', async () => {
  await openProduct('天青釉');
  await tap('评价');
  await see('用户评价(17)');
  await tap('查看图片', 1);
  await see('2 / 3');
});

test('a shared product opens in the mini-program, under the slug that the server knows once it tells', async () => {
  const share = jest.spyOn(WeChat, 'shareMiniProgram').mockResolvedValue({ errCode: 0 });
  await openProduct('景泰蓝');
  const configs = 'pagetemplate_web/get_pagetemplate_configs';
  await nextReply({ of: configs, reply: { status: 'error' } });
  await nextReply({ of: configs, reply: { object: { 'pagetemplate.slug': 'other' } } });
  // The first share meets the error and falls back to the built-in slug, the second gets "other".
  // No reply is prepared for the third, so "other" there shows that the slug was remembered.
  for (let times = 0; times < 3; times += 1) {
    await tap('分享');
    await tap('确定');
  }
  const apps = share.mock.calls.map(([{ path }]) => /path=(.*)-zelprod_detail&uuid=/.exec(path)?.[1]);
  expect(apps).toEqual(['app_kelvora', 'app_other', 'app_other']);
});

test('without a product the page is empty and asks for nothing', async () => {
  await openPage('zelprod_detail');
  await see('暂无内容');
  // The empty page alone would not prove this; the list of requests does.
  expect(await requestsFor('zelprod_product_web.detail')).toEqual([]);
});

test('a choice that got no answer stays, and the next tap sends it again', async () => {
  await openProduct('景泰蓝', NEWCOMER);
  await tap('加入购物车');
  await tap('增加');
  await nextReply({ of: 'zelprod_cart.add', drop: true });
  await tap('确定');
  await see('网络异常，请稍后重试');
  await tap('确定');
  await see('已加入购物车');
  // The second 2 proves that the sheet stayed open with its quantity: closing it would have set 1
  // again.
  expect(await sentTo('zelprod_cart.add')).toMatchObject([{ quantity: 2 }, { quantity: 2 }]);
});

test('the next choice waits for no count of the cart, which is read again after a lost reply', async () => {
  const COUNT = 'zelprod_cart.get_cart_data';
  await openProduct('景泰蓝', NEWCOMER);
  // The count made on opening must be out first, or it would be the one that is held.
  await waitFor(async () => expect(await sentTo(COUNT)).toHaveLength(1));
  await nextReply({ of: COUNT, every: 1, held: true });
  await tap('加入购物车');
  await tap('确定');
  await see('已加入购物车');
  await gone('购买数量');
  // Unlike the full drop in the case before, just the answer is lost, so the product may be in the
  // cart and the count has to be read again.
  await nextReply({ of: 'zelprod_cart.add', drop: 'reply' });
  await tap('加入购物车');
  await tap('确定');
  await see('网络异常，请稍后重试');
  // One count on opening, one after the first add, which is still held, and one after the lost
  // reply.
  await waitFor(async () => expect(await sentTo(COUNT)).toHaveLength(3));
});

test('a purchase waits for each count of the cart, which would end it, unless the member leaves', async () => {
  const buy = async () => {
    await tap('立即购买');
    await tap('确定');
    // Time enough for a purchase that did not wait to show up among the requests.
    await wait(100);
    expect(await sentTo('zelprod_cart.buy_now')).toEqual([]);
  };
  await openProduct('景泰蓝', NEWCOMER);
  await nextReply({ of: 'zelprod_cart.get_cart_data', held: true });
  await tap('加入购物车');
  await tap('确定');
  await see('已加入购物车');
  await gone('购买数量');
  await buy();
  // Leaves the first purchase waiting. The product opened next must wait for the same held count,
  // although its page is a new one.
  goTo('zelprod_searchresult?query=景泰蓝');
  await tap(/景泰蓝./);
  await buy();
  await repliesAsUsual();
  await see('合计：');
  // Two purchases were confirmed and one is sent: when the counts end, the first finds its page
  // out of focus and stops.
  expect(await sentTo('zelprod_cart.buy_now')).toHaveLength(1);
});

test('the checkout opens for nobody who has gone on to another page', async () => {
  await openProduct('景泰蓝', NEWCOMER);
  await tap('立即购买');
  const timesCounted = (times: number) =>
    waitFor(async () => expect(await sentTo('zelprod_cart.get_cart_data')).toHaveLength(times));
  // With the opening count finished, the purchase below is sent without waiting for it.
  await timesCounted(1);
  // Leaves time to go to another page between the request and its answer.
  await nextReply({ of: 'zelprod_cart.buy_now', delay: 300 });
  await tap('确定');
  await waitFor(async () => expect(await sentTo('zelprod_cart.buy_now')).toHaveLength(1));
  goTo('zelstore_list');
  // Once the answer has come, the page below counts the cart anew.
  await timesCounted(2);
  await see('听雨茶馆');
  // The purchase itself went through, but since the page was no longer in focus the cart was
  // counted instead of opening the checkout.
  expect(await sentTo('zelprod_order.get_checkout_data')).toEqual([]);
});
