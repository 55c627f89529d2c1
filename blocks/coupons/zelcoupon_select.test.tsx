/*
 * Checks that only a usable coupon leaves the selection page, and that `takeChoice` hands it out a
 * single time.
 */
import { takeChoice } from '@/blocks/shared/page/handover';
import { sampleUuid } from '@/dev-server/record-store';
import { gone, openPage, see, tap } from '@/testing/phone';

test('a coupon that fits is handed to the checkout, once', async () => {
  await openPage('zelcoupon_select');
  await tap('不可用');
  await see('选择优惠券');
  expect(takeChoice('zel_coupon_item')).toBeUndefined();

  await tap('使用', '文创季满减券');
  await gone('选择优惠券');
  expect(takeChoice('zel_coupon_item')).toHaveProperty('uuid', sampleUuid('zelcoupon_item', '文创季满减券'));
  // The first take has emptied the place.
  expect(takeChoice('zel_coupon_item')).toBeUndefined();
});
