/*
 * Renders the price of an item and checks which texts with a yuan sign appear, in what order, and
 * which of them are struck through.
 */
import { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { PromoPrice } from '@/blocks/shared/order/cart-items';
import type { PromotionResult } from '@/records/cart';
import { renderInPage } from '@/testing/in-page';

/**
 * Sums are in hundredths of a yuan: 800 is expected as 8.00.
 */
const promotion = (price: number, afterPromotionPrice: number): PromotionResult => ({
  price,
  afterPromotionPrice,
  displayAfterPromotionPrice: afterPromotionPrice,
});

// A space that no line ends at keeps the sign and the number together.
test.each([
  [
    'what it cost before stands struck through',
    promotion(1000, 800),
    ['¥\u00a08.00', '¥\u00a010.00 (struck)'],
  ],
  ['a promotion that changes nothing strikes nothing', promotion(1000, 1000), ['¥\u00a010.00']],
  ['without a promotion', null, ['¥\u00a010.00']],
])('a price: %s', (_, _maxPromotionResult, shown) => {
  renderInPage(<PromoPrice item={{ data: { product_price: 1000 }, _maxPromotionResult }} />);
  const prices = screen.getAllByText(/¥/).map(({ props }) => {
    // The style can be a nested array, so it is flattened before the line-through is looked up.
    const { textDecorationLine } = StyleSheet.flatten(props.style as object) as {
      textDecorationLine?: string;
    };
    // The string sits one element below the text that was found.
    return `${String(props.children.props.children)}${textDecorationLine ? ' (struck)' : ''}`;
  });
  expect(prices).toEqual(shown);
});
