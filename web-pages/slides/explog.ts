/*
 * Shows the member's current value above the list of its changes. The two cards wait for separate
 * parts of the state, so a missing member record hides the first card and leaves the list.
 */
import { bag } from '@/web-pages/blocks';
import { loginPrompt } from '@/web-pages/login-prompt';

export const css = `
  .avatar { width: 5rem; height: 5rem; border-radius: 50%; }
  .value { color: var(--accent); font-size: 2rem; font-weight: bold; }
  .change { padding: 0.8rem 0; }
  .change + .change { border-top-width: 1px; }
  .change p { margin-bottom: 0.2rem; }
`;

/**
 * The list draws the computed rows, whose credit already carries its sign, but takes its condition
 * from the raw changes, which are null before loading.
 */
export const blocks = [
  bag('<section class="card row">', { if: 'member' }, [
    bag('<img class="avatar" alt="">', { picture: 'member.data.siteuser_id__toone._display_avatar' }),
    bag('<p class="wide">我的技能值</p>'),
    bag('<b class="value">', { text: 'member.data.exp' }),
  ]),
  bag('<section class="card">', { if: 'changes' }, [
    bag('<h2 class="title">技能值明细</h2>'),
    bag('<div>', { items: '@computed.rows' }, (change) =>
      bag('<div class="row change">', {}, [
        bag('<div class="wide">', {}, [
          bag('<p class="line">', { text: change('name') }),
          bag('<time class="quiet">', { time: change('created') }),
        ]),
        bag('<b>', { text: change('credit') }),
      ]),
    ),
    bag('<p class="notice">暂无内容</p>', { if: '@computed.isEmpty' }),
  ]),
  loginPrompt,
];
