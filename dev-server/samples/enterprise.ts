/*
 * Builds the sample enterprises with their deposits, ratings and works, and a library of documents
 * and videos. Short literal lists are expanded into full records when the module loads, and the
 * exported function turns those into tables on each call. Records refer to one another through
 * sampleUuid with a table name and a record name, so the full company name has to be spelled the
 * same wherever it is used. The works of 绿源科技 go into no table here but are exported as finished
 * essays.
 */
import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { Deposit, Enterprise, LibraryFile } from '@/records/enterprise';
import type { Essay } from '@/records/knowledge';

/**
 * The record as the table keeps it: the listing flag is added here, and every sample below sets it
 * to true.
 */
export interface StoredEnterprise extends Enterprise {
  /** Others find it and its works. */
  is_listed: boolean;
}

/** As many as the app asks for at once. */
const enterpriseNames = [
  '绿源科技',
  '云帆文化传播',
  '青禾农业',
  '拾光影像',
  '墨言出版',
  '南山茶业',
  '知行教育',
  '蓝鲸海洋',
  '匠心木作',
  '星河软件',
  '百川环保',
  '锦绣丝绸',
  '山海文旅',
  '同心医疗',
  '晨曦新能源',
  '古韵陶瓷',
  '飞羽体育',
  '稻香食品',
  '方圆设计',
  '长风物流',
  '听雨乐器',
  '远见管理咨询（上海）',
];

/**
 * The stored name carries the suffix, so 绿源科技 becomes 绿源科技有限公司, and uuids elsewhere are made from
 * that long form. The logo file is named by the first two characters, as in sample/logos/绿源.png,
 * so two names that begin alike would share one logo. Spreading false adds nothing, which leaves
 * the logo key out altogether.
 */
const enterprises = enterpriseNames.map((name): StoredEnterprise => ({
  name: `${name}有限公司`,
  // One has not sent its logo yet.
  ...(!name.startsWith('远见') && { logo: `sample/logos/${name.slice(0, 2)}.png` }),
  is_deposit: name === '青禾农业',
  is_listed: true,
}));

/** The first one is still lodged. */
const deposits = Object.fromEntries(
  ['待提现', '已申请', '已退回'].map((name, index): [string, Deposit & { enterprise_uuid: string }] => [
    name,
    {
      enterprise_uuid: sampleUuid('enterprise', '青禾农业有限公司'),
      price: 500000,
      is_apply: index > 0,
      is_return: index > 1,
    },
  ]),
);

/** What one member thinks of an enterprise. */
interface Rating {
  siteuser_id: number;
  enterprise_uuid: string;
  /** Up to 10. */
  point: number;
}

/**
 * The index picks both the enterprise and the point: 绿源科技 gets 6, 8 and 10, and 云帆文化传播 gets 7 and
 * 9, so both average 8. A sixth name would get 11 and break the limit of 10.
 */
const ratings = (['王思远', '陈静', '周子轩', '沈墨', '高翔'] as const).map((name, index): Rating => ({
  siteuser_id: siteuserId(name),
  enterprise_uuid: sampleUuid('enterprise', `${enterpriseNames[index % 2]}有限公司`),
  point: 6 + index,
}));

interface Work {
  category: '品牌设计' | '工艺标准';
  /** By the ending of its file. */
  media: ('png' | 'mp4')[];
  /**
   * How many PDFs hang on the work; left out, it counts as 0 and the list of files is empty.
   */
  files?: number;
}

/** What 绿源科技 shows on its page. */
const works: Record<string, Work> = {
  新品包装视觉方案: { category: '品牌设计', media: ['png', 'mp4'], files: 2 },
  企业宣传折页: { category: '品牌设计', media: [] },
  展台搭建图集: { category: '品牌设计', media: ['png', 'png', 'png'] },
  茶叶烘焙工艺卡: { category: '工艺标准', media: ['mp4'], files: 1 },
};

/**
 * The order of the works matters, as the code of the first one is quoted by works of several
 * authors. The code is padded to four digits, so 37 would end in 0037. Picture ids and file
 * numbers both start at 1.
 */
export const enterpriseEssays = Object.entries(works).map(
  ([name, { category, media, files = 0 }]): Essay => ({
    name,
    code: `QY2025${String(numberFor(name, 1900)).padStart(4, '0')}`,
    image: `sample/works/${name}.png`,
    type: 'pdf',
    price: 1200,
    summary: `《${name}》供合作伙伴查阅。`,
    images: media.map((ending, index) => ({
      id: index + 1,
      mimeType: ending === 'mp4' ? 'video/mp4' : 'image/png',
      data: { key: `sample/works/${name}${index + 1}.${ending}` },
    })),
    urllist: Array.from({ length: files }, (_, index) => {
      // Serves as the end of the key and as the name shown, so the two cannot drift apart.
      const file = `${name}${index + 1}.pdf`;
      return { key: `sample/documents/${file}`, name: file };
    }),
    essayp_uuid: sampleUuid('essay_product_category', '文化创意'),
    essay_category_uuid: sampleUuid('essay_category', category),
    siteuser_id: siteuserId('绿源科技'),
    enterprise_uuid: sampleUuid('enterprise', '绿源科技有限公司'),
    tomany__essay_favorite__essay_uuid__aggs: { count: numberFor(name, 40) },
    tomany__glance__essay_uuid__aggs: { count: 600 + numberFor(name, 900) },
    tomany__like__essay_uuid__aggs: { count: numberFor(name, 90) },
  }),
);

/** Each with the subject that its picture shows. */
const documents = {
  登记: '原创作品登记指南',
  产权: '知识产权入门手册',
  品牌: '品牌视觉规范模板',
  非遗: '非遗技艺传承名录',
  入驻: '企业入驻操作说明',
  文创: '文创产品开发流程与质量检验标准（2025年修订版）',
  授权: '版权授权合同范本',
  釉料: '陶瓷釉料配方集',
  茶叶: '茶叶分级标准',
  展会: '展会布展手册',
  研学: '乡村研学课程大纲',
  数字: '数字藏品白皮书',
  手作: '手工皂安全须知',
  布光: '摄影棚布光图解',
};

const videos = {
  茶艺: '茶艺入门十讲',
  拉坯: '拉坯成型技法',
  苏绣: '苏绣针法示范',
  国画: '国画用墨与设色',
  榫卯: '木作榫卯拆解',
  脚本: '短视频脚本写作',
  良渚: '走进良渚：五千年的水利工程',
  直播: '企业直播间搭建',
  古琴: '古琴减字谱识读',
};

/**
 * The short subject names the cover and the full title names the file: 茶艺 gives
 * sample/library/茶艺.png and sample/library/茶艺入门十讲.mp4. The ending must bring its own dot.
 */
const files = (names: Record<string, string>, filetype: string, ending: string) =>
  Object.entries(names).map(([subject, name]): LibraryFile => ({
    name,
    image: `sample/library/${subject}.png`,
    url: `sample/library/${name}${ending}`,
    filetype,
  }));

/**
 * Documents come before videos, 14 and then 9.
 */
const libraryFiles = [...files(documents, 'file', '.pdf'), ...files(videos, 'video', '.mp4')];

export const enterpriseTables = () => ({
  enterprises: createTable('enterprise', enterprises),
  libraryFiles: createTable('database', libraryFiles),
  deposits: createTable('deposit_log', deposits),
  ratings: createTable('essay_point', ratings),
});
