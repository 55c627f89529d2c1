import type { AiApp } from '@/records/ai';

const fields = '国画 书法 篆刻 摄影 陶艺 茶艺 古琴 诗词 版权 专利 商标 合同 展览 文案 翻译'.split(' ');
const skills = ['鉴赏助手', '创作助手', '问答助手'];

const names = [
  // Its name is no good part of an address.
  '100%',
  ...skills.flatMap((skill) => fields.map((field) => field + skill)).slice(0, 44),
  // The one that opens unless another is asked for, number 46.
  'DeepSeek客服',
];

export const aiApps: AiApp[] = names.map((name, index) => ({
  id: index + 1,
  name,
  logo: `sample/logos/${name.slice(0, 2)}.png`,
}));
