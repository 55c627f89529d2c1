/*
 * Builds the articles and the terms files for the home page, and the chart that shows how
 * contributions grew. Articles are listed by group and subject and flattened into one list at
 * load, while the chart is computed on each call from the credit it is given and the current
 * month. The chart's history is invented: fixed shares of today's credit stand in for past months.
 */
import { createTable } from '@/dev-server/record-store';
import type { Article, ArticleGroup, TermsFile } from '@/records/home';

/** Each with the subject that its cover shows. The first tab has one more than the home page asks for. */
const names: Record<ArticleGroup, Record<string, string>> = {
  tale: {
    匠心: '把一件小事做十年：手艺人与工程师的对话',
    评审: '好的评审，从一句“我没看懂”开始',
    夜航: '那次凌晨三点的发布，教会我们的六件事',
    留白: '给排期留白',
    复盘: '复盘不是追责',
    接力: '文档是写给半年后的自己的一封信，也是团队之间最长的一场接力',
    减法: '删掉一万行代码之后',
    桥梁: '当设计师坐到工程师旁边',
    节奏: '小步快跑的一周',
    灯塔: '技术负责人的三张清单',
    种子: '新人第一天就能上线',
    回声: '听见用户：每周一小时客服值班',
    边界: '学会说“不”的工程团队',
    图纸: '老厂房里的图纸室',
    刻度: '用数据说话，也听数据没说的话',
    同行: '开源五年，我们收到的一千封来信',
    远山: '写给十年后的工程师',
  },
  spirit: {
    起步: '五分钟认识平台',
    认证: '如何完成个人认证',
    上传: '上传第一件作品：格式、封面与授权说明',
    约稿: '平台约稿全流程',
    贡献: '贡献值与技能值怎么算',
    提现: '收益提现常见问题',
    版权: '保护你的原创',
  },
};

/**
 * Runs group by group, 17 tales and then 7 of spirit. The keys come back from Object.entries as
 * plain strings, hence the cast on out_type. 约稿 alone opens an app page; the others link to a
 * viewer with their title and the path of their picture.
 */
const articles = Object.entries(names).flatMap(([group, subjects]) =>
  Object.entries(subjects).map(([subject, name]): Article => {
    // Kept apart from the image field because the link needs it too: 边界 has null as its cover, yet
    // its link still holds sample/reading/边界.png.
    const image = `sample/reading/${subject}.png`;
    return {
      name,
      // One is still waiting for its cover.
      image: subject === '边界' ? null : image,
      out_type: group as ArticleGroup,
      ...(subject === '约稿'
        ? { type: 'trill', url: 'app_kelvora-original' }
        : { type: 'link', url: `/sarn/fapp/ionlyoffice?title=${name}&url=/files/${image}` }),
    };
  }),
);

/**
 * The order is written out by hand, so a new entry needs the next number. The endings differ on
 * purpose of variety: PDF, picture, archive and Word file.
 */
const termsFiles: TermsFile[] = [
  { name: '股权激励说明', type: 'stock', url: 'sample/terms/股权激励说明.pdf', order: 1 },
  { name: '合伙人协议', type: 'partner', url: 'sample/terms/合伙人协议.pdf', order: 2 },
  { name: '平台服务协议', type: 'service', url: 'sample/terms/平台服务协议.pdf', order: 3 },
  { name: '知识地图', type: 'picture', url: 'sample/terms/map.png', order: 4 },
  {
    name: '原创作品登记全套表格与填写示例（2026年修订版）',
    type: 'archive',
    url: 'sample/terms/表格.zip',
    order: 5,
  },
  // Its file is gone.
  { name: '旧版手册', type: 'manual', url: 'sample/terms/旧版手册.docx', order: 6 },
];

/**
 * Both lists are made once at load, and each call runs createTable over them again.
 */
export const homeTables = () => ({
  articles: createTable('web_outerchar', articles),
  termsFiles: createTable('mergeterms', termsFiles),
});

/** What all those have contributed who are no sample members. */
export const OTHER_CREDIT = 83740;

/**
 * The fill below the line repeats this colour as rgba(178, 23, 19), so a change here has to be
 * made there too.
 */
const red = '#B21713';

/** How a contribution has grown over the last six months. */
export function contributionChart(credit: number) {
  // Counted from 0, in the machine's own time zone. Adding 12 before the remainder keeps it from
  // going negative: in January, five months ago is (0 - 5 + 12) % 12 + 1, which is 8月, and the
  // labels run from 8月 to 1月.
  const month = new Date().getMonth();
  // The six shares match the six month labels one to one, so both lists must keep the same length.
  // The last share is 1, so the line ends at the credit itself: 1000 gives 120, 200, 380, 470, 780
  // and 1000.
  return {
    grid: { left: 46, right: 18, top: 62, bottom: 36 },
    xAxis: {
      type: 'category',
      boundaryGap: false,
      data: [5, 4, 3, 2, 1, 0].map((ago) => `${((month - ago + 12) % 12) + 1}月`),
      axisTick: { show: false },
      axisLine: { lineStyle: { color: '#dddddd' } },
      axisLabel: { color: '#999999', fontSize: 10 },
    },
    yAxis: {
      type: 'value',
      splitNumber: 3,
      splitLine: { lineStyle: { color: '#f0f0f0' } },
      axisLabel: { color: '#999999', fontSize: 10 },
    },
    series: [
      {
        type: 'line',
        smooth: true,
        symbolSize: 6,
        data: [0.12, 0.2, 0.38, 0.47, 0.78, 1].map((part) => Math.round(credit * part)),
        itemStyle: { color: red },
        lineStyle: { width: 2.5 },
        areaStyle: {
          color: {
            type: 'linear',
            x: 0,
            y: 0,
            x2: 0,
            y2: 1,
            colorStops: [
              { offset: 0, color: 'rgba(178, 23, 19, 0.28)' },
              { offset: 1, color: 'rgba(178, 23, 19, 0)' },
            ],
          },
        },
      },
    ],
  };
}
