import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import { sampleArticles } from '@/dev-server/samples/article';
import { sampleNotes, samplePicture } from '@/dev-server/samples/note';
import { type PersonName, siteuserId } from '@/dev-server/samples/people';
import { postTimes, samplePosts } from '@/dev-server/samples/post';
import { sampleShortVideos } from '@/dev-server/samples/short-video';
import { sampleTopics } from '@/dev-server/samples/topic';
import type { Comment, CommentTarget } from '@/records/community';

export interface StoredComment
  extends Pick<Comment, 'siteuser_id' | 'name' | 'image' | 'likes_count'>, CommentTarget {
  item_uuid: string;
}

/** That a member likes a note or a comment, or keeps a note. */
export interface Mark {
  siteuser_id: number;
  item_uuid: string;
}

/** That a member follows another one, or has shut them out. */
export interface Relation {
  siteuser_id: number;
  to_siteuser_id: number;
}

const noteUuid = (name: string) => sampleUuid('zelnote_notes', name);
const commentUuid = (name: string) => sampleUuid('zelnote_comments', name);

interface CommentMore {
  picture?: string;
  /** The text of the comment that this one stands under, and of the answer that it is to. */
  under?: string;
  to?: string;
}
type CommentRow = [author: PersonName, text: string, more?: CommentMore];

/** Newest first, by the title of what they are on, or by the text of a post. */
const commentRows: Record<string, CommentRow[]> = {
  '清晨六点的洱海，只有风和海鸥': [
    ['许南乔', '已经把机票加进购物车了。'],
    ['周小满', '到了喊我，一起去看日出！', { under: '才村的民宿可以推荐一家吗？', to: '同问，想带爸妈去。' }],
    ['王思远', '同问，想带爸妈去。', { under: '才村的民宿可以推荐一家吗？' }],
    ['江晚', '才村的民宿可以推荐一家吗？'],
    ['孟川', '去年同一天我也在那里，海鸥还认得人。', { picture: '去年的海鸥 1200x900' }],
    ['林晓', '码头那张可以借我画一幅吗？', { picture: '去年的海鸥 1200x900' }],
  ],
  '在洱海边住了三十天，我学会了慢慢走路': [['顾清和', '水要浇在根上，记下了。']],
  海浪把脚印还给了沙滩: [
    ['许南乔', '这片海在哪里？'],
    ['江晚', '循环播放了十遍。', { picture: '截图 600x900' }],
    ['周小满', '下次一起去。'],
  ],
  '它又在等那只松鼠。': [
    ['陆知微', '松鼠：今天不营业。'],
    ['老陈喝茶', '它比我有耐心。'],
  ],
};

const sampleComments = Object.entries(commentRows).flatMap(([note, rows]) => {
  const authors = new Map(rows.map(([author, text]) => [text, siteuserId(author)]));
  return rows.map(([author, name, more = {}]): StoredComment => {
    const { picture, under, to = under } = more;
    return {
      siteuser_id: siteuserId(author),
      name,
      image: picture ? samplePicture(picture).value : '',
      likes_count: numberFor(name, 40),
      item_uuid: noteUuid(note),
      parent_uuid: under ? commentUuid(under) : null,
      to_siteuser_id: to ? authors.get(to)! : null,
      to_comments_uuid: to ? commentUuid(to) : null,
    };
  });
});

/** What 林晓 likes, and what more she keeps. */
const liked = ['清晨六点的洱海，只有风和海鸥', '山里的猫比我会过日子'];
const kept = ['黄昏', '雪夜煮酒'];
const sampleMarks = (names: string[]): Mark[] =>
  names.map((name) => ({ siteuser_id: siteuserId('林晓'), item_uuid: noteUuid(name) }));

const crowd: PersonName[] = [
  '老陈喝茶',
  '许南乔',
  '阿布都热依木·买买提',
  '苏禾',
  '方知有',
  '江晚',
  '孟川',
  '陆知微',
  '宋词',
  '何时归',
  '温一壶',
  '秦朗',
  '唐一诺',
  '温故',
  '叶知秋',
  '司南',
];

/** Whom somebody follows. 林晓 and 周小满 follow each other; 周小满 has 21 fans, 顾清和 20. */
const follows: Partial<Record<PersonName, PersonName[]>> = {
  林晓: ['周小满', '顾清和', '林间有鹿'],
  王思远: ['周小满', '顾清和'],
  周小满: ['林晓'],
  沈墨: ['林晓', '周小满', '顾清和'],
  林间有鹿: ['周小满', '顾清和'],
  阮小满: ['周小满'],
  ...Object.fromEntries(crowd.map((name) => [name, ['周小满', '顾清和']])),
};

/** Whom somebody has shut out. */
const blocks: Partial<Record<PersonName, PersonName[]>> = {
  林晓: ['许志强'],
  曹雨桐: ['林晓'],
  拾光影像: crowd,
};

const relations = (all: typeof follows): Relation[] =>
  Object.entries(all).flatMap(([name, others]) =>
    others.map((other) => ({
      siteuser_id: siteuserId(name as PersonName),
      to_siteuser_id: siteuserId(other),
    })),
  );

const byName = <D extends { name: string }>(samples: D[]) =>
  Object.fromEntries(samples.map((sample) => [sample.name, sample]));

export const communityTables = () => ({
  notes: createTable(
    'zelnote_notes',
    { ...byName([...sampleNotes, ...sampleArticles, ...sampleShortVideos]), ...samplePosts },
    postTimes,
  ),
  topics: createTable('zelnote_topic', sampleTopics),
  comments: createTable('zelnote_comments', sampleComments),
  likes: createTable('zelnote_likes', sampleMarks(liked)),
  stars: createTable('zelnote_stars', sampleMarks([...liked, ...kept])),
  follows: createTable('zelnote_follows', relations(follows)),
  blocks: createTable('zelnote_blocks', relations(blocks)),
});
