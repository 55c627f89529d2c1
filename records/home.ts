import type { Member } from '@/records/member';
import type { ListQuery, Page, Reply, ServerRecord } from '@/records/reply';

/** Which of the home page's tabs an article stands under. */
export type ArticleGroup = 'tale' | 'spirit';

export interface Article {
  name: string;
  /** Stored file key of the cover. */
  image: string | null;
  out_type: ArticleGroup;
  /** "trill" for a page of this app: `url` is then its slug and query, else an address. */
  type: string;
  url: string;
}

/** What a member has added to the whole. */
export interface Contributor extends ServerRecord<
  Pick<Member, 'tomany__enterprise__member_uuid'> & { group_exp: Record<string, unknown> }
> {
  user_sum__credit: number;
  sys_sum__credit: number;
  /** The member's share of all, ready to show. */
  credit_p: string;
}

/** A file that the tenant offers for download: terms, standards, templates. */
export interface TermsFile {
  name: string;
  type: string;
  url: string;
  order: number;
}

interface ArticleQuery {
  limit: number;
  offset: number;
  out_type: ArticleGroup;
  /** Part of the name. */
  name__icontains?: string;
}

declare module '@/records/operations' {
  interface Operations {
    'web_outerchar.list': (query: ArticleQuery) => Page<ServerRecord<Article>>;
    /** Null for a visitor. */
    'siteuser_web.copute': () => Reply & { object: Contributor | null };
    /** The two who have contributed most. */
    'partner.list': () => Reply & { one: ServerRecord<Member> | null; two: ServerRecord<Member> | null };
    'shares.compute': () => Reply;
    'auto_group_mergeterms.list': (query: ListQuery) => Page<ServerRecord<TermsFile>>;
  }
}
