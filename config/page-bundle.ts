import { pageSlugs, slideVuqapps } from '@/config/pages';
import webPages from '@/config/web-pages.json';

/** The text of a web page, with places for what the app puts in. */
export const BASE_TEMPLATE = webPages.baseTemplate;

/** The scripts of the web pages by name. */
export const blocksFiles: Record<string, string> = webPages.blocksFiles;

const designed: Record<string, object> = webPages.slides;

/** A page that has no design yet shows its title. */
const titleSlide = (slug: string) => ({
  components: {},
  components_layout: [],
  css: '',
  template: `<div class="notice">${slideVuqapps[slug]!.json.navigationBarTitleText}</div>`,
});

/** What each web page shows, by page slug. */
export const PAGE_BUNDLE = {
  slides: Object.fromEntries(pageSlugs.map((slug) => [slug, designed[slug] ?? titleSlide(slug)])) as Record<
    string,
    object
  >,
};
