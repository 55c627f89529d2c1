/*
 * Draws a payment made in parts: the sums, a button to the order, the parts so far and a bar to
 * pay the next one. All but the login prompt hangs on `payment`, which is null until the store has
 * loaded it.
 */
import { bag } from '@/web-pages/blocks';
import { icons } from '@/web-pages/icons';
import { loginPrompt } from '@/web-pages/login-prompt';

/**
 * The two sums share their row equally. The least width and the end alignment of `.part b` keep
 * the amounts of all parts in one column.
 */
export const css = `
  .slide { padding-bottom: 8rem; }
  .due { display: block; margin: 0.5rem 0 1.5rem; font-size: 2.6rem; font-weight: bold; line-height: 1.2; }
  .sums { padding: 1.5rem 1rem; text-align: center; }
  .sums .row > * { flex: 1; }
  .part { padding: 0.8rem 0; border-top-width: 1px; }
  .part b { min-width: 7rem; text-align: end; }
`;

export const blocks = [
  bag('<div>', { if: 'payment' }, [
    bag('<section class="card sums">', {}, [
      bag('<p class="quiet">待付金额</p>'),
      bag('<b class="due accent">', { price: 'payment.due' }),
      bag('<div class="row">', {}, [
        bag('<p>', {}, [
          bag('<span class="quiet">订单总额 </span>'),
          bag('<span>', { price: 'payment.order.data.price' }),
        ]),
        bag('<p>', {}, [bag('<span class="quiet">已付 </span>'), bag('<span>', { price: 'payment.paid' })]),
      ]),
    ]),
    bag('<button class="card row">', { onclick: 'openOrder' }, [
      bag('<span class="wide line">', { text: 'payment.order.data.product_name' }),
      bag('<span class="quiet">', { text: 'payment.order.data._state_display' }),
      bag(icons.chevron),
    ]),
    bag('<section class="card">', { if: 'payment.parts.length' }, [
      bag('<h2 class="title">付款记录</h2>'),
      bag('<div>', { items: '@computed.parts' }, (part) =>
        bag('<div class="row part">', {}, [
          bag('<div class="wide">', {}, [
            bag('<p>', { text: part('name') }),
            bag('<time class="quiet">', { time: part('created') }),
          ]),
          bag('<span class="quiet">', { text: part('state') }),
          bag('<b>', { price: part('price') }),
        ]),
      ),
    ]),
    bag('<footer class="bar">', { if: '@computed.isDue' }, [
      bag('<span class="wide">', {}, [
        bag('<span>本期应付 </span>'),
        bag('<b class="accent">', { price: 'payment.next' }),
      ]),
      bag('<button class="pill">去支付</button>', { onclick: 'pay' }),
    ]),
  ]),
  loginPrompt,
];
