/*
 * Finds members and joins them to other records, for the operations here and in the neighbouring
 * modules. Records refer to people by `siteuser_id`, which differs from the record id that
 * sessions carry, so the lookup goes through `memberWith`. `withSiteUser` adds the whole account
 * for use on the server, and `withAuthor` builds on it to leave just the public fields. The
 * summary gathers its numbers from the stores on each request.
 */
import { unreadCount } from '@/dev-server/operations/message';
import { personOf } from '@/dev-server/samples/people';
import type { Handlers, Session } from '@/dev-server/session';
import type { PublicPerson, SiteUser } from '@/records/member';
import type { ServerRecord } from '@/records/reply';

/** The record of who is signed in; visitors are refused. */
export const ownMember = ({
  member,
  members,
}: Pick<Session, 'members'> & { member: { id: number } | null }) => members.of(member).all()[0]!;

/**
 * Compares the account's number, not the record's `id`, and gives undefined if no member has it.
 */
export const memberWith = (siteuser_id: number | null, { members }: Pick<Session, 'members'>) =>
  members.all().find(({ data }) => data.siteuser_id === siteuser_id);

/** A record with the person whom its `siteuser_id` names, if it names one. */
export function withSiteUser<D extends { siteuser_id: number | null }>(
  { data, ...record }: ServerRecord<D>,
  session: Pick<Session, 'members'>,
) {
  // An unknown or missing person becomes null, so callers have to reckon with that.
  const member = memberWith(data.siteuser_id, session);
  return { ...record, data: { ...data, siteuser_id__toone: member?.data.siteuser_id__toone ?? null } };
}

/**
 * Fields are picked by name, so one that is added to the account later stays private until it is
 * listed here.
 */
export const publicPerson = ({ id, _display_avatar, _hide_mobile_nickname }: SiteUser): PublicPerson => ({
  id,
  _display_avatar,
  _hide_mobile_nickname,
});

/** A record that everybody may read, with its author as everybody may see them. */
export function withAuthor<D extends { siteuser_id: number | null }>(
  stored: ServerRecord<D>,
  session: Pick<Session, 'members'>,
) {
  const { data, ...record } = withSiteUser(stored, session);
  // Null is passed on as it is; `publicPerson` needs an account to take fields from.
  const author = data.siteuser_id__toone;
  return { ...record, data: { ...data, siteuser_id__toone: author && publicPerson(author) } };
}

/** The numbers that were left with the signed-in member's enterprise. */
export const leftWith = (session: Session) =>
  session.leaveMessages.where({ enterprise_uuid: ownMember(session).data.enterprise_uuid__toone?.uuid });

/** How often others have marked the member's works. */
export function marksOnWorks({ essays, member }: Session) {
  // Adds up the counts kept on the works instead of counting marks. Works with 3, none and 2 likes
  // give 5.
  const works = essays.of(member).all();
  const sum = (marks: 'tomany__like__essay_uuid__aggs' | 'tomany__essay_favorite__essay_uuid__aggs') =>
    works.reduce((total, { data }) => total + (data[marks]?.count ?? 0), 0);
  return {
    like_count: sum('tomany__like__essay_uuid__aggs'),
    favorite_count: sum('tomany__essay_favorite__essay_uuid__aggs'),
  };
}

/**
 * In the summary, the counted likes and favourites stand after the sample's fields and replace any
 * of the same name. A visitor gets an empty object there.
 */
export const memberOperations = {
  'member_web.get_create_member': (_, session) => {
    const own = ownMember(session);
    return { object: { ...own, is_overtime: own.data.is_certified } };
  },

  'zeluser_member_web.get_create_member': (_, session) => ({ object: ownMember(session) }),

  'member_web.member_summary': (_, session) =>
    session.member
      ? {
          ...personOf(session.member)?.summary,
          ...marksOnWorks(session),
          message_count: unreadCount(session),
          leavemessage_count: leftWith(session).where({ is_onsale: false }).all().length,
        }
      : {},

  'essay_exp.get_explog': (_, { member, skillChanges }) => skillChanges.of(member).page({}),

  'essay_con.get_conlog': (_, { member, contributionChanges }) => contributionChanges.of(member).page({}),
} satisfies Partial<Handlers>;
