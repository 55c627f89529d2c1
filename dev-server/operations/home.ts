/*
 * Supplies the home page and the member's own overview with figures taken from the session's
 * stores. Contribution shares, the two leading members and the counts of marks are worked out anew
 * on each request and nothing is stored. Handlers that need the full member record get it through
 * `ownMember`, while two of them answer visitors themselves.
 */
import { marksOnWorks, ownMember } from '@/dev-server/operations/member';
import type { RecordStore } from '@/dev-server/record-store';
import { contributionChart, OTHER_CREDIT } from '@/dev-server/samples/home';
import type { Handlers } from '@/dev-server/session';

export const homeOperations = {
  'web_outerchar.list': ({ limit, offset, out_type, name__icontains }, { origin, articles }) => {
    // The stores filter by record path, so the query's plain names are mapped to `data__` keys.
    const filters = { data__out_type: out_type, data__name__icontains: name__icontains };
    // A link of type trill goes out as it is stored; others are paths on this server and need the
    // origin in front.
    return articles.page({ limit, offset, filters }, ({ data, ...article }) => ({
      ...article,
      data: { ...data, url: data.type === 'trill' ? data.url : `${origin}${data.url}` },
    }));
  },

  'siteuser_web.copute': (_, session) => {
    // Visitors get a null object here, before `ownMember` could refuse them.
    if (!session.member) return { object: null };
    const { data, ...record } = ownMember(session);
    // The total includes this member's own `con`. With a total of 2000 and a `con` of 50,
    // `credit_p` below becomes 2.50%.
    const system = OTHER_CREDIT + session.members.all().reduce((sum, { data: { con } }) => sum + con, 0);
    return {
      object: {
        ...record,
        data: {
          tomany__enterprise__member_uuid: data.tomany__enterprise__member_uuid,
          group_exp: contributionChart(data.con),
        },
        user_sum__credit: data.con,
        sys_sum__credit: system,
        credit_p: `${((data.con / system) * 100).toFixed(2)}%`,
      },
    };
  },

  'partner.list': (_, { members }) => {
    // With fewer than two members the empty places become null instead of being left out.
    const [one = null, two = null] = members.page({ order_by: '-data__con' }, ({ data, ...member }) => ({
      ...member,
      data: { name: data.name, con: data.con },
    })).objects;
    return { one, two };
  },

  'shares.compute': () => ({}),

  'siteuser_web.likeand': (_, { member, essayFavorites, essayGlances, essayLikes, follows }) => {
    if (!member) return {};
    // The parameter asks only for a `siteuser_id`, which lets one function count in four stores of
    // different records.
    const count = (marks: RecordStore<{ siteuser_id: number }>) => marks.of(member).all().length;
    return {
      favorite: count(essayFavorites),
      follow: count(follows),
      glance: count(essayGlances),
      like: count(essayLikes),
    };
  },

  'siteuser_web.share': (_, session) => {
    const { data, ...record } = ownMember(session);
    const works = session.essays.of(session.member).all();
    // Of 5 works with 2 priced above zero, the groups below are 3, 2 and 0. A price that does not
    // read as a number counts as not paid.
    const paid = works.filter((work) => Number(work.data.price) > 0).length;
    return {
      object: {
        ...record,
        data: {
          name: data.siteuser_id__toone.nickname,
          exp: data.exp,
          fans_count: session.follows.where({ to_siteuser_id: data.siteuser_id }).all().length,
          tomany__essay_favorite__author_uuid__aggs: { count: marksOnWorks(session).favorite_count },
          tomany__essay__member_uuid__aggs: {
            // None of the samples is a paper.
            group_by__essayp_uuid_uuid: [works.length - paid, paid, 0].map((value) => ({ value })),
          },
        },
      },
    };
  },

  'auto_group_mergeterms.list': (query, { termsFiles }) => termsFiles.page(query),
} satisfies Partial<Handlers>;
