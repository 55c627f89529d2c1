/*
 * Takes an article from the empty form to the published list, and checks that the editor does not
 * drop changes unasked. The editor is a web page, so the tests speak in its name through `webPage`
 * and then look at what the screens show.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';

import type { NoteForm } from '@/records/community';
import { gone, openPage, see, tap, type } from '@/testing/phone';
import { requestsFor } from '@/testing/stand-in';
import { webPage } from '@/testing/web-page';

const SUBMIT = 'zelnote_notes_web.submit_notes';

/**
 * The body as the editor stores it: JSON text, which therefore begins with a brace, as the form
 * requires.
 */
const written = (...children: object[]) =>
  JSON.stringify({ ilexical: 1, editorState: { root: { type: 'root', children } } });
const paragraph = (text: string) => ({ type: 'paragraph', children: [{ type: 'text', text }] });

/**
 * `edit` tells that something has changed, `valueChange` brings the text. It waits until the
 * editor has gone, so that the next tap meets the form.
 */
async function write(value: string) {
  await tap('编辑文章内容');
  await see('编辑富文本');
  (await webPage()).say('edit');
  (await webPage()).say('valueChange', { value });
  await see('富文本已更新');
  await gone('编辑富文本');
}

test('an article is written, published and read', async () => {
  await openPage('zelnote_articlescreate');
  await tap('发布文章');
  await see('请先编辑文章标题');
  await tap('确定');
  await type('编辑文章标题', '慢');
  await tap('发布文章');
  await see('请先编辑文章正文');
  await tap('确定');
  // Cut off in the middle: it begins with a brace but cannot be read, so the form treats it as no
  // text at all.
  await write('{"ilexical":1,"editorState":');
  await tap('发布文章');
  await see('请先编辑文章正文');
  await tap('确定');

  const text = written(paragraph('慢慢来，'), paragraph('比较快。'));
  await write(text);
  await waitFor(async () => expect((await webPage()).script).toContain('比较快。'));
  await tap('发布文章');
  await see('发布成功');
  await see('慢慢来，比较快。');
  // The attempts refused before sent nothing, so the first request is the good one.
  const [request] = (await requestsFor(SUBMIT)) as { kwargs: { formData: NoteForm } }[];
  expect(request!.kwargs.formData).toMatchObject({ type: 'articles', description: text, image: 'blank.png' });
  await tap('慢');
  await see('删除');
  expect(screen.queryByText('举报')).toBeNull();
  await tap('返回', -1);
  await gone('删除');
  // The phone's back key leads past the form, which would publish it once more.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await gone('慢慢来，比较快。');
  expect(screen.queryByText('发布文章')).toBeNull();
});

// No `valueChange` is said here: `edit` alone is enough to be asked. Cancelling stays in the
// editor, and only giving up leads back to the form.
test('the editor asks before it throws away a changed text', async () => {
  await openPage('zelnote_articlescreate');
  await tap('编辑文章内容');
  await see('编辑富文本');
  (await webPage()).say('edit');
  await tap('返回', -1);
  await see('修改尚未保存，是否放弃？');
  await tap('取消');
  await see('编辑富文本');
  await tap('返回', -1);
  await tap('放弃');
  await gone('编辑富文本');
  await see('发布文章');
});
