import { takeCoupon } from '@/blocks/shared/page/handover';
import { gone, openPage, see, tap } from '@/testing/phone';

test('a coupon that fits is handed to the checkout, once', async () => {
  await openPage('zelcoupon_select');
  await tap('不可用');
  await see('选择优惠券');
  expect(takeCoupon()).toBeNull();

  await tap('使用');
  await gone('选择优惠券');
  expect(takeCoupon()).toMatchObject({ data: { _canuse: true } });
  expect(takeCoupon()).toBeNull();
});
