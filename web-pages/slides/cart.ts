/*
 * Lays out the cart as one card for each group, with the group's promotions above its items, and a
 * bar with the total and the checkout button below. Paths inside a list are read from the entry
 * being drawn, and handlers there receive that entry, which is how the store knows which row to
 * change. Ticks and quantities show what the store last loaded: a change goes to the server first,
 * and the cart is then read again.
 */
import { bag } from '@/web-pages/blocks';
import { icons } from '@/web-pages/icons';
import { loginPrompt } from '@/web-pages/login-prompt';

/**
 * The tick is centred on the picture by its margin: 2.6rem plus half of its own 1.8rem is 3.5rem,
 * half of the picture's 7rem.
 */
export const css = `
  .slide { padding-bottom: 8rem; }
  .promotion { width: 100%; padding: 0 0 0.8rem; }
  .label { padding: 0 0.4rem; border: 1px solid; border-radius: 0.3rem; font-size: 1rem; }
  .item { align-items: flex-start; padding: 0.8rem 0; }
  .item .row { min-height: 2.6rem; }
  .item img { width: 7rem; height: 7rem; border-radius: 0.5rem; }
  .tick { flex: none; width: 1.8rem; height: 1.8rem; border: 1px solid #ccc; border-radius: 50%; }
  .tick:checked { border: 0.5rem solid var(--accent); }
  .item .tick { margin-top: 2.6rem; }
  .stepper { display: flex; margin-left: auto; }
  .stepper * { height: 2.4rem; background: #f2f3f5; text-align: center; }
  .stepper button { width: 2.4rem; }
  .stepper input { width: 3.6rem; margin: 0 0.2rem; }
  .bar small { display: block; }
`;

/**
 * While cartData is null, neither the notice nor the bar appears, because isEmpty and hasItems are
 * both false then. The quantity is sent on change rather than on input, so typing 12 makes one
 * update instead of a first one for 1. The line for the card's saving is left out when savePrice
 * is 0, and the description line when an item has no sku.
 */
export const blocks = [
  bag('<div>', { items: 'cartData.groupItems' }, (group) =>
    bag('<section class="card">', {}, [
      bag('<div>', { items: group('promotions') }, (promotion) =>
        bag('<button class="row promotion">', { onclick: 'openPromotion' }, [
          bag('<span class="label accent">', { text: promotion('data.promotion_item.data.summary') }),
          bag('<span class="wide line quiet">', { text: promotion('_display_summary') }),
          bag(icons.chevron),
        ]),
      ),
      bag('<div>', { items: group('cartitems') }, (item) =>
        bag('<div class="row item">', {}, [
          bag('<input type="checkbox" class="tick" aria-label="选择">', {
            checked: item('data.selected'),
            onchange: 'toggleSelect',
          }),
          bag('<img alt="">', { picture: item('data.product_uuid__toone.data.image') }),
          bag('<div class="wide">', {}, [
            bag('<div class="row">', {}, [
              bag('<p class="wide line">', { text: item('data.product_uuid__toone.data.name') }),
              bag('<button aria-label="删除" class="quiet">', { onclick: 'deleteProduct' }, [
                bag(icons.trash),
              ]),
            ]),
            bag('<p class="quiet line">', { if: item('data.sku'), text: item('data.sku.description') }),
            bag('<div class="row">', {}, [
              bag('<span class="accent">', { price: item('data.product_price') }),
              bag('<div class="stepper">', {}, [
                bag('<button aria-label="减少">−</button>', { onclick: 'takeOne' }),
                bag('<input inputmode="numeric" aria-label="数量">', {
                  value: item('data.product_quantity'),
                  onchange: 'updateQuantity',
                }),
                bag('<button aria-label="增加">+</button>', { onclick: 'addOne' }),
              ]),
            ]),
          ]),
        ]),
      ),
    ]),
  ),
  bag('<p class="notice">购物车是空的</p>', { if: '@computed.isEmpty' }),
  loginPrompt,
  bag('<footer class="bar">', { if: '@computed.hasItems' }, [
    bag('<label class="row">', {}, [
      bag('<input type="checkbox" class="tick">', {
        checked: '@computed.isAllSelected',
        onchange: 'toggleAll',
      }),
      bag('<span>全选</span>'),
    ]),
    bag('<div class="wide">', {}, [
      bag('<span>总计：</span>'),
      bag('<b class="accent">', { price: 'cartData.totalPrice' }),
      bag('<small class="quiet line">', { if: 'savePrice', text: '@computed.savingTip' }),
    ]),
    bag('<button class="pill">去结算</button>', { onclick: 'checkout' }),
  ]),
];
