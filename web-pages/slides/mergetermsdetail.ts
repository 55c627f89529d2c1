/*
 * Shows the loaded document with its formatted description, or a notice once none was found.
 */
import { bag } from '@/web-pages/blocks';

export const css = '';

export const blocks = [
  bag('<article class="card">', { if: 'item' }, [
    bag('<h1 class="title">', { text: 'item.data.name' }),
    bag('<div class="rich">', { html: 'item.data.description' }),
  ]),
  bag('<p class="notice">未找到该协议</p>', { if: 'isMissing' }),
];
