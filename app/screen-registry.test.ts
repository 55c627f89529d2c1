/*
 * Compares the keys of the screen table with the configured pages whose renderer is not `webview`,
 * plus three slugs added by hand.
 */
import { PageScreens } from '@/app/screen-registry';
import { slideVuqapps } from '@/config/pages';

test('every page that is no web page has its screen, and no web page has one', () => {
  const native = Object.keys(slideVuqapps).filter((slug) => slideVuqapps[slug]!.json.renderer !== 'webview');
  const unoffered = ['app_kelvora-page2', 'app_kelvora-previewfile', 'gallery'];
  expect(Object.keys(PageScreens).toSorted()).toEqual([...native, ...unoffered].toSorted());
});
