import { readFileSync } from 'node:fs';
import { buildWebPages } from '@/web-pages/build';

test('config/web-pages.json is fresh: `npx tsx scripts/build-web-pages.ts` writes it anew', async () => {
  const isFresh = readFileSync('config/web-pages.json', 'utf8') === (await buildWebPages());
  expect(isFresh).toBe(true);
});
