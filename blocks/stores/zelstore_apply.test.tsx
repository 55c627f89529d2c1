import { fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';

import type { StoreApplication } from '@/records/store-application';
import { albumHolds } from '@/testing/album';
import { followAppSwitches } from '@/testing/app-state';
import { beside, gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');
const switchApps = followAppSwitches();

const SEND = 'zelstore_web.create';
const KNOWN = 'zelstore_web.get';

/**
 * Covers all create requests of the running test, so the length of the list also shows whether
 * something was sent twice.
 */
const sent = async () =>
  (await requestsFor(SEND)).map(({ kwargs }) => (kwargs as { formData: StoreApplication }).formData);

/** Tries to go on, and reads why it cannot be. */
async function isTold(button: string, complaint: string) {
  // Closes the alert at the end, so the next step starts from the uncovered form.
  await tap(button);
  await see(complaint);
  await tap('确定');
}

async function upload(photo: string) {
  albumHolds('photo.png');
  await tap(photo);
  // The label disappears once the field has its photo. Without this wait the next step could run
  // while the upload is still under way.
  await waitForElementToBeRemoved(() => screen.queryByText(photo));
}

test('a member applies for a store in three steps, and changes the application', async () => {
  await openPage('zelstore_center', '王思远');
  await tap('商家入驻');
  await isTold('请先选择店铺类型', '请选择店铺类型');
  await tap('线下门店');
  await tap('下一步');
  await isTold('继续完善资料', '请填写商家名称');

  await type('请输入店铺名称', '思远书屋');
  await type('请输入详细地址', '学院路1号');
  await type('请输入联系人姓名', '王思远');
  await tap('选择地区');
  await tap('江苏省');
  await tap('确定');
  // Only the province was tapped; the picker supplied the city and the district, which gives the
  // adcode 320102 expected below.
  await see('江苏省南京市玄武区');
  await isTold('继续完善资料', '请选择主营类目');
  await tap('请选择主营类目');
  await isTold('选好了', '请先选择类目');
  expect(screen.queryByText('青瓷')).toBeNull();
  await tap('茶馆');
  await tap('选好了');
  await see('茶馆');
  await tap('请选择发货方式');
  await tap('商家物流');
  await tap('确定');
  await type('请输入联系人手机号', '13800000002');
  await isTold('继续完善资料', '已通过消防检查 必须填写');
  await tap('已通过消防检查', -1);
  await isTold('继续完善资料', '营业面积（平方米） 必须填写');
  await type('请输入', '120');
  await tap('继续完善资料');

  await isTold('提交审核', '请上传店铺门脸图');
  await upload('上传门脸图片');
  await isTold('提交审核', '请上传营业执照');
  await upload('上传营业执照');
  // Leaving the app and returning must not cost the answers, so showing the page again may not
  // reload a form that is present.
  await switchApps();
  await nextReply({ of: SEND, delay: 300 });
  const [send] = await see('提交审核');
  // Two presses with no wait between them, while the reply takes 300 ms. busyGuard must let one
  // through, and the single entry expected from sent() proves it.
  fireEvent.press(send!);
  fireEvent.press(send!);
  await see('申请成功');
  await see('资料审核中');
  expect(await sent()).toMatchObject([
    {
      name: '思远书屋',
      adcode: '320102',
      city: '南京市',
      delivery_type: 'store',
      infoformdata: { area: 120, fire_check: true },
      apply_state: 'tocheck',
    },
  ]);

  await tap('更改信息');
  await see('是否更改信息？');
  await tap('取消');
  await gone('是否更改信息？');
  await tap('更改信息');
  await tap('确定');
  // The change opens at step 3, where the first sending ended, so one step back reaches the name.
  await tap('上一步');
  await type('请输入店铺名称', '思远书屋（学院路店）');
  await tap('继续完善资料');
  // The change arrives but the read after it is lost: success must still be told, and the page
  // then offers a retry.
  await nextReply({ of: KNOWN, drop: true });
  await tap('提交审核');
  await tap('确定');
  await see('更改成功');
  await tap('加载失败，点击重试');
  await see('资料审核中');
  expect(await sent()).toHaveLength(2);
});

test('a stored application comes back into the form; a load that failed offers no new one', async () => {
  await openPage('about', '青禾农业');
  await nextReply({ of: KNOWN, drop: true });
  goTo('zelstore_apply');
  await tap('加载失败，点击重试');
  await tap('更改信息');
  await tap('确定');
  await tap('下一步');
  await see('浙江省金华市兰溪市');
  await beside('发货方式', '平台物流');
  await tap('餐饮美食');
  await tap('家常菜');
  // Closing the sheet without 选好了 drops the new mark, so the form keeps 餐饮美食.
  await tap('关闭');
  await gone('选好了');
  await see('餐饮美食');
  await nextReply({ of: SEND, result: { status: 'error' } });
  await tap('继续完善资料');
  await tap('提交审核');
  await tap('确定');
  await see('操作错误！');
  await tap('确定');
  await see('门脸图片');
  // The form had to be loaded twice, but the types, which had arrived, were not asked for again.
  expect(await requestsFor('zelstore_type_web.list')).toHaveLength(1);
});

test('a refusal and its reason show without the ways of delivery; the form waits for them', async () => {
  await openPage('about', '陈静');
  await nextReply({ of: 'pagetemplate_web/get_pagetemplate_configs', http_status: 502, text: '<html>' });
  goTo('zelstore_apply');
  await see(/^未通过原因/);
  await tap('重新提交');
  await tap('确定');
  await tap('加载失败，点击重试');
  await see('店铺类型');
});

test('an application from before there were forms can be completed', async () => {
  await openPage('zelstore_apply', '何伟');
  await tap('重新提交');
  await tap('确定');
  await tap('线下门店');
  await tap('下一步');
  await isTold('继续完善资料', '已通过消防检查 必须填写');
});

test.each([
  ['林晓', '已通过审核', '您的申请已通过审核'],
  ['陈静', '您的申请未通过', '未通过原因：营业执照已过期，请上传最新的执照'],
  ['何伟', '您的申请未通过', '重新提交'],
])('%s: %s', async (member, title, text) => {
  await openPage('zelstore_apply', member);
  await see(title);
  await see(text);
  // A refusal without a reason must leave out the whole line, its label included.
  if (member === '何伟') expect(screen.queryByText(/未通过原因/)).toBeNull();
});
