import {
  appendFileSync,
  copyFileSync,
  cpSync,
  mkdtempSync,
  readdirSync,
  realpathSync,
  renameSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { PageDataRecord } from '@/config/page-data';
import { pageSlugs } from '@/config/pages';
import prepareJourneys from '@/journeys/setup';
import { WEB_ROOT } from '@/scripts/build-web';

const NOT_COPIED = /^(node_modules|dist.*|android|\.git|\.expo)$/;

const tabs = PageDataRecord.page_data.tabbar.list.map(({ pagePath }) => pagePath);
const [storePage, reactPage, ...otherPages] = pageSlugs.filter((slug) => !tabs.includes(slug));

export const listPages = { store: storePage!, react: reactPage! };

const register = (slug: string, file: string, screen: string) =>
  appendFileSync('app/screen-registry.ts', `PageScreens['${slug}'] = () => require('${file}').${screen};\n`);

/** Works from here on in a copy of the repository, which goes when the program ends. */
export function moveToCopy() {
  const packages = realpathSync('node_modules');
  const copy = mkdtempSync(join(realpathSync(tmpdir()), 'bench-'));
  process.on('exit', () => rmSync(copy, { recursive: true, force: true }));
  for (const name of readdirSync('.').filter((entry) => !NOT_COPIED.test(entry)))
    cpSync(name, join(copy, name), { recursive: true });
  process.chdir(copy);
  symlinkSync(packages, 'node_modules');
  appendFileSync('metro.config.js', `config.watchFolders = [${JSON.stringify(packages)}];\n`);
  register(listPages.store, '@/scripts/bench/lists', 'ListOnStore');
  register(listPages.react, '@/scripts/bench/lists', 'ListOnReactState');
}

let copies = 0;

/** Builds the app with so many copies of the address book among its screens, and gives the build's folder. */
export function buildWithScreens(count: number) {
  while (copies < count) {
    const name = `copy_${copies}`;
    copyFileSync('blocks/addresses/zeladdress_list.tsx', `blocks/addresses/${name}.tsx`);
    register(otherPages[copies]!, `@/blocks/addresses/${name}`, 'ScreenAppkelvorazeladdresslist');
    copies += 1;
  }
  return build(`with-${count}`);
}

/** Comes last: the copy is the app no more. */
export function buildEmptyApp() {
  writeFileSync('index.ts', "import '@/scripts/bench/empty-app';\n");
  return build('empty');
}

function build(name: string) {
  // Finds the browser, too.
  prepareJourneys();
  const folder = resolve('dist', name);
  renameSync(WEB_ROOT, folder);
  return folder;
}
