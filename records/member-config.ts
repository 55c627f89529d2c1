import type { Reply, ServerRecord } from '@/records/reply';

/** What a member shows to others, and what they want to be told. A choice that was never made is missing. */
export interface MemberConfig {
  /** Who may comment: "all", "follows" whom the member follows, "friends" who follow each other, or "none". */
  comment_privacy_type: string;
  /** Who may write to the member: the same. */
  chat_privacy_type: string;
  hide_follows?: boolean;
  hide_fans?: boolean;
  is_personalization?: boolean;
  receive_push?: boolean;
  receive_push_like?: boolean;
  receive_push_star?: boolean;
  receive_push_comment?: boolean;
  receive_push_follow?: boolean;
  receive_push_system?: boolean;
}

declare module '@/records/operations' {
  interface Operations {
    'zeluser_config_web.get_create_member_config': () => Reply & { object?: ServerRecord<MemberConfig> };
    'zeluser_config_web.update': (kwargs: { formData: MemberConfig }) => Reply;
  }
}
