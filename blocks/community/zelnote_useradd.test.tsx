/*
 * Checks the ways to find a friend: a typed number and a scanned code, with the member's own card
 * as the source of a valid one. Failing input comes before working input in both cases, which
 * shows that a failure does not block the next try.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { wait } from '@/frame/guards';
import { openPage, see, tap, type } from '@/testing/phone';
import { nextReply, repliesAsUsual } from '@/testing/stand-in';
import { Picture } from '@/toolkit/views/picture';

// The web version of the camera offers a text field, through which a test can enter what a code
// says.
jest.mock('@/platform/code-camera', () => jest.requireActual('@/platform/code-camera.web'));
jest.mock('@/platform/pick-files', () => ({ askCameraPermission: async () => true }));

const enter = async (placeholder: string, text: string) => {
  await type(placeholder, text);
  fireEvent(screen.getByPlaceholderText(placeholder), 'submitEditing');
};

test('a friend is found by number', async () => {
  await openPage('zelnote_useradd');
  await enter('搜索用户名和手机号', '123');
  await see('用户不存在');
  await tap('确定');
  await enter('搜索用户名和手机号', '13800000002');
  await see('搜索成功');
  await see('个人 ID: 1002');
});

test('a friend who is found after the member has left does not call them back', async () => {
  await openPage('zelnote_useradd');
  // The reply is held until the member has gone back and released after that. The short wait gives
  // a late change of page time to happen.
  await nextReply({ of: 'zeluser_userqrcode_web.search_siteuser', held: true });
  await enter('搜索用户名和手机号', '13800000002');
  await tap('返回');
  await repliesAsUsual();
  await act(() => wait(300));
  expect(screen.queryByText('个人 ID: 1002')).toBeNull();
});

test('what a card says leads to its member; other codes lead nowhere', async () => {
  await openPage('zelnote_useradd');
  await tap('我的二维码');
  // The card shows its code as an image, so what it says is read from the data parameter of the
  // image's address.
  const pictures = screen.UNSAFE_getAllByType(Picture).map(({ props }) => String(props.source));
  const code = pictures.find((source) => source.includes('/store/qrcode/'))!;
  const card = new URL(code).searchParams.get('data')!;
  expect(card).toBe('velcani://app/kelvora/siteuser?id=1001');
  await tap('关闭');
  const field = '或输入内容后回车';
  await tap('扫一扫');
  // A bare number is no member code and must end in a message, while the card's own text opens
  // member 1001.
  await enter(field, '6901234567892');
  await see('解析失败');
  await tap('扫一扫');
  await enter(field, card);
  await see('个人 ID: 1001');
});
