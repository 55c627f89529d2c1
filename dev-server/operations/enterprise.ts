/*
 * Answers requests about enterprises: the list, the library with its counts by kind, an
 * enterprise's page, its essays and its ratings. The records are joined by the uuid of the
 * enterprise, except for the owner, who is found through the members. `is_listed` decides which
 * enterprises appear in the list and in the counts, and whether their essays are given out. Only
 * rating changes anything in the tables.
 */
import { Refusal } from '@/dev-server/protocol';
import type { StoredMember } from '@/dev-server/samples/member';
import type { Handlers } from '@/dev-server/session';
import type { EnterprisePage } from '@/records/enterprise';
import type { Essay } from '@/records/knowledge';
import type { ServerRecord } from '@/records/reply';

/** An owner as customers may see them. */
const ownerOf = ({
  data: { is_certified, siteuser_id__toone },
  ...member
}: ServerRecord<StoredMember>): EnterprisePage['data']['member_uuid__toone'] => ({
  ...member,
  data: { is_certified, siteuser_id__toone: { mobile: siteuser_id__toone.mobile } },
});

/**
 * The keys are the values to count by and the names are for display. Their order here gives the
 * ids 0, 1 and 2.
 */
const groups = { enterprise: '企业', file: '文档', video: '视频' };

export const enterpriseOperations = {
  'auto_group_enterprise.list': (query, { enterprises }) =>
    enterprises.where({ is_listed: true }).page(query),

  'database_admin.filetype_list': (query, { origin, libraryFiles, ...tables }) => {
    const enterprises = tables.enterprises.where({ is_listed: true });
    // Only files of type 'file' keep their stored url. The others hold a path below `/files/`, so
    // `a.mp4` becomes the origin followed by `/files/a.mp4`.
    const page = libraryFiles.page(query, ({ data, ...file }) => ({
      ...file,
      data: { ...data, url: data.filetype === 'file' ? data.url : `${origin}/files/${data.url}` },
    }));
    // Only the name search of the query is applied, so the counts stay the same whichever page or
    // file type is being viewed. Enterprises come from a table of their own.
    const count = (group: string) =>
      (group === 'enterprise' ? enterprises : libraryFiles.where({ filetype: group })).all({
        data__name__icontains: query.filters?.data__name__icontains,
      }).length;
    return {
      ...page,
      aggs: {
        group_by__filetype: Object.entries(groups).map(([group, name], id) => ({
          id,
          group,
          name,
          value: count(group),
        })),
      },
    };
  },

  'enterprise_glance.detail': ({ uuid }, { enterprises, essays, leaveMessages, members, ratings }) => {
    const { data, ...enterprise } = enterprises.get(uuid);
    // The link is kept on the member, so the owner has to be searched for. An enterprise without
    // one gets null.
    const owner = members.all().find((member) => member.data.enterprise_uuid__toone?.uuid === uuid);
    const points = ratings.where({ enterprise_uuid: uuid }).all();
    const codes = essays
      .where({ enterprise_uuid: uuid })
      .all()
      .map(({ data }) => data.code);
    // Essays refer to each other by code, in the `name` of their `essay_list` entries.
    // `include_count` counts essays, not mentions: one that names two of this enterprise's codes
    // counts once.
    const namesOne = ({ data }: ServerRecord<Essay>) =>
      data.essay_list?.some(({ name }) => codes.includes(name));
    return {
      object: {
        ...enterprise,
        include_count: essays.all().filter(namesOne).length,
        data: {
          ...data,
          member_uuid__toone: owner ? ownerOf(owner) : null,
          tomany__point__enterprise_uuid__aggs: {
            sum__point: points.reduce((sum, rating) => sum + rating.data.point, 0),
          },
          tomany__leavemessage__enterprise_uuid__aggs: {
            count: leaveMessages.where({ enterprise_uuid: uuid }).all().length,
          },
        },
      },
    };
  },

  'enterprise_glance.new_essay': ({ uuid, filters }, { enterprises, essays }) => {
    if (!enterprises.get(uuid).data.is_listed) return { objects: [] };
    // The query calls this filter `data__essay_category`, but the essays keep the value as
    // `essay_category_uuid`, so it is renamed before filtering.
    const { data__essay_category: data__essay_category_uuid, ...others } = filters;
    const own = essays.where({ enterprise_uuid: uuid }).all({ ...others, data__essay_category_uuid });
    // Essays still in review are held back from readers.
    return { objects: own.filter(({ data }) => data.state !== 'review') };
  },

  'essay_category_admin.list': (query, { essayCategories, essays }) =>
    essayCategories.page(query, ({ data, ...category }) => ({
      ...category,
      data: {
        ...data,
        tomany__essay__essay_category_uuid: essays.where({ essay_category_uuid: category.uuid }).all(),
      },
    })),

  'essay_point.exist': ({ enterprise_uuid }, { member, ratings }) => ({
    object: ratings.of(member).where({ enterprise_uuid }).all()[0] ?? null,
  }),

  /** A member's new rating takes the place of the last one. */
  'essay_point.create': ({ enterprise_uuid, point }, { member, enterprises, ratings }) => {
    // A rating of 0 is refused like a missing one.
    if (!point) throw new Refusal('请选择评分');
    const { uuid } = enterprises.get(enterprise_uuid);
    // The new rating is created through this selection with nothing but its point, relying on it
    // to supply the member and the enterprise.
    const own = ratings.of(member).where({ enterprise_uuid: uuid });
    const [last] = own.all();
    if (last) last.data.point = point;
    else own.create({ point });
    return {};
  },
} satisfies Partial<Handlers>;
