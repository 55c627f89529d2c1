/*
 * Writes reviews for the sample products and lists the aspects and tags that reviews can use.
 * reviewTables goes through the stored products, lets rowsFor choose ready-made rows for each and
 * makes a stored review of every row with sampleReview; the reviews tied to a given order item
 * take the same last step. The products table has to be filled first, for names, pictures and
 * stores are copied from it.
 */
import { createTable, numberFor, type RecordStore, sampleUuid, timeText } from '@/dev-server/record-store';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Product } from '@/records/product';
import type { ServerRecord } from '@/records/reply';
import type { Review, ReviewAspect } from '@/records/review';

/** With what lists are narrowed by. */
export interface StoredReview extends Omit<Review, 'siteuser_id__toone'> {
  siteuser_id: number;
  /** The order item. */
  item_uuid: string;
  store_uuid: string;
  /**
   * Follows from the score through scoreType, so the two have to change together.
   */
  score_type: 'good' | 'mid' | 'bad';
  is_images: boolean;
  tag_uuids: string[];
}

/**
 * Only 3 is mid; 4 and 5 are good, 1 and 2 are bad.
 */
export const scoreType = (score: number): StoredReview['score_type'] => {
  if (score === 3) return 'mid';
  return score > 3 ? 'good' : 'bad';
};

/**
 * Wraps plain data as records with ids from 1. The uuid depends on table and name, so one name
 * used twice within a table would give two records the same uuid.
 */
const named = <D extends { name: string }>(table: string, samples: D[]): ServerRecord<D>[] =>
  samples.map((data, index) => ({
    id: index + 1,
    uuid: sampleUuid(table, data.name),
    created: '2025-01-08T09:00:00',
    data,
  }));

/** What a review can rate and name, by the kind of product. Services have neither. */
export const reviewConfigs: Partial<
  Record<string, { items: ServerRecord<ReviewAspect>[]; tags: ServerRecord<{ name: string }>[] }>
> = {
  zelprod: {
    items: named('zelreview_item', [
      { id: 1, name: '做工' },
      { id: 2, name: '包装' },
      { id: 3, name: '物流' },
    ]),
    tags: named('zelreview_tag', [
      { name: '做工细致' },
      { name: '包装用心' },
      { name: '送礼合适' },
      { name: '与图片一致' },
      { name: '发货快' },
      { name: '值得回购' },
    ]),
  },
  zelcourse: { items: [], tags: named('zelreview_tag', [{ name: '讲解清楚' }, { name: '老师耐心' }]) },
};

/**
 * Whatever follows the pictures is a reply, so a row with replies but no pictures has to hold an
 * empty list in between.
 */
type Row = [author: PersonName, score: number, text: string, pictures?: string[], ...replies: string[]];

/** What members wrote about one product: more than a page of it. */
const ofTheCup: Row[] = [
  [
    '沈亦舟',
    5,
    '釉色比照片里更润，杯沿薄而不利，拿在手里刚好一握。配的收藏证书上有窑口和编号，送给父亲，他当天就换下了用了十年的旧杯子。',
    ['茶席', '杯底', '证书'],
    '谢谢您的分享！天青釉会随使用慢慢生出开片，用茶养一养会更好看。',
    '另外给您寄了一份养杯小册子，请注意查收。',
  ],
  ['周小满', 5, '开片的声音真的很好听，叮叮当当响了一晚上。', ['开片']],
  [
    '老陈喝茶',
    4,
    '杯子没话说，快递盒压瘪了一角，好在里面裹得严实。',
    [],
    '抱歉让您担心了，我们已经换成加厚的纸箱，欢迎您随时联系客服。',
  ],
  ['许南乔', 5, '月白色很温柔。'],
  ['', 3, '容量比想象的小，80ml 三口就喝完了，喜欢大口喝的朋友直接选 150ml。'],
  ['顾清和', 5, '第三次回购，这次是给茶室配的，六只放在一起颜色几乎没有差别。', ['六只', '茶室']],
  ['林间有鹿', 5, '包装很用心，棉纸外面还有一层蓝印花布，舍不得扔。', ['包装']],
  ['阿布都热依木·买买提', 4, '物流到新疆用了六天，完好无损。'],
  ['苏禾', 5, '手拉坯的旋纹清楚可见，每只都不一样。'],
  [
    '方知有',
    2,
    '收到的这只底部有一个小黑点，客服说是铁斑，属于自然现象，我还是有点介意。',
    ['黑点'],
    '已为您寄出新的一只。',
  ],
  ['江晚', 5, '送外国朋友的礼物，对方非常喜欢。'],
  ['孟川', 5, '泡白茶很合适，不吸味。'],
  ['唐一诺', 1, '等了两周，收到时杯口有磕碰，已申请换货。', [], '非常抱歉，换货已经寄出。'],
  ['温故', 5, '釉面温润，越用越喜欢。'],
  ['叶知秋', 4, '比想象中轻，适合随身带。'],
  ['司南', 5, '证书上的印章很讲究。'],
  ['阮小满', 3, '中规中矩，价格略高。'],
];

const ofOthers: Row[] = [
  ['陆知微', 5, '和描述的一样，细节比图片上还好。', ['细节', '全貌']],
  ['宋词', 4, '总体满意，说明如果能再详细一点就更好了。', [], '谢谢建议，新版说明已经在准备了。'],
  ['何时归', 5, '朋友推荐来的，没有失望。'],
  ['温一壶', 5, '送给孩子的老师，老师很喜欢。', ['礼物']],
  ['秦朗', 3, '还可以，等了四天才发出。'],
];

const DAY = 86_400_000;
/**
 * Counts back from the moment of the call. sampleReply uses it to put the first reply three days
 * back and the second two, so later replies are newer.
 */
const daysAgo = (days: number) => timeText(Date.now() - days * DAY);

/** From the shop to whoever wrote the review. */
const sampleReply = (name: string, position: number) => ({
  id: position + 1,
  uuid: sampleUuid('reply', name),
  created: daysAgo(3 - position),
  data: {
    name,
    siteuser_id__toone: { _display_avatar: 'sample/logos/客服.png', _hide_mobile_nickname: '商家客服' },
  },
});

/**
 * With ownItem the review belongs to that order item, dated four days back. Without it, the item's
 * uuid is derived from author and product name and the item is dated a hundred days back.
 */
function sampleReview(
  [author, score, text, pictures = [], ...replies]: Row,
  { uuid, data: { name, image, store_uuid } }: ServerRecord<Product>,
  ownItem?: string,
): StoredReview {
  const item_uuid = sampleUuid('zelorder_orderitem', ownItem ?? `${author}/${name}`);
  // Tags are given only for scores above 3. Each tag is then decided by a number made from its
  // uuid and the text, so the choice differs between reviews and can be empty.
  return {
    siteuser_id: siteuserId(author),
    name: text,
    score,
    score_type: scoreType(score),
    images: pictures.map((subject) => ({ type: 'image', value: `sample/reviews/${subject}.png` })),
    is_images: pictures.length > 0,
    tag_uuids: reviewConfigs
      .zelprod!.tags.map((tag) => tag.uuid)
      .filter((tag) => score > 3 && !numberFor(tag + text, 3)),
    product_uuid: uuid,
    store_uuid,
    item_uuid,
    item_uuid__toone: {
      id: 1,
      uuid: item_uuid,
      created: daysAgo(ownItem ? 4 : 100),
      data: { product_name: name, product_image: image },
    },
    tomany__zelreview_review__parent_uuid: replies.map(sampleReply),
  };
}

/** Some products have not been reviewed yet. */
function rowsFor(name: string): Row[] {
  // A part of the name is enough here, as the full one has the glaze in front and the packaging
  // behind.
  if (name.includes('手拉坯品茗杯')) return ofTheCup;
  // One number decides whether there are reviews at all, the other how many rows are skipped from
  // the start: 3 leaves the last two of the five.
  return numberFor(name, 3) ? ofOthers.slice(numberFor(name, 4)) : [];
}

/** Of 林晓, by order and product. */
const ownRows: Record<string, Row> = {
  '材料包/苏绣入门材料包': ['林晓', 4, '材料很全，教程视频再慢一点就更好了。', ['成品']],
  '香炉/莲花倒流香炉': ['林晓', 5, '烟像流水一样，坐在旁边看了半个小时。'],
};

export function reviewTables({ products }: { products: RecordStore<Product> }) {
  // The same rows serve several products, so the key joins product name and text; the text alone
  // would let one product's review overwrite another's.
  const samples = products
    .all()
    .flatMap((product) =>
      rowsFor(product.data.name).map((row) => [`${product.data.name}/${row[2]}`, sampleReview(row, product)]),
    );
  const ownSamples = Object.entries(ownRows).map(([item, row]) => {
    // What follows the slash has to be the full product name, because the product found is used
    // without a check.
    const [product] = products.all({ data__name: item.split('/')[1] });
    return [item, sampleReview(row, product!, item)];
  });
  const reviews = Object.fromEntries([...ownSamples, ...samples]) as Record<string, StoredReview>;
  // The shop has answered since.
  const times = samples.map(([name], index) => [name, Date.now() - (4 + index / 4) * DAY] as const);
  // The reviews of the ready-made rows start four days back and go a quarter of a day further with
  // each, so that they precede the first reply of three days ago. The own ones are given no time
  // here.
  return { reviews: createTable('zelreview_review', reviews, Object.fromEntries(times)) };
}
