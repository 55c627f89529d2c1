/*
 * Pages through help categories and articles, where articles go out as copies whose quoted
 * `/files/` paths carry the server's origin and whose time of change is that of their creation.
 */
import type { Handlers } from '@/dev-server/session';

export const helpOperations = {
  'zelhelp_category_admin.list': (query, { helpCategories }) => helpCategories.page(query),

  'zelhelp_web.list': (query, { helpArticles, origin }) =>
    helpArticles.page(query, ({ data, ...article }) => ({
      ...article,
      data: { ...data, description: data.description.replaceAll('"/files/', `"${origin}/files/`) },
      last_modified: article.created,
    })),
} satisfies Partial<Handlers>;
