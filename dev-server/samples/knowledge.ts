import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Essay, EssayCategory, EssayProductCategory } from '@/records/knowledge';

/** That a member likes, keeps, has seen or has passed on a work. */
export interface EssayMark {
  siteuser_id: number;
  essay_uuid: string;
}

/** The second one waits for its first work. */
const productCategories: EssayProductCategory[] = [{ name: '文化创意' }, { name: '科技创新' }];

interface More {
  /** Further ones. */
  authors?: PersonName[];
  files?: number;
  /** Likes and favourites follow from it. */
  views?: number;
}
type Work = [name: string, author: PersonName, price: number, more?: More];

const works: Record<string, { is_pay: boolean; works: Work[] }> = {
  国画: {
    is_pay: true,
    works: [
      ['青绿山水', '林晓', 1280, { files: 2 }],
      ['荷塘清趣', '陈静', 680, { authors: ['周子轩', '吴若水'] }],
      ['秋江独钓', '周子轩', 960],
      [
        '松风听泉',
        '云水谣国画工作室（杭州）',
        2400,
        { authors: ['沈墨', '徐怀远', '高翔', '梁晨', '江晚'], files: 1 },
      ],
      ['雨后春山', '吴若水', 12.5, { views: 96 }],
      ['寒梅映雪', '林晓', 880],
    ],
  },
  书法: {
    is_pay: true,
    works: [
      ['兰亭集句', '徐怀远', 520],
      ['心经小楷', '沈墨', 360, { files: 1 }],
      ['行书千字文', '徐怀远', 1500, { authors: ['沈墨'], files: 3 }],
      ['隶书五言联', '欧阳静怡', 299.9],
    ],
  },
  摄影: {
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
    is_pay: true,
    works: [
      ['影青执壶', '罗文博', 1680, { files: 1 }],
      ['天目茶盏', '罗文博', 320],
      ['青花缠枝瓶', '唐小雨', 2980, { authors: ['罗文博', '赵雪', '梁晨'] }],
    ],
  },
  刺绣: {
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
    is_pay: false,
    works: [
      ['闲章一组', '沈墨', 0, { files: 1 }],
      ['十二生肖肖形印', '何伟', 0],
      ['平安喜乐', '沈墨', 0],
    ],
  },
};

const categories: EssayCategory[] = [
  ...Object.entries(works).map(([name, { is_pay }]) => ({ name, type: 'user' as const, is_pay })),
  { name: '品牌设计', type: 'enterprise', is_pay: true },
  { name: '工艺标准', type: 'enterprise', is_pay: false },
];

function sampleEssay(
  [name, author, price, { authors = [], files = 0, views = 96 + numberFor(name, 1900) } = {}]: Work,
  category: string,
): Essay {
  return {
    name,
    code: `YC2025${String(numberFor(name, 1900)).padStart(4, '0')}`,
    image: `sample/works/${name}.png`,
    price,
    summary: `《${name}》是${author}的原创作品，创作历时三个月。可授权用于出版、文创与展陈，欢迎联系作者。`,
    image_list: ['', '局部', '细节'].map((part, id) => {
      const key = `sample/works/${name}${part}.png`;
      return { id, key, url: key };
    }),
    essayp_uuid: sampleUuid('essay_product_category', '文化创意'),
    essay_category_uuid: sampleUuid('essay_category', category),
    urllist: Array.from({ length: files }, (_, file) => ({
      key: `sample/documents/${name}${file + 1}.pdf`,
      name: `${name}${file + 1}.pdf`,
    })),
    member_uuids: authors.map((other) => sampleUuid('member', other)),
    siteuser_id: siteuserId(author),
    tomany__essay_favorite__essay_uuid__aggs: { count: Math.round(views / 14) },
    tomany__glance__essay_uuid__aggs: { count: views },
    tomany__like__essay_uuid__aggs: { count: Math.round(views / 6) },
  };
}

const essays = Object.entries(works).flatMap(([category, { works: ofCategory }]) =>
  ofCategory.map((work) => sampleEssay(work, category)),
);

/** 林晓 has marked some works. */
const marksOn = (...names: string[]): EssayMark[] =>
  names.map((name) => ({ siteuser_id: siteuserId('林晓'), essay_uuid: sampleUuid('essay', name) }));

export const knowledgeTables = () => ({
  essayProductCategories: createTable('essay_product_category', productCategories),
  essayCategories: createTable('essay_category', categories),
  essays: createTable('essay', essays),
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
