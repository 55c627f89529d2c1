import type { Customer, Member, MemberRecord } from '@/records/member';
import type { ServerRecord } from '@/records/reply';
import type { ZovurVuqProxy } from '@/runtime/page-proxy';

/**
 * The signed-in member, or null for a visitor. "member_web" knows certification, enterprise and contribution,
 * "zeluser_member_web" points, growth, personal details and role.
 */
export function loadMember(p: ZovurVuqProxy, source: 'member_web'): Promise<MemberRecord | null>;
export function loadMember(
  p: ZovurVuqProxy,
  source: 'zeluser_member_web',
): Promise<ServerRecord<Customer> | null>;
export async function loadMember(p: ZovurVuqProxy, source: 'member_web' | 'zeluser_member_web') {
  // Whoever has signed out is not shown any longer, even when the server cannot be reached.
  if (!p.getLoginSiteuserId()) return null;
  const { status, object } = await p.app.run(`${source}.get_create_member`);
  return (status === 'success' && object) || null;
}

type Kind = Partial<Pick<Member, 'is_certified' | 'tomany__enterprise__member_uuid'>>;

/** Decides which pages and entries somebody sees. For a visitor all of it is false. */
export function memberKind(member: { data: Kind } | null) {
  const enterprise = Boolean(member?.data.tomany__enterprise__member_uuid?.length);
  return {
    personal: Boolean(member) && !enterprise,
    enterprise,
    certified: Boolean(member?.data.is_certified),
  };
}
