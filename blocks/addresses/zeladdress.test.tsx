/*
 * Takes the address list and the edit form through saving, deleting, choosing and filling in from
 * a pasted text. Replies are delayed, held or dropped to catch the moments in which the screen and
 * the server disagree. Counting the requests shows what the screen cannot: whether a change read
 * the list again, and whether a tap sent anything.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import { takeChoice } from '@/blocks/shared/page/handover';
import { sampleUuid } from '@/dev-server/record-store';
import { goTo, gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

test('an address is edited, and the list shows it on return', async () => {
  await openPage('zeladdress_list');
  await see('收货地址');
  await tap('编辑');
  await see('编辑收货地址');
  await type('填写收货人姓名', '周明');
  // Eleven digits that begin with 1 and are refused all the same: the form looks at more than the
  // length.
  await type('填写收货人手机号码', '14200000000');
  await tap('保存');
  await see('请填写正确的手机号');
  await tap('确定');
  await type('填写收货人手机号码', '19912345678');
  await tap('保存');
  await see('更新成功');
  await see('周明');
});

test('whoever goes back while an address is saved sees it in the list', async () => {
  await openPage('zeladdress_list');
  await tap('编辑');
  await type('填写收货人姓名', '周明');
  await nextReply({ of: 'zeladdress_address_web.update', delay: 500 });
  await tap('保存');
  // Going back any sooner could come before the save has been sent, and the test would prove
  // nothing.
  await waitFor(async () => expect(await requestsFor('zeladdress_address_web.update')).toHaveLength(1));
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await see('周明');
});

test('a new address needs a region, and may become the default', async () => {
  await openPage('zeladdress_edit');
  await type('填写收货人姓名', '周明');
  await type('填写收货人手机号码', '19912345678');
  await type('街道、门牌号等', '中山路1号');
  await tap('保存');
  await see('请选择地区');
  await tap('确定');
  await tap('选择地区');
  await tap('江苏省');
  // Only the province was picked; its first city and district come along, which gives 南京市玄武区 with
  // the code 320102.
  await tap('确定');
  await see('江苏省南京市玄武区');
  await tap('设置默认地址', -1);
  await tap('保存');
  await see('创建成功');
  // An array has to match in length, too, so this also proves that the address was created once.
  expect(await requestsFor('zeladdress_address_web.create')).toMatchObject([
    { kwargs: { formData: { address: '江苏省南京市玄武区', adcode: '320102', is_default: true } } },
  ]);
});

test('at most one address is the default', async () => {
  await openPage('zeladdress_list');
  await tap('设为默认');
  await see('已设为默认');
  expect(await see('已默认')).toHaveLength(1);
  await tap('已默认');
  await see('取消默认地址成功');
  await gone('已默认');
  // The one reading is that of the opening page: setting and clearing the default show without
  // another.
  expect(await requestsFor('zeladdress_address_web.list')).toHaveLength(1);

  // Only the reply gets lost here, not the request, so the page has to find out what became of it
  // and show 已默认 in spite of the error.
  await nextReply({ of: 'zeladdress_address_web.set_default', drop: 'reply' });
  await tap('设为默认');
  await see('网络异常，请稍后重试');
  await see('已默认');
});

test('an address is deleted only after a yes; a refusal is told and keeps it', async () => {
  await openPage('zeladdress_list');
  await tap('删除');
  await tap('取消');
  // The refusal brings no message of its own, so the page falls back on 操作错误(action99).
  await nextReply({ of: 'zeladdress_address_web.delete', result: { status: 'error' } });
  await tap('删除');
  await tap('确定');
  await see('操作错误(action99)');
  await tap('确定');
  await tap('删除');
  await tap('确定');
  await see('删除成功');
  expect(await requestsFor('zeladdress_address_web.delete')).toHaveLength(2);
  // One reading at the start and one after each of the two delete requests, the refused one
  // included.
  expect(await requestsFor('zeladdress_address_web.list')).toHaveLength(3);
});

test('until the list has been read again, only the deleted address takes no taps', async () => {
  await openPage('zeladdress_list');
  await see('陈静');
  // With the list held back, both deleted addresses stay on the screen. The second round of the
  // loop shows that the first deletion has not blocked the other address.
  await nextReply({ of: 'zeladdress_address_web.list', every: 1, held: true });
  for (const name of ['陈静', '林建国']) {
    await tap('删除', name);
    await tap('确定');
    await see('删除成功');
    await tap('删除', name);
    expect(screen.queryByText('确认删除收货地址？')).toBeNull();
  }
  await repliesAsUsual();
  await gone('陈静');
  await gone('林建国');
});

test('a deleted address that still stands there, since the list could not be read, goes with the next tap', async () => {
  await openPage('zeladdress_list');
  await see('陈静');
  await nextReply({ of: 'zeladdress_address_web.list', drop: true });
  await tap('删除', '陈静');
  await tap('确定');
  await see('删除成功');
  await waitFor(async () => expect(await requestsFor('zeladdress_address_web.list')).toHaveLength(2));
  // No 确定 follows: this tap asks no question and is enough to make the address go.
  await tap('删除', '陈静');
  await gone('陈静');
});

test('the checkout gets the chosen address', async () => {
  await openPage('zeladdress_list?type=select');
  await see('选择地址');
  await tap('陈静');
  await gone('选择地址');
  // The list is gone by now, so the choice is picked up from the handover, where it waits under
  // this name.
  expect(takeChoice('zeladdress_addressbook')).toHaveProperty(
    'uuid',
    sampleUuid('zeladdress_address', '漕溪北路398号汇智大厦15楼前台代收'),
  );
});

test('a member without addresses reads so', async () => {
  await openPage('zeladdress_list', '13800000002');
  await see('暂无数据');
  goTo('zeladdress_edit');
  await see('新建收货地址');
});

test('a pasted text takes the place of what stood there, but not of what is typed meanwhile', async () => {
  const PASTE = '长按粘贴收货地址到这里自动识别';
  await openPage('zeladdress_list');
  await tap('编辑');
  // The text names a region but no street. The old street belongs to another region and is
  // cleared, which is why saving asks for 详细地址.
  await type(PASTE, '上海市徐汇区');
  await see('上海市 市辖区 徐汇区');
  await tap('保存');
  await see('请填写详细地址');
  await tap('确定');

  // No region has the code 999999, so the city empties the old region and nothing takes its place:
  // the form shows 选择地区 again.
  const unknown = { city: '杭州市', detail: '良睦路1号', county_code: '999999' };
  await nextReply({ of: 'zelbaidu_nlp.address_identify', result: { object: unknown } });
  await type(PASTE, '杭州市未来区良睦路1号');
  await see('识别成功自动填写');
  await see('选择地区');

  await type(PASTE, '杭州市西湖区文三路9号 3楼 孙阿姨 13912345678');
  // Typed while the text is still being read, so 孙小姐 stays and 孙阿姨 from the text does not replace
  // it, whereas the number, which nobody touched, comes from the text.
  await type('填写收货人姓名', '孙小姐');
  // Tapped before the reading is over; the request below holds the recognised street and region,
  // so saving has waited for them.
  await tap('保存');
  await see('更新成功');
  expect(await requestsFor('zeladdress_address_web.update')).toMatchObject([
    {
      kwargs: {
        formData: { name: '孙小姐', mobile: '13912345678', detail: '文三路9号3楼', adcode: '330106' },
      },
    },
  ]);
});
