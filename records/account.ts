import type { Reply } from '@/records/reply';

/** What a sign-in or sign-up brings: the token that names the member. */
export interface LoginTokenReply extends Reply {
  siteuser_token: string;
}

declare module '@/records/operations' {
  interface Operations {
    /** The signed-in site user's id; null for a visitor. */
    'member_web.get_siteuser_id': () => number | null;
    'member_web.is_mobile_regist': (kwargs: { mobile: string }) => Reply & { is_regist: boolean };
    'enterprise_glance.get_create_store': () => Reply;
  }
}
