/*
 * Flattens two nested samples, grouped by state and then by name, into one table of projects.
 * projectsOf derives the amounts of each project from its name, lays the exceptions written beside
 * it over them and builds both file lists with the same helper. Those for members become type user
 * and stand first; those of the tenant become type admin.
 */
import { createTable, numberFor, sampleUuid } from '@/dev-server/record-store';
import type { PersonName } from '@/dev-server/samples/people';
import type { Project, ProjectState } from '@/records/project';

/**
 * What sets a project apart from the defaults in projectsOf; an empty object accepts them all.
 */
interface More {
  /** Whom it is meant for, or who has taken it on. */
  member?: PersonName;
  /** Has no picture of its own. */
  plain?: true;
  /**
   * How many documents it comes with; none if left out.
   */
  files?: number;
  /**
   * How many pictures prove the work; none if left out.
   */
  proofs?: number;
  /** Instead of modest ones. */
  values?: Pick<Project, 'exp' | 'con' | 'money'>;
}

type Samples = Partial<Record<ProjectState, Record<string, More>>>;

/** What members are invited to do: one more is open than a page of the list holds. */
const forMembers: Samples = {
  nostart: {
    茶山春采纪实摄影: { files: 2, proofs: 1 },
    '非遗手艺人口述史整理（第三批，含录音转写与校对）': {
      files: 1,
      values: { exp: 1280000, con: 3500000, money: 2000000 },
    },
    二十四节气插画: { member: '林晓' },
    古镇导览图文案: { member: '王思远', plain: true },
    乡土建筑测绘图集: {},
    青瓷釉色样本拍摄: { files: 1 },
    传统纹样矢量化: { plain: true },
    昆曲身段图解: {},
    江南园林植物志: { values: { exp: 60, con: 0, money: 0 } },
    蓝印花布工艺流程图: {},
    老字号招牌字体修复: {},
  },
  accepted: { 宋韵茶席设计手册: { member: '林晓', files: 2, proofs: 2 } },
  nosuccess: { 木版年画数字化: { member: '林晓', proofs: 1 } },
  success: { 运河沿岸地名考: { member: '林晓', files: 1, proofs: 3 }, 竹编入门教程: { member: '林晓' } },
  nopass: { 方言童谣采集: { member: '林晓', plain: true } },
};

/** What the tenant needs done. */
const ofTenant: Samples = {
  nosuccess: { 企业展厅三维扫描: { files: 1, proofs: 1 }, 展会宣传册翻译: {} },
  accepted: { 文创礼盒包装打样: { member: '周子轩', proofs: 2 } },
  success: { 研学课程视频剪辑: { member: '吴若水', proofs: 1 } },
  nomember: { 数字展陈脚本撰写: { files: 1 } },
};

/**
 * Numbers the entries from 1 and lets the caller name each by that number. A count of 0 gives an
 * empty list.
 */
const files = (count: number, address: (part: number) => string) =>
  Array.from({ length: count }, (_, index) => ({ id: index + 1, key: address(index + 1) }));

/**
 * The given values are spread after the derived amounts and so replace all three at once: 江南园林植物志
 * ends up with 60, 0 and 0. The picture is found by the first four characters of the name, 宋韵茶席
 * for 宋韵茶席设计手册. The first document is called 任务书 and later ones 参考资料, so a third would bear the
 * same name as the second.
 */
const projectsOf = (type: Project['type'], samples: Samples) =>
  Object.entries(samples).flatMap(([state, projects]) =>
    Object.entries(projects).map(([name, more]): Project => ({
      name,
      type,
      state: state as ProjectState,
      _state_display: '',
      exp: 20 + numberFor(name, 30) * 10,
      con: 100 + numberFor(name, 50) * 20,
      money: 50 + numberFor(name, 20) * 50,
      ...more.values,
      image: more.plain ? null : `sample/projects/${name.slice(0, 4)}.png`,
      project_images: files(more.files ?? 0, (part) => `${name}${part > 1 ? '参考资料' : '任务书'}.pdf`).map(
        ({ id, key }) => ({ id, name: key, data: { url: `sample/documents/${key}` } }),
      ),
      images: files(more.proofs ?? 0, (part) => `sample/projects/凭证${part}.png`),
      list: [],
      member_uuid: more.member ? sampleUuid('member', more.member) : null,
    })),
  );

export const projectTables = () => ({
  projects: createTable('project', [...projectsOf('user', forMembers), ...projectsOf('admin', ofTenant)]),
});
