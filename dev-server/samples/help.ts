/*
 * Builds the help categories and their articles. An article's body is a plain string in one of two
 * forms, either the JSON state of a rich text editor or HTML, and nothing in the record tells
 * which, so a reader of these samples has to look at the text itself.
 */
import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { HelpArticle, HelpCategory } from '@/records/help';

/** The second one waits for its first article. */
const categories: HelpCategory[] = [
  { name: '常见问题', order: 1 },
  { name: '新手教程', order: 2 },
];

/** What the editor for rich text writes. */
const written = (...children: object[]) =>
  JSON.stringify({ ilexical: 1, editorState: { root: { type: 'root', children } } });
/**
 * The smallest node of the editor's tree: the words sit in leaves of this kind, below the blocks.
 */
const text = (words: string) => ({ type: 'text', text: words });
/**
 * Each string becomes a text node of its own within the block, so two strings give two children,
 * not two blocks.
 */
const block = (type: string, ...words: string[]) => ({ type, children: words.map(text) });

/**
 * Keyed by title. The first is editor JSON with a heading, a nested list, a picture and a
 * paragraph; the other four are HTML. The order of the keys is the order of the articles.
 */
const articles: Record<string, string> = {
  怎样上传作品: written(
    block('heading', '三步上传'),
    {
      type: 'list',
      children: [
        block('listitem', '在“我的”里点“上传知识”。'),
        block('listitem', '选择分类，填写作品名称和介绍，添加图片或文件。'),
        block('listitem', '点“提交”，等待审核。'),
      ],
    },
    { type: 'image', url: '/files/sample/help/上传.png' },
    block('paragraph', '审核一般在一个工作日内完成，结果会通过消息通知您。'),
  ),
  '作品审核没有通过怎么办？': [
    '<p>打开消息中心，查看未通过的原因，修改后可以<strong>重新提交</strong>。</p>',
    '<p>常见的原因：</p>',
    '<ul><li>图片不清晰，或带有其他平台的水印</li><li>分类与内容不符</li><li>文件无法打开</li></ul>',
  ].join(''),
  '技能值和贡献值有什么区别？':
    '<p>技能值记录您在平台的成长，贡献值记录您为他人带来的帮助。两者都不可转让。</p>',
  付款以后在哪里下载作品附件以及附件可以保存多长时间的详细说明:
    '<p>付款后回到作品页面，点“下载附件”。附件长期有效。</p>',
  怎样申请开票: '<p>在“我的”里点“申请开票”，选择订单和发票抬头后提交。</p>',
};

/**
 * Every article is put under 常见问题, which leaves the other category empty. The uuid is derived from
 * that name, so renaming the category means changing it here too. Orders count from 1.
 */
export const helpTables = () => ({
  helpCategories: createTable('zelhelp_category', categories),
  helpArticles: createTable(
    'zelhelp',
    Object.entries(articles).map(([name, description], index): HelpArticle => ({
      name,
      description,
      help_category_uuid: sampleUuid('zelhelp_category', '常见问题'),
      order: index + 1,
    })),
  ),
});
