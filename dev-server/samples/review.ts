import { createTable, numberFor, type RecordStore, sampleUuid } from '@/dev-server/record-store';
import { sampleSiteUser } from '@/dev-server/samples/member';
import type { Product } from '@/records/product';
import type { Review } from '@/records/review';

type Row = [author: string, score: number, text: string, pictures?: string[], reply?: string];

/** What members wrote about one product: more than a page of it. */
const ofTheCup: Row[] = [
  [
    '沈亦舟',
    5,
    '釉色比照片里更润，杯沿薄而不利，拿在手里刚好一握。配的收藏证书上有窑口和编号，送给父亲，他当天就换下了用了十年的旧杯子。',
    ['茶席', '杯底', '证书'],
    '谢谢您的分享！天青釉会随使用慢慢生出开片，用茶养一养会更好看。',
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
];

const ofOthers: Row[] = [
  ['陆知微', 5, '和描述的一样，细节比图片上还好。', ['细节', '全貌']],
  ['宋词', 4, '总体满意，说明如果能再详细一点就更好了。', [], '谢谢建议，新版说明已经在准备了。'],
  ['何时归', 5, '朋友推荐来的，没有失望。'],
  ['温一壶', 5, '送给孩子的老师，老师很喜欢。', ['礼物']],
  ['秦朗', 3, '还可以，等了四天才发出。'],
];

function sampleReview([author, score, text, pictures = [], reply]: Row, product_uuid: string): Review {
  const { _display_avatar, _hide_mobile_nickname } = sampleSiteUser({
    id: 0,
    mobile: `1390000${1000 + numberFor(text, 9000)}`,
    nickname: author,
  });
  return {
    name: text,
    score,
    images: pictures.map((subject) => ({ type: 'image', value: `sample/reviews/${subject}.png` })),
    siteuser_id__toone: { _display_avatar: author ? _display_avatar : null, _hide_mobile_nickname },
    product_uuid,
    tomany__zelreview_review__parent_uuid: reply
      ? [{ id: 1, uuid: sampleUuid('reply', text), created: '2025-11-02T10:20:00', data: { name: reply } }]
      : [],
  };
}

/** Some products have not been reviewed yet. */
function rowsFor(name: string): Row[] {
  if (name.includes('手拉坯品茗杯')) return ofTheCup;
  return numberFor(name, 3) ? ofOthers.slice(numberFor(name, 4)) : [];
}

export const reviewTables = ({ products }: { products: RecordStore<Product> }) => ({
  reviews: createTable(
    'zelreview_review',
    Object.fromEntries(
      products
        .all()
        .flatMap(({ uuid, data: { name } }) =>
          rowsFor(name).map((row) => [`${name}/${row[2]}`, sampleReview(row, uuid)]),
        ),
    ),
  ),
});
