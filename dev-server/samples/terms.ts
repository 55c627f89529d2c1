import { APP_NAME, TERM_CONTENT } from '@/config/build';
import { createTable } from '@/dev-server/record-store';
import type { Terms } from '@/records/terms';

const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

const terms: Terms[] = [
  {
    name: '用户协议',
    type: 'member',
    _type_display: '用户协议',
    description: paragraphs(
      `欢迎使用${APP_NAME}。注册账号，即表示您已阅读并同意本协议。`,
      '一、账号。请使用真实的手机号注册，并妥善保管密码；账号仅限本人使用。',
      '二、内容。您上传的作品应为您本人原创或已获得授权；平台收到侵权通知后会下架相关内容。',
      '三、交易。付费内容的价格由作者确定，订单支付后即可查看或下载。',
      '四、贡献值与技能值。它们记录您在平台的参与，不可转让，也不可兑换现金。',
      '五、终止。您可以随时申请注销账号；严重违反本协议的账号会被停用。',
    ),
    active: true,
  },
  {
    name: '隐私政策',
    type: 'privacy',
    _type_display: '隐私条款',
    description: TERM_CONTENT,
    active: true,
  },
  {
    name: '平台服务协议',
    type: 'service',
    _type_display: '服务协议',
    description: paragraphs(
      '一、服务内容。平台为会员提供知识展示、约稿、交易与配送等服务。',
      '二、费用。基础功能免费；增值服务在开通前会明示价格。',
      '三、客服。您可以在“联系客服”中反馈问题，我们会在两个工作日内答复。',
    ),
    active: true,
  },
  {
    name: '用户协议（2023年版）',
    type: 'member',
    _type_display: '用户协议',
    description: paragraphs('本版本已失效。'),
    active: false,
  },
];

export const termsTables = () => ({ terms: createTable('zelterms_terms', terms) });
