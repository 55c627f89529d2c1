/*
 * Lists a member's messages and keeps track of which are read, with `unreadCount` giving the
 * number for the member's summary.
 */
import type { Handlers, Session } from '@/dev-server/session';

export const unreadCount = ({ member, messages }: Pick<Session, 'member' | 'messages'>) =>
  messages.of(member).all({ data__is_read: false }).length;

export const messageOperations = {
  'zeluser_message_user.list': (query, { member, messages }) => messages.of(member).page(query),

  'zeluser_message_user.mark_read': ({ uuid, is_read }, { member, messages }) => {
    messages.of(member).update(uuid, { is_read });
    return {};
  },

  'zeluser_message_user.mark_all_read': (_, { member, messages }) => {
    // Sets the flag on the records themselves, which works only as long as `all` hands out the
    // stored data and not copies.
    for (const { data } of messages.of(member).all()) data.is_read = true;
    return {};
  },
} satisfies Partial<Handlers>;
