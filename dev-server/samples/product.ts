/*
 * Turns a nested literal of shelves into the shop's category and product tables, and holds the
 * shop's configuration. sampleShop walks the nesting depth first: an object makes categories, an
 * array makes products of the category above it, and first-level name, category and store are
 * handed down on the way. Each row passes through sampleProduct, which takes its texts from
 * aboutProduct and its choices and SKUs from propertyOf. productTables repeats the walk on each
 * call and dates the products back from the current time.
 */
import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import { aboutProduct, attributeForm, categoryForms } from '@/dev-server/samples/product-about';
import { shelfUuid, storeUuid, type ShelfName, type StoreName } from '@/dev-server/samples/store';
import type { Product, ProductCategory, ShopConfig } from '@/records/product';
import type { ProductProperty, Sku } from '@/records/sku';

const DAY = 86_400_000;

/**
 * The exceptions that a row can state. What it leaves out is filled in by sampleProduct and
 * propertyOf.
 */
interface More {
  /** What it costs elsewhere, in yuan; unless given, about a fifth more. Null for a product without such a price. */
  compare?: number | null;
  /** What it can be chosen by, and what each value adds to the price. */
  options?: Record<string, Record<string, number>>;
  /** A combination that is not for sale. */
  off?: string;
  /** Unless given, there are plenty. */
  stock?: number;
  /** Where its store has put it, if that has an order of its own. */
  own?: ShelfName;
  /** Is sent, unlike the courses or services beside it. */
  sent?: true;
}
/** The subject names what the picture shows; a product may have none yet. */
type Row = [name: string, subject: string | null, yuan: number, exp: number, more?: More];
/** The products of a category, or the categories below it. */
type Shelf = Row[] | { [category: string]: Shelf };

const shelves: Record<string, Shelf> = {
  文创礼品: {
    茶席器皿: {
      茶盏: [
        [
          '天青釉手拉坯品茗杯（单只礼盒装，附收藏证书）',
          '品茗杯',
          128,
          10,
          { options: { 釉色: { 天青: 0, 月白: 0 }, 容量: { '80ml': 0, '150ml': 40 } }, off: '月白_80ml' },
        ],
        ['建窑油滴天目茶盏', '天目盏', 268, 30],
      ],
      茶壶: [
        ['一壶两杯旅行茶具', '旅行壶', 159, 0, { options: { 颜色: { 墨黑: 0, 竹青: 0 } } }],
        ['紫砂西施壶', '西施壶', 680, 60, { compare: 980 }],
      ],
    },
    文房雅物: [
      ['山水鎏金黄铜书签', '书签', 39, 0],
      ['徽墨歙砚文房四宝套装', '文房', 398, 20, { compare: 520 }],
      ['宣纸手工线装笔记本', '笔记本', 45, 0],
      ['二十四节气火漆印章礼盒', '火漆印', 118, 5],
      ['花梨木镇纸', null, 86, 0],
      ['节气日历（2026）', '日历', 68, 0],
    ],
    服饰配件: [
      ['敦煌藻井真丝方巾', '方巾', 299, 15, { options: { 尺寸: { '53cm': 0, '90cm': 200 } } }],
      ['苏绣团扇', '团扇', 168, 10],
      ['蓝染棉麻帆布包', '帆布包', 79, 0, { compare: null }],
      ['景泰蓝胸针', '胸针', 136, 5, { stock: 3 }],
      ['缂丝香囊', null, 58, 0],
    ],
    家居摆件: [
      ['莲花倒流香炉', '香炉', 188, 10],
      ['故园四季木版年画（装裱）', '年画', 228, 10],
    ],
  },
  非遗手作: {
    刺绣: [
      ['双面绣台屏《荷塘清趣》', '台屏', 2680, 120, { compare: 3200 }],
      ['苏绣入门材料包', '材料包', 89, 0],
    ],
    木作: [
      ['鲁班锁六件套', '鲁班锁', 99, 0],
      ['榫卯小凳DIY套件', '小凳', 199, 10],
    ],
    竹编: [['竹丝扣瓷茶具', '扣瓷', 560, 40]],
  },
  研学课程: {
    线上课: [
      ['国画山水十二讲', '国画课', 199, 0, { own: '书画', options: { 班型: { 自学: 0, 点评: 200 } } }],
      ['篆刻入门八讲', '篆刻课', 168, 0, { own: '书画' }],
      ['古琴减字谱识读', '古琴课', 149, 0, { own: '古琴' }],
      ['短视频脚本写作训练营', '写作课', 99, 0, { own: '新媒体' }],
    ],
    线下营: [
      ['景德镇陶瓷三日研学（含食宿）', '陶瓷营', 1980, 50],
      ['良渚亲子考古一日营', '考古营', 368, 0],
    ],
    考级测评: [
      [
        '书法等级测试冲刺营（线上，含三次老师批改）',
        '书法测试',
        268,
        10,
        { own: '书画', options: { 书体: { 楷书: 0, 行书: 0 }, 级别: { '1-3级': 0, '4-6级': 60 } } },
      ],
      ['国画等级测试模拟卷（十套）', '国画测试', 59, 0, { own: '书画' }],
      ['古琴水平测试一对一辅导', '古琴测试', 320, 20, { own: '古琴' }],
      ['茶艺师理论测试题库', '茶艺测试', 39, 0, { own: '国学' }],
      ['普通话水平测试考前训练', '普通话', 128, 0, { own: '国学' }],
      ['色彩感知测试卡', '测试卡', 45, 0, { own: '书画', sent: true, compare: null }],
      ['宣纸洇墨测试小样（24种）', '洇墨小样', 36, 0, { own: '书画', sent: true }],
      ['矿物颜料耐光测试色卡', '色卡', 88, 0, { own: '书画', sent: true }],
      ['陶土烧成测试片套装', null, 52, 0, { own: '书画', sent: true }],
      ['儿童美术素养测试（含老师解读报告与家庭练习建议）', '美术素养', 99, 0, { own: '书画' }],
      ['传统文化知识测试题册', '题册', 28, 0, { own: '国学', sent: true }],
      ['职业兴趣测试与解读（60分钟）', '职业兴趣', 200, 0, { own: '新媒体' }],
      ['短视频账号定位测试', '账号定位', 68, 0, { own: '新媒体' }],
    ],
  },
  图书画册: [
    ['《江南园林图录》', '园林', 168, 0],
    ['《中国传统色》', '传统色', 98, 0],
    ['《民间纹样集成》全三册', '纹样', 298, 0],
  ],
  版权服务: {
    登记: [
      ['作品著作权登记（普通件）', '登记', 300, 0],
      ['作品著作权登记（加急件）', '加急', 800, 0],
    ],
    咨询: [['版权律师一对一咨询（60分钟）', '咨询', 500, 20]],
    鉴定: [['原创性检索报告', '检索', 260, 0]],
  },
  企业品牌定制: [
    ['品牌标志设计', '标志', 3800, 100, { options: { 方案: { 两套: 0, 四套: 2600 } } }],
    ['商务礼品定制（50份起）', '礼品', 88, 0, { sent: true }],
  ],
  节令限定: [],
};

/** Whose products a category holds; the others are the shop's own. */
const sellers: Partial<Record<string, StoreName>> = {
  茶席器皿: '青白瓷坊',
  刺绣: '绣娘工坊',
  线上课: '墨池考级中心',
  考级测评: '墨池考级中心',
  线下营: '半亩方塘研学社',
  图书画册: '纸间书房',
};

/**
 * Amounts are held in fen and shown in yuan: 16800 becomes ¥ 168.00.
 */
const yuanText = (fen: number) => `¥ ${(fen / 100).toFixed(2)}`;

/**
 * Needs at least one price, since the minimum of an empty list is Infinity. Equal ends give a
 * single amount, while 12800 and 16800 give ¥ 128.00 ~ ¥ 168.00.
 */
function priceRange(prices: number[]) {
  const [lowest, highest] = [Math.min(...prices), Math.max(...prices)].map(yuanText);
  return lowest === highest ? lowest! : `${lowest} ~ ${highest}`;
}

/** Each combination of the options is a SKU. Those of another colour have a picture of their own. */
function propertyOf(price: number, { options = {}, off }: More, subject: string | null): ProductProperty {
  // An option changes the picture when its name ends in 色 or 类, as 釉色 and 颜色 do; 容量 does not. A
  // product without a subject has no such pictures either.
  const imageOf = (name: string, value: string) =>
    subject && /[色类]$/.test(name) ? `sample/products/${value}${subject}.png` : null;
  const properties = Object.entries(options).map(([name, values], index) => ({
    key: `property${index + 1}`,
    name,
    values: Object.keys(values).map((value) => ({ key: value, value, image: imageOf(name, value) })),
  }));
  // Starts from one empty list and extends each list by every value of the next property, so the
  // last property changes fastest. Two glazes and two volumes give 天青_80ml, 天青_150ml, 月白_80ml and
  // 月白_150ml. Without options the one empty list remains, which is why the return below checks for
  // options before it hands out SKUs.
  const combinations = properties.reduce<string[][]>(
    (chosen, { values }) => chosen.flatMap((keys) => values.map(({ key }) => [...keys, key])),
    [[]],
  );
  const sku = combinations.map((keys, index): Sku => {
    // A key's position in its list is also the position of its property, which is how a bare value
    // finds its name again.
    const details = keys.map((value, position) => {
      const { name } = properties[position]!;
      return { name, value, image: imageOf(name, value) };
    });
    // The additions of all chosen values are summed in yuan: 天青 with 150ml adds 0 + 40, so a price
    // of 12800 becomes 16800.
    const extra = details.reduce((sum, { name, value }) => sum + options[name]![value]!, 0);
    // Joined in the order of the properties. The value of off has to be written in the same order
    // to match, as 月白_80ml is.
    const key = keys.join('_');
    // The combination named by off stays in the list as an inactive SKU, so the numbering of the
    // others does not shift. Stock grows by 7 with each position: 12, 19, 26, 33.
    return {
      key,
      property_keys: keys,
      property_details: details,
      description: details.map(({ name, value }) => `${name}:${value}`).join(' '),
      config: { active: key !== off, price: price + extra * 100, stock: 12 + index * 7 },
    };
  });
  return { type: 'property', properties, sku: Object.keys(options).length ? sku : [] };
}

/** Where a product stands. */
interface Place {
  /** Of the first level. */
  shelf: string;
  category_uuid: string;
  store_uuid: string;
}

/**
 * The shelf serves only to choose texts and is taken out of the place here; the category and the
 * store that remain are spread into the record.
 */
function sampleProduct(
  [name, subject, yuan, exp, more = {}]: Row,
  { shelf, ...place }: Place,
  order: number,
) {
  // Tags, summary, number of pictures, sales and the default stock hang on this number, so a new
  // name for a product can change all of them.
  const variant = numberFor(name, 900);
  // The default comparison price is worked out in yuan and ends in 9: for 128, 12 percent is
  // 15.36, rounded up to 16, and 16 * 10 - 1 is 159. Defaults replace undefined but not null, so a
  // null in the row survives and keeps compare_price out of the record.
  const { compare = Math.ceil(yuan * 0.12) * 10 - 1, stock = 20 + (variant % 180), sent } = more;
  // Rows are written in yuan, records hold fen.
  const price = yuan * 100;
  const property = propertyOf(price, more, subject);
  const skus = property.sku!;
  // With SKUs, price range and stock are taken from them, otherwise from the row. An inactive SKU
  // counts in the range but not in the stock: the 品茗杯 has 12 + 19 + 33 = 64. Where sent is
  // undefined, aboutProduct falls back on judging by the shelf.
  const product: Product = {
    name,
    image: subject && `sample/products/${subject}.png`,
    ...aboutProduct(name, subject, shelf, variant, sent),
    price,
    ...(compare && { compare_price: compare * 100 }),
    _price_range: priceRange(skus.length ? skus.map(({ config }) => config.price) : [price]),
    stock: skus.length
      ? skus.reduce((sum, { config }) => sum + (config.active ? config.stock : 0), 0)
      : stock,
    sales: variant,
    exp,
    is_property: skus.length > 0,
    property,
    order,
    ...place,
    store_product_category_uuid: more.own ? shelfUuid(more.own) : '',
    is_pshop: variant % 3 !== 2,
    ...(variant % 3 !== 2 && { _pshop_money: price / 10 }),
  };
  return product;
}

/** The categories of the shelves, each followed by those below it, and their products. */
function sampleShop() {
  const categories: ProductCategory[] = [];
  const products: Product[] = [];
  // The place is missing only for the root, which has to be an object: rows directly at the root
  // would have no category to belong to.
  const fill = (shelf: Shelf, place?: Place) => {
    if (Array.isArray(shelf)) {
      // The order counts from 1 through all shelves and does not start again in each category.
      for (const row of shelf) products.push(sampleProduct(row, place!, products.length + 1));
      return;
    }
    for (const [name, inner] of Object.entries(shelf)) {
      // Worked out from the name alone, so products and subcategories can refer to the category
      // before any table exists. Two categories of one name would share this uuid, even on
      // different levels.
      const category_uuid = sampleUuid('zelprod_category', name);
      const attribute_form = categoryForms[name] ?? {};
      categories.push({
        name,
        parent_uuid: place?.category_uuid ?? null,
        is_attribute: name in categoryForms,
        attribute_form,
      });
      // A category without a seller of its own inherits the store of the one above it: 茶盏 gets
      // 青白瓷坊 through 茶席器皿. With no seller anywhere above, the uuid is empty.
      const seller = sellers[name];
      // The first level's name is carried down unchanged, because aboutProduct finds its texts by
      // it and not by the name of the innermost category.
      fill(inner, {
        shelf: place?.shelf ?? name,
        category_uuid,
        store_uuid: seller ? storeUuid(seller) : (place?.store_uuid ?? ''),
      });
    }
  };
  fill(shelves);
  return { categories, products };
}

export const shopConfig: ShopConfig = {
  is_search_image: true,
  vuqapp_images: ['新春文创季', '非遗手作展', '研学早鸟价'].map((title) => ({
    type: 'image',
    value: `sample/banners/${title}.png`,
  })),
  is_show_app_forward: false,
  zovur_related_vuqapp: 'gh_0a1b2c3d4e5f',
  is_attribute: true,
  attribute_form: attributeForm,
};

export const productTables = () => {
  const { categories, products } = sampleShop();
  // Older than all orders and reviews of them.
  const times = products.map(({ name }, index) => [name, Date.now() - (120 + index) * DAY] as const);
  // The first product is dated 120 days back and each following one a day earlier. Dates are keyed
  // by product name, so names have to be unique.
  return {
    productCategories: createTable('zelprod_category', categories),
    products: createTable('zelprod_product', products, Object.fromEntries(times)),
  };
};
