/*
 * Tests the pages that the app shows in iframes, together with the app around them. Locators of
 * the phone do not look into a frame, so web() is used for what lies inside it, and phone.tap and
 * phone.see for dialogs, the login and the app's own screens. Forced replies are set just before
 * the step whose request they are meant for. Where two are set for one operation, they answer its
 * requests in turn.
 */
import { sampleUuid } from '@/dev-server/record-store';
import { takePhone } from '@/journeys/phone';
import { LONGEST_WAIT } from '@/platform/longest-wait';

const phone = takePhone();
/** The web page on top. */
const web = () => phone.page.locator('iframe').last().contentFrame();

it('opens a work from the list, and leads back', async () => {
  await phone.open();
  await phone.tap('同意并继续');
  await phone.tap('知识');
  await phone.tap('陈静');
  await web().getByRole('heading', { name: '荷塘清趣' }).waitFor();
  await web().getByText('和其他2人').waitFor();
  await phone.screenshot('work');

  // A visitor who likes a work signs in first, and finds the work as a member sees it.
  await web().getByLabel('点赞').tap();
  // The agreement opens above the login page, and the way back must lead to the login and not out
  // of it.
  await phone.tap('《用户协议》');
  await phone.see('注册账号，即表示您已阅读并同意本协议。');
  await phone.page.getByLabel('返回').last().tap();
  await phone.signIn();
  // The heart follows the reply to the tap, whatever becomes of the load after it.
  await web().getByRole('button', { name: '点赞', pressed: true }).waitFor();
  // The like itself is answered; what gets lost is the reading of the work after it. The heart
  // must go out all the same, with no message about the network.
  await phone.forceReply({ of: 'essay_web.detail', drop: true });
  await web().getByRole('button', { name: '点赞' }).tap();
  await web().getByRole('button', { name: '点赞', pressed: false }).waitFor();
  await phone.page.waitForTimeout(300);
  expect(await phone.page.getByText('网络异常').count()).toBe(0);

  // Each button must lead to its own address, and going back must bring the work into view again
  // for the next one.
  for (const [link, page] of [
    ['全部图片', /preview\?uuid=/],
    ['内容与附件下载', /download\?uuid=/],
    ['联系作者', /mobile\?mobile=13800000008$/],
  ] as const) {
    await web().getByRole('button', { name: link }).tap();
    await phone.page.waitForURL(page);
    await phone.page.goBack();
  }
  await phone.page.getByLabel('返回').last().tap();
  await phone.see('个人原创');

  await phone.open(`/app_kelvora-originaldetail?uuid=${sampleUuid('essay', '寒梅映雪')}`);
  await web().getByText('寒梅映雪.mp4').tap();
  await phone.page.locator('video').waitFor();
});

it('changes the cart and fills in an address', async () => {
  await phone.open('/app_kelvora-cart');
  await phone.tap('同意并继续');
  await web().getByText('您尚未登录，点击前往登录').tap();
  await phone.signIn();

  const total = web().locator('footer b');
  const more = web().getByLabel('增加').first();
  // Half a second of delay lets the second tap fall while the first change is still on its way.
  await phone.forceReply({ of: 'cart.update_quantity', delay: 500 });
  await Promise.all([more.tap(), more.tap()]);
  await total.getByText('¥ 1336.20').waitFor();
  await web().getByLabel('删除').first().tap();
  await phone.tap('确定');
  await web().getByText('天青釉').waitFor({ state: 'detached' });
  await phone.screenshot('old-cart');

  // Rows that could not be read again keep their total.
  const sum = await total.innerText();
  const tick = web().getByLabel('选择').first();
  // The changed selection reaches the server, but the cart cannot be read after it.
  await phone.forceReply({ of: 'cart.get_cart_data', http_status: 502, text: '<html>' });
  await tick.tap();
  await phone.see('网络异常，请稍后重试');
  expect([await tick.isChecked(), await total.innerText()]).toEqual([true, sum]);

  // After a change that was not saved, the checkout opens at the next tap only.
  await phone.forceReply({ of: 'cart.update_selected', delay: 1500, result: { status: 'error' } });
  await tick.tap();
  await web().getByText('去结算').tap();
  await phone.tap('确定');
  await web().getByText('去结算').tap();
  await phone.see('提交订单');

  await phone.open('/app_kelvora-addressbookedit');
  await web().getByPlaceholder('粘贴整段地址').fill('王阿姨 13900001111 浙江省杭州市西湖区文三路1号');
  // Nobody taps this button: the form must choose it from the pasted text alone.
  await web().getByRole('button', { name: '女士', pressed: true }).waitFor();
  await phone.screenshot('old-address');
  await web().getByText('保存').tap();
  await phone.see('保存成功');
  const [saved] = (await phone.requests()).filter(({ operation }) => operation === 'addressbook_web.create');
  // One pasted line must come apart into name, number, region and the rest of the address, with
  // the region's three parts joined by spaces and its code added.
  expect(saved!.kwargs.kwargs).toMatchObject({
    name: '王阿姨',
    mobile: '13900001111',
    sex: 'female',
    adcode: '330106',
    address: '浙江省 杭州市 西湖区',
    detail: '文三路1号',
    lang: 'cn',
  });

  // A tag of the member's own can be changed too.
  const object = { id: 1, data: { ...(saved!.kwargs.kwargs as object), tag: '民宿' } };
  const stored = { of: 'addressbook_web.get', reply: { result: { object } } };
  // The first reading is answered after two seconds, the second at once. Coming back to the app
  // causes the second, so the older reply arrives last, when the tag has already been changed.
  await phone.forceReply({ ...stored, delay: 2000 });
  await phone.forceReply(stored);
  await phone.open('/app_kelvora-addressbookedit?addressbook_uuid=1');
  await web().locator('.loading').waitFor();
  await phone.lookAway();
  const tag = web().getByPlaceholder('自定义');
  await tag.waitFor();
  expect(await tag.inputValue()).toBe('民宿');
  await tag.fill('老家');
  // Nothing that comes late, or is read anew, writes over it.
  await phone.page.waitForTimeout(2000);
  await phone.lookAway();
  await web().getByText('保存').tap();
  // The record existed in the forced replies only, so the server refuses the update. What counts
  // is the request, which must carry the new tag.
  await phone.see('记录不存在');
  const changed = (await phone.requests()).find(({ operation }) => operation === 'addressbook_web.update');
  expect(changed!.kwargs.kwargs).toMatchObject({ tag: '老家' });
});

it('lists the works that a member has seen, page by page, and leads on from a promotion', async () => {
  await phone.open('/app_kelvora-originglance');
  await phone.tap('同意并继续');
  await web().getByText('您尚未登录，点击前往登录').tap();
  await phone.signIn();
  const works = web().locator('.work');
  // Counted from zero, this is the sixteenth work; scrolling to it makes the page ask for what
  // follows until the end is reached.
  await works.nth(15).scrollIntoViewIfNeeded();
  await web().getByText('已经到底了').waitFor();
  // The title is kept to recognise the work later, since opening it changes its place in the list.
  const title = await works.last().locator('b:visible').innerText();
  await works.last().tap();
  await web().getByRole('heading', { name: title }).waitFor();
  await phone.page.getByLabel('返回').last().tap();
  // What was seen last now stands first.
  await works.first().getByText(title).waitFor();

  await phone.open('/app_kelvora-cart');
  await web().getByText('青白瓷坊满300元立减40元').tap();
  await web().getByText('紫砂西施壶').tap();
  await phone.see('立即购买');
});

it('opens on phones whose web view is older than the app', async () => {
  await phone.page.addInitScript(() => {
    // The script runs in every frame. The app's own window is its own parent and keeps all its
    // functions; the pages inside it lose them.
    if (window === parent) return;
    const { prototype } = Element;
    for (const name of ['append', 'replaceChildren', 'replaceWith', 'ariaPressed'])
      Reflect.deleteProperty(prototype, name);
    for (const name of ['at', 'flatMap']) Reflect.deleteProperty(Array.prototype, name);
    for (const name of ['entries', 'values', 'fromEntries', 'hasOwn', 'getOwnPropertyDescriptors'])
      Reflect.deleteProperty(Object, name);
  });
  await phone.open('/app_kelvora-cart');
  await phone.tap('同意并继续');
  await web().getByText('您尚未登录，点击前往登录').tap();
  await phone.signIn();
  await web().getByText('去结算').waitFor();
  await phone.open('/app_kelvora-addressbookedit');
  await web().getByText('先生').tap();
  // With ariaPressed gone from the prototype, setting that property would no longer set the
  // attribute, and the role would not count as pressed.
  await web().getByRole('button', { name: '先生', pressed: true }).waitFor();
});

it('pays an order in parts', async () => {
  await phone.open(`/app_kelvora-ordersplit?order_uuid=${sampleUuid('zelorder_order', '茶壶')}`);
  await phone.tap('同意并继续');
  await web().getByText('您尚未登录，点击前往登录').tap();
  await phone.signIn();
  await web().getByText('去支付').tap();
  await phone.tap('立即支付');
  await phone.tap('确认支付');
  await phone.tap('确定');
  await phone.see('已完成');
  await phone.tap('查看订单');
  await web().getByText('第1期').waitFor();
  await web().getByText('已付款').waitFor();
  await phone.screenshot('paid-in-parts');

  // Who goes back at once is there before the payment.
  await web().getByText('去支付').tap();
  await phone.tap('立即支付');
  await phone.tap('确认支付');
  await phone.tap('确定');
  // No wait comes before this step, so the order is shown while the payment is still being
  // confirmed. It must then offer the next part without a tap.
  await phone.page.goBack();
  await web().getByText('确认中').waitFor();
  await web().getByText('去支付').waitFor();
});

it('says so when the server stays silent or declines, and tries again on a tap', async () => {
  // Installed before the app opens, so that the time limit of the request runs on this clock.
  await phone.page.clock.install();
  await phone.forceReply({ of: 'essay_web.detail', held: true });
  // The empty list of pictures is why the gallery must have none at the end.
  const data = { name: '无名之作', urllist: [] };
  await phone.open('/app_kelvora-originaldetail?uuid=1');
  await phone.tap('同意并继续');
  await web().locator('.loading').waitFor();
  // The jump uses the app's own limit, so the test follows when that changes.
  await phone.page.clock.fastForward(LONGEST_WAIT);
  // The first new attempt is declined with a message of the server, the second gets the record. A
  // tap on the message shown starts each of them.
  await phone.forceReply({ of: 'essay_web.detail', result: { status: 'error', message: '作品审核中' } });
  await phone.forceReply({ of: 'essay_web.detail', reply: { result: { object: { id: 1, data } } } });
  await web().getByText('加载失败，点击重试').tap();
  await web().getByText('作品审核中').tap();
  // A record without its related ones still shows the rest.
  await web().getByText('无名之作').waitFor();
  await web().getByLabel('点赞').waitFor();
  expect(await web().locator('.gallery img').count()).toBe(0);
});
