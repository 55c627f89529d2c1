/*
 * Keeps one settings record for each member, made from the defaults when it is first asked for.
 */
import { newMemberConfig } from '@/dev-server/samples/member-config';
import type { Handlers, Session } from '@/dev-server/session';

export function ownConfig({ member, memberConfigs }: Session) {
  const own = memberConfigs.of(member);
  // The default runs only if the list is empty, so a second call finds the first record.
  const [config = own.create(newMemberConfig)] = own.all();
  return config;
}

export const memberConfigOperations = {
  'zeluser_config_web.get_create_member_config': (_, session) => ({ object: ownConfig(session) }),

  'zeluser_config_web.update': ({ formData }, session) => {
    // `ownConfig` makes the record if need be, so there is one to update.
    session.memberConfigs.of(session.member).update(ownConfig(session).id, formData);
    return {};
  },
} satisfies Partial<Handlers>;
