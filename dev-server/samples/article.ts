/*
 * Turns a compact list of titles, paragraphs and likes into stored notes of type articles. Each
 * row passes through newNote, with its text either serialised by editorDocument or taken over as
 * HTML. The result is built once at load and keeps the order of the rows.
 */
import { newNote, samplePicture, type StoredNote } from '@/dev-server/samples/note';
import type { PersonName } from '@/dev-server/samples/people';

/** What the rich-text editor makes of these paragraphs; those that begin with "# " are headings. */
export const editorDocument = (...paragraphs: string[]) =>
  JSON.stringify({
    ilexical: 1,
    editorState: {
      root: {
        type: 'root',
        children: paragraphs.map((text) => ({
          type: text.startsWith('# ') ? 'heading' : 'paragraph',
          children: [{ type: 'text', text: text.replace('# ', '') }],
        })),
      },
    },
  });

interface More {
  pictures?: string[];
  /** As HTML, which older articles are. */
  html?: string;
}
/**
 * An empty paragraph list without html gives an article with neither description nor summary.
 */
type Row = [author: PersonName, name: string, paragraphs: string[], likes: number, more?: More];

/**
 * Titles serve as keys: community.ts files the notes by name and derives the uuid for a comment
 * from the same text. A repeated title would replace the earlier note there, and a title changed
 * here must be changed in its comment rows too.
 */
const rows: Row[] = [
  [
    '周小满',
    '在洱海边住了三十天，我学会了慢慢走路',
    [
      '刚到的第一个星期，我还是会在六点醒来，下意识地去摸手机，看有没有漏掉的消息。',
      '# 第一周：和自己较劲',
      '房东阿姨每天早上把院子扫一遍，再给三角梅浇水。她说，水要浇在根上，浇在花上，花反而谢得快。我那时候没有听懂，只觉得她动作真慢。直到有一天下雨，我坐在廊下看她收衣服，一件一件叠好，雨已经打湿了半边袖子，她也不急。',
      '# 第二周：开始看见',
      '我开始记录每天看见的东西：码头上第三块木板是新换的；卖饵块的大叔只在有太阳的时候出摊；海鸥落下来之前，会先在风里停一下。把这些写下来以后，日子忽然变得很长，长到足够把一壶茶从浓喝到淡。',
      '# 离开的时候',
      '最后一天，阿姨送我一小包花籽。她说不用急着种，等你觉得有时间的时候再种。',
    ],
    1860,
    { pictures: ['院子 1000x500', '花籽 600x900'] },
  ],
  [
    '林间有鹿',
    '山居笔记：一只猫教我的事',
    ['它从不着急，也从不迟到。', '我把它的作息抄在了冰箱上。'],
    742,
    { pictures: ['山居 1200x800'] },
  ],
  [
    '林晓',
    '矿物颜料入门：从一块石头到一抹青',
    ['# 选石', '孔雀石看纹理，蓝铜矿看颜色。', '# 研磨', '先粗后细，水飞三次。'],
    318,
    { pictures: ['颜料 1000x500'] },
  ],
  [
    '沈墨',
    '古籍修复师的一天',
    [],
    205,
    {
      html: '<p>早上八点，先看<b>湿度计</b>。</p><h2>补洞</h2><p>虫洞要一个一个补，<i>急不得</i>。</p><ul><li>选纸</li><li>调浆</li><li>压平</li></ul><p>更多内容见 <a href="https://example.com">修复手册</a>。</p>',
    },
  ],
  ['老陈喝茶', '（未完待续）', [], 3],
  ['阮小满', '为什么我不再追求完美的茶席', ['因为茶会凉。'], 96, { pictures: ['茶凉了 1200x900'] }],
  ['陆知微', '给第一次参加文创市集的你：摊位、定价、包装与收款的十二条经验', ['提前一天去看场地。'], 1503],
  ['宋词', '年画里的门神为什么都瞪着眼', ['瞪眼是为了让你先笑。'], 64, { pictures: ['门神 900x1200'] }],
  ['孟川', '川藏线骑行装备清单（2025 版）', ['轮胎比决心重要。'], 2210, { pictures: ['单车 1200x800'] }],
  ['苏禾', '柿子染：从青柿到深褐', ['青柿捣碎，静置一年。'], 88],
  ['方知有', '手机也能拍好瀑布', ['把曝光往下拉。'], 17],
  ['江晚', '翻拍老照片的三个办法', ['避开反光是第一步。'], 140],
  ['温一壶', '梅子酒配方，十年没变过', ['一斤梅，二斤酒，三两糖。'], 930, { pictures: ['梅子 1000x1000'] }],
  ['许南乔', '一个人开书店的第四年', ['仍然没有赚钱，仍然没有关门。'], 4021],
  ['叶知秋', '如何读懂一方印', ['先看边，再看字。'], 52],
  ['司南', '地图收藏手记', ['每张地图都有一处故意画错的地方。'], 73],
  ['唐一诺', '写给三年后的自己', ['希望你还在画画。'], 11],
  ['林晓', '画不下去的时候，我就去洗笔', ['水变清的那一会儿，什么都不用想。'], 27],
];

/**
 * The summary is plain text: tags are cut out of HTML, and paragraphs are joined with nothing
 * between them once the heading marks are gone, so "# 选石" runs straight into the sentence after
 * it. Given html wins over paragraphs in both fields. Stars are a third of the likes, rounded
 * down, so 205 likes give 68.
 */
export const sampleArticles: StoredNote[] = rows.map(([author, name, paragraphs, likes_count, more = {}]) =>
  newNote(author, {
    type: 'articles',
    name,
    description: more.html ?? (paragraphs.length ? editorDocument(...paragraphs) : ''),
    summary: more.html?.replace(/<[^>]*>/g, '') ?? paragraphs.join('').replaceAll('# ', ''),
    images: more.pictures?.map(samplePicture) ?? [],
    likes_count,
    stars_count: Math.floor(likes_count / 3),
  }),
);
