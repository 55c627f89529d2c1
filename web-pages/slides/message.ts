/*
 * Draws each message as a button bound to `open`, followed by the notice for an empty list and the
 * login prompt. The dot's condition is put together as text, with `!` before the bound path, so it
 * shows while `is_read` is falsy.
 */
import { bag } from '@/web-pages/blocks';
import { loginPrompt } from '@/web-pages/login-prompt';

export const css = `
  .dot { flex: none; width: 0.6rem; height: 0.6rem; border-radius: 50%; background: var(--accent); }
`;

export const blocks = [
  bag('<div>', { items: 'items' }, (item) =>
    bag('<button class="card">', { onclick: 'open' }, [
      bag('<span class="row">', {}, [
        bag('<b class="title wide line">', { text: item('data._message_type_display') }),
        bag('<i class="dot" aria-label="未读">', { if: `!${item('data.is_read')}` }),
      ]),
      bag('<p>', { text: item('data.name') }),
      bag('<p class="quiet">', { text: item('data.description') }),
      bag('<time class="quiet">', { time: item('created') }),
    ]),
  ),
  bag('<p class="notice">暂无消息</p>', { if: '@computed.isEmpty' }),
  loginPrompt,
];
