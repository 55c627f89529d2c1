/*
 * Types the help articles and their categories, which are listed by separate calls and joined
 * through `help_category_uuid`.
 */
import type { ListQuery, Page, ServerRecord } from '@/records/reply';

export interface HelpCategory {
  name: string;
  order: number;
}

export interface HelpArticle {
  name: string;
  /** Rich text. */
  description: string;
  help_category_uuid: string;
  order: number;
}

export interface HelpArticleRecord extends ServerRecord<HelpArticle> {
  /**
   * Stands on the record itself, not among the article's own fields.
   */
  last_modified: string;
}

declare module '@/records/operations' {
  interface Operations {
    'zelhelp_category_admin.list': (query: ListQuery) => Page<ServerRecord<HelpCategory>>;
    'zelhelp_web.list': (query: ListQuery) => Page<HelpArticleRecord>;
  }
}
