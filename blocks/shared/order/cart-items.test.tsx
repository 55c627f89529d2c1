import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { PromoPrice, quantityOf } from '@/blocks/shared/order/cart-items';
import type { PromotionResult } from '@/records/cart';
import { renderInPage } from '@/testing/in-page';

const promotion = (price: number, afterPromotionPrice: number): PromotionResult => ({
  price,
  afterPromotionPrice,
  displayAfterPromotionPrice: afterPromotionPrice,
});

test.each([
  ['what it cost before stands struck through', promotion(1000, 800), ['¥ 8.00', '¥ 10.00 (struck)']],
  ['a promotion that changes nothing strikes nothing', promotion(1000, 1000), ['¥ 10.00']],
  ['without a promotion', null, ['¥ 10.00']],
])('a price: %s', (_, _maxPromotionResult, shown) => {
  renderInPage(<PromoPrice item={{ data: { product_price: 1000 }, _maxPromotionResult }} />);
  const prices = screen.getAllByText(/¥/).map(({ props }) => {
    const { textDecorationLine } = StyleSheet.flatten(props.style as object) as {
      textDecorationLine?: string;
    };
    return `${String(props.children.props.children).replace(/\s/, ' ')}${textDecorationLine ? ' (struck)' : ''}`;
  });
  expect(prices).toEqual(shown);
});

test('a quantity names the options', () => {
  const sku = { description: '颜色:红' } as never;
  expect(quantityOf({ product_quantity: 2, is_property: true, sku }, String)).toBe('数量 x2,颜色:红');
  expect(quantityOf({ product_quantity: 2, is_property: false, sku: null }, String)).toBe('数量 x2');
});
