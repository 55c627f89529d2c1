/*
 * Walks through the invoice pages: editing and deleting saved titles, applying for one invoice or
 * for several orders at once, and opening an issued one. Much of it is about what has to survive:
 * typed text and ticked rows through a later show, and chosen rows through a lost reply. The
 * recorded requests show what was really sent, or that nothing was.
 */
import { act, waitFor } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';

import { heldRows } from '@/blocks/shared/page/handover';
import { FILE_BASE_URL } from '@/config/build';
import { sampleUuid } from '@/dev-server/record-store';
import { reloadTopPage } from '@/frame/page-life';
import { beside, gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

// No browser opens in a test; the mock records the address for the download check and resolves, so
// that awaiting it goes on.
jest.mock('expo-web-browser', () => ({ openBrowserAsync: jest.fn().mockResolvedValue({}) }));

const NO_ANSWER = '网络异常，请稍后重试';

test('an edited invoice title shows on the way back, in the list and in the checkout', async () => {
  await openPage('zelprod_cart');
  await tap('去结算');
  await tap('选择发票');
  await tap('编辑', '杭州青禾文化创意有限公司');
  await type('填写纳税人识别号', '91330106NEWCODE000');
  await tap('保存发票');
  await see('保存成功');
  await tap('返回', -1);
  // The new code is already in the list here, and tapping it chooses the title for the checkout.
  await tap('91330106NEWCODE000');
  await see('留言');
  // The text was in the list too, so the checkout's "留言" is awaited first to make sure this one is
  // read from the checkout.
  await see('91330106NEWCODE000');
});

test('a title is deleted only after a yes', async () => {
  await openPage('zelpiao_receiptlist');
  await tap('删除', '普通发票 - 个人');
  await tap('取消');
  // The row has to be there still after the "no", or the deletion below would prove nothing.
  await see('普通发票 - 个人');
  await tap('删除', '普通发票 - 个人');
  await tap('确定');
  await see('删除成功');
  await gone('普通发票 - 个人');
});

test('a member applies for an invoice with a saved title', async () => {
  await openPage('center');
  await tap('申请开票');
  await tap('申请开票', '敦煌藻井真丝方巾');
  await tap('选择已有发票抬头');
  await tap('杭州青禾文化创意有限公司');
  await type('填写单位地址', '文三路9号');
  // A later show leaves the form alone.
  act(reloadTopPage);
  await tap('申请开票', -1);
  await see('申请成功');
  await see('发票中心');
  await beside('敦煌藻井真丝方巾', '查看详细');
  // The address is the typed one, so it outlived the reload: `takeChoice` has nothing left to hand
  // over on a second show. `zelpiao_items` is empty because an update names its invoice by id.
  const title = { name: '杭州青禾文化创意有限公司', address: '文三路9号', state: 'apply', zelpiao_items: [] };
  // `toMatchObject` ignores extra keys but not extra array entries, so this also proves that a
  // single update was sent.
  expect(await requestsFor('zelpiao_item_web.update')).toMatchObject([
    {
      kwargs: {
        data: {
          state: 'apply',
          receipt_uuid: sampleUuid('receipt', '杭州青禾文化创意有限公司'),
          receipt_data: { data: title },
        },
      },
    },
  ]);
});

test('several orders get one invoice', async () => {
  await openPage('zelpiao_itemlist');
  await see('《中国传统色》等2种商品');
  await tap('合并开票');
  await gone('《中国传统色》等2种商品');
  await tap('敦煌藻井真丝方巾');
  await tap('确认合并开票');
  // One ticked row is too few; merging starts at two.
  await see('请至少选择俩张发票进行合并开票');
  await tap('确定');
  // What is ticked outlasts a later show.
  act(reloadTopPage);
  // Waits for the second list request, so the next ticks fall after the reload has been asked for.
  await waitFor(async () => expect(await requestsFor('zelpiao_item_web.list')).toHaveLength(2));
  await tap('良渚亲子考古一日营');
  await tap('确认合并开票');
  await tap('申请开票', -1);
  // An empty name stops the application before any request goes out.
  await see('请填写名称');
  await tap('确定');
  await type('填写发票抬头', '林晓');
  await tap('申请开票', -1);
  await see('创建成功');
  await see('发票中心');
  await gone('敦煌藻井真丝方巾');
  const [sent] = await requestsFor('zelpiao_item_web.create');
  expect(sent).toMatchObject({ kwargs: { data: { name: '林晓', state: 'apply' } } });
  // The held rows are cleared after a successful application, so the same orders can't be sent
  // again from here.
  expect(heldRows('zelpiao_items')).toEqual([]);
});

test('without a reply no application counts as made; an invoice that was applied for shows', async () => {
  await openPage('zelpiao_itemlist');
  await tap('合并开票');
  await tap('良渚亲子考古一日营');
  await tap('二十四节气火漆印章礼盒等2种商品');
  await tap('确认合并开票');
  await type('填写发票抬头', '林晓');
  await nextReply({ of: 'zelpiao_item_web.create', drop: true });
  await tap('申请开票', -1);
  await see(NO_ANSWER);
  // Works without choosing again, because the lost reply left both the form and the held rows as
  // they were.
  await tap('申请开票', -1);
  await see('创建成功');

  goTo(`zelpiao_apply?uuid=${sampleUuid('zelpiao_item', '方巾')}`);
  await type('填写发票抬头', '林晓');
  // Unlike the drop above, just the answer is lost here: the server has taken the application,
  // though the page reports a failure.
  await nextReply({ of: 'zelpiao_item_web.update', drop: 'reply' });
  // Holding the detail reply keeps the form in place long enough to see the message. Once it is
  // released, `loadItem` finds an invoice that was already applied for and opens its page instead.
  await nextReply({ of: 'zelpiao_item_web.detail', held: true });
  await tap('申请开票', -1);
  await see(NO_ANSWER);
  await repliesAsUsual();
  await see('抬头名称');
  await gone('申请开票');
  await tap('订单信息');
  await see('订单日志');
});

test('an issued invoice is opened; one that is not there cannot be applied for', async () => {
  await openPage(`zelpiao_itemdetail?uuid=${sampleUuid('zelpiao_item', '国画课')}`);
  await tap('下载');
  expect(openBrowserAsync).toHaveBeenCalledWith(
    `${FILE_BASE_URL}sample/invoices/电子发票-国画山水十二讲.pdf`,
  );

  // A reply without `object` makes the item null: the form still opens, but `applyForOne` stops at
  // the missing item.
  await nextReply({ of: 'zelpiao_item_web.detail', result: {} });
  goTo('zelpiao_apply?uuid=gone');
  await type('填写发票抬头', '林晓');
  await tap('申请开票', -1);
  await see('操作错误(action100)');
  await tap('确定');
  // The error came from the page itself, before any update was sent.
  expect(await requestsFor('zelpiao_item_web.update')).toEqual([]);
});
