/*
 * One sample record of tenant settings; each banner title is also the file name of its picture
 * under sample/banners, so a new title means a new path.
 */
import type { TenantConfig } from '@/records/tenant-config';

export const tenantConfig: TenantConfig = {
  is_charge: true,
  contact_mobile: '4008001234',
  conp: 10,
  ts_price: 990,
  deposit: 500000,
  vuqapp_images: ['知识让世界更近', '原创作品征集', '企业服务月'].map((title) => ({
    data: { url: `sample/banners/${title}.png` },
  })),
  uploadrelue:
    '请上传您本人创作或已获授权的内容，并确保资料真实、清晰、完整。平台将在 3 个工作日内完成审核；含有广告、联系方式或侵权内容的作品不予通过。',
  logout_tip:
    '<p>注销账号后，您将无法再使用该账号登录，账号内的作品、订单、余额和贡献值将被清空且无法恢复。</p><p>请在申请前确认：</p><ul><li>账号内没有未完成的订单；</li><li>余额已全部提现；</li><li>没有正在处理的投诉或退款。</li></ul>',
};
