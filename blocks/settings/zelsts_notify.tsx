/*
 * Shows one main switch for notices and, while it is on, a switch for each kind. Values come from
 * the shared member record, and each change goes to `updateMemberConfig` with the name of its
 * field.
 */
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import type { MemberConfig } from '@/records/member-config';

import { memberConfigStore, type Change, type MemberConfigState } from './member-config.store';

const notices = [
  ['receive_push_like', '是否接收点赞通知'],
  ['receive_push_star', '是否接收收藏通知'],
  ['receive_push_comment', '是否接收评论通知'],
  ['receive_push_follow', '是否接收关注通知'],
  ['receive_push_system', '是否接收系统通知'],
] as const;

export const ScreenAppkelvorazelstsnotify = defineScreen<MemberConfigState>()({
  type: '541239',
  navBar: { systemBottomBarStyleType: 'translucent' },
  workflowStoreOptionsFactory: memberConfigStore,

  render: ({ state: { memberConfig }, on }) =>
    memberConfig ? (
      <NoticeMenu config={memberConfig.data} change={(field) => on('updateMemberConfig', field)} />
    ) : (
      <NotLoaded loading={<NoticeMenu />} />
    ),
});

/** Until the member's own choices have come, all stands fixed at on. */
const NoticeMenu = ({ config, change }: { config?: MemberConfig; change?: Change }) => {
  // With a record, a field that is missing counts as off. Without `change` the entry gets no
  // handler.
  const row = (field: keyof MemberConfig, label: string) => ({
    label,
    on: !config || Boolean(config[field]),
    onChange: change?.(field),
  });
  // Turning this off only hides the other switches; their fields keep their values and show again
  // later.
  const main = row('receive_push', '是否接收消息推送');
  return (
    <MenuPage>
      <MenuCard entries={[main]} />
      {main.on && <MenuCard entries={notices.map(([field, label]) => row(field, label))} />}
    </MenuPage>
  );
};
