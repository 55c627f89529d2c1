import { bag } from '@/web-pages/blocks';

/** Stands for every page that has no design. */
export const css = `
  .notice { padding-bottom: 3rem; }
  .back { display: block; margin: auto; }
`;

export const blocks = [
  bag('<p class="notice">暂未开放</p>'),
  bag('<button class="pill back">返回</button>', { onclick: 'back' }),
];
