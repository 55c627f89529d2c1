import type { Handlers } from '@/dev-server/session';

export const messageOperations = {
  'zeluser_message_user.list': (query, { member, messages }) => messages.of(member).page(query),

  'zeluser_message_user.mark_read': ({ uuid, is_read }, { member, messages }) => {
    messages.of(member).update(uuid, { is_read });
    return {};
  },
} satisfies Partial<Handlers>;
