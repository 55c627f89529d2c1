/*
 * Checks the quantity text with `String` as translator: options follow the count only when
 * `is_property` is set.
 */
import { quantityOf } from '@/blocks/shared/order/order-goods';

test('a quantity names the options', () => {
  const sku = { description: '颜色:红' } as never;
  expect(quantityOf({ product_quantity: 2, is_property: true, sku }, String)).toBe('数量 x2,颜色:红');
  expect(quantityOf({ product_quantity: 2, is_property: false, sku: null }, String)).toBe('数量 x2');
});
