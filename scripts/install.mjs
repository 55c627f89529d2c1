// Installs the packages unless those of the lock file are there. npm then mends some by the patches in `patches/`. It
// runs on a fresh clone, with nothing but Node.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;
const install = () => spawnSync('npm ci --include=dev', { shell: true, stdio: 'inherit' }).status === 0;

function isInstalled() {
  try {
    const installed = packagesIn('node_modules/.package-lock.json');
    return Object.entries(packagesIn('package-lock.json')).every(
      ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
    );
  } catch {
    return false;
  }
}

const patches = readdirSync('patches')
  .map((file) => readFileSync(`patches/${file}`, 'utf8'))
  .join('');
/** Holds the patches that were applied, which fit the packages only as they come. */
const APPLIED = 'node_modules/.patches';
const isOutdated = existsSync(APPLIED) && readFileSync(APPLIED, 'utf8') !== patches;

if ((!isInstalled() || isOutdated) && !install()) process.exit(1);
writeFileSync(APPLIED, patches);
