import { createTable, sampleUuid } from '@/dev-server/record-store';
import type { Deposit, Enterprise, LibraryFile } from '@/records/enterprise';

/** As many as the app asks for at once. */
const enterpriseNames = [
  '绿源科技',
  '云帆文化传播',
  '青禾农业',
  '拾光影像',
  '墨言出版',
  '南山茶业',
  '知行教育',
  '蓝鲸海洋',
  '匠心木作',
  '星河软件',
  '百川环保',
  '锦绣丝绸',
  '山海文旅',
  '同心医疗',
  '晨曦新能源',
  '古韵陶瓷',
  '飞羽体育',
  '稻香食品',
  '方圆设计',
  '长风物流',
  '听雨乐器',
  '远见管理咨询（上海）',
];

const enterprises = enterpriseNames.map((name): Enterprise => ({
  name: `${name}有限公司`,
  // One has not sent its logo yet.
  logo: name.startsWith('远见') ? null : `sample/logos/${name.slice(0, 2)}.png`,
  is_deposit: name === '青禾农业',
}));

export type StoredDeposit = Deposit & { enterprise_uuid: string };

/** The last one is still lodged. */
const deposits = Object.fromEntries(
  ['待提现', '已申请', '已退回'].map((name, index): [string, StoredDeposit] => [
    name,
    {
      enterprise_uuid: sampleUuid('enterprise', '青禾农业有限公司'),
      price: 500000,
      is_apply: index > 0,
      is_return: index > 1,
    },
  ]),
);

/** Each with the subject that its picture shows. */
const documents = {
  登记: '原创作品登记指南',
  产权: '知识产权入门手册',
  品牌: '品牌视觉规范模板',
  非遗: '非遗技艺传承名录',
  入驻: '企业入驻操作说明',
  文创: '文创产品开发流程与质量检验标准（2025年修订版）',
  授权: '版权授权合同范本',
  釉料: '陶瓷釉料配方集',
  茶叶: '茶叶分级标准',
  展会: '展会布展手册',
  研学: '乡村研学课程大纲',
  数字: '数字藏品白皮书',
  手作: '手工皂安全须知',
  布光: '摄影棚布光图解',
};

const videos = {
  茶艺: '茶艺入门十讲',
  拉坯: '拉坯成型技法',
  苏绣: '苏绣针法示范',
  国画: '国画用墨与设色',
  榫卯: '木作榫卯拆解',
  脚本: '短视频脚本写作',
  良渚: '走进良渚：五千年的水利工程',
  直播: '企业直播间搭建',
  古琴: '古琴减字谱识读',
};

const files = (names: Record<string, string>, filetype: string, ending: string) =>
  Object.entries(names).map(([subject, name]): LibraryFile => ({
    name,
    image: `sample/library/${subject}.png`,
    url: `sample/library/${name}${ending}`,
    filetype,
  }));

const libraryFiles = [...files(documents, 'file', '.pdf'), ...files(videos, 'video', '.mp4')];

export const enterpriseTables = () => ({
  enterprises: createTable('enterprise', enterprises),
  libraryFiles: createTable('database', libraryFiles),
  deposits: createTable('deposit_log', deposits),
});
