import { gone, openPage, see, tap, type } from '@/testing/phone';

test('an edited invoice title shows on the way back, in the list and in the checkout', async () => {
  await openPage('zelprod_cart');
  await tap('去结算');
  await tap('选择发票');
  await tap('编辑', '杭州青禾文化创意有限公司');
  await type('填写纳税人识别号', '91330106NEWCODE000');
  await tap('保存发票');
  await see('保存成功');
  await tap('返回', -1);
  await tap('91330106NEWCODE000');
  await see('留言');
  await see('91330106NEWCODE000');
});

test('a title is deleted only after a yes', async () => {
  await openPage('zelpiao_receiptlist');
  await tap('删除', '普通发票 - 个人');
  await tap('取消');
  await see('普通发票 - 个人');
  await tap('删除', '普通发票 - 个人');
  await tap('确定');
  await see('删除成功');
  await gone('普通发票 - 个人');
});
