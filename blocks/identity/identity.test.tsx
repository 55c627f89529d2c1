import { act, screen, waitFor } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { albumHolds } from '@/testing/album';
import { followAppSwitches } from '@/testing/app-state';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');
const switchApps = followAppSwitches();

/**
 * Looks for the value of an input, which a search for plain text would not find, and waits because
 * a reading fills the form only once its reply is in.
 */
const shows = (value: string) => waitFor(() => expect(screen.getByDisplayValue(value)).toBeOnTheScreen());

/**
 * The album has to hold its photo before the tap that picks from it. Both sides of a licence get
 * the same file, so only the side that is sent along tells them apart.
 */
async function choose(photo: string) {
  albumHolds('photo.png');
  await tap(photo);
}

const argumentsOf = async (operation: string) =>
  (await requestsFor(operation)).map(({ kwargs }) => kwargs as Record<string, string>);

test('a member proves who they are once, and then needs not do so again', async () => {
  await openPage('zeladdress_list');
  goTo('zelbaidu_pnvs');
  await type('请填写姓名', '林晓');
  await type('请填写手机号', '13800000001');
  // The month in this number is 13, but the page only asks for 17 digits and a last digit or x.
  // The request therefore goes out, and it is the reply that refuses it.
  await type('请填写身份证号', '33010619991301002x');
  await tap('立即认证');
  await see('身份信息核验不一致');
  await tap('确定');
  // A lost reply must not leave the button blocked: the attempts further down use the same one.
  await nextReply({ of: 'zelbaidu_pnvs.idcard_three', drop: true });
  await tap('立即认证');
  await see('网络异常，请稍后重试');
  await type('请填写身份证号', '33010619900102002x');
  await switchApps();
  await tap('立即认证');
  // Taps again while the first tap is still being dealt with. The expected requests below hold
  // just one for the two taps.
  await tap('立即认证');
  await see('认证成功');
  // Who comes back to the app just now is not sent back twice.
  await switchApps();
  await gone('实名认证');
  // Waits as long as the page does before it leaves, so that a second way back would have shown by
  // now.
  await act(() => wait(1000));
  await see('收货地址');
  // The first two requests are the refused one and the lost one. After them there is one request,
  // and it has no cardNo, since idcard_three does not ask for it.
  expect((await argumentsOf('zelbaidu_pnvs.idcard_three')).slice(2)).toEqual([
    { name: '林晓', idNum: '33010619900102002x', mobile: '13800000001' },
  ]);

  goTo('zelbaidu_pnvs');
  await see('您已实名认证');
  await gone('实名认证');
  await see('收货地址');
});

test('a visitor signs in first', async () => {
  await openPage('zelbaidu_pnvs', null);
  await see('验证码登录');
});

// The fields are looked at as name, identity number, card number and phone, whatever the order of
// the rows. By these cases a single space counts as a name, 254 characters pass and 255 do not, a
// final X passes and a final a does not, and a phone number that begins with 2 is refused.
test.each<[check: string, filled: Record<string, string>, said: string]>([
  ['bank_four', { 姓名: '林晓' }, '请输入身份证号'],
  ['bank_four', { 姓名: ' ', 身份证号: '33010619900102002X', 银行卡号: '6222' }, '请输入手机号'],
  ['bank_three', { 姓名: '林晓', 身份证号: '330106199001020028' }, '请输入银行卡号'],
  ['mobile_idcard', {}, '请输入身份证号'],
  ['mobile_name', { 姓名: '晓'.repeat(255), 手机号: '13800000001' }, '请输入姓名'],
  ['mobile_name', { 姓名: '晓'.repeat(254), 手机号: '23800000001' }, '请输入手机号'],
  ['idcard_three', { 姓名: '林晓', 身份证号: '33010619900102002a' }, '请输入身份证号'],
])('%s: what is missing first is told', async (check, filled, said) => {
  await openPage('about');
  // Arranged before the page is opened, for it asks for its configuration as soon as it shows.
  await nextReply({ of: 'zelbaidu_zelconf.get', result: { data: { pnvs_type: check } } });
  goTo('zelbaidu_pnvs');
  for (const [label, text] of Object.entries(filled)) await type(`请填写${label}`, text);
  await tap('立即认证');
  await see(said);
  await tap('确定');
  expect(await requestsFor(`zelbaidu_pnvs.${check}`)).toEqual([]);
});

test('photos of both sides fill the form, one after the other; what was typed meanwhile stays', async () => {
  await openPage('zelbaidu_ocr_idcard');
  await type('请输入民族', '满');
  await nextReply({ of: 'zelbaidu_ocr.idcard', delay: 1200 });
  await choose('身份证人像面');
  // The first request has to be on its way before the reply to the second is arranged, and the
  // second photo is chosen while the first is still being read.
  await waitFor(async () => expect(await requestsFor('zelbaidu_ocr.idcard')).toHaveLength(1));
  await nextReply({ of: 'zelbaidu_ocr.idcard', delay: 1200 });
  await choose('身份证国徽面');
  await type('请输入签发机关', '杭州');
  await type('请输入姓名', '林小');
  await switchApps();
  // The front names the holder, so 林晓 replaces the 林小 typed meanwhile. It says nothing of the
  // issuing office, so 杭州 stays until the back is read.
  await shows('林晓');
  await see('1990-01-02');
  expect(screen.getByDisplayValue('杭州')).toBeOnTheScreen();
  await tap('2035-01-01');
  // Confirming the calendar without choosing another day keeps the date.
  await tap('确定');
  await gone('确定');
  await see('2035-01-01');
  await shows('杭州市公安局西湖分局');
  expect(screen.getByDisplayValue('汉')).toBeOnTheScreen();
  const read = await argumentsOf('zelbaidu_ocr.idcard');
  expect(read.map(({ id_card_side }) => id_card_side)).toEqual(['front', 'back']);

  // A refused reading leaves the form as it was, with the office from the earlier photo.
  await nextReply({ of: 'zelbaidu_ocr.idcard', result: { status: 'error' } });
  await choose('身份证国徽面');
  await see('操作错误(action24)');
  await tap('确定');
  await shows('杭州市公安局西湖分局');
});

test('a photo that could not be read is told of, also when another one is waiting', async () => {
  await openPage('zelbaidu_ocr_idcard');
  // The reply is held back until repliesAsUsual, so the second photo is chosen during the first
  // reading. The failure must still be told afterwards, and the waiting photo still be read.
  await nextReply({ of: 'zelbaidu_ocr.idcard', drop: true, held: true });
  await choose('身份证人像面');
  await waitFor(async () => expect(await requestsFor('zelbaidu_ocr.idcard')).toHaveLength(1));
  await choose('身份证国徽面');
  await repliesAsUsual();
  await see('网络异常，照片未能识别，请重新上传');
  await tap('确定');
  await shows('杭州市公安局西湖分局');
});

test('a vehicle licence is read, and can be corrected', async () => {
  await openPage('zelbaidu_ocr_vehicle');
  await choose('行驶证副页');
  await shows('1835kg');
  await choose('行驶证主页');
  await shows('浙A·8K526');
  await type('请输入所有人', '林小晓');
  await switchApps();
  await shows('林小晓');
  await shows('1835kg');
});

test('a company is verified by its licence', async () => {
  await openPage('zelbaidu_ocr_business_ver');
  await type('请填写法人姓名', '林晓');
  await tap('立即认证');
  await see('未查询到该企业');
  await tap('确定');
  await choose('上传营业执照');
  await shows('91330106MA2KC7X41B');
  // The licence names nobody.
  expect(screen.queryByDisplayValue('林晓')).toBeNull();
  await switchApps();
  await shows('杭州青禾文化创意有限公司');
  await tap('立即认证');
  await see('认证成功');
  await gone('企业认证');
  // The page sends what the form holds without a check of its own, so the attempt before the photo
  // is a request as well.
  expect(await argumentsOf('zelbaidu_ocr.businesslicense_verification_detailed')).toEqual([
    { verifynum: '' },
    { verifynum: '91330106MA2KC7X41B' },
  ]);
});
