/*
 * Builds the pages anew to compare them with the stored file, then once more under a changed
 * theme.
 */
import { readFileSync } from 'node:fs';
import { theme } from '@/toolkit/theme';
import { buildWebPages } from '@/web-pages/build';

test('config/web-pages.json is fresh: `npx tsx scripts/build-web-pages.ts` writes it anew', async () => {
  // Compared to a boolean first, since a failed match of the strings would print the text of whole
  // bundles.
  const isFresh = readFileSync('config/web-pages.json', 'utf8') === (await buildWebPages());
  expect(isFresh).toBe(true);
});

test('the main buttons take their colours from the theme', async () => {
  const before = theme.accentGradient.join(', ');
  jest.replaceProperty(theme, 'accentGradient', ['#123456', '#654321'] as never);
  const pages = await buildWebPages();
  expect([pages.includes('#123456, #654321'), pages.includes(before)]).toEqual([true, false]);
});
