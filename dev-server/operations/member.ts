import { newMember, sampleSummary, withAccount } from '@/dev-server/samples/member';
import type { Handlers, Session } from '@/dev-server/session';

/** The record of who is signed in, made on first use; visitors are refused. */
export function ownMember({ member, members }: Pick<Session, 'member' | 'members'>) {
  const own = members.of(member);
  const { id, data } = own.all()[0] ?? own.create(newMember(member!));
  return own.update(id, withAccount(data, member!));
}

export const memberOperations = {
  'member_web.get_create_member': (_, session) => ({
    object: { ...ownMember(session), is_overtime: false },
  }),

  'zeluser_member_web.get_create_member': (_, session) => ({ object: ownMember(session) }),

  'member_web.member_summary': (_, { member }) => sampleSummary(member),

  'essay_exp.get_explog': (_, { member, skillChanges }) => skillChanges.of(member).page({}),
} satisfies Partial<Handlers>;
