/*
 * Turns short rows into full topic records, filling in whatever a row leaves out.
 */
import { numberFor } from '@/dev-server/record-store';
import type { Topic } from '@/records/community';

type Row = [name: string, more?: Partial<Topic>];

/** In the order in which they are recommended. Nobody has posted about the last one. */
const rows: Row[] = [
  [
    '今天画什么',
    {
      is_hot: true,
      summary: '<p>一张草稿、一块颜色、半个下午。<b>画得好不好不重要</b>，画了就来打个卡。</p>',
    },
  ],
  ['手艺人的日常', { is_hot: true, summary: '<p>木头、泥巴、丝线和耐心。</p>' }],
  ['城市漫步', { is_hot: true }],
  ['一杯茶的时间'],
  ['周末去哪儿'],
  ['旧物新生'],
  ['书房一角'],
  ['早餐地图', { is_hot: true }],
  ['山野来信'],
  ['猫咪观察员'],
  ['二十四节气'],
  ['第一次摆摊'],
  ['深夜里还亮着灯的那些小店和它们的老板'],
  ['民谣与海'],
  ['春天的颜色'],
  ['非遗在身边'],
  ['等一场雪', { join_count: 0, view_count: 3 }],
];

/**
 * The 17 rows get an order from '17' down to '1', as text. Because more is spread last, it wins
 * over the defaults: the last row keeps its own counts, 0 and 3.
 */
export const sampleTopics = rows.map(([name, more], index): Topic => ({
  name,
  image: `sample/reading/${name.slice(0, 6)}.png`,
  summary: '',
  is_hot: false,
  join_count: numberFor(name, 900),
  view_count: numberFor(name, 900) * 17,
  order: String(rows.length - index),
  ...more,
}));
