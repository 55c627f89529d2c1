/*
 * Draws the rows of a work list and, below them, at most one of four notices: empty, loading,
 * failed or at the end. The failed one is a button that calls `loadMore` again.
 */
import { bag } from '@/web-pages/blocks';
import { icons } from '@/web-pages/icons';
import { loginPrompt } from '@/web-pages/login-prompt';

/**
 * The text column is at least as high as the picture, and the automatic margin pushes the time
 * down to its foot.
 */
export const css = `
  .work img { width: 10rem; height: 6.6rem; border-radius: 0.5rem; }
  .work .wide { display: flex; flex-direction: column; min-height: 6.6rem; }
  .work time { margin-top: auto; }
`;

/**
 * The row is a `div` because it holds the edit button, and HTML allows no button within a button.
 */
export const blocks = [
  bag('<div>', { items: '@computed.rows' }, (item) =>
    bag('<div class="card row work">', { onclick: 'open' }, [
      bag('<img alt="">', { picture: item('data.essay_uuid__toone.data.image') }),
      bag('<span class="wide">', {}, [
        bag('<b class="line">', { text: item('title') }),
        bag('<span class="quiet line">', { text: item('author') }),
        bag('<time class="quiet">', { time: item('created') }),
      ]),
      bag('<button aria-label="编辑" class="quiet">', { if: 'isEditable', onclick: 'edit' }, [
        bag(icons.edit),
      ]),
    ]),
  ),
  bag('<p class="notice">暂无内容</p>', { if: '@computed.isEmpty' }),
  bag('<p class="end quiet">加载中...</p>', { if: '@computed.isLoading' }),
  bag('<button class="card end quiet">加载失败，点击重试</button>', {
    if: '@computed.isLost',
    onclick: 'loadMore',
  }),
  bag('<p class="end quiet">已经到底了</p>', { if: '@computed.isEnd' }),
  loginPrompt,
];
