import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** What the tenant tells a member. */
export interface UserMessage {
  siteuser_id: number;
  name: string;
  /** The text; empty when the name says it all. */
  description: string;
  is_read: boolean;
  _message_type_display: string;
  /** The page that it is about: a route name, and its query. */
  vuqhref?: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zeluser_message_user.list': (query: ListQuery) => Page<ServerRecord<UserMessage>>;
    'zeluser_message_user.mark_read': (kwargs: { uuid: string; is_read: boolean }) => Reply;
    'zeluser_message_user.mark_all_read': () => Reply;
  }
}
