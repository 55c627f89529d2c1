/*
 * Holds the settings a new member starts with, and the sample settings of two members built upon
 * them.
 */
import { createTable } from '@/dev-server/record-store';
import { siteuserId } from '@/dev-server/samples/people';
import type { MemberConfig } from '@/records/member-config';

/** How a member starts. */
export const newMemberConfig: MemberConfig = {
  comment_privacy_type: 'all',
  chat_privacy_type: 'all',
  is_personalization: true,
  receive_push: true,
  receive_push_like: true,
  receive_push_star: true,
  receive_push_comment: true,
  receive_push_follow: true,
  receive_push_system: true,
};

/**
 * The defaults are spread first, so that what follows overrides them; the other way round each
 * member would be reset to the defaults. 江晚 differs from them only by hide_follows, a key the
 * defaults do not have.
 */
export const memberConfigTables = () => ({
  memberConfigs: createTable<MemberConfig & { siteuser_id: number }>('zeluser_config', {
    // Has never said who may write to her, nor what she hides.
    林晓: {
      ...newMemberConfig,
      siteuser_id: siteuserId('林晓'),
      comment_privacy_type: 'follows',
      chat_privacy_type: '',
      receive_push: false,
      receive_push_star: false,
    },
    江晚: { ...newMemberConfig, siteuser_id: siteuserId('江晚'), hide_follows: true },
  }),
});
