/*
 * Draws the promotion's label and summary once it is loaded, and below them its products as cards
 * bound to `open`.
 */
import { bag } from '@/web-pages/blocks';

/**
 * Cards wrap onto new lines and spread to both edges. The picture is as high as the card is wide,
 * so it is square, and only the texts are padded, which lets it reach the card's sides.
 */
export const css = `
  .label { padding: 0 0.5rem; border: 1px solid; border-radius: 0.3rem; }
  .products { display: flex; flex-wrap: wrap; justify-content: space-between; }
  .product { width: 14.5rem; padding: 0 0 0.8rem; overflow: hidden; }
  .product img { width: 100%; height: 14.5rem; margin-bottom: 0.6rem; }
  .product p { padding: 0 0.8rem; }
`;

export const blocks = [
  bag('<section class="card row">', { if: 'promotion' }, [
    bag('<b class="label accent">', { text: 'promotion.data.promotion_item.data.summary' }),
    bag('<p class="wide">', { text: 'promotion._display_summary' }),
  ]),
  bag('<div class="products">', { items: 'products' }, (product) =>
    bag('<div class="card product">', { onclick: 'open' }, [
      bag('<img alt="">', { picture: product('data.image') }),
      bag('<p class="line">', { text: product('data.name') }),
      bag('<p class="accent">', { text: product('data._price_range') }),
    ]),
  ),
];
