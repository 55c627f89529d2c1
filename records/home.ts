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

/** What everybody may know of a member who has contributed much. */
type Partner = ServerRecord<Pick<Member, 'name' | 'con'>>;

/** A file that the tenant offers for download: terms, standards, templates. */
export interface TermsFile {
  name: string;
  type: string;
  url: string;
  order: number;
}

/** How many there are of what a member has marked or seen. */
export interface ActivityFigures extends Reply {
  /** Works kept. */
  favorite?: number;
  /** Members followed. */
  follow?: number;
  /** Works seen. */
  glance?: number;
  /** Works liked. */
  like?: number;
}

/** What a member may show to others. */
export interface HomepageCard {
  name: string;
  /** Skill value. */
  exp: number;
  fans_count?: number;
  /** How often the member's works were kept. */
  tomany__essay_favorite__author_uuid__aggs?: { count: number } | null;
  /** How many works the member has of each kind: originals, paid knowledge, papers. */
  tomany__essay__member_uuid__aggs?: { group_by__essayp_uuid_uuid: { value: number | null }[] } | null;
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
    'partner.list': () => Reply & { one: Partner | null; two: Partner | null };
    'shares.compute': () => Reply;
    'siteuser_web.likeand': () => ActivityFigures;
    'siteuser_web.share': () => Reply & { object?: ServerRecord<HomepageCard> };
    'auto_group_mergeterms.list': (query: ListQuery) => Page<ServerRecord<TermsFile>>;
  }
}
