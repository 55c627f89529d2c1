import { appConfigBase } from '@/config/base';
import { BASE_TEMPLATE, PAGE_BUNDLE } from '@/config/page-bundle';

/** A value in the code of a page. It travels encoded, so nothing in it can end a text or the script. */
export const inScript = (value: unknown) =>
  `JSON.parse(decodeURIComponent("${encodeURIComponent(JSON.stringify(value))}"))`;

const script = (name: string) => appConfigBase.blocksFiles[name] ?? '';
const runtimeText = `${script('page_vuqapp_polyfill.js')};${script('page_vuqapp.js')}`;

/** The text of a page; what changes while the app runs still has to be filled in. */
export function buildPage(slug = 'default-home') {
  const bundle = { ...PAGE_BUNDLE, slides: { [slug]: PAGE_BUNDLE.slides[slug] } };
  const fillings: [place: string, text: string][] = [
    ['@platform_html_class@', 'zovur-android'],
    ['@vue_bundle_js@', `window.PAGE_BUNDLE = ${inScript(bundle)};`],
    ['@vuqapp_debug_script@', ''],
  ];
  // The texts go in by functions: "$" has a meaning in a replacement.
  const page = fillings.reduce((text, [place, filling]) => text.replace(place, () => filling), BASE_TEMPLATE);
  return { html: `${page}<script>\n${runtimeText}\n</script>` };
}
