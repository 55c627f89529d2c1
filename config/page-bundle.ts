import { pageSlugs } from '@/config/pages';
import webPages from '@/config/web-pages.json';

/** The text of a web page, with places for what the app puts in. */
export const BASE_TEMPLATE = webPages.baseTemplate;

/** The scripts of the web pages by name. */
export const blocksFiles: Record<string, string> = webPages.blocksFiles;

const designs: Record<string, object> & { unopened: object } = webPages.designs;

/** Pages that share a design; it tells them apart by their slug. */
const shared: Partial<Record<string, string>> = {
  'app_kelvora-myoriginal': 'works',
  'app_kelvora-odetail': 'originaldetail',
  'app_kelvora-originalfavorite': 'works',
  'app_kelvora-originglance': 'works',
  'app_kelvora-origingllike': 'works',
  'app_kelvora-sharelog': 'works',
};

const slideOf = (slug: string) =>
  designs[shared[slug] ?? slug.replace('app_kelvora-', '')] ?? designs.unopened;

/** What each web page shows, by page slug. */
export const PAGE_BUNDLE = {
  slides: Object.fromEntries(pageSlugs.map((slug) => [slug, slideOf(slug)])),
};
