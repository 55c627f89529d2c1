/*
 * Sets up the list of articles through communityHome, with ArticleRow for the rows and
 * zelnote_articlesdetail as the detail page.
 */
import { ArticleRow } from './cards';
import { communityHome } from './community-home';

export const ScreenAppkelvorazelnotearticleslist = communityHome({
  type: 'articles',
  detail: 'zelnote_articlesdetail',
  row: (article, onClick) => <ArticleRow article={article} onClick={onClick} />,
  emptyFollows: '暂无关注人发的文章',
  endFrom: 2,
});
