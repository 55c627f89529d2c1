/*
 * Exports the app for the browser into dist/web, and skips the work when the fingerprint stored
 * there matches the present sources and settings. The export goes to a folder named after the
 * process first and takes the place of the old one only after it succeeded, so a failed export
 * leaves the last build as it was.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export const WEB_ROOT = 'dist/web';
const FINGERPRINT_FILE = 'fingerprint.txt';

/**
 * Hidden entries stay out except those that begin with .env: .git is skipped, .env.local counts.
 */
const NOT_IN_THE_APP = /^(\.(?!env).*|node_modules|dist.*|android|dev-server|journeys|scripts|.*\.md)$/;

function sourceFiles(): string[] {
  return readdirSync('.')
    .filter((name) => !NOT_IN_THE_APP.test(name))
    .flatMap((name) =>
      statSync(name).isDirectory()
        ? readdirSync(name, { recursive: true, encoding: 'utf8' }).map((file) => join(name, file))
        : name,
    )
    .filter((file) => !/\.test\.tsx?$/.test(file) && statSync(file).isFile())
    .sort();
}

/** Changes with every file and setting that goes into the app. */
function fingerprint(): string {
  const hash = createHash('sha1');
  // Hashing the name beside the content makes a renamed file count as a change.
  for (const file of sourceFiles()) hash.update(`\n${file}\n`).update(readFileSync(file));
  const settings = Object.keys(process.env).filter((name) => name.startsWith('EXPO_PUBLIC_'));
  for (const name of settings.sort()) hash.update(`\n${name}=${process.env[name]}\n`);
  return hash.digest('hex');
}

/** Builds the app for the browser, unless the last build is still good. */
export function buildWebApp() {
  // Taken before the export, so a file edited meanwhile no longer matches and leads to a new build
  // next time.
  const current = fingerprint();
  const last = `${WEB_ROOT}/${FINGERPRINT_FILE}`;
  if (existsSync(last) && readFileSync(last, 'utf8') === current) return;

  console.log('Building the app for the browser …');
  // Whoever shows the last build, or makes one at the same time, is not disturbed.
  const folder = `${WEB_ROOT}-${process.pid}`;
  const { status, stdout, stderr } = spawnSync(
    `npm run expo -- export --platform web --output-dir ${folder}`,
    { shell: true, encoding: 'utf8', stdio: ['ignore', 'pipe', 'pipe'] },
  );
  if (status !== 0) {
    rmSync(folder, { recursive: true, force: true });
    throw new Error(`The app could not be built.\n${stdout}${stderr}`);
  }
  writeFileSync(`${folder}/${FINGERPRINT_FILE}`, current);
  // A rename cannot replace a folder that has files in it.
  rmSync(WEB_ROOT, { recursive: true, force: true });
  renameSync(folder, WEB_ROOT);
}
