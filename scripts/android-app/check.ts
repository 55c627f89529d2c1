import { execFileSync, execSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';

import { slideVuqapps } from '@/config/pages';
import { startApp } from '@/scripts/android-app/phone';

const FOLDER = 'dist/android';

/** Libraries ask for them and do without: they belong to iOS, to older versions or to Expo's own apps. */
const NEVER_THERE = [
  'AccessibilityManager',
  'EXDevLauncher',
  'ExpoGo',
  'ExpoUpdates',
  'FrameRateLogger',
  'KeyboardObserver',
  'LinkingManager',
  'ModalManager',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
];

/** Gives the file that holds the scripts of the app as a release gets them, but still readable. */
function buildScripts() {
  const options = `--platform android --no-bytecode --no-minify --output-dir ${FOLDER}`;
  execSync(`npm run expo -- export ${options}`, { stdio: 'pipe' });
  const folder = `${FOLDER}/_expo/static/js/android`;
  return `${folder}/${readdirSync(folder)[0]}`;
}

/** The phone's engine reads less of the language than Node: its compiler refuses the rest. */
function compile(file: string) {
  const system = process.platform === 'darwin' ? 'osx' : 'linux64';
  const compiler = `node_modules/hermes-compiler/hermesc/${system}-bin/hermesc`;
  execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', `${file}.hbc`, file]);
}

async function openPages(file: string) {
  const app = await startApp(readFileSync(file, 'utf8'));
  const slugs = Object.keys(slideVuqapps).filter((slug) => slideVuqapps[slug]!.json.renderer !== 'webview');
  const faults: string[] = [];
  for (const slug of slugs) {
    const fault = await app.visit(slug);
    if (fault) faults.push(`${slug}: ${fault}`);
  }

  const shown = await app.shownPages();
  const unseen = slugs.filter((slug) => !shown.has(slug));
  if (unseen.length) faults.push(`Never shown: ${unseen.join(', ')}`);

  const readme = readFileSync('README.md', 'utf8');
  for (const name of app.missingModules)
    if (!NEVER_THERE.includes(name) && !readme.includes(`\`${name}\``))
      faults.push(`The native module ${name} is missing, and the README does not list it.`);

  for (const fault of faults) console.error(`${fault.slice(0, 1000)}\n`);
  console.log(`Android app: ${slugs.length} pages opened, ${faults.length} faults`);
  return faults.length === 0;
}

/** Opens every native page of the Android app without a phone. */
async function check() {
  console.log('Building the scripts of the Android app …');
  const file = buildScripts();
  compile(file);
  process.exit((await openPages(file)) ? 0 : 1);
}

check().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
