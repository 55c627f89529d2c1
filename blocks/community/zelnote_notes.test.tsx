import { fireEvent, screen } from '@testing-library/react-native';

import { sampleUuid } from '@/dev-server/record-store';
import type { CommentSubmission } from '@/records/community';
import { albumHolds } from '@/testing/album';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { nextReply, requestsFor } from '@/testing/stand-in';

jest.mock('expo-image-picker');

const note = (name: string) => `zelnote_notesdetail?uuid=${sampleUuid('zelnote_notes', name)}`;
const LAKE = '清晨六点的洱海，只有风和海鸥';

test('a note is published with a picture, and deleted again', async () => {
  await openPage('zelnote_notescreate');
  await type('填写标题会有更多赞哦～', '雨后的院子');
  await tap('发布笔记');
  await see('请至少上传1张图片');
  await tap('确定');
  albumHolds('雨.png');
  await tap('添加');
  await tap('从手机相册选择');
  await tap('发布笔记');
  await see('发布成功');
  await tap('雨后的院子');
  await tap('删除');
  await see('是否确定删除？');
  await tap('确定');
  await see('删除成功');
  await see(LAKE);
  await gone('雨后的院子');
});

test('a note shows at once, and its author is followed', async () => {
  await openPage('zelnote_noteslist');
  await nextReply({ of: 'zelnote_notes_web.detail', delay: 1000 });
  await tap('用三天时间，给旧书做了一件新衣服');
  await see('线装、四眼订法，封面是自己染的。');
  await tap('关注', -1);
  await see('关注成功');
  await see('已关注');
});

const SEND = 'zelnote_comments_web.submit_comments';
const send = async (placeholder: string) =>
  fireEvent(await screen.findByPlaceholderText(placeholder), 'submitEditing');

test('a comment that is refused can be sent again, and is answered', async () => {
  await openPage(note('黄昏'));
  await see('还没有人评论哦');
  await tap('说点什么...');
  await type('说点什么...', '好长的画！');
  await nextReply({ of: SEND, result: { status: 'error', message: '请稍后再试' } });
  await send('说点什么...');
  await see('请稍后再试');
  await tap('确定');
  expect(await screen.findByDisplayValue('好长的画！')).toBeTruthy();
  await send('说点什么...');
  await see('评论成功');
  await see('共 1 条评论');

  await tap('回复');
  await type('回复 @林晓', '谢谢');
  await nextReply({ of: SEND, drop: true });
  await send('回复 @林晓');
  await see('网络异常，请稍后重试');
  await send('回复 @林晓');
  await see('回复成功');
  await see('共 2 条评论');
  const requests = (await requestsFor(SEND)) as { kwargs: CommentSubmission }[];
  const [, comment, , answer] = requests.map(({ kwargs }) => kwargs);
  expect(comment).toMatchObject({ parent_uuid: null, to_siteuser_id: null, to_comments_uuid: null });
  expect(answer).toMatchObject({ name: '谢谢', to_siteuser_id: 1001 });
  expect(answer!.parent_uuid).toBe(answer!.to_comments_uuid);
});
