import type { Customer, Member } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** What a sign-in or sign-up brings: the token that names the member. */
export interface LoginTokenReply extends Reply {
  siteuser_token: string;
}

/** What the account centre shows of the member and of the tenant. Any of it may be missing. */
export interface AccountSummary extends Reply {
  member_card_count?: number;
  message_unread_count?: number;
  state_count_response?: { aggs?: { group_by__state: Record<string, number> } };
  /** The tenant's modules by name; those that are on are true. */
  brellixs?: Record<string, unknown>;
  /** The member works for a store's service. */
  store_staff?: object | null;
}

/** A copy of the app, or a browser, on which somebody is signed in. */
export interface LoginDevice {
  id: number;
  uuid: string;
  /** "zovur" is this app, "vuqapp" the mini-program; any other is a web browser. */
  mobile_platform: string;
  mobile_model?: string;
  system_info?: { deviceName?: string; model?: string; brand?: string; user_agent?: string } | null;
  last_launch: string | null;
}

/** What the server tells of the device that asks, and of newer releases. */
export interface InstallationDetail extends Reply {
  installation?: LoginDevice;
  /** Newer than the release that asks; empty when there is none. */
  update_version?: string;
  appsettings?: { package_name: string };
  /** "self" when the tenant distributes the app, else the market that does. */
  release?: { channel: string };
}

/** What members may write to the tenant about. */
export interface FeedbackTopic {
  name: string;
  order: number;
}

/** A member's wish to have the account closed. */
export interface ClosingRequest {
  siteuser_id: number | null;
  /** Why. */
  content: string;
  _resource_uri: string;
}

declare module '@/records/operations' {
  interface Operations {
    /** The signed-in site user's id; null for a visitor. */
    'member_web.get_siteuser_id': () => number | null;
    'member_web.is_mobile_regist': (kwargs: { mobile: string }) => Reply & { is_regist: boolean };
    'member_web.apply_logout': (kwargs: { formData: ClosingRequest }) => Reply;
    'enterprise_glance.get_create_store': () => Reply;
    'zelaccount_marvic.summary': () => AccountSummary;
    'zelaccount_installation_web.list': (query: ListQuery) => Page<LoginDevice>;
    /** Signs out whoever is signed in there. */
    'zelaccount_installation_web.logout_installation': (kwargs: { id: number }) => Reply & {
      object?: LoginDevice;
    };
    'zeluser_member_web.update_member_info': (kwargs: Pick<Customer, 'sex' | 'birthday'>) => Reply;
    'auto_group_member.update': (kwargs: { id: number; formData: Member }) => Reply;
    'feedback_item.get_list': (query: ListQuery) => Page<ServerRecord<FeedbackTopic>>;
  }
}
