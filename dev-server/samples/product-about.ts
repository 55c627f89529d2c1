/*
 * Builds what a sample product's page shows beyond price and stock: pictures, texts, tags and
 * attribute values, and separately the offers beside it. aboutProduct looks up its texts by the
 * shelf and lets the remainders of one number, handed in by the caller, decide what a product has
 * or lacks. offersFor instead starts from a product and reads coupon activities from the table it
 * is given. The two exported forms describe the fields that the attribute values fill in.
 */
import { numberFor, type RecordStore, sampleUuid } from '@/dev-server/record-store';
import type { StoredActivity } from '@/dev-server/samples/coupon';
import type { FormDescription } from '@/records/forms';
import type { MediaEntry } from '@/records/media';
import type { Product, ProductRecord } from '@/records/product';

/** What a shop says of all that it sells in a category. */
const shelfTexts: Record<string, string[]> = {
  文创礼品: [
    '由驻地设计师与老师傅共同完成：设计取自馆藏纹样，制作保留手工工序，因此每一件的纹理与色泽都略有不同。',
    '礼盒内附设计说明与保养卡。付款后 48 小时内发出，偏远地区约需 5 至 7 天。',
    '支持七天无理由退换；刻字、定制款除外。',
  ],
  非遗手作: [
    '非遗传承人工作室出品，从选料到成品全部手工完成，附作者签名与编号。',
    '手作需要时间，下单后约 7 天发出。请避免阳光直射，用软布轻轻擦拭。',
  ],
  研学课程: [
    '课程由平台签约老师讲授，报名后在“我的订单”中查看上课方式与资料。',
    '线上内容一年内可反复观看；线下营请提前 30 分钟签到，因天气改期会以短信通知。',
    '开课前 3 天可以全额退款。',
  ],
  图书画册: ['布面精装，四色印刷，随书附作者藏书票。', '图书拆封后非质量问题不予退换，敬请谅解。'],
  版权服务: [
    '流程：提交材料 → 初审 → 受理登记 → 领取电子证书。',
    '需要准备：作品样本、权利人身份证明、创作说明。材料不全时，顾问会在一个工作日内联系您。',
  ],
  企业品牌定制: ['由专属顾问对接需求，三个工作日内给出初稿，含两次修改。', '可开具增值税专用发票。'],
};

/** What members can read about every product. */
export const attributeForm: FormDescription = {
  fields: [
    { key: 'origin', label: '产地', type: 'text' },
    {
      key: 'form',
      label: '交付形式',
      type: 'select',
      choices: [
        { key: 'parcel', name: '快递寄送' },
        { key: 'service', name: '线上服务' },
      ],
    },
    { key: 'invoice', label: '可开发票', type: 'bool' },
  ],
};

/** And about those of some categories. */
export const categoryForms: Partial<Record<string, FormDescription>> = {
  茶盏: {
    fields: [
      { key: 'glaze', label: '釉料', type: 'text' },
      { key: 'heat', label: '烧成温度', type: 'number' },
    ],
  },
};

const tagNames = ['手工制作', '送礼优选', '可开发票', '七天退换', '限量', '新品'];

/**
 * Keeps the tags whose position plus the variant can be divided by three, which is two of the six:
 * variant 4 keeps positions 2 and 5, 可开发票 and 新品. Ids are given before the filter, so a tag has
 * the same id on each product that bears it.
 */
const tagsOf = (variant: number) =>
  tagNames
    .map((name, position) => ({
      id: position + 1,
      uuid: sampleUuid('zelprod_tag', name),
      created: '2025-01-08T09:00:00',
      data: { name },
    }))
    .filter((_, position) => (variant + position) % 3 === 0);

/**
 * The remainder of the variant by 3 sets the number of pictures: 0 leaves three, 1 leaves two and
 * 2 just the main one.
 */
function galleryOf(subject: string, variant: number): MediaEntry[] {
  const image = (name: string): MediaEntry => ({ type: 'image', value: `sample/products/${name}.png` });
  const pictures = [subject, `${subject}·细节`, `${subject}·包装`].slice(0, 3 - (variant % 3)).map(image);
  // One product has a film too.
  if (subject !== '品茗杯') return pictures;
  // The film goes second and borrows the detail picture as its poster, so this subject needs a
  // variant that leaves at least two pictures.
  return [
    pictures[0]!,
    { type: 'video', value: 'sample/products/waves.mp4', poster: pictures[1]!.value },
    ...pictures.slice(1),
  ];
}

/** What the page of a product tells beyond its price. Some products have no summary, no tags or no pictures. */
export function aboutProduct(
  name: string,
  subject: string | null,
  shelf: string,
  variant: number,
  isThing = ['文创礼品', '非遗手作', '图书画册'].includes(shelf),
): Pick<
  Product,
  'images' | 'summary' | 'description' | 'tag_uuids__manytomany' | 'attribute' | 'category_attribute'
> {
  const images = subject ? galleryOf(subject, variant) : [];
  // The description repeats the gallery without its first picture and without films, so a gallery
  // of one picture adds nothing to the text.
  const pictures = images.filter(({ type }) => type === 'image').slice(1);
  // Variant 5 has no summary, as 5 % 4 is 1, and variant 8 has no tags, as 8 % 5 is 3. A shelf
  // without texts yields a description of pictures alone. Services get no origin at all, not an
  // empty one.
  return {
    images,
    summary:
      variant % 4 === 1
        ? ''
        : `${name}，${isThing ? '一物一证，送礼自用皆宜' : '专业团队服务，全程有人跟进'}。`,
    description: [
      ...(shelfTexts[shelf] ?? []).map((text) => `<p>${text}</p>`),
      ...pictures.map(({ value }) => `<p><img src="/files/${value}"></p>`),
    ].join(''),
    tag_uuids__manytomany: variant % 5 === 3 ? [] : tagsOf(variant),
    attribute: {
      ...(isThing && { origin: variant % 2 ? '福建南平' : '江西景德镇' }),
      form: isThing ? 'parcel' : 'service',
      invoice: true,
    },
    category_attribute: { glaze: '草木灰釉', heat: 1280 },
  };
}

/**
 * offersFor compares these with the names of the activities that are in the state doing.
 */
const COUPON_ACTIVITIES = ['新人礼券', '文创季满减券'];

/** What members get with a product, and where they can collect coupons for it. */
export const offersFor = (
  { name }: Product,
  activities: RecordStore<StoredActivity>,
): ProductRecord['extraData'] => ({
  memberBenefits: numberFor(name, 4)
    ? []
    : [{ id: 1, data: { summary: '会员下单赠送定制棉布收纳袋一个，随商品一起寄出' } }],
  promotions: [],
  couponActivitys: numberFor(name, 2)
    ? []
    : activities.where({ state: 'doing' }).all({ data__name__in: COUPON_ACTIVITIES }),
});
