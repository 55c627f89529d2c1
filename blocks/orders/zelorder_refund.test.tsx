/*
 * Follows a refund from the application through the shop's answer to the parcel sent back, and
 * checks what each page does when replies are refused, lost or late. Replies are arranged just
 * before the step that uses them up, and sentTo shows what reached an operation. Where something
 * must not appear, the test first waits longer than it would have taken, since a check made at
 * once would pass for the wrong reason.
 */
import { act, screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

const APPLY = 'zelorder_refund_web.apply';
const sentTo = async (operation: string) => (await requestsFor(operation)).map(({ kwargs }) => kwargs);
const detailOf = (item: string) =>
  `zelorder_refunddetail?orderitem_uuid=${sampleUuid('zelorder_orderitem', item)}`;

/**
 * Coming back counts as a new show, on which the page reads its data again. The last wait makes
 * sure that later checks do not look at the address page.
 */
async function leaveAndReturn() {
  goTo('zeladdress_edit');
  await see('新建收货地址');
  await tap('返回', -1);
  await gone('新建收货地址');
}

test('goods are sent back: applied for, accepted by the shop, and on their way', async () => {
  await openPage(`zelorder_orderdetail?uuid=${sampleUuid('zelorder_order', '图书')}`);
  await tap('售后', '《江南园林图录》');
  await see('申请售后');
  await tap('提交');
  await see('请先填写申请理由');
  await tap('确定');
  await type('请输入申请理由', '拍错了');
  await tap('提交');
  await see('是否确认提交售后申请？');
  await tap('确定');
  await see('申请成功');
  await see('售后详情');
  await see('处理中');
  // No picture was added, so images[0] is undefined and submit falls back to NO_IMAGE, which is
  // the blank.png here.
  expect(await sentTo(APPLY)).toMatchObject([{ type: 'refund', image: 'blank.png', images: [] }]);

  // The shop accepts by itself within this time; the page learns of it on the next show.
  await act(() => wait(3000));
  await leaveAndReturn();
  await see('去填写物流信息');
  // The other book of the order is on its way back already.
  expect(screen.queryByText('寄回商家物流信息')).toBeNull();
  await tap('去填写物流信息');
  await tap('提交');
  await see('请选择物流公司');
  await tap('确定');
  await tap('选择物流公司');
  await tap('远航物流');
  await tap('确定');
  await type('填写物流单号', 'YH2025');
  // The courier and the number are not entered again before the second try, so the form has to
  // survive the lost reply.
  await nextReply({ of: 'zelorder_refund_web.submit_delivery', drop: 'reply' });
  await tap('提交');
  await see('网络异常，请稍后重试');
  await tap('提交');
  await see('提交成功');
  await see('寄回商家物流信息');
  await see('YH2025');
  await gone('去填写物流信息');
});

test('a refusal keeps what was typed; whoever leaves meanwhile is not led on', async () => {
  await openPage(detailOf('材料包/苏绣入门材料包'));
  await see('客服回复：已退回运费。');
  goTo(detailOf('考古营/良渚亲子考古一日营'));
  await type('请输入申请理由', '改期');
  await nextReply({ of: APPLY, result: { status: 'error' } });
  // The reason is typed once for both rounds: had the refusal cleared it, the second round would
  // stop at the missing reason. The refusal has to be closed by a tap, the success does not.
  for (const answer of ['发布失败', '申请成功']) {
    await tap('提交');
    await tap('确定');
    await see(answer);
    if (answer === '发布失败') await tap('确定');
  }
  await tap('返回', -1);
  // Longer than the 500 ms that submit gives leaveAfter, so a move to the details would have
  // happened by now.
  await act(() => wait(600));
  expect(screen.queryByText('处理中')).toBeNull();
  expect(await sentTo(APPLY)).toHaveLength(2);
});

test('an application that arrived although its reply got lost shows in place of the form', async () => {
  await openPage(detailOf('考古营/良渚亲子考古一日营'));
  await type('请输入申请理由', '改期');
  await nextReply({ of: APPLY, drop: 'reply' });
  // The lost reply makes submit look for an existing request. That read fails too, so the form
  // stays and the second try meets the server's refusal of a duplicate, after which the look
  // succeeds.
  await nextReply({ of: 'zelorder_refund_web.detail', drop: true });
  await tap('提交');
  await tap('确定');
  await see('网络异常，请稍后重试');
  await tap('提交');
  await tap('确定');
  await see('该商品已申请过售后');
  await tap('确定');
  await see('处理中');
});

test('a parcel can be told of although those on their way could not be read, once the couriers are known', async () => {
  await openPage('center');
  await nextReply({ of: 'zelexp_express_api.get_delivery_list', drop: true });
  goTo(detailOf('台屏/双面绣台屏'));
  // The parcels have already failed and must not block the form; the couriers are needed to choose
  // from, so here a retry is offered.
  await nextReply({ of: 'zelexp_express_api.get_express_list', drop: true });
  await tap('去填写物流信息');
  await tap('加载失败，点击重试');
  await tap('选择物流公司');
  await see('远航物流');
});

test('a parcel that names no request may be of another item: it shows, but takes no form away', async () => {
  const express_no = 'YH2024';
  // Names a courier and a number but no refund request, so the page cannot tell whose parcel it
  // is.
  const parcel = { data: { type: 'tocompany', express_code: 'YH', express_no, trace_data: { trace: [] } } };
  await openPage('center');
  await nextReply({ of: 'zelexp_express_api.get_delivery_list', every: 1, result: { objects: [parcel] } });
  goTo(detailOf('台屏/双面绣台屏'));
  await see(express_no);
  await see('去填写物流信息');
  // Nothing travels for money alone.
  goTo(detailOf('配饰/蓝染棉麻帆布包'));
  await see('仅退款');
  await act(() => wait(300));
  expect(screen.queryByText(express_no)).toBeNull();
});

test('only a member who still looks at the request is led to the application', async () => {
  await openPage('center');
  await nextReply({ of: 'zelorder_refund_web.detail', held: true });
  goTo(detailOf('考古营/良渚亲子考古一日营'));
  await see('售后详情');
  await tap('返回', -1);
  // The held reply arrives only after the member has left; it must not open the application on top
  // of the page now shown.
  await repliesAsUsual();
  await act(() => wait(200));
  expect(screen.queryByText('申请售后')).toBeNull();
});

test('requests are listed by state; without an item nothing is asked for', async () => {
  await openPage('zelorder_refundlist');
  await see('鲁班锁六件套');
  await tap('已拒绝');
  await gone('鲁班锁六件套');
  await tap('莲花倒流香炉');
  await see(/倒流效果与环境气流有关/);
  expect(await see('查看图片')).toHaveLength(4);
  await openPage('zelorder_refunddetail');
  await see('暂无内容');
  goTo('zelorder_refundapply');
  await see('申请售后');
  expect(await sentTo('zelorder_refund_web.get_apply_data')).toEqual([]);
});
