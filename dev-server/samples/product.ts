import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { Product, ProductCategory, ShopConfig } from '@/records/product';
import type { ProductProperty, Sku } from '@/records/sku';

interface More {
  /** What it costs elsewhere, in yuan; unless given, about a fifth more. Null for a product without such a price. */
  compare?: number | null;
  /** What it can be chosen by, and what each value adds to the price. */
  options?: Record<string, Record<string, number>>;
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
          { options: { 釉色: { 天青: 0, 月白: 0 }, 容量: { '80ml': 0, '150ml': 40 } } },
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
      ['景泰蓝胸针', '胸针', 136, 5],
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
      ['国画山水十二讲', '国画课', 199, 0, { options: { 班型: { 自学: 0, 点评: 200 } } }],
      ['古琴减字谱识读', '古琴课', 149, 0],
      ['短视频脚本写作训练营', '写作课', 99, 0],
    ],
    线下营: [
      ['景德镇陶瓷三日研学（含食宿）', '陶瓷营', 1980, 50],
      ['良渚亲子考古一日营', '考古营', 368, 0],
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
    ['商务礼品定制（50份起）', '礼品', 88, 0],
  ],
  节令限定: [],
};

const yuanText = (fen: number) => `¥ ${(fen / 100).toFixed(2)}`;

function priceRange(prices: number[]) {
  const [lowest, highest] = [Math.min(...prices), Math.max(...prices)].map(yuanText);
  return lowest === highest ? lowest! : `${lowest} ~ ${highest}`;
}

/** Each combination of the options is a SKU. */
function propertyOf(price: number, options: NonNullable<More['options']>): ProductProperty {
  const properties = Object.entries(options).map(([name, values], index) => ({
    key: `property${index + 1}`,
    name,
    values: Object.keys(values).map((value) => ({ key: value, value, image: null })),
  }));
  const combinations = properties.reduce<string[][]>(
    (chosen, { values }) => chosen.flatMap((keys) => values.map(({ key }) => [...keys, key])),
    [[]],
  );
  const sku = combinations.map((keys, index): Sku => {
    const details = keys.map((value, position) => ({ name: properties[position]!.name, value, image: null }));
    const extra = details.reduce((sum, { name, value }) => sum + options[name]![value]!, 0);
    return {
      key: keys.join('_'),
      property_keys: keys,
      property_details: details,
      description: details.map(({ name, value }) => `${name}:${value}`).join(' '),
      config: { active: true, price: price + extra * 100, stock: 12 + index * 7 },
    };
  });
  return { type: 'property', properties, sku: Object.keys(options).length ? sku : [] };
}

function sampleProduct([name, subject, yuan, exp, more = {}]: Row, category_uuid: string, index: number) {
  const { compare = Math.ceil(yuan * 0.12) * 10 - 1, options = {} } = more;
  const price = yuan * 100;
  const property = propertyOf(price, options);
  const skus = property.sku!;
  const image = subject && `sample/products/${subject}.png`;
  const product: Product = {
    name,
    image,
    images: image ? [{ type: 'image', value: image }] : [],
    price,
    ...(compare && { compare_price: compare * 100 }),
    _price_range: priceRange(skus.length ? skus.map(({ config }) => config.price) : [price]),
    stock: 20 + ((index * 37) % 180),
    sales: (index * 113) % 900,
    exp,
    summary: '',
    description: `<p>${name}</p>`,
    is_property: skus.length > 0,
    property,
    order: index + 1,
    category_uuid,
    tag_uuids__manytomany: [],
    attribute: {},
    category_attribute: {},
    store_uuid: '',
    store_product_category_uuid: '',
    is_pshop: index % 3 !== 2,
    ...(index % 3 !== 2 && { _pshop_money: price / 10 }),
  };
  return product;
}

/** The categories of the shelves, each followed by those below it, and their products. */
function sampleShop() {
  const categories: ProductCategory[] = [];
  const products: Product[] = [];
  const fill = (shelf: Shelf, uuid: string | null) => {
    if (Array.isArray(shelf)) {
      for (const row of shelf) products.push(sampleProduct(row, uuid!, products.length));
      return;
    }
    for (const [name, inner] of Object.entries(shelf)) {
      const own = sampleUuid('zelprod_category', categories.length);
      categories.push({ name, parent_uuid: uuid, is_attribute: false, attribute_form: {} });
      fill(inner, own);
    }
  };
  fill(shelves, null);
  return { categories, products };
}

export const shopConfig: ShopConfig = {
  is_search_image: true,
  vuqapp_images: ['新春文创季', '非遗手作展', '研学早鸟价'].map((title) => ({
    type: 'image',
    value: `sample/banners/${title}.png`,
  })),
  is_show_app_forward: false,
  zovur_related_vuqapp: '',
  is_attribute: false,
  attribute_form: {},
};

export const productTables = () => {
  const { categories, products } = sampleShop();
  return {
    productCategories: createTable('zelprod_category', categories),
    products: createTable('zelprod_product', products),
  };
};
