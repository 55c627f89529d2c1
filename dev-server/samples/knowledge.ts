/*
 * Builds the sample works of knowledge with their categories, templates and the marks a member has
 * left on them. Works are written as short tuples under their category and expanded at load into
 * full records, to which the enterprise works are added when the table is built. Numbers not given
 * are derived from the name. Links between records rest on names as well, so the name of a work
 * must be unique across all categories and the enterprise works.
 */
import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import { enterpriseEssays } from '@/dev-server/samples/enterprise';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Essay, EssayCategory, EssayProductCategory, KnowledgeTemplate } from '@/records/knowledge';
import type { UploadData } from '@/records/stored-file';

/** That a member likes, keeps, has seen or has passed on a work. */
export interface EssayMark {
  /**
   * Who has left the mark; the samples below all belong to 林晓.
   */
  siteuser_id: number;
  essay_uuid: string;
}

/** The second one waits for its first work. */
const productCategories: EssayProductCategory[] = [{ name: '文化创意' }, { name: '科技创新' }];

interface More {
  /** Further ones. */
  authors?: PersonName[];
  /**
   * How many PDFs the work has; none if left out.
   */
  files?: number;
  /** Shows a video, not pictures. */
  video?: true;
  /** Likes and favourites follow from it. */
  views?: number;
}
/** An enterprise's own works name no author. */
type Work = [name: string, author: PersonName | null, price: number, more?: More];

/**
 * The key is the category's name, from which its uuid is derived. The enterprise works name their
 * categories in the same words, so 品牌设计 and 工艺标准 must stay spelled as they are. 工艺标准 is empty here
 * but still gets a work from there.
 */
const works: Record<string, Omit<EssayCategory, 'name'> & { works: Work[] }> = {
  国画: {
    type: 'user',
    is_pay: true,
    works: [
      ['青绿山水', '林晓', 1280, { files: 2, views: 306 }],
      ['荷塘清趣', '陈静', 680, { authors: ['周子轩', '吴若水'] }],
      ['秋江独钓', '周子轩', 960],
      [
        '松风听泉',
        '云水谣国画工作室（杭州）',
        2400,
        { authors: ['沈墨', '徐怀远', '高翔', '梁晨', '江晚'], files: 1 },
      ],
      ['雨后春山', '吴若水', 12.5, { authors: ['周子轩', '沈墨'], views: 96 }],
      ['寒梅映雪', '林晓', 880, { authors: ['沈墨'], video: true, views: 1410 }],
    ],
  },
  书法: {
    type: 'user',
    is_pay: true,
    works: [
      ['兰亭集句', '徐怀远', 520],
      ['心经小楷', '沈墨', 360, { files: 1 }],
      ['行书千字文', '徐怀远', 1500, { authors: ['沈墨'], files: 3 }],
      ['隶书五言联', '欧阳静怡', 299.9],
    ],
  },
  摄影: {
    type: 'user',
    is_pay: false,
    works: [
      ['江南晨雾', '高翔', 0],
      ['老街灯火', '王思远', 0, { files: 12 }],
      ['高原星空', '高翔', 0, { authors: ['许志强'] }],
      ['渔舟唱晚', '许志强', 0],
      ['梯田春耕', '曹雨桐', 0],
    ],
  },
  陶瓷: {
    type: 'user',
    is_pay: true,
    works: [
      ['影青执壶', '罗文博', 1680, { files: 1 }],
      ['天目茶盏', '罗文博', 320],
      ['青花缠枝瓶', '唐小雨', 2980, { authors: ['罗文博', '赵雪', '梁晨'] }],
    ],
  },
  刺绣: {
    type: 'user',
    is_pay: true,
    works: [
      ['双面绣团扇', '赵雪', 460, { authors: ['梁晨'] }],
      [
        '百鸟朝凤',
        '赵雪',
        5600,
        {
          authors: ['梁晨', '唐小雨', '苏禾', '江晚', '宋词', '沈墨', '周小满', '陆知微'],
          files: 4,
        },
      ],
      ['牡丹手帕', '梁晨', 88],
    ],
  },
  篆刻: {
    type: 'user',
    is_pay: false,
    works: [
      ['闲章一组', '沈墨', 0, { files: 1 }],
      ['十二生肖肖形印', '何伟', 0],
      ['平安喜乐', '沈墨', 0],
    ],
  },
  品牌设计: { type: 'enterprise', is_pay: true, works: [['绿源科技品牌手册', null, 3600, { files: 1 }]] },
  工艺标准: { type: 'enterprise', is_pay: false, works: [] },
};

/**
 * Picks the fields one by one so that the list of works does not end up in the stored category.
 */
const categories = Object.entries(works).map(([name, { type, is_pay }]): EssayCategory => ({
  name,
  type,
  is_pay,
}));

/**
 * The size is derived from the key unless one is passed; passing undefined also brings the derived
 * one, which sampleEssay relies on. The name is what follows the last slash, or the whole key if
 * there is none.
 */
const file = (
  key: string,
  id: number,
  size: UploadData['size'] = numberFor(key, 60_000) * 100,
): UploadData => ({
  id,
  key,
  name: key.slice(key.lastIndexOf('/') + 1),
  size,
});

/** Some files were sent with a text for their size. */
const sizes: Record<string, UploadData['size'][]> = { 青绿山水: [1_048_577, '1.5 KB'] };

/**
 * Differs from the codes of enterprise works by its prefix, YC in place of QY. The number is
 * padded to four digits, so 52 would give YC20250052.
 */
const sampleCode = (name: string) => `YC2025${String(numberFor(name, 1900)).padStart(4, '0')}`;

/** What works of several authors make use of: one of a person, and one of an enterprise. */
const codesUsed = [sampleCode('青绿山水'), enterpriseEssays[0]!.code];

/**
 * Turns one tuple into a full record. Likes and favourites are rounded shares of the views: 306
 * views give 51 likes and 22 favourites. These counts stand on their own and are not counted from
 * the tables of marks.
 */
function sampleEssay([name, author, price, more = {}]: Work, category: EssayCategory): Essay {
  // Views fall back to 96 or more, depending on the name, so the same work shows the same count on
  // each start.
  const { authors = [], files = 0, video, views = 96 + numberFor(name, 1900) } = more;
  // The empty part gives the picture that is also the cover, such as 青绿山水.png, followed by
  // 青绿山水局部.png and 青绿山水细节.png, with ids 0 to 2. They stay in image_list even for a work that shows
  // a video.
  const pictures = ['', '局部', '细节'].map((part, id) => file(`sample/works/${name}${part}.png`, id));
  const product = { name: '文化创意', uuid: sampleUuid('essay_product_category', '文化创意') };
  // Used for the joined category and for the plain field, so that both point to the same record.
  const category_uuid = sampleUuid('essay_category', category.name);
  // The list of authors starts with the main one, while member_uuids holds just the further ones.
  // An enterprise's work has null as its author, which gives an empty list and a null siteuser_id.
  // Works with further authors also quote the two codes in essay_list.
  return {
    name,
    code: sampleCode(name),
    image: `sample/works/${name}.png`,
    price,
    summary: author
      ? `《${name}》是${author}的原创作品，创作历时三个月。可授权用于出版、文创与展陈，欢迎联系作者。`
      : `《${name}》供合作伙伴查阅。`,
    image_list: pictures.map(({ key }, id) => ({ id, key, url: key })),
    images: video
      ? []
      : pictures.map(({ key, ...picture }) => ({ ...picture, key, data: { key, url: key } })),
    video: video ? [file(`sample/works/${name}.mp4`, 0)] : [],
    urllist: Array.from({ length: files }, (_, index) =>
      file(`sample/documents/${name}${index + 1}.pdf`, index, sizes[name]?.[index]),
    ),
    essayp: product,
    essayp_uuid: product.uuid,
    essayp_uuid_uuid: product.uuid,
    essayc: { uuid: category_uuid, data: category },
    essay_category_uuid: category_uuid,
    list: [author, ...authors].flatMap((one) => (one ? { name: one, proportion: 0 } : [])),
    essay_list: authors.length ? codesUsed.map((used) => ({ name: used, proportion: 0 })) : [],
    essaytype: category.type,
    is_active: true,
    state: 'pass',
    member_uuids: authors.map((other) => sampleUuid('member', other)),
    siteuser_id: author === null ? null : siteuserId(author),
    tomany__essay_favorite__essay_uuid__aggs: { count: Math.round(views / 14) },
    tomany__glance__essay_uuid__aggs: { count: views },
    tomany__like__essay_uuid__aggs: { count: Math.round(views / 6) },
  };
}

/**
 * Keeps the order of the categories, and of the works within each. An empty category adds nothing.
 */
const essays = categories.flatMap((category) =>
  works[category.name]!.works.map((work) => sampleEssay(work, category)),
);

const templates: Record<KnowledgeTemplate['type'], string[]> = {
  temple: ['作品授权合同.pdf', '原创作品登记申请表.pdf', '知识付费课程大纲 模板.pdf', '合伙人分成协议.pdf'],
  standard: [
    '非遗手工艺品分级标准.pdf',
    '数字藏品元数据著录规范.pdf',
    '原创摄影作品图像质量、色彩管理与交付格式技术要求（2026 年修订版）.pdf',
  ],
};

/**
 * The group's key is written into each template as its type; the cast is needed because
 * Object.entries gives keys as plain strings. The 60 is added so that a small derived number still
 * makes a believable size.
 */
const knowledgeTemplates = Object.entries(templates).flatMap(([type, names]) =>
  names.map((name) => ({
    name,
    size: `${numberFor(name, 900) + 60} KB`,
    url: `sample/templates/${name}`,
    type: type as KnowledgeTemplate['type'],
  })),
);

/** 林晓 has marked some works. */
const marksOn = (...names: string[]): EssayMark[] =>
  names.map((name) => ({ siteuser_id: siteuserId('林晓'), essay_uuid: sampleUuid('essay', name) }));

/**
 * Glances are taken from the works themselves: 林晓 has seen each one in essays that is not her own.
 * The enterprise work among them counts too, as its null owner differs from her id, but the ones
 * added from enterpriseEssays do not. Likes, favourites and shares are named by hand, and a
 * misspelt name would give a uuid that matches no work.
 */
export const knowledgeTables = () => ({
  essayProductCategories: createTable('essay_product_category', productCategories),
  essayCategories: createTable('essay_category', categories),
  essays: createTable('essay', [...essays, ...enterpriseEssays]),
  knowledgeTemplates: createTable('knowtemple', knowledgeTemplates),
  essayLikes: createTable('essay_like', marksOn('荷塘清趣', '秋江独钓', '兰亭集句', '老街灯火')),
  essayFavorites: createTable('essay_favorite', marksOn('荷塘清趣', '心经小楷')),
  essayGlances: createTable(
    'glance',
    marksOn(
      ...essays.filter(({ siteuser_id }) => siteuser_id !== siteuserId('林晓')).map(({ name }) => name),
    ),
  ),
  essayShares: createTable('essay_share', marksOn('江南晨雾', '荷塘清趣', '松风听泉')),
});
