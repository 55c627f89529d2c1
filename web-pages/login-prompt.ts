import { bag } from '@/web-pages/blocks';

/** In place of what only members see. */
export const loginPrompt = bag('<button class="notice card">您尚未登录，点击前往登录</button>', {
  if: 'isVisitor',
  onclick: 'login',
});
