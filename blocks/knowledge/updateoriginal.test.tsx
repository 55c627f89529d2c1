/*
 * Opens stored works for editing and checks what is sent, what a reset brings back and how
 * incomplete records are shown. The detail request is counted as well, since it runs again after
 * saving and on a later show.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import { wait } from '@/frame/guards';
import { albumHolds } from '@/testing/album';
import { gone, goTo, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');

const page = `updateoriginal?uuid=${sampleUuid('essay', '寒梅映雪')}`;
const typed = (value: string | RegExp) => waitFor(() => screen.getByDisplayValue(value));

test('a changed work is sent with all that it had, and waits for its review', async () => {
  await openPage(page);
  await see('上传须知');
  // Without a title the submit button does nothing. The single request found at the end confirms
  // that the tap below sent none.
  await type('请输入标题', '');
  await tap('上传原创');
  await type('请输入标题', '寒梅映雪图');
  fireEvent.changeText(await typed('沈墨'), '沈');
  await tap('沈亦舟');
  fireEvent.changeText(await typed(/^YC2025/), '青绿');
  await tap('青绿山水');
  await typed(/^YC2025/);

  // The video has to go first: the card for pictures is drawn only while there is no video.
  await tap('删除视频');
  albumHolds('a.png');
  await tap('选择图片');
  await tap('从手机相册选择');
  await see('删除图片');
  await gone('选择视频');

  // Loses the reply to the reload that follows saving. The form must stay as it was sent, with no
  // network error on the screen.
  await nextReply({ of: 'essay_web.detail', drop: true });
  await tap('上传原创');
  await see('上传成功');
  await waitFor(async () => expect(await requestsFor('essay_web.detail')).toHaveLength(2));
  await act(() => wait(100));
  expect(screen.queryByText(/网络异常/)).toBeNull();
  await typed('寒梅映雪图');
  const sent = (await requestsFor('essay_web.submit')).map(({ kwargs }) => kwargs);
  expect(sent).toMatchObject([
    {
      id: expect.any(Number),
      formData: { state: 'review', price: 880, list: [{ name: '林晓' }, { name: '沈亦舟' }], video: [] },
    },
  ]);

  await type('请输入标题', '');
  await tap('清空数据');
  await tap('确定');
  await typed('寒梅映雪图');
  // This author was put in before saving, so the reset goes back to the work as last saved and not
  // as first opened.
  await typed('沈亦舟');
});

test('emptying the form brings the stored work back, and a later show keeps what is typed', async () => {
  await openPage('about');
  // The form does without its notice.
  await nextReply({ of: 'config.get', http_status: 502, text: '<html>' });
  goTo(page);
  await type('请输入标题', '新标题');
  goTo('zeladdress_edit');
  await see('新建收货地址');
  await tap('返回', -1);
  await gone('新建收货地址');
  // Coming back loads the work a second time; the title typed before must survive that.
  await waitFor(async () => expect(await requestsFor('essay_web.detail')).toHaveLength(2));
  await typed('新标题');
  await tap('清空数据');
  await tap('确定');
  await typed('寒梅映雪');
});

test('a work without its lists can be edited; one that does not exist cannot', async () => {
  // Leaves out images, files, knowledge and authors altogether and sets the video to null, so both
  // kinds of gap are covered.
  const bare = { name: '残页', image: null, video: null, price: 0 };
  await openPage('updateoriginal');
  await see('暂无内容');
  await nextReply({ of: 'essay_web.detail', result: { object: { id: 7, uuid: '7', data: bare } } });
  goTo(page);
  await typed('残页');
  await see('选择封面');
  goTo('updateoriginal?uuid=0');
  await see('记录不存在');
});
