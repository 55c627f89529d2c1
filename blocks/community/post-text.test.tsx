import { screen } from '@testing-library/react-native';

import { PostText } from '@/blocks/community/post-text';
import { editorDocument } from '@/dev-server/samples/article';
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
  screen.getByText(shown, { normalizer: String });
});

test('a document of the rich-text editor is drawn by its page, in a list only its words are read', () => {
  const text = editorDocument('# 落叶写生', '', '风一吹，模特就走了。');
  renderInPage(<PostText text={text} />);
  expect(webPage().script).toContain(JSON.stringify(text));

  renderInPage(<PostText brief text={text} />);
  screen.getByText('落叶写生\n风一吹，模特就走了。', { normalizer: String });
});
