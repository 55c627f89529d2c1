/*
 * Builds the sample table of legal documents from two lists: full records for the agreements, and
 * pairs of name and text for the rules. termsTables turns the pairs into active records of type
 * rule and puts them after the agreements, which makes 19 rows, 17 of them active.
 */
import { APP_NAME, TERM_CONTENT } from '@/config/build';
import { createTable } from '@/dev-server/record-store';
import type { Terms } from '@/records/terms';

/**
 * The texts are wrapped as they are, without escaping, so markup within one stays markup.
 */
const paragraphs = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

/**
 * Two rows are not active, and the privacy draft stands before the privacy policy in force:
 * whoever takes the first row of a type without looking at active gets the draft.
 */
const terms: Terms[] = [
  {
    name: '隐私政策（征求意见稿）',
    type: 'privacy',
    _type_display: '隐私条款',
    description: paragraphs('本版本尚未生效。'),
    active: false,
  },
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

/** What else is in force: with the three above, more than a page of documents. */
const rules: Record<string, string> = {
  未成年人个人信息保护规则:
    '未满十四周岁的用户，应当在监护人同意后使用本平台；监护人可以随时要求查看或删除未成年人的信息。',
  个人信息收集清单: '注册时收集手机号；下单时收集收货地址；认证时收集姓名和证件照片。',
  第三方信息共享清单: '支付机构：订单编号和金额。物流公司：收件人姓名、电话和地址。',
  应用权限说明: '相机和相册用于上传图片，位置用于填写地址，通知用于接收消息。您可以在系统设置中关闭。',
  充值协议: '充值金额不可提现，但可以在七日内申请原路退回未使用的部分。',
  支付服务协议: '平台支持微信、支付宝和余额支付。请在支付前核对收款方和金额。',
  作品上传协议: '上传作品即表示您拥有其著作权，并允许平台为展示的目的复制和传播。',
  版权声明: '平台上的作品归作者所有，未经许可不得转载或用于商业用途。',
  侵权投诉指引: '请提供权利证明、侵权链接和联系方式，我们会在三个工作日内处理。',
  企业会员协议: '企业会员应当提交真实的营业执照，并对其员工的操作负责。',
  约稿交易规则: '约稿款项由平台托管，委托方确认收稿后支付给作者。',
  售后服务规则: '实物商品签收后七日内可以申请退货，定制商品除外。',
  分销合作协议: '分销佣金在订单完成七日后结算。不得以虚假宣传的方式推广商品。',
  '研学课程报名须知以及因天气、场地等原因改期或取消时的退费办法': '课程开始前三天可以全额退费。',
};

/**
 * Each call makes a new table from the same rows.
 */
export const termsTables = () => ({
  terms: createTable('zelterms_terms', [
    ...terms,
    ...Object.entries(rules).map(([name, text]): Terms => ({
      name,
      type: 'rule',
      _type_display: '平台规则',
      description: paragraphs(text),
      active: true,
    })),
  ]),
});
