/*
 * Provides the sample stores with their types and categories, and the shelves by which one store
 * sorts its own products. A store is a short row under its name, and sampleStore lays the row's
 * exceptions over a full set of defaults. Records refer to one another by uuids derived from table
 * and name, so they can be written in any order, and other samples reach a store or shelf through
 * storeUuid and shelfUuid.
 */
import { createTable, inDays, numberFor, sampleUuid } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { Category } from '@/records/category';
import type { FormDescription } from '@/records/forms';
import type { Store, StoreCategory, StoreConfig, StoreType } from '@/records/store';
import type { StoreApplication } from '@/records/store-application';

/** Each with what it is for. Who opens a shop that can be visited has to tell more. */
const types = {
  旗舰店: '以自有品牌经营，需提供商标注册证明',
  专营店: '经营一个或多个他人授权的品牌',
  个人工作室: '手艺人、设计师和自由职业者的小店',
  线下门店: '有实体经营场所，顾客可以到店消费',
};

/**
 * Belongs to 线下门店 alone; storeTables gives the other types an empty form.
 */
const premisesForm: FormDescription = {
  fields: [
    { key: 'area', label: '营业面积（平方米）', type: 'number', required: true },
    { key: 'fire_check', label: '已通过消防检查', type: 'bool', required: true },
    { key: 'photos', label: '店内照片', type: 'images' },
  ],
};

/** Each with the short name that its picture bears. */
const categoryNames = {
  非遗手作: '非遗',
  茶饮生活: '茶饮',
  图书文具: '图书',
  研学培训: '研学',
  版权服务: '版权',
  摄影写真: '摄影',
  家居木作: '木作',
  服饰配件: '服饰',
  餐饮美食: '餐饮',
  山野民宿: '民宿',
  亲子乐园: '亲子',
  花艺园林: '花艺',
};

/** What stands below a category; one is no longer offered. */
const subcategories: Record<string, string[]> = {
  非遗手作: ['陶瓷', '刺绣', '漆器', '竹编', '木版年画与剪纸'],
  陶瓷: ['青瓷', '紫砂'],
  茶饮生活: ['茶馆', '茶叶', '茶具'],
  餐饮美食: ['家常菜', '小吃', '烟酒'],
};
/**
 * storeTables keeps this subcategory in the table but marks it as not on sale. The text has to
 * equal the name in the list above, or nothing is withdrawn.
 */
const WITHDRAWN = '烟酒';

/**
 * The store is a prefix of the file names and need not be a key of the rows: 瓷坊 with 门头 gives
 * 瓷坊门头.png, and 瓷坊门头原图.png for the url.
 */
const photosOf = (store: string, ...subjects: string[]): Store['images'] =>
  subjects.map((subject) => ({
    type: 'image',
    value: `sample/stores/${store}${subject}.png`,
    data: { key: `sample/stores/${store}${subject}.png`, url: `sample/stores/${store}${subject}原图.png` },
  }));

/** With what only the merchant and the platform know. */
export type StoredStore = Store & Omit<StoreApplication, keyof Store>;

/**
 * Type and category are limited to the keys above, so a misspelt one does not compile. The last
 * part can override any default of sampleStore.
 */
type Row = [
  type: keyof typeof types,
  category: keyof typeof categoryNames,
  address: string,
  detail: string,
  more?: Partial<StoredStore>,
];

/**
 * The position of an entry decides the order of its store, counted from 1, so inserting one moves
 * all that follow.
 */
const rows = {
  青白瓷坊: [
    '旗舰店',
    '非遗手作',
    '江西省景德镇市珠山区',
    '陶阳里历史街区9号',
    {
      siteuser_id: siteuserId('林晓'),
      adcode: '360203',
      delivery_type: 'store',
      images: photosOf('瓷坊', '门头', '店堂', '窑炉'),
      description: '三代人守着一座柴窑，只烧青白瓷。',
      is_recommend: true,
      avg_price: 25800,
      sales: 1288,
      end_date: inDays(12),
    },
  ],
  绣娘工坊: ['个人工作室', '非遗手作', '江苏省苏州市姑苏区', '平江路88号', { avg_price: 16800 }],
  // Has no logo yet.
  纸间书房: [
    '专营店',
    '图书文具',
    '浙江省杭州市上城区',
    '中山南路312号',
    { image: null, delivery_type: 'store', state: 'pause', rating: 0, avg_price: 0 },
  ],
  半亩方塘研学社: [
    '线下门店',
    '研学培训',
    '浙江省杭州市余杭区',
    '良渚文化村玉鸟路1号',
    { features: ['zelprod', 'zelsvc'], images: photosOf('研学社', '营地'), avg_price: 36800 },
  ],
  墨池考级中心: [
    '专营店',
    '研学培训',
    '浙江省绍兴市越城区',
    '书圣故里26号',
    { is_recommend: true, is_own: true },
  ],
  听雨茶馆: [
    '线下门店',
    '茶饮生活',
    '浙江省杭州市西湖区',
    '龙井路12号',
    { features: ['zelsvc'], rating: 4.5, avg_price: 2550 },
  ],
  '云水间·宋代点茶与香道体验馆（西湖店）': [
    '线下门店',
    '茶饮生活',
    '浙江省杭州市西湖区',
    '北山街84号抱青别墅东侧二层（从宝石山下二弄进，门口有一棵大樟树）',
    { features: ['zelprod', 'zelsvc'], avg_price: 128000 },
  ],
  知产管家: ['专营店', '版权服务', '上海市浦东新区', '张江路665号', { features: ['zelsvc'], avg_price: 0 }],
  // Has just opened: nothing is known of it yet.
  竹里人家: [
    '线下门店',
    '山野民宿',
    '浙江省湖州市安吉县',
    '竹海村17号',
    {
      images: undefined,
      features: [],
      rating: undefined,
      avg_price: undefined,
      position: '',
      contact_mobile: '',
    },
  ],
  拾光照相馆: [
    '线下门店',
    '摄影写真',
    '上海市黄浦区',
    '福州路300号',
    { features: ['zelsvc'], avg_price: 39900 },
  ],
  木作日常: ['个人工作室', '家居木作', '福建省莆田市仙游县', '榜头镇坝下街5号'],
  蓝染小铺: ['个人工作室', '服饰配件', '贵州省黔东南州丹寨县', '石桥村', { rating: 4.9 }],
  古琴里: ['线下门店', '研学培训', '江苏省扬州市广陵区', '东关街276号', { features: ['zelsvc'] }],
  巷口书咖: [
    '线下门店',
    '餐饮美食',
    '湖南省长沙市天心区',
    '坡子街123号',
    { avg_price: 3200, state: 'pause' },
  ],
  小满手工教室: ['线下门店', '亲子乐园', '四川省成都市锦江区', '镋钯街35号', { features: ['zelsvc'] }],
  一枝春花房: ['个人工作室', '花艺园林', '云南省昆明市呈贡区', '斗南花市B区18号', { avg_price: 9900 }],
  绿源生活馆: [
    '旗舰店',
    '餐饮美食',
    '浙江省杭州市滨江区',
    '江南大道588号',
    { siteuser_id: siteuserId('绿源科技'), state: 'pause' },
  ],
  // Waits to be approved.
  青禾小院: [
    '线下门店',
    '餐饮美食',
    '浙江省金华市兰溪市',
    '诸葛八卦村2号',
    { siteuser_id: siteuserId('青禾农业'), adcode: '330781', apply_state: 'tocheck', state: 'pause' },
  ],
  // Were refused, one without a reason: it dates from before the types of stores had forms of their own.
  静好花艺: [
    '个人工作室',
    '花艺园林',
    '上海市徐汇区',
    '漕溪北路398号',
    {
      siteuser_id: siteuserId('陈静'),
      adcode: '310104',
      apply_state: 'refuse',
      refuse_reason: '营业执照已过期，请上传最新的执照',
      state: 'pause',
    },
  ],
  何记修表: [
    '个人工作室',
    '家居木作',
    '广东省广州市番禺区',
    '植村工业一路',
    {
      siteuser_id: siteuserId('何伟'),
      adcode: '440113',
      apply_state: 'refuse',
      state: 'pause',
      infoform: undefined,
      infoformdata: undefined,
    },
  ],
} satisfies Record<string, Row>;

/**
 * The exact names survive because the rows are checked with satisfies; an annotation as a record
 * of strings would widen this type to any string.
 */
export type StoreName = keyof typeof rows;

/**
 * Is handed to map directly, so its parameters have to stay an entry and its index.
 */
const sampleStore = ([name, row]: [string, Row], index: number): StoredStore => {
  const [type, category, address, detail, more] = row;
  // The source of the made-up figures: 123 would give a rating and a score of 4.3, sales of 861
  // and an average price of 6230. A row that overrides the rating leaves the score as it was.
  const variant = numberFor(name, 900);
  // The exceptions have to be spread last to win over the defaults. A key set to undefined wins as
  // well, which is how 竹里人家 comes to have no rating; a key left out keeps the default. The logo is
  // found by the first two characters of the name, 青白 for 青白瓷坊, so stores that begin alike would
  // share one.
  return {
    siteuser_id: null,
    apply_state: 'success',
    name,
    image: `sample/logos/${name.slice(0, 2)}.png`,
    images: [],
    description: `${name}，${category}，欢迎来店里坐坐。`,
    type_uuid: sampleUuid('zelstore_type', type),
    category_uuid: sampleUuid('zelstore_category', category),
    features: ['zelprod'],
    delivery_type: 'platform',
    state: 'open',
    service_hours: '周一至周日 09:00-21:00',
    contact_mobile: '0571-88001234',
    address,
    detail,
    position: '120.130396,30.259242',
    is_own: false,
    is_recommend: false,
    order: index + 1,
    rating: 4 + (variant % 10) / 10,
    score: 4 + (variant % 10) / 10,
    sales: variant * 7,
    reviews_count: 0,
    avg_price: 5000 + variant * 10,
    end_date: inDays(400),

    contact_name: '王经理',
    adcode: '',
    province: '',
    city: '',
    district: '',
    xregion: {},
    xposition: {},
    infoform: {},
    infoformdata: {},
    license_image: 'sample/certification/营业执照.png',
    license_file: '',
    refuse_reason: '',
    service_rate: 0,
    shipment_merge_mode: 'default',
    stars_count: 0,
    _resource_uri: 'db.dataset.data?table_name=zelstore_store',
    ...more,
  };
};

/**
 * Accepts only names from the rows, so a reference to a store that has been renamed or removed
 * stops compiling.
 */
export const storeUuid = (name: StoreName) => sampleUuid('zelstore_store', name);

export const storeConfig: StoreConfig = { is_open_apply: true, contact_mobile: '4008001234' };

/** How a store orders its own products. */
interface StoreShelf extends Category {
  store_uuid: string;
}

/** Those of 墨池考级中心; the other stores have none. */
const shelves = { 考级课程: ['书画', '古琴', '国学', '新媒体'], 师资培训: [] } as const;

/**
 * Covers the names inside the lists, such as 书画, but not the roots they stand under. A product can
 * therefore not be put directly on 考级课程.
 */
export type ShelfName = (typeof shelves)[keyof typeof shelves][number];

/**
 * Takes any string and not just a ShelfName, because the roots need a uuid too.
 */
export const shelfUuid = (name: string) => sampleUuid('zelprod_store_product_category', name);

/**
 * Each root is followed by its own shelves, which point to it by uuid. 师资培训 has none and yields
 * only itself, so two roots and four shelves make six records.
 */
const sampleShelves = Object.entries(shelves).flatMap(([root, names]): StoreShelf[] => [
  { name: root, parent_uuid: null, store_uuid: storeUuid('墨池考级中心') },
  ...names.map((name) => ({
    name,
    parent_uuid: shelfUuid(root),
    store_uuid: storeUuid('墨池考级中心'),
  })),
]);

/**
 * Top-level categories find their picture by the short name, subcategories by their full one; the
 * short name is then dropped and not stored. 陶瓷 stands below 非遗手作 and has 青瓷 and 紫砂 below itself,
 * so the tree is three levels deep. Parents are found by name alone, which means a category name
 * may occur only once in the whole tree.
 */
export const storeTables = () => ({
  stores: createTable('zelstore_store', Object.entries(rows).map(sampleStore)),
  storeTypes: createTable<StoreType>(
    'zelstore_type',
    Object.entries(types).map(([name, summary]) => ({
      name,
      summary,
      image: `sample/store-types/${name.slice(0, 2)}.png`,
      is_infoform: name === '线下门店',
      infoform: name === '线下门店' ? premisesForm : {},
    })),
  ),
  storeCategories: createTable<StoreCategory>(
    'zelstore_category',
    [
      ...Object.entries(categoryNames).map(([name, short]) => ({ name, short, parent_uuid: null })),
      ...Object.entries(subcategories).flatMap(([parent, names]) =>
        names.map((name) => ({ name, short: name, parent_uuid: sampleUuid('zelstore_category', parent) })),
      ),
    ].map(({ short, ...category }) => ({
      ...category,
      image: `sample/categories/${short}.png`,
      is_onsale: category.name !== WITHDRAWN,
    })),
  ),
  storeShelves: createTable<StoreShelf>('zelprod_store_product_category', sampleShelves),
});
