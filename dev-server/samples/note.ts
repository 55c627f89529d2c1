/*
 * Builds the sample notes from compact rows when the module loads. Each row passes through sample,
 * which expands its picture subjects with samplePicture and lets newNote add the defaults and the
 * cover. The samples of posts use newNote and samplePicture as well, so a change to either shows
 * in both kinds of record.
 */
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import type { Note } from '@/records/community';
import type { MediaEntry } from '@/records/media';

/** Related records and the number of comments are looked up when a note is shown. */
export type StoredNote = Omit<
  Note,
  'siteuser_id__toone' | 'comments_count' | 'topic_uuid__toone' | '_state_display'
>;

/** "晨雾 900x1200"; without its size, a picture of which the storage service has told none. */
export function samplePicture(subject: string): MediaEntry {
  // The one space separates name and size, so a name must not contain a space itself: its second
  // word would be taken for the size.
  const [name, size] = subject.split(' ');
  // "洱海 900x1200" gives sample/notes/900x1200/洱海.png, and "老照片" gives sample/notes/老照片.png.
  const key = `sample/notes/${size ? `${size}/` : ''}${name}.png`;
  const [width, height] = size?.split('x').map(Number) ?? [];
  // Without a size, width and height are undefined and imageInfo is left out altogether, which
  // coverOf relies on to tell that the size is unknown.
  const data = { key, ...(width && height && { imageInfo: { width, height } }) };
  return { type: 'image', value: key, name: `${name}.png`, url: '', data };
}

/** What the server takes from the pictures of a note: the first one stands for it in lists. */
export function coverOf([first]: MediaEntry[]): Pick<Note, 'image' | 'image_ratio'> {
  const size = first?.data?.imageInfo;
  // The ratio is height by width: 900x1200 gives about 1.33, 500x2000 gives 4. An empty list
  // yields blank.png and null.
  return { image: first?.value ?? 'blank.png', image_ratio: size ? size.height / size.width : null };
}

/**
 * What the caller passes is spread last, so it overrides the defaults and even the cover derived
 * from the images.
 */
export const newNote = (
  author: PersonName,
  note: Partial<StoredNote> & Pick<Note, 'type' | 'name'>,
): StoredNote => ({
  siteuser_id: siteuserId(author),
  description: '',
  summary: '',
  images: [],
  likes_count: 0,
  stars_count: 0,
  scope: 'public',
  location: '',
  location_name: '',
  ...coverOf(note.images ?? []),
  ...note,
});

type Row = [author: PersonName, name: string, description: string, pictures: string[], likes?: number];

const rows: Row[] = [
  [
    '周小满',
    '清晨六点的洱海，只有风和海鸥',
    '没有滤镜，也没有攻略。\n提前一晚住在才村，天刚亮就沿着湖边走，走到第二个码头时太阳出来了。\n\n记得带一件防风的外套。',
    ['洱海 900x1200', '码头 900x1200', '海鸥 1200x900'],
    2386,
  ],
  ['沈墨', '用三天时间，给旧书做了一件新衣服', '线装、四眼订法，封面是自己染的。', ['线装书 1000x1000'], 418],
  [
    '顾清和',
    '茶席不必贵：一块粗麻布，三只杯子就够了',
    '布是菜场边的裁缝铺买的，十二块钱。',
    ['茶席 1000x500', '杯子 600x900'],
    1204,
  ],
  [
    '林晓',
    '画了一整个夏天的荷花',
    '从含苞画到结莲蓬，一共四十一张。',
    ['荷花 900x1350', '莲蓬 1000x1000'],
    286,
  ],
  ['云水谣国画工作室（杭州）', '工作室开放日｜看老师傅裱画', '', ['裱画 1200x900'], 93],
  ['林间有鹿', '山里的猫比我会过日子', '它每天下午三点准时去晒太阳。', ['猫 900x1200'], 5127],
  ['苏禾', '黄昏', '', ['长卷 3000x1000'], 64],
  ['老陈喝茶', '一泡喝懂老白茶的年份', '看汤色、闻杯盖、等第七泡。', ['老白茶 1000x1000'], 377],
  ['周小满', '海边小镇的蓝色屋顶', '', ['屋顶 1200x900', '灯塔 900x1200'], 820],
  ['方知有', '瀑布太高了，手机装不下', '', ['瀑布 500x2000'], 12],
  [
    '顾清和',
    '把落叶压进宣纸里，一个月后会得到什么？答案比想象中更安静，也更好看，照片完全拍不出来',
    '银杏和乌桕最好，枫叶会褪色。',
    ['落叶 900x1200'],
    655,
  ],
  ['江晚', '奶奶的老照片', '没有原图了，翻拍的。', ['老照片'], 31],
  ['孟川', '骑行川藏线第 9 天', '理塘到巴塘，翻过海子山。', ['海子山 1200x800', '公路 1200x800'], 1999],
  ['陆知微', '今天没有拍照', '只想记一笔：桂花开了。', [], 8],
  ['宋词', '木版年画的五种红', '', ['年画 1000x1000', '刻版 1000x1000'], 240],
  ['阿布都热依木·买买提', '喀什老城的下午茶', '石榴汁、馕和热茶。', ['老城 900x1200'], 3120],
  ['温一壶', '雪夜煮酒', '梅子是去年的。', ['雪夜 1000x500'], 77],
  ['林晓', '外婆留下的绣样', '拍糊了，等天晴再拍一次。', ['绣样'], 41],
  ['林晓', '写生路上捡到的颜色', '石头、苔藓、半片瓦。', ['瓦 1200x900', '苔藓 900x1200'], 173],
  ['林晓', '第一次给自己的画装框', '', ['画框 1000x1000'], 59],
];

/** Only its author sees it. */
const ownRow: Row = ['林晓', '色卡草稿', '等颜料到了再重画。', ['色卡 1000x1000'], 0];

/**
 * Stars are a quarter of the likes, rounded down: 2386 likes give 596 stars. The map call also
 * hands samplePicture an index, which it ignores; a second parameter there would receive it.
 */
const sample = ([author, name, description, pictures, likes_count = 0]: Row) =>
  newNote(author, {
    type: 'notes',
    name,
    description,
    images: pictures.map(samplePicture),
    likes_count,
    stars_count: Math.floor(likes_count / 4),
  });

/**
 * The scope has to follow the spread, as newNote has already set it to public.
 */
export const sampleNotes: StoredNote[] = [...rows.map(sample), { ...sample(ownRow), scope: 'self' }];
