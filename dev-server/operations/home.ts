import { ownMember } from '@/dev-server/operations/member';
import { contributionChart, OTHER_CREDIT } from '@/dev-server/samples/home';
import type { Handlers } from '@/dev-server/session';

export const homeOperations = {
  'web_outerchar.list': ({ limit, offset, out_type, name__icontains }, { origin, articles }) => {
    const filters = { data__out_type: out_type, data__name__icontains: name__icontains };
    return articles.page({ limit, offset, filters }, ({ data, ...article }) => ({
      ...article,
      data: { ...data, url: data.type === 'trill' ? data.url : `${origin}${data.url}` },
    }));
  },

  'siteuser_web.copute': (_, session) => {
    if (!session.member) return { object: null };
    const { data, ...record } = ownMember(session);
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
    const [one = null, two = null] = members.page({ order_by: '-data__con' }).objects;
    return { one, two };
  },

  'shares.compute': () => ({}),

  'auto_group_mergeterms.list': (query, { termsFiles }) => termsFiles.page(query),
} satisfies Partial<Handlers>;
