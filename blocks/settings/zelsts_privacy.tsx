/*
 * Lets the member choose who may comment or write, and what is hidden or personalized. Record and
 * saving come from the store shared with the notice page. Each row is tied to one field: it shows
 * `config[field]` and hands a new value to the handler that `change` makes for that field.
 */
import { MenuCard } from '@/blocks/shared/page/entries';
import { MenuPage } from '@/blocks/shared/page/menu-page';
import { defineScreen } from '@/frame/define-screen';
import { NotLoaded } from '@/frame/not-loaded';
import type { MemberConfig } from '@/records/member-config';

import { memberConfigStore, type Change, type MemberConfigState } from './member-config.store';

/**
 * Serves both rows of choices; `value` is what is saved in the record, `label` what is shown.
 */
const commentChoices = [
  { value: 'all', label: '所有人' },
  { value: 'follows', label: '我关注的人' },
  { value: 'friends', label: '互相关注的人' },
  { value: 'none', label: '没有人' },
];

/** Stands there, fixed, until the member's own choices have come. */
const usual: MemberConfig = {
  comment_privacy_type: 'all',
  chat_privacy_type: 'all',
  is_personalization: true,
};

export const ScreenAppkelvorazelstsprivacy = defineScreen<MemberConfigState>()({
  type: '541236',
  navBar: { systemBottomBarStyleType: 'translucent' },
  workflowStoreOptionsFactory: memberConfigStore,

  // The same menu is drawn while loading, so the layout holds when the real values replace the
  // fixed ones.
  render: ({ state: { memberConfig }, on }) =>
    memberConfig ? (
      <PrivacyMenu config={memberConfig.data} change={(field) => on('updateMemberConfig', field)} />
    ) : (
      <NotLoaded loading={<PrivacyMenu config={usual} />} />
    ),
});

/**
 * Without `change`, each `change?.(…)` is undefined and no row has a handler, which is what keeps
 * the menu fixed while loading.
 */
const PrivacyMenu = ({ config, change }: { config: MemberConfig; change?: Change }) => (
  <MenuPage>
    <MenuCard
      entries={[
        {
          label: '谁可以评论我',
          choices: commentChoices,
          chosen: config.comment_privacy_type,
          onChange: change?.('comment_privacy_type'),
        },
        {
          label: '谁可以私信我',
          choices: commentChoices,
          chosen: config.chat_privacy_type,
          onChange: change?.('chat_privacy_type'),
        },
      ]}
    />
    <MenuCard
      entries={[
        { label: '隐藏我的关注列表', on: config.hide_follows, onChange: change?.('hide_follows') },
        { label: '隐藏我的粉丝列表', on: config.hide_fans, onChange: change?.('hide_fans') },
        {
          label: '开启个性化推荐',
          on: config.is_personalization,
          onChange: change?.('is_personalization'),
        },
      ]}
    />
  </MenuPage>
);
