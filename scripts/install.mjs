// Installs the packages unless those of the lock file are there, mended by the patches in `patches/`. It runs on a fresh
// clone, with nothing but Node.
import { spawnSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const packagesIn = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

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

/** Whoever installs a single package gets it without its patch. A patch that is there already stays. */
const patch = () => spawnSync('node', ['node_modules/patch-package', '--error-on-fail']).status === 0;
/** Mends the packages, too, and fails when a patch does not fit them. */
const install = () => spawnSync('npm ci --include=dev', { shell: true, stdio: 'inherit' }).status === 0;

if (!isInstalled()) {
  if (!install()) process.exit(1);
} else if (!patch()) {
  console.error(`A package in node_modules/ does not fit its patch in patches/. "npm ci" installs all packages anew;
"npx patch-package <package>", run before it, keeps what was changed there by hand.`);
  process.exit(1);
}
