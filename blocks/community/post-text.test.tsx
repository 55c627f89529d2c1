/*
 * Checks which posts PostText sets as native text and which it leaves to a web page. The rows pair
 * what is stored with the words a reader should see, and the last test draws one editor document
 * both in full and brief.
 */
import { screen } from '@testing-library/react-native';

import { PostText } from '@/blocks/community/post-text';
import { renderInPage } from '@/testing/in-page';
import { webPage } from '@/testing/web-page';

test.each([
  ['糖 < 盐\n醋 > 油', '糖 < 盐\n醋 > 油'],
  ['a<b 且 c>d，<3', 'a<b 且 c>d，<3'],
  ['{"a": "<b>"}', '{"a": "<b>"}'],
  ['<p>糖 &lt; 盐</p>', '糖 < 盐'],
  ['糖<br/>', '糖'],
])('%j reads as %j', (text, shown) => {
  renderInPage(<PostText text={text} />);
  // The default normalizer would fold the line break of the first row into a space, and its text
  // would not match.
  screen.getByText(shown, { normalizer: String });
});

test('a document of the rich-text editor is drawn by its page, in a list only its words are read', async () => {
  const block = (type: string, text: string) => ({ type, children: [{ type: 'text', text }] });
  const list = { type: 'list', children: [block('listitem', '橡皮'), block('listitem', '铅笔')] };
  // The paragraph without children must leave no blank line among the brief words.
  const root = { type: 'root', children: [block('heading', '要带的'), { type: 'paragraph' }, list] };
  const text = JSON.stringify({ ilexical: 1, editorState: { root } });
  renderInPage(<PostText text={text} />);
  expect((await webPage()).script).toContain(JSON.stringify(text));

  renderInPage(<PostText brief text={text} />);
  screen.getByText('要带的\n橡皮\n铅笔', { normalizer: String });
});
