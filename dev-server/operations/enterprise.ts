import type { Handlers } from '@/dev-server/session';

const groups = { enterprise: '企业', file: '文档', video: '视频' };

export const enterpriseOperations = {
  'auto_group_enterprise.list': (query, { enterprises }) => enterprises.page(query),

  'database_admin.filetype_list': (query, { origin, enterprises, libraryFiles }) => {
    const page = libraryFiles.page(query, ({ data, ...file }) => ({
      ...file,
      data: { ...data, url: data.filetype === 'file' ? data.url : `${origin}/files/${data.url}` },
    }));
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
} satisfies Partial<Handlers>;
