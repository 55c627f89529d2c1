/*
 * Checks the price and stock texts of product-choice on small hand-made records that hold just the
 * fields those functions read, hence the casts.
 */
import type { ProductRecord } from '@/records/product';
import type { Sku } from '@/records/sku';

import { calPrice, calStockRange } from './product-choice';

const skus = (stocks: (number | undefined)[]) =>
  stocks.map((stock, index) => ({ key: `${index}`, config: { active: true, price: 1999, stock } }) as Sku);

const product = (data: object, _priceBundle?: object) => ({ data, _priceBundle }) as ProductRecord;

test.each([
  [[5, undefined, 20], '0-20'],
  [[7, 7], '7'],
  [[], '0'],
])('options with stocks %j have %s', (stocks, range) => {
  // The product's own stock of 99 must not show, as its options count instead. A missing stock
  // counts as 0, so [5, undefined, 20] starts at 0.
  const item = product({ is_property: true, property: { sku: skus(stocks) }, stock: 99 });
  expect(calStockRange({ item })).toBe(range);
});

test('the price is that of the choice, and lower for a member who has a benefit', () => {
  const [plain, reduced] = skus([1, 1]);
  // The benefit lists just the second option, so the first keeps its own 1999.
  const property = { sku: [{ ...reduced!, config: { ...reduced!.config, price: 5 } }] };
  const bundle = { price_property_range: '¥ 1.00 ~ ¥ 2.00', memberBenefitProduct: { data: { property } } };
  const item = product({ is_property: true }, bundle);
  const prices = [null, plain!, reduced!].map((sku) => calPrice({ item, sku }));
  expect(prices).toEqual(['¥ 1.00 ~ ¥ 2.00', '¥ 19.99', '¥ 0.05']);
});
