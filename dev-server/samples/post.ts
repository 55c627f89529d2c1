/*
 * Builds the sample posts, which are notes of the type feeds with no title, and the times they
 * were published. Rows pass through sample, which relies on newNote for the common defaults and
 * adds topic, state and remark. Posts and times are two objects with the same keys, both made by
 * nameOf when the module loads. The position of a row decides its age, so moving a row changes its
 * time.
 */
import { sampleUuid } from '@/dev-server/record-store';
import { editorDocument } from '@/dev-server/samples/article';
import { newNote, samplePicture, type StoredNote } from '@/dev-server/samples/note';
import type { PersonName } from '@/dev-server/samples/people';
import type { MediaEntry } from '@/records/media';

/**
 * Ages grow faster than the position: (index + 0.1) to the power of 1.6, in hours. The first post
 * is about 90 seconds old, the second about 1.2 hours, the eighth about 23 hours and the eleventh
 * about 40.
 */
const HOUR = 3_600_000;

/**
 * Everything is optional, and sample fills the gaps: no topic becomes null, no place an empty
 * string.
 */
interface More {
  topic?: string;
  place?: string;
  /**
   * Left out, it counts as 3; an explicit 0 stays 0.
   */
  likes?: number;
  /** Shows a video, not pictures. */
  video?: string;
  /**
   * Left out for a post that has passed.
   */
  state?: 'audit' | 'fail';
  /**
   * Goes with the state fail and tells the author the reason.
   */
  remark?: string;
}
/** Posts go by their texts, those without one by their author. */
type Row = [author: PersonName, text: string, pictures?: string[], more?: More];

const DRAWING = '今天画什么';
/**
 * Makes subjects for samplePicture, numbered from 1: 洱海 with a count of 2 gives "洱海1 1200x900" and
 * "洱海2 1200x900". The space before the size is needed, since samplePicture splits there.
 */
const numbered = (subject: string, count: number, size = '1200x900') =>
  Array.from({ length: count }, (_, index) => `${subject}${index + 1} ${size}`);

/**
 * Newest first. Texts must differ from one another, because they serve as keys.
 */
const rows: Row[] = [
  [
    '周小满',
    '洱海今天没有风，水面平得像一张还没有落笔的纸。\n坐在码头画了两个小时，脚边的猫换了三个姿势。',
    numbered('洱海', 5),
    { topic: DRAWING, place: '大理', likes: 1286 },
  ],
  [
    '孟川',
    '骑到垭口，手冻得握不住笔，只画了一条线。',
    ['垭口 1600x900'],
    { topic: DRAWING, place: '理塘', likes: 342 },
  ],
  ['沈墨', '给一册民国县志补完了最后一页。', numbered('县志', 4), { topic: '手艺人的日常', likes: 96 }],
  [
    '林间有鹿',
    '它又在等那只松鼠。',
    [],
    { topic: '猫咪观察员', video: '等松鼠', place: '莫干山', likes: 5012 },
  ],
  ['苏禾', '', numbered('晚霞', 9, '1000x1000'), { likes: 230 }],
  ['顾清和', '新到的白牡丹，第三泡最好喝。', numbered('白牡丹', 2), { topic: '一杯茶的时间', place: '福鼎' }],
  [
    '孟川',
    '路边的小卖部，招牌是老板自己写的，比我画得好。',
    ['招牌 900x1200'],
    { topic: DRAWING, likes: 77 },
  ],
  ['江晚', '糖 < 盐，醋 > 酱油，这是奶奶的配方。', [], { topic: '早餐地图', likes: 18 }],
  ['林晓', '荷叶的背面比正面难画。', numbered('荷叶', 3), { topic: DRAWING, place: '杭州', likes: 64 }],
  [
    '宋词',
    '木版年画，刻到第五块版。',
    numbered('年画', 6, '1000x1000'),
    { topic: '手艺人的日常', likes: 408 },
  ],
  [
    '方知有',
    '第一次摆摊，卖出去两张明信片，其中一张是我妈买的。',
    numbered('摊位', 7),
    { topic: '第一次摆摊' },
  ],
  ['陆知微', '桂花落了一肩。', ['桂花 500x2000'], { topic: '二十四节气', likes: 12 }],
  [
    '阿布都热依木·买买提',
    '馕坑的火不能急，揉面的人也不能急。我爷爷打了五十年馕，他说每一个馕都记得做它的那只手；我打了三年，才刚刚听懂这句话。今天来了一位从上海来的客人，在坑边站了整整一个上午，走的时候说，原来等待也是一种手艺。',
    numbered('馕坑', 8),
    { topic: '早餐地图', place: '喀什老城', likes: 3120 },
  ],
  ['孟川', '终于到了。先画一张门票。', numbered('门票', 2), { topic: DRAWING, place: '拉萨', likes: 520 }],
  [
    '云水谣国画工作室（杭州）',
    '今天的作业：一笔荷梗。',
    numbered('作业', 9),
    { topic: DRAWING, place: '杭州市西湖区灵隐街道白乐桥社区', likes: 41 },
  ],
  ['老陈喝茶', '下雨，没有客人，正好自己喝。', [], { topic: '一杯茶的时间', likes: 9 }],
  ['周小满', '岛上的邮筒还在用。', ['邮筒 900x1200'], { topic: '城市漫步', place: '涠洲岛', likes: 655 }],
  ['温一壶', '雪还没有来，酒先热上了。', ['酒 1000x500'], { likes: 31 }],
  ['吴若水', '青绿打底，第一层永远是最安静的。', numbered('打底', 2), { topic: DRAWING, likes: 87 }],
  ['周子轩', '画坏了三张，第四张也不太好。', ['废稿 1000x1000'], { topic: DRAWING, likes: 140 }],
  ['徐怀远', '临一遍《苦笋帖》，只有两行，写了一天。', ['苦笋帖 1200x500'], { topic: '书房一角', likes: 73 }],
  ['高翔', '凌晨四点的江面。', [], { topic: '城市漫步', video: '江面', likes: 266 }],
  [
    '罗文博',
    '<p>开窑。</p><p>十件里留下<b>三件</b>，够了。</p>',
    numbered('开窑', 3),
    { topic: '手艺人的日常', place: '景德镇', likes: 901 },
  ],
  ['唐小雨', '今天不画瓷，画桌上的橘子。', ['橘子 1000x1000'], { topic: DRAWING, likes: 55 }],
  ['赵雪', '一根丝线劈成十六份。', numbered('丝线', 2), { topic: DRAWING, likes: 1204 }],
  ['梁晨', '把绣坏的地方改成了一只蝴蝶。', ['蝴蝶 900x1200'], { topic: DRAWING, likes: 333 }],
  ['许南乔', '旧窗框做成了相框。', numbered('相框', 4), { topic: '旧物新生', likes: 28 }],
  ['秦朗', '跟着地铁末班车画了一路。', numbered('末班车', 3), { topic: DRAWING, place: '广州', likes: 62 }],
  ['唐一诺', '孩子说云是湿的棉花糖，我就这样画了。', ['云 1000x1000'], { topic: DRAWING, likes: 480 }],
  ['温故', '旧书市淘到一本没有封面的诗集。', [], { topic: '书房一角', likes: 15 }],
  [
    '叶知秋',
    editorDocument('# 落叶写生', '风一吹，模特就走了。'),
    ['落叶 1200x900'],
    { topic: DRAWING, likes: 99 },
  ],
  [
    '司南',
    '迷路两次，遇见一座没有名字的桥。',
    numbered('桥', 2),
    { topic: '周末去哪儿', place: '绍兴', likes: 37 },
  ],
  ['阮小满', '交作业：今天画的是还没有画完的昨天。', ['昨天 1000x1000'], { topic: DRAWING, likes: 6 }],

  // Only their author sees these.
  ['林晓', '颜料到了，明天开工。', ['颜料 1200x900'], { topic: DRAWING, state: 'audit', likes: 0 }],
  [
    '林晓',
    '全场五折，加我微信：linxiao88',
    [],
    { state: 'fail', remark: '含有联系方式，请修改后重新发布。', likes: 0 },
  ],
];

/** A stored video with the picture of its beginning. */
export const sampleVideo = (name: string): MediaEntry => ({
  type: 'video',
  value: `sample/videos/${name}.mp4`,
  poster: `sample/notes/270x480/${name}.png`,
  name: `${name}.mp4`,
  url: '',
  data: { key: `sample/videos/${name}.mp4` },
});

/**
 * A video takes the place of all pictures, even if the row lists some. Topic, state and remark are
 * set after the spread of newNote, which gives them no defaults. Stars are not derived from the
 * likes as in the notes and stay at 0.
 */
const sample = ([author, description, pictures = [], more = {}]: Row): StoredNote => ({
  ...newNote(author, {
    type: 'feeds',
    name: '',
    description,
    images: more.video ? [sampleVideo(more.video)] : pictures.map(samplePicture),
    likes_count: more.likes ?? 3,
    location_name: more.place ?? '',
  }),
  topic_uuid: more.topic ? sampleUuid('zelnote_topic', more.topic) : null,
  state: more.state ?? 'pass',
  fail_remark: more.remark ?? '',
});

/**
 * The text is used as it is stored, with its line breaks and markup. An empty one gives 苏禾的照片, for
 * example, so an author can have only one post without text.
 */
const nameOf = ([author, text]: Row) => text || `${author}的照片`;

/**
 * Should two rows share a name, the later one would silently replace the earlier, here and in the
 * times below.
 */
export const samplePosts = Object.fromEntries(rows.map((row) => [nameOf(row), sample(row)]));

/** The first ones are of today. */
export const postTimes = Object.fromEntries(
  rows.map((row, index) => [nameOf(row), Date.now() - (index + 0.1) ** 1.6 * HOUR]),
);
