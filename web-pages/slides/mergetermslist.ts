/*
 * Draws a list of rows, each a button bound to `open` with a name and a type, and a notice for an
 * empty list.
 */
import { bag } from '@/web-pages/blocks';
import { icons } from '@/web-pages/icons';

export const css = '';

export const blocks = [
  bag('<div>', { items: 'items' }, (item) =>
    bag('<button class="card row">', { onclick: 'open' }, [
      bag('<span class="wide line">', { text: item('data.name') }),
      bag('<span class="quiet">', { text: item('data._type_display') }),
      bag(icons.chevron),
    ]),
  ),
  bag('<p class="notice">暂无协议</p>', { if: '@computed.isEmpty' }),
];
